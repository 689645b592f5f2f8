/*
 * Shows the beaten opponent, the old and new place and the rewards, then closes by itself after
 * ten seconds or earlier by the button. Everything is filled in once, in onCreate, from the
 * constructor's arguments and the player's stored rank.
 */
import type { Label } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import type { Reward } from '../../shell/dropRewards';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';

const openMs = 10_000;

/** Who was beaten, and which place that brings. */
export class ArenaWinDlg extends BaseDialog {
  declare labLv: Label;
  declare labName: Label;
  declare lblOldRank: Label;
  declare lblRank: Label;
  declare lblTimer: Label;
  declare imgHead: ImageView;
  declare lstAward: List;

  constructor(
    private readonly enemy: pb.ChampionUserInfo,
    private readonly rewards: readonly Reward[],
  ) {
    super();
  }

  protected override onCreate(): void {
    const { avatar, lvl, name, myRank } = this.enemy;
    // ArenaView stores this rank when it draws a ladder, so it counts as the old place only until
    // a newer ladder is drawn.
    const { arenaRank } = gameGlobal.manager.player.me;
    this.imgHead.skin = avatar;
    this.labLv.text = `LV.${lvl}`;
    this.labName.text = name;
    this.lblOldRank.text = arenaRank ? String(arenaRank) : '未上榜';
    // The winner takes the opponent's place, which counts from 0: myRank 6 reads "7".
    this.lblRank.text = String(myRank + 1);
    this.lstAward.data = this.rewards.map(({ idx, count }) => ({ key: idx, value: count }));
    this.startCountdown(this.lblTimer, serverTime() + openMs, { format: '(S秒自动关闭)' });
    // The countdown is given no end action; this timer does the closing, with the same length so
    // both finish together.
    this.timerOnce(openMs, this.close);
  }

  protected onBtnSureClick(): void {
    this.close();
  }
}
