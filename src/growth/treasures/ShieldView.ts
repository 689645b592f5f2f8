/*
 * Runs the page of one kind of treasure, from the preview of its looks to the purchase of the next
 * star. awaken() finds out the kind through the parent dialog; refresh() then loads the row of the
 * current level with the one after it and draws from these two. levelUp() stores the answer, shows
 * a dialog or an animation, and comes back to refresh(). The drawing steps share looks, isAtTop
 * and the index of the arrows, so refresh() sets these first. A wait can outlast the view, hence
 * the checks of destroyed.
 */
import { Data } from '#data';
import type { Box, Label } from '#engine';
import { pb } from '#pb';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { SkinPath } from '../../base/SkinPath';
import type { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import { View } from '../../base/View';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import { TreasureType } from '../../shell/constants/dialogTabs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { ui } from '../../shell/ui';
import type { GrowPanel } from '../shared/GrowPanel';
import { grow } from '../shared/grow';
import type { PreviewArrows } from '../shared/PreviewArrows';
import { type Look, loadLooks } from './looks';
import type { ShieldPropCellView } from './ShieldPropCellView';
import type { TreasureFigure } from './TreasureFigure';
import { TreasureSucDlg } from './TreasureSucDlg';
import { TreasureWakenDlg } from './TreasureWakenDlg';
import { stageOf, starsOf, treasureKinds, treasureRowId } from './treasureKinds';
import {
  bonusText,
  canWaken,
  findWakening,
  ownStage,
  ownTreasure,
  type Wakening,
  withBonus,
} from './wakening';

/**
 * In a full stage; a treasure that has them all advances to the next stage instead of gaining a
 * star.
 */
const stars = 10;
/** Of either panel from the middle, while both are there. */
const panelOffset = 172;
const colors = { ready: '#6fd0a0', locked: '#e0604a' } as const;

/** One of the four treasures: how it looks, what it gives, and its next star. */
export class ShieldView extends View {
  override _modelEvents = [GameEvent.ITEM_CHANGED];

  declare viewCombat: CommonCombatView;
  declare lblStage: Label;
  declare imgName: ImageView;
  declare viewFigure: TreasureFigure;
  declare viewArrows: PreviewArrows;
  declare lblLimit: Label;
  declare lstStars: List;
  declare boxWaken: Box;
  declare lblWakenLevel: Label;
  declare lblWaken: Label;
  declare viewNow: ShieldPropCellView;
  declare imgArrow: ImageView;
  declare viewNext: ShieldPropCellView;
  declare viewGrow: GrowPanel;
  declare aniGrown: AniView;

  /**
   * Holds until start() has asked the dialog, and stays if the dialog gives no answer.
   */
  private kind: number = TreasureType.SHIELD;
  /**
   * Loaded by refresh() while still empty and reused from then on, so a view has to keep its kind.
   */
  private looks: Look[] = [];
  /**
   * True when there is no row for the next level; set by refresh().
   */
  private isAtTop = false;
  private readonly latest = new LatestOnly(this);

  /** The four tabs share this class: each page asks for its own kind. */
  awaken(): void {
    this.start().catch(ui.reportFailure);
  }

  /**
   * drawWakening() calls this too, so the badge is renewed by a refresh as well as by a change of
   * items.
   */
  onItemChanged(): void {
    const wakening = this.wakening;
    this.boxWaken.badge = !this.isAtTop && wakening !== null && canWaken(wakening, ownStage(this.kind));
  }

  protected override onCreate(): void {
    this.viewNow.title = 'treasure/img_dangqianshuxing.png';
    this.viewNext.title = 'treasure/img_xiajieshuxing.png';
    // This panel is hidden as a whole when there is no next level, so it needs no notice of
    // inactivity.
    this.viewNext.isActive = true;
  }

  protected onLstStarsRender({ imgStar }: { imgStar: ImageView }, index: number): void {
    // The items are the booleans made in refresh(): true for a star already gained.
    imgStar.gray = !this.lstStars.getItem(index);
  }

  protected onViewArrowsChange(): void {
    this.drawLook();
  }

  protected async onBoxWakenClick(): Promise<void> {
    // Kept from before the dialog, since the getter would look up the new level afterwards.
    const { kind, wakening } = this;
    if (!wakening) return;
    const dialog = await ui.popup(TreasureWakenDlg, { params: [wakening.row.id] });
    await dialog.wait();
    // Closing the dialog without awakening leaves the level as it was, and nothing has to be
    // redrawn.
    if (!this.destroyed && ownTreasure(kind).wakenLv !== wakening.row.level) await this.refresh();
  }

  private get wakening(): Wakening | null {
    return findWakening(this.kind, ownTreasure(this.kind).wakenLv);
  }

  private async start(): Promise<void> {
    const dialog = ui.getParentDialog(this) as CommonDoubleTabDlg | undefined;
    this.kind = (await dialog?.getViewType(this)) ?? this.kind;
    if (this.destroyed) return;
    const { guideId } = treasureKinds[this.kind]!;
    if (guideId) gameGlobal.manager.guide.registerComp(guideId, this.viewGrow.btnGrow);
    this.viewCombat.value = ownTreasure(this.kind).combat;
    await this.refresh();
  }

  // ---------------------------------------------------------------- drawing

  private async refresh(): Promise<void> {
    const { kind, viewArrows } = this;
    const { level, combat } = ownTreasure(kind);
    // The rows of a kind follow one another, so id + 1 is the next level. If there is no row for
    // id itself, the treasure counts as not yet activated.
    const id = treasureRowId(kind, level);
    this.viewGrow.clear();
    const rows = await this.latest.of(
      Promise.all([Data.getTreasureAsync([id, id + 1]), this.looks.length ? this.looks : loadLooks(kind)]),
    );
    if (!rows) return;
    const [[now, next], looks] = rows;
    this.looks = looks;
    // Has to be set before drawWakening(), whose badge depends on it.
    this.isAtTop = !next;
    this.viewCombat.tweenCombat = combat;
    this.lblStage.text = `${toChineseNumber(Math.max(1, stageOf(level)))}阶`;
    // With starsOf(level) at 3, the first three entries are true and the other seven false.
    this.lstStars.data = Array.from({ length: stars }, (_, star) => star < starsOf(level));
    viewArrows.count = looks.length;
    // A refresh brings the preview back to the treasure's own look. ownLook searches this.looks,
    // which therefore has to be set above.
    viewArrows.index = this.ownLook;
    this.drawWakening();
    this.drawProperties(now, next);
    this.drawLook();
    await this.drawStep(now, next);
  }

  private get ownLook(): number {
    // A treasure at stage 0 is treated as stage 1, so a look of that stage is its own and the
    // panel for activation can be seen.
    const stage = Math.max(1, ownStage(this.kind));
    // Takes the last look whose stage has been reached, which requires looks in ascending order.
    // With looks for stages 1, 3 and 5, an own stage of 4 gives index 1.
    return this.looks.findLastIndex((look) => look.stage <= stage);
  }

  /** The next step belongs to the treasure as it is: looking at another appearance hides it. */
  private drawLook(): void {
    const { kind, viewFigure, lblLimit, viewGrow } = this;
    const { index } = this.viewArrows;
    const look = this.looks[index];
    // The arrows may change before the looks are loaded; then there is nothing to draw.
    if (!look) return;
    const isActive = ownTreasure(kind).level > 0;
    const isLater = index > this.ownLook;
    viewFigure.show(kind, look.show);
    viewFigure.gray = isLater || !isActive;
    this.imgName.skin = SkinPath.getTreasureNameSkin(look.artName);
    viewGrow.visible = index === this.ownLook;
    // A look of a later stage names the stage that unlocks it. Otherwise an inactive treasure is
    // marked as ready to activate, and an active one needs no text.
    lblLimit.text = isLater ? `${look.stage}阶解锁` : isActive ? '' : '可激活';
    lblLimit.color = isLater ? colors.locked : colors.ready;
  }

  private drawProperties(
    now: Data.Treasure | null | undefined,
    next: Data.Treasure | null | undefined,
  ): void {
    const { viewNow, viewNext, imgArrow, wakening } = this;
    viewNow.isActive = Boolean(now);
    viewNext.visible = imgArrow.visible = Boolean(next);
    // A panel without a neighbour moves to the middle.
    viewNow.centerX = next ? -panelOffset : 0;
    if (!wakening) return;
    const { row } = wakening;
    // Both panels get the bonus of the same awakening row, so the difference between them comes
    // from the level alone.
    if (now) viewNow.setData(withBonus(now.basicProperty, row), withBonus(now.specialProperty, row));
    if (next) viewNext.setData(withBonus(next.basicProperty, row), withBonus(next.specialProperty, row));
  }

  private drawWakening(): void {
    const { wakening, lblWaken } = this;
    this.boxWaken.visible = wakening !== null;
    if (!wakening) return;
    const { row, next } = wakening;
    this.lblWakenLevel.text = String(row.level);
    // Before the first awakening it tells what that would bring.
    lblWaken.gray = this.lblWakenLevel.gray = row.level === 0;
    lblWaken.text = bonusText(row.level === 0 ? (next ?? row) : row);
    this.onItemChanged();
  }

  private async drawStep(now: Data.Treasure | null | undefined, next: Data.Treasure | null | undefined) {
    const { condition } = gameGlobal.manager;
    if (!next) {
      this.viewGrow.show(null);
      return;
    }
    // At ten stars the step is an advance, and the condition isn't checked here. With four stars
    // and an unmet condition the step is blocked, and the panel gets the reason. Without a current
    // row it is an activation, which has neither condition nor costs.
    const isAdvance = Boolean(now) && starsOf(now!.level) === stars;
    const isBlocked = Boolean(now) && !isAdvance && !condition.checkIsEnough(now!.condition);
    const limit = isBlocked ? await this.latest.of(condition.getDesc(now!.condition)) : '';
    // An empty text means no limit and has to pass, hence the comparison with undefined instead of
    // a test for truth.
    if (limit === undefined) return;
    this.viewGrow.show({
      label: isAdvance ? '升阶' : now ? '升星' : '激活',
      costs: now?.item,
      condition: limit && `升级限制:${limit}`,
      // Hands over the step as it was drawn, because the stored level has already moved on when
      // levelUp() decides how to celebrate.
      take: () => this.levelUp(next, isAdvance),
    });
  }

  // ---------------------------------------------------------------- growing

  private async levelUp(next: Data.Treasure, isAdvance: boolean): Promise<void> {
    const { kind } = this;
    const answer = await grow(new pb.TreasureLvUpReq({ type: kind }), {
      surprise: treasureKinds[kind]!.surprise,
      // Stored before anything is redrawn, as refresh() asks ownTreasure() for the level again.
      take: ({ treasure }) => treasure && gameGlobal.manager.player.me.treasures.updateData(treasure),
    });
    if (!answer) return;
    const isNew = next.level === 1;
    // The purchase is done by now, so the event and the redraw have to follow even if the dialog
    // fails.
    try {
      if (isAdvance && !this.destroyed) await this.celebrate(next);
    } finally {
      // The figure of the role bears what has changed.
      if (isAdvance || isNew) eventBus.event(GameEvent.TREASURE_CHANGE, kind);
      if (!this.destroyed) this.refresh().catch(ui.reportFailure);
    }
    // An advance has had its dialog; activation and a single star get an animation instead.
    if (!isAdvance && !this.destroyed)
      void playOnce(this.aniGrown, `ani.d/hundun/${isNew ? 'jihuo' : 'shengxing'}.json`);
  }

  private async celebrate(row: Data.Treasure): Promise<void> {
    // Takes the finished step off the panel while the dialog is open.
    this.viewGrow.clear();
    const dialog = await ui.popup(TreasureSucDlg, { params: [this.kind, row] });
    await dialog.wait();
  }
}
