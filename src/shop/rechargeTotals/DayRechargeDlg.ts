/*
 * Puts the recharge pages together as the tabs of two dialogs. The larger one always offers the
 * page of counted days and adds the other two only while the cumulative manager says they are
 * open. It refreshes its tabs when activity data arrives, because those checks may then give a
 * different answer. The smaller one holds the cumulative page alone.
 */
import type { Box } from '#engine';
import { CommonBigTabbarDlg, CommonTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { RechargeTabType } from '../../shell/constants/dialogTabs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { CumulativeDayRechargeView } from './CumulativeDayRechargeView';
import { CumulativeRechargeView } from './CumulativeRechargeView';
import { DayRechargeView } from './DayRechargeView';

/** All that follows the sums of payments. */
export class DayRechargeDlg extends CommonBigTabbarDlg {
  override _modelEvents = [GameEvent.AI_ACTIVITY_LOADED];
  /** The layout belongs to a dialog that now and then takes no input. */
  declare boxMouse?: Box;

  protected override onCreate(): void {
    if (this.boxMouse) this.boxMouse.visible = false;
  }

  /** The week of payments may have begun. */
  onAiActivityLoaded(): void {
    this.refreshTabs();
  }

  /**
   * The order is fixed, but a closed page leaves no gap: if only the everyday check passes,
   * `everyDay` comes second instead of third. Code that needs a certain page can't rely on its
   * position.
   */
  protected override getTabData(): TabItem[] {
    const { cumulative } = gameGlobal.manager;
    const days: TabItem = {
      view: DayRechargeView,
      type: RechargeTabType.dayRecharge,
      badge: 183,
      image: 'tabbar.d/btn_lianchonghaoli.png',
      title: 'common.d/title/img_lianchonghaoli.png',
    };
    const activity: TabItem = {
      view: CumulativeRechargeView,
      type: RechargeTabType.recharge7Day,
      badge: 119,
      image: 'tabbar.d/btn_qireleichong.png',
      title: 'common.d/title/img_leijichongzhi.png',
    };
    const everyDay: TabItem = {
      view: CumulativeDayRechargeView,
      type: RechargeTabType.everyDayRecharge,
      badge: 120,
      openkey: 'everydaySuccessivePay',
      image: 'tabbar.d/btn_meireleichongi.png',
      title: 'common.d/title/img_meirileichong.png',
    };
    return [
      days,
      ...(cumulative.checkActivityOpen() ? [activity] : []),
      ...(cumulative.checkEveryDayRechargeIsOpen() ? [everyDay] : []),
    ];
  }
}

/** The time in which all payments add up, by itself. */
export class CumulativeRechargeDlg extends CommonTabbarDlg {
  /**
   * There is no check for an open activity here. Outside its time the tab is still offered, and
   * the page then empties its labels and its list.
   */
  protected override getTabData(): TabItem[] {
    return [
      {
        label: '累计充值',
        skin: 'wgt/btn_yeqian.png',
        title: 'common.d/title/img_qirileichong.png',
        view: CumulativeRechargeView,
        type: 1,
      },
    ];
  }
}
