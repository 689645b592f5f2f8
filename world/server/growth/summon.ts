/*
 * Draws prizes by weighted chance, with a luck value that brings the greatest prize when it is
 * full, and sells packs of goods. ArtifactSummonReq rolls first, then trades the price against the
 * prizes, and only after that stores the luck and notes the draws, so a throw in the trade leaves
 * both as they were. Rare prizes enter a log shared by the whole server and are pushed to its
 * players. Packs go for ingots or through a recharge offer, and both ways use the same purchase
 * counts.
 */
import { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { rowsOf } from '../../tables/build';
import { blindBox } from '../../tables/content/growth/curiosities';
import { gameConf } from '../../tables/content/settings/gameConf';
import { item } from '../../tables/itemIds';
import { findRow, itemRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import type { Clock } from '../clock';
import { randomName } from '../core/names';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import type { Offer } from '../shop/purchases';
import { stacksIn } from '../stacks';
import { greatQuality, noteDraws, pointsFor, praise, recordsIn } from './draws';

/** The item of a draw, and what is paid for each that is missing. */
const [[token], [currency, tokenPrice]] = stacksIn(gameConf.curiositiesGetOrderCost) as [Stack, Stack];
/**
 * Only the numbers of draws that the settings list are accepted by ArtifactSummonReq.
 */
const drawsAtOnce = stacksIn(gameConf.curiositiesGetCost).map(([, count]) => count);
const luckPerDraw = 10;
/**
 * Luck grows by 10 for each draw, so a setting of 50 makes 500 the full value.
 */
const fullLuck = luckPerDraw * Number(gameConf.curiositiesGetMaxNoneNum);
const pointsPerSummon = 10;
/** Row of the prizes that the screen praises; the greatest of them comes when luck is full. */
const praised = 4;
/** Qualities of prizes that others hear of, and of those with which luck begins anew. */
const quality = { rare: 5, great: greatQuality } as const;
const [firstLogs, mostLogs] = [12, 50];

const luckOf = () => ({ value: 0 });
const boughtOf = (): Map<number, number> => new Map();
/**
 * Reading and counting both go through here, so they use the same five o'clock mark; asking for
 * boughtOf without it would leave the mark out.
 */
const packsBought = (player: Player) => player.part(boughtOf, player.clock.fiveOClockSeconds);

// ---------------------------------------------------------------- chances

type Grade = Row<'RewardPreviews'>;
/** Those that the player can look up, in parts of 10,000. */
const grades = (): Grade[] =>
  [...rowsOf('RewardPreviews').values()].filter(
    ({ previewType, probability = 0 }) => previewType === blindBox.summon && probability > 0,
  );
const greatest = (): Stack => findRow('CuriositiesShows', praised)!.bigGift!;
/**
 * An item without a row or a colour counts as quality 0.
 */
const isOfQuality = ([itemId]: Stack, least: number): boolean => (itemRow(itemId)?.color ?? 0) >= least;

function drawPrize(clock: Clock, all: readonly Grade[]): Stack {
  // Two steps: the weight chooses the grade, then pick takes one of its rewards without a weight.
  // The more rewards a grade has, the thinner its chance is spread.
  const grade = clock.draw(all, ({ probability = 0 }) => probability);
  return clock.pick(grade.rewards!);
}

/**
 * Changes nothing on the player: the new luck is returned, and the caller decides whether to keep
 * it.
 */
function draw({ clock }: Player, times: number, luckBefore: number): { prizes: Stack[]; luck: number } {
  const all = grades();
  const prizes: Stack[] = [];
  let luck = luckBefore;
  for (let count = 0; count < times; count++) {
    // Luck rises before the roll, so the draw that fills it already gets the greatest prize: with
    // 500 as full and 490 stored, that is the very next one.
    luck += luckPerDraw;
    const prize = luck >= fullLuck ? greatest() : drawPrize(clock, all);
    // A great prize that came by chance empties the luck too. The one given for full luck has no
    // reset of its own, so it must be of great quality, or each later draw would give it again.
    if (isOfQuality(prize, quality.great)) luck = 0;
    prizes.push(prize);
  }
  return { prizes, luck };
}

// ---------------------------------------------------------------- what others have drawn

type Log = { nickname: string; itemId: number };

/**
 * Makes the first content of the server's shared log, so the screen has twelve entries before any
 * player has drawn something rare.
 */
function logsOfRobots(clock: Clock): Log[] {
  const rare = grades()
    .flatMap(({ rewards }) => rewards!)
    .filter((prize) => isOfQuality(prize, quality.rare));
  return Array.from({ length: firstLogs }, (_, index) => ({
    nickname: randomName(clock, index % 2),
    itemId: clock.pick(rare)[0],
  }));
}

function tellAll(player: Player, prizes: readonly Stack[]): void {
  const rare = prizes.filter((prize) => isOfQuality(prize, quality.rare));
  if (!rare.length) return;
  const news = rare.map(([itemId]) => ({ nickname: player.nickName, itemId }));
  const known = player.server.part(logsOfRobots);
  known.push(...news);
  // The oldest entries go first: of 53, three are cut. Below 50 the number is negative, which
  // splice takes as 0, and nothing is removed.
  known.splice(0, known.length - mostLogs);
  for (const other of player.server.players.values()) other.push(new pb.ArtifactSummonLogNtf({ logs: news }));
}

// ---------------------------------------------------------------- packs of draw items

const isSoldOut = (player: Player, id: number, limit = 0): boolean =>
  (packsBought(player).get(id) ?? 0) >= limit;
const noteBought = (player: Player, id: number) =>
  packsBought(player).set(id, (packsBought(player).get(id) ?? 0) + 1);

const packs: Offer = {
  find(player, order) {
    const row = findRow('ArtifactHelps', Number(order.extends));
    // Rows without a rechargeId belong to ArtifactHelpBuyReq, which in turn refuses those that
    // have one. A row without a purchaseLimit has limit 0 and so counts as sold out from the
    // start.
    if (!row?.rechargeId || isSoldOut(player, row.id!, row.purchaseLimit)) return undefined;
    return { rechargeId: row.rechargeId, goods: row.item! };
  },
  // Looking up an order uses up nothing; the count moves only here.
  sold: (player, order) => void noteBought(player, Number(order.extends)),
};

export const summon: Feature = {
  answers: {
    ArtifactSummonLoadReq: (_, player) =>
      new pb.ArtifactSummonLoadAck({
        luckyValue: player.part(luckOf).value,
        curiositiesType: praised,
        logs: player.server.part(logsOfRobots),
        Items: grades().flatMap(({ rewards }) => rewards!.map(([index, count]) => ({ index, count }))),
      }),

    ArtifactSummonReq({ times }, player) {
      if (!drawsAtOnce.includes(times)) throw new Refusal(1, '次数有误');
      const luck = player.part(luckOf);
      const drawn = draw(player, times, luck.value);
      // Tokens go first and currency covers the rest: 10 draws with 7 tokens cost those 7 and 3
      // times tokenPrice.
      const tokens = Math.min(times, player.owned(token));
      const goodsChanges = player.trade({
        costs: [
          [token, tokens],
          [currency, tokenPrice * (times - tokens)],
        ],
        gains: [...drawn.prizes, pointsFor(times), [item.summonPoint, pointsPerSummon * times]],
      });
      luck.value = drawn.luck;
      noteDraws(player, drawn.prizes);
      // Runs after this handler has returned, so the news is not pushed before the ack has been
      // made.
      setImmediate(() => {
        tellAll(player, drawn.prizes);
        praise(player, drawn.prizes);
      });
      return new pb.ArtifactSummonAck({ luckyValue: luck.value, goodsChanges });
    },

    ArtifactSummonLogReq: ({ startCount: [start = 0, count = 0] }, player) =>
      new pb.ArtifactSummonLogAck({ data: recordsIn(player, start, count) }),

    ArtifactHelpLoadReq: (_, player) =>
      new pb.ArtifactHelpLoadAck({ infos: [...packsBought(player)].map(([id, num]) => ({ id, num })) }),

    ArtifactHelpBuyReq({ id }, player) {
      const row = findRow('ArtifactHelps', id);
      if (!row || row.rechargeId) throw new Refusal(1, '该商品已下架');
      if (isSoldOut(player, id, row.purchaseLimit)) throw new Refusal(1, '当前商品已经售罄');
      const goodsChanges = player.trade({ costs: [[item.ingot, row.cost!]], gains: row.item! });
      // Counted after the trade, so a purchase that throws does not use up the limit.
      noteBought(player, id);
      return new pb.ArtifactHelpBuyAck({ goodsChanges });
    },
  },

  offers: { [RechargeType.ARTIFACT_HELP]: packs },

  master(player) {
    player.give([item.summonToken, 88], [item.summonPoint, 1200], [item.curiosityScore, 360]);
    player.part(luckOf).value = 420;
    // These 35 draws only fill the records: the prizes are not given, and the luck they end with
    // is dropped in favour of the 420 above.
    noteDraws(player, draw(player, 35, 0).prizes);
  },
};
