/*
 * Lists the daily rewards by range of places, shows the player's own reward below them and counts
 * down to the next settlement. The constructor takes the place, onCreate filters the table once,
 * and both the list and the single row at the bottom are drawn by AwardCellView.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { List } from '../../base/component/List';
import { fillIcons } from '../../items/icons/fillIcons';
import type { ItemIconView } from '../../items/icons/ItemIconView';
import { serverTime } from '../../shell/time/serverTime';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_DAY, MS_PER_HOUR } from '../../shell/time/units';

const daily = 1;
const settlementHour = 21;

type Row = Pick<Data.JjcReward, 'rankMin' | 'rankMax' | 'item'>;

/** What the places of the ladder bring every evening. */
export class ArenaAwardDlg extends BaseDialog {
  declare lstAward: List;
  declare viewMySelf: AwardCellView;
  declare labTime: Label;

  /** From 1; 0 without a place. */
  constructor(private readonly rank: number) {
    super();
  }

  protected override onCreate(): void {
    const { rank } = this;
    const rows = Data.jjcReward
      .map((_, index) => Data.getJjcReward(index)!)
      .filter(({ rewardType }) => rewardType === daily);
    // Place 0 lies in no range that starts at 1, so own stays undefined and the row gets an empty
    // item list.
    const own = rows.findLast(({ rankMin, rankMax }) => rankMin <= rank && rank <= rankMax);
    this.lstAward.data = [...rows];
    this.viewMySelf.setData({ rankMin: rank, rankMax: rank, item: own?.item ?? [] });
    this.showSettlement();
  }

  /** Later in the evening the next one is that of tomorrow. */
  private showSettlement(): void {
    const today = TimeUtil.getDayStartTime() + settlementHour * MS_PER_HOUR;
    // At 20:00 this leaves one hour. At exactly 21:00 the comparison already fails and tomorrow is
    // taken, so the restart at the end of a countdown does not get an empty one.
    const next = today > serverTime() ? today : today + MS_PER_DAY;
    this.startCountdown(this.labTime, next, { format: 'HH:MM:ss', end: this.showSettlement });
  }
}

export class AwardCellView extends CellView {
  declare labRank: Label;
  declare view1: ItemIconView;
  declare view2: ItemIconView;
  declare view3: ItemIconView;
  declare view4: ItemIconView;

  override updateData(row: Row): void {
    this.setData(row);
  }

  setData({ rankMin, rankMax, item }: Row): void {
    // A range of 4 to 10 reads "4-10" and a single place 5 reads "5"; 0 is falsy and falls through
    // to the text for no place.
    this.labRank.text = rankMin === rankMax ? String(rankMin || '未上榜') : `${rankMin}-${rankMax}`;
    fillIcons([this.view1, this.view2, this.view3, this.view4], item);
  }
}
