/*
 * Shows the rings in a circle that can be turned, with level, skill and next step of the one in
 * front. The carousel reports a turn through onTurnStart, moveTo and onTurnEnd; the ring in front
 * changes when the turn ends, and draw then sets everything anew. Rows and badges load separately
 * from draw, and data that arrives during a turn waits for the draw at its end. Waking, levels and
 * stages are requested through the ring manager, whose change event brings the view up to date.
 */
import { Data } from '#data';
import { type Box, type HtmlText, type Label, type LayoutBox, reportError } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import type { PropLines } from '../../items/widgets/PropLines';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { racetrue } from '../../shell/racetrue';
import { ui } from '../../shell/ui';
import { Carousel, type Circle } from '../shared/Carousel';
import type { GrowPanel } from '../shared/GrowPanel';
import { showConditions } from './conditionLines';
import { RingActivedEffectDlg } from './RingActivedEffectDlg';
import { anyCondition, ownsItems, type Progress } from './RingManager';
import { RingStageUpDlg } from './RingStageUpDlg';
import { RingStep } from './RingStep';
import { placeRing, RingStageSlot, ringAt, ringDistance, slotSteps } from './ringPlaces';
import { ringSkins, skillTitle, stageText } from './ringTexts';

/**
 * Opacity of the rings beside the front one while the circle stands still.
 */
const restAlpha = 0.7;
const giftLink = [127, 3];
const colors = { awake: '#deb759', asleep: '#a2a2a2' } as const;

/** The six rings in their circle, and what the one in front does and needs. */
export class RingView extends View implements Circle {
  override _modelEvents = [GameEvent.RING_DATA_CHANGE];

  declare boxRings: Box;
  declare boxInfo: Box;
  declare btnPrevious: Button;
  declare btnNext: Button;
  declare btnGift: Button;
  declare btnStage: Button;
  declare imgName: ImageView;
  declare lblLevel: Label;
  declare imgLeft: ImageView;
  declare imgRight: ImageView;
  declare viewLeft: PropLines;
  declare viewRight: PropLines;
  declare imgSkill: ImageView;
  declare lblSkill: Label;
  declare htmlSkill: HtmlText;
  declare lblStep: Label;
  declare boxConditions: LayoutBox;
  declare viewGrow: GrowPanel;
  declare aniGrown: AniView;

  /**
   * The ring in front. It changes in onTurnEnd alone, so during a turn it is still the ring with
   * which the turn began.
   */
  private type = 1;
  /**
   * Empty until load has its answer; until then conditions are judged without the server's counts.
   */
  private progress: Progress = new Map();
  private offset = 0;
  declare private carousel: Carousel;
  /** Where the middle ring lies in the layout. */
  private middle = { x: 0, y: 0 };
  private readonly latest = new LatestOnly(this);
  /**
   * Texts and badges are loaded side by side by draw, so each kind has its own LatestOnly.
   */
  private readonly latestBadges = new LatestOnly(this);

  onRingDataChanged(type: number): void {
    // Nothing is lost by skipping a change during a turn, because onTurnEnd draws from the stored
    // data in any case.
    if (type === this.type && !this.carousel.isTurning) this.draw();
  }

  protected override onCreate(): void {
    // The place has to be read before the first moveTo, which overwrites it; every later position
    // is counted from here.
    const { x, y } = this.getRing(RingStageSlot.CURRENT);
    this.middle = { x, y };
    this.carousel = new Carousel(this.boxRings, ringDistance, this);
    this.btnGift.visible = gameGlobal.manager.recharge.payEnabled;
    // With data at hand the view is filled at once, without waiting for load.
    if (gameGlobal.manager.ring.isGetData) this.draw();
    keepFresh(this, () => this.load());
    // Items can change what is affordable without changing a ring, so the badges alone are worked
    // out again.
    keepFresh(this, () => this.showBadges(), GameEvent.ITEM_CHANGED);
  }

  protected onBtnPreviousClick(): void {
    // A turn by 1 brings the ring one step back to the front, since onTurnEnd reverses the sign.
    this.carousel.turn(1);
  }
  protected onBtnNextClick(): void {
    this.carousel.turn(-1);
  }
  protected onBtnGiftClick(): void {
    void gameGlobal.manager.link.doLinkTo(giftLink);
  }
  protected onBtnStageClick(): void {
    void ui.popup(RingStageUpDlg, { params: [this.type] });
  }

  // ---------------------------------------------------------------- the circle

  onTurnStart(): void {
    this.boxInfo.visible = false;
    for (const slot of Object.values(RingStageSlot)) this.getRing(slot).alpha = 1;
  }
  onTurnEnd(places: number): void {
    // A turn that falls back to its start reports 0 and keeps the ring. The draw is needed even
    // then, because onTurnStart has hidden the info and lit up the side rings.
    if (places) this.type = ringAt(this.type, -places);
    this.draw();
  }

