import { GuideTargetId } from '../../core/guide/guideTargets';
import { TreasureType } from '../../shell/constants/dialogTabs';

interface TreasureKind {
  name: string;
  /** Under which the guide finds the button of the next step. */
  guideId?: number;
  /** Kind of the surprise offer that a step may lead to. */
  surprise: number;
  /** Middle of the clip as seen from its origin; shield and wheel hang where their bearer has them. */
  middle: readonly [x: number, y: number];
  scale: number;
}

const { SHIELD, WING, MEDAL, BLOOD_GOLEM } = TreasureType;

export const treasureKinds: Readonly<Record<number, TreasureKind>> = {
  [SHIELD]: { name: '魂盾', surprise: 16, middle: [28, -72], scale: 3 },
  [WING]: {
    name: '战轮',
    guideId: GuideTargetId.TREASURE_WING_LVLUP,
    surprise: 17,
    middle: [-19, -109],
    scale: 2.4,
  },
  [MEDAL]: {
    name: '玉佩',
    guideId: GuideTargetId.TREASURE_MEDAL_LVLUP,
    surprise: 18,
    middle: [0, -120],
    scale: 1,
  },
  [BLOOD_GOLEM]: {
    name: '战鼓',
    guideId: GuideTargetId.TREASURE_BLOOD_GOLEM_LVLUP,
    surprise: 19,
    middle: [0, -120],
    scale: 1,
  },
};

const levelsOfStage = 10;

export const stageOf = (level: number): number => Math.ceil(level / levelsOfStage);

/** Lit stars of the present stage. */
export const starsOf = (level: number): number => level && ((level - 1) % levelsOfStage) + 1;

export const treasureRowId = (kind: number, level: number): number => 100_000 * kind + level;
