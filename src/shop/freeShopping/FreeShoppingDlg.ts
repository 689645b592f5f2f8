/*
 * Builds one page class per active tag, so that every tab shows the same view with a different
 * group of goods. The constructor registers the manager's data as a preload, because the tabs are
 * derived from the loaded records.
 */
import { Data } from '#data';
import { CommonTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem, TabOpenParam } from '../../base/tabs/TabItem';
import { gameGlobal } from '../../shell/gameGlobal';
import { FreeShoppingView } from './FreeShoppingView';

/** A tab for each group of goods that has something on offer. */
export class FreeShoppingDlg extends CommonTabbarDlg {
  constructor(openParm?: TabOpenParam) {
    super(openParm);
    const { freeShopping } = gameGlobal.manager;
    this.addPreLoad(freeShopping.prepareData());
  }

  protected override getTabData(): TabItem[] {
    return gameGlobal.manager.freeShopping.getActiveTags().map((tag) => ({
      skin: 'wgt/btn_yeqian.png',
      title: 'common.d/title/img_0yuangoutxt.png',
      label: Data.getFreeShopping(tag)!.name,
      view: class extends FreeShoppingView {
        /**
         * Overrides the base value 0, by which the page asks for its goods.
         */
        protected override readonly tag = tag;
      },
      type: tag,
    }));
  }
}
