import { Data } from '#data';
import type { BadgeStyle, LayoutNode } from '#engine';
import { gameGlobal } from '../../shell/gameGlobal';
import type { View } from '../View';

export type ViewCreator = (new () => View) | LayoutNode;

/** One tab of a tab dialog. */
export interface TabItem {
  /** Caption, unless there is a picture. */
  label?: string;
  image?: string;
  /** Background; a twin with "$select" shows the chosen tab. */
  skin?: string;
  /** Title picture of the dialog while the tab is chosen. */
  title?: string;
  view?: ViewCreator;
  /** In a dialog with two strips: the tabs below this one, or its view. */
  data?: TabItem[] | ViewCreator;
  /** By which the open parameter and the views tell tabs apart. */
  type?: number;
  /** Target key of the module that unlocks the tab. */
  openkey?: string;
  badge?: number;
  /** A red point that has no number: asked whenever the strip is drawn. */
  hasNews?(): boolean;
  /** For a tab that waits for more than its module. Without it the tab is left out until `refreshTabs`. */
  isShown?(): boolean;
  guideId?: number;
  badgeStyle?: BadgeStyle;
}

/** First constructor argument of every tab dialog; further fields are for its views. */
export interface TabOpenParam {
  tabIndex?: number;
  tabType?: number;
  /** Types of the tab and of the one below it. */
  typeIndex?: readonly number[];
  /** Handed once to the first view shown. */
  initdata?: unknown;
  [field: string]: unknown;
}

export function isTabOpen({ openkey }: TabItem, showTip = false): boolean {
  const element = openkey ? gameGlobal.manager.mOpen.getModuleElementByTargetKey(openkey) : null;
  return element?.checkIsModuleOpen(showTip) ?? true;
}

/** Leaves out what is not there yet, and tabs whose module hides them while it is closed; others show a lock. */
export function filterTabs(tabs: readonly TabItem[]): TabItem[] {
  return tabs.filter((tab) => tab.isShown?.() !== false && (isTabOpen(tab) || !isHiddenWhileClosed(tab)));
}

const hiddenWhileClosed = 1;

function isHiddenWhileClosed({ openkey = '' }: TabItem): boolean {
  const element = gameGlobal.manager.mOpen.getModuleElementByTargetKey(openkey)!;
  const { state } = Data.getModuleOpen(element.id) ?? {};
  return state?.[element.hasTarget(openkey)] === hiddenWhileClosed;
}

/** The wanted tab, or the first open one when that is locked: a locked tab cannot be chosen by hand either. */
export function openTabIndex(tabs: readonly TabItem[], wanted: number): number {
  const index = wanted >= 0 && wanted < tabs.length ? wanted : 0;
  if (!tabs[index] || isTabOpen(tabs[index])) return index;
  return Math.max(
    0,
    tabs.findIndex((tab) => isTabOpen(tab)),
  );
}
