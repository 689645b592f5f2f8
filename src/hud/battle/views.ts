/*
 * Gathers the view classes of the battle display into one object keyed by class name, and feeds
 * the type of that object into the global `ViewClasses` interface.
 */
import { ContinuousKillEffectView } from './ContinuousKillEffectView';
import { FightNearTargetView } from './FightNearTargetView';
import { FightTargetView } from './FightTargetView';
import { FightView } from './FightView';
import { PreciousBossTombstoneView } from './PreciousBossTombstoneView';
import { GuildHpView, PvpHpView } from './PvpHpView';
import { FightBuffView, GuildFightTargetCellView, KillInfoShowView } from './plainViews';
import { SkillReleaseTipCellView } from './SkillReleaseTipCellView';
import { SkillReleaseTipsView } from './SkillReleaseTipsView';
import { SkillShowFullNameDlg } from './SkillShowFullNameDlg';
import { SkillSynopsisView } from './SkillSynopsisView';
import { WatchPlayerDetailView } from './WatchPlayerDetailView';

/**
 * The shorthand keys are the class names, so renaming a class renames its key too; the battle
 * layouts use the same names.
 */
export const views = {
  ContinuousKillEffectView,
  FightBuffView,
  FightNearTargetView,
  FightTargetView,
  FightView,
  GuildFightTargetCellView,
  GuildHpView,
  KillInfoShowView,
  PreciousBossTombstoneView,
  PvpHpView,
  SkillReleaseTipCellView,
  SkillReleaseTipsView,
  SkillShowFullNameDlg,
  SkillSynopsisView,
  WatchPlayerDetailView,
};

declare global {
  // Interfaces of one name merge, so the `views.ts` of another folder can add its classes without
  // touching this list.
  interface ViewClasses extends Readonly<typeof views> {}
}
