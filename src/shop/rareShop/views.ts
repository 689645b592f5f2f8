import { InfrequentShopBoxDlg } from './InfrequentShopBoxDlg';
import { InfrequentShopBuyDlg } from './InfrequentShopBuyDlg';
import { RewardPreviewCellView } from './RewardPreviewCellView';

export const views = { InfrequentShopBoxDlg, InfrequentShopBuyDlg, RewardPreviewCellView };

declare global {
  interface ViewClasses extends Readonly<typeof views> {}
}
