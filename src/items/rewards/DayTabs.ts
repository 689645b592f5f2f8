import { Data } from '#data';
import { type Label, type ListCell, NodeEvent } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { AwardStatus } from '../../shell/constants/awardStatus';
import type { BaseIcon } from '../icons/BaseIcon';

export interface DayTab {
  /** What stands for the day's rewards. */
  itemId: number;
  status: AwardStatus;
}

interface DayCell extends ListCell {
  imgSelected: ImageView;
  viewIcon: BaseIcon;
  lblDay: Label;
  lblTaken: Label;
}

const scrollMs = 300;

/** The days of a sign-in or of an event, to choose from. Raises "change" when the player takes another. */
export class DayTabs extends View {
  declare lstDays: List;

  private _day = 0;

  /** Counted from 1; 0 before the first. */
  get day(): number {
    return this._day;
  }
  set day(day: number) {
    if (day < 1 || day > this.lstDays.length) return;
    this._day = day;
    this.lstDays.refresh();
    this.lstDays.tweenTo(day - 1, scrollMs);
  }

  /** The day to look at first: one that can be claimed, else the last that was, else the first. */
  show(days: readonly DayTab[], day = firstDayOf(days)): void {
    this.lstDays.data = [...days];
    this.day = day;
  }

  protected onLstDaysRender(cell: DayCell, index: number): void {
    const { itemId, status } = this.lstDays.getItem(index) as DayTab;
    cell.viewIcon.showItemInfo = false;
    cell.viewIcon.data = Data.getItem(itemId);
    cell.lblDay.text = `第${index + 1}天`;
    cell.lblTaken.visible = status === AwardStatus.claimed;
    cell.imgSelected.visible = index + 1 === this._day;
    cell.badge = status === AwardStatus.claimable;
  }

  protected onLstDaysCellClick(_event: unknown, index: number): void {
    if (index + 1 === this._day) return;
    this.day = index + 1;
    this.event(NodeEvent.CHANGE);
  }
}

function firstDayOf(days: readonly DayTab[]): number {
  const claimable = days.findIndex(({ status }) => status === AwardStatus.claimable);
  if (claimable >= 0) return claimable + 1;
  return (
    Math.max(
      0,
      days.findLastIndex(({ status }) => status === AwardStatus.claimed),
    ) + 1
  );
}
