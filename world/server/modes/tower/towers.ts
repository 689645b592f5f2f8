/*
 * Runs the fights of both towers and keeps how far a player has come in each. A fight checks the
 * floor, sets up its guards and hands a duel the callback that pays, raises the progress and tells
 * the client. Cleared floors may be fought again, but without reward or loot.
 */
import { pb } from '#pb';
import { spawnPoint } from '../../../maps/plan';
import { floorRewards, ladderFloors, lostFloors } from '../../../tables/content/modes/towers';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { findRow } from '../../../tables/lookup';
import { tell } from '../../events/deeds';
import { Refusal } from '../../handlers';
import type { Player } from '../../player';
import type { Scene, SceneRules } from '../../scene/Scene';
import { duel } from '../duel';
import { lost, prize } from '../prize';

const guardPlace = 11;

/** The floors that a player fights next. */
export const towersOf = () => ({ ladder: 1, lost: 1 });

/** Above the last floor there is nothing new: its row goes on to count. */
export const ladderRow = (player: Player) =>
  findRow('ladderTowers', Math.min(player.part(towersOf).ladder, ladderFloors))!;
/**
 * Only the first monster of the floor is taken as the measure.
 */
export const guardCombat = (player: Player): number =>
  findRow('monsters', ladderRow(player).monsterID![0]!)!.combat!;

/** Who comes back to a floor that he has cleared finds nothing on its guards. */
const plundered = { awardItems: [], dropId: 0 };

function guard(scene: Scene, monsterIds: readonly number[], isNew: boolean): void {
  const { x, y } = spawnPoint(scene.row.mapId!, guardPlace);
  // Guards spread to both sides of the spot by their index: offsets 0, -1, 2, -3. Loot is
  // overridden on a copy, so the table's row stays as it is.
  monsterIds.forEach((id, i) => {
    scene.addMonster(
      { x: x + (i % 2 ? -i : i), y },
      { ...findRow('monsters', id)!, ...(isNew ? {} : plundered) },
    );
  });
}

/** A floor rewards who clears it for the first time. */
const rewardFor = (player: Player, floor: number, reached: number): pb.Goods | undefined =>
  floor === reached ? prize(player, ...floorRewards(floor)) : undefined;

export function ladderTower(scene: Scene, player: Player, floor: number): SceneRules {
  const floors = player.part(towersOf);
  // Clearing the top moves the number one past the last floor, hence the smaller of the two.
  if (floor < 1 || floor > Math.min(floors.ladder, ladderFloors)) throw new Refusal(1, '请先通关前面的楼层');
  guard(scene, findRow('ladderTowers', floor)!.monsterID!, floor === floors.ladder);
  const { fallen } = duel(scene, player, (result) => {
    // The reward must be settled before the progress rises, or the floor would no longer equal the
    // one reached and a first win would pay nothing.
    const goodsChanges = result ? rewardFor(player, floor, floors.ladder) : undefined;
    if (result) {
      // Winning floor 3 again with progress at 8 keeps 8.
      floors.ladder = Math.max(floors.ladder, floor + 1);
      tell(player, 'ladderFloor');
    }
    const combat = guardCombat(player);
    player.push(new pb.LadderTowerFightEndNtf({ result, floor: floors.ladder, combat, goodsChanges }));
  });
  return { fallen };
}

export function lostTower(scene: Scene, player: Player, floor: number): SceneRules {
  const floors = player.part(towersOf);
  if (floor < 1 || floor > Math.min(floors.lost, lostFloors)) throw new Refusal(1, '请先通关前面的楼层');
  guard(scene, findRow('lostTowers', floor)!.monsters!, floor === floors.lost);
  // Until the fight is started no time can run out.
  let endsAtMs = Number.POSITIVE_INFINITY;
  const { end, fallen } = duel(scene, player, (result) => {
    const goodsChanges = result ? rewardFor(player, floor, floors.lost) : undefined;
    if (result) floors.lost = Math.max(floors.lost, floor + 1);
    player.push(new pb.LostTowerFightEndNtf({ result, goodsChanges }));
  });
  return {
    fallen,
    // The limit counts from the start of the fight and not from the making of the scene, whose
    // monsters wait for the client.
    started() {
      endsAtMs = scene.clock.nowMs + gameConf.fightSeconds * 1000;
    },
    update(now) {
      // This `lost` is the imported outcome, not the progress of the same name.
      if (now >= endsAtMs) end(lost);
    },
  };
}
