/*
 * Collects the three shared view classes under their class names and adds their types to
 * `ViewClasses`.
 */
import { LogLineView } from './LogLineView';
import { MarkedRewardView } from './MarkedRewardView';
import { NamedRewardView } from './NamedRewardView';

export const views = { LogLineView, MarkedRewardView, NamedRewardView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
