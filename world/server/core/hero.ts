import { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import { propId } from '../../../src/shell/constants/propId';
import { gameConf } from '../../tables/content/settings/gameConf';
import { combatOf } from '../../tables/curves';
import { findRow } from '../../tables/lookup';
import { tell } from '../events/deeds';
import type { Properties } from '../feature';
import type { Player } from '../player';
import { whereaboutsOf } from '../scene/whereabouts';

export const mainRole = 1;

/** What everybody strikes and walks with; features add to it. */
const ownPace: Properties = { [propId.attackSpeed]: gameConf.initattack, [propId.speed]: gameConf.initwalk };

/** Some properties raise others by their share, in parts of 10,000. */
const raises: readonly [share: number, raised: readonly number[]][] = [
  [propId.healthShare, [propId.health]],
  [propId.attackShare, [propId.attackLow, propId.attackHigh]],
  [propId.defenceShare, [propId.defenceLow, propId.defenceHigh]],
];

/** All fighting properties of the role: its own by level, and what its features add. */
export function rolePropertiesOf(player: Player): Map<number, number> {
  const own = findRow('lvls', player.level)!.properties!;
  return raised(sum([own, ownPace, ...modulesOf(player).values()]));
}

export const combat = (player: Player): number =>
  combatOf(Object.fromEntries(rolePropertiesOf(player))) - combatOf(ownPace);

/** Who the player is, for others. */
export const identityOf = ({ userId, serverId, nickName, sex, level, avatar }: Player) => ({
  id: userId,
  serverId,
  name: nickName,
  gender: sex,
  lvl: level,
  avatar,
});

/** What others see of the role. Later features cover what earlier ones put on. */
export function displayOf(player: Player): MessageInit<pb.DisplayNtf> {
  const isMan = player.sex === 0;
  return Object.assign(
    {
      nickName: player.nickName,
      clothDisplayId: isMan ? gameConf.DefaultClothDisplayIdMale : gameConf.DefaultClothDisplayIdFemale,
      weaponDisplayId: gameConf.DefaultWeaponDisplayIdMale,
    },
    ...player.server.features.map((feature) => feature.display?.(player)),
  );
}

/** Clothes of somebody whom nobody plays: the higher his level, the finer. */
export function displayAt(level: number, nickName: string, sex: number): MessageInit<pb.DisplayNtf> {
  const stage = Math.ceil(level / 10);
  return {
    nickName,
    clothDisplayId: (sex ? 2000 : 1000) + stage,
    weaponDisplayId: gameConf.DefaultWeaponDisplayIdMale + stage,
  };
}

export function heroChange(player: Player): pb.HeroChangeNtf {
  return new pb.HeroChangeNtf({
    heroes: [
      {
        ownerType: mainRole,
        name: player.nickName,
        props: new Map([...rolePropertiesOf(player), [propId.power, combat(player)]]),
        modulesCombat: combatByModule(player),
      },
    ],
  });
}

/** After anything that changes what the role can do. Screens read the new combat when their answer comes. */
export function powerChanged(player: Player): void {
  player.push(heroChange(player));
  player.part(whereaboutsOf).scene?.refresh(player);
  tell(player, 'combat');
}

/** After anything that changes how the role looks. */
export function looksChanged(player: Player): void {
  const display = displayOf(player);
  player.push(new pb.DisplayNtf(display));
  const { scene } = player.part(whereaboutsOf);
  scene?.refresh(player);
  // The first message tells of equipment only: clothes over it and pets come with that of the actor.
  const actor = scene?.players.get(player.userId);
  if (actor) player.push(new pb.DisplayChangeNtf({ objId: actor.objId, display }));
}

/** Power by module. Several features may add to one. */
function modulesOf(player: Player): Map<number, Properties> {
  const modules = new Map<number, Properties>();
  for (const { power } of player.server.features) {
    for (const [key, properties] of Object.entries(power?.(player) ?? {})) {
      const id = Number(key);
      modules.set(id, Object.fromEntries(sum([modules.get(id) ?? {}, properties])));
    }
  }
  return modules;
}

const combatByModule = (player: Player): Map<number, number> =>
  new Map([...modulesOf(player)].map(([id, properties]) => [id, combatOf(properties)]));

/** Fighting power that comes from some modules alone. */
export function moduleCombat(player: Player, modules: readonly number[]): number {
  const powers = modulesOf(player);
  return modules.reduce((total, id) => total + combatOf(powers.get(id) ?? {}), 0);
}

/** The totals with what their shares bring. */
export function raised(totals: Map<number, number>): Map<number, number> {
  for (const [share, ids] of raises) {
    const factor = 1 + (totals.get(share) ?? 0) / 10_000;
    for (const id of ids) totals.set(id, Math.round((totals.get(id) ?? 0) * factor));
  }
  return totals;
}

/** What a level of a skill gives for good. */
export const skillGains = (skillLevelId: number): Properties =>
  Object.fromEntries((findRow('skillLvs', skillLevelId)?.property ?? []).map(([id, amount]) => [id, amount]));

/** Adds up property by property. */
export function sum(sources: readonly Properties[]): Map<number, number> {
  const totals = new Map<number, number>();
  for (const source of sources) {
    for (const [key, amount] of Object.entries(source)) {
      const id = Number(key);
      totals.set(id, (totals.get(id) ?? 0) + amount);
    }
  }
  return totals;
}
