import { FashionCellView } from './FashionCellView';
import { FashionPartnerView } from './FashionPartnerView';
import { FashionPartsView } from './FashionPartsView';
import { FashionSkillTipDlg } from './FashionSkillTipDlg';
import { FashionView } from './FashionView';

export const views = {
  FashionCellView,
  FashionPartnerView,
  FashionPartsView,
  FashionSkillTipDlg,
  FashionView,
};

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
