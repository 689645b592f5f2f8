/*
 * Plays through the first five weeks of a new server, day by day, to check when events begin and
 * end. The first test asks for every offer on every day and compares the days on which it was
 * granted with the expected ones. The second leaves rewards lying and checks on which day each
 * arrives by mail. Both start from a fresh visit and move the server's clock through beginDay.
 */
import { beforeEach, expect, it } from 'vitest';
import { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import type { World } from '../../main';
import { idsOf } from '../../tables/build';
import { price } from '../../tables/content/shop/prices';
import { item } from '../../tables/itemIds';
import { serverCount } from '../core/serverList';
import { levelProp, type Player } from '../player';
import type { TestClient } from '../testClient';
import { beginVisit } from '../testVisit';

const dayMs = 86_400_000;
/** Ten in the morning there, on a Monday with which a round of the pass begins. */
const firstMorning = Date.UTC(2020, 0, 27, 2);
/**
 * Five weeks reach past the four of a pass round and just to the seventh day of the moonlight box.
 */
const lastDay = 35;
const moonlightDay = 29;

let world: World;
let client: TestClient;
let player: Player;
const ask = <Answer extends pb.Message>(request: pb.Request<Answer>): Promise<Answer> => client.ask(request);

/** On a server that opens on the first of these days. */
beforeEach(async () => {
  // The level and the money are there so that refusals come from the calendar and not from a poor
  // or low player.
  const visit = await beginVisit({ atMs: firstMorning, serverId: serverCount });
  ({ world, client, player } = visit);
  player.props.set(levelProp, 60);
  player.give([item.balance, 100_000], [item.ingot, 100_000]);
  // The runner calls a function that beforeEach returns after the test, which ends the visit.
  return visit.end;
});

const upTo = (last: number): number[] => Array.from({ length: last }, (_, index) => index + 1);
/** What a player takes each day, as far as it is there, and the days on which it is. */
const offers: Record<string, { take(day: number): pb.Request<pb.Message>; days: number[] }> = {
  'the reward for signing in': { take: () => new pb.SignReq(), days: upTo(lastDay) },
  'the reward for a day among the first': { take: (day) => new pb.Sign7DayReq({ day }), days: upTo(7) },
  'the free treasure': { take: () => new pb.FiveLotterReq(), days: upTo(5) },
  'a step of the level race': {
    // Days 1 to 3 ask for the first step and days 4 to 7 for the second. Each can be taken once,
    // so only days 1 and 4 succeed.
    take: (day) =>
      new pb.ServiceActivityAwardReq({
        id: idsOf('newServiceActivities')[Math.floor(day / 4)],
        activityId: 1,
      }),
    days: [1, 4],
  },
  'a target that was left for later': {
    take: (day) => new pb.SevenTargetGetRewardReq({ id: 100 + day - 5 }),
    days: [6, 7],
  },
  'a pack of the first days': {
    take: (day) => new pb.ServerOpenGiftPackBuyReq({ id: day - 4 }),
    days: [5, 6, 7],
  },
  'the first level of the pass': { take: () => new pb.ActivityTokenLvlRewardReq({ lvl: 1 }), days: [1, 29] },
  'a moonlight box that was bought late': {
    // The index runs from 0 on day 29 to 6 on day 35; on earlier days it is negative and has to be
    // refused.
    take: (day) => new pb.AiActivityRedeemReq({ activityId: 601, type: 6, index: day - moonlightDay }),
    days: [29, 30, 31, 32, 33, 34, 35],
  },
};

/** Ten in the morning of the server's day. */
function beginDay(day: number): void {
  // Sets the time first and then lets the world run on, so that the new day takes effect before
  // anything is asked.
  world.control.setTime(firstMorning + (day - 1) * dayMs);
  world.control.live(1);
}

it('Offers come, run out and go on their days', async () => {
  const taken: Record<string, number[]> = {};
  for (const day of upTo(lastDay)) {
    beginDay(day);
    // Bought before the offers are tried, as the first box is expected on this same day.
    if (day === moonlightDay)
      await ask(
        new pb.PayBalanceReq({
          rechargeType: RechargeType.MOONLIGHT_BOX,
          rechargeId: price(30),
          extends: '601',
        }),
      );
    for (const [offer, { take }] of Object.entries(offers)) {
      // A refusal is an ordinary result here, so a rejected request only means that the offer was
      // not there.
      const isTaken = await ask(take(day)).then(
        () => true,
        () => false,
      );
      if (isTaken) (taken[offer] ??= []).push(day);
    }
  }
  // The lists must match exactly: an offer that is granted a day too long fails just like one that
  // is missing.
  expect(taken).toEqual(Object.fromEntries(Object.entries(offers).map(([offer, { days }]) => [offer, days])));
});

it('What was forgotten comes by mail, once, when its event ends', async () => {
  // Leaves something behind on purpose: a treasure begun, a recharge and ten draws, none of them
  // followed by a claim.
  await ask(new pb.FiveLotterReq());
  await ask(new pb.PayBalanceReq({ rechargeType: RechargeType.INGOTS, rechargeId: 1 }));
  player.give([item.summonToken, 10]);
  await ask(new pb.TurntableReq({ times: 10 }));
  for (const day of upTo(lastDay)) beginDay(day);
  const sent: Record<number, string[]> = {};
  const { mails } = await ask(new pb.MailLoadReq());
  for (const { title, Content, createdAt } of mails) {
    // Mail times are in seconds. A mail sent five full days after the first morning gets day 6.
    const day = 1 + Math.floor((createdAt * 1000 - firstMorning) / dayMs);
    // Keeps only mails whose text speaks of unclaimed rewards. Titles are sorted, so the order of
    // arrival within a day does not matter.
    if (Content.includes('未领取')) sent[day] = [title, ...(sent[day] ?? [])].sort();
  }
  expect(sent).toEqual({
    6: ['五日聚宝'],
    8: ['七日目标', '冲级豪礼', '寻宝达标', '综合争先'],
    29: ['战令'],
  });
  // A point for each yuan, and ten bound ingots for each point that was left.
  const converted = mails.filter(({ title }) => title === '开服宝藏');
  expect(converted.map(({ items }) => items.map(({ index, count }) => [index, Number(count)]))).toEqual([
    [[item.boundIngot, 60]],
  ]);
  // The points must be gone once they are converted, or they would count twice.
  expect(player.owned(item.exchangePoint)).toBe(0);
});
