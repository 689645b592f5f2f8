import { pb } from '#pb';
import { spawnPoint } from '../../maps/plan';
import { copyScene } from '../../tables/content/modes/copies';
import { monsterOf, regions } from '../../tables/content/regions';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import type { Player } from '../player';
import { MonsterActor, PlayerActor } from '../scene/actors';
import type { Scene, SceneRules } from '../scene/Scene';
import { lost, prize, won } from './prize';
import { addRobot, opponent } from './robots';

/** Fights against one chosen opponent or place: arena, travels, a city, a cart. */

const farPlace = 11;
const nearPlace = 6;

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

const siegeSeconds = 300;

/** Plunder of a city's supplies, held by guards, or its siege, held by roles. */
export function cityFight(scene: Scene, player: Player): SceneRules {
  const isSiege = scene.row.idx === copyScene.citySiege;
  const startTime = scene.clock.nowSeconds;
  if (!isSiege) scene.populate();
  let defenders = isSiege ? 2 : scene.monsters.length;
  let isOver = false;
  const end = (win: number): void => {
    if (isOver) return;
    isOver = true;
    player.push(new pb.MineEndNtf({ win, isLeaguge: 0 }));
  };
  return {
    joined() {
      player.push(new pb.MineFightStartTimeNtf({ startTime }));
      if (!isSiege || defenders < 2) return;
      for (const number of [1, 2]) {
        addRobot(scene, opponent(player, number), spawnPoint(scene.row.mapId!, nearPlace + number), player);
      }
    },
    fallen(victim) {
      if (victim instanceof PlayerActor) player.push(new pb.MineUserDieNtf());
      else if (--defenders === 0) end(won);
    },
    update(now) {
      if (now / 1000 >= startTime + siegeSeconds) end(lost);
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
