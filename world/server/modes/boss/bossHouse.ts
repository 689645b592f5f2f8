/*
 * Counts a player's kills by scene and monster for the day and pays for the tasks of boss floors
 * from these counts. A task pays in the moment its kill is counted, while the box of a floor waits
 * until the player asks for it and the floor's tasks are done. Entering a floor may cost a fee,
 * which payForFloor takes. Beside this, the runes a player owns are compared with those of the
 * lairs, for display and for extra power.
 */
import { pb } from '#pb';
import { idsOf, rowsOf } from '../../../tables/build';
import { findRow } from '../../../tables/lookup';
import { moduleId } from '../../../tables/moduleIds';
import type { Row } from '../../../tables/rows';
import { sum } from '../../core/hero';
import type { Feature } from '../../feature';
import { Refusal } from '../../handlers';
import type { Player } from '../../player';
import { vipLevel } from '../../shop/privileges';

/** Today's kills by scene and monster, and the floors whose box was taken. */
const todayOf = () => ({ kills: new Map<string, number>(), taken: new Set<number>() });
const today = (player: Player) => player.part(todayOf, player.clock.dayStartSeconds);
/**
 * A string, because a Map compares objects by identity and would not find an equal pair again.
 */
const keyOf = (sceneId: number, monsterId: number): string => `${sceneId}/${monsterId}`;

type Lair = Row<'wildBossMysteryBosss'>;
const runesOf = (player: Player): ReadonlySet<number> =>
  new Set([...player.pieces.zodiacs.values()].map(({ index }) => index));

const floorIn = (sceneId: number): number | undefined =>
  [...idsOf('BossHourses')].find((id) => findRow('BossHourses', id)!.sceneId === sceneId);

/** Takes what a floor costs; nothing for other scenes, nor from those whose VIP level opens it. */
export function payForFloor(player: Player, sceneId: number): pb.Goods | undefined {
  // This is the id of the floor's row, not the scene. Zero would be a valid id, hence the
  // comparison with undefined.
  const floor = floorIn(sceneId);
  if (floor === undefined) return undefined;
  const { consume, vipFree } = findRow('BossHourses', floor)!;
  return vipLevel(player) >= vipFree! ? undefined : player.take(...consume!);
}

function tasksOf(player: Player, sceneId: number) {
  const floor = floorIn(sceneId);
  return [...idsOf('BossHourseTasks')].flatMap((taskId) => {
    const { bossHourse, killCondition } = findRow('BossHourseTasks', taskId)!;
    // An empty list drops the task from the result of flatMap.
    if (bossHourse !== floor) return [];
    const [monsterId, needed] = killCondition!;
    const kills = today(player).kills.get(keyOf(sceneId, monsterId)) ?? 0;
    // Capped for display: five kills for a task that needs two give a progress of 2.
    return [{ taskId, needed, progress: Math.min(kills, needed) }];
  });
}

export const bossHouse: Feature = {
  answers: {
    LoadBossHourseTaskReq: ({ sceneId }, player) =>
      new pb.LoadBossHourseTaskAck({
        tasks: tasksOf(player, sceneId),
        hasGot: today(player).taken.has(sceneId),
      }),

    BossHourseTakeRewardReq({ sceneId }, player) {
      const floor = findRow('BossHourses', floorIn(sceneId) ?? 0);
      const isDone = tasksOf(player, sceneId).every(({ progress, needed }) => progress >= needed);
      // The check for the floor is needed beside isDone, since every holds for an empty list and a
      // scene without tasks would pass as done.
      if (!floor || !isDone || today(player).taken.has(sceneId)) throw new Refusal(1, '暂时无法领取');
      // Marked by scene id, the same key that hasGot is read with, so a second request on this day
      // is refused.
      today(player).taken.add(sceneId);
      const goodsChanges = player.give(...floor.dailyTaskReward!);
      return new pb.BossHourseTakeRewardAck({ goodsChanges });
    },

    WildBossLoadBossInfoReq(_, player) {
      const owned = runesOf(player);
      const collected = ({ collectZodiacId }: Lair) => collectZodiacId!.filter((id) => owned.has(id));
      const lairs = [...rowsOf('wildBossMysteryBosss')];
      // Each owned rune stands in the map with the value 1; missing ones are left out, and a lair
      // without owned runes gets an empty map.
      const mapOf = (lair: Lair) => ({ m: new Map(collected(lair).map((id) => [id, 1])) });
      return new pb.WildBossLoadBossInfoAck({
        sceneItemMap: new Map(lairs.map(([id, lair]) => [id, mapOf(lair)])),
      });
    },
  },

  /** Who owns all runes of a lair is the stronger for it. */
  power(player) {
    const owned = runesOf(player);
    // A lair counts whole or not at all: with all but one of its runes it adds nothing.
    const complete = [...rowsOf('wildBossMysteryBosss').values()].filter(({ collectZodiacId }) =>
      collectZodiacId!.every((id) => owned.has(id)),
    );
    const gains = sum(complete.map(({ properties }) => properties!));
    return { [moduleId.zodiac]: Object.fromEntries(gains) };
  },

  killed(killer, monsterId, sceneId) {
    const { kills } = today(killer);
    const key = keyOf(sceneId, monsterId);
    const count = (kills.get(key) ?? 0) + 1;
    // Kills are counted in scenes that are no floor too; the lookup of the floor comes afterwards.
    kills.set(key, count);
    const floor = floorIn(sceneId);
    if (floor === undefined) return;
    // Equality rather than at least, so that a task pays once a day: one that needs two kills pays
    // at the second and not at the third. Several tasks can pay for the same kill, each with its
    // own message.
    for (const { bossHourse, killCondition, award } of rowsOf('BossHourseTasks').values())
      if (bossHourse === floor && killCondition![0] === monsterId && killCondition![1] === count)
        killer.push(new pb.BagForceNtf({ goods: killer.give(...award!) }));
  },
};
