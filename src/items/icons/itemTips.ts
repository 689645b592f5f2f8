import type { Data } from '#data';
import { pb } from '#pb';
import { openScreen } from '../../core/link/openScreen';
import { EquipItem, mainRoleOwner } from '../../core/player/collections/EquipItem';
import { GemItem } from '../../core/player/collections/GemItem';
import { InheritItem } from '../../core/player/collections/InheritItem';
import { ItemBase } from '../../core/player/collections/ItemBase';
import { ZodiacItem } from '../../core/player/collections/ZodiacItem';
import {
  BagTag,
  EquipTipsMode,
  GemTipsMode,
  ItemType,
  redPacketTypes,
} from '../../shell/constants/itemKinds';
import type { ViewName } from '../../shell/ViewName';

/** What an icon shows: something that the player owns, or an item as such. */
export type IconData = ItemBase | Data.Item;

type Tips = [dialog: ViewName, ...params: unknown[]];

/** The dialog that tells about the item, with what it needs. */
export function chooseTips(data: IconData, showCount: boolean): Tips {
  const itemTips: Tips = ['ItemTipsDlg', { data, showCount }];
  if (data instanceof EquipItem) {
    const mode = data.owner === mainRoleOwner ? EquipTipsMode.SIMPLEVIEWMODDE : EquipTipsMode.SINGELWEARMODE;
    return ['EquipCompareTipsDlg', { curEquip: null, compareEquip: data, mode, equipPos: 0 }];
  }
  if (data instanceof GemItem) return ['EquipGemTipsDlg', GemTipsMode.NORMAL, data];
  const row = itemRowOf(data);
  switch (data.bagTag) {
    case BagTag.equipment: {
      const mode = EquipTipsMode.VIEWMODE;
      return [
        'EquipCompareTipsDlg',
        { curEquip: null, compareEquip: null, mode, equipPos: 0, viewData: row },
      ];
    }
    case BagTag.zodiac:
      return ['ZodiacsEquipTipsDlg', data instanceof ZodiacItem ? data : row];
    case BagTag.gift:
      return itemTips;
    case BagTag.inherited:
      return ['InheritTipsDlg', [data instanceof InheritItem ? data : pieceOf(row.idx)], true];
  }
  if (row.type === ItemType.gem) return ['EquipGemTipsDlg', GemTipsMode.ITEM, row];
  if (redPacketTypes.includes(row.type) && data instanceof ItemBase) return ['RedPacketDlg', data];
  return itemTips;
}

export function openItemTips(data: IconData, showCount = false): void {
  const [dialog, ...params] = chooseTips(data, showCount);
  void openScreen(dialog, 'popup', { params });
}

/** The row of the item behind what is shown; a piece's own `type` may tell its part of the body instead. */
export function itemRowOf(data: IconData): Data.Item {
  return data instanceof ItemBase ? data.itemConfig : data;
}

/** The tips of inherited equipment want a piece, even if nobody has it. */
function pieceOf(index: number): InheritItem {
  return InheritItem.create(new pb.InheritEquip({ index }));
}
