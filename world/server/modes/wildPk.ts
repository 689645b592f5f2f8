/*
 * Counts kills of other players and pays for them in two ways. A value that starts anew at five
 * o'clock opens the boxes of the day one after the other, and a total that never resets opens rows
 * of outskirtsPks, each once. A kill raises both and then tells the scene, as does the daily
 * reset.
 */
import { pb } from '#pb';
import { gameConf } from '../../tables/content/settings/gameConf';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { whereaboutsOf } from '../scene/whereabouts';

/**
 * Takes the first and the third number of the setting as thresholds and skips the second; a
 * missing one counts as 0.
 */
const [yellow = 0, , red = 0] = String(gameConf.Pkvalue).split(',').map(Number);
const valueOfKill = 10;
/** There is no honour in beating somebody further below. */
const fairLevels = 20;
const boxes: readonly Stack[][] = [
  [[item.starStone, 5]],
  [
    [item.starStone, 10],
    [item.boundIngot, 50],
  ],
];

/**
 * Kept without a period, so total and claims outlast the day.
 */
const killsOf = () => ({ total: 0, claimed: new Set<number>() });
const todayOf = () => ({ value: 0, boxes: 0 });
const today = (player: Player) => player.part(todayOf, player.clock.fiveOClockSeconds);

export const playersKilledBy = (player: Player): number => player.part(killsOf).total;
export const pkValueOf = (player: Player): number => today(player).value;

/** Somebody has killed another player outside of any mode. */
export function hasKilledPlayer(player: Player, victim: Player): void {
  // A killer of level 50 gains from a victim of level 30, but not from one of level 29.
  if (victim.level < player.level - fairLevels) return;
  player.part(killsOf).total++;
  today(player).value += valueOfKill;
  tellValue(player);
}

/** The colour of his name shows it to everybody around. */
function tellValue(player: Player): void {
  const { scene } = player.part(whereaboutsOf);
  const figure = scene?.players.get(player.userId);
  // Outside a scene there is nobody to tell; the value is kept all the same.
  if (!scene || !figure) return;
  const { objId } = figure;
  const totalKillPlayer = player.part(killsOf).total;
  scene.broadcast(new pb.PkValueChangeNtf({ objId, value: pkValueOf(player), totalKillPlayer }));
}

export const wildPk: Feature = {
  answers: {
    OutskirtsPkLoadReq(_, player) {
      const { total, claimed } = player.part(killsOf);
      const { value, boxes: hasGotPk } = today(player);
      return new pb.OutskirtsPkLoadAck({
        dailyPkValue: value,
        totalKillPlayerCount: total,
        hasGotId: [...claimed],
        hasGotPk,
      });
    },

    /** 0 is the box of the day. */
    OutskirtsPkAwardReq({ id }, player) {
      const goods = id === 0 ? takeBox(player) : takeKills(player, id);
      return new pb.OutskirtsPkAwardAck({ goodsChanges: player.give(...goods) });
    },
  },

  fiveOClock: tellValue,

  master(player) {
    player.part(killsOf).total = 7;
    today(player).value = 180;
  },
};

function takeBox(player: Player): readonly Stack[] {
  const state = today(player);
  // The number of boxes taken is also the index of the next one. After two there is no threshold
  // left, which is refused like a value that is too low.
  const needed = [yellow, red][state.boxes];
  if (needed === undefined || state.value < needed) throw new Refusal(1, 'PK值不足');
  return boxes[state.boxes++]!;
}

function takeKills(player: Player, id: number): readonly Stack[] {
  const { total, claimed } = player.part(killsOf);
  const row = findRow('outskirtsPks', id);
  // The second number of the condition is the total needed.
  const [, needed = 0] = (row?.condition ?? []) as unknown as number[];
  if (!row || claimed.has(id) || total < needed) throw new Refusal(1, '尚未达到领取条件');
  // Claimed for good before the goods are given.
  claimed.add(id);
  return row.reward!;
}
