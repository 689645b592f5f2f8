import { pb } from '#pb';
import { conditionKind } from '../../../src/shell/constants/conditionKind';
import type { ConditionKind } from '../../tables/conditions';
import { findRow } from '../../tables/lookup';
import type { Feature } from '../feature';
import type { Player } from '../player';

/** What a player has done so far, as far as conditions of the tables ask for it. */
const deedsOf = (): Map<number, number> => new Map();
/** The way of bosses to attack. */
const ofBosses = 1;

/** Counts a deed; whatever waits for it on the client's side opens at once. */
export function count(player: Player, deed: ConditionKind, amount = 1): void {
  const deeds = player.part(deedsOf);
  const id = conditionKind[deed];
  deeds.set(id, (deeds.get(id) ?? 0) + amount);
  player.push(new pb.ConditionNtf({ monolayers: new Map([[id, deeds.get(id)!]]) }));
  tell(player, deed, amount);
}

/** For what the client works out itself: only features hear of it. */
export function tell(player: Player, deed: ConditionKind, amount = 1): void {
  for (const feature of player.server.features) feature.did?.(player, deed, amount);
}

/** How often he has done it. */
export const timesDone = (player: Player, conditionId: number): number =>
  player.part(deedsOf).get(conditionId) ?? 0;

const deedsSoFar = (player: Player) => ({ monolayers: new Map(player.part(deedsOf)) });

export const deeds: Feature = {
  login: (player) => ({ loginDays: countLogin(player), conditions: deedsSoFar(player) }),
  returned: (player) => player.push(new pb.ConditionNtf(deedsSoFar(player))),

  killed(killer, monsterId) {
    count(killer, 'killsIn');
    if (findRow('monsters', monsterId)?.attackType === ofBosses) count(killer, 'fieldBosses');
  },
};

const lastLoginOf = (): { day: number } => ({ day: 0 });

/** Days on which the player came, this one included. */
function countLogin(player: Player): number {
  const lastLogin = player.part(lastLoginOf);
  const today = player.clock.dayStartSeconds;
  if (today > lastLogin.day) count(player, 'logins');
  lastLogin.day = today;
  return player.part(deedsOf).get(conditionKind.logins)!;
}
