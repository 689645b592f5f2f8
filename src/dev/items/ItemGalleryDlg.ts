/*
 * Shows item components on one of three pages, chosen by a string given to the constructor.
 * `onCreate` calls one method for that page: goods and equipment are built from views placed in
 * `boxParts`, while rewards open in a separate dialog. The views are created by name through `put`
 * and then filled with samples, in part from the tables and the player's own equipment. Sections
 * that depend on equipment or a suit are left out when there is none.
 */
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
import type { EquipTopList } from '../../items/slots/EquipTopList';
import type { EquipPropsView } from '../../items/tips/EquipPropsView';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import type { PropLines } from '../../items/widgets/PropLines';
import type { SetCountView } from '../../items/widgets/SetCountView';
import type { ZodiacItmeView } from '../../items/zodiac/ZodiacItmeView';
import type { ZodiacSuitDataView } from '../../items/zodiac/ZodiacSuitDataView';
import { propId } from '../../shell/constants/propId';
import { gameGlobal } from '../../shell/gameGlobal';

/**
 * Each pair is an id followed by a count, and becomes one `ItemInfo`.
 */
const amounts = (...pairs: [id: number, count: number][]): Data.ItemInfo[] =>
  pairs.map((pair) => new Data.ItemInfo(pair));

/** The pieces of which screens with items are made, with goods of the tables. */
export class ItemGalleryDlg extends BaseDialog {
  declare boxParts: Box;

  /** `ItemGalleryDlg:1` shows what equipment is made of, `:2` how rewards come. */
  constructor(private readonly page = '0') {
    super();
  }

  protected override onCreate(): void {
    // The page is compared as text; any value other than '0' or '1' leads to the rewards.
    if (this.page === '0') this.showGoods();
    else if (this.page === '1') this.showEquipment();
    else this.showRewards();
  }

  private showRewards(): void {
    // The counts follow the position, so the first item comes once and the seventh seven times.
    const rewards = [16, 2001, 2103, 2201, 2205, 22, 13_104].map((idx, index) => ({
      idx,
      count: index + 1,
      index: 0,
      group: 0,
    }));
    gameGlobal.manager.show.popUpCommonRewardDlg(rewards, 1);
  }

  private showEquipment(): void {
    const slots = this.put<EquipTopList>('EquipTopList', 0, 0);
    Object.assign(slots, { selectEnable: true, refineEnable: true, starEnable: true });
    slots.setSelectPos(3);
    slots.setBadges({ 2: true });
    const { equip, player } = gameGlobal.manager;
    // Without equipment at position 1 neither property view is created, and their place stays
    // empty.
    const sword = equip.getEquipByPos(1);
    if (sword) {
      const base = this.put<EquipPropsView>('EquipPropsView', 0, 280);
      // The star properties arrive later, so `base` is already in the box but gets its data only
      // when the promise resolves. If there are no star properties, an empty object takes their
      // place.
      void equip.getStarProps(sword.properties, 1).then((stars) => {
        base.setData({ ...sword.properties, [propId.luck]: 3 }, 0, false, {}, stars ?? {});
      });
      this.put<EquipPropsView>('EquipPropsView', 344, 280).setData(sword.props, 1, true, sword.propColors);
    }
    [1, 2, 3, 4].forEach((sign, index) => {
      const rune = this.put<ZodiacItmeView>('ZodiacItmeView', index * 104, 620);
      // The sign fills the hundreds: sign 1 gives 12000102 and sign 4 gives 12000402. The last of
      // the four is also turned grey.
      rune.setData(12_000_000 + sign * 100 + 2);
      if (index === 3) rune.setGray(true);
    });
    // Only the first suit is shown; with an empty list `suit` is undefined and both views are
    // skipped.
    const [suit] = equip.getZodiacSuitIds();
    if (suit) {
      this.put<ZodiacSuitDataView>('ZodiacSuitDataView', 0, 728).setSuitZodiacs(suit.id);
      this.put<EquipPropsView>('EquipPropsView', 344, 728).setSuitData(suit.id);
    }
    this.put<SetCountView>('SetCountView', 0, 968).setMaxMin(5, 1, 99);
    const combat = this.put<CommonCombatView>('CommonCombatView', 0, 536);
    // Starts at half the real figure, so the change has a visible distance to run: for a combat of
    // 1000 it goes from 500 to 1000.
    combat.value = player.me.major.combat / 2;
    combat.tweenCombat = player.me.major.combat;
  }