  /**
   * Places the rings for an offset from rest; 0 is the resting position. Besides the carousel,
   * draw calls it to settle the circle.
   */
  moveTo(offset: number): void {
    // The spare ring comes in on a side that depends on the sign. Going from 0 to 12 gives it a
    // new picture, 12 to 30 keeps it, and 30 to -5 changes it again.
    const hasTurned = Math.sign(offset) !== Math.sign(this.offset);
    this.offset = offset;
    slotSteps(offset).forEach((steps, slot) => {
      const ring = this.getRing(slot);
      const { x, y, scale } = placeRing(steps, offset);
      ring.x = this.middle.x + x;
      ring.y = this.middle.y + y;
      ring.scaleX = ring.scaleY = scale;
    });
    const spare = this.getRing(RingStageSlot.TEMP);
    // The spare slot is needed during a turn only, to fill the gap that opens at the edge.
    spare.visible = offset !== 0;
    if (hasTurned && offset) this.showRing(RingStageSlot.TEMP, ringAt(this.type, slotSteps(offset)[0]!));
  }

  private showRing(slot: number, type: number): void {
    const isAwake = gameGlobal.manager.ring.getRingLv(type) > 0;
    // A slot holds a still picture for a sleeping ring and an animation for one that is awake; one
    // of the two is visible.
    const { still, clip } = this.getPictures(slot);
    still.visible = !isAwake;
    clip.visible = isAwake;
    if (isAwake) clip.skin = ringSkins.awake(type);
    else still.skin = ringSkins.still(type);
  }

  // ---------------------------------------------------------------- the ring in front

  private async load(): Promise<void> {
    const { ring } = gameGlobal.manager;
    await ring.prepareData();
    if (this.destroyed) return;
    // Levels and stages are drawn before the slower question about progress, which matters for
    // rings that still sleep.
    if (!this.carousel.isTurning) this.draw();
    this.progress = await ring.reqProgress();
    // Drawn a second time so that conditions and badges take up the progress.
    if (!this.destroyed && !this.carousel.isTurning) this.draw();
  }

  private draw(): void {
    const { type } = this;
    const { ring } = gameGlobal.manager;
    // Also sets the stored offset back to 0, so that the next turn in either direction gives the
    // spare ring its picture afresh.
    this.moveTo(0);
    slotSteps(0).forEach((steps, slot) => {
      if (slot !== RingStageSlot.TEMP) this.showRing(slot, ringAt(type, steps));
      // Zero steps away is the ring in front, which gets full opacity.
      this.getRing(slot).alpha = steps ? restAlpha : 1;
    });
    const level = ring.getRingLv(type);
    const stage = ring.getRingStage(type);
    this.boxInfo.visible = true;
    this.imgName.skin = ringSkins.name(type);
    this.lblLevel.text = level ? `${stageText(stage)}${level}级` : '';
    // Stage 0 has no step up in the dialog behind this button.
    this.btnStage.disabled = stage === 0;
    this.showInfo(level, stage).catch(ui.reportFailure);
    this.showBadges().catch(reportError);
  }

  private async showInfo(level: number, stage: number): Promise<void> {
    const { type, viewGrow } = this;
    // The former ring's button, costs and conditions go before the wait, so that they can't be
    // used for the new one.
    viewGrow.clear();
    showConditions(this.boxConditions, []);
    this.lblStep.text = '';
    // A sleeping ring shows what it would have at level 1, grayed and without a next value. At
    // level 4 the rows for 4 and 5 are loaded, the second by adding 1 to the id.
    const levelId = Data.getRingLevelId(type, level || 1);
    const rows = await this.latest.of(
      Promise.all([
        Data.getRingLevelAsync(level ? [levelId, levelId + 1] : [levelId]),
        Data.getRingStageAsync(Data.getRingStageId(type, stage || 1)),
      ]),
    );
    // Without rows the view is left alone, cleared as it is.
    if (!rows) return;
    const [[now, next], stageRow] = rows;
    this.viewLeft.show(now?.leftProperty, next?.leftProperty);
    this.viewRight.show(now?.rightProperty, next?.rightProperty);
    this.imgLeft.skin = ringSkins.property(now?.propertyIcon[0]);
    this.imgRight.skin = ringSkins.property(now?.propertyIcon[1]);
    this.imgSkill.skin = ringSkins.skill(type);
    this.imgLeft.gray = this.imgRight.gray = this.imgSkill.gray = level === 0;
    this.showSkill(level > 0, stage, stageRow?.skillDes ?? '');
    if (level === 0) this.showWaking();
    else this.showLevelUp(now);
  }

