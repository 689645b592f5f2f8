export { ActorType } from '../scene/actor/ActorType';

export const ActorState = {
  IDLE: 0,
  APPROACH: 1,
  FIGHT: 2,
  FOLLOW: 3,
  PICK_UP: 6,
  DYING: 9,
  HURT: 10,
} as const;

export const BattleCmdType = {
  ADD_ACTOR: 0,
  MOVE_OR_STOP: 1,
  ATTACK: 2,
  ON_HIT: 3,
  REMOVE_ACTOR: 4,
  ADD_BUFF: 5,
  BUFF_HURT: 6,
  DEL_BUFF: 7,
  JUMP: 8,
} as const;

export const AddActorKind = {
  MONSTER: 0,
  MAIN_ROLE: 1,
  OWN_HERO: 2,
  ROLE: 3,
  OTHER_HERO: 4,
  NPC: 7,
  PARTNER: 8,
  DIVIDED: 10,
} as const;

/** What the server puts into a scene. */
export const SceneObjType = {
  USER: 1,
  HERO: 2,
  MONSTER: 3,
  PARTNER: 5,
  NPC: 6,
  BUILDING: 7,
  DROP: 8,
  DIVIDED: 9,
} as const;

/** Sides of a battle, to be combined. */
export const TeamMask = {
  /** The main role and everybody on its side. */
  OWN: 1,
  ENEMY: 2,
  /** Both fighting sides. */
  FIGHTERS: 3,
  NPC: 4,
  MY_DIVIDED: 8,
  OTHER_DIVIDED: 16,
  ALL: 31,
} as const;

export const FightType = {
  CELLAR_COPY: 6,
  ARENA: 14,
  PERSONAL_BOSS: 16,
  MULTI_BOSS: 17,
  GUILD_FIGHT: 20,
  GUILD_BIG_BOSS: 22,
  TORTOISE_RACE: 23,
  GUILD_ABSORB: 26,
  ESCORT: 29,
  CITY_WAR: 31,
  MINE_FIGHT: 32,
  COPY_TRAVEL: 34,
  /** Main city and open field. */
  WORLD: 38,
  MULTI_COPY: 40,
  RESOURCE_COPY: 41,
  LOST_TOWER: 42,
} as const;

/** `type` of a scene's row. */
export const SceneType = {
  PEACEFUL_FIELD: 141,
  MAIN_CITY: 151,
  LOST_TOWER: 152,
  BOSS: 153,
  RACE: 154,
  FIELD: 161,
  /** A field whose dead bosses leave a tombstone. */
  BOSS_FIELD: 162,
  ARENA: 163,
  /** In these two, and where treasure is hunted, foes nearby are listed. */
  GUILD_BEAST: 164,
  GUILD_ABSORB: 165,
  GUARDED_FIELD: 167,
  GUILD_FIGHT: 170,
  CITY_WAR: 171,
  MULTI_COPY: 172,
  EXP_COPY: 174,
  GOLD_COPY: 175,
  RESOURCE_COPY: 176,
} as const;

/** What single scenes can switch off. */
export const SceneFunction = {
  HEAL: 1,
  RANDOM_JUMP: 2,
  TASKS: 3,
  MINI_MAP: 4,
  AUTO_FIGHT: 5,
  RETURN: 6,
  /** Switched off, one does not get back there from the next scene. */
  COME_BACK: 7,
  /** Switched off, the world map takes the place of the mini map. */
  LOCAL_MAP: 8,
  GOALS: 9,
  CLONE_SKILL: 10,
} as const;

/** `skillType` of a skill's row. */
export const SkillType = { COMMON: 0, ACTIVE: 1, GOD_BEAST: 3, DIVIDED: 6 } as const;

/** The sword of a role, without a spirit and with one. */
export const Blade = { PLAIN: 1001, AIR: 1002 } as const;

/** Rates come in parts of it. */
export const WHOLE = 10_000;

export const BuildingType = { SAFE_ZONE: 103, EFFECT_ZONE: 104 } as const;

/** An actor's after-images: always there, or never. */
export const AfterImageState = { ALWAYS_ON: 1, ALWAYS_OFF: -1 } as const;

/** Whom a skill picks: `targetType` of its row. */
export const TargetType = {
  LOCKED: 0,
  SELF: 1,
  WEAKEST_ALLY: 2,
  AROUND_TARGET: 3,
  AROUND_CASTER: 4,
  ALLIES_AROUND: 5,
} as const;
