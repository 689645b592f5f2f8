/*
 * Wakes rings, raises their levels and stages, and adds what they give to the player's power. Both
 * records sit in the part keyed by ringsOf: a level above 0 means awake, and the stage feeds
 * ringArt. RingUpReq first compares the wanted step with that state, then hands over to wake,
 * raiseLevel or raiseStage, which pay through climb. Deeds and level-ups lead to tellUnlocked,
 * which works out anew whether some ring can be woken.
 */
import { pb } from '#pb';
import { RingStep } from '../../../src/growth/rings/RingStep';
import { conditionKind } from '../../../src/shell/constants/conditionKind';
import { propId } from '../../../src/shell/constants/propId';
import {
  ringKind,
  rings as ringKinds,
  ringLevelId,
  ringStageId,
  topRingLevel,
} from '../../tables/content/growth/rings';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import type { Requirement } from '../../tables/rows';
import { sum } from '../core/hero';
import { meets, reachedBy } from '../events/meets';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import { climb } from '../ladder';
import type { Player, Stack } from '../player';
import { ringArt, ringsOf } from './ringArts';

/**
 * Types count from 1 while the array counts from 0; ringArt undoes this with type - 1.
 */
const types = ringKinds.map((_, index) => index + 1);
const oneIsEnough = 2;

const ringOf = (player: Player, type: number): pb.Ring => {
  const { levels, stages } = player.part(ringsOf);
  return new pb.Ring({ type, level: levels[type], stage: stages[type], maxLevel: topRingLevel });
};

/** Items that wake a ring in place of deeds. */
const priceOf = (conditions: readonly Requirement[]): Stack[] =>
  conditions
    .filter(([id]) => id === conditionKind.owned)
    .flatMap(([, , items = {}]) => Object.entries(items).map(([id, count]): Stack => [Number(id), count]));

/**
 * A price in items replaces the deeds altogether: where there is one, owning each stack in full
 * decides and relation is not looked at. Otherwise relation 2 asks for one met condition, and
 * other values ask for all of them. A ring that is awake already or has no row gives false.
 */
function canWake(player: Player, type: number): boolean {
  const row = findRow('activeConditions', type);
  if (!row || player.part(ringsOf).levels[type]) return false;
  const conditions = row.condition!;
  const price = priceOf(conditions);
  if (price.length > 0) return price.every(([id, count]) => player.owned(id) >= count);
  const isMet = (condition: Requirement): boolean => meets(player, [condition]);
  return row.relation === oneIsEnough ? conditions.some(isMet) : conditions.every(isMet);
}

/** Of other rings, or of the same: stages ask for levels. */
const hasRings = (player: Player, conditions: readonly Requirement[] = []): boolean =>
  conditions.every(([, needed, details = {}]) => {
    // The keys of details are ring types and needed is the least level for each. With needed 3 and
    // keys 1 and 2, levels of { 1: 4 } fail, since ring 2 counts as 0.
    const { levels } = player.part(ringsOf);
    return Object.keys(details).every((type) => (levels[Number(type)] ?? 0) >= needed);
  });

const hasUnlocked = (player: Player): boolean => types.some((type) => canWake(player, type));

function wake(player: Player, type: number): pb.Goods {
  if (!canWake(player, type)) throw new Refusal(1, '未达到激活条件');
  const costs = priceOf(findRow('activeConditions', type)!.condition!);
  const { levels, stages } = player.part(ringsOf);
  const { goods } = climb(player, levels, type, () => ({ costs }));
  // ringArt goes by the stage, not the level, so without this an awake ring would do nothing. It
  // comes after climb, so a throw there leaves no stage behind.
  stages[type] = 1;
  return goods;
}

function raiseLevel(player: Player, type: number): pb.Goods {
  return climb(player, player.part(ringsOf).levels, type, (level) => {
    // Need and price stand in the row of the level being left: climbing to 5 reads the row of
    // level 4. The top level itself can still be reached.
    const row = level <= topRingLevel ? findRow('ringLevels', ringLevelId(type, level - 1)) : undefined;
    if (row && !meets(player, row.levelNeed)) throw new Refusal(1, '未达到升级条件');
    return row && { costs: row.item! };
  }).goods;
}

