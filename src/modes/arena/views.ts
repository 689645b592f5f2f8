/*
 * Gathers the view classes of the arena and of the wild fight under their own names in one object.
 */
import { ActorCellView } from './ActorCellView';
import { ArenaAwardDlg, AwardCellView } from './ArenaAwardDlg';
import { ArenaDlg } from './ArenaDlg';
import { ArenaFightDlg } from './ArenaFightDlg';
import { ArenaView } from './ArenaView';
import { ArenaWinDlg } from './ArenaWinDlg';
import { WildFightCellView, WildFightView } from './WildFightView';

export const views = {
  ActorCellView,
  ArenaAwardDlg,
  ArenaDlg,
  ArenaFightDlg,
  ArenaView,
  ArenaWinDlg,
  AwardCellView,
  WildFightCellView,
  WildFightView,
};

/**
 * The global interface takes its members from `views`, so a class added there is typed here as
 * well.
 */
declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
