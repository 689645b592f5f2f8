import { AttackType } from '../../../src/battle/actor/monster/AttackType';
import { propId } from '../../../src/shell/constants/propId';
import { attackAt, combatOf, defenceAt, experienceOf, healthAt, killGold, minutesFor } from '../curves';
import { item } from '../itemIds';
import { byId, type Row, type Tables } from '../rows';
import { equipmentId, topQuality } from './equipment';
import { type Drop, lootRows } from './loots';
import { levelOf, lootOf, monsterOf, type Region, regions, remedyOf } from './regions';
import { monsterSkill } from './skills';

/** Common kinds, the leader of a pack and the lord of a place. */
interface Rank {
  rank: number;
  /** Above the first level of the region. */
  levels: number;
  /** Against a role of the same level: hits that it stands, and a share of the role's own health. */
  health: number;
  attack: number;
  /** In kills of the common kind. */
  reward: number;
  scale: number;
}
const ranks: readonly Rank[] = [
  { rank: 1, levels: 0, health: 3, attack: 1, reward: 1, scale: 10_000 },
  { rank: 2, levels: 3, health: 3.4, attack: 1.1, reward: 1.1, scale: 10_000 },
  { rank: 3, levels: 6, health: 3.8, attack: 1.2, reward: 1.2, scale: 10_000 },
  { rank: 4, levels: 8, health: 14, attack: 1.6, reward: 5, scale: 13_000 },
  { rank: 5, levels: 9, health: 45, attack: 1.3, reward: 40, scale: 16_000 },
];
/** What a single fight brings of a level, however great the enemy. */
const mostOfLevel = 0.2;
export const leader = 4;
export const lord = 5;

/** People who leave players alone. */
const people: readonly string[] = ['盗墓狂徒'];
/** What the lords of neighbouring places have learnt differs. */
const arts = [monsterSkill.drowse, monsterSkill.gaze, monsterSkill.frost] as const;

const monsters: Record<number, Row<'monsters'>> = {};
const loots: Row<'loots'>[] = [];

/** Newcomers fight in what they stand in: monsters reach their full strength at the 29th level. */
const mightAt = (level: number): number => Math.min(1, 0.3 + (level - 1) / 40);

/** What every monster has, by its level and rank. */
function monsterRow(
  idx: number,
  name: string,
  displayID: number,
  level: number,
  { rank, health, attack, reward, scale }: Rank,
): Row<'monsters'> {
  const isLord = rank === lord;
  const might = mightAt(level);
  const blow = (healthAt(level) / 30) * attack * might;
  const properties = {
    [propId.health]: Math.round(attackAt(level) * health * might),
    [propId.attackLow]: Math.round(blow * 0.8),
    [propId.attackHigh]: Math.round(blow * 1.2),
    [propId.defenceLow]: Math.round(defenceAt(level) * might * 0.4),
    [propId.defenceHigh]: Math.round(defenceAt(level) * might * 0.6),
    [propId.speed]: rank > 3 ? 700 : 500,
  };
  const strike = rank === 3 ? monsterSkill.shot : monsterSkill.strike;
  return {
    idx,
    name,
    nameColour: isLord ? '#f3a900' : rank === 4 ? '#c40ad9' : '#e9e0e0',
    displayID,
    // Common kinds leave players alone, others attack on sight; the client takes those of type 1 for bosses.
    attackType: rank < 3 ? 0 : isLord ? 1 : 6,
    properties,
    skillIds: isLord
      ? [strike, monsterSkill.whirl, monsterSkill.pounce, monsterSkill.stomp, monsterSkill.storm]
      : rank === 4
        ? [strike, monsterSkill.stomp, monsterSkill.roar, monsterSkill.lastBlow]
        : [strike],
    seeDistance: isLord ? 10 : 6,
    level,
    scale,
    combat: combatOf(properties),
    walkDistance: 120, // pixels that the fallen slide
    hpBar: isLord ? 10 : rank === 4 ? 3 : 1,
    awardItems: [
      [item.experience, experienceOf(level, minutesFor(reward), mostOfLevel)],
      [item.gold, Math.round(killGold(level) * reward)],
    ],
    hitable: rank > 3 ? 1 : 0,
    repelable: rank > 3 ? 1 : 0,
    dieShake: isLord ? 1 : 0,
    deadfly: rank < 4 ? 1 : 0,
    bossIcon: String(displayID),
    radius: isLord ? 2 : 1,
    speed: properties[propId.speed],
  };
}

