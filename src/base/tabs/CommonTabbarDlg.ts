import { type Box, createComp, type Label, type LayoutNode, reportError, type UIComponent } from '#engine';
import { BaseDialog } from '../BaseDialog';
import type { ImageView } from '../component/ImageView';
import type { ViewStack } from '../component/ViewStack';
import { View } from '../View';
import { filterTabs, openTabIndex, type TabItem, type TabOpenParam } from './TabItem';
import type { TabListView } from './TabListView';
import { TabPages } from './TabPages';

/** A view that all tabs share. */
type SingleView = UIComponent & { onTabIndexChanged(index: number): void };
interface SingleViewClass {
  new (): SingleView;
  $name?: string;
  /** Makes the view in its own way. */
  create?(dialog: BaseDialog): Promise<SingleView>;
}

/** A dialog with a page for each tab, or one view that shows them all. Subclasses supply the tabs. */
export class CommonTabbarDlg extends BaseDialog {
  declare protected tbrBottom: TabListView;
  declare protected viewStack: ViewStack;
  declare protected boxContainer: Box;
  declare protected imgTitle: ImageView;
  declare protected lblTitle: Label;

  /** Set by the constructor of a subclass whose tabs share one view. */
  protected singleView: SingleViewClass | LayoutNode | null = null;
  private singleInstance: SingleView | null = null;
  declare private pages?: TabPages;

  constructor(readonly openParm: TabOpenParam = {}) {
    super();
  }

  protected getTabData(): TabItem[] {
    return [];
  }

  /** Look of the red points, and the background of tabs that name none. */
  protected get tabStyle(): Pick<TabItem, 'badgeStyle' | 'skin'> {
    return { badgeStyle: { diffX: 10, diffY: -5, scale: 0.75 } };
  }

  protected override onLoadComplete(): void {
    super.onLoadComplete();
    this.initTab();
  }

  /** Tabs that had to wait for something may have come; the player stays on his. None goes before his eyes. */
  refreshTabs(): void {
    const tabs = this.listTabs();
    if (tabs.length <= this.tbrBottom.data.length) return;
    this.viewStack.extendItems(tabs.map(({ view }) => view!));
    this.tbrBottom.reset(tabs, this.viewStack.selectedIndex);
  }

  private listTabs(): TabItem[] {
    const { badgeStyle, skin } = this.tabStyle;
    return filterTabs(this.getTabData()).map((tab) => ({ ...tab, skin: tab.skin || skin, badgeStyle }));
  }

  private initTab(): void {
    const tabs = this.listTabs();
    const { tabIndex, tabType, initdata } = this.openParm;
    if (this.singleView) {
      this.createSingleInstance(this.singleView).catch(reportError);
    } else {
      this.pages = new TabPages(this, this.viewStack, initdata);
      this.viewStack.setItems(
        tabs.map(({ view }) => view!),
        false,
      );
    }
    const wanted = tabIndex ?? tabs.findIndex(({ type }) => tabType !== undefined && type === tabType);
    if (tabs.length === 0) return;
    this.tbrBottom.reset(tabs, openTabIndex(tabs, wanted));
    this.onTbrBottomChange();
  }

  protected onTbrBottomChange(): void {
    const index = this.tbrBottom.selectedIndex;
    if (this.singleView) this.singleInstance?.onTabIndexChanged(index);
    else this.pages?.show(index).catch(reportError);
    const tab = this.tbrBottom.getData(index);
    if (!tab || typeof tab === 'string') return;
    if (tab.title) this.imgTitle.skin = tab.title;
    this.lblTitle.text = this.imgTitle.skin ? '' : (tab.label ?? '');
  }

  protected override onOpened(): void {
    super.onOpened();
    this.pages?.startAll();
  }

  private async createSingleInstance(creator: SingleViewClass | LayoutNode): Promise<void> {
    const view = await this.makeView(creator);
    if (view instanceof View) await view.waitCreate();
    if (this.destroyed || view.destroyed) {
      view.destroy();
      return;
    }
    this.singleInstance = this.boxContainer.addChild(view);
    view.onTabIndexChanged(this.tbrBottom.selectedIndex);
  }

  private async makeView(creator: SingleViewClass | LayoutNode): Promise<SingleView> {
    if (typeof creator !== 'function') return createComp(creator, null, this) as SingleView;
    if (creator.create) return creator.create(this);
    await this.loadRes(View.getSkin(creator.$name ?? ''));
    return new creator();
  }
}

/** The same with the large tabs. */
export class CommonBigTabbarDlg extends CommonTabbarDlg {
  protected override get tabStyle(): Pick<TabItem, 'badgeStyle' | 'skin'> {
    return { badgeStyle: { diffX: 7, diffY: 0, scale: 0.85 }, skin: 'wgt/btn_yongyonganan.png' };
  }
}
