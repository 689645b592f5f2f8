import type { Label } from '#engine';
import { BaseDialog } from '../base/BaseDialog';
import type { List } from '../base/component/List';
import type { Tab } from '../base/component/Tab';

const fruits = ['青梅,樱桃,枇杷', '柿饼,蜜枣'].map((names) => names.split(','));

/** The dialog that `src/base/README.md` explains. */
export class SampleDlg extends BaseDialog {
  declare tabKind: Tab;
  declare lstFruit: List;

  protected override onCreate(): void {
    this.onTabKindChange();
  }
  protected onTabKindChange(): void {
    this.lstFruit.data = fruits[this.tabKind.selectedIndex]!;
  }
  protected onLstFruitRender({ lblName }: { lblName: Label }, index: number): void {
    lblName.text = String(this.lstFruit.getItem(index));
  }
  protected onBtnBuyClick(): void {
    this.close(2, this.tabKind.selectedIndex);
  }
}
