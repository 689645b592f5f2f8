import { BaseDialog } from '../../base/BaseDialog';
import type { Tab } from '../../base/component/Tab';
import type { ViewStack } from '../../base/component/ViewStack';

/** Every component in its states, on several pages: `npm run shots -- ComponentGalleryDlg:2` shows the third. */
export class ComponentGalleryDlg extends BaseDialog {
  declare stkPages: ViewStack;
  declare tabPages: Tab;

  constructor(private readonly page = '0') {
    super();
  }

  protected override onCreate(): void {
    this.tabPages.selectedIndex = Number(this.page);
  }

  protected onTabPagesChange(): void {
    this.stkPages.selectedIndex = this.tabPages.selectedIndex;
  }
}
