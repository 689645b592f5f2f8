import { gameConf } from '#data';
import { PER_MILLE } from '../../shell/constants/propDefs';
import { propId } from '../../shell/constants/propId';
import { removeFrom } from '../../shell/lists';
import type { SkillData } from './SkillData';

/** Amounts by property id: the server's map, or a plain record such as the tables hold. */
export type PropertyValues = ReadonlyMap<number, bigint | number> | Readonly<Record<number, number>>;

/** The numbers of anybody who fights. */
export class FighterData {
  name = '';
  job = 1;
  level = 1;
  hp = 1;
  mp = 0;
  shield = 0;
  energy = 0;
  attackType = 1;
  /** Distances are in cells. */
  attackDistance = 1;
  followDistance = 0;
  seeDistance: number | undefined;
  attackSpeedBase = 0;
  thorn = 0;
  beThorn = 0;
  disThorn = 0;

  readonly props: Record<number, number> = {};
  readonly skills: SkillData[] = [];

  // Worked out from the properties at each of their changes.
  maxHp = 0;
  maxMp = 0;
  /** 360,000 divided by it are the ms that a cell takes. */
  speed = 0;
  damageIncrease = 0;
  damageDecrease = 0;
  attackSpeed = 1;

  // The server strikes the blows: the client knows none of these.
  readonly attack: number = 0;
  readonly defence: number = 0;
  readonly magicAttack: number = 0;
  readonly magicDefence: number = 0;
  readonly hit: number = 0;
  readonly dodge: number = 0;
  readonly critical: number = 0;
  readonly disCritical: number = 0;
  readonly beNumPro: number = 0;
  readonly disBeNumbPro: number = 0;

  private readonly buffProps: Record<number, number> = {};
  private knownCombat = 0;

  /** 0 until it is known. */
  get combat(): number {
    return this.knownCombat;
  }
  set combat(combat: number) {
    this.knownCombat = combat;
  }

  /** What the server sends tells the combat value too. */
  updateProps(values: PropertyValues): void {
    this.copyProps(values);
    if (values instanceof Map) this.combat = this.props[propId.power] ?? 0;
    this.deriveValues();
  }

  setBuffProp(id: number, value: number): void {
    this.buffProps[id] = value;
    this.deriveValues();
  }

  getBuffProp(id: number): number {
    return this.buffProps[id] ?? 0;
  }

  /** The five ids after a property's own hold its base, a rate, an addition, a further rate and a scale. */
  calcProp(id: number): number {
    const { props } = this;
    const base = props[id + 1] || props[id] || 0;
    const rate = 1 + (props[id + 2] ?? 0) / PER_MILLE;
    const addition = (props[id + 3] ?? 0) + this.getBuffProp(id);
    const furtherRate = 1 + (props[id + 4] ?? 0) / PER_MILLE;
    const scale = props[id + 5] ?? 0;
    const value = (base * rate + addition) * furtherRate;
    return Math.floor(scale < 1 ? value : (value * scale) / PER_MILLE);
  }

  clearSkills(): void {
    for (const skill of this.skills) skill.recover();
    this.skills.length = 0;
  }

  deleteSkill(id: number): void {
    const skill = this.skills.find((each) => each.id === id);
    if (!skill) return;
    removeFrom(this.skills, skill);
    skill.recover();
  }

  reset(): void {
    this.clearSkills();
  }

  protected copyProps(values: PropertyValues): void {
    const entries = values instanceof Map ? values : Object.entries(values);
    for (const [id, value] of entries) this.props[Number(id)] = Number(value);
  }

  protected deriveValues(): void {
    const { props } = this;
    this.maxHp = this.calcProp(propId.health);
    this.maxMp = this.calcProp(propId.mana);
    this.speed = props[propId.speed] || Number(gameConf.initwalk);
    this.damageIncrease = props[propId.damageIncrease] ?? 0;
    this.damageDecrease = props[propId.damageReduction] ?? 0;
    this.attackSpeed = (props[propId.attackSpeed] ?? 0) | 1;
  }
}
