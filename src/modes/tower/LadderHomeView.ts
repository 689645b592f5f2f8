/*
 * Shows the floor the player has reached and lets him fight its guard, crush it, or collect what
 * the store holds. `load` waits for the manager's data, then `showFloor` reads the table row and
 * fills the list, guard, texts and rewards from it. `targetFloor` is shared by the button, `load`
 * and `crush`: above zero it marks a running crush, which locks the button and does its own
 * redrawing. The store is drawn apart from the floor, once a second, from its age alone.
 */
import { Data, gameConf, openTypeKey } from '#data';
import type { Box, HtmlText, Label } from '#engine';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { screenMotion } from '../../items/figure/dress';
import { showLoot } from '../../items/rewards/showLoot';
import { ActorType } from '../../scene/actor/ActorType';
import type { AvatarView } from '../../scene/actor/AvatarView';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { MS_PER_SECOND } from '../../shell/time/units';
import { ui } from '../../shell/ui';
import { fullAfter, HangupClaim, type LadderManager } from './LadderManager';

/**
 * The same numbers that `LadderDlg` gives to its two ladder tabs.
 */
const badges = [63, 65];
const bossEvery = 5;
const floorsAtOnce = 5;
/** Below it floors are crushed one by one. */
const firstOfFive = 101;
const scrollMs = 300;
const nextCrushMs = 1500;
const quickHours = 2;
const shownColor = '#ffb922';
const otherColor = '#8d8d8d';

interface Floor {
  row: Data.LadderTower;
  /** How many can be crushed: none, this one, or five. */
  crushable: number;
}

/** What lies in the store, by its age in seconds. */
export function storePicture(age: number): string {
  if (age < Number(gameConf.produceTime)) return '';
  if (age < 3600) return 'ladder/img_zuixiaodui.png';
  return age < fullAfter ? 'ladder/img_zhongdedui.png' : 'ladder/img_yidadui.d.png';
}

/** A floor whose guard has no such threshold has to be fought. */
export const canCrush = (combat: number, threshold: number): boolean => threshold > 0 && combat >= threshold;

/** The floor that the player has come to: its guard, its rewards, and what the tower has yielded meanwhile. */
export class LadderHomeView extends View {
  /**
   * `LadderManager` sends this event after a load, after a claim and at the moment the store
   * becomes full.
   */
  override _modelEvents = [GameEvent.UPDATE_NPC_MARK];
  declare lstFloor: List;
  declare lstReward: List;
  declare boxName: Box;
  declare lblName: Label;
  declare lblCombat: Label;
  declare imgBossMark: Label;
  declare aniBoss: AniView;
  declare viewAvatar: AvatarView;
  declare imgStore: ImageView;
  declare imgFull: Label;
  declare lblStore: Label;
  declare aniBreath: AniView;
  declare aniClick: AniView;
  declare lblBookDesc: Label;
  declare htmlTip: HtmlText;
  declare btnLilian: Button;
  declare btnChallenge: Button;
  declare imgMaxFloor: Label;

  /**
   * Null until the first row has arrived; the handlers that need a floor return early until then.
   */
  private floor: Floor | null = null;
  /** Of the shown floor, by the hour. */
  private curRewardCount = 0;
  /** The last floor of a crush that is under way. */
  private targetFloor = 0;
  private readonly latestFloor = new LatestOnly(this);
  private readonly latestGuard = new LatestOnly(this);
  private readonly latestRewards = new LatestOnly(this);

  /**
   * The challenge button stays hidden until `showChallenge` knows whether the floor is to be
   * fought or crushed. The list runs from the top floor down, so with 120 floors index 0 holds 120
   * and index 108 holds floor 12.
   */
  protected override onCreate(): void {
    Object.assign(this.htmlTip.style, { color: '#fdc328', fontSize: 18, lineHeight: 16, leading: 10 });
    for (const ani of [this.aniBreath, this.aniClick, this.aniBoss]) ani.blendMode = 'lighter';
    this.btnChallenge.visible = false;
    this.viewAvatar.type = ActorType.BOSS;
    const floors = Data.maxLadderTowers;
    this.lstFloor.data = Array.from({ length: floors }, (_, i) => floors - i);
    keepFresh(this, () => this.load());
  }

  private async load(): Promise<void> {
    await this.manager.reqLadderTowerLoader();
    if (this.destroyed) return;
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
    this.timerLoop(MS_PER_SECOND, this.showStore);
    // During a crush `crush` itself calls `showFloor` after each answer, so a reload in between
    // leaves the floor alone.
    if (!this.targetFloor) await this.showFloor();
  }