  private showGoods(): void {
    [2001, 2103, 2104, 2201, 3218, 16].forEach((id, index) => {
      const icon = this.put<ItemIcon>('ItemIcon', index * 112, 0);
      icon.data = Data.getItem(id);
      // The counts grow tenfold from 1 to 100000 over the six icons, which shows how short and
      // long numbers fit.
      Object.assign(icon, { count: 10 ** index, showName: true });
    });
    // Each cost appears in both forms: the normal ones side by side at x 0, 120 and 240, the
    // simple ones in a column at y 136, 188 and 240.
    amounts([16, 500], [2001, 3], [2201, 99_999]).forEach((cost, index) => {
      this.put<NormalCostItem>('NormalCostItem', index * 120, 136).updateData(cost);
      this.put<SimpleCostItem>('SimpleCostItem', 376, 136 + index * 52).updateData(cost);
    });
    const button = this.put<CostButton>('CostButton', 536, 152);
    // `Object.assign` returns the button itself, which is why `setCost` can be called on its
    // result.
    Object.assign(button, { label: '购买', scaleX: 0.6, scaleY: 0.6 }).setCost(22, 60);

    const current = {
      [propId.health]: 1200,
      [propId.attackLow]: 80,
      [propId.attackHigh]: 120,
      [propId.criticalDamage]: 250,
    };
    // Covers three cases against `current`: values that rise, critical damage that stays at 250,
    // and agility, which exists only here.
    const next = {
      [propId.health]: 1500,
      [propId.attackLow]: 95,
      [propId.attackHigh]: 140,
      [propId.criticalDamage]: 250,
      [propId.agility]: 12,
    };
    Object.assign(this.put<PropLines>('PropLines', 0, 296), { width: 320 }).show(current, next);
    // No second set is passed here, so this view shows `current` alone, in two columns.
    Object.assign(this.put<PropLines>('PropLines', 336, 296), { width: 336, columns: 2 }).show(current);

    const rewards = amounts([16, 5000], [2201, 3], [2103, 1]);
    // The `as const` marks keep `progress` a pair and `status` a literal; otherwise they would
    // widen to `number[]` and `number`. The rows cover the statuses 0, 2 and 1, with and without
    // progress.
    const rows = [
      { text: '击败云岚洲的领主', progress: [3, 10] as const, status: 0 as const, todo: '前往' },
      { text: '累积登陆七天', progress: [7, 7] as const, status: 2 as const },
      { text: '装备精炼总等级达到一百级', status: 1 as const },
    ];
    rows.forEach((row, index) => {
      this.put<RewardRowView>('RewardRowView', 0, 472 + index * 136).updateData({ ...row, rewards });
    });
    // Item ids run from 2201 to 2207 beside the statuses. `as never` fits any element type, so the
    // compiler does not check these objects against what `show` expects.
    const days = [1, 1, 2, 0, 0, 0, 0].map((status, index) => ({ itemId: 2201 + index, status }) as never);
    this.put<DayTabs>('DayTabs', 0, 888).show(days);
    this.put<ListPrice>('ListPrice', 368, 424).show({ value: 100, discount: '3.5折' });
    this.put<ListPrice>('ListPrice', 368, 384).show({ value: 1200, itemId: 22, discount: '-30%' });
  }

  /**
   * Creates a view by its registered name, places it and hands it back for filling. `T` is the
   * caller's claim and is not checked against `name`. The view classes are imported as types only,
   * which leaves nothing at run time, so they must already be registered; for an unknown name
   * `new` would throw.
   */
  private put<T extends UIComponent>(name: string, x: number, y: number): T {
    const view = new (runtimeClasses.get(name)!)() as T;
    Object.assign(view, { x, y });
    return this.boxParts.addChild(view);
  }
}
