import { Data } from '#data';
import { formatText, timers } from '#engine';
import type { pb } from '#pb';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { queueMessage } from '../../shell/messages';
import { colorSpan } from '../../shell/text/html';
import { ConditionEval, type Requirement } from './ConditionEval';
import { ConditionValue, type SubConditions } from './ConditionValue';
import { createClientConditions, serverDayConditions } from './clientConditions';
import { LazyCondition } from './LazyCondition';
import { SubTypeCondition } from './SubTypeCondition';

export type Requirements = Requirement | readonly Requirement[] | null | undefined;

/** All conditions wait for the changes of one moment before they are announced. */
const announceFrames = 2;
const opensThen = '后开启';

/** Knows how far the player has come, and whether that is enough for what the game asks. */
export class ConditionManager {
  private readonly conditions = new Map<number, ConditionValue>();
  /** By condition and sub-type; null until the tables are there. */
  private subTypes: Map<string, Data.ConditionSubType> | null = null;
  private readonly subTyped = new Set<number>();

  constructor() {
    for (const condition of createClientConditions()) this.conditions.set(condition.idx, condition);
    eventBus.on(GameEvent.ZERO_TIME_REFRESH, this, () =>
      this.updateConditionByClient(...serverDayConditions),
    );
  }

  getCondition(id: number): ConditionValue | undefined {
    const known = this.conditions.get(id);
    if (known || !Data.getConditionDesc(id)) return known;
    this.indexSubTypes();
    const condition = this.subTyped.has(id) ? new SubTypeCondition(id) : new ConditionValue(id);
    this.conditions.set(id, condition);
    return condition;
  }

  getConditionSubTypeConfig(conditionId: number, subType: number): Data.ConditionSubType | undefined {
    this.indexSubTypes();
    return this.subTypes?.get(`${conditionId}_${subType}`);
  }

  // ---------------------------------------------------------------- changes

  updateConditionByServer({ monolayers, bilayers }: Pick<pb.ConditionNtf, 'monolayers' | 'bilayers'>): void {
    for (const [id, value] of monolayers) {
      const condition = this.conditions.get(id);
      if (condition) condition.setValue(value);
      else this.conditions.set(id, new ConditionValue(id, value));
    }
    for (const [id, record] of bilayers) {
      const condition = this.conditions.get(id);
      if (condition instanceof SubTypeCondition) condition.updateConditionSub(record);
      // Until now nobody knew that it has sub-types. What the client works out itself stays.
      else if (!condition || condition.constructor === ConditionValue)
        this.conditions.set(id, new SubTypeCondition(id, record));
    }
    this.updateConditionByClient();
  }

  /** What the conditions are worked out from has changed. */
  updateConditionByClient(...ids: number[]): void {
    for (const id of ids) invalidate(this.conditions.get(id));
    this.announce([ids]);
  }

  forceUpdateConditionByClient(): void {
    for (const condition of this.conditions.values()) invalidate(condition);
    this.announce();
  }

  /** The event carries the ids of the first call; whoever hears it looks at everything again. */
  private announce(payload?: [ids: number[]]): void {
    if (timers.has(this, this.raiseChange)) return;
    timers.frameOnce(announceFrames, this, this.raiseChange, payload);
  }

  private raiseChange(ids?: number[]): void {
    eventBus.event(GameEvent.CONDITION_CHANGED, ids && [ids]);
  }

  // ---------------------------------------------------------------- questions

  /** Whether all are met; with `tips` the player hears what is missing. */
  checkIsEnough(requirements: Requirements, tips = false): boolean {
    const unmet = toList(requirements).find((requirement) => !isMet(requirement));
    if (unmet && tips) tellMissing([unmet]);
    return !unmet;
  }

  /** Whether at least one of the list is met. */
  checkOneIsEnough(requirements: Requirements, tips = false): boolean {
    if (!isList(requirements)) return this.checkIsEnough(requirements, tips);
    if (requirements.some(isMet)) return true;
    if (tips && requirements.length) tellMissing(requirements);
    return false;
  }

  checkStrIsEnough(id: number, needed: number, subs?: SubConditions): boolean {
    const evaluator = ConditionEval.create();
    evaluator.initData(id, needed, subs);
    return evaluator.isCompleted();
  }

  /** Of a list: the first that is missing, or the last one. */
  async getDesc(requirements: Requirements, suffix = true): Promise<string> {
    const list = toList(requirements);
    const shown = list.find((requirement) => !isMet(requirement)) ?? list.at(-1);
    if (!shown) return '';
    return (await describe(shown)) + (suffix ? opensThen : '');
  }

  /** Of a list of which one is enough: those before the first that is met. */
  async getDescByOne(requirements: Requirements): Promise<string> {
    if (!isList(requirements)) return this.getDesc(requirements);
    const met = requirements.findIndex(isMet);
    return describeAny(met < 0 ? requirements : requirements.slice(0, met));
  }

  /** As rich text, with what the player has now. */
  async getDescEx(
    requirement: Requirement,
    doneColor = '#00ff24',
    undoneColor = '#ff0000',
    withCurrent = true,
  ): Promise<string> {
    const evaluator = evaluate(requirement);
    const { condition } = evaluator;
    if (!condition?.config) return '';
    const current = colorSpan(
      condition.getDescByCurrent(),
      evaluator.isCompleted() ? doneColor : undoneColor,
    );
    const params = await evaluator.getConditionParams();
    const text = formatText(
      condition.desc,
      params.map((param) => colorSpan(param, doneColor)),
    );
    return withCurrent ? `${text}&nbsp;&nbsp;(当前：${current})` : text;
  }

  /** Conditions are asked for before the game is entered, but never before the tables are there. */
  private indexSubTypes(): void {
    if (this.subTypes || !Data.conditionSubTypes) return;
    this.subTypes = new Map();
    for (const id in Data.conditionSubTypes) {
      const row = Data.getConditionSubType(id);
      if (!row) continue;
      this.subTypes.set(`${row.conditionId}_${row.subType}`, row);
      this.subTyped.add(row.conditionId);
    }
  }
}

function invalidate(condition: ConditionValue | undefined): void {
  if (condition instanceof LazyCondition) condition.invalided = true;
}

function isList(requirements: Requirements): requirements is readonly Requirement[] {
  return Array.isArray(requirements);
}

function toList(requirements: Requirements): readonly Requirement[] {
  if (isList(requirements)) return requirements;
  return requirements ? [requirements] : [];
}

/** Read what you need from it at once: everybody shares it. */
function evaluate(requirement: Requirement): ConditionEval {
  const evaluator = ConditionEval.create();
  evaluator.parser(requirement);
  return evaluator;
}

function isMet(requirement: Requirement): boolean {
  return evaluate(requirement).isCompleted();
}

function describe(requirement: Requirement): Promise<string> {
  return evaluate(requirement).getConditionDesc();
}

async function describeAny(requirements: readonly Requirement[]): Promise<string> {
  if (!requirements.length) return '';
  return (await Promise.all(requirements.map(describe))).join('或') + opensThen;
}

function tellMissing(requirements: readonly Requirement[]): void {
  describeAny(requirements).then(queueMessage, () => {}); // the failed request has said so
}
