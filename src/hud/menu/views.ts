/*
 * Gathers the view classes of the menu by name, apart from the one component.
 */
import { CorvaskBtnView } from './CorvaskBtnView';
import { EffectButton } from './EffectButton';
import { MicroAppHintView } from './MicroAppHintView';
import { TimeLabelBaseBtnView } from './TimeLabelBaseBtnView';
import { TortoiseRaceBtnView } from './TortoiseRaceBtnView';

export const views = { CorvaskBtnView, MicroAppHintView, TimeLabelBaseBtnView, TortoiseRaceBtnView };

/** Without a layout of their own. */
export const components = { EffectButton };

/**
 * Taken from `views`, so a class added there is known to the types without a second list.
 */
declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
