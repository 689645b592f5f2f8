import type { Box, Label } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import type { ItemBase } from '../../core/player/collections/ItemBase';
import { qualityTextColors, TEXT_COLOR_WHITE } from '../../shell/constants/colors';
import { ItemType } from '../../shell/constants/itemKinds';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { type Amount, amountOf } from './amount';
import { BaseIcon, type IconLayerSet, moveTo, type Scale, scaleIn } from './BaseIcon';
import { type IconData, itemRowOf } from './itemTips';

export interface ItemIconLayerSet extends IconLayerSet {
  compare: Box;
  label: Box;
}

const longestName = 4;

/** An item with its number and, if wanted, its name and whether it is better than what is worn. */
export class ItemIcon extends BaseIcon {
  declare lblCount: Label;
  declare lblNickName: Label;
  declare imgCompare: ImageView;

  private readonly options = {
    count: 0,
    showCount: true,
    showName: false,
    showLabelColor: true,
    showBagCount: false,
  };

  /** Fills the icons that stand in a box; those without an item hide. */
  static drawChildsInBox(box: Box, items: readonly Amount[], showCount = true, showName = true): void {
    for (let index = 0; index < box.numChildren; index++) {
      const icon = box.getChildAt(index) as ItemIcon;
      const item = items[index];
      icon.visible = item !== undefined;
      if (!item) continue;
      const { itemId, count } = amountOf(item);
      icon.showItem(itemId);
      Object.assign(icon, { count, showName, showCount });
    }
  }

  get count(): number {
    return this.options.count;
  }
  set count(count: number) {
    this.change({ count, showBagCount: false });
  }
  get showCount(): boolean {
    return this.options.showCount;
  }
  set showCount(showCount: boolean) {
    this.change({ showCount });
  }
  get showName(): boolean {
    return this.options.showName;
  }
  set showName(showName: boolean) {
    this.change({ showName });
  }
  /** The name has the colour of the item's quality. */
  get showLabelColor(): boolean {
    return this.options.showLabelColor;
  }
  set showLabelColor(showLabelColor: boolean) {
    this.change({ showLabelColor });
  }
  /** The number is that of the record shown, until another is set. */
  get showBagCount(): boolean {
    return this.options.showBagCount;
  }
  set showBagCount(showBagCount: boolean) {
    this.change({ showBagCount });
  }

  /** An arrow for a piece that is better than what is worn; without a piece no arrow. */
  showEquipUpIcon(piece?: { isPromotion: boolean } | null): void {
    this.imgCompare.visible = Boolean(piece);
    if (piece) this.imgCompare.skin = piece.isPromotion ? 'common.d/commonBg/arrow_green.png' : '';
  }

  override optimal(layers: ItemIconLayerSet, scale: Scale = scaleIn(this, layers)): void {
    super.optimal(layers, scale);
    moveTo(layers.label, scale, this.lblCount, this.lblNickName);
    moveTo(layers.compare, scale, this.imgCompare);
  }

  /** Everything that changes before the next frame is drawn once. */
  protected override dataChanged(): void {
    this.callLater(this.refresh);
  }

  protected override refresh(): void {
    super.refresh();
    const { data, lblNickName, lblCount } = this;
    const { showName, showCount, showLabelColor } = this.options;
    lblNickName.text = data ? shorten(data.name) : '';
    lblNickName.color = qualityTextColors[showLabelColor && data ? data.color : 1] ?? TEXT_COLOR_WHITE;
    lblNickName.visible = showName;
    lblCount.text = data ? this.describeCount(data) : '';
    lblCount.visible = showCount;
  }

  /** The level of a single piece of equipment tells more. */
  private describeCount(data: IconData): string {
    if (this.options.showBagCount) this.options.count = Number((data as ItemBase & { count: number }).count);
    const { count } = this.options;
    if (count > 1) return formatBigNumber(count);
    return itemRowOf(data).type === ItemType.equipment && data.level > 0 ? `${data.level}级` : '';
  }

  private change(changes: Partial<ItemIcon['options']>): void {
    const names = Object.keys(changes) as (keyof typeof changes)[];
    if (names.every((name) => this.options[name] === changes[name])) return;
    Object.assign(this.options, changes);
    this.callLater(this.refresh);
  }
}

function shorten(name: string): string {
  return name.length > longestName ? `${name.slice(0, longestName)}...` : name;
}
