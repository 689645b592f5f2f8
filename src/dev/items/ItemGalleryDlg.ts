import { Data } from '#data';
import { type Box, runtimeClasses, type UIComponent } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { CostButton } from '../../items/costs/CostButton';
import type { NormalCostItem } from '../../items/costs/NormalCostItem';
import type { SimpleCostItem } from '../../items/costs/SimpleCostItem';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import type { DayTabs } from '../../items/rewards/DayTabs';
import type { ListPrice } from '../../items/rewards/ListPrice';
import type { RewardRowView } from '../../items/rewards/RewardRowView';
import type { PropLines } from '../../items/widgets/PropLines';

const amounts = (...pairs: [id: number, count: number][]): Data.ItemInfo[] =>
  pairs.map((pair) => new Data.ItemInfo(pair));

/** The pieces of which screens with items are made, with goods of the tables. */
export class ItemGalleryDlg extends BaseDialog {
  declare boxParts: Box;

  protected override onCreate(): void {
    [2001, 2103, 2104, 2201, 3218, 16].forEach((id, index) => {
      const icon = this.put<ItemIcon>('ItemIcon', index * 112, 0);
      icon.data = Data.getItem(id);
      Object.assign(icon, { count: 10 ** index, showName: true });
    });
    amounts([16, 500], [2001, 3], [2201, 99_999]).forEach((cost, index) => {
      this.put<NormalCostItem>('NormalCostItem', index * 120, 136).updateData(cost);
      this.put<SimpleCostItem>('SimpleCostItem', 376, 136 + index * 52).updateData(cost);
    });
    const button = this.put<CostButton>('CostButton', 520, 152);
    Object.assign(button, { label: '购买', scaleX: 0.65, scaleY: 0.65 }).setCost(22, 60);

    const current = { 100010: 1200, 100040: 80, 100050: 120, 100180: 250 };
    const next = { 100010: 1500, 100040: 95, 100050: 140, 100180: 250, 100090: 12 };
    Object.assign(this.put<PropLines>('PropLines', 0, 296), { width: 320 }).show(current, next);
    Object.assign(this.put<PropLines>('PropLines', 336, 296), { width: 336, columns: 2 }).show(current);

    const rewards = amounts([16, 5000], [2201, 3], [2103, 1]);
    const rows = [
      { text: '击败云岚洲的领主', progress: [3, 10] as const, status: 0 as const, todo: '前往' },
      { text: '累积登陆七天', progress: [7, 7] as const, status: 2 as const },
      { text: '装备精炼总等级达到一百级', status: 1 as const },
    ];
    rows.forEach((row, index) => {
      this.put<RewardRowView>('RewardRowView', 0, 472 + index * 136).updateData({ ...row, rewards });
    });
    const days = [1, 1, 2, 0, 0, 0, 0].map((status, index) => ({ itemId: 2201 + index, status }) as never);
    this.put<DayTabs>('DayTabs', 0, 888).show(days);
    this.put<ListPrice>('ListPrice', 368, 424).show({ value: 100, discount: '3.5折' });
    this.put<ListPrice>('ListPrice', 368, 384).show({ value: 1200, itemId: 22, discount: '-30%' });
  }

  private put<T extends UIComponent>(name: string, x: number, y: number): T {
    const view = new (runtimeClasses.get(name)!)() as T;
    Object.assign(view, { x, y });
    return this.boxParts.addChild(view);
  }
}
