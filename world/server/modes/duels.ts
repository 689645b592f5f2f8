/*
 * Sets up the fight of the travels and answers the rules by which the scene reports how it ended:
 * a fallen monster pays the player, another's fall ends it without goods.
 */
import { pb } from '#pb';
import { spawnPoint } from '../../maps/plan';
import { monsterOf, regions } from '../../tables/content/regions';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import type { Player } from '../player';
import { MonsterActor } from '../scene/actors';
import type { Scene, SceneRules } from '../scene/Scene';

const farPlace = 11;

/** An enemy on the board of travels: a leader of the region that suits the player. */
export function travelFight(scene: Scene, player: Player): SceneRules {
  // Ten levels share a region: level 10 gives index 0, level 11 index 1. The level must lie
  // between 1 and ten times the number of regions.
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
