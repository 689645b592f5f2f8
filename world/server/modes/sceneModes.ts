/*
 * Finds the mode for a scene id and lets it decide who may enter and by which rules the scene
 * runs. The lookup tries the table of scene ids, then the one of scene types, and ends at the open
 * place, so a mode is found for each id. Admission is asked first and refuses by throwing; once a
 * scene exists, its sleep and its rules are set from the same lookup. A mode without an admission
 * check may still refuse while its rules are built, as the towers do for a floor not yet reached.
 */
import { SceneType } from '../../../src/battle/codes';
import { copyScene } from '../../tables/content/modes/copies';
import { carts } from '../../tables/content/monsters';
import { accessTo, findRow, rowWith } from '../../tables/lookup';
import { meets } from '../events/meets';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { PlayerActor } from '../scene/actors';
import type { Scene, SceneRules } from '../scene/Scene';
import { whereaboutsOf } from '../scene/whereabouts';
import { arena } from './arena';
import { bossCopy } from './boss/bossCopies';
import { guildBoss, lair, multiBoss } from './boss/groupBosses';
import { checkRobbery, escortRobbery } from './escort/escort';
import { checkMerge, mergeFight } from './guildWar/guildWars';
import { checkSiege, siegeFight } from './guildWar/siegeFight';
import { checkParty } from './partyCopies';
import { race } from './race/race';
import { resourceCopy } from './resourceCopies';
import { ladderTower, lostTower } from './tower/towers';
import { checkEnemy, travelFight } from './travel';
import { hasKilledPlayer } from './wildPk';

/** `id` is what the client asked for within the scene: a floor, a boss, a copy row. */
type CreateRules = (scene: Scene, player: Player, id: number) => SceneRules;

interface Mode {
  rules: CreateRules;
  /** Monsters wait for the client's own start. */
  startsByClient?: boolean;
  /** Refuses who may not go there now. */
  admits?(player: Player, id: number, sceneId: number): void;
}

/**
 * Wraps the rules of `lair`, so a death first takes their own course and is then passed on if one
 * player has felled another.
 */
const openPlace: Mode = {
  admits: checkPlace,
  rules(scene) {
    const place = lair(scene);
    return {
      ...place,
      fallen(victim, by) {
        place.fallen!(victim, by);
        const killer = by.controller;
        // Comparing controllers leaves out a player who falls to an actor that he controls
        // himself.
        if (killer && victim instanceof PlayerActor && victim.player !== killer)
          hasKilledPlayer(killer, victim.player);
      },
    };
  },
};
/**
 * Entries here win over those by type. Carts count from 1, so the one at index 0 belongs to
 * `copyScene.escort(1)`.
 */
const byScene: Readonly<Record<number, Mode>> = {
  [copyScene.ladderTower]: { rules: ladderTower, startsByClient: true },
  [copyScene.lostTower]: { rules: lostTower, startsByClient: true },
  [copyScene.arena]: { rules: arena },
  [copyScene.trigrams]: { rules: travelFight, admits: checkEnemy },
  [copyScene.guildBoss]: { rules: guildBoss },
  [copyScene.guildFight]: { rules: siegeFight, admits: checkSiege },
  [copyScene.guildMerge]: { rules: mergeFight, admits: checkMerge },
  ...Object.fromEntries(
    carts.map((_, i) => [copyScene.escort(i + 1), { rules: escortRobbery, admits: checkRobbery }]),
  ),
};
/**
 * The party copy replaces only the check of the open place and keeps its handling of kills; a
 * field boss has the bare `lair` and passes no kills on.
 */
const byType: Readonly<Record<number, Mode>> = {
  [SceneType.BOSS]: { rules: bossCopy, startsByClient: true },
  [SceneType.EXP_COPY]: { rules: resourceCopy, startsByClient: true },
  [SceneType.GOLD_COPY]: { rules: resourceCopy, startsByClient: true },
  [SceneType.RESOURCE_COPY]: { rules: resourceCopy, startsByClient: true },
  [SceneType.GUILD_BEAST]: { rules: multiBoss },
  [SceneType.RACE]: { rules: race },
  [SceneType.BOSS_FIELD]: { rules: lair, admits: checkPlace },
  [SceneType.MULTI_COPY]: { ...openPlace, admits: checkParty },
};

function modeOf(sceneId: number): Mode {
  return byScene[sceneId] ?? byType[findRow('scenes', sceneId)?.type ?? 0] ?? openPlace;
}

/** Who is there already, and was only cut off, has been asked before. */
function checkPlace(player: Player, _id: number, sceneId: number): void {
  if (player.part(whereaboutsOf).lastOpenScene === sceneId) return;
  // The treasure condition comes first, so a player who fails both conditions is told about the
  // treasure.
  const treasure = rowWith('treasureBossMaps', 'sceneId', sceneId);
  if (!meets(player, treasure?.condition)) throw new Refusal(1, '尚未满足寻宝条件');
  if (!meets(player, accessTo(sceneId))) throw new Refusal(1, '等级不足，尚不能前往');
}

/** Asked while the player still stands where he comes from. */
export function checkEntry(player: Player, sceneId: number, id: number): void {
  modeOf(sceneId).admits?.(player, id, sceneId);
}

/** Gives a new scene its dwellers and the rules of its mode. */
export function begin(scene: Scene, player: Player, id: number): void {
  // Sleep is set before the rules are built, because building them may already put monsters into
  // the scene.
  const { rules, startsByClient = false } = modeOf(scene.row.idx!);
  scene.asleep = startsByClient;
  scene.rules = rules(scene, player, id);
}