  private get manager(): LadderManager {
    return gameGlobal.manager.ladder;
  }
  private get isFinished(): boolean {
    return this.manager.curFloor > Data.maxLadderTowers;
  }
  /**
   * Once all floors are cleared `curFloor` lies above the last one, which has no place in the
   * list; the view then stays on the last floor.
   */
  private get shownFloor(): number {
    return Math.min(this.manager.curFloor, Data.maxLadderTowers);
  }

  /** Something has been claimed, or a new day has begun. */
  onUpdateNpcMark(): void {
    // The event can come before the first floor is loaded; `showFloor` calls this method again
    // once it is.
    if (!this.floor) return;
    this.btnLilian.badge = this.manager.getRewardCount === 0;
    this.showStore();
  }

  // ---------------------------------------------------------------- the floor

  private async showFloor(): Promise<void> {
    const { shownFloor } = this;
    const floor = await this.latestFloor.of(loadFloor(shownFloor));
    if (!floor) return;
    // `this.floor` has to be set before `onUpdateNpcMark` and `showChallenge` run: the first
    // returns without it, the second would offer a fight.
    this.floor = floor;
    this.lstFloor.refresh();
    // Turns a floor into its index in the descending list: 120 floors and floor 12 give 120 - 12 =
    // 108.
    this.lstFloor.tweenTo(Data.maxLadderTowers - shownFloor, scrollMs);
    // Kept as a field because the quick claim multiplies it by its hours. A floor without a
    // resource reward counts as 0.
    this.curRewardCount = this.manager.hourlyOutput(floor.row.resourcesReward?.value ?? 0);
    this.lblBookDesc.text = `${this.curRewardCount}/时`;
    this.htmlTip.innerHTML = this.manager.getCurFloorRewardDesc();
    this.onUpdateNpcMark();
    this.showChallenge();
    // Guard and rewards load on their own, so the texts and the button do not wait for them.
    void this.showGuard(floor.row);
    void showLoot(this.lstReward, this.latestRewards, floor.row.reward);
  }

  protected onLstFloorRender(cell: Box, index: number): void {
    const floor = this.lstFloor.getItem(index) as number;
    const isShown = floor === this.shownFloor;
    // Each fifth floor gets the second picture, and a "d" is added for floors other than the shown
    // one: floor 10 while shown uses `img_ceng2.png`, floor 12 while not shown `img_ceng1d.png`.
    const kind = floor % bossEvery === 0 ? 2 : 1;
    (cell.getChildByName('imgFloor') as ImageView).skin = `ladder/img_ceng${kind}${isShown ? '' : 'd'}.png`;
    const label = cell.getChildByName('lblFloor') as Label;
    label.text = `${floor}层`;
    label.color = isShown ? shownColor : otherColor;
  }

  private async showGuard({ monsterID }: Data.LadderTower): Promise<void> {
    const guard = await this.latestGuard.of(Data.getMonsterAsync(monsterID[0]!));
    if (!guard) return;
    // After the last floor is cleared its guard is shown as a boss, whatever the floor number.
    const isBoss = this.isFinished || this.shownFloor % bossEvery === 0;
    this.imgBossMark.visible = this.aniBoss.visible = isBoss;
    if (isBoss) this.aniBoss.play();
    else this.aniBoss.stop();
    this.lblName.text = guard.name;
    this.boxName.centerX = isBoss ? 25 : 0;
    this.viewAvatar.show(guard.displayID, 0, 0, 0, 1, 0, screenMotion);
    // This figure comes from the server's last answer kept in the manager, not from the monster's
    // table row.
    this.lblCombat.text = `战力 ${this.manager.calculateMonsterCombat()}`;
  }

  // ---------------------------------------------------------------- challenge and crush

  private showChallenge(): void {
    const { btnChallenge, floor, isFinished, targetFloor } = this;
    const crushable = floor?.crushable ?? 0;
    this.imgMaxFloor.visible = isFinished;
    btnChallenge.visible = !isFinished;
    btnChallenge.disabled = targetFloor > 0;
    btnChallenge.badge = crushable > 0 && targetFloor === 0;
    btnChallenge.label = crushable === 0 ? '挑 战' : crushable === 1 ? '碾 压' : '碾压五层';
  }

