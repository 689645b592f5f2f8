import type { pb } from '#pb';
import { SceneObjType } from '../../../src/battle/codes';
import type { MessageInit } from '../../../src/net/messageClasses';
import { propId } from '../../../src/shell/constants/propId';
import { cell, type Point } from '../../maps/plan';
import { ringKind } from '../../tables/content/growth/rings';
import { gameConf } from '../../tables/content/settings/gameConf';
import { cloneSkill } from '../../tables/content/skills';
import { combatOf, powerAt } from '../../tables/curves';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import type { Clock } from '../clock';
import { combat, displayOf, rolePropertiesOf } from '../core/hero';
import { beastSkillLevel, beastStrength } from '../growth/beasts';
import { partnerFashion } from '../growth/fashion';
import { lentLevel } from '../growth/legend';
import { fixedDamage, partnerOf } from '../growth/partnerRecord';
import { realmPlace } from '../growth/realm';
import { livesOf } from '../growth/rebirth';
import { ringArt, wakeRing } from '../growth/ringArts';
import { knownSkills, skillLevel } from '../growth/skills';
import { runeSkillLevel } from '../items/runes';
import { castleRank } from '../modes/guildWar/siegeCastle';
import { pkValueOf } from '../modes/wildPk';
import type { Player } from '../player';
import { vipLevel } from '../shop/privileges';
import { badgeOf } from '../social/guild/guilds';

/** Players have the team of their user id; whatever dwells in a scene shares this one. */
export const dwellers = 1;
/** Players who stand together against them. */
export const allies = 2;

/** Of those whose row doesn't tell theirs. */
const usualPace: Readonly<Record<number, number>> = {
  [propId.attackSpeed]: gameConf.initattack,
  [propId.speed]: gameConf.initwalk,
};
/** Attack speed and uneven networks let blows of clients come closer than the cooldown. */
const hasteTolerance = 0.5;

export const toPixels = ({ x, y }: Point): Point => ({
  x: Math.round(x * cell.width),
  y: Math.round(y * cell.height),
});
export const toCell = ({ x, y }: Point): Point => ({
  x: Math.floor(x / cell.width),
  y: Math.floor(y / cell.height),
});
/** Diagonal steps count as one. */
export const cellsBetween = (a: Point, b: Point): number =>
  Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y));

export interface RunningBuff {
  info: MessageInit<pb.BuffInfo>;
  row: Row<'buffs'>;
  caster: Actor;
  endsAtMs: number;
  nextTickAtMs: number;
}

/** Somebody who fights. Positions are cells; on the wire they are pixels. */
export abstract class Actor {
  at: Point;
  hp = 1;
  teamId = dwellers;
  buffs: RunningBuff[] = [];
  properties: ReadonlyMap<number, number> = new Map();
  private readonly readyAtMs = new Map<number, number>();

  constructor(
    readonly objId: number,
    readonly type: number,
    at: Point,
    /** Whose client moves it and lets it attack; nobody's: the server does. */
    readonly controller: Player | null,
  ) {
    this.at = at;
  }

  /** Level of a skill, 0 for one that it does not know. */
  abstract levelOf(skillId: number): number;
  protected abstract get details(): MessageInit<pb.SceneObjInfo>;

  get maxHp(): number {
    return this.prop(propId.health) || 1;
  }

  get isAlive(): boolean {
    return this.hp > 0;
  }

  private own(id: number): number {
    return this.properties.get(id) ?? usualPace[id] ?? 0;
  }

  /** What it has of itself and by its buffs. */
  prop(id: number): number {
    const gains = this.buffs.flatMap(({ row }) => row.buffValue ?? []).filter(([prop]) => prop === id);
    return gains.reduce((sum, [, amount]) => sum + amount, this.own(id));
  }

  /** What a blow does beyond its share of the attack. */
  bonusDamage(_clock: Clock, _skillId: number): number {
    return 0;
  }

  /** Whether his blow lames whom it hits. */
  paralyses(_clock: Clock): boolean {
    return false;
  }

  /** Tells how much health a blow really takes. */
  suffer(damage: number, _nowMs: number): number {
    this.hp = Math.max(0, this.hp - damage);
    return damage;
  }

  has(buffKinds: readonly number[]): boolean {
    return this.buffs.some(({ row }) => buffKinds.includes(row.repetibuffTypetion!));
  }

