/*
 * Gathers the classes of the partner's screens and cells in one object and adds the same names to
 * a global type. The type is derived from the object, so a class added there is typed without a
 * second list.
 */
import { PartnerAdditionDlg } from './PartnerAdditionDlg';
import { PartnerAdvancedSucDlg } from './PartnerAdvancedSucDlg';
import { PartnerDetailsDlg } from './PartnerDetailsDlg';
import { PartnerDetailsView } from './PartnerDetailsView';
import { PartnerPropCellView } from './PartnerPropCellView';
import { PartnerSkillCellView } from './PartnerSkillCellView';
import { PartnerSkillChangeDlg } from './PartnerSkillChangeDlg';
import { PartnerSkillItem } from './PartnerSkillItem';
import { PartnerSkillLvCellView } from './PartnerSkillLvCellView';
import { PartnerSkillLvUpDlg } from './PartnerSkillLvUpDlg';
import { PartnerSkillTipDlg } from './PartnerSkillTipDlg';
import { PartnerSkillUpgradeDlg } from './PartnerSkillUpgradeDlg';
import { PartnerSkillView } from './PartnerSkillView';
import { PartnerSkllListView } from './PartnerSkllListView';
import { SnowLotusProp } from './SnowLotusProp';

/**
 * The shorthand makes each import's name its key, so renaming an import renames the key, too,
 * spelling included, as in PartnerSkllListView.
 */
export const views = {
  PartnerAdditionDlg,
  PartnerAdvancedSucDlg,
  PartnerDetailsDlg,
  PartnerDetailsView,
  PartnerPropCellView,
  PartnerSkillCellView,
  PartnerSkillChangeDlg,
  PartnerSkillItem,
  PartnerSkillLvCellView,
  PartnerSkillLvUpDlg,
  PartnerSkillTipDlg,
  PartnerSkillUpgradeDlg,
  PartnerSkillView,
  PartnerSkllListView,
  SnowLotusProp,
};

declare global {
  // Interfaces of one name merge, so this adds to the ViewClasses that the pets extend in the same
  // way.
  interface ViewClasses extends Readonly<typeof views> {}
}
