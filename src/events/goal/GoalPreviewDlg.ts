/*
 * Lists the configured races with their state and the name of the first in the ranking. `showDays`
 * looks up the winners side by side, waits for them all and then scrolls to the current day. The
 * manager remembers winners of past days, so opening the dialog again doesn't ask for those it
 * has.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { netService } from '../../net/netService';
import { gameGlobal } from '../../shell/gameGlobal';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { raceRanking } from './GoalRankView';

interface Race {
  day: Data.SevenBattleCfg;
  /**
   * Empty if nobody is ranked or the request failed.
   */
  winner: string;
}

const scrollMs = 250;

/** The races of all days, and who stands first. */
export class GoalPreviewDlg extends BaseDialog {
  declare lstDay: List;

  protected override onCreate(): void {
    keepFresh(this, () => this.showDays());
  }

  private async showDays(): Promise<void> {
    const { goal, player } = gameGlobal.manager;
    // The results keep the order of the days, whichever answer comes first. `findWinner` catches a
    // failed request, so one failure doesn't cost the whole list.
    const races = await Promise.all(
      goal.getDays().map(async (day): Promise<Race> => ({ day, winner: await findWinner(day) })),
    );
    // The dialog may have been closed while the answers were on their way.
    if (this.destroyed) return;
    this.lstDay.data = races;
    // Rows count from 0: of 7 races, day 3 scrolls to row 2, and day 12 stops at the last one, row
    // 6.
    this.lstDay.tweenTo(Math.min(player.me.kaifuDay, races.length) - 1, scrollMs);
  }
}

/** Nobody, also when the server doesn't tell. */
async function findWinner({ openTime, conditionId }: Data.SevenBattleCfg): Promise<string> {
  const { goal } = gameGlobal.manager;
  let answer = goal.getGoalFirstData(openTime);
  if (!answer) {
    const request = new pb.RankLoadByUserOffsetReq({
      type: raceRanking,
      subType: conditionId,
      startCount: [0, 1],
    });
    answer = await netService.sendAndWait(request).catch(() => undefined);
    // The manager decides whether to keep the answer; it drops that of a day which isn't past.
    if (answer) goal.setGoalFirstData(openTime, answer);
  }
  return answer?.data[0]?.name ?? '';
}

export class GoalPreviewCellView extends CellView {
  declare imgIcon: ImageView;
  declare lblDay: Label;
  declare lblTheme: Label;
  declare imgState: ImageView;
  declare lblWinner: Label;

  override updateData({ day, winner }: Race): void {
    const { kaifuDay } = gameGlobal.manager.player.me;
    const { openTime, battleIcon, battleName } = day;
    this.lblDay.text = `第${toChineseNumber(openTime)}天`;
    this.lblTheme.text = battleName;
    this.imgIcon.skin = `sevenbattle.d/${battleIcon}.png`;
    this.lblWinner.text = winner;
    if (openTime < kaifuDay) this.imgState.skin = 'battle/img_yijjieshu.png';
    else if (openTime === kaifuDay) this.imgState.skin = 'battle/img_jingxz.png';
    else this.imgState.skin = 'battle/img_jijiangkais.png';
  }
}