  /** Whether the skill may be used now; if so, its cooldown starts. */
  tryUse(skillId: number, nowMs: number): boolean {
    if (nowMs < (this.readyAtMs.get(skillId) ?? 0)) return false;
    const cooldown = findRow('skillLvs', skillId * 1000 + this.levelOf(skillId))?.cd ?? 1000;
    this.readyAtMs.set(skillId, nowMs + cooldown * (this.controller ? hasteTolerance : 1));
    return true;
  }

  get info(): MessageInit<pb.SceneObjInfo> {
    return {
      objId: this.objId,
      objType: this.type,
      ...toPixels(this.at),
      dir: 4,
      teamId: this.teamId,
      hp: this.hp,
      hpMax: this.maxHp,
      mp: this.prop(propId.mana),
      mpMax: this.prop(propId.mana),
      // Clients add what buffs do to these.
      speed: this.own(propId.speed),
      attackSpeed: this.own(propId.attackSpeed),
      buffs: this.buffs.map(({ info }) => info),
      ...this.details,
    };
  }
}

/** The role that a player walks with. */
export class PlayerActor extends Actor {
  private standing: string;
  /** Health with which his ring lets him rise, before the others see him fall. */
  risesWith = 0;
  /** Until then another player's fight with him isn't over. */
  fightsUntilMs = 0;
  fellAtMs = 0;
  /** His player's connection is lost. */
  isDeserted = false;

  constructor(
    objId: number,
    at: Point,
    readonly player: Player,
  ) {
    super(objId, SceneObjType.USER, at, player);
    this.teamId = player.userId;
    this.standing = standingOf(player);
    this.refresh();
    this.hp = this.maxHp;
  }

  /** Takes over what the role gained, for example by a new level. */
  refresh(): void {
    this.properties = rolePropertiesOf(this.player);
  }

  /** Whether something else stands beside his name than when this was asked last. */
  hasRisen(): boolean {
    const before = this.standing;
    this.standing = standingOf(this.player);
    return this.standing !== before;
  }

  override levelOf(skillId: number): number {
    const { player } = this;
    return Math.max(
      skillLevel(player, skillId),
      lentLevel(player, skillId),
      beastSkillLevel(player, skillId),
      runeSkillLevel(player, skillId),
    );
  }

  override bonusDamage(_clock: Clock, skillId: number): number {
    return beastStrength(this.player, skillId);
  }

  override paralyses(clock: Clock): boolean {
    const chance = ringArt(this.player, ringKind.paralysis) / 100;
    return chance > 0 && clock.chance() < chance;
  }

  override suffer(damage: number, nowMs: number): number {
    const { player, hp } = this;
    if (damage < hp) return super.suffer(damage, nowMs);
    if (wakeRing(player, ringKind.guard, nowMs)) return 0;
    if (!wakeRing(player, ringKind.rebirth, nowMs)) return super.suffer(damage, nowMs);
    this.risesWith = Math.round((this.maxHp * ringArt(player, ringKind.rebirth)) / 100);
    return super.suffer(hp - 1, nowMs);
  }

  protected override get details(): MessageInit<pb.SceneObjInfo> {
    return { user: sceneUser(this.player) };
  }
}

const standingOf = (player: Player): string => {
  const { layer, level } = realmPlace(player);
  return [layer, level, livesOf(player), vipLevel(player)].join();
};

function sceneUser(player: Player): MessageInit<pb.SceneUserInfo> {
  const { userId, nickName, sex, avatar, level, serverId } = player;
  const realm = realmPlace(player);
  const display = displayOf(player);
  return {
    userId,
    serverId,
    name: nickName,
    ...badgeOf(player),
    corvask: castleRank(player),
    sex,
    lvl: level,
    combat: combat(player),
    hierarchyLayer: realm.layer,
    hierarchyLvl: realm.level,
    reincarnationLevel: livesOf(player),
    avatar,
    display,
    petInfo: display.petInfo,
    skills: knownSkills(player),
    pkValue: pkValueOf(player),
    vip: vipLevel(player),
  };
}

/** A shadow of the role that fights beside it for a while. */
export class CloneActor extends Actor {
  constructor(
    objId: number,
    at: Point,
    private readonly owner: PlayerActor,
    share: number,
    readonly endsAtMs: number,
  ) {
    super(objId, SceneObjType.DIVIDED, at, owner.player);
    this.teamId = owner.teamId;
    const shareOf = (id: number, amount: number): number =>
      id in usualPace ? amount : Math.round(amount * share);
    this.properties = new Map([...owner.properties].map(([id, amount]) => [id, shareOf(id, amount)]));
    this.hp = this.maxHp;
  }

