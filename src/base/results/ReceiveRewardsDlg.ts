/*
 * Shows received goods in two lists and reveals them step by step. The constructor splits the
 * goods by `group`, `onCreate` fills and stacks the boxes, and `onOpened` starts the reveal timer
 * and the button countdown. `normalShown` and `specialShown` are the shared state: the timer
 * raises them, the render handlers derive each cell's visibility from them, and `requestClose`
 * decides by the normal one whether a tap skips ahead or closes. Dialog buttons close without
 * passing through `requestClose`.
 */
import { type Box, type HtmlText, type Label, stage } from '#engine';
import type { Reward } from '../../shell/dropRewards';
import { BaseDialog } from '../BaseDialog';
import type { CellView } from '../component/CellView';
import type { ImageView } from '../component/ImageView';
import type { List } from '../component/List';
import { ModalMask } from '../ModalMask';
import { View } from '../View';
import { ButtonCountdown } from './ButtonCountdown';
import { addDialogButtons, type DialogButton } from './dialogButton';

/**
 * Leaving the style out is not the same as passing an empty one: without a style a tap on the
 * panel goes on, with `{}` the OK button appears instead.
 */
export interface RewardsStyle {
  btns?: DialogButton[];
  /** Shows the hint that a tap goes on. */
  clickClose?: boolean;
}

/** Cell that turns around when its reward is revealed. */
export type RewardCell = CellView & {
  setData(itemId: number, count: number, showCount?: boolean, equipmentId?: number): void;
  playAni(): void;
  endAni(): void;
};

const revealMs = 200;
const scrollMs = 100;
const gap = 10;
/**
 * Matched by position: the first id belongs to the first child of `boxBtns`, the second to the
 * next.
 */
const buttonGuideIds = [2901, 2902];
/**
 * Height of a cell together with the gap below it; `fitRows` multiplies it.
 */
const rowHeight = 126;
/** Rows that are seen at once. */
const normalRows = 3;
const specialRows = 2;

/** Reveals received goods one after the other; special ones stand in a box of their own. */
export class ReceiveRewardsDlg extends BaseDialog {
  declare imgTitle: ImageView;
  declare imgBg: ImageView;
  declare boxNormal: Box;
  declare lstItem: List;
  declare boxOther: Box;
  declare imgBgOther: ImageView;
  declare lstOther: List;
  declare boxBtns: Box;
  declare btnOk: Box;
  declare hlblDesc: HtmlText;
  declare lblNext: Label;

  private readonly normal: Reward[];
  private readonly special: Reward[];
  /** How many of each list have been revealed. */
  private normalShown = 0;
  private specialShown = 0;
  private countdown: ButtonCountdown | null = null;

  constructor(
    rewards: readonly Reward[] = [],
    private readonly style?: RewardsStyle,
    private readonly desc = '',
    private readonly titleSkin = '',
  ) {
    super();
    this.normal = rewards.filter(({ group }) => !group);
    this.special = rewards.filter(({ group }) => group);
  }

  /**
   * The order matters: `arrange` skips hidden boxes and adds up heights, so visibility, list
   * heights and the description's text have to be settled before it runs.
   */
  protected override onCreate(): void {
    if (this.titleSkin) this.imgTitle.skin = this.titleSkin;
    this.applyStyle();
    this.fillLists();
    this.hlblDesc.visible = this.desc !== '';
    if (this.desc) this.showDescription();
    this.arrange();
  }

  protected override onOpened(): void {
    // Only now there is something to read: the second of two taps may not take it away.
    stage.noteUnseen(this.parent instanceof ModalMask ? this.parent : this);
    // The first good comes at once and the loop brings the others, so n goods take (n - 1) * 200
    // ms.
    this.reveal();
    this.timerLoop(revealMs, this.reveal);
    const { btns = [] } = this.style ?? {};
    this.countdown = new ButtonCountdown(this, btns);
    this.registerButtons(true);
  }

  override onOutsideClick(): void {
    this.requestClose();
  }
  protected onBtnOkClick(): void {
    this.requestClose();
  }
  /**
   * The panel reacts only while the hint is visible. With buttons or OK in its place a tap on it
   * does nothing, though a tap outside the dialog still counts.
   */
  protected onImgBgClick(): void {
    if (this.lblNext.visible) this.requestClose();
  }

  /**
   * Visibility comes from the counter and not from the cell, so a cell that is rendered again
   * after scrolling does not show a good ahead of its turn.
   */
  protected onLstItemRender(cell: RewardCell, index: number): void {
    fillCell(cell, this.normal[index]!, index < this.normalShown);
  }
  protected onLstOtherRender(cell: RewardCell, index: number): void {
    fillCell(cell, this.special[index]!, index < this.specialShown);
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    this.countdown?.stop();
    // A countdown exists once `onOpened` has run, which is also when the buttons were registered.
    // They are taken back before `super.destroy`, while `boxBtns` still holds them.
    if (this.countdown) this.registerButtons(false);
    super.destroy(destroyChildren);
  }

  // ---------------------------------------------------------------- revealing

  private reveal(): void {
    // The counter is raised before `revealIn` runs, so a render caused by its scrolling already
    // counts this good as shown.
    if (this.specialShown < this.special.length) this.revealIn(this.lstOther, this.specialShown++);
    // The timer ends when both lists are through. With five normal goods and no special ones, the
    // call in `onOpened` and four ticks reveal them, and the fifth tick clears the timer.
    if (this.normalShown < this.normal.length) this.revealIn(this.lstItem, this.normalShown++);
    else if (this.specialShown === this.special.length) this.clearTimer(this.reveal);
  }