function addDwellers(region: Region, kind: Rank): void {
  const { rank, levels } = kind;
  const isLord = rank === lord;
  const idx = monsterOf(region, rank);
  const row = monsterRow(
    idx,
    region.monsters[rank - 1]!,
    3000 + region.id * 10 + rank,
    levelOf(region) + levels,
    kind,
  );
  const [strike, ...others] = row.skillIds!;
  monsters[idx] = {
    ...row,
    skillIds: isLord ? [strike!, arts[region.id % arts.length]!, ...others] : row.skillIds,
    attackType: people.includes(row.name!) ? AttackType.ROLE_MODEL : row.attackType,
    note: region.description,
    dropId: lootOf(region, rank),
    funnyDialogue: isLord ? [100 + region.id] : [],
    showLoot: isLord ? [1, 3, 4, 6].map((part) => equipmentId(part, region.id, 4)) : [],
  };

  const drops: Drop[] = [
    // Whoever beats his first lord learns to call a clone.
    ...(isLord && region.id === 1 ? [[item.cloneScroll, 1, 1, 10_000] as Drop] : []),
    [remedyOf(region.id), 1, 2, 600],
    [item.refineStone, 1, rank, 800 * rank],
    [item.skillPage, 1, 1, 500 * rank],
    ...[1, 2, 3, 4, 5, 6, 7, 8].flatMap((part): Drop[] => [
      [equipmentId(part, region.id, 1), 1, 1, 300],
      [equipmentId(part, region.id, Math.min(rank + 1, 4)), 1, 1, isLord ? 2500 : 40 * rank],
      // What his screens show, and what the collector looks for.
      ...(isLord
        ? ([
            [equipmentId(part, region.id, topQuality - 1), 1, 1, 500],
            [equipmentId(part, region.id, topQuality), 1, 1, 150],
          ] as const)
        : []),
    ]),
  ];
  loots.push(...lootRows(lootOf(region, rank), drops));
}

for (const region of regions) for (const rank of ranks) addDwellers(region, rank);

/** Beings that only modes know. Those of one kind have consecutive ids. */
export const special = {
  /** One for every ten levels. */
  goldToad: 36_001,
  cart: 32_001,
  cityGuard: 33_001,
  guildBeast: 34_001,
  racer: 35_001,
  /** One for every region. */
  treasureKeeper: 37_001,
  /** The last one in the mine of a region. */
  mineLord: 38_001,
} as const;
export const carts = ['白银镖车', '黄金镖车'];
/** The client calls the racers so, in this order. */
export const racers = ['红泥马', '黄泥马', '蓝泥马', '绿泥马'];

function addSpecial(
  idx: number,
  name: string,
  level: number,
  rank: number,
  more: Row<'monsters'> = {},
): void {
  if (monsters[idx]) throw new Error(`${name} has the id of ${monsters[idx].name}`);
  monsters[idx] = { ...monsterRow(idx, name, idx, level, ranks[rank - 1]!), ...more };
}
const rooted: Row<'monsters'> = { irremovable: 1, attackType: 0, hitable: 1, repelable: 1, awardItems: [] };
const hardy = (level: number, hits: number): Record<number, number> => ({
  [propId.health]: attackAt(level) * hits,
  [propId.defenceLow]: 0,
  [propId.defenceHigh]: 0,
});

for (let band = 1; band <= 10; band++) {
  const level = 10 * band;
  // Nobody fells it before the time is up: each hit brings gold.
  addSpecial(special.goldToad + band - 1, '聚宝金蟾', level, lord, {
    ...rooted,
    attackType: AttackType.PASSIVE,
    displayID: special.goldToad,
    bossIcon: String(special.goldToad),
    properties: hardy(level, 3000),
    scale: 15_000,
  });
}
carts.forEach((name, i) => {
  const level = 30 + 15 * i;
  // A boss, so that its robbers see its health, but drawn like any monster. Its guard strikes from where it stands.
  const blow = Math.round(healthAt(level) / 60);
  const properties = { ...hardy(level, 60), 100040: blow, 100050: blow };
  const more = { attackType: 8, properties, skillIds: [monsterSkill.strike], scale: 13_000 };
  addSpecial(special.cart + i, name, level, lord, { ...rooted, ...more });
});
addSpecial(special.cityGuard, '守城校尉', 65, 4);
addSpecial(special.guildBeast, '上古凶兽·梼杌', 60, lord, { scale: 20_000, radius: 3 });
racers.forEach((name, i) => {
  // Pixels a second: a little more than they run, so that they never fall behind.
  addSpecial(special.racer + i, name, 30, 1, { ...rooted, irremovable: 0, speed: 200 });
});

/** There are five curios, three to a place; the rarest lie far away. */
const firstCurioOf = ({ id }: Region): number => item.firstCurio + Math.floor((id - 1) / 4);

/** What lies where a treasure map leads to. */
export const treasureOf = (region: Region): readonly Drop[] => [
  [item.ancientShard, 1, 2, 10_000],
  [firstCurioOf(region), 1, 1, 4000],
  [firstCurioOf(region) + 1, 1, 1, 2500],
  [firstCurioOf(region) + 2, 1, 1, 1500],
  [equipmentId(1, region.id, 5), 1, 1, 800],
];
for (const region of regions) {
  const dropId = lootOf(region, lord + 1);
  const leaderRow = monsters[monsterOf(region, leader)]!;
  // He looks like the leader of his kind, only bigger, and never leaves his ring.
  const idx = special.treasureKeeper + region.id - 1;
  monsters[idx] = {
    ...leaderRow,
    idx,
    dropId,
    scale: 16_000,
    attackType: AttackType.PROTECT_RING,
    irremovable: 1,
    skillIds: [...leaderRow.skillIds!, monsterSkill.ward],
  };
  loots.push(...lootRows(dropId, treasureOf(region)));
  const mineLord = special.mineLord + region.id - 1;
  monsters[mineLord] = { ...leaderRow, idx: mineLord, attackType: AttackType.WAVE_BOSS };
}

export const monsterTables: Tables = { monsters, loots: byId(loots) };
