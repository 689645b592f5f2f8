import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { click, pass } from '../../base/testing';
import { View } from '../../base/View';
import { installManagers } from '../../core/testing';
import icons from '../../items/icons/icons.layout';
import { views as iconViews } from '../../items/icons/views';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { InfrequentShopManager } from './InfrequentShopManager';
import { InfrequentShopOneCellView } from './InfrequentShopOneCellView';
import { InfrequentShopPackView } from './InfrequentShopPackView';
import { InfrequentShopView } from './InfrequentShopView';
import layouts from './rareShop.layout';

const [box, priceRow, price] = [1, 106, 30];
const goodsChanges = new pb.Goods({ changes: [{ index: 2, count: 1n }] });
/**
 * The answer leaves 3 of the 4 purchases that were loaded.
 */
const sold = new pb.InfrequentShopBuyAck({ goodsChanges, remainingTimes: new Map([[box, 3]]) });

let shop: InfrequentShopManager;
let page: InfrequentShopView;
/** Each time the player sees what he has got. */
let shown: string[];
let isShowRewardDlg: Record<number, boolean>;

beforeAll(() => {
  registerLoginComponents();
  View.modelEventsDispatcher = eventBus;
  const classes = { ...iconViews, InfrequentShopOneCellView, InfrequentShopPackView, InfrequentShopView };
  for (const [name, type] of Object.entries(classes)) registerViewClass(type, name);
  View.setSkinMap({ ...icons, ...layouts });
});

beforeEach(async () => {
  shown = [];
  isShowRewardDlg = {};
  Data.buildData(
    { infrequentShops: { [box]: [box, 1, '盲盒', priceRow, [], [], 5] } },
    { asyncDataGetter: async () => [] },
  );
  vi.spyOn(Data, 'getRechargeCzAsync').mockResolvedValue({ id: priceRow, money: price } as never);
  shop = new InfrequentShopManager();
  // The payment ends at once and leaves the flag as the page set it, so the row stays in the
  // page's set until fulfil brings the goods.
  installManagers({
    infrequentShop: shop,
    mOpen: { checkModuleOpenByID: () => true },
    recharge: { isShowRewardDlg, buyWithMoney: async () => {} },
    show: { popReceiveRewardsDlg: () => shown.push('page') },
  });
  // One of five has been bought: nobody asks for all of them any more.
  const loaded = new pb.InfrequentShopLoadAck({ remainingTimes: new Map([[box, 4]]) });
  vi.spyOn(netService, 'sendAndWait').mockResolvedValue(loaded as never);
  page = new InfrequentShopView();
  // Gives the page time to load and draw its cells before a test clicks on one.
  await pass(60);
});
afterEach(() => {
  // In one case the page is gone by now; destroy then returns at once.
  page.destroy();
  vi.restoreAllMocks();
});

/** The platform reports the payment: first the offer's push comes, then that of the payment road. */
function fulfil(): void {
  shop.onInfrequentShopBuyAck(sold);
  // Only the page's false keeps this road silent. A deleted flag counts as leave to show.
  if (isShowRewardDlg[priceRow] !== false) shown.push('payment road');
  delete isShowRewardDlg[priceRow];
}

it.each([
  { where: 'on the page', leave: () => {}, by: 'page' },
  { where: 'on another tab', leave: () => (page.lstBtns.selectedIndex = 2), by: 'payment road' },
  { where: 'on another screen', leave: () => page.destroy(), by: 'payment road' },
  {
    where: 'back after a lost connection',
    leave: () => eventBus.event(GameEvent.NET_DISCONNECTED),
    by: 'payment road',
  },
])('what was in a blind box shows once to a player who is $where', async ({ leave, by }) => {
  click((page.lstOneItems.getCell(0) as InfrequentShopOneCellView).btnGet);
  await pass(20);
  // Proves that the page had taken over the showing before the player leaves.
  expect(isShowRewardDlg[priceRow]).toBe(false);
  leave();
  fulfil();
  // Has to outlast the 1100 ms of the opening, after which the page shows the goods.
  await pass(1200);
  expect(shown).toEqual([by]);
});
