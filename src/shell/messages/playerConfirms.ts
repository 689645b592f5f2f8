import type { MessageStyle } from '../../base/UIFacade';
import { ui } from '../ui';
import { MsgStyle } from './MsgStyle';

/** As dialogs answer when their first button was pressed. */
const confirmed = 2;

/** Asks a question; whatever closes it but the confirming button is a no. `key` as in `ui.msgBox`. */
export async function playerConfirms(
  question: string,
  style: MessageStyle = MsgStyle.confirm,
  key?: string,
): Promise<boolean> {
  return (await ui.msgBox(question, style, key)).result === confirmed;
}
