import { EffectButton } from './EffectButton';
import { TimeLabelBaseBtnView } from './TimeLabelBaseBtnView';

export const views = { TimeLabelBaseBtnView };

/** Without a layout of their own. */
export const components = { EffectButton };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
