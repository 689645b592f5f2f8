/*
 * Opens small tab dialogs through the real UI facade and checks which tab is selected, which page
 * is shown and who receives initdata. The setup registers the test classes under their names,
 * gives them the layouts of the dialogs they extend and puts in a module manager that reports its
 * module as closed. Each test then opens its dialog with open(), moves the strip by setting
 * selectedIndex, and lets time pass before it looks at pages that are made on demand.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { stage } from '#engine';
import type { ModuleElement } from '../../core/moduleOpen/ModuleElement';
import { ModuleOpenManager } from '../../core/moduleOpen/ModuleOpenManager';
import { installManagers } from '../../core/testing';
import { installUi, ui } from '../../shell/ui';
import type { BaseDialog } from '../BaseDialog';
import type { ImageView } from '../component/ImageView';
import type { List } from '../component/List';
import type { ViewStack } from '../component/ViewStack';
import { registerLoginComponents } from '../components';
import { view } from '../layout';
import { registerViewClass } from '../registerViewClass';
import { pass } from '../testing';
import { UIFacade } from '../UIFacade';
import type { DialogClass } from '../UILayerManager';
import { View } from '../View';
import { CommonDoubleTabDlg } from './CommonDoubleTabDlg';
import { CommonTabbarDlg } from './CommonTabbarDlg';
import type { TabItem, TabOpenParam } from './TabItem';
import { TabItemCellView } from './TabItemCellView';
import { TabListView } from './TabListView';
import layouts from './tabs.layout';

/**
 * Collects what the pages receive, in order; its length shows how many pages were initialized.
 */
const initialized: unknown[] = [];
const isModuleOpen = false;
/**
 * Read by isShown at each listing of the tabs, so a test can make the late tab come and go while
 * the dialog is open.
 */
let hasLatePage = false;

class PageView extends View {
  initByOpenParam(initdata: unknown): void {
    initialized.push(initdata);
  }
}
/**
 * A class of its own, so that a test can tell the late page from the others.
 */
class LatePageView extends View {}
class FlatDlg extends CommonTabbarDlg {
  declare tbrBottom: TabListView;
  declare imgTitle: ImageView;
  declare viewStack: ViewStack;
  protected override getTabData(): TabItem[] {
    const tabs = [{ type: 3 }, { type: 5, openkey: 'locked' }, { type: 8, title: 'title.png' }];
    // Stands first in the list, so its arrival moves the other tabs up by one: type 8 goes from
    // index 2 to 3.
    const late = { type: 4, isShown: () => hasLatePage, view: LatePageView };
    return [late, ...tabs.map((tab) => ({ ...tab, view: PageView }))];
  }
}
class LongDlg extends CommonTabbarDlg {
  declare tbrBottom: TabListView;
  protected override getTabData(): TabItem[] {
    return Array.from({ length: 8 }, (_, type) => ({ type, view: PageView }));
  }
}
class DeepDlg extends CommonDoubleTabDlg {
  declare tbrMain: TabListView;
  declare tbrSub: TabListView;
  declare viewStack: ViewStack;
  protected override getTabData(): TabItem[] {
    const page = (type: number): TabItem => ({ type, data: PageView });
    return [
      { type: 4, data: [page(1), page(2)] },
      { type: 7, data: [page(1), page(2)] },
      { type: 9, data: PageView },
    ];
  }
}

beforeAll(() => {
  stage.size(720, 1280);
  registerLoginComponents();
  const classes = { PageView, LatePageView, FlatDlg, LongDlg, DeepDlg, TabListView, TabItemCellView };
  for (const [name, type] of Object.entries(classes)) registerViewClass(type, name);
  // FlatDlg and LongDlg have no layouts of their own, so they borrow that of CommonTabbarDlg under
  // their own names.
  const { CommonTabbarDlg: flat, CommonDoubleTabDlg: deep, ...parts } = layouts;
  View.setSkinMap({
    ...parts,
    FlatDlg: flat,
    LongDlg: flat,
    DeepDlg: deep,
    PageView: view({ width: 10, height: 10 }, []),
    LatePageView: view({ width: 10, height: 10 }, []),
  });
  installUi(new UIFacade());
  ui.init({ loadingImpl: View });
  // One element answers for every key. Tabs without an openkey never ask for it and count as open.
  // Only the lookup is replaced, as the strip still registers its cells with the manager.
  const element = { id: 1, checkIsModuleOpen: () => isModuleOpen, hasTarget: () => 0 };
  const getModuleElementByTargetKey = () => element as unknown as ModuleElement;
  const mOpen = Object.assign(new ModuleOpenManager(), { getModuleElementByTargetKey });
  installManagers({ mOpen });
});

