import { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { List } from '../../base/component/List';
import type { ItemIconView } from '../../items/icons/ItemIconView';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_DAY, MS_PER_HOUR, SERVER_ZONE_MS } from '../../shell/time/units';
import { ui } from '../../shell/ui';
import { ArenaDlg } from './ArenaDlg';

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
    void showArena(false);
    const rows = Data.jjcReward
      .map((_, index) => Data.getJjcReward(index)!)
      .filter(({ rewardType }) => rewardType === daily);
    const own = rows.findLast(({ rankMin, rankMax }) => rankMin <= rank && rank <= rankMax);
    this.lstAward.data = [...rows];
    this.viewMySelf.setData({ rankMin: rank, rankMax: rank, item: own?.item ?? [] });
    const settlesAt = startOfDay() + settlementHour * MS_PER_HOUR;
    if (settlesAt > serverTime()) this.startCountdown(this.labTime, settlesAt, { format: 'HH:MM:ss' });
  }

  override destroy(destroyChildren?: boolean): void {
    void showArena(true);
    super.destroy(destroyChildren);
  }
}

/** The ladder would shine through between the rows. */
async function showArena(visible: boolean): Promise<void> {
  const arena = await ui.getDialog(ArenaDlg);
  if (arena) arena.visible = visible;
}

/** Of the server. */
function startOfDay(): number {
  const local = serverTime() + SERVER_ZONE_MS;
  return local - (local % MS_PER_DAY) - SERVER_ZONE_MS;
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
    this.labRank.text = rankMin === rankMax ? String(rankMin || '未上榜') : `${rankMin}-${rankMax}`;
    for (const [index, icon] of [this.view1, this.view2, this.view3, this.view4].entries()) {
      const reward = item[index];
      icon.visible = reward !== undefined;
      if (reward) icon.setData(reward.key, reward.value);
    }
  }
}