function raiseStage(player: Player, type: number): pb.Goods {
  return climb(player, player.part(ringsOf).stages, type, (stage) => {
    const row = findRow('ringStages', ringStageId(type, stage - 1));
    // Here too the row being left decides: when it lists no items, there is no further stage.
    if (!row?.item?.length) return undefined;
    if (!hasRings(player, row.stageNeed)) throw new Refusal(1, '未达到升阶条件');
    return { costs: row.generalItem! };
  }).goods;
}

export const rings: Feature = {
  answers: {
    RingLoadReq: (_, player) =>
      new pb.RingLoadAck({
        rings: types.filter((type) => player.part(ringsOf).levels[type]).map((type) => ringOf(player, type)),
        hasUnlocked: hasUnlocked(player),
      }),

    RingCondtionReq(_, player) {
      const ids = types.flatMap((type) => findRow('activeConditions', type)!.condition!.map(([id]) => id));
      const deeds = ids.filter((id) => id !== conditionKind.owned);
      // Several rings may ask for the same deed; the Map keeps one entry for each id.
      return new pb.RingCondtionAck({ process: new Map(deeds.map((id) => [id, reachedBy(player, id)])) });
    },

    RingUpReq({ ringType, ringUpType }, player) {
      const isAwake = Boolean(player.part(ringsOf).levels[ringType]);
      // Waking fits only a sleeping ring and the other steps only an awake one, so two equal flags
      // mean refusal: awake and WAKE, or asleep and LEVEL.
      if (!types.includes(ringType) || isAwake === (ringUpType === RingStep.WAKE))
        throw new Refusal(1, isAwake ? '特戒已激活' : '特戒尚未激活');
      const raise = { [RingStep.WAKE]: wake, [RingStep.LEVEL]: raiseLevel, [RingStep.STAGE]: raiseStage }[
        ringUpType
      ];
      // An unknown ringUpType finds no function in the table above.
      if (!raise) throw new Refusal(1, '请求无效');
      const goodsChanges = raise(player, ringType);
      return new pb.RingUpAck({ goodsChanges, ring: ringOf(player, ringType) });
    },
  },

  did(player, deed) {
    if (deed !== 'killsIn') tellUnlocked(player); // too many of them to ask each time
  },
  levelUp(player) {
    tellUnlocked(player);
  },

  power(player) {
    const owned = Object.entries(player.part(ringsOf).levels);
    const gains = owned.flatMap(([type, level]) => {
      const { leftProperty, rightProperty } = findRow('ringLevels', ringLevelId(Number(type), level))!;
      return [leftProperty!, rightProperty!];
    });
    // The arts join as one more set of properties, so sum adds them to what the levels give under
    // the same ids. A sleeping ring adds 0.
    const arts = {
      [propId.attackSpeed]: 10 * ringArt(player, ringKind.gale),
      [propId.lifeSteal]: 100 * ringArt(player, ringKind.blood),
      [propId.cuttingShare]: 100 * ringArt(player, ringKind.cutting),
    };
    return { [moduleId.specialRing]: Object.fromEntries(sum([...gains, arts])) };
  },

  master(player) {
    const state = player.part(ringsOf);
    // Each of the three rings gets a level here and a stage below, the pair that wake would also
    // have left.
    Object.assign(state.levels, { 1: 12, 2: topRingLevel, 3: 4 });
    Object.assign(state.stages, { 1: 2, 2: 9, 3: 1 });
  },
};

const toldOf = () => ({ hasUnlocked: false });

/** Only when it changes: deeds are many. */
function tellUnlocked(player: Player): void {
  const told = player.part(toldOf);
  const unlocked = hasUnlocked(player);
  if (unlocked === told.hasUnlocked) return;
  // The flag goes both ways: when the last ring that could be woken is awake, the next call sends
  // false.
  told.hasUnlocked = unlocked;
  player.push(new pb.RingNtf({ hasUnlocked: unlocked }));
}
