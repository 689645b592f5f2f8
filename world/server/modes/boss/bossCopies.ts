/*
 * Sets up a scene for one player and one boss, and wraps the common duel with what differs by kind
 * of copy. The scene's idx decides between the guild's trial, a personal boss and the growing
 * road; that choice sets the closing message, the source of the awards and the fight object, if
 * there is one. The fight is begun, won or given back as the duel goes on, and a countdown from
 * joining ends it as lost.
 */
import { pb } from '#pb';
import { spawnPoint } from '../../../maps/plan';
import { copyScene } from '../../../tables/content/modes/copies';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { findRow } from '../../../tables/lookup';
import { count } from '../../events/deeds';
import { chapterOf, checkChallenge, finishChapter } from '../../events/growingRoad';
import type { Player } from '../../player';
import type { Scene, SceneRules } from '../../scene/Scene';
import { guildTrial, guildTrials } from '../../social/guild/trials';
import { duel } from '../duel';
import { items, lost } from '../prize';
import { personalBosses, personalFight, spoilsOf } from './personalBosses';

const bossPlace = 11;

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
  // Read after the scene has been filled, since the boss is the first monster in it.
  const [boss] = scene.monsters;
  const bossId = personalBosses.idIn(idx!);
  const fight = trialId ? guildTrial(player, trialId) : bossId ? personalFight(player, bossId) : undefined;
  // Infinity keeps update from ending the fight before he has joined.
  let endsAtMs = Number.POSITIVE_INFINITY;
  const { end, fallen, cutOff } = duel(scene, player, (result) => {
    if (!result) {
      player.push(new End({ result }));
      return;
    }
    fight?.won();
    const awards = isRoad ? finishChapter(player) : spoilsOf(boss!.row);
    player.push(new pb.BagForceNtf({ goods: player.give(...awards) }));
    count(player, 'personalBosses');
    player.push(new End({ result, awards: items(awards) }));
  });
  return {
    joined() {
      // The earlier end is kept, so joining a second time does not prolong the fight.
      endsAtMs = Math.min(endsAtMs, scene.clock.nowMs + gameConf.personalBossCountDown * 1000);
    },
    started: fight?.begin,
    update(nowMs) {
      if (nowMs >= endsAtMs) end(lost);
    },
    fallen(victim) {
      // The boss may fall before the start was reported, so the fight is begun here too, ahead of
      // the duel's own handling, which may declare it won. For this reason begin has to bear being
      // called twice.
      fight?.begin();
      fallen(victim);
    },
    cutOff: () => cutOff(() => fight?.giveBack()),
  };
}
