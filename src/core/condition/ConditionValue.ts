import { Data } from '#data';
import { formatText } from '#engine';
import { qualityColors } from '../../shell/constants/colors';
import { gameGlobal } from '../../shell/gameGlobal';

/** Amounts by sub-key; what the keys mean is up to each condition. */
export type SubConditions = Readonly<Record<string, number>>;

/** Template that stands for the name of a quality. */
const qualityTemplate = '品质';
/** Its text says everything by itself. */
const firstRechargeCondition = 261;

/** How far the player has come in one respect. There is one object for each condition id. */
export class ConditionValue {
  private row: Data.ConditionDesc | null = null;

  constructor(
    readonly idx: number,
    protected value = 0,
  ) {}

  check(needed: number, subs?: SubConditions): boolean {
    return this.getValue(subs) >= needed;
  }

  setValue(value: number | boolean): void {
    this.value = Number(value) || 0;
  }

  getValue(_subs?: SubConditions): number {
    return this.value;
  }

  // ---------------------------------------------------------------- texts

  async getDesc(needed: number, subs?: SubConditions): Promise<string> {
    return formatText(this.desc, await this.getDescParams(needed, subs));
  }

  async getDescParams(needed: number, subs: SubConditions = {}): Promise<string[]> {
    const subTexts = Object.entries(subs).map(([key, value]) => this.getSubParam(Number(key), value));
    return [await this.params2String(needed), ...subTexts];
  }

  async params2String(value: number): Promise<string> {
    return this.idx === firstRechargeCondition ? '' : String(value);
  }

  getSubParam(subKey: number, value: number): string {
    const { subName = '' } = this.getSubData(subKey) ?? {};
    return subName === qualityTemplate ? (qualityColors[value]?.cnName ?? '') : formatText(subName, [value]);
  }

  getDescByCurrent(): string {
    return String(this.getValue());
  }

  protected getSubData(subKey: number): Data.ConditionSubType | undefined {
    return gameGlobal.manager.condition.getConditionSubTypeConfig(this.idx, subKey);
  }

  // ---------------------------------------------------------------- its row

  get config(): Data.ConditionDesc | null {
    this.row ??= Data.getConditionDesc(this.idx);
    return this.row;
  }
  get desc(): string {
    return this.config?.desc ?? '';
  }
  /** A unit, or a text that tells the state. */
  get stateDesc(): string {
    return this.config?.stateDesc ?? '';
  }
  get linkTo(): number[] {
    return this.config?.linkTo ?? [];
  }
  /** Only met or not: its progress shows as 0 or 1. */
  get isReach(): boolean {
    return this.config?.isReach === 1;
  }
}
