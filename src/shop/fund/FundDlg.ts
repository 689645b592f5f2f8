/*
 * Groups the funds into main tabs by `bigType`, with one sub tab for each fund whose condition is
 * met. Each sub tab carries its own subclass of the fund page, and news on a main tab is derived
 * from its sub tabs. Badge events redraw both tab bars.
 */
import { Data } from '#data';
import { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import type { TabItem, TabOpenParam } from '../../base/tabs/TabItem';
import { FundType } from '../../shell/constants/dialogTabs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { fundBadge } from './FundManager';
import { FundView } from './FundView';

/** Funds by their main tabs. */
export class FundDlg extends CommonDoubleTabDlg {
  override _modelEvents = [GameEvent.BADGE_UPDATE];
  constructor(openParm?: TabOpenParam) {
    super(openParm);
    this.addPreLoad(gameGlobal.manager.fund.prepareData());
  }

  protected override getTabData(): TabItem[] {
    const { condition } = gameGlobal.manager;
    // Ids run from 1 to the maximum without gaps, which the `!` relies on.
    const openings = Array.from({ length: Data.maxFundOpens }, (_, index) => Data.getFundOpen(index + 1)!);
    // A `Set` keeps insertion order, so groups appear in the order of their first fund.
    const groups = [...new Set(openings.map(({ bigType }) => bigType))].map((group) => {
      const funds = openings
        .filter((row) => row.bigType === group && condition.checkIsEnough([row.condition!]))
        .map(tabOf);
      return {
        type: FundType.LEVEL_FUND,
        image: `tabbar.d/${group}.png`,
        data: funds,
        hasNews: () => funds.some((tab) => tab.hasNews()),
      };
    });
    // A group whose funds are all still locked gets no main tab.
    return groups.filter(({ data }) => data.length > 0);
  }

  onBadgeUpdate(...badges: number[]): void {
    // The event carries badge ids of other features too.
    if (!badges.includes(fundBadge)) return;
    this.tbrMain.refresh();
    this.tbrSub.refresh();
  }
}

const tabOf = ({ id, name }: Data.FundOpen) => ({
  type: id,
  label: name,
  title: 'common.d/title/img_jijin.png',
  data: class extends FundView {
    protected override readonly type = id;
  },
  hasNews: () => gameGlobal.manager.fund.checkBadge(id),
});
