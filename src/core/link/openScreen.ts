import type { BaseDialog } from '../../base/BaseDialog';
import type { ShowOptions } from '../../base/ShowOptions';
import type { DialogClass } from '../../base/UILayerManager';
import { findView } from '../../shell/findView';
import { ui } from '../../shell/ui';
import type { ViewName } from '../../shell/ViewName';

/** A main view closes everything else, `showPop` only covers it; a pop-up lies above all of them. */
export type Opener = 'showMain' | 'showPop' | 'popup';

/** A name that only the running game knows may be that of any dialog. */
type ScreenClass<Name extends ViewName> = ViewClasses[Name] extends DialogClass
  ? ViewClasses[Name]
  : DialogClass;

/**
 * Opens a dialog by its registered name. The player hears when the game does not have it yet. Nobody needs to
 * listen to a rejection.
 */
export function openScreen<Name extends ViewName>(
  name: Name,
  opener: Opener = 'showMain',
  options: ShowOptions<ScreenClass<Name>> = {},
): Promise<BaseDialog | undefined> {
  const dialog = findView(name);
  if (dialog) return ui[opener](dialog, options);
  tellNotBuilt();
  return Promise.resolve(undefined);
}

/** Closes the dialog of that name if one is open. */
export function closeScreen(name: ViewName): void {
  const dialog = findView<DialogClass>(name);
  if (dialog) void ui.closeDialog(dialog);
}

export function tellNotBuilt(): void {
  ui.toast('功能暂未开放，敬请期待');
}
