import { runtimeClasses } from '#engine';
import type { TabItem, ViewCreator } from '../../base/tabs/TabItem';

/** A tab that names its page, so that pages of other features join a dialog by being registered. */
export interface PageTab extends Omit<TabItem, 'data' | 'view'> {
  page: string;
}
export interface MainPageTab extends Omit<TabItem, 'data' | 'view'> {
  pages: readonly PageTab[];
}

/** Tabs of a `CommonDoubleTabDlg`; those whose page nobody brings are left out. */
export function pageTabs(tabs: readonly MainPageTab[]): TabItem[] {
  return tabs
    .map(({ pages, ...tab }) => ({ ...tab, data: pages.flatMap(readPage) }))
    .filter(({ data }) => data.length > 0);
}

/** The same for dialogs with one strip. */
export function flatPageTabs(tabs: readonly PageTab[]): TabItem[] {
  return tabs.flatMap(readPage).map(({ data, ...tab }) => ({ ...tab, view: data as ViewCreator }));
}

function readPage({ page, ...tab }: PageTab): TabItem[] {
  const view = runtimeClasses.get(page) as ViewCreator | undefined;
  return view ? [{ ...tab, data: view }] : [];
}
