/*
 * Shows the run's log in two places, a strip and a larger panel, through one shared base view. A
 * subclass calls showLogs once from onCreate with its parent, cell type, measures and a way to
 * size a cell. From then on the model events lead to refresh, which reads the logs anew from the
 * manager. Cells get their height from their text, so they are sized after it has been set.
 */
import type { Box, HtmlText, Label, UIComponent } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { VirtualList } from '../../base/component/VirtualList';
import { View } from '../../base/View';
import { TEXT_COLOR_GOLD } from '../../shell/constants/colors';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { TravelSightLog } from './TravelSightLog';

export class CopyTravelNoticeCellView extends CellView {
  declare divNotice: HtmlText;
}
export class CopyTravelNoticeOtherCellView extends CopyTravelNoticeCellView {
  declare imgBg: ImageView;
}

/**
 * Place of the list in its parent, gap between cells, and the width at which text wraps.
 */
interface LogLook {
  list: { x: number; y: number; width: number; height: number };
  space: number;
  textWidth: number;
}
const strip: LogLook = { list: { x: 43, y: 20, width: 577, height: 104 }, space: 5, textWidth: 574 };
const panel: LogLook = { list: { x: 28, y: 80, width: 664, height: 625 }, space: 10, textWidth: 630 };
const leading = 10;
const belowText = 5;

/** The events of the run, newest first. */
class TravelLogView extends View {
  override _modelEvents = [
    GameEvent.COPY_TRAVEL_LOAD_ACK,
    GameEvent.COPY_TRAVEL_DATA_LOAD,
    GameEvent.COPY_TRAVEL_LOG_CHANGED,
  ];
  declare lblEmpty: Label;
  /**
   * Stays undefined until showLogs has run; refresh relies on that.
   */
  declare private list?: VirtualList;

  onCopyTravelLoadAck(): void {
    this.refresh();
  }
  onCopyTravelDataLoad(): void {
    this.refresh();
  }
  onCopyTravelLogChanged(): void {
    this.refresh();
  }

  refresh(): void {
    // An event may arrive before the list has been made. Nothing is lost, as showLogs refreshes at
    // its end.
    if (!this.list) return;
    const { logs } = gameGlobal.manager.copyTravel;
    this.list.array = logs;
    // Goes back to the top, where the newest event is, even if the player had scrolled down.
    this.list.scrollTo(0);
    this.lblEmpty.visible = logs.length === 0;
  }

  protected showLogs<Cell extends CopyTravelNoticeCellView>(
    parent: UIComponent,
    type: new () => Cell,
    { list: place, space, textWidth: width }: LogLook,
    sizeCell: (cell: Cell) => void,
  ): void {
    // Object.assign copies x, y, width and height onto the new list and returns that list.
    this.list = Object.assign(parent.addChild(new VirtualList(type, space)), place);
    this.list.renderHandler = (cell: Cell, index: number) => {
      const { log } = this.list!.getItem(index) as TravelSightLog;
      const { divNotice } = cell;
      // Wrapping and width must be set before the height is read, since they decide how many lines
      // the text takes.
      Object.assign(divNotice.style, {
        color: TEXT_COLOR_GOLD,
        fontSize: 18,
        wordWrap: true,
        leading,
        width,
      });
      divNotice.innerHTML = log;
      // Has to come last: contentHeight depends on the style and on the text.
      sizeCell(cell);
    };
    this.refresh();
  }
}

/** The last events, in a strip below the board. */
export class CopyTravelNoticeView extends TravelLogView {
  declare imgOpen: ImageView;

  protected override onCreate(): void {
    // The strip's cells have no background to stretch, so the text's height is enough.
    this.showLogs(this, CopyTravelNoticeCellView, strip, (cell) => {
      cell.height = cell.divNotice.contentHeight;
    });
  }
}

/** All events, in a panel that slides over the board. */
export class CopyTravelNoticeOtherView extends TravelLogView {
  declare boxContent: Box;
  declare imgClose: ImageView;

  protected override onCreate(): void {
    this.showLogs(this.boxContent, CopyTravelNoticeOtherCellView, panel, (cell) => {
      const { divNotice, imgBg } = cell;
      // The background grows with the cell. Text that starts at 8 and is 40 high gives 8 + 40 + 5
      // = 53.
      cell.height = imgBg.height = divNotice.y + divNotice.contentHeight + belowText;
    });
  }
}
