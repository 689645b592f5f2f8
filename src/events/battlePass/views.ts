/*
 * Gathers the pass's dialogs, pages and cells in one object and adds their types to the global
 * ViewClasses.
 */
import { ActivityBuyHightTokenDlg } from './ActivityBuyHightTokenDlg';
import { ActivityBuyLevelDlg, TokenLevelItemCellView } from './ActivityBuyLevelDlg';
import { ActivityTokenDlg } from './ActivityTokenDlg';
import {
  ActivityTokenLevelCellView,
  ActivityTokenLevelView,
  TokenItemCellView,
} from './ActivityTokenLevelView';
import { ActivityTokenTaskCellView, ActivityTokenTaskView } from './ActivityTokenTaskView';

export const views = {
  ActivityBuyHightTokenDlg,
  ActivityBuyLevelDlg,
  ActivityTokenDlg,
  ActivityTokenLevelCellView,
  ActivityTokenLevelView,
  ActivityTokenTaskCellView,
  ActivityTokenTaskView,
  TokenItemCellView,
  TokenLevelItemCellView,
};

/**
 * Interfaces of one name merge, so this adds to ViewClasses. It exists for the type checker alone
 * and leaves nothing at run time.
 */
declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
