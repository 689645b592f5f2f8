import { RewardAniCellView } from './RewardAniCellView';

export const views = { RewardAniCellView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
