/*
 * Keeps a player's fashions: the level of each part, what the role and the partner wear, and
 * whether others see it. Activating and strengthening both go through raise, which checks the
 * request and lets the ladder take the step at a price from the tables. Wearing asks for every
 * part of the fashion to be active, while showing is a separate switch for each type. Power is
 * counted from the levels alone, so a fashion that is neither worn nor shown still adds its gains.
 */
import { pb } from '#pb';
import { FashionType } from '../../../src/growth/fashion/FashionType';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { looksChanged, sum } from '../core/hero';
import type { Feature, Properties } from '../feature';
import { Refusal } from '../handlers';
import { climb, type Rung } from '../ladder';
import type { Player, Stack } from '../player';
import { whereaboutsOf } from '../scene/whereabouts';

/**
 * A worn id of 0 means that nothing is worn. Both types are seeded here, and FashionSetShowReq
 * relies on that to tell a known type from an unknown one.
 */
const wardrobeOf = () => ({
  /** Levels of the parts, by fashion. */
  levels: {} as Record<number, Record<number, number>>,
  worn: { [FashionType.ROLE]: 0, [FashionType.PARTNER]: 0 } as Record<number, number>,
  shown: { [FashionType.ROLE]: false, [FashionType.PARTNER]: false } as Record<number, boolean>,
});

/**
 * The keys pack their numbers into decimal places, so a part must stay below 10: fashion 1, part 3
 * is row 13 here, and its strengthening at level 1 is row 13001.
 */
const activation = (id: number, part: number) => findRow('fashionParts', 10 * id + part);
const strengthening = (id: number, part: number, level: number) =>
  findRow('fashionStrengthens', 10_000 * id + 1000 * part + level);
/**
 * Without a row the top is 0, so raise finds no rung for any level.
 */
const topLevel = (id: number, part: number): number =>
  findRow('fashionMaxGrades', 100 * id + part)?.maxGrade ?? 0;

/** The role's have the parts that their icons show, the partner's are one piece. */
function partsOf(id: number): number[] {
  // Parts count from 1 and empty icons are skipped, so icons [a, 0, b] give parts [1, 3]. An
  // unknown id yields [0] like a partner's fashion, which is why callers run fashionKind first.
  const { type, partIcon = [] } = findRow('fashions', id) ?? {};
  return type === FashionType.ROLE ? partIcon.flatMap((item, index) => (item ? index + 1 : [])) : [0];
}

function fashionKind(id: number): number {
  const type = findRow('fashions', id)?.type;
  if (!type) throw new Refusal(1, '时装不存在');
  return type;
}

/** One of two lists is paid, the first if he can. */
function priceOf(player: Player, first: Stack[] = [], second: Stack[] = []): Rung {
  // An empty first list counts as payable, so the step is free. If neither list can be paid, the
  // second is returned when it has entries; the choice itself refuses nothing.
  const canPay = first.every(([id, count]) => player.owned(id) >= count);
  return { costs: canPay || second.length === 0 ? first : second };
}

/**
 * The entry for a fashion is created only after its id and part are known to exist, because
 * gainsOf and the list look up the row of each stored id without a check.
 */
function raise(player: Player, id: number, part: number, isNew: boolean) {
  fashionKind(id);
  const { levels } = player.part(wardrobeOf);
  if (!partsOf(id).includes(part)) throw new Refusal(1, '没有此部件');
  levels[id] ??= {};
  const own = levels[id];
  // Refuses both mismatches at once: activating a part that has a level, and strengthening one
  // that has none.
  if (isNew === Boolean(own[part])) throw new Refusal(1, isNew ? '已激活' : '尚未激活');
  return climb(player, own, part, (level) => {
    if (level > topLevel(id, part)) return undefined;
    if (isNew) {
      const row = activation(id, part);
      return row && priceOf(player, row.activationItemId1!, row.activationItemId2!);
    }
    // The price stands in the row of the level being left: going from 2 to 3 reads level 2, the
    // same row that gives the gains while the part is at 2.
    const row = strengthening(id, part, level - 1);
    return row && priceOf(player, row.strengthenItemId1!, row.strengthenItemId2!);
  });
}

