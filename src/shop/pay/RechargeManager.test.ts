/*
 * Tests RechargeManager with its surroundings replaced: requests, platform orders, dialogs,
 * messages and events are written into one log in the order in which they happen. choice says how
 * the payment dialog ends and answer what the server sends back. Both are read when they are asked
 * for, so a test may set them after the setup. pass lets time go by for the manager's timers.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { timers } from '#engine';
import { pb } from '#pb';
import { pass } from '../../base/testing';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { platformConfig } from '../../shell/platform/platformConfig';
import { platformSdk } from '../../shell/platform/platformSdk';
import { installUi } from '../../shell/ui';
import { PayMethod } from './PayBalanceDlg';
import { RechargeManager } from './RechargeManager';
import { RechargeType } from './RechargeType';

const offer = 101;
/**
 * A result of 2 is what the manager takes as confirmed; the data then names the way to pay.
 */
const cancelled = { result: 1 };
const fromWallet = { result: 2, data: PayMethod.WALLET };
const onPlatform = { result: 2, data: PayMethod.PLATFORM };

let log: unknown[];
let answer: object;
let choice: object;
let answerTo: (request: unknown) => Promise<unknown>;
let me: Record<string, unknown>;
let manager: RechargeManager;

beforeEach(() => {
  log = [];
  choice = fromWallet;
  // With 0, outside the native and mini clients, payOnPlatform would send the developer's request
  // instead.
  platformConfig.env = 1;
  answerTo = async () => answer;
  vi.spyOn(netService, 'sendAndWait').mockImplementation((request) => {
    log.push(pb.nameOf(request));
    return answerTo(request) as never;
  });
  vi.spyOn(netService, 'send').mockImplementation((request) => log.push(pb.nameOf(request)));
  vi.spyOn(platformSdk, 'pay').mockImplementation(async (order) => log.push(order));
  installUi({
    popup: async (_: unknown, { params }: { params: unknown[] }) => {
      log.push(`pay ${params[0]}?`);
      return { wait: async () => choice };
    },
    toast: (text: string) => log.push(text),
    // Says yes to the question that payAsDeveloper asks.
    msgBox: async () => ({ result: 2 }),
    showLoading: () => () => {},
  } as never);
  me = { normalRecharge: {}, balance: 0, updateData: () => log.push('goods') };
  const show = { popUpCommonRewardDlg: () => log.push('rewards') };
  const partnerGift = { rechargeBuySucc: (id: number) => log.push(`partner gift ${id}`) };
  installManagers({ player: { me }, show, partnerGift });
  eventBus.on(GameEvent.ON_RECHARGE_SUCCESS, null, (type: number, id: number) => log.push([type, id]));
  manager = new RechargeManager();
});
afterEach(() => {
  // Removes a pending message about late goods, which could otherwise land in the next test's log.
  timers.clearAll(manager);
  platformConfig.env = 0;
  vi.restoreAllMocks();
  eventBus.offAll();
});

it.each([
  { way: 'nothing after a cancel', ends: cancelled, env: 1, sent: [] },
  { way: 'from the wallet', ends: fromWallet, env: 1, sent: ['PayBalanceReq'], ack: { balance: 700n } },
  {
    way: 'through the platform',
    ends: onPlatform,
    env: 1,
    sent: ['RechargeApplyPayReq', { orderno: 'a' }],
    ack: { payData: '{"orderno":"a"}' },
  },
  {
    way: 'no damaged order',
    ends: onPlatform,
    env: 1,
    sent: ['RechargeApplyPayReq', '订单异常，请稍后再试'],
    ack: { payData: '{"order' },
  },
  { way: 'as a developer', ends: onPlatform, env: 0, sent: ['RechargeDebugReq'] },
])('pays $way', async ({ ends, env, sent, ack = {} }) => {
  choice = ends;
  platformConfig.env = env;
  answer = ack;
  const paid = manager.pay(6, offer, RechargeType.FUND);
  // The first call has already marked the order as under way, so this one returns before a second
  // dialog.
  await manager.pay(6, offer, RechargeType.FUND); // a double tap
  // A payment from the wallet first waits between 200 and 1000 ms.
  await pass(1100);
  await paid;
  expect(log).toEqual(['pay 6?', ...sent]);
});

// The mark of an order under way is removed after a refusal too, so the second round sends its
// request again.
it('takes the same offer again after a refusal', async () => {
  answerTo = () => Promise.reject({ code: 1, message: '余额不足' });
  for (const _ of [1, 2]) {
    const paid = manager.pay(6, offer);
    await pass(1100);
    await paid;
  }
  expect(log.filter((it) => it === 'PayBalanceReq')).toHaveLength(2);
});

it('orders nothing twice before the first order is confirmed or given up', async () => {
  choice = onPlatform;
  answer = { payData: '{"orderno":"a"}' };
  const buy = async (): Promise<unknown> => {
    log = [];
    await manager.pay(6, offer, RechargeType.FUND);
    return log.at(-1);
  };
  expect(await buy()).toEqual({ orderno: 'a' });
  // Past the 1500 ms after which the player is told that goods are late, but within the 30 seconds
  // that block the same order.
  await pass(1600);
  expect(log.at(-1)).toBe('支付成功，商品稍后到账');
  expect(await buy()).toBe('订单处理中，请稍候');
  const rechargeOrder = [{ rechargeType: RechargeType.FUND, rechargeId: offer }];
  // The notice lifts the block by type and id; the extends text plays no part.
  manager.onPaySuccess(new pb.RechargFulfilledNtf({ rechargeOrder }));
  vi.spyOn(platformSdk, 'pay').mockRejectedValue({ code: 1, message: '支付已取消' });
  // Two rounds show that a failed payment lifts its own block: the second one gets as far as the
  // first.
  for (const _ of [1, 2]) {
    await buy();
    await pass(0);
    expect(log.slice(1)).toEqual(['RechargeApplyPayReq', '支付已取消']);
  }
});

it('tells of every order that is fulfilled, and shows its goods once, unless the seller does', () => {
  const order = (rechargeType: number, rechargeId: number) => ({ rechargeType, rechargeId });
  const orders = [order(RechargeType.INGOTS, 3), order(RechargeType.PARTNER_GIFT, offer)];
  const fulfilled = new pb.RechargFulfilledNtf({ goods: {}, rechargedAll: 36, rechargeOrder: orders });
  // Says that the seller shows the rewards of the next purchase itself. The first notice uses the
  // flag up, so the second one ends with 'rewards'.
  manager.isShowRewardDlg[offer] = false;
  manager.onPaySuccess(fulfilled);
  // Both orders are booked before the first success event goes out, so listeners find the whole
  // notice already applied.
  const told = ['goods', `partner gift ${offer}`, [1, 3], [13, offer]];
  expect(log).toEqual(told);
  manager.onPaySuccess(fulfilled);
  expect(log).toEqual([...told, ...told, 'rewards']);
  // Both notices count row 3, hence the 2. That row is not among the first recharge ids, so the
  // check below stays false.
  expect(me).toMatchObject({ normalRecharge: { 3: 2 }, rechargeAll: 36 });
  expect(manager.checkFirstRechargeIsDone()).toBe(false);
});
