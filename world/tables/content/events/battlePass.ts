/*
 * Lays out the battle pass: the prizes of every level, the tasks that give experience, the extra
 * reward of each round and the packs on sale. There is one round for each costume in passCostumes,
 * and the level and task rows are repeated for each round, with the round worked into their ids.
 * Prizes rotate through two short lists, and every tenth level breaks the rotation with something
 * better.
 */
import { type ConditionKind, needs } from '../../conditions';
import { item } from '../../itemIds';
import { links } from '../../links';
import { byId, type ItemStack, type Row, rowsFrom, type Tables } from '../../rows';
import { partId, passBox, passCostumes } from '../growth/fashions';
import { wonTitles } from '../growth/titles';
import { passPrices } from '../shop/prices';

/**
 * A further costume adds a whole round of levels and tasks. It needs its entry in wonTitles.pass
 * too, which is read by the same round number.
 */
const rounds = passCostumes.length;
/**
 * Rounds count from 1, the list from 0.
 */
const costumeOf = (round: number): number => passCostumes[round - 1]!.costumeId;
const levels = 50;
const kind = { daily: 1, weekly: 2, challenge: 3 } as const;

/**
 * Picked by level modulo the length, so level 1 gets the second entry and level 5 the first. With
 * five entries, each tenth level lands on the gold.
 */
const prizes: readonly ItemStack[] = [
  [item.gold, 20_000],
  [item.refineStone, 15],
  [item.boundIngot, 30],
  [item.skillPage, 10],
  [item.starStone, 5],
];
/**
 * Rotates in the same way, but each tenth level gives a costume part instead. The first entry
 * therefore comes only at levels 5, 15, 25, 35 and 45.
 */
const paidPrizes: readonly ItemStack[] = [
  [item.partnerSoul, 1],
  [item.breakStone, 3],
  [item.ringDust, 20],
  [item.summonToken, 1],
  [item.fashionCloth, 20],
];

/**
 * The position in this list becomes part of the row id: the first task is 101 in round 1 and 201
 * in round 2. Inserting one shifts the ids after it. Each also pays 50 gold for a point of exp, so
 * 100 exp brings 5000.
 */
const tasks: [type: number, condition: ConditionKind, value: number, exp: number, link: number[]][] = [
  [kind.daily, 'logins', 1, 100, []],
  [kind.daily, 'activity', 60, 200, links.meirirenwu],
  [kind.daily, 'personalBosses', 2, 150, links.personalBoss],
  [kind.daily, 'arenaFights', 3, 150, links.jjc],
  [kind.weekly, 'bounties', 20, 500, links.monsterOfferReward],
  [kind.weekly, 'escorts', 5, 500, links.yabiao],
  [kind.weekly, 'resourceCopies', 10, 500, links.jingyanfuben],
  [kind.weekly, 'smelted', 100, 400, links.recycleDes],
  [kind.challenge, 'level', 60, 1500, links.field],
  [kind.challenge, 'ladderFloor', 50, 1500, links.bailianta],
  [kind.challenge, 'combat', 100_000, 2000, links.jinglian],
  [kind.challenge, 'fieldBosses', 20, 1500, links.wildBoss],
];

export const passTables: Tables = {
  ActivityTokens: rowsFrom(1, rounds * levels, (id) => {
    // Ids run on through the rounds: 50 is level 50 of round 1, 51 is level 1 of round 2. Taking
    // off 1 before the modulo keeps level 50 from becoming 0.
    const lvl = ((id - 1) % levels) + 1;
    const isMilestone = lvl % 10 === 0;
    const round = Math.ceil(id / levels);
    const [index, count] = prizes[lvl % prizes.length]!;
    const [paidIndex, paidCount] = paidPrizes[lvl % paidPrizes.length]!;
    // Level 20 of a round gives 100,000 gold, five times the usual, and part 2 of the round's
    // costume to those who paid.
    return {
      id,
      lvl,
      round,
      reward: [[index, count * (isMilestone ? 5 : 1)]],
      rewardMax: [isMilestone ? [partId(costumeOf(round), lvl / 10), 1] : [paidIndex, paidCount]],
    };
  }),
  ActivityTokenConditions: byId(
    Array.from({ length: rounds }, (_, r) =>
      tasks.map(
        ([type, name, value, exp, linkto], i): Row<'ActivityTokenConditions'> => ({
          id: 100 * (r + 1) + i + 1,
          round: r + 1,
          type,
          condition: needs(name, value),
          reward: [[item.gold, 50 * exp]],
          exp,
          linkto,
        }),
      ),
    ).flat(),
  ),
  ActivityPlusRewards: rowsFrom(1, rounds, (id) => ({
    id,
    reward: [[passBox(id), 1]],
    resources: String(wonTitles.pass[id - 1]),
  })),
  // Three packs of levels, then the three ways to the paid prizes.
  ActivityLvPays: {
    1: { id: 1, type: 1, level: 1, rechargeId: passPrices.level.id },
    2: { id: 2, type: 1, level: 3, rechargeId: passPrices.threeLevels.id, discount: 33 },
    3: { id: 3, type: 1, level: 5, rechargeId: passPrices.fiveLevels.id, discount: 40 },
    4: { id: 4, type: 2, level: 1, rechargeId: passPrices.base.id },
    5: { id: 5, type: 2, level: 10, rechargeId: passPrices.deluxe.id },
    6: { id: 6, type: 2, level: 10, rechargeId: passPrices.upgrade.id },
  },
};
