/*
 * Gathers the view classes of the boss screens in one object and adds its type to the global
 * `ViewClasses`.
 */
import { BossItem } from './BossItem';
import { CollectItemCellView } from './CollectItemCellView';
import { GuildBigBossView } from './GuildBigBossView';
import { LastDamageResultDlg } from './LastDamageResultDlg';
import { MultiBossCellView } from './MultiBossCellView';
import { MultiBossView } from './MultiBossView';
import { PersonalBossDlg } from './PersonalBossDlg';
import { PersonalBossView } from './PersonalBossView';

export const views = {
  BossItem,
  CollectItemCellView,
  GuildBigBossView,
  LastDamageResultDlg,
  MultiBossCellView,
  MultiBossView,
  PersonalBossDlg,
  PersonalBossView,
};

declare global {
  // Takes its members from the object, so a class added there is typed here without a second
  // entry.
  interface ViewClasses extends Readonly<typeof views> {}
}
