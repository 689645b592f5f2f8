/*
 * Shows the title of a suit above a list of rune names and grows to fit them. The id passed in
 * decides the title, while the runes come from the equip manager.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { mainRoleOwner } from '../../core/player/collections/EquipItem';
import { gameGlobal } from '../../shell/gameGlobal';

const fontSize = 22;
const wornColor = '#14cf0f';
const missingColor = '#9d9d9d';
const mostColumns = 2;

/** The twelve runes of a suit, by name; those that are worn are green. */
export class ZodiacSuitDataView extends View {
  declare lblSuitName: Label;
  declare lstSuit: List;

  setSuitZodiacs(suitId: number): void {
    const suit = Data.getZodiacRuneSet(suitId);
    if (!suit) return;
    const { lblSuitName, lstSuit } = this;
    const runes = gameGlobal.manager.equip.getCurAllSuitZodiacs();
    lblSuitName.text = suit.name;
    // The 2 makes room for the angle brackets that the renderer adds. A first name of two
    // characters gives 22 * 4 = 88 for every column.
    const columnWidth = fontSize * ((runes[0]?.name.length ?? 0) + 2);
    const columns = Math.min(mostColumns, Math.floor(this.width / columnWidth) + 1);
    // Twelve runes in two columns make 6 rows, which is 22 * 6 + 5 * 8 = 172 high. Without runes
    // there are 0 rows, and Math.max keeps the spacing from going negative.
    const rows = Math.ceil(runes.length / columns);
    const heightBefore = lstSuit.height;
    lstSuit.repeatX = columns;
    lstSuit.size(
      columns * columnWidth + (columns - 1) * lstSuit.spaceX,
      fontSize * rows + Math.max(0, rows - 1) * lstSuit.spaceY,
    );
    lstSuit.data = runes;
    // Adds just the growth of the list, so a second call does not count the first height again.
    this.height += lstSuit.height - heightBefore;
  }

  protected onLstSuitRender({ lblName }: { lblName: Label }, index: number): void {
    const rune = this.lstSuit.getItem(index) as Data.ZodiacRune;
    const isWorn = gameGlobal.manager.player.me.zodiacs.find(
      ({ owner, itemId }) => owner === mainRoleOwner && itemId === rune.id,
    );
    lblName.text = `<${rune.name}>`;
    lblName.color = isWorn ? wornColor : missingColor;
  }
}
