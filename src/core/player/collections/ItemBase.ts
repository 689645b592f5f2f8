import { Data } from '#data';
import { usable } from '../../../shell/constants/itemKinds';

/** A thing with a row in the table of items, as bags, icons and tips show it. */
export abstract class ItemBase {
  id = 0;
  /** It cannot be traded. */
  isBinding = false;
  readonly fontColor: number = 0;

  /** The row of its item; one of the server's newer items may know nothing but its id. */
  abstract readonly itemConfig: Data.Item;

  get itemId(): number {
    return this.itemConfig.idx;
  }
  get name(): string {
    return this.itemConfig.name;
  }
  get type(): number {
    return this.itemConfig.type;
  }
  get bagType(): number {
    return this.itemConfig.bagTag;
  }
  get bagTag(): number {
    return this.itemConfig.bagTag;
  }
  get level(): number {
    return this.itemConfig.level;
  }
  get color(): number {
    return this.itemConfig.color;
  }
  get iconId(): string {
    return this.itemConfig.iconId;
  }
  get note(): string {
    return this.itemConfig.note;
  }
  get canUse(): boolean {
    return this.itemConfig.useType === usable;
  }
  /** Text in the corner of the icon. */
  get lblCountStr(): string {
    return '';
  }
}

/** The item's row, or a stand-in that knows nothing but the id. */
export function itemRowOf(id: number): Data.Item {
  return Data.getItem(id) ?? new Data.Item([id]);
}
