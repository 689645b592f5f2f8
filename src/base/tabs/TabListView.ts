/*
 * Wraps a horizontal list so that choosing a tab whose module is closed is undone. A new choice
 * goes through onLstTabChange, which either puts the strip back to lastIndex or records the new
 * index, redraws and raises the event. Drawing ties each cell to the module key and badge of the
 * tab it shows at that moment. A reset swaps tabs and choice without the event, so its callers
 * must see to their pages themselves.
 */
import { NodeEvent, siblingSkin } from '#engine';
import { gameGlobal } from '../../shell/gameGlobal';
import type { List } from '../component/List';
import { View } from '../View';
import { isTabOpen, type TabItem } from './TabItem';
import type { TabItemCellView } from './TabItemCellView';

const defaultSkin = 'wgt/btn_gongnengyeqian.png';
const scrollMs = 200;
/** So many tabs fit; of more, half of the next one shows that the strip goes on. */
const mostTabs = 5;

/** A strip of tabs. Raises "change" when another tab has been chosen. */
export class TabListView extends View {
  declare protected lstTab: List;

  private lastIndex = 0;
  private returning = false;

  /** Plain texts are skins of tabs without a caption. */
  get data(): (TabItem | string)[] {
    return this.lstTab.array as (TabItem | string)[];
  }
  set data(tabs: (TabItem | string)[]) {
    this.lstTab.data = tabs;
  }

  get selectedIndex(): number {
    return this.lstTab.selectedIndex;
  }
  set selectedIndex(index: number) {
    this.lstTab.selectedIndex = index;
  }

  /** Shows other tabs without telling anybody of the choice. */
  reset(tabs: TabItem[], index: number): void {
    this.data = tabs;
    this.returnTo(index);
    this.lastIndex = index;
  }

  /**
   * With a width of 596 and gaps of 8, five tabs get floor((596 - 32) / 5) = 112 each; eight tabs
   * count as 5.5 with five gaps, so floor((596 - 40) / 5.5) = 101. An empty strip never gets here,
   * as rendering returns first when there is no item.
   */
  private get widestTab(): number {
    const { width, spaceX } = this.lstTab;
    const { length } = this.data;
    const shown = length > mostTabs ? mostTabs + 0.5 : length;
    return Math.floor((width - spaceX * (Math.ceil(shown) - 1)) / shown);
  }

  refresh(): void {
    this.lstTab.refresh();
  }

  getItem(index: number): TabItemCellView | null {
    return this.lstTab.getCell(index) as TabItemCellView | null;
  }

  getData(index: number): TabItem | string | null {
    return this.data[index] ?? null;
  }

  protected onLstTabRender(cell: TabItemCellView, index: number): void {
    const item = this.getData(index);
    if (item === null) return;
    const selected = index === this.selectedIndex;
    cell.widest = this.widestTab;
    // The chosen tab turns "wgt/btn_gongnengyeqian.png" into "wgt/btn_gongnengyeqian$select.png",
    // which is why each change of choice needs a refresh.
    const show = (skin = ''): string => (selected ? siblingSkin(skin, 'select') : skin);
    if (typeof item === 'string') {
      cell.imgBg.skin = show(item);
      return;
    }
    cell.imgBg.skin = show(item.skin || defaultSkin);
    cell.imgItem.skin = show(item.image);
    cell.lblItem.text = item.image ? '' : (item.label ?? '');
    if (item.badgeStyle) cell.badgeStyle = item.badgeStyle;
    this.bindModule(cell, item);
    this.bindBadge(cell, item);
    if (item.guideId) View.registerGuideImpl?.(item.guideId, cell);
  }

  protected onLstTabChange(): void {
    const index = this.selectedIndex;
    if (index < 0 || this.returning) return;
    const item = this.getData(index);
    if (item && typeof item !== 'string' && !isTabOpen(item, true)) {
      this.returnTo(this.lastIndex);
      return;
    }
    this.lstTab.reveal(index, scrollMs);
    // Moves on only after the lock check, so it holds the index to fall back to.
    this.lastIndex = index;
    this.lstTab.refresh();
    this.event(NodeEvent.CHANGE);
  }

  private bindModule(cell: TabItemCellView, { openkey = '' }: TabItem): void {
    // A cell may be drawn again for another tab: the old key has to be unregistered, or the cell
    // would stay tied to a module it no longer shows.
    if (cell.boundOpenKey === openkey) return;
    const { mOpen } = gameGlobal.manager;
    if (cell.boundOpenKey) mOpen.unregisterTarget(cell.boundOpenKey, cell);
    cell.boundOpenKey = cell.openKey = openkey;
    if (openkey) mOpen.registerTarget(openkey, cell);
  }

  private bindBadge(cell: TabItemCellView, item: TabItem): void {
    // A locked tab's badge number counts as 0, so it is bound only once a redraw finds the module
    // open.
    const badge = item.badge && isTabOpen(item) ? item.badge : 0;
    if (item.hasNews) cell.badge = item.hasNews();
    if (cell.boundBadge === badge) return;
    cell.boundBadge = badge;
    if (badge) gameGlobal.manager.badge.on(cell, badge);
    else {
      gameGlobal.manager.badge.off(cell);
      cell.badge = false;
    }
  }

  private returnTo(index: number): void {
    // While this is set, onLstTabChange ignores the change that setting the index causes: no lock
    // tip, no event and no second return.
    this.returning = true;
    this.lstTab.reveal(index);
    this.selectedIndex = index;
    this.lstTab.refresh();
    this.returning = false;
  }
}
