import { Data } from '#data';
import type { pb } from '#pb';
import { gameGlobal } from '../../../shell/gameGlobal';
import { mainRoleOwner } from './EquipItem';
import { ItemBase, itemRowOf } from './ItemBase';
import type { KeyedRecord } from './KeyedCollection';

/** A zodiac rune, worn or in the bag. */
export class ZodiacItem extends ItemBase implements KeyedRecord<pb.ZodiacRune> {
  static getIndexName(): 'id' {
    return 'id';
  }
  static getDataKey(): 'id' {
    return 'id';
  }
  static create(raw: pb.ZodiacRune): ZodiacItem {
    const item = new ZodiacItem(raw);
    item.updateData(raw);
    return item;
  }

  /** Bag screens show all runes of one item as a single cell with their number. */
  count = 1;
  /** 0 in the bag. */
  owner = 0;
  /** The rune's score. */
  grade = 0;
  readonly itemConfig: Data.Item;
  readonly config: Data.ZodiacRune;

  private constructor({ index }: pb.ZodiacRune) {
    super();
    this.config = Data.getZodiacRune(index) ?? new Data.ZodiacRune([index]);
    this.itemConfig = itemRowOf(index);
  }

  updateData({ id, owner, combat }: pb.ZodiacRune): void {
    this.id = id;
    this.owner = owner;
    this.grade = combat;
  }

  get zodiacType(): number {
    return this.config.zodiacType;
  }

  /** Better than the rune that is worn for the same animal. */
  get isPromotion(): boolean {
    const { zodiacs } = gameGlobal.manager.player.me;
    const worn = zodiacs.find((rune) => rune.owner === mainRoleOwner && rune.zodiacType === this.zodiacType);
    return this.grade > (worn?.grade ?? 0);
  }
}
