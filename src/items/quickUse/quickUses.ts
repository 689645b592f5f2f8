/*
 * Holds, for each `QuickUseKind`, the heading and caption of a proposal and what happens when it
 * is accepted. `use` receives the `QuickUseEntry` and reads the field that belongs to its kind,
 * which is why `zodiac!` or `gem!` can be asserted: an entry must carry the data of its own kind.
 * Some kinds send a request, others open a screen where the player goes on by himself. The result
 * steers the caller: true looks for the next thing, false does not. Kinds with `byItself` also run
 * without a click.
 */
import type { ShowOptions } from '../../base/ShowOptions';
import type { DialogClass } from '../../base/UILayerManager';
import { closeScreen, openScreen } from '../../core/link/openScreen';
import { EquipItem, mainRoleOwner } from '../../core/player/collections/EquipItem';
import { MainRoleTab, PetTab, RoleInfoTab } from '../../shell/constants/dialogTabs';
import { QuickUseKind } from '../../shell/constants/itemKinds';
import { getOwnedCount } from '../../shell/costs';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import type { ViewName } from '../../shell/ViewName';
import { applyBlessing, showGiftContents } from '../bag/useGoods';
import { inlayGem } from '../tips/gemRequests';
import type { QuickUseEntry } from './QuickUseEntry';

export interface QuickUse {
  title: string;
  caption: string;
  /** Left alone, it happens all the same. */
  byItself?: boolean;
  /** Tells whether to look for the next thing afterwards. */
  use(entry: QuickUseEntry): Promise<boolean>;
}

/**
 * "kjzb" becomes "common.d/title/img_kjzb.png".
 */
const titleSkin = (name: string): string => `common.d/title/img_${name}.png`;

/** Shows where the thing is activated, and leaves the rest to the player. */
const showScreen =
  (name: ViewName, options: (entry: QuickUseEntry) => ShowOptions) =>
  async (entry: QuickUseEntry): Promise<boolean> => {
    // Closed first, so that the screen is opened anew with the options of this entry.
    closeScreen(name);
    // A failed opening is swallowed, so the caller gets false here too and not a rejection.
    await openScreen(name, 'showMain', options(entry)).catch(() => {}); // he was told
    return false;
  };

/**
 * `typeIndex` is a path through the tabs, the page first and then the tab within it, as in
 * `[MainRoleTab.PET, PetTab.PET_VIEW]`.
 */
const rolePage = (typeIndex: number[], initdata?: number): ShowOptions => ({
  params: [{ typeIndex, initdata }],
});

