/*
 * Shows the travel board and plays on it what the travels manager reports: pieces on the sights,
 * the player's figure walking between them, clouds, counts, the refresh price and the log.
 * TravelRoll is handed this dialog as its stage and works through the public methods from throwDie
 * to free. Data changes arrive as events: outside a roll, a fresh load covers the board with
 * clouds and rebuilds the pieces a second later, while log and count changes only update what is
 * there. The current sight comes from roll, which has to be created and reset before role or
 * pieces are placed.
 */
import { Data, openTypeKey } from '#data';
import { type Box, type Label, NodeEvent, type Point, reportError, Tween } from '#engine';
import type { pb } from '#pb';
import { playOnce } from '../../base/animation/playOnce';
import { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { itemSkin } from '../../base/itemSkin';
import { SkinPath } from '../../base/SkinPath';
import { MiniTravelRoleView } from '../../scene/actor/MiniTravelRoleView';
import { MotionIds } from '../../scene/actor/motions';
import { directionIndex8, towardsViewer } from '../../shell/directionIndex8';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MsgStyle, playerConfirms, queueErrorMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { BoardDlg } from '../board/BoardDlg';
import { MapDrag } from '../board/MapDrag';
import { CopyTravelBoxView } from './CopyTravelBoxView';
import { CopyTravelIntoFightComfirmDlg } from './CopyTravelIntoFightComfirmDlg';
import type { CopyTravelNoticeOtherView, CopyTravelNoticeView } from './logViews';
import { refreshCost, refreshQuestion, refreshRefusal } from './refreshCost';
import { isEnemySight, isPieceLeft, sightIds, sightPoint, standingPoint } from './sights';
import { TravelCloudView } from './TravelCloudView';
import { TravelMapScene } from './TravelMapScene';
import { TravelRoad } from './TravelRoad';
import { type RollStage, TravelRoll } from './TravelRoll';

const boardMap = 444;
const roleType = 3;
const roleNameColor = '#02e016';
/**
 * Pieces use their y as zOrder, so this only has to exceed every y on the map to keep the role in
 * front.
 */
const topmost = 1_000_000;
const dieSet = 10;
const dieFrameRate = 60;
const faceMs = 600;
/** Milliseconds for each pixel of a walk, at a speed of 1. */
const pixelMs = 3600;
/**
 * Also stands in for a roleSpeed of 0, which would otherwise be a division by zero in walkTo.
 */
const defaultSpeed = 600;
const cloudsLeaveMs = 1000;
const slideMs = 300;
/** Where the travel log stands when only its upper edge would be seen. */
const closedLogY = 708;
const logView = { x: 0, y: 0, width: 720, height: 844 } as const;
const costLook = {
  free: { fontSize: 23, color: '#1aee29' },
  paid: { fontSize: 27, color: '#ffffff', x: 614 },
} as const;

/** The board of the travels, on which the player walks from sight to sight. */
export class CopyTravelDlg extends BoardDlg implements RollStage {
  override moduleKey = openTypeKey.experience;
  override _modelEvents = [
    GameEvent.COPY_TRAVEL_LOAD_ACK,
    GameEvent.COPY_TRAVEL_LOG_CHANGED,
    GameEvent.COPY_TRAVEL_COUNT_CHANGE,
    GameEvent.COPY_TRAVEL_CLOSE_FIGHT_CONFIRM,
  ];

  /**
   * A field with declare emits no code, so a value assigned during super() isn't reset to
   * undefined when this class initialises its own fields.
   */
  declare boxMap: Box;
  declare btnDice: Button;
  declare btnChallenge: Button;
  declare btnRefresh: Button;
  declare btnBack: Button;
  declare lblAlreadyTimes: Label;
  declare imgItemBg: ImageView;
  declare imgItemIcon: ImageView;
  declare lblItemCount: Label;
  declare viewDropDice: AniView;
  declare imgDropComplete: ImageView;
  declare viewNotice: CopyTravelNoticeView;
  declare viewOpen: CopyTravelNoticeOtherView;

  private readonly scene = new TravelMapScene('travel.d/map/');
  private readonly pieces = new Map<number, CopyTravelBoxView>();
  /**
   * Only clouds that still lie over the board; those sent away by revealSights are dropped from
   * the list.
   */
  private clouds: TravelCloudView[] = [];
  private readonly role = new MiniTravelRoleView(roleType);
  private readonly travels = gameGlobal.manager.copyTravel;
  declare private roll: TravelRoll;
  declare private drag: MapDrag;
  private isLogOpen = false;

  constructor(private readonly travelId: number) {
    super();
    this.addPreLoad(this.scene.load(boardMap));
    this.addPreLoad(this.travels.reqTravelLoad(travelId));
  }

  protected override onCreate(): void {
    super.onCreate();
    // Comes before rebuildSights below, which resets the roll and reads its sight.
    this.roll = new TravelRoll(this.travels, this);
    this.imgDropComplete.visible = false;
    this.viewDropDice.frameRate = dieFrameRate;
    this.viewDropDice.skin = SkinPath.getTravelDropDiceSkin(dieSet);
    this.boxMap.addChild(this.scene);
    this.scene.setStageSize(this.boxMap);
    this.scene.onResize();
    // The scene has to follow later size changes of its box; the two calls above only cover the
    // present size.
    this.boxMap.on(NodeEvent.RESIZE, this.scene, this.scene.onResize);
    this.drag = new MapDrag(this.scene, this.boxMap);
    this.scene._mapEffect.addChild(new TravelRoad());
    this.dressRole();
    this.viewNotice.imgOpen.on(NodeEvent.CLICK, this, this.openLog);
    this.viewOpen.imgClose.on(NodeEvent.CLICK, this, this.closeLog);
    this.viewOpen.scrollRect = logView;
    this.rebuildSights();
    this.showCounts();
  }

  override destroy(destroyChildren = true): void {
    // A second call must stop here, because role and scene are destroyed by hand below.
    if (this.destroyed) return;
    // A walk under way would go on moving the role and centring the scene after both are gone.
    Tween.clearAll(this.role);
    super.destroy(destroyChildren);
    // Both may not have come as far as into the dialog.
    this.role.destroy();
    this.scene.destroy();
  }

  // ---------------------------------------------------------------- what the player does

  protected onBtnDiceClick(): void {
    this.startRoll();
  }

  protected onBtnChallengeClick(): void {
    // rebuildSights starts a roll by itself while this flag stands; the player has now taken over
    // that step.
    this.travels.isAutoDice = false;
    this.startRoll();
  }

  protected async onBtnRefreshClick(): Promise<void> {
    const { travels } = this;
    const state = travels.dataLoadCopy;
    if (!state || this.roll.isBusy) return;
    if (travels.remainCount <= 0) {
      queueErrorMessage('今日刷新次数已达到上限');
      return;
    }
    const cost = refreshCost(state);
    if (!cost) return;
    const refusal = refreshRefusal(cost, state.buyCount);
    if (refusal) {
      queueErrorMessage(refusal);
      return;
    }
    const isWanted = await playerConfirms(refreshQuestion(cost), { ...MsgStyle.confirm, msgAlign: 'center' });
    // The question may stay open for long: meanwhile the dialog can be closed or a roll begun, so
    // both are checked again before anything is requested.
    if (!isWanted || this.destroyed || this.roll.isBusy) return;
    // The new board isn't taken from this answer. Loading it raises the load event, and
    // onCopyTravelLoadAck then starts the clouds. A refused refresh loads nothing, and a failed
    // load leaves the old board standing.
    if (await travels.reqRefresh()) await travels.reqTravelLoad(this.travelId).catch(() => {});
  }

  private openLog(): void {
    this.slideLog(true);
  }
  private closeLog(): void {
    this.slideLog(false);
  }

  private startRoll(): void {
    this.roll.roll().catch(reportError);
  }

  // ---------------------------------------------------------------- what the travels tell

  /** The run has begun anew, or a new day: what a roll under way will show stays as it is. */
  onCopyTravelLoadAck(): void {
    this.showCounts();
    if (this.roll.isBusy) return;
    this.roll.reset();
    this.revealSights();
  }

  onCopyTravelLogChanged(): void {
    this.showCounts();
    this.showPieces();
  }

  onCopyTravelCountChange(): void {
    this.showCost();
  }

  onCopyTravelCloseFightConfirm(): void {
    this.showCounts();
    this.showButtons();
    // The manager raises this event once the reward dialog of a paid-off enemy is done with, so
    // the interrupted roll can go on from here.
    this.roll.resume().catch(reportError);
  }

  // ---------------------------------------------------------------- a roll

  async throwDie(steps: number): Promise<void> {
    // The tumbling clip has to end before the still face appears; the face then stays for 600 ms,
    // and only after that does the promise resolve.
    await playOnce(this.viewDropDice);
    if (this.destroyed) return;
    // A clip that comes too late must not roll on.
    this.viewDropDice.visible = false;
    const face = this.imgDropComplete;
    face.skin = SkinPath.getTravelDiceCompleteImageSkin(dieSet, steps);
    face.visible = true;
    await this.pause(faceMs);
    face.visible = false;
  }

  walkTo(sight: number): Promise<void> {
    const { role } = this;
    const from = role.getPosPoint();
    const to = standingPoint(sight);
    const speed = this.travels.roleSpeed || defaultSpeed;
    // The view follows the role on every step, so dragging the map would fight against it; halt
    // gives the drag back.
    this.drag.isEnabled = false;
    role.dir = directionIndex8(from, to);
    role.motion = MotionIds.run;
    // Keeps the pace equal on short and long legs. From (0, 0) to (30, 40) it is 50 pixels, at
    // speed 600 thus 50 * 3600 / 600 = 300 ms.
    const durationMs = (Math.hypot(to.x - from.x, to.y - from.y) * pixelMs) / speed;
    return new Promise((resolve) => {
      Tween.to<Point>(role, to, durationMs, {
        replace: true,
        update: () => this.followRole(),
        complete: () => resolve(),
      });
    });
  }

  reach(): void {
    // Which pieces are left depends on the sight of the roll as well as on the logs, so arriving
    // alone can change it.
    this.showPieces();
  }

  halt(): void {
    this.role.motion = MotionIds.stand;
    this.drag.isEnabled = true;
    this.showButtons();
  }

  async meet(sight: number, enemy: pb.TrigramsEnemyInfo): Promise<void> {
    const opening = ui.popup(CopyTravelIntoFightComfirmDlg, { params: [sight, enemy] });
    // A dialog that fails to open counts as closed at once, so the roll isn't left waiting.
    const dialog = await opening.catch(() => null);
    await dialog?.wait();
  }

  missEnemy(): void {
    queueErrorMessage('敌方信息丢失');
  }

  gain(goods: pb.Goods | undefined): void {
    gameGlobal.manager.show.popUpCommonRewardDlg(goods);
  }

  free(isFree: boolean): void {
    this.btnDice.mouseEnabled = this.btnChallenge.mouseEnabled = isFree;
    this.btnRefresh.disabled = !isFree;
    // Locking doesn't touch the drag: the map may still be moved until walkTo forbids it.
    if (isFree) this.drag.isEnabled = true;
  }

  private pause(durationMs: number): Promise<void> {
    return new Promise((resolve) => this.timerOnce(durationMs, resolve));
  }

  // ---------------------------------------------------------------- the traveller

  private dressRole(): void {
    const { role } = this;
    const { major, nickName } = gameGlobal.manager.player.me;
    Object.assign(role, {
      bodyId: major.bodyId ?? 0,
      weaponId: major.weaponId ?? 0,
      wingId: major.wingId ?? 0,
      job: major.job,
      zOrder: topmost,
    });
    role.addHeadBar(role);
    role.setName(nickName);
    role.setNameColor(roleNameColor);
    role.play();
    const arrow = role.addChild(new AniView());
    arrow.skin = SkinPath.getTravelArrowSkin();
    arrow.x = -role.width / 2 - 10;
    // Offsets are taken from the role's size and lift the arrow above the figure, as a child that
    // moves along with it.
    arrow.y = -role.height - 240;
    arrow.play();
  }

  private placeRole(): void {
    const { role } = this;
    const { sight } = this.roll;
    // A tween left from an earlier walk would pull the role away from the place set next.
    Tween.clearAll(role);
    Object.assign(role, standingPoint(sight));
    // The role first enters the scene here and not in onCreate, which is why destroy has to deal
    // with a role that has no parent yet.
    this.scene._mapEffect.addChild(role);
    role.motion = MotionIds.stand;
    role.dir = directionIndex8(role, sightPoint(this.sightAfter(sight)));
    this.followRole();
  }

  private sightAfter(sight: number): number {
    // The board is a ring. With sights 1 to 3, the one after 2 is 3, and after 3 comes 1 again.
    // The role uses this to face the way it will go.
    return sight < this.travels.getMaxSightId() ? sight + 1 : this.travels.getMinSight(this.travelId)!;
  }

  private followRole(): void {
    this.scene.centerTo(this.role.x, this.role.y);
  }

  // ---------------------------------------------------------------- the sights

  private rebuildSights(): void {
    const { dataLoadCopy } = this.travels;
    // Pieces are thrown away and made anew, whereas the role is kept and only placed again.
    for (const piece of this.pieces.values()) piece.destroy();
    this.pieces.clear();
    for (const sight of sightIds()) {
      const row = Data.getTrigramsConfig(sight)!;
      const enemy = isEnemySight(sight) ? dataLoadCopy?.userStatus.get(sight) : undefined;
      const [reward] = dataLoadCopy?.AwardItems.get(sight)?.items ?? [];
      const piece = new CopyTravelBoxView(row, towardsViewer, enemy, reward);
      // Pieces further down the map cover those behind them: one at y 300 is drawn over one at y
      // 200.
      piece.zOrder = sightPoint(sight).y;
      this.pieces.set(sight, this.scene._mapEffect.addChild(piece));
      if (row.showClound === 1) this.addCloud(sight, TravelCloudView.START_CLOUD_ALPHA);
    }
    // The steps below read the roll's sight and hasEnemy, so the reset has to come first.
    this.roll.reset();
    this.placeRole();
    this.showPieces();
    this.showButtons();
    this.showCost();
    this.placeLog();
    eventBus.event(GameEvent.COPY_TRAVEL_DATA_LOAD);
    // Stands last, since a roll needs the finished board under it.
    if (this.travels.isAutoDice) this.startRoll();
  }

  /** Clouds close over the sights, and part again over the new ones. */
  private revealSights(): void {
    for (const cloud of this.clouds) cloud.destroy();
    this.clouds = [];
    for (const sight of sightIds()) this.addCloud(sight, TravelCloudView.REFRESH_CLOUD_ALPHA);
    const { width, height } = this.boxMap;
    // The middle of the visible part of the board, converted into the sky's own coordinates,
    // because the clouds live there and the scene may be scrolled.
    const centre = this.scene.sky.globalToLocal(this.boxMap.localToGlobal({ x: width / 2, y: height / 2 }));
    for (const cloud of this.clouds) cloud.doLeave(centre.x, centre.y);
    this.clouds = [];
    // Follows the reset done by the caller and locks the buttons for the second in which the old
    // pieces still stand under the clouds.
    this.free(false);
    this.timerOnce(cloudsLeaveMs, this.rebuildSights);
  }

  private addCloud(sight: number, alpha: number): void {
    const cloud = this.scene.sky.addChild(new TravelCloudView());
    Object.assign(cloud, { ...sightPoint(sight), alpha });
    cloud.startAnimation();
    this.clouds.push(cloud);
  }

  private showPieces(): void {
    const logs = this.travels.dataLoadCopy?.logs ?? [];
    for (const [sight, piece] of this.pieces) piece.visible = isPieceLeft(sight, logs, this.roll.sight);
  }

  // ---------------------------------------------------------------- buttons and counts

  private showButtons(): void {
    // Both buttons hang on one value, so exactly one of them is visible.
    this.btnChallenge.visible = this.roll.hasEnemy;
    this.btnDice.visible = !this.roll.hasEnemy;
  }

  private showCounts(): void {
    this.lblAlreadyTimes.text = `剩余刷新次数：${this.travels.remainCount}`;
    this.showCost();
  }

  private showCost(): void {
    const { lblItemCount, imgItemBg, imgItemIcon, btnRefresh, travels } = this;
    const cost = travels.dataLoadCopy && refreshCost(travels.dataLoadCopy);
    // Before the first load there is no cost; the old text stays but is hidden.
    imgItemBg.visible = lblItemCount.visible = cost !== null;
    imgItemIcon.visible = cost !== null && cost.kind !== 'free';
    if (!cost) return;
    const { kind, itemId, count } = cost;
    if (kind === 'free') {
      Object.assign(lblItemCount, costLook.free, { text: `免费刷新x${count}` });
      // Has to follow the new text, as the label's width depends on it. A button at 600 with width
      // 100 and a label of 40 give 600 + 30 = 630. The paid look brings its own x and so undoes
      // this.
      lblItemCount.x = btnRefresh.x + (btnRefresh.width - lblItemCount.width) / 2;
      return;
    }
    imgItemIcon.skin = itemSkin(itemId);
    Object.assign(lblItemCount, costLook.paid, { text: kind === 'item' ? `x${count}` : `x ${count}` });
  }

  // ---------------------------------------------------------------- the travel log

  /** A strip with the last events; opened, it slides up as a panel with all of them. */
  private slideLog(isOpen: boolean): void {
    if (isOpen === this.isLogOpen) return;
    this.isLogOpen = isOpen;
    const { viewNotice, viewOpen } = this;
    if (isOpen) viewNotice.visible = false;
    // Needed in both directions: when closing, the panel must stay visible while it slides down,
    // and placeLog swaps it for the strip at the end.
    viewOpen.visible = true;
    viewOpen.refresh();
    Tween.to<Point>(viewOpen.boxContent, { y: isOpen ? 0 : closedLogY }, slideMs, {
      replace: true,
      complete: () => this.placeLog(),
    });
  }

  /**
   * Sets the resting state without a slide, for the end of slideLog and for a rebuilt board, and
   * refreshes only the view that is shown.
   */
  private placeLog(): void {
    const { viewNotice, viewOpen, isLogOpen } = this;
    viewOpen.visible = isLogOpen;
    viewNotice.visible = !isLogOpen;
    viewOpen.boxContent.y = isLogOpen ? 0 : closedLogY;
    (isLogOpen ? viewOpen : viewNotice).refresh();
  }
}
