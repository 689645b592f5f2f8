/*
 * Decides when the red points of the guild and the castle siege are lit. Checks wrapped in inGuild
 * run only for a member, so a player without a guild causes none of their requests. Donation is
 * judged from values at hand, while guild skills and the siege contribution wait for the server.
 */
import { Data } from '#data';
import { pb } from '#pb';
import type { Managers } from '../../../game/managers';
import { netService } from '../../../net/netService';
import { checkCostsEnough } from '../../../shell/costs';
import { gameGlobal } from '../../../shell/gameGlobal';
import { ask, type BadgeCheck, type BadgeChecks } from '../badgeCheck';

const silverDonation = 1;
const skillHall = 2;

/** The guild and its castle siege. */
export const guildChecks: BadgeChecks = {
  78: ask('guild', (guild) => guild.checkGuildTrailBossBadge()),
  79: ask('guildBattle', (guildBattle) => guildBattle.isInAbsorbBattle()),
  81: ask('guild', (guild) => guild.checkGuildTreasuryBadge()),
  83: inGuild(ask('guild', canDonate)),
  84: inGuild(ask('guild', (guild) => guild.checkGuildShopBadge())),
  85: inGuild(ask('guild', canLearnSkill)),
  172: inGuild(async () => {
    // Tested before the request, which is then spared.
    if (gameGlobal.manager.player.me.isOpenCorvask) return false;
    const request = new pb.CorvaskContributeInfoReq();
    return (await netService.sendAndWait(request)).cur === 0;
  }),
};

function inGuild(check: BadgeCheck): BadgeCheck {
  return (type) => gameGlobal.manager.player.me.guildId > 0 && check(type);
}

/** Nothing donated today, and the money for it. It is looked at whenever gold comes in, so it asks nobody. */
function canDonate({ coinDonationsLeft }: Managers['guild']): boolean {
  const donation = Data.getGuildDonate(silverDonation);
  // Equality means untouched: with a maximum of 3, the point is lit at 3 left and off at 2.
  return donation?.maxCount === coinDonationsLeft && checkCostsEnough([donation.consume]);
}

async function canLearnSkill(guild: Managers['guild']): Promise<boolean> {
  const { skills } = await guild.reqGuildSkillLoad();
  // Skills at their highest level drop out; for the others id + 1 is the row of the next level.
  const next = skills.filter(({ level, maxLevel }) => level < maxLevel).map(({ id }) => id + 1);
  const hallLevel = guild.getBuildLv(skillHall);
  const rows = await Data.getGuildSkillAsync(next);
  const { level } = gameGlobal.manager.player.me;
  // One skill is enough, but it must meet all three limits itself: contribution, hall level and
  // player level.
  return rows.some(
    (row) => row && row.studyCost <= guild.guildGX && row.buildNeed <= hallLevel && row.lvNeed <= level,
  );
}