async function open<T extends BaseDialog>(type: DialogClass<T>, param: TabOpenParam): Promise<T> {
  // Emptied before each opening, so a test sees only the initdata of its own dialog.
  initialized.length = 0;
  const opening = ui.show(type, { params: [param], animating: false });
  await pass(160);
  return opening;
}

// The three tabs have types 3, 5 and 8 at indexes 0 to 2. Type 77 is not found and gives -1, and
// index 5 is out of range; both fall back to 0. Type 5 is found at 1 but is locked, so the first
// open tab, 0, is taken. A tabIndex wins over a tabType.
describe('a dialog with one strip', () => {
  it.each([
    { wanted: 'nothing', param: {}, shown: 0 },
    { wanted: 'a type', param: { tabType: 8 }, shown: 2 },
    { wanted: 'a position, whatever the type', param: { tabIndex: 2, tabType: 3 }, shown: 2 },
    { wanted: 'a type that no tab has', param: { tabType: 77 }, shown: 0 },
    { wanted: 'a position that is not there', param: { tabIndex: 5 }, shown: 0 },
    { wanted: 'a locked tab', param: { tabType: 5 }, shown: 0 },
  ])('opens with the right page when $wanted is asked for', async ({ param, shown }) => {
    const dialog = await open(FlatDlg, { ...param, initdata: 'data' });
    expect([dialog.tbrBottom.selectedIndex, dialog.viewStack.selectedIndex]).toEqual([shown, shown]);
    expect(initialized).toEqual(['data']);
  });

  it('changes its page and title with the tab, but not to a locked one', async () => {
    const dialog = await open(FlatDlg, {});
    // The strip puts itself back to 0 while the index is being set, so the result can be checked
    // without waiting.
    dialog.tbrBottom.selectedIndex = 1;
    expect([dialog.tbrBottom.selectedIndex, dialog.viewStack.selectedIndex]).toEqual([0, 0]);
    dialog.tbrBottom.selectedIndex = 2;
    await pass(160);
    expect([dialog.viewStack.selectedIndex, dialog.imgTitle.skin]).toEqual([2, 'title.png']);
    expect(dialog.tbrBottom.getItem(2)!.imgBg.skin).toBe('wgt/btn_gongnengyeqian$select.png');
    // The first page was called even though no initdata was given; the page shown second was not.
    expect(initialized).toHaveLength(1);
  });

  it('takes in a tab that comes later, stays on its page, and lets none go', async () => {
    const dialog = await open(FlatDlg, { tabType: 8 });
    const page = dialog.viewStack.selection!.instance;
    hasLatePage = true;
    dialog.refreshTabs();
    hasLatePage = false;
    // Now only three tabs are listed against four in the strip, so refreshTabs returns early and
    // the late tab stays.
    dialog.refreshTabs();
    expect([dialog.tbrBottom.selectedIndex, dialog.viewStack.selection!.instance]).toEqual([3, page]);
    dialog.tbrBottom.selectedIndex = 0;
    await pass(160);
    expect([page!.visible, dialog.viewStack.selection!.instance]).toEqual([false, expect.any(LatePageView)]);
  });
});

it('A strip has room for five tabs, and keeps the chosen one of more in sight', async () => {
  const { tbrBottom } = await open(LongDlg, { tabIndex: 7 });
  const { lstTab } = tbrBottom as unknown as { lstTab: List };
  const loadPictures = () => {
    // Stands in for loaded pictures: 300 is wider than the room for a tab, so each cell has to
    // narrow its background.
    for (const cell of lstTab.cells as unknown as TabItemCellView[]) cell.imgBg.size(300, 72);
  };
  loadPictures();
  await pass(50);
  const width = Math.floor((tbrBottom.width - 5 * 8) / 5.5);
  // The scroll value is the length of all eight tabs and their seven gaps, less the visible width.
  // For a strip 596 wide that is 8 * 101 + 56 - 596 = 268, the far end, where the last tab is in
  // sight.
  expect(lstTab.scrollBar!.value).toBe(8 * width + 7 * 8 - tbrBottom.width);
  tbrBottom.reset(tbrBottom.data.slice(0, 5) as TabItem[], 0);
  // Fewer tabs mean more room for each, and a cell whose room changes drops its set width, so the
  // pictures are sized again.
  loadPictures();
  await pass(50);
  expect(tbrBottom.getItem(4)!.x + tbrBottom.getItem(4)!.width).toBeLessThanOrEqual(tbrBottom.width);
});