export const quickUses: Readonly<Record<number, QuickUse>> = {
  [QuickUseKind.equip]: {
    title: titleSkin('kjzb'),
    caption: '穿戴(%s)',
    byItself: true,
    // The piece is checked again at the moment of use, since it may have been worn or outdone
    // while the proposal stood. In that case nothing is sent and the search goes on; otherwise the
    // answer to the request decides.
    async use({ itemData }) {
      if (!isWorthWearing(itemData)) return true;
      closeScreen('EquipCompareTipsDlg');
      const { equip } = gameGlobal.manager;
      return equip.reqEquipChange(mainRoleOwner, itemData.id, equip.getEmptyPosByType(itemData.equipType));
    },
  },
  [QuickUseKind.skill]: { title: titleSkin('jinengxuexi'), caption: '学习(%s)', use: async () => false },
  [QuickUseKind.redpack]: {
    title: titleSkin('xianjinhongbaoi'),
    caption: '使用(%s)',
    byItself: true,
    async use({ itemData }) {
      closeScreen('RedPacketDlg');
      // The red packet may have been used up in the meantime. Then no dialog opens, but the search
      // goes on all the same, as it does after a failed opening.
      if (getOwnedCount(itemData.itemId) > 0)
        await openScreen('RedPacketDlg', 'popup', { params: [itemData, true] }).catch(() => {}); // he was told
      return true;
    },
  },
  [QuickUseKind.zodiac]: {
    title: titleSkin('shenyouchuandai'),
    caption: '穿戴(%s)',
    byItself: true,
    use: ({ zodiac }) => gameGlobal.manager.equip.reqZodiacRuneChange(zodiac!.id),
  },
  [QuickUseKind.gem]: {
    title: titleSkin('baoshixiangqian'),
    caption: '镶嵌(%s)',
    byItself: true,
    use: ({ gem, pos }) => inlayGem(gem!.id, pos!),
  },
  [QuickUseKind.equipLucky]: {
    title: titleSkin('wuqizhufu'),
    caption: '使用(%s)',
    async use({ itemData }) {
      // A null answer means that nothing was used: no blessing is applied, and false ends the
      // search.
      const answer = await gameGlobal.manager.bag.reqGiftUse(itemData.itemId, 1);
      if (answer) applyBlessing(answer);
      return answer !== null;
    },
  },
  [QuickUseKind.artifact]: {
    title: titleSkin('fabaojihuo'),
    caption: '激活(%s)',
    async use({ curiositiesData }) {
      const { type, curiositiesId } = curiositiesData!;
      closeScreen('CuriositiesLvlUpDlg');
      const options = { params: [type, curiositiesId] } as const;
      await openScreen('CuriositiesLvlUpDlg', 'popup', options).catch(() => {}); // he was told
      return false;
    },
  },
  [QuickUseKind.pet]: {
    title: titleSkin('chongwujihuo'),
    caption: '激活(%s)',
    async use(entry) {
      const options = rolePage([MainRoleTab.PET, PetTab.PET_VIEW], entry.petId);
      // A guide that leads through the role's pages stays there.
      const dialog = findView<DialogClass>('MainRoleTwoDlg');
      // `showScreen` closes the dialog before it opens it again, which would take the page away
      // from under a running guide. So this case returns before that call.
      if (gameGlobal.manager.guide.curRunningGuide && dialog && ui.isDialogOpen(dialog)) return false;
      return showScreen('MainRoleTwoDlg', () => options)(entry);
    },
  },
  [QuickUseKind.boxGift]: {
    title: titleSkin('baoxiangkaiqi'),
    caption: '开启(%s)',
    async use({ itemData: { itemId, bagTag } }) {
      const { bag } = gameGlobal.manager;
      // The number to open comes from the manager, not straight from the bag. A result of 0 sends
      // nothing and looks on, whereas a falsy answer to the request below stops the search.
      const count = await bag.getOpenableCount(itemId, getOwnedCount(itemId));
      if (count === 0) return true;
      if (!(await bag.reqGiftUse(itemId, count))) return false;
      // Contents are shown only for goods whose tag marks them as a bag gift and for which at
      // least one item is listed.
      if (bag.isCheckBagGift({ bagTag }) && bag.getGiftPackageOpenItems(itemId).length)
        showGiftContents(itemId);
      return true;
    },
  },
  [QuickUseKind.title]: {
    title: titleSkin('chenghaojihuo'),
    caption: '激活(%s)',
    use: showScreen('MainRoleTwoDlg', () => rolePage([MainRoleTab.ROLEDLG, RoleInfoTab.TITLELIST])),
  },
  [QuickUseKind.cloth]: {
    title: titleSkin('shizhuangjihuo'),
    caption: '激活(%s)',
    use: showScreen('MainRoleTwoDlg', () => rolePage([MainRoleTab.FASHION, 0])),
  },
  [QuickUseKind.ring]: {
    title: titleSkin('tejiejihuo'),
    caption: '激活(%s)',
    use: showScreen('RingDlg', () => ({ params: [{ tabIndex: 0 }] })),
  },
};

/** It lies in the bag, and the role can wear it and is better off with it. */
export function isWorthWearing(item: unknown): item is EquipItem {
  if (!(item instanceof EquipItem)) return false;
  const { me } = gameGlobal.manager.player;
  // Compares the object itself, not just its id, so a piece whose entry has been removed or
  // replaced by another object no longer counts. The level may equal the player's: a piece of
  // level 10 passes at level 10.
  return me.equips.get(item.id) === item && !item.owner && item.level <= me.level && item.isPromotion;
}
