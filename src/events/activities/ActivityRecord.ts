import type { pb } from '#pb';
import { tellWhyNot } from '../../core/activity/ActivityModel';
import { RewardState } from '../../core/activity/RewardState';
import type { KeyValue } from '../../shell/records';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_SECOND } from '../../shell/time/units';

/** How far the player has come in an activity that the server has set up. */
export class ActivityRecord {
  count = 0;
  /** What was recharged, or the score. */
  total = 0;
  /** Seconds, as all times here. */
  createTime = 0;
  lastTime = 0;
  /** One entry for each step that was bought, drawn or claimed. */
  lists: pb.ActivityStep[] = [];
  /** Steps and the states of their rewards (`RewardState`), by ascending step. */
  props: KeyValue[] = [];
  extendsData: Record<string, unknown> = {};
  derivatives: Record<number, number> = {};

  /** Whoever holds the record sees the change. */
  update(progress: pb.ActivityProgress): void {
    this.count = progress.count;
    this.total = progress.total;
    this.createTime = progress.createTime;
    this.lastTime = progress.lastTime;
    this.lists = progress.lists;
    this.props = [...progress.props].sort((one, other) => one.key - other.key);
    this.extendsData = parseExtends(progress.extends);
    this.derivatives = Object.fromEntries(progress.derivatives);
  }

  /** With `show` the player hears why he cannot have it. */
  checkCanRedeemByIndex(step: number, show = true): boolean {
    const state = this.props.find(({ key }) => key === step)?.value ?? RewardState.UNACHIEVED;
    if (show) tellWhyNot(state);
    return state === RewardState.REDEEMABLE;
  }

  getProp(position: number): KeyValue | undefined {
    return this.props[position];
  }

  setProp(position: number, value: number): void {
    const prop = this.props[position];
    if (prop) prop.value = value;
  }

  getTypeAwardStatus(type: number, index: number): number {
    return this.wasTakenSince(0, type, index) ? RewardState.REDEEMED : RewardState.UNACHIEVED;
  }

  /** With `daily` only what was taken today counts. */
  getCurreTypeAwardStatus(type: number, index: number, daily = true): number {
    const since = daily ? TimeUtil.getDayStartTime() / MS_PER_SECOND : 0;
    return this.wasTakenSince(since, type, index) ? RewardState.REDEEMED : RewardState.UNACHIEVED;
  }

  private wasTakenSince(since: number, type: number, index: number): boolean {
    return this.lists.some(
      (step) => step.type === type && step.index === index && step.createTime > 0 && step.createTime >= since,
    );
  }
}

/** What operators have typed may be damaged. */
function parseExtends(text: string): Record<string, unknown> {
  if (!text) return {};
  try {
    return JSON.parse(text) ?? {};
  } catch (error) {
    console.error('The record of an activity is damaged', error);
    return {};
  }
}
