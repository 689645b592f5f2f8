/*
 * Gathers the view classes of the fight panels in one object and derives their global types from
 * it, so that table and types cannot drift apart. A new panel needs an import and an entry here.
 */
import { BuffTipsDlg } from './BuffTipsDlg';
import { CopyTravelFightDlg } from './CopyTravelFightDlg';
import { EscortFightDlg } from './EscortFightDlg';
import { FightRankRewardCellView, FightRankRewardDlg } from './FightRankRewardDlg';
import { GuildAbsorbFightDlg } from './GuildAbsorbFightDlg';
import { GuildAbsorbFightResultDlg } from './GuildAbsorbFightResultDlg';
import { GuildBigBossFightDlg } from './GuildBigBossFightDlg';
import { GuildFightDlg } from './GuildFightDlg';
import { LadderFightDlg } from './LadderFightDlg';
import { LostTowerFightDlg } from './LostTowerFightDlg';
import {
  MissionBossIcon,
  MissionMonsterIcon,
  MissionProgressBar,
  MonsterProgressView,
} from './MonsterProgressView';
import { MultiBossFightDlg } from './MultiBossFightDlg';
import { MultiCopyFightDlg } from './MultiCopyFightDlg';
import { PersonalBossFightDlg } from './PersonalBossFightDlg';
import { ResourceFightDlg } from './ResourceFightDlg';

/**
 * The shorthand makes each class name its key, and the keys of panels.layout.ts are the same
 * names.
 */
export const views = {
  BuffTipsDlg,
  CopyTravelFightDlg,
  EscortFightDlg,
  FightRankRewardCellView,
  FightRankRewardDlg,
  GuildAbsorbFightDlg,
  GuildAbsorbFightResultDlg,
  GuildBigBossFightDlg,
  GuildFightDlg,
  LadderFightDlg,
  LostTowerFightDlg,
  MissionBossIcon,
  MissionMonsterIcon,
  MissionProgressBar,
  MonsterProgressView,
  MultiBossFightDlg,
  MultiCopyFightDlg,
  PersonalBossFightDlg,
  ResourceFightDlg,
};

declare global {
  // Interfaces of one name merge, so other modules can add their views to ViewClasses in the same
  // way.
  interface ViewClasses extends Readonly<typeof views> {}
}
