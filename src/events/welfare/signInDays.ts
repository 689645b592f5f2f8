import { Data } from '#data';
import { SignInType } from '../../shell/constants/offers';
import { gameGlobal } from '../../shell/gameGlobal';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_SECOND } from '../../shell/time/units';

interface SignInDay {
  type: number;
  /** Counted from 1 in the list that is shown. */
  day: number;
}

/**
 * The day that is signed today, or can be. After the normal days a second cycle repeats for good; `signed` counts
 * all days so far.
 */
export function signInDayOf(
  signed: number,
  isSignedToday: boolean,
  days: number,
  extraDays: number,
): SignInDay {
  const today = signed + (isSignedToday ? 0 : 1);
  if (today <= days) return { type: SignInType.NORMAL, day: today };
  return { type: SignInType.EXTRA, day: ((today - days - 1) % extraDays) + 1 };
}

export function isSignedToday(): boolean {
  const { signTime } = gameGlobal.manager.player.me;
  return TimeUtil.getDayStartTime() <= TimeUtil.getDayStartTime(signTime * MS_PER_SECOND);
}

export const currentSignInDay = (): SignInDay =>
  signInDayOf(
    gameGlobal.manager.player.me.signCnt,
    isSignedToday(),
    Data.maxSignAwards,
    Data.maxExtraSignAwards,
  );

/** Rewards in the order of their days. The first extra row ends its cycle. */
export function signInRewards(type: number): Data.ItemInfo[] {
  if (type === SignInType.NORMAL)
    return rowIds(Data.SignAwards).flatMap((id) => Data.getSignAward(id)?.reward ?? []);
  const [first, ...others] = rowIds(Data.ExtraSignAwards);
  return [...others, ...(first === undefined ? [] : [first])].flatMap(
    (id) => Data.getExtraSignAward(id)?.reward ?? [],
  );
}

const rowIds = (table: object): number[] =>
  Object.keys(table)
    .map(Number)
    .sort((one, other) => one - other);
