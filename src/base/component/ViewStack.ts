import {
  Box,
  type Callback,
  createComp,
  type LayoutNode,
  loader,
  NodeEvent,
  reportError,
  runCallback,
  runtimeClasses,
  UIComponent,
} from '#engine';
import { eventBus } from '../../shell/eventBus';
import { ui } from '../../shell/ui';
import { turningPoints } from '../keepFresh';
import type { SkinRecord } from '../SkinRecord';
import { View } from '../View';

/** Pages may want to know when they are shown and hidden. `awaken` comes again when what they show may be old. */
export type Page = UIComponent & { awaken?(): void; sleep?(): void };
type PageClass = (new () => Page) & {
  $name?: string;
  /** Makes the page in its own way. */
  create?(stack: ViewStack): Promise<Page | null>;
};
export type PageCreator = PageClass | LayoutNode;

export interface PageRecord {
  creator: PageCreator;
  instance: Page | null;
  /** The page while it is being created. */
  defer: Promise<Page | null> | null;
}

/** The pages of a tab dialog: one is shown, and each is made when it is first needed. */
export class ViewStack extends Box {
  selectHandler: Callback | null = null;
  private pages: PageRecord[] = [];
  private _selectedIndex = -1;

  constructor() {
    super();
    for (const event of turningPoints) eventBus.on(event, this, this.awakenSoon);
  }

  override get componentType(): string {
    return 'ViewStack';
  }

  // ---------------------------------------------------------------- pages

  /** Replaces all pages. `select` false makes none before one is selected. */
  setItems(creators: readonly PageCreator[], select = true): void {
    this.destroyPages();
    this.pages = creators.map((creator) => ({ creator, instance: null, defer: null }));
    if (select) this.showPage(this._selectedIndex, true);
  }
  /** Puts new pages among those that are there; the shown one stays. */
  extendItems(creators: readonly PageCreator[]): void {
    const { selection } = this;
    const present = [...this.pages];
    this.pages = creators.map((creator) => {
      const place = present.findIndex((page) => page.creator === creator);
      return place < 0 ? { creator, instance: null, defer: null } : present.splice(place, 1)[0]!;
    });
    this._selectedIndex = selection ? this.pages.indexOf(selection) : -1;
  }
  setItem(creator: PageCreator): void {
    this.pages.push({ creator, instance: null, defer: null });
  }
  /** Adds a page that exists. */
  addItem(view: Page): void {
    this.pages.push({ creator: view.constructor as PageClass, instance: view, defer: null });
    view.visible = this._selectedIndex === this.pages.length - 1;
    this.addChild(view);
  }
  initItems(): void {
    this.showPage(this._selectedIndex, true);
  }
  /** The layout has built the stack. */
  _afterInited(): void {
    this.initItems();
  }

  getItem(index: number): PageRecord | undefined {
    return this.pages[index];
  }
  get length(): number {
    return this.pages.length;
  }

  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(value: number) {
    if (this._selectedIndex === value) return;
    this.showPage(this._selectedIndex, false);
    this._selectedIndex = value;
    this.showPage(value, true);
    this.event(NodeEvent.CHANGE);
    runCallback(this.selectHandler, value);
  }
  get selection(): PageRecord | null {
    return this.pages[this._selectedIndex] ?? null;
  }
  set selection(record: PageRecord | null) {
    this.selectedIndex = record ? this.pages.indexOf(record) : -1;
  }
  setSelection(view: Page): void {
    this.selectedIndex = this.pages.findIndex(({ instance }) => instance === view);
  }

  /** The page, made when needed; null when the stack has gone before it came. */
  async getView(index: number): Promise<Page | null> {
    const record = this.pages[index];
    if (!record || this.destroyed) throw new Error(`The stack has no page ${index}`);
    if (record.instance) return record.instance;
    record.defer ??= this.createPage(record);
    return record.defer;
  }
  promisedSelection(): Promise<Page | null> {
    return this.getView(this._selectedIndex);
  }

  /** Position of a page, also while it is being made; -1 for a view that is no page. */
  async getIndexByInstance(view: Page): Promise<number> {
    const find = (): number => this.pages.findIndex(({ instance }) => instance === view);
    if (find() >= 0) return find();
    const arrivals = this.pages.map(async ({ defer }) => {
      if ((await defer) !== view) throw new Error('Another page');
    });
    await Promise.any(arrivals).catch(() => {});
    return find();
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    for (const event of turningPoints) eventBus.off(event, this, this.awakenSoon);
    this.destroyPages();
    super.destroy(destroyChildren);
  }

  // ---------------------------------------------------------------- private

  /** Everybody has heard by then that something has changed. */
  private awakenSoon(): void {
    this.callLater(this.awakenPage);
  }

  private awakenPage(): void {
    const page = this.selection?.instance;
    if (page?.visible) page.awaken?.();
  }

  private async showPage(index: number, show: boolean): Promise<void> {
    if (!this.pages[index]) return;
    try {
      const page = await this.getView(index);
      if (!page || this.destroyed || page.destroyed) return;
      page.visible = show;
      if (show) page.awaken?.();
      else page.sleep?.();
    } catch (error) {
      if (ui) ui.reportFailure(error);
      else reportError(error);
    }
  }

  private async createPage(record: PageRecord): Promise<Page | null> {
    try {
      const page = await this.makePage(record.creator);
      if (!page) return null;
      // Replaced, or closed, while the page was on its way.
      if (this.destroyed || !this.pages.includes(record)) {
        page.destroy();
        return null;
      }
      record.instance = page;
      page.visible = false;
      return page;
    } catch (error) {
      // The dialog gives up its loads when it closes.
      if (this.destroyed) return null;
      throw error;
    } finally {
      // After a failure the next selection tries again.
      record.defer = null;
    }
  }

  private async makePage(creator: PageCreator): Promise<Page | null> {
    if (typeof creator === 'function' && creator.create) return creator.create(this);
    const resources = getLayout(creator)?.uiResMap;
    const dialog = ui?.getParentDialog(this);
    if (resources?.length) await (dialog ? dialog.loadP(resources) : loader.loadP(resources));
    if (this.destroyed) return null;
    const page = typeof creator === 'function' ? new creator() : createComp(creator, null, dialog ?? this);
    if (!(page instanceof UIComponent)) return null;
    // Nothing of it is seen before it is selected.
    page.visible = false;
    this.addChild(page);
    return page instanceof View ? page.waitCreate() : page;
  }

  private destroyPages(): void {
    const { pages } = this;
    this.pages = [];
    for (const { instance } of pages) instance?.destroy();
  }
}

/** The layout of a page that is a registered view. */
function getLayout(creator: PageCreator): SkinRecord | undefined {
  const type = typeof creator === 'function' ? creator : runtimeClasses.get(String(creator.props?.runtime));
  return type && View.getClassSkin(type);
}