const toProperties = (pairs: unknown): Properties => Object.fromEntries((pairs ?? []) as [number, number][]);

function gainsOf(player: Player, wanted: number): Properties {
  const gains = Object.entries(player.part(wardrobeOf).levels).flatMap(([key, parts]) => {
    const id = Number(key);
    if (findRow('fashions', id)!.type !== wanted) return [];
    return Object.entries(parts).flatMap(([place, level]) => {
      const part = Number(place);
      const first = toProperties(activation(id, part)?.activationProperties);
      const later = toProperties(strengthening(id, part, level)?.strengthenProperties);
      // What strengthening gives the role takes the place of the first gain; for the partner both count.
      return wanted === FashionType.PARTNER ? [first, later] : [level > 1 ? later : first];
    });
  });
  return Object.fromEntries(sum(gains));
}

/** Of the role or of his partner. */
function clothesChanged(player: Player): void {
  // Runs for a change of either type, so both the role's look and the partner in the scene are
  // renewed; a player without a scene skips the second.
  looksChanged(player);
  player.part(whereaboutsOf).scene?.partnerChanged(player);
}

/** The clothes that others see, or 0. */
const shownFashion = (player: Player, type: number): number => {
  const { worn, shown } = player.part(wardrobeOf);
  return shown[type] ? worn[type]! : 0;
};
export const partnerFashion = (player: Player): number => shownFashion(player, FashionType.PARTNER);

/** The art that his clothes lend the role, seen or not. */
export const fashionSkill = (player: Player): number =>
  findRow('fashions', player.part(wardrobeOf).worn[FashionType.ROLE]!)?.specialEffect ?? 0;

export const fashion: Feature = {
  answers: {
    FashionListReq({ type }, player) {
      const { levels, worn, shown } = player.part(wardrobeOf);
      const owned = Object.entries(levels).filter(([id]) => findRow('fashions', Number(id))!.type === type);
      return new pb.FashionListAck({
        type,
        wearId: worn[type],
        isShow: shown[type],
        fashionList: owned.map(([id, parts]) => ({
          id: Number(id),
          pos: new Map(
            Object.entries(parts).map(([part, level]) => [
              Number(part),
              new pb.FashionPos({ type: Number(part), level }),
            ]),
          ),
        })),
      });
    },

    FashionActivateReq({ id, pos }, player) {
      const { level, goods } = raise(player, id, pos, true);
      return new pb.FashionActivateAck({ id, pos, level, goodsChanges: goods });
    },

    FashionStrengthReq({ id, pos }, player) {
      const { goods } = raise(player, id, pos, false);
      return new pb.FashionStrengthAck({ id, pos, goodsChanges: goods });
    },

    FashionChangeReq({ id }, player) {
      const type = fashionKind(id);
      const { levels, worn } = player.part(wardrobeOf);
      // A fashion never touched has no entry, and the optional access makes its parts count as
      // inactive.
      if (!partsOf(id).every((part) => levels[id]?.[part])) throw new Refusal(1, '请先激活该时装');
      worn[type] = id;
      clothesChanged(player);
      return new pb.FashionChangeAck({ id });
    },

    FashionSetShowReq({ type, isShow }, player) {
      const { shown } = player.part(wardrobeOf);
      if (!(type in shown)) throw new Refusal(1, '时装不存在');
      shown[type] = isShow;
      clothesChanged(player);
      return new pb.FashionSetShowAck({ isShow });
    },
  },

  power: (player) => ({
    [moduleId.fashion]: gainsOf(player, FashionType.ROLE),
    [moduleId.zhanjianghuanhua]: gainsOf(player, FashionType.PARTNER),
  }),

  display(player) {
    // Hidden or absent clothes leave the key out altogether instead of sending 0.
    const fashionId = shownFashion(player, FashionType.ROLE);
    return fashionId ? { fashionId } : {};
  },

  master(player) {
    const state = player.part(wardrobeOf);
    // Each part of fashion 1 gets its own number as level, so part 3 stands at level 3.
    state.levels[1] = Object.fromEntries(partsOf(1).map((part) => [part, part]));
    state.levels[2] = { 1: 1, 2: 3 };
    state.levels[101] = { 0: 2 };
    state.worn[FashionType.ROLE] = 1;
  },
};
