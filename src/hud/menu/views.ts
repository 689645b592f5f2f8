import { CorvaskBtnView } from './CorvaskBtnView';
import { EffectButton } from './EffectButton';
import { TimeLabelBaseBtnView } from './TimeLabelBaseBtnView';
import { TortoiseRaceBtnView } from './TortoiseRaceBtnView';

export const views = { CorvaskBtnView, TimeLabelBaseBtnView, TortoiseRaceBtnView };

/** Without a layout of their own. */
export const components = { EffectButton };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
