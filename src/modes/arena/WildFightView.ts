/*
 * Shows the day's PK value as a coloured ring, the daily box and the list of kill rewards. The
 * view holds no state of its own: showAll reads WildArenaManager and the player again after
 * loading and on each event that names rewardBadge. Clicks go to the manager, and
 * WildFightCellView draws the single rows.
 */
import { Data, openTypeKey } from '#data';
import { formatText, type Label } from '#engine';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { SweepMask } from '../../base/component/SweepMask';
import { View } from '../../base/View';
import { fillIcons } from '../../items/icons/fillIcons';
import type { ItemIconView } from '../../items/icons/ItemIconView';
import { showClaim } from '../../items/rewards/showClaim';
import { awardStatusOf } from '../../shell/constants/awardStatus';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { PkState, rewardBadge, rewardIds } from './WildArenaManager';

/**
 * Indexed by PkState, so the order must remain normal, yellow, red.
 */
const looks = [
  { ring: 'wildfight/img_pkbaise.png', effect: 'bai' },
  { ring: 'wildfight/img_pkhuangse.png', effect: 'huang' },
  { ring: 'wildfight/img_pkhongse.png', effect: 'hong' },
] as const;
/**
 * The radius is half the picture's 228 points in the layout. The arc runs from 110 to 430 degrees,
 * which leaves a gap of 40.
 */
const ring = { radius: 114, start: 110, sweep: 320 } as const;
const boxHelp = 'PK值达到%d可获得奖励';

/** What killing other players brings: a box twice a day, and goods for many kills. */
export class WildFightView extends View {
  override _modelEvents = [GameEvent.BADGE_UPDATE];
  declare lstTask: List;
  declare aniBox: AniView;
  declare imgBox: ImageView;
  declare imgClosed: ImageView;
  declare imgCircular: ImageView;
  declare fcPK: Label;
  declare aniEffect: AniView;
  declare lblHelp: Label;

  private readonly sweep = new SweepMask();

  protected override onCreate(): void {
    // Clears the layout's text, whose %d would otherwise show until the load is answered.
    this.lblHelp.text = '';
    this.sweep.startAngle = ring.start;
    this.sweep.endAngle = ring.start + ring.sweep;
    this.sweep.bindTarget(this.imgCircular, ring.radius, ring.radius, ring.radius);
    gameGlobal.manager.wildArena.prepareData().then(
      () => this.showAll(),
      () => {},
    );
  }

  /** New kills, claims and days raise the red point. */
  onBadgeUpdate(...badges: number[]): void {
    if (badges.includes(rewardBadge)) this.showAll();
  }

  private showAll(): void {
    // The load may finish after the view was closed.
    if (this.destroyed) return;
    this.showPkValue();
    this.showBox();
    const { gotIds } = gameGlobal.manager.wildArena;
    const isTaken = (id: number): number => Number(gotIds.includes(id));
    // Rewards already taken sink to the end, and ids ascend within both groups: with 1 taken, 1,
    // 2, 3 becomes 2, 3, 1.
    this.lstTask.data = rewardIds().sort((one, other) => isTaken(one) - isTaken(other) || one - other);
  }

  private showPkValue(): void {
    const { wildArena, player } = gameGlobal.manager;
    const value = player.me.dailyPkValue;
    const state = wildArena.calPKState(value);
    const look = looks[state]!;
    this.imgCircular.skin = look.ring;
    this.aniEffect.skin = `ani.d/wildfight/${look.effect}.json`;
    this.fcPK.text = String(value).padStart(3, '0');
    this.sweep.percent = shareOf(value, state);
  }

  private showBox(): void {
    const { wildArena } = gameGlobal.manager;
    const next = [Data.pk_yellow, Data.pk_red][wildArena.pkReward];
    // The closed box and its animation share a place with the open one, so exactly one of the two
    // states may be visible.
    this.aniBox.visible = this.imgClosed.visible = next !== undefined;
    this.imgBox.visible = next === undefined;
    this.lblHelp.text = next === undefined ? '今日奖励已全部获得' : formatText(boxHelp, [next]);
    this.aniBox.skin = `ani.d/wildfight/${wildArena.canGetDialyReward() ? 'kaiqi' : 'bihe'}.json`;
  }

  protected onAniBoxClick(): void {
    // Needs no check here, since openDailyBox returns at once while the next limit is not reached
    // or both boxes are taken.
    void gameGlobal.manager.wildArena.openDailyBox();
  }
  protected onImgBoxClick(): void {
    this.onAniBoxClick();
  }
  protected onLstTaskCellChildClick(_event: unknown, index: number): void {
    // The list is sorted, so the row index is not the reward's id; the id is read from the row.
    // claimKills itself checks nothing and relies on the cell's disabled button.
    void gameGlobal.manager.wildArena.claimKills(this.lstTask.getItem(index) as number);
  }
  protected onBtnHelpClick(): void {
    void ui.showHelp(openTypeKey.yewaijj, true);
  }
}

/** How much of the way to the next colour is behind him. */
function shareOf(value: number, state: number): number {
  // Red has no further limit to measure against, so the ring is full.
  if (state === PkState.RED) return 1;
  const [from, to] = state === PkState.YELLOW ? [Data.pk_yellow, Data.pk_red] : [0, Data.pk_yellow];
  // With limits 100 and 200, a value of 50 gives 0.5 of the way to yellow, and 150 gives 0.5 of
  // the way to red.
  return Math.min(1, (value - from) / (to - from));
}

export class WildFightCellView extends CellView {
  declare btnGet: Button;
  declare lblCount: Label;
  declare imgGet: ImageView;
  declare viewReward1: ItemIconView;
  declare viewReward2: ItemIconView;

  protected override onCreate(): void {
    this.btnGet.badgeStyle = { displayIndex: 1, diffX: 5, diffY: -5 };
  }

  override updateData(id: number): void {
    const { wildArena, player, condition: conditions } = gameGlobal.manager;
    const { condition, reward } = Data.getOutskirtsPK(id)!;
    const isTaken = wildArena.gotIds.includes(id);
    // Kills beyond the goal are cut off: 12 of 10 reads "10/10".
    this.lblCount.text = `${Math.min(player.me.killPlayerCount, condition.value)}/${condition.value}`;
    const isMet = conditions.checkIsEnough(condition);
    showClaim({ btnGet: this.btnGet, imgTaken: this.imgGet }, awardStatusOf(isMet, isTaken), '领取');
    // A row whose goal is not met cannot be claimed by a click.
    this.btnGet.disabled = !isMet;
    fillIcons([this.viewReward1, this.viewReward2], reward);
  }
}