  private showSkill(isAwake: boolean, stage: number, text: string): void {
    this.lblSkill.text = skillTitle(this.type, isAwake ? stageText(stage) : '激活解锁');
    this.htmlSkill.style.color = isAwake ? colors.awake : colors.asleep;
    // Colours written into the text would outshine the gray of a sleeping ring, so they are
    // replaced: #ff0000 becomes #a2a2a2.
    this.htmlSkill.innerHTML = isAwake ? text : text.replace(/#[0-9a-f]{3,6}/gi, colors.asleep);
  }

  private showWaking(): void {
    const { type, progress } = this;
    const row = Data.getActiveCondition(type);
    if (!row) return;
    const { condition: conditions, relation } = row;
    this.lblStep.text = '激活条件:';
    const isBought = conditions[0]?.key === ownsItems;
    // The subs of a condition map an item id to a count, and object keys are strings: an entry
    // "5001" with 2 becomes the cost [5001, 2].
    const prices = conditions.flatMap(({ subs }) => Object.entries(subs));
    if (!isBought)
      showConditions(this.boxConditions, conditions, { isAny: relation === anyCondition, progress });
    // A bought ring shows its price as costs and leaves the badge undefined. Any other shows its
    // conditions instead, and checkCanActive decides about the badge.
    this.viewGrow.show({
      label: '激活',
      costs: isBought ? prices.map(([id, count]) => new Data.ItemInfo([Number(id), count])) : [],
      badge: isBought ? undefined : gameGlobal.manager.ring.checkCanActive(type, progress),
      // The type is bound here, so the request goes to the ring that was shown.
      take: () => this.wake(type),
    });
  }

  private showLevelUp(row: Data.RingLevel | null | undefined): void {
    const { type } = this;
    const { condition, player, ring } = gameGlobal.manager;
    const { lv = 0, maxLv = 0 } = player.me.rings[type] ?? {};
    // At its maximum the ring has no button; the step label stays empty because showInfo has
    // cleared it.
    if (lv >= maxLv) {
      this.viewGrow.show(null);
      return;
    }
    // The row of the present level names what the next one needs. Open conditions come first, and
    // the costs appear once they are met.
    const isBlocked = Boolean(row?.levelNeed.length) && !condition.checkIsEnough(row!.levelNeed);
    this.lblStep.text = isBlocked ? '升级条件:' : '升级消耗:';
    if (isBlocked) showConditions(this.boxConditions, row!.levelNeed);
    this.viewGrow.show({
      label: '升级',
      costs: isBlocked ? [] : row?.item,
      badge: isBlocked ? false : undefined,
      take: async () => {
        // No draw is needed here, since the manager has announced the changed ring with
        // RING_DATA_CHANGE.
        if ((await ring.reqRingUp(type, RingStep.LEVEL)) && !this.destroyed) void playOnce(this.aniGrown);
      },
    });
  }

  private async wake(type: number): Promise<void> {
    const { ring } = gameGlobal.manager;
    if (!(await ring.reqRingUp(type, RingStep.WAKE))) return;
    // This has to follow the request: the woken ring then has a level and no longer counts as one
    // that can wake.
    ring.updateWakeBadge(this.progress);
    void ui.popup(RingActivedEffectDlg, { params: [type] });
  }

  private async showBadges(): Promise<void> {
    const { type } = this;
    const { ring } = gameGlobal.manager;
    const stage = ring.getRingStage(type);
    // The arrows stand for rings out of sight: steps -1 and -2 for one side, 1 to 3 for the other.
    // On a circle of six that covers the five others once.
    const canGrow = (steps: number[]): Promise<boolean> =>
      racetrue(steps.map((step) => this.canGrow(ringAt(type, step))));
    const found = await this.latestBadges.of(
      Promise.all([canGrow([-1, -2]), canGrow([1, 2, 3]), stage > 0 && ring.checkCanStage(type, stage)]),
    );
    // The order matches the list above: previous, next, stage.
    if (found) [this.btnPrevious.badge, this.btnNext.badge, this.btnStage.badge] = found;
  }

  /**
   * A sleeping ring can grow by waking, one that is awake by a level or a stage; stage 0 is left
   * out of the stage check.
   */
  private canGrow(type: number): Promise<boolean> {
    const { ring } = gameGlobal.manager;
    const level = ring.getRingLv(type);
    if (level === 0) return Promise.resolve(ring.checkCanActive(type, this.progress));
    const stage = ring.getRingStage(type);
    return racetrue([ring.checkCanLevel(type, level), stage > 0 && ring.checkCanStage(type, stage)]);
  }

  private getRing(slot: number): Box {
    // The slot number is part of the name, so slot 0 needs a boxRing0 in the layout, with imgRing0
    // and aniRing0 for its pictures.
    return this.getPart(`boxRing${slot}`);
  }
  private getPictures(slot: number): { still: ImageView; clip: AniView } {
    return { still: this.getPart(`imgRing${slot}`), clip: this.getPart(`aniRing${slot}`) };
  }
}
