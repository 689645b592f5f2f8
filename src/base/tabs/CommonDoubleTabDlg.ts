/*
 * Flattens the main tabs and the tabs below them into one row of pages in a single view stack, and
 * keeps two strips in step with the page shown. Loading filters the tabs, numbers their pages and
 * makes the first choice. From then on a change of either strip ends in showPage, which finds the
 * page from the selected main tab and the choice remembered below it. A main tab without tabs of
 * its own counts as one page. The pages must be in the stack before anything is selected.
 */
import { type Label, reportError } from '#engine';
import { BaseDialog } from '../BaseDialog';
import type { ImageView } from '../component/ImageView';
import type { ViewStack } from '../component/ViewStack';
import type { View } from '../View';
import { filterTabs, openTabIndex, type TabItem, type TabOpenParam, type ViewCreator } from './TabItem';
import type { TabListView } from './TabListView';
import { TabPages } from './TabPages';

const mainSkin = 'wgt/btn_yongyonganan.png';
const subSkin = 'wgt/btn_gongnengyeqian.png';

/** A dialog whose tabs may have tabs of their own. Subclasses supply them. */
export class CommonDoubleTabDlg extends BaseDialog {
  declare protected tbrMain: TabListView;
  declare protected tbrSub: TabListView;
  /** Behind the second strip. */
  declare protected imgSub: ImageView;
  declare protected viewStack: ViewStack;
  declare protected imgTitle: ImageView;
  declare protected lblTitle: Label;

  private tabs: TabItem[] = [];
  /** Position of the first page of each main tab. */
  private firstPages: number[] = [];
  /** Types by page. */
  private types: (number | undefined)[] = [];
  /** Last choice below each main tab. */
  private subIndexes: number[] = [];
  declare private pages?: TabPages;

  constructor(readonly openParm: TabOpenParam = {}) {
    super();
  }

  protected getTabData(): TabItem[] {
    return [];
  }

  getCurMainType(): number | null {
    return this.mainTab?.type ?? null;
  }
  getCurSubType(): number | null {
    return this.subTabs[this.subIndex]?.type ?? null;
  }
  /** By which a view that serves several tabs knows its own. */
  async getViewType(view: View): Promise<number | undefined> {
    return this.types[await this.viewStack.getIndexByInstance(view)];
  }

  protected override onLoadComplete(): void {
    super.onLoadComplete();
    this.initTab();
  }

  protected onTbrMainChange(): void {
    this.resetSubTabBar();
    this.showPage();
  }

  protected onTbrSubChange(): void {
    // Kept per main tab, so coming back to a main tab finds the sub-tab that was chosen there
    // last.
    this.subIndexes[this.tbrMain.selectedIndex] = this.tbrSub.selectedIndex;
    this.showPage();
  }

  protected override onOpened(): void {
    super.onOpened();
    this.pages?.startAll();
  }

  private get mainTab(): TabItem | undefined {
    return this.tabs[this.tbrMain.selectedIndex];
  }
  private get subTabs(): TabItem[] {
    return subTabsOf(this.mainTab);
  }
  private get subIndex(): number {
    return this.subTabs.length ? (this.subIndexes[this.tbrMain.selectedIndex] ?? 0) : 0;
  }

  private initTab(): void {
    // Sub-tabs are filtered first, then main tabs left with an empty list are dropped. Each
    // remaining main tab therefore has at least one page, and no entry of firstPages points into
    // the pages of the next tab.
    this.tabs = filterTabs(this.getTabData())
      .map((tab) => ({ ...tab, skin: tab.skin || mainSkin, data: filterSubTabs(tab.data) }))
      .filter(({ data }) => !Array.isArray(data) || data.length > 0);
    // Main tabs 4 and 7 with sub-tabs 1 and 2 each, then main tab 9 with a view, give firstPages
    // [0, 2, 4] and types [1, 2, 1, 2, 9]. Both arrays are appended to, so this must run once per
    // dialog.
    const pages = this.tabs.flatMap((tab) => {
      this.firstPages.push(this.types.length);
      const own = Array.isArray(tab.data) ? tab.data : [tab];
      this.types.push(...own.map(({ type }) => type));
      return own.map(({ data }) => data as ViewCreator);
    });
    this.pages = new TabPages(this, this.viewStack, this.openParm.initdata);
    this.viewStack.setItems(pages, false);
    if (this.tabs.length) this.selectWanted();
  }

  private selectWanted(): void {
    const [mainType = 0, subType = 0] = this.openParm.typeIndex ?? [];
    const wanted = this.openParm.typeIndex ? this.tabs.findLastIndex(({ type }) => type === mainType) : 0;
    const main = openTabIndex(this.tabs, wanted);
    this.subIndexes = this.tabs.map((tab, index) => {
      const subTabs = subTabsOf(tab);
      // The wanted sub-type counts only if the wanted main tab itself gets opened; a tab that
      // takes its place starts at its first open sub-tab. For main tabs 4, 7 and 9 as in initTab,
      // typeIndex [7, 2] gives subIndexes [0, 1, 0] and page 2 + 1 = 3.
      const isWanted = index === main && index === wanted;
      return openTabIndex(subTabs, isWanted ? subTabs.findLastIndex(({ type }) => type === subType) : 0);
    });
    this.tbrMain.reset(this.tabs, main);
    // The reset raises no event, so the handler is called by hand, and only afterwards because it
    // reads the strip's selectedIndex.
    this.onTbrMainChange();
  }

  private resetSubTabBar(): void {
    const { subTabs } = this;
    // A lone sub-tab gets no strip, but still supplies the page, type and title.
    this.tbrSub.visible = this.imgSub.visible = subTabs.length > 1;
    this.tbrSub.reset(subTabs, this.subIndex);
  }

  private showPage(): void {
    const { mainTab } = this;
    if (!mainTab) return;
    const page = this.firstPages[this.tbrMain.selectedIndex]! + this.subIndex;
    this.pages?.show(page).catch(reportError);
    const subTab = this.subTabs[this.subIndex];
    const title = subTab?.title || mainTab.title;
    if (title) this.imgTitle.skin = title;
    this.lblTitle.text = this.imgTitle.skin ? '' : (subTab?.label ?? mainTab.label ?? '');
  }
}

function subTabsOf(tab: TabItem | undefined): TabItem[] {
  return Array.isArray(tab?.data) ? tab.data : [];
}

function filterSubTabs(data: TabItem['data']): TabItem['data'] {
  if (!Array.isArray(data)) return data;
  return filterTabs(data).map((tab) => ({ ...tab, skin: tab.skin || subSkin }));
}
