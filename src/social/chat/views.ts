/*
 * Gathers the chat views under their class names and adds the same names to the global ViewClasses
 * type.
 */
import { ChatDlg } from './ChatDlg';
import { ChatExpressionView } from './ChatExpressionView';
import { ChatCellView, ChatNewCellView } from './ChatLineCells';
import { ChatView } from './ChatView';
import { TipsView } from './TipsView';

export const views = { ChatCellView, ChatDlg, ChatExpressionView, ChatNewCellView, ChatView, TipsView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
