/*
 * Takes over a server record of an activity and answers whether it is open, what its lists hold
 * and which rewards wait. `decodeData` has to run first: until then the lists give their fallbacks
 * and the period counts as endless. Plain values are copied at once, whereas JSON texts are kept
 * as they came and parsed by the getters at each call. The states of rewards are not kept here;
 * callers hand them in each time.
 */
import { formatText } from '#engine';
import type { pb } from '#pb';
import { gameGlobal } from '../../shell/gameGlobal';
import {
  queueMessage,
  TEXT_ACTIVITY_ENDED,
  TEXT_ACTIVITY_NOT_STARTED,
  TEXT_CLAIM_CONDITION_UNMET,
  TEXT_REWARD_CLAIMED,
} from '../../shell/messages';
import type { KeyValue } from '../../shell/records';
import { serverSeconds } from '../../shell/time/serverTime';
import { RewardState } from './RewardState';

/** State of each reward of an activity, by its index. */
export type RewardStates = Readonly<Record<number, number>> | null | undefined;
/** Where the activity's button stands; anything else counts as 0. */
const buttonTypes = [0, 1, 2, 3];

/** Fields of the record that hold JSON texts, decoded when somebody asks. */
const jsonFields = [
  'itemIcon',
  'bigItems',
  'bigItems2',
  'items',
  'items2',
  'items3',
  'items4',
  'items5',
  'items6',
  'items7',
  'exValues',
  'exValues2',
  'exValues3',
  'exValues4',
  'exValues5',
  'exValues6',
  'exValues7',
  'exValues8',
  'exValues9',
  'exData',
  'exDescs',
] as const;
/**
 * Drawn from the list above, so a new name there is stored by `decodeData` at once, but its getter
 * has to be added by hand.
 */
type JsonField = (typeof jsonFields)[number];

/**
 * The shape is merely assumed, since nothing checks the parsed text against it; `decodeData`
 * therefore tests `isPop` and `btnShowType` itself.
 */
interface ExtraData {
  customId?: number;
  isPop?: boolean;
  btnShowType?: number;
}

/** An activity that the operators have set up on the server. */
export class ActivityModel {
  uiType = 0;
  title = '';
  mainDesc = '';
  icon = '';
  banner = '';
  bannerInner = '';
  help = '';
  tips = '';
  imageTitle = '';
  timeType = 0;
  /** Seconds of server time; both 0 for an activity that never ends. */
  startTime = 0;
  endTime = 0;
  timeValues: number[] = [];
  order = 0;
  joinConditions: pb.Condition[] = [];
  dynamicValues: string[] = [];
  showUI = 0;
  templateId = 0;

  customId = 0;
  isPop = false;
  btnShowType = 0;
  /** Red point of the activity. */
  badge = false;

  /**
   * Replaced as a whole by each decoding. The getters look it up when they are called, so they
   * never need to be made again.
   */
  private json: Partial<Record<JsonField, string>> = {};

  constructor(
    readonly activityId: number,
    public activityType: number,
  ) {}

  /**
   * Can be repeated with a newer record, which then replaces the type given to the constructor,
   * too. Arrays are taken over by reference, so the model shares them with the record. `badge`
   * keeps its value.
   */
  decodeData(record: pb.AiActivityConf): void {
    this.activityType = record.type;
    this.uiType = record.uiType;
    this.title = record.title;
    this.mainDesc = record.desc;
    this.icon = record.icon;
    this.banner = record.banner;
    this.bannerInner = record.bannerInner;
    this.help = record.help;
    this.tips = record.tips;
    this.imageTitle = record.imageTitle;
    this.timeType = record.timeType;
    this.startTime = record.startTime;
    this.endTime = record.endTime;
    this.timeValues = record.timeValues;
    this.order = record.order;
    this.joinConditions = record.joinConditions;
    this.dynamicValues = record.dynamicValues;
    // Whatever is not a number becomes 0 instead of NaN.
    this.showUI = Number(record.showUI) || 0;
    this.templateId = record.templateId;
    // Has to come before `getExData` below, which would otherwise read the texts of the previous
    // record.
    this.json = Object.fromEntries(jsonFields.map((field) => [field, record[field]]));

    const { customId, isPop, btnShowType } = this.getExData<ExtraData>({});
    this.customId = customId ?? 0;
    // Nothing but a real `true` counts; 1 or the text "true" gives false.
    this.isPop = isPop === true;
    this.btnShowType = this.getBtnShowType(btnShowType);
  }

  /**
   * The comparison is strict: 2 stays 2, but the text "2" gives 0, as do 7 and a missing value.
   */
  getBtnShowType(value: unknown): number {
    return buttonTypes.includes(value as number) ? (value as number) : 0;
  }

  /**
   * Sets the point in the manager as well as here, so that both agree; without an argument it is
   * switched off.
   */
  resetBadge(on = false): void {
    gameGlobal.manager.aiActivity.setActivityBadge(this.activityId, on);
    this.badge = on;
  }

  /** The description with the server's present values in it. */
  getBannerDesc(): string {
    // The text `还剩{0}份` with the values `['3']` gives `还剩3份`.
    return formatText(this.mainDesc, this.dynamicValues);
  }

