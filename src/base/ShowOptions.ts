import type { UIComponent } from '#engine';
import type { SkinRecord } from './SkinRecord';

export interface PlaceOptions {
  /** Takes the view in place of the layer. */
  container?: UIComponent;
  /** Wraps the view in a mask; a click beside the view closes it. */
  closeOnClick?: boolean | null;
  /** Given, true or false, it asks for a mask; true leaves it undrawn. */
  popupNoMask?: boolean;
  popupBgColor?: string;
  popupBgAlpha?: number;
  /** The mask keeps clicks from what lies below it; true by default. */
  modalize?: boolean;
  /** Index in the container; on top by default. */
  zorder?: number;
}

export interface ShowOptions extends PlaceOptions {
  /** Constructor arguments of the dialog. */
  params?: readonly unknown[];
  /** 0 protects the dialog and all below it from `closeAllOther`. */
  popIndex?: number;
  /** Show the loading indicator when the dialog takes long to load. */
  showLoad?: boolean;
  showBgMask?: boolean;
  clearPopup?: boolean;
  closeCurrent?: boolean;
  closeAllOther?: boolean;
  /** Built from this layout in place of its own. */
  skin?: SkinRecord;
  /** Play the opening effect; true by default. */
  animating?: boolean;
}

export const ShowOptions = {
  showMain: { closeAllOther: true, closeOnClick: true },
  showPop: { closeAllOther: false, closeOnClick: true },
} as const satisfies Record<string, ShowOptions>;
