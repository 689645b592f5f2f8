import { type Box, type Callback, NodeEvent, runCallback, type UIComponent } from '#engine';
import { spreadEvenly } from '../../shell/listLayout';
import type { BaseDialog } from '../BaseDialog';
import { Button } from '../component/Button';
import { confirmed } from '../DialogResult';

/** A button that a feature wants in one of the shared dialogs. */
export interface DialogButton {
  /** Used in place of a new button; its child `btn` takes the click. */
  view?: UIComponent & { btn: UIComponent };
  skin?: string;
  label?: string;
  hide?: boolean;
  labelSize?: number;
  labelColors?: string;
  click?: Callback;
  /** Pressing it leaves the dialog open. */
  notclose?: boolean;
  /** Seconds until the button acts by itself. */
  timer?: number;
  /** Behind the seconds. */
  desc?: string;
}

export const defaultLabelSize = 30;

export function createDialogButton(description: DialogButton, dialog: BaseDialog): UIComponent {
  const { view, hide } = description;
  const button = view?.btn ?? createButton(description);
  if (hide !== undefined) button.visible = !hide;
  button.on(NodeEvent.CLICK, dialog, () => {
    runCallback(description.click);
    if (!description.notclose) dialog.close(confirmed);
  });
  return view ?? button;
}

/** One button for each description, spread over the width of the box. */
export function addDialogButtons(box: Box, descriptions: readonly DialogButton[], dialog: BaseDialog): void {
  const buttons = descriptions.map((description) => box.addChild(createDialogButton(description, dialog)));
  const shown = buttons.filter(({ visible }) => visible);
  // Their widths are those of their pictures.
  const spread = (): void => {
    spreadEvenly(box.width, shown);
    // A price above one of them leaves them in line.
    const height = Math.max(...shown.map((button) => button.height));
    for (const button of shown) button.y = height - button.height;
  };
  for (const button of shown) button.on(NodeEvent.RESIZE, dialog, spread);
  spread();
}

function createButton(description: DialogButton): Button {
  const { skin = 'common/btn_liang.png', label = '确定' } = description;
  const { labelSize = defaultLabelSize, labelColors = '#e7e6a7' } = description;
  return Object.assign(new Button(skin, label), { labelSize, labelColors });
}
