import { pb } from '#pb';
import { spawnPoint } from '../../maps/plan';
import { monsterOf, regions } from '../../tables/content/regions';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import type { Player } from '../player';
import { MonsterActor } from '../scene/actors';
import type { Scene, SceneRules } from '../scene/Scene';
import { lost, prize, won } from './prize';

/** Fights against one chosen opponent or place: travels, a cart. */

const farPlace = 11;

/** An enemy on the board of travels: a leader of the region that suits the player. */
export function travelFight(scene: Scene, player: Player): SceneRules {
  const region = regions[Math.ceil(player.level / 10) - 1]!;
  scene.addMonster(spawnPoint(scene.row.mapId!, farPlace), findRow('monsters', monsterOf(region, 4))!);
  return {
    fallen(victim) {
      const status = victim instanceof MonsterActor;
      const goodsChanges = status ? player.give([item.realmPill, 5], [item.trigramSand, 5]) : undefined;
      player.push(new pb.TrigramsCopyEndNtf({ status, goodsChanges }));
    },
  };
}

const robberySeconds = 120;

export function escortRobbery(scene: Scene, player: Player): SceneRules {
  scene.populate();
  const endsAt = scene.clock.nowSeconds + robberySeconds;
  let isOver = false;
  const end = (result: number): void => {
    if (isOver) return;
    isOver = true;
    const goodsChanges = result ? prize(player, [item.gold, 30_000], [item.boundIngot, 20]) : undefined;
    player.push(new pb.EscortFightEndNtf({ result, goodsChanges }));
  };
  return {
    joined: () => player.push(new pb.EscortRemainTimeUpdateNtf({ remainTime: robberySeconds })),
    fallen: (victim) => end(victim instanceof MonsterActor ? won : lost),
    update(now) {
      if (now / 1000 >= endsAt) end(lost);
    },
  };
}
