/*
 * Shows the race of the current day with its three leaders, the player's own place, links, and a
 * page each for ranking and targets. `showDay` takes the day from the goal manager and hands it to
 * both pages. The ranking page stores what it loads in the manager, which sends GOAL_MYRANK_LOAD;
 * the handler here then reads the answer back and draws the standings again. Midnight and the end
 * of the countdown run `showDay` anew, and without a race the dialog closes.
 */
import type { Label, PointerInput } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import type { Tab } from '../../base/component/Tab';
import { SkinPath } from '../../base/SkinPath';
import { closeAsOver } from '../../core/activity/closeAsOver';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { truncateByWidth } from '../../shell/text/names';
import { ui } from '../../shell/ui';
import type { GoalDay } from './GoalManager';
import { GoalPreviewDlg } from './GoalPreviewDlg';
import type { GoalRankView } from './GoalRankView';
import type { GoalTargetView } from './GoalTargetView';

const targetBadge = 116;
const nameWidth = 16;
/**
 * The first two characters of `battleName` are enough to name the kind of power in the hint for
 * unranked players.
 */
const themeLength = 2;
const figureScale = 0.8;

/** Today's race: who leads it, where the player stands, and what he can reach by himself. */
export class GoalDlg extends BaseDialog {
  override _modelEvents = [GameEvent.GOAL_MYRANK_LOAD, GameEvent.ZERO_TIME_REFRESH];

  declare imgTitle: ImageView;
  declare lblDay: Label;
  declare lblTime: Label;
  declare viewActor1: WgtAvatarView;
  declare viewActor2: WgtAvatarView;
  declare viewActor3: WgtAvatarView;
  declare imgEmpty1: ImageView;
  declare imgEmpty2: ImageView;
  declare imgEmpty3: ImageView;
  declare aniPrize1: AniView;
  declare aniPrize2: AniView;
  declare aniPrize3: AniView;
  declare lblUnranked: Label;
  declare lblRank: Label;
  declare lstReward: List;
  declare tabPages: Tab;
  declare viewRank: GoalRankView;
  declare viewTarget: GoalTargetView;
  declare btnLink1: Button;
  declare btnLink2: Button;
  declare btnLink3: Button;

  /**
   * The day that is drawn. Ranking answers and link clicks are matched with it, not with a day
   * asked for anew.
   */
  private today: GoalDay | null = null;
  /** The player's place, as long as no page says otherwise. */
  private ownEntry: pb.RankUser | null = null;

  protected override onCreate(): void {
    void gameGlobal.manager.goal.reqTargetRewardInfo().catch(() => {}); // what is known shows
    this.showDay();
  }

  onZeroTimeRefresh(): void {
    this.showDay();
  }

  private showDay(): void {
    const { goal, badge } = gameGlobal.manager;
    const today = goal.getCurTabData();
    this.today = today;
    // Dropped before the standings are drawn, or the place from the day before would stay until a
    // new ranking arrives.
    this.ownEntry = null;
    this.showStandings();
    const [links, names] = today ? [today.data.linkTo, today.data.linkToName] : [[], []];
    for (const [i, button] of this.links.entries()) {
      // With two links the third button is hidden and its label emptied; without a race that
      // happens to all three.
      button.visible = i < links.length;
      button.label = names[i] ?? '';
    }
    this.viewRank.showDay(today);
    this.viewTarget.showDay(today?.data.id ?? 0);
    if (!today) {
      closeAsOver(this);
      return;
    }
    // From the end time on `getCurTabData` answers null, so this second `showDay` closes the
    // dialog.
    this.startCountdown(null, goal.getEndTime(today.day), { end: () => this.showDay() });
    const { battleName, battleUp, battleReward, battleWords, targetWords, title } = today.data;
    const theme = battleName.slice(0, themeLength);
    this.lblUnranked.text = `未上榜，${theme}战力达到${battleUp}可上榜`;
    this.lblDay.text = `第${toChineseNumber(today.day)}天`;
    this.lblTime.text = `活动时间: ${goal.selectTime(today.day).join('-')}`;
    this.imgTitle.skin = `sevenbattle.d/${title}.png`;
    // A missing reward empties the skin, so that no medal of an earlier day remains.
    for (const [i, ani] of [this.aniPrize1, this.aniPrize2, this.aniPrize3].entries())
      ani.skin = battleReward[i] ? SkinPath.getMedalIconSkin(battleReward[i]) : '';
    this.tabPages.labels = `${battleWords},${targetWords}`;
    // Item 1 is the target page, because its words come second in the labels set above.
    badge.on(this.tabPages.items[1]!, targetBadge);
    this.tabPages.selectedIndex = 0;
    // Called directly, so the pages are switched whether or not setting the index reports a
    // change.
    this.onTabPagesChange();
  }

  onGoalMyRankLoad(): void {
    const answer = this.today && gameGlobal.manager.goal.getMyRankData(this.today.day);
    // The manager keeps just the latest answer of a day. One without `myRank` leaves the known
    // place as it is.
    if (answer?.myRank) this.ownEntry = answer.myRank;
    this.showStandings();
  }

  private showStandings(): void {
    const { goal } = gameGlobal.manager;
    const { today, ownEntry } = this;
    // Ranks count from 0 and places from 1: rank 0 is place 1. Place 0 means that the player isn't
    // ranked.
    const place = ownEntry ? ownEntry.rank + 1 : 0;
    this.lblUnranked.visible = place === 0;
    this.lblRank.text = place ? `我的排名：第${place}名` : '';
    this.lstReward.data = [...((today && goal.getRankRewardByRank(today.data.id, place))?.rewards ?? [])];
    // Place 0 has to be hidden here, since the lookup above would still find the first row for it:
    // any limit from 0 up satisfies 0.
    this.lstReward.visible = place > 0;
    const leaders = today ? goal.getTopThreeData(today.day) : [];
    const [actors, empties] = [
      [this.viewActor1, this.viewActor2, this.viewActor3],
      [this.imgEmpty1, this.imgEmpty2, this.imgEmpty3],
    ];
    for (const [i, actor] of actors.entries()) {
      // With two leaders the third stand has none and shows its placeholder instead of a figure.
      const leader = leaders[i];
      empties[i]!.visible = !leader;
      actor.visible = leader !== undefined;
      if (!leader) continue;
      actor.figureScale = figureScale;
      actor.showDisplay(leader.display, leader.gender);
      actor.lblName.text = truncateByWidth(leader.name, nameWidth);
    }
  }

  private get links(): Button[] {
    return [this.btnLink1, this.btnLink2, this.btnLink3];
  }

  protected onTabPagesChange(): void {
    this.viewRank.visible = this.tabPages.selectedIndex === 0;
    this.viewTarget.visible = !this.viewRank.visible;
  }

  protected onBtnLinkClick({ target }: PointerInput): void {
    // The position of the button is the index in `linkTo`, so `links` must keep its order. A click
    // outside the buttons gives -1, which finds no link.
    const place = this.links.findIndex((button) => button.contains(target));
    const link = this.today?.data.linkTo[place];
    if (link) void gameGlobal.manager.link.doLinkTo(link);
  }

  protected onBtnPreviewClick(): void {
    void ui.popup(GoalPreviewDlg);
  }
}