  protected onBtnChallengeClick(): void {
    const { floor, manager } = this;
    // `targetFloor` is set before the first request goes out, so a second click cannot start
    // another crush beside it.
    if (!floor || this.targetFloor) return;
    if (floor.crushable === 0) {
      gameGlobal.manager.fight.tryEnterCellarCopyBattle(manager.curFloor);
      return;
    }
    // The target counts the present floor too: at floor 101 with five to crush it is 101 + 5 - 1 =
    // 105.
    this.targetFloor = manager.curFloor + floor.crushable - 1;
    this.showChallenge();
    void this.crush();
  }

  /** Floor by floor up to the target; a refusal ends it. */
  private async crush(): Promise<void> {
    const answer = await this.manager.reqLadderTowerRolling(this.manager.curFloor);
    if (this.destroyed) return;
    // The answer names the next floor to fight. With target 105, answers 102 to 105 plan another
    // round, and 106 ends the crush.
    if (answer && answer.floor <= this.targetFloor) this.timerOnce(nextCrushMs, this.crush);
    else {
      // Cleared before the redraw below, since `showChallenge` reads it to unlock the button.
      this.targetFloor = 0;
      eventBus.event(GameEvent.BADGE_UPDATE, badges);
    }
    // Without an answer the floor has not moved, so just the button needs redrawing.
    if (answer) await this.showFloor();
    else this.showChallenge();
  }

  // ---------------------------------------------------------------- what the tower yields

  private showStore(): void {
    const { aniBreath, aniClick, imgStore, manager } = this;
    const age = manager.storeAge;
    const skin = storePicture(age);
    // Set ahead of the early return, so it follows the age on each call even when the picture
    // stays.
    this.imgFull.visible = age >= fullAfter;
    // This runs every second; leaving here keeps the animations from being started anew while
    // nothing has changed. Whatever stands below may therefore depend only on ages at which
    // `storePicture` changes its answer.
    if (imgStore.skin === skin) return;
    imgStore.skin = skin;
    imgStore.mouseEnabled = skin !== '';
    this.lblStore.text = skin ? '点击领取' : '产出中';
    playWhile(aniBreath, skin !== '');
    // 3600 is also the age at which `storePicture` moves to the middle picture, so this switch
    // gets past the early return.
    playWhile(aniClick, age >= 3600);
  }

  protected async onImgStoreClick(): Promise<void> {
    if (gameGlobal.manager.bag.isFull(true)) return;
    await this.manager.reqLadderTowerHangupReward(HangupClaim.store);
    // A successful claim has reset `lastRewardTime`, so the emptied store shows at once instead of
    // at the next tick.
    if (!this.destroyed) this.showStore();
  }

  protected onBtnLilianClick(): void {
    if (gameGlobal.manager.bag.isFull(true)) return;
    if (this.manager.getRewardCount >= Number(gameConf.experience)) {
      queueMessage('今日次数已用完');
      return;
    }
    // The dialog gets the finished amount: 360 an hour makes 720.
    openScreen('LadderQuicklyDlg', 'popup', { params: [quickHours * this.curRewardCount] });
  }

  protected onBtnHelpClick(): void {
    void ui.showHelp(openTypeKey.bailianta, true);
  }
}

function playWhile(ani: AniView, plays: boolean): void {
  ani.visible = plays;
  if (plays) ani.play();
  else ani.stop();
}

/**
 * Reads the row of a floor and compares the player's combat with its threshold. The row four
 * floors up is fetched only from floor 101 on and only if it exists: with 120 floors, 116 is the
 * last start for five, as 116 + 4 = 120.
 */
async function loadFloor(floor: number): Promise<Floor | null> {
  const last = floor + floorsAtOnce - 1;
  const [row, lastRow] = await Promise.all([
    Data.getLadderTowerAsync(floor),
    floor >= firstOfFive && last <= Data.maxLadderTowers ? Data.getLadderTowerAsync(last) : null,
  ]);
  if (!row) return null;
  const { combat } = gameGlobal.manager.player.me.major;
  // Five at once takes more combat than the threshold of the fifth floor; an equal figure does not
  // count. With a threshold of 5000 there, 5001 gives five and 5000 gives one, provided the
  // present floor can be crushed.
  const isFive =
    lastRow !== null && combat !== lastRow.suppressPower && canCrush(combat, lastRow.suppressPower);
  const crushable = !canCrush(combat, row.suppressPower) ? 0 : isFive ? floorsAtOnce : 1;
  return { row, crushable };
}
