import { MarkedRewardView } from './MarkedRewardView';
import { NamedRewardView } from './NamedRewardView';

export const views = { MarkedRewardView, NamedRewardView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