  private revealIn(list: List, index: number): void {
    const { repeatX, length } = list;
    // Scrolls when a new row begins. Of 20 goods, index 5 aims at 0 and index 10 at 5, which keeps
    // the row before in view; index 15 starts the last row and is aimed at itself.
    if (index > 0 && index % repeatX === 0)
      list.tweenTo(index >= length - repeatX ? index : index - repeatX, scrollMs);
    const cell = list.getCell(index) as RewardCell | null;
    // Without a cell for this index there is nothing to turn; the raised counter lets the render
    // handler show the good later.
    if (!cell) return;
    cell.visible = true;
    cell.playAni();
  }

  /** A tap while goods are still being revealed shows them all but the last, the next one closes. */
  private requestClose(): void {
    // With five goods `last` is 4. A tap after three sets the counter to 4, and the timer still
    // reveals the fifth with its turn; a further tap closes, even before that. A single good gives
    // 0, so the first tap closes.
    const last = this.normal.length - 1;
    if (this.normalShown >= last) {
      this.close();
      return;
    }
    // Reaches cells that are not revealed yet as well, so `endAni` has to bear a call without
    // `playAni` before it.
    for (const cell of this.lstItem.cells as readonly RewardCell[]) cell.endAni();
    this.normalShown = last;
    this.lstItem.refresh();
    this.lstItem.scrollTo(last);
  }

  // ---------------------------------------------------------------- look

  private applyStyle(): void {
    const { btns = [], clickClose } = this.style ?? { clickClose: true };
    this.lblNext.visible = clickClose === true;
    this.boxBtns.visible = btns.length > 0;
    this.btnOk.visible = !this.lblNext.visible && !this.boxBtns.visible;
    addDialogButtons(this.boxBtns, btns, this);
  }

  private fillLists(): void {
    const { lstItem, lstOther, boxOther } = this;
    lstItem.data = this.normal;
    lstOther.data = this.special;
    this.boxNormal.visible = this.normal.length > 0;
    boxOther.visible = this.special.length > 0;
    // An empty list keeps its width from the layout, as its box is hidden anyway.
    if (this.normal.length && this.normal.length < lstItem.repeatX) fitColumns(lstItem, this.normal.length);
    fitColumns(lstOther, Math.min(this.special.length, lstOther.repeatX));
    // Reads the list's length, so the data must have been assigned above.
    this.boxNormal.height = lstItem.height = fitRows(lstItem, normalRows);
    boxOther.height = lstOther.height = fitRows(lstOther, specialRows);
    this.imgBgOther.height = boxOther.height + 26;
  }

  private showDescription(): void {
    const { hlblDesc } = this;
    Object.assign(hlblDesc.style, {
      color: '#fdc328',
      fontSize: 26,
      lineHeight: 16,
      leading: 10,
      wordWrap: false,
    });
    hlblDesc.innerHTML = this.desc;
    // Centred after the text is set, because `contentWidth` follows from it.
    hlblDesc.x = Math.floor((this.width - hlblDesc.contentWidth) / 2);
  }

  /** One below the other, whatever is there. */
  private arrange(): void {
    // With five normal goods and no style, `boxNormal` stands at 108 and is 132 high, which makes
    // the panel 250 high, the dialog 258, and puts the hint at 272.
    let y = this.boxOther.y;
    const place = (box: { y: number; visible: boolean }, height: number): void => {
      if (!box.visible) return;
      box.y = y;
      y += height + gap;
    };
    place(this.boxOther, this.boxOther.height);
    place(this.boxNormal, this.boxNormal.height);
    this.imgBg.height = y;
    y += 8;
    place(this.boxBtns, this.boxBtns.height);
    place(this.btnOk, this.btnOk.height);
    place(this.hlblDesc, this.hlblDesc.contentHeight);
    this.height = y;
    this.lblNext.y = y + 14;
  }

  private registerButtons(on: boolean): void {
    const register = on ? View.registerGuideImpl : View.unregisterGuideImpl;
    buttonGuideIds.forEach((id, index) => {
      const button = this.boxBtns.getChildAt(index);
      if (button) register?.(id, button as Box);
    });
  }
}

/**
 * A reward whose `idx` is 0 gets no data, just its visibility. The reward's own `index` is handed
 * on as the cell's `equipmentId`; it is not the place in the list.
 */
function fillCell(cell: RewardCell, { idx, count, index }: Reward, shown: boolean): void {
  cell.visible = shown;
  if (idx) cell.setData(idx, count, true, index);
}

/**
 * Three cells of 112 with gaps of 8 give 336 + 16 + 10 = 362.
 */
function fitColumns(list: List, columns: number): void {
  list.width = columns * list.cellWidth + Math.max(0, columns - 1) * list.spaceX + 10;
}

/**
 * Twelve goods in rows of five need three rows: 3 * 126 + 6 = 384. An empty list still gets one
 * row, and what exceeds the maximum is reached by scrolling.
 */
function fitRows({ length, repeatX }: List, maximum: number): number {
  return Math.min(Math.max(1, Math.ceil(length / repeatX)), maximum) * rowHeight + 6;
}