  /** All that the role can do, but it calls no shadows of its own. */
  override levelOf(skillId: number): number {
    return skillId === cloneSkill ? 0 : this.owner.levelOf(skillId);
  }

  protected override get details(): MessageInit<pb.SceneObjInfo> {
    const { player } = this.owner;
    const { [cloneSkill]: _, ...skills } = knownSkills(player);
    return { user: { ...sceneUser(player), skills }, isFirstEnter: true };
  }
}

/** The general who follows a role. */
export class PartnerActor extends Actor {
  /** His shape goes by it. */
  readonly rank: number;

  constructor(
    objId: number,
    at: Point,
    private readonly player: Player,
  ) {
    super(objId, SceneObjType.PARTNER, at, player);
    this.teamId = player.userId;
    this.rank = partnerOf(player).rank;
    this.refresh();
    this.hp = this.maxHp;
  }

  /** Takes over what he gained. */
  refresh(): void {
    const { props } = partnerOf(this.player);
    this.properties = new Map(Object.entries(props).map(([id, amount]) => [Number(id), amount]));
    this.hp = Math.min(this.hp, this.maxHp);
  }

  override levelOf(skillId: number): number {
    return partnerOf(this.player).skillLvl[skillId] ?? 0;
  }

  override bonusDamage(clock: Clock, _skillId: number): number {
    const { chance, damage } = fixedDamage(this.player);
    return chance > 0 && clock.chance() < chance ? damage : 0;
  }

  protected override get details(): MessageInit<pb.SceneObjInfo> {
    const { player } = this;
    const fashionId = partnerFashion(player);
    return { partner: { ownerId: player.userId, info: partnerOf(player), fashionId, user: {} } };
  }
}

/** A role that nobody plays: an opponent of the arena, a defender of a city. Some player's client runs it. */
export class RobotActor extends Actor {
  constructor(
    objId: number,
    at: Point,
    readonly user: MessageInit<pb.SceneUserInfo> & { userId: number; name: string },
    properties: ReadonlyMap<number, number>,
    controller: Player,
  ) {
    super(objId, SceneObjType.USER, at, controller);
    this.teamId = user.userId;
    this.properties = properties;
    this.hp = this.maxHp;
  }

  override levelOf(skillId: number): number {
    return (this.user.skills as ReadonlyMap<number, number>).get(skillId) ?? 0;
  }

  protected override get details(): MessageInit<pb.SceneObjInfo> {
    return { user: { ...this.user, isRobot: true } };
  }
}

/** For whom monsters are meant that grow with their foes. */
export interface Match {
  /** Combat power of a player who finds them as strong as others of their kind are at their own level. */
  power: number;
  /** As many as it takes to fell them as fast. */
  players?: number;
}
/** Properties that make somebody strong. */
export const strengths: readonly number[] = [
  propId.health,
  propId.attackLow,
  propId.attackHigh,
  propId.defenceLow,
  propId.defenceHigh,
];

function propertiesOf({ level, properties }: Row<'monsters'>, match: Match | null): Map<number, number> {
  const own = new Map(Object.entries(properties!).map(([id, amount]) => [Number(id), amount]));
  if (!match) return own;
  const share = match.power / combatOf(powerAt(level!, 1));
  for (const id of strengths) own.set(id, Math.round((own.get(id) ?? 0) * share));
  own.set(propId.health, own.get(propId.health)! * (match.players ?? 1));
  return own;
}

export class MonsterActor extends Actor {
  /** Who hurt it last; it goes for him until one of them falls. */
  target: Actor | null = null;
  nextActionAtMs = 0;
  /** The skill that it can't stop yet. */
  channel: { skillId: number; endsAtMs: number } | null = null;
  diedAtMs = 0;
  /** Damage by user, for rankings. */
  readonly hurtBy = new Map<number, number>();

  constructor(
    objId: number,
    readonly home: Point,
    readonly row: Row<'monsters'>,
    readonly respawnMs: number,
    match: Match | null = null,
  ) {
    super(objId, SceneObjType.MONSTER, home, null);
    this.properties = propertiesOf(row, match);
    this.hp = this.maxHp;
  }

  override levelOf(skillId: number): number {
    return this.row.skillIds!.includes(skillId) ? 1 : 0;
  }

  protected override get details(): MessageInit<pb.SceneObjInfo> {
    return { monster: { idx: this.row.idx! } };
  }
}
