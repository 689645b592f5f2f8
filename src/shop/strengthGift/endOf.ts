import { Data } from '#data';
import { MS_PER_MINUTE, MS_PER_SECOND } from '../../shell/time/units';

export interface ActiveGift {
  id: number;
  /** When it was offered, in seconds. */
  timeStamp: number;
}

/** In ms of server time. */
export const endOf = ({ id, timeStamp }: ActiveGift): number =>
  timeStamp * MS_PER_SECOND + (Data.getStrengthenGift(id)?.timeLimit ?? 0) * MS_PER_MINUTE;
