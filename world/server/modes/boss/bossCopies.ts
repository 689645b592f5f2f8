import { pb } from '#pb';
import { spawnPoint } from '../../../maps/plan';
import { copyScene } from '../../../tables/content/modes/copies';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { findRow } from '../../../tables/lookup';
import { count } from '../../events/deeds';
import { chapterOf, checkChallenge, finishChapter } from '../../events/growingRoad';
import type { Player } from '../../player';
import { MonsterActor, PlayerActor } from '../../scene/actors';
import type { Scene, SceneRules } from '../../scene/Scene';
import { guildTrial, guildTrials } from '../../social/guild/trials';
import { items, lost, won } from '../prize';
import { personalBosses, personalFight, spoilsOf } from './personalBosses';

const bossPlace = 11;
/** The winner picks up what lies around before the result shows, but nobody waits longer for him. */
const lootMs = 8000;

/** One player against one boss: his own, the guild's trial, or the end of a chapter of the growing road. */
export function bossCopy(scene: Scene, player: Player): SceneRules {
  const { idx, mapId } = scene.row;
  const trialId = guildTrials.idIn(idx!);
  const End = trialId ? pb.GuildPersonalBossEndNtf : pb.PersonalBossEndNtf;
  const isRoad = idx === copyScene.growingRoad;
  if (isRoad) {
    checkChallenge(player);
    const { monsterId } = findRow('growingRoadChapters', chapterOf(player))!;
    scene.addMonster(spawnPoint(mapId!, bossPlace), findRow('monsters', monsterId!)!);
  } else scene.populate();
  const bossId = personalBosses.idIn(idx!);
  const fight = trialId ? guildTrial(player, trialId) : bossId ? personalFight(player, bossId) : undefined;
  let endsAtMs: number | undefined;
  let isOver = false;
  let result: { message: pb.Message; atMs: number } | undefined;
  const lose = (): void => {
    if (!isOver) player.push(new End({ result: lost }));
    isOver = true;
  };
  return {
    joined() {
      endsAtMs ??= scene.clock.nowMs + gameConf.personalBossCountDown * 1000;
    },
    started: fight?.begin,
    update(nowMs) {
      if (result && (scene.isCleared || nowMs >= result.atMs)) {
        player.push(result.message);
        result = undefined;
      }
      if (endsAtMs !== undefined && nowMs >= endsAtMs) lose();
    },
    fallen(victim) {
      fight?.begin();
      if (victim instanceof PlayerActor) lose();
      if (!(victim instanceof MonsterActor) || isOver) return;
      isOver = true;
      fight?.won();
      const awards = isRoad ? finishChapter(player) : spoilsOf(victim.row);
      player.push(new pb.BagForceNtf({ goods: player.give(...awards) }));
      count(player, 'personalBosses');
      const message = new End({ result: won, awards: items(awards) });
      result = { message, atMs: scene.clock.nowMs + lootMs };
    },
  };
}
