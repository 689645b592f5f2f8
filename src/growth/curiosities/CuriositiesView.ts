/*
 * Shows the kinds of curiosities as a turning circle and opens the list of the front one. After
 * the data has arrived, start matches the cells to the kinds and hands the turning to the
 * carousel, which calls back into moveTo, onTurnStart and onTurnEnd. The order of the cells is the
 * shared state: the first is in front, and the infos, taps and places all follow from it. Before
 * start is done there are no cells, so events and taps do nothing.
 */
import { Data } from '#data';
import type { Box, Label, PointerInput } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';
import { hideWhileOpen } from '../../core/hideWhileOpen';
import { CuriositiesType } from '../../shell/constants/itemKinds';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { Carousel, type Circle } from '../shared/Carousel';
import { CuriositiesLvlUpDlg } from './CuriositiesLvlUpDlg';
import { firstBadge } from './CuriositiesManager';
import type { CuriosityShowView } from './CuriosityShowView';
import { placeCell, rotate, sideDistance } from './carouselSides';

/**
 * Each kind has to stand at the index equal to its number, because start uses the number as a
 * position.
 */
const kinds = [CuriositiesType.HUANG, CuriositiesType.XUAN, CuriositiesType.DI, CuriositiesType.TIAN];
const badgeStyle = { diffX: -120, diffY: 60 };

/** The four kinds of curiosities in a circle; a tap on the one in front leads to those of its kind. */
export class CuriositiesView extends View implements Circle {
  override _modelEvents = [GameEvent.CURIOSITIES_DATA_CHANGE];

  declare boxPage: Box;
  declare boxArea: Box;
  declare boxInfos: Box;
  declare imgStage: ImageView;
  declare imgNameBg: ImageView;
  declare lblName: Label;

  /** From the front on, to the right. */
  private cells: CuriosityShowView[] = [];
  private carousel: Carousel | null = null;

  onCuriositiesDataChange(): void {
    for (const cell of this.cells) cell.show(cell.kind);
    // During a turn the infos stay hidden; onTurnEnd brings them back for the new front.
    if (this.cells.length && !this.carousel?.isTurning) this.showInfos();
  }

  protected override onCreate(): void {
    this.start().catch(ui.reportFailure);
  }

  // ---------------------------------------------------------------- the circle

  moveTo(offset: number): void {
    // A cell's place follows from its index and the offset, so reordering the array is what moves
    // it. The cast is there for the types alone.
    this.cells.forEach((cell, side) => {
      const { scale, ...place } = placeCell(side as 0, offset);
      Object.assign(cell, place, { scaleX: scale, scaleY: scale });
    });
  }
  onTurnStart(): void {
    this.boxInfos.visible = false;
  }
  onTurnEnd(places: number): void {
    // The order changes first, then the offset returns to 0. The other way round, the cells would
    // jump back to where the turn began, and the infos would describe the old front.
    this.cells = rotate(this.cells, places);
    this.moveTo(0);
    this.showInfos();
  }

  protected onImgPreviousClick(): void {
    this.carousel?.turn(-1);
  }
  protected onImgNextClick(): void {
    this.carousel?.turn(1);
  }

  /**
   * The whole area takes the tap, so the front cell is tested by itself. While turning, the front
   * is not settled and taps are ignored.
   */
  protected onBoxAreaClick({ stageX, stageY }: PointerInput): void {
    const [front] = this.cells;
    if (!front || this.carousel?.isTurning) return;
    if (!front.hitTestPoint(stageX, stageY)) return;
    if (gameGlobal.manager.curiosities.isKindOpen(front.kind, true))
      void hideWhileOpen(this.boxPage, ui.popup(CuriositiesLvlUpDlg, { params: [front.kind] }));
  }

  // ---------------------------------------------------------------- first sight

  private async start(): Promise<void> {
    const { badge, curiosities } = gameGlobal.manager;
    // The red points and worn curiosities read below depend on this data. The view may be closed
    // during the wait, hence the check after it.
    await curiosities.prepareData();
    if (this.destroyed) return;
    // The first kind with something to do comes to the front.
    const first = kinds.find((kind) => badge.getBadgeValueByType(firstBadge + kind)) ?? kinds[0]!;
    // A copy, so that rotating it leaves the children of the box as they are.
    this.cells = [...this.boxArea.children] as CuriosityShowView[];
    // Turns the circle so that the chosen kind comes first: for kind 1 it is rotated by 3 of 4
    // places. The box must hold a cell for each kind.
    rotate(kinds, kinds.length - first).forEach((kind, side) => {
      const cell = this.cells[side]!;
      cell.badgeStyle = badgeStyle;
      cell.show(kind);
      badge.on(cell, firstBadge + kind);
    });
    this.carousel = new Carousel(this.boxArea, sideDistance, this);
    this.moveTo(0);
    this.showInfos();
  }

  /**
   * Needs at least one cell. With nothing worn, the name and its background are hidden, while the
   * stage image still shows the kind.
   */
  private showInfos(): void {
    const { kind } = this.cells[0]!;
    const worn = gameGlobal.manager.curiosities.getWearedItem(kind);
    this.imgStage.skin = `curiosities/img_type${kind}.png`;
    this.lblName.text = (worn && Data.getArtifactCuriosities(worn.id)?.name) ?? '';
    this.lblName.visible = this.imgNameBg.visible = worn !== null;
    this.boxInfos.visible = true;
  }
}
