/*
 * Builds the list entry for the travel copy from its table row, the player's conditions and the
 * travel manager's count, along with the function that opens it.
 */
import { Data, gameConf } from '#data';
import { gameGlobal } from '../../shell/gameGlobal';

/** Rows of the table of experience copies. */
export const TemperingCopyType = { Travel: 1 } as const;

/** An entry of the list, with what its row shows. */
export interface TravelChallengeState {
  type: number;
  challengeLimit: boolean;
  /**
   * The count at the time of building; it doesn't follow the manager afterwards.
   */
  remainTime: number;
  totalCount: number;
  showOpenTime: string;
  showItems: readonly number[];
  /**
   * 1 shows the remaining entries; any other value shows the cost item, if there is one.
   */
  countShow: number;
  titleUrl: string;
  bgUrl: string;
  /**
   * Only drawn when above 0.
   */
  costItemId: number;
  entry(): void;
}

const pictureOf = (name: string): string => `travel/${name}.png`;

/** Nothing while its conditions are not met. */
export function travelChallenge(): TravelChallengeState | null {
  const row = Data.getExperience(TemperingCopyType.Travel);
  const { condition, copyTravel } = gameGlobal.manager;
  // A missing row and unmet conditions are treated alike: there is no entry.
  if (!row || !condition.checkIsEnough(row.condition)) return null;
  return {
    type: row.id,
    challengeLimit: true,
    remainTime: copyTravel.remainCount,
    totalCount: gameConf.maxFreshCount + 1,
    showOpenTime: row.time,
    showItems: row.rewardShow,
    countShow: row.countShow,
    titleUrl: pictureOf(row.nameResources),
    bgUrl: pictureOf(row.bannerResources),
    costItemId: row.itemShow,
    // The flag is set first, so it already holds while the panel opens. The opening isn't waited
    // for.
    entry() {
      copyTravel.isClickEnter = true;
      void copyTravel.openCopyTravelPanel();
    },
  };
}
