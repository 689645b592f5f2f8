/*
 * Lets guild members fight personal bosses a limited number of times. guildTrial checks that a
 * chance is left and hands back three callbacks for the fight, which share one flag, so that a
 * fight is counted once. Kills and first rewards are kept by the shared SoloBosses object.
 */
import { pb } from '#pb';
import { Privilege } from '../../../../src/shell/constants/Privilege';
import { gameConf } from '../../../tables/content/settings/gameConf';
import type { Feature } from '../../feature';
import { Refusal } from '../../handlers';
import { SoloBosses } from '../../modes/boss/soloBosses';
import type { Player } from '../../player';
import { fullPrivilege } from '../../shop/monthCards';
import { ownGuild } from './guilds';

export const guildTrials = new SoloBosses('guildPersonalBoss');

const fightsOf = () => ({ used: 0 });
const today = (player: Player) => player.part(fightsOf, player.clock.dayStartSeconds);
const left = (player: Player): number =>
  gameConf.guildPersonalBossChallengeTimes +
  fullPrivilege(player, Privilege.guildTrials) -
  today(player).used;

/** A member against one boss; the chance is gone as soon as the fight has begun. */
export function guildTrial(player: Player, id: number) {
  // Called for its check alone; the guild itself is not needed.
  ownGuild(player);
  guildTrials.isFirstFight(player, id);
  if (left(player) <= 0) throw new Refusal(1, '挑战次数不足');
  let hasBegun = false;
  const begin = (): void => {
    // May be called repeatedly; only the first call uses up a chance.
    if (hasBegun) return;
    hasBegun = true;
    today(player).used++;
    guildTrials.fought(player, id);
  };
  const won = (): void => {
    // Makes sure that a victory is counted as a fight even if begin was not called before.
    begin();
    guildTrials.killed(player, id);
  };
  const giveBack = (): void => {
    // A fight that never began has cost nothing, so nothing is returned.
    if (hasBegun) today(player).used--;
  };
  return { begin, won, giveBack };
}

export const trials: Feature = {
  answers: {
    GuildPersonalBossLoadReq(_, player) {
      ownGuild(player);
      // The number left can fall below 0 when a privilege ends after its extra fights were used,
      // so 0 is shown instead.
      return new pb.GuildPersonalBossLoadAck({
        times: Math.max(0, left(player)),
        infos: guildTrials.infos(player),
      });
    },

    GuildPersonalBossTakeFirstAwardReq: ({ bossId }, player) =>
      new pb.GuildPersonalBossTakeFirstAwardAck({ goodsChanges: guildTrials.takeFirstKill(player, bossId) }),
  },

  /** Two bosses beaten, one reward taken. */
  master(player) {
    for (const id of [1, 2]) guildTrials.killed(player, id);
    guildTrials.takeFirstKill(player, 1);
  },
};
