/*
 * Shows the rows of Data.exchange as places with a name beneath, and the chosen one in detail with
 * its properties, its cost and a button that asks for the exchange. The entries are built once per
 * view; a tap goes through select, which fills in the details and ends in refresh. A change of
 * items runs refresh alone, because owned items affect just the badges and the cost, not the
 * pieces or their names.
 */
import { Data } from '#data';
import type { Box, Label } from '#engine';
import { NodeEvent } from '#engine';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';
import type { InheritItem } from '../../core/player/collections/InheritItem';
import { checkItemEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { keyValueListToMap } from '../../shell/records';
import type { NormalCostItem } from '../costs/NormalCostItem';
import type { PropLines } from '../widgets/PropLines';
import type { InheritItemView } from './InheritItemView';

interface Entry {
  piece: InheritItem;
  costs: readonly Data.ItemInfo[];
}

/**
 * Counted from zero, so the second entry is open at first.
 */
const shownFirst = 1;

/**
 * An id for which the manager has no piece yields an empty array, which flatMap drops, so the
 * places fill up without gaps.
 */
const listEntries = (): Entry[] =>
  Object.keys(Data.exchange).flatMap((id) => {
    const piece = gameGlobal.manager.equip.getInheritItemById(Number(id));
    return piece ? { piece, costs: Data.getExchange(Number(id))?.costItem ?? [] } : [];
  });

/** What most entries cost is a single item, so the first one tells. */
const canPay = ({ costs: [first] }: Entry): boolean => !first || checkItemEnough(first.key, first.value);

/** Heirlooms that can be had for items, one for each part of the body. */
export class InheritActiveView extends View {
  override _modelEvents = [GameEvent.ITEM_CHANGED];

  /** Entry n is child n. */
  declare boxSlots: Box;
  declare boxNames: Box;
  declare imgSelect: ImageView;
  declare viewPiece: InheritItemView;
  declare lblName: Label;
  declare viewProps: PropLines;
  declare viewCost: NormalCostItem;
  declare btnExchange: Button;

  private readonly entries = listEntries();
  private selected = shownFirst;

  awaken(): void {
    this.refresh();
  }
  onItemChanged(): void {
    this.callLater(this.refresh);
  }

  protected override onCreate(): void {
    this.slots.forEach((slot, index) => {
      const piece = this.entries[index]?.piece;
      // The number is the part whose background an empty place shows: place 0 stands for part 1,
      // place 9 for part 10.
      slot.setData(piece, index + 1);
      (this.boxNames.getChildAt(index) as Label).text = piece?.name ?? '';
      slot.on(NodeEvent.CLICK, this, () => this.select(index));
    });
    this.select(shownFirst);
  }

  protected onBtnExchangeClick(): void {
    const entry = this.entries[this.selected];
    if (entry) void gameGlobal.manager.equip.reqInheritEquipBuy(entry.piece.index);
  }

  private get slots(): readonly InheritItemView[] {
    return this.boxSlots.children as readonly InheritItemView[];
  }

  private select(index: number): void {
    const entry = this.entries[index];
    const slot = this.slots[index];
    // A tap on a place without an entry keeps the earlier choice.
    if (!entry || !slot) return;
    // Must be set before refresh, which reads it for the cost and the button.
    this.selected = index;
    Object.assign(this.imgSelect, { x: slot.x, y: slot.y });
    this.viewPiece.setData(entry.piece, entry.piece.type);
    this.lblName.text = entry.piece.name;
    this.viewProps.show(keyValueListToMap(entry.piece.config.properties));
    this.refresh();
  }

  private refresh(): void {
    this.slots.forEach((slot, index) => {
      const entry = this.entries[index];
      // The test for undefined keeps badges off places beyond the end of the entries.
      slot.badge = entry !== undefined && canPay(entry);
    });
    const chosen = this.entries[this.selected];
    this.viewCost.updateData(chosen?.costs[0] ?? null);
    this.btnExchange.badge = chosen !== undefined && canPay(chosen);
  }
}
