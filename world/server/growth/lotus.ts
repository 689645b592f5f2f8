/*
 * Lets a player feed the lotus for experience, raise its level, and draw restoring amounts from it
 * in a scene. Level, experience and the time of the next use sit in one part of the player that
 * the handlers share. Feeding is refused once the experience of the present level is full, so
 * feeding and levelling take turns. The row of the level gives the properties that count for
 * power, the price of the next level and the skill whose cd sets the rest.
 */
import { pb } from '#pb';
import { lotusBuffs } from '../../tables/content/buffs';
import { pills } from '../../tables/content/items';
import { combatOf } from '../../tables/curves';
import { item } from '../../tables/itemIds';
import { findRow, rowWith } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { rolePropertiesOf, sum } from '../core/hero';
import { isModuleOpen, needModule } from '../events/meets';
import type { Feature, Properties } from '../feature';
import { Refusal } from '../handlers';
import { climb } from '../ladder';
import type { Player, Stack } from '../player';
import { whereaboutsOf } from '../scene/whereabouts';

/** Reports may come closer to each other than they were sent. */
const unevenMs = 1000;

export const lotusOf = () => ({ level: 1, exp: 0, readyAtMs: 0 });
const rowAt = (level: number) => findRow('SnowLotusLevels', level);

const lotusLevel = (player: Player): number => player.part(lotusOf).level;

/**
 * A closed module gives no properties, so the lotus adds to power only once it is open. The two
 * property sets are summed, so an id found in both counts with both amounts.
 */
function propertiesOf(player: Player): Properties {
  if (!isModuleOpen(player, moduleId.moxueshi)) return {};
  const { basicProperty, specialProperty } = rowAt(lotusLevel(player))!;
  return Object.fromEntries(sum([basicProperty!, specialProperty!]));
}

/** Rows are numbered by their level. */
function stateOf(player: Player) {
  const { level, exp } = player.part(lotusOf);
  return { id: level, level, exp, combat: combatOf(propertiesOf(player)) };
}

const tell = (player: Player): void => player.push(new pb.SnowLotusInfoNtf(stateOf(player)));

export const lotus: Feature = {
  answers: {
    SnowLotusAddExpReq({ items }, player) {
      needModule(player, moduleId.moxueshi);
      const state = player.part(lotusOf);
      // The next row must exist, so nobody can waste items at the top level.
      if (!rowAt(state.level + 1)) throw new Refusal(1, '已达最高等级');
      // One feeding may overshoot, but a full bar takes no more. With 100 required, 90 held and 50
      // fed the bar stands at 140, and feeding waits for the level up, which leaves 40.
      if (state.exp >= rowAt(state.level)!.reqExp!) throw new Refusal(1, '请先升级');
      // Every item is checked before anything is taken, so one bad entry refuses the whole
      // request. The index of an entry is used as the item id.
      const gained = items.map(({ index, count }) => {
        const pill = rowWith('SnowLotusItems', 'itemId', index);
        if (!pill || count < 1) throw new Refusal(1, '此物不能喂给雪莲');
        return pill.addExp! * Number(count);
      });
      const goodsChanges = player.take(...items.map(({ index, count }): Stack => [index, Number(count)]));
      state.exp += gained.reduce((total, exp) => total + exp, 0);
      return new pb.SnowLotusAddExpAck({ ...stateOf(player), goodsChanges });
    },

    /** What is left over counts for the next level. */
    SnowLotusLevelUpReq(_, player) {
      needModule(player, moduleId.moxueshi);
      const state = player.part(lotusOf);
      // Read before climb raises the level: the experience to subtract belongs to the level that
      // is left, not to the one reached.
      const { needItems, reqExp = 0 } = rowAt(state.level)!;
      const { goods } = climb(player, state, 'level', (level) => {
        // The next row is asked for first, so at the top level the callback hands climb no price
        // instead of complaining about experience.
        if (rowAt(level) && state.exp < reqExp) throw new Refusal(1, '经验不足');
        return rowAt(level) && { costs: needItems! };
      });
      state.exp -= reqExp;
      return new pb.SnowLotusLevelUpAck({ ...stateOf(player), goodsChanges: goods });
    },

    /** Gives back a share of what the role can have, and rests then. */
    SnowLotusUseRpt(_, player) {
      const state = player.part(lotusOf);
      const { nowMs } = player.clock;
      // A report during the rest is dropped silently, without a refusal.
      if (!isModuleOpen(player, moduleId.moxueshi) || nowMs < state.readyAtMs) return;
      // The rest starts even if the player is in no scene, where nothing is restored. With a cd of
      // 10000 the next report counts from 9000 ms on.
      state.readyAtMs = nowMs + findRow('skillLvs', rowAt(state.level)!.skillLevel!)!.cd! - unevenMs;
      const { scene } = player.part(whereaboutsOf);
      const most = rolePropertiesOf(player);
      // The share is in percent of the role's full amount: a share of 15 of 1000 restores 150.
      for (const { restores, shareAt } of lotusBuffs)
        scene?.drink(player, restores, Math.round((most.get(restores)! * shareAt(state.level)) / 100));
    },
  },

  power: (player) => ({ [moduleId.moxueshi]: propertiesOf(player) }),

  entered: tell,
  returned: tell,

  master(player) {
    Object.assign(player.part(lotusOf), { level: 4, exp: 700 });
    player.give([item.lotusSeed, 200], ...pills.map(({ id }, i): Stack => [id, 20 - 2 * i]));
  },
};
