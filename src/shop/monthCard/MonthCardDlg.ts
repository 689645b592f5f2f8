/*
 * Builds one tab for each paid card the server has told of, in the order of the array in
 * getTabData. The data must be loaded before the tabs are made, hence the preload. Each tab gets
 * its own subclass of MonthCardView, which differs only in its kind.
 */
import { CommonTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem, TabOpenParam } from '../../base/tabs/TabItem';
import { MonthCardType } from '../../shell/constants/offers';
import { gameGlobal } from '../../shell/gameGlobal';
import { MonthCardView } from './MonthCardView';

/** Badge of a card, less its kind. */
const cardBadge = 106;
const { DAILY, WEEK, SUPER, MONTH, FOREVER } = MonthCardType;

/** A tab for each card; the free one stands on every page. */
export class MonthCardDlg extends CommonTabbarDlg {
  constructor(openParm?: TabOpenParam) {
    super(openParm);
    this.addPreLoad(gameGlobal.manager.monthCard.prepareData());
  }

  protected override getTabData(): TabItem[] {
    const { monthCard } = gameGlobal.manager;
    return [DAILY, WEEK, SUPER, MONTH, FOREVER]
      .filter((kind) => {
        const card = monthCard.monthCardData[kind];
        // The super card loses its tab once its reward is claimed.
        return card && !(kind === SUPER && card.claimed);
      })
      .map((kind) => ({
        label: monthCard.getMonthCardName(kind),
        title: 'common.d/title/img_tequanka.png',
        skin: 'wgt/btn_yeqian.png',
        view: class extends MonthCardView {
          /**
           * Set only after the base constructors have run, so none of them may rely on it.
           */
          protected override readonly kind = kind;
        },
        type: kind,
        badge: kind + cardBadge,
      }));
  }
}
