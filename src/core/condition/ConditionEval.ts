import type { Data } from '#data';
import type { pb } from '#pb';
import { conditionKind } from '../../shell/constants/conditionKind';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';

/** Amounts by sub-type of a condition. */
type SubConditions = Record<string, number>;
/** The forms in which tables and messages write a requirement. */
export type Requirement = Data.Condition | Data.ProbItem | Data.PropInfo | pb.PropInfo | pb.Condition;

const taskCondition = 32;

/**
 * Evaluates one requirement at a time: there is a single instance, so read what you need right after you
 * have told it the requirement.
 */
export class ConditionEval {
  private static readonly instance = new ConditionEval();

  static create(): ConditionEval {
    return ConditionEval.instance;
  }

  idx = 0;
  private needed = 0;
  private subs: SubConditions = {};

  parser(requirement: Requirement): void {
    if ('key' in requirement) {
      const subs = 'subs' in requirement ? requirement.subs : {};
      this.initData(requirement.key, Number(requirement.value), subs);
    } else if ('k' in requirement) this.initData(requirement.k, requirement.v);
    else this.initData(requirement.id, requirement.count);
  }

  initData(id: number, value: number, subs: SubConditions = {}): void {
    this.idx = id;
    this.subs = subs;
    // Some of each of several items: without a number of its own it needs all of them.
    const needsAll = id === conditionKind.owned && value === 0;
    this.needed = needsAll ? Object.values(subs).reduce((sum, amount) => sum + amount, 0) : value;
  }

  /** The condition manager's object for the id, if it knows one. */
  get condition() {
    return gameGlobal.manager.condition.getCondition(this.idx);
  }

  get currentValue(): number {
    return this.condition?.isReach ? Number(this.isCompleted()) : this.getValue();
  }
  get targetValue(): number {
    return this.condition?.isReach ? 1 : this.needed;
  }
  isCompleted(): boolean {
    return this.condition?.check(this.needed, this.subs) === true;
  }
  getValue(): number {
    return this.condition?.getValue(this.subs) ?? 0;
  }

  async getConditionParams(): Promise<string[]> {
    return this.condition?.getDescParams(this.needed, this.subs) ?? [];
  }
  async getConditionDesc(): Promise<string> {
    return this.condition?.getDesc(this.needed, this.subs) ?? '';
  }

  /** What has been reached, with its unit; a state such as "已激活" stands for itself. */
  getProgressDesc(withUnit = true): string {
    const { condition } = this;
    if (!condition) return '';
    if (this.isCompleted()) return '已完成';
    const { stateDesc } = condition;
    if (withUnit && !stateDesc) return '';
    if (stateDesc.length > 1) return stateDesc;
    return `${this.currentValue}${withUnit ? stateDesc : ''}`;
  }

  /** The description, and how far the player has come: by the condition, or by a value of the caller's. */
  async getConditionDescWidthProgress(shownValue = 0, useShownValue = false): Promise<string> {
    const { condition } = this;
    if (!condition) return '';
    const progress = this.describeProgress(condition.stateDesc, useShownValue ? shownValue : null);
    return `${await this.getConditionDesc()}  ${progress}`;
  }

  isTaskCondition(): boolean {
    return this.idx === taskCondition;
  }

  linkTo(): void {
    const { condition } = this;
    if (condition) gameGlobal.manager.link.doLinkTo(condition.linkTo);
  }

  get desc(): string {
    return this.condition?.desc ?? '';
  }

  private describeProgress(stateDesc: string, shownValue: number | null): string {
    if (stateDesc.length > 1) return this.isCompleted() ? '(已完成)' : stateDesc;
    const reached = shownValue ?? formatBigNumber(Math.min(this.currentValue, this.targetValue));
    return `(${reached}/${formatBigNumber(this.targetValue)})`;
  }
}