  // ---------------------------------------------------------------- lists and values

  getItems = this.reader('items');
  /**
   * Like its neighbours a function tied to this model, which can be handed on by itself. Each call
   * parses the text anew, so a caller may change a parsed list without spoiling it for others; the
   * fallback is the caller's own object.
   */
  getItems2 = this.reader('items2');
  getItems3 = this.reader('items3');
  getItems4 = this.reader('items4');
  getItems5 = this.reader('items5');
  getItems6 = this.reader('items6');
  getItems7 = this.reader('items7');
  getBigItems = this.reader('bigItems');
  getBigItems2 = this.reader('bigItems2');
  getItemIcon = this.reader('itemIcon');
  getExValues = this.reader('exValues');
  getExValues2 = this.reader('exValues2');
  getExValues3 = this.reader('exValues3');
  getExValues4 = this.reader('exValues4');
  getExValues5 = this.reader('exValues5');
  getExValues6 = this.reader('exValues6');
  getExValues7 = this.reader('exValues7');
  getExValues8 = this.reader('exValues8');
  getExValues9 = this.reader('exValues9');
  getExData = this.reader('exData');
  getExDescs = this.reader('exDescs');

  /** What operators have typed may be damaged: it then counts as empty and spoils nothing else. */
  private reader(field: JsonField) {
    // `Value` is the caller's promise about the content, inferred from the fallback, and is not
    // checked.
    return <Value>(otherwise: Value): Value => {
      const text = this.json[field];
      if (!text) return otherwise;
      try {
        // The text `null` parses without an error but gives the fallback; 0, false and an empty
        // list are kept.
        return (JSON.parse(text) as Value) ?? otherwise;
      } catch (error) {
        console.error(`Activity ${this.activityId}: ${field} is damaged`, error);
        return otherwise;
      }
    };
  }

  /** Every entry of every record, in order. */
  changeItem(records: readonly Readonly<Record<string, number>>[] | null | undefined): KeyValue[] {
    // Within one record whole-number keys come in ascending order, however they were typed:
    // `{"7":1,"5":2}` gives 5 before 7. The order of the records themselves stays.
    return (records ?? []).flatMap((record) =>
      Object.entries(record).map(([key, value]) => ({ key: Number.parseInt(key, 10), value })),
    );
  }

  // ---------------------------------------------------------------- rewards

  checkCanRedeemRewardAll(states: RewardStates): number[] {
    // Keys of an object are texts, so they are turned back into numbers: `{1: 1, 2: 2, 3: 1, 4:
    // 0}` gives `[1, 3]`. Missing states give an empty list.
    return Object.entries(states ?? {})
      .filter(([, state]) => state === RewardState.REDEEMABLE)
      .map(([index]) => Number(index));
  }
  checkRedeemRewardAll(states: RewardStates): number[] {
    return this.checkCanRedeemRewardAll(states);
  }

  /** With `show` the player hears why he cannot have it. */
  checkCanRedeemRewardByIndex(states: RewardStates, index: number, show = true): boolean {
    const state = states?.[index];
    // An index without a state gets false, but no message.
    if (show) tellWhyNot(state);
    return state === RewardState.REDEEMABLE;
  }

  /**
   * Here the message goes with the answer true, whereas `checkCanRedeemRewardByIndex` speaks when
   * its answer is false.
   */
  checkRedeemedRewardByIndex(states: RewardStates, index: number, show = true): boolean {
    const redeemed = states?.[index] === RewardState.REDEEMED;
    if (redeemed && show) tellWhyNot(RewardState.REDEEMED);
    return redeemed;
  }

  checkDoingRewardByIndex(states: RewardStates, index: number, show = true): boolean {
    const doing = states?.[index] === RewardState.UNACHIEVED;
    if (doing && show) tellWhyNot(RewardState.UNACHIEVED);
    return doing;
  }

  /**
   * Rewards that wait in an activity that is not open light no point.
   */
  checkActivityNormalRedPoint(states: RewardStates): boolean {
    return this.checkActivityOpen() && this.checkCanRedeemRewardAll(states).length > 0;
  }

  checkActivityOpen(show = false): boolean {
    // Refused without a message, even with `show`: the messages below tell about time only.
    if (!gameGlobal.manager.condition.checkIsEnough(this.joinConditions)) return false;
    // Both have to be 0. With a start alone, the end at 0 would count as long past.
    if (this.startTime === 0 && this.endTime === 0) return true;
    const time = serverSeconds();
    // The start belongs to the period and the end does not: from 100 to 200, the seconds 100 and
    // 199 are open and 200 is over.
    const reason =
      time < this.startTime ? TEXT_ACTIVITY_NOT_STARTED : time >= this.endTime ? TEXT_ACTIVITY_ENDED : '';
    if (reason && show) queueMessage(reason);
    return !reason;
  }
}

/** Nothing when the reward can be had. */
export function tellWhyNot(state: number | undefined): void {
  if (state === RewardState.REDEEMED) queueMessage(TEXT_REWARD_CLAIMED);
  if (state === RewardState.UNACHIEVED) queueMessage(TEXT_CLAIM_CONDITION_UNMET);
}
