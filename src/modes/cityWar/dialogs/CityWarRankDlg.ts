/*
 * Switches the pages of a view stack by the chosen tab; the caller can name the tab to begin with.
 */
import { BaseDialog } from '../../../base/BaseDialog';
import type { Tab } from '../../../base/component/Tab';
import type { ViewStack } from '../../../base/component/ViewStack';

/** What scores bring: targets for everybody, and places for the best. */
export class CityWarRankDlg extends BaseDialog {
  declare babTitle: Tab;
  declare viewStack: ViewStack;

  constructor(private readonly tabIndex = 0) {
    super();
  }

  protected override onCreate(): void {
    this.babTitle.selectedIndex = this.tabIndex;
    // Called by hand so that the first page doesn't depend on the tab reporting the assignment.
    this.onBabTitleChange();
  }

  protected onBabTitleChange(): void {
    this.viewStack.selectedIndex = this.babTitle.selectedIndex;
  }
}
