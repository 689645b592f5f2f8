/*
 * Puts one skill table row behind a pooled object, with a level and some facts about its fighter
 * beside it. `create` sets the row before the level, because the level setter builds its lookup
 * key from the row's id. Most getters read straight through to the row, some with a default for an
 * empty or zero column, while the cooldown comes from a second row that belongs to the level. Once
 * `recover` has handed the object back, its former holder must let go of it.
 */
import { Data } from '#data';
import { gameGlobal } from '../../shell/gameGlobal';
import { ObjectPool } from '../../shell/ObjectPool';

/** Where the pause between two uses is not told. */
const defaultCooldownMs = 1000;
const defaultActionMs = 100;
const defaultHitTimes: readonly number[] = [233, 234, 400];
const defaultHitRates: readonly number[] = [10_000, 10_000, 10_000];
/** Passive skills take effect by themselves. */
const passiveLaunchTypes = [2, 3];

/** One skill of one fighter, over the skill's row. Fighters borrow it from a pool. */
export class SkillData {
  static create(skillId: number, level = 1, islock = true): SkillData {
    const skill = ObjectPool.get(SkillData);
    // An id that the table lacks gets a row made from the id alone, so the getters still have
    // something to read.
    skill.config = Data.getSkill(skillId) ?? new Data.Skill([skillId]);
    skill.level = level;
    skill.islock = islock;
    return skill;
  }

  config!: Data.Skill;
  islock = true;
  lastAttackTime = 0;
  martialId = -1;
  martialPos = -1;
  weaponPos = 0;
  heroId = 0;
  heroQuality = 0;
  heroPos = 0;
  exConstDamage = 0;

  readonly damage = -10_000;
  readonly isLinkSkill = false;
  // The server decides these; the client's battle reads them all the same.
  readonly combat = 0;
  readonly firstCD = 0;
  readonly pushDistance = 0;
  readonly casterPositionType = 0;
  readonly flyEffect = 0;
  readonly groundEffect = 0;
  readonly selfBoom = 0;
  readonly directDamageScale = 0;
  readonly casterEffectDelay = 0;
  readonly flyEffectDelay = 0;
  readonly groundEffectDelay = 0;
  readonly casterSound = 0;
  readonly targetSound = 0;

  private currentLevel = 1;
  /**
   * Looked up only when the level is set, so giving `config` another row without setting the level
   * again would leave the old skill's cooldown here.
   */
  private levelRow: Data.SkillLv | null = null;

  /** Back to the pool. */
  recover(): void {
    ObjectPool.put(this);
  }

  reset(): void {
    this.config = undefined!;
    this.levelRow = null;
    // Written past the setter, which would read the id of the row that has just been dropped.
    this.currentLevel = 1;
    this.islock = true;
    this.lastAttackTime = 0;
    this.martialId = this.martialPos = -1;
    this.weaponPos = this.heroId = this.heroQuality = this.heroPos = this.exConstDamage = 0;
  }

  get level(): number {
    return this.currentLevel;
  }
  set level(level: number) {
    this.currentLevel = level;
    // The key is the id followed by the level in at least three digits: skill 1201 at level 7 asks
    // for "1201007".
    this.levelRow = Data.getSkillLv(`${this.id}${String(level).padStart(3, '0')}`);
  }

  get id(): number {
    return this.config.idx;
  }
  get idx(): number {
    return this.config.idx;
  }
  /** Skills of a weapon have consecutive ids. */
  get index(): number {
    // Counts from 0 within each run of five: 1201 gives 0 and 1203 gives 2, while a multiple of
    // five gives -1.
    return (this.config.idx % 5) - 1;
  }
  /** The weapon in the player's hand. */
  get weaponId(): number {
    // Read from the player's own role, whichever fighter holds the skill.
    return gameGlobal.manager.player.me.major.weaponId ?? 0;
  }

  /** Milliseconds between two uses. */
  get cd(): number {
    // Only a missing level row brings the default; a cooldown of 0 in the row stands.
    return this.levelRow ? this.levelRow.cd : defaultCooldownMs;
  }
  /** How long the fighter is busy with it, in ms. */
  get actionTime(): number {
    // Here, unlike in `cd`, a 0 counts as not told and becomes 100.
    return this.config.globalCd || defaultActionMs;
  }
  get hitTime(): readonly number[] {
    // An empty list falls back too. The default is one array shared by all skills, so callers must
    // not change it.
    return this.config.hitTime?.length ? this.config.hitTime : defaultHitTimes;
  }
  get hitRate(): readonly number[] {
    return this.config.hitRate?.length ? this.config.hitRate : defaultHitRates;
  }
  get maxLinkNum(): number {
    return this.config.maxLinkNum || 3;
  }
  get rangeType(): number {
    return this.config.rangeType || 0;
  }
  get skillType(): number {
    return this.config.skillType || 0;
  }
  get skillClashType(): number {
    return this.config.skillClashType || 0;
  }
  get targetCondition(): number {
    return this.config.targetCondition || 0;
  }
  get energyValue(): number {
    return this.config.energyValue || 0;
  }
  get launchType(): number {
    return this.config.launchType || 0;
  }

  get isCommonSkill(): boolean {
    return this.skillType === 0;
  }
  get isPassive(): boolean {
    return passiveLaunchTypes.includes(this.launchType);
  }
  get isContinue(): boolean {
    return this.config.isContinue > 0;
  }
  get continueInterrupt(): boolean {
    return this.config.continueInterrupt > 0;
  }
  /** Number of strokes times the ms of each. */
  get continuePeriod(): number {
    // [3, 200] gives 600; a missing column or a missing second number gives 0.
    const [strokes = 0, strokeMs = 0] = this.config.continuePeriod ?? [];
    return strokes * strokeMs;
  }

  get type(): number {
    return this.config.type;
  }
  get priority(): number {
    return this.config.priority;
  }
  /** Cells. */
  get attackDistance(): number {
    return this.config.attackDistance;
  }
  get targetType(): number {
    return this.config.targetType;
  }
  get effectRadius(): number[] {
    return this.config.effectRadius;
  }
  get aoeMax(): number {
    return this.config.aoeMax;
  }
  get motion(): string {
    return this.config.motion;
  }
  get casterEffect(): Data.PropInfo[] {
    return this.config.casterEffect;
  }
  get targetEffect(): number[] {
    return this.config.targetEffect;
  }
  get uiEffect(): number {
    return this.config.uiEffect;
  }
  get thumpTime(): number {
    return this.config.thumpTime;
  }
  get vibrateTime(): number[] {
    return this.config.vibrateTime;
  }
  get nextSkillId(): number {
    return this.config.nextSkillId;
  }
  get effect(): unknown {
    return this.config.effect;
  }
  get special(): unknown {
    return this.config.special;
  }
  get buffID(): unknown {
    return this.config.buffID;
  }
}
