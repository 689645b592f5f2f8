import { Data } from '#data';
import { toChineseNumber } from '../../shell/text/chineseNumber';

export const ringSkins = {
  name: (type: number): string => `ring/img_tejiename_${type}.d.png`,
  still: (type: number): string => `ring/img_tejie${type}.d.png`,
  awake: (type: number): string => `ani.d/ring/ring${type}.json`,
  skill: (type: number): string => `ring/img_jineng${type}.png`,
  property: (icon = ''): string => (icon ? `ring/${icon}.png` : ''),
} as const;

export const stageText = (stage: number): string => `${toChineseNumber(stage)}阶`;

/** The ring's art, with its stage or what is still to be done for it. */
export const skillTitle = (type: number, state: string): string =>
  `${Data.getActiveCondition(type)?.skillName ?? ''}\t\t\t(${state})`;
