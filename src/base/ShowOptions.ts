import type { UIComponent } from '#engine';
import type { SkinRecord } from './SkinRecord';
import type { DialogClass } from './UILayerManager';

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

/** What a dialog is constructed with; anything for a class that only the running game knows. */
type DialogParams<Type extends DialogClass> =
  ConstructorParameters<Type> extends infer Params extends unknown[]
    ? never[] extends Params
      ? readonly unknown[]
      : Readonly<Params>
    : never;

export interface ShowOptions<Type extends DialogClass = DialogClass> extends PlaceOptions {
  /** Constructor arguments of the dialog. */
  params?: DialogParams<Type>;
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
