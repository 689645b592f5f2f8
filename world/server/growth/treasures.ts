/*
 * Raises and wakens four kinds of treasure and turns them into power, looks and records for the
 * client. Levels and wakenings sit in one part, each keyed by kind. propertiesOf joins them: the
 * level's row gives the amounts and the wakening's row a share on top, and both power and the
 * combat value in recordOf come from it. The two requests check the kind's module before they pay
 * through climb.
 */
import { pb } from '#pb';
import { starsOfStage } from '../../tables/content/growth/treasures';
import { combatOf } from '../../tables/curves';
import { findRow, rowWith } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { looksChanged, sum } from '../core/hero';
import { meets, needModule } from '../events/meets';
import type { Feature, Properties } from '../feature';
import { Refusal } from '../handlers';
import { climb } from '../ladder';
import type { Player, Stack } from '../player';
import { treasuresOf } from './treasureRecord';

/** Modules by the kind of treasure; their power is counted there as well. */
const modules: Readonly<Record<number, number>> = {
  1: moduleId.shield,
  2: moduleId.wing,
  3: moduleId.medal,
  4: moduleId.bloodStone,
};
const kinds = Object.keys(modules).map(Number);
const shield = 1;
const wheel = 2;

/**
 * Kind and level make up the id: kind 2 at level 43 is row 200043.
 */
const rowAt = (type: number, level: number) => findRow('treasure', 100_000 * type + level);

/** Rows of one kind follow each other; the next one may belong to another. */
function wakeningsFrom(type: number, level: number) {
  // The row found here stands for wakening 0, and each further one must lie one id higher: from a
  // first id of 11, wakening 2 is row 13 and its next is 14.
  const first = rowWith('treasureWakens', 'type', type)!;
  const [row, next] = [level, level + 1].map((step) => findRow('treasureWakens', first.id! + step));
  // A next row of another kind counts as none, which is how the last wakening is known.
  return { row: row!, next: next?.type === type ? next : undefined };
}

function propertiesOf(player: Player, type: number): Properties {
  const { levels, wakenings } = player.part(treasuresOf);
  const row = rowAt(type, levels[type] ?? 0);
  // A level without a row gives no properties, and so no power.
  if (!row) return {};
  const bonus = wakeningsFrom(type, wakenings[type] ?? 0).row.propertyPercent!;
  const total = sum([row.basicProperty!, row.specialProperty!]);
  // The bonus is in parts of 10,000: 105 with a bonus of 500 becomes 110.25 and is rounded up to
  // 111. Basic and special amounts are added first, so each property is rounded once.
  return Object.fromEntries(
    [...total].map(([id, amount]) => [id, Math.ceil((amount * (10_000 + bonus)) / 10_000)]),
  );
}

function recordOf(player: Player, type: number) {
  const { levels, wakenings } = player.part(treasuresOf);
  return {
    type,
    level: levels[type] ?? 0,
    wakenLv: wakenings[type] ?? 0,
    combat: combatOf(propertiesOf(player, type)),
  };
}

const lookOf = (player: Player, type: number): number =>
  Number(rowAt(type, player.part(treasuresOf).levels[type] ?? 0)?.show ?? 0);

export const treasures: Feature = {
  answers: {
    TreasureLvUpReq({ type }, player) {
      needModule(player, modules[type] ?? 0);
      // Taken before the climb changes the level. Levels may share a look, and looksChanged is
      // called only when it differs afterwards.
      const look = lookOf(player, type);
      const { goods } = climb(player, player.part(treasuresOf).levels, type, (level) => {
        if (!rowAt(type, level)) return undefined;
        // The row being reached only has to exist; condition and price come from the one being
        // left, so raising to 31 reads level 30. For the first level that is row 0, which may be
        // missing, hence the optional reads.
        const before = rowAt(type, level - 1);
        if (!meets(player, before?.condition)) throw new Refusal(1, '未达到升级条件');
        return { costs: before?.item };
      });
      if (lookOf(player, type) !== look) looksChanged(player);
      return new pb.TreasureLvUpAck({ treasure: recordOf(player, type), goodsChanges: goods });
    },

    TreasureWakenReq({ type }, player) {
      needModule(player, modules[type] ?? 0);
      const { levels, wakenings } = player.part(treasuresOf);
      const { goods } = climb(player, wakenings, type, (level) => {
        const { row, next } = wakeningsFrom(type, level - 1);
        // Levels become stages by rounding up: with 10 stars to a stage, level 21 is in stage 3.
        // After the last wakening next is undefined, so the stage is no longer asked for.
        if (next && Math.ceil((levels[type] ?? 0) / starsOfStage) < row.stageNeed!)
          throw new Refusal(1, `需要达到${row.stageNeed}阶`);
        return next && { costs: row.item! };
      });
      return new pb.TreasureWakenAck({ treasure: recordOf(player, type), goodsChanges: goods });
    },
  },

  power: (player) => Object.fromEntries(kinds.map((type) => [modules[type], propertiesOf(player, type)])),

  display(player) {
    const [shieldDisplayId, wingDisplayId] = [lookOf(player, shield), lookOf(player, wheel)];
    // A look of 0 spreads to nothing, so the field is left out rather than sent as 0.
    return { ...(shieldDisplayId && { shieldDisplayId }), ...(wingDisplayId && { wingDisplayId }) };
  },

  login: (player) => ({
    treasures: kinds
      .filter((type) => player.part(treasuresOf).levels[type])
      .map((type) => recordOf(player, type)),
  }),

  master(player) {
    Object.assign(player.part(treasuresOf).levels, { 1: 30, 2: 43, 3: 100 });
    Object.assign(player.part(treasuresOf).wakenings, { 2: 1, 3: 2 });
    // The item is looked up in each kind's row for level 1, which must therefore exist and have a
    // price.
    player.give(...kinds.map((type): Stack => [Number(rowAt(type, 1)!.item![0]![0]), 400]));
  },
};
