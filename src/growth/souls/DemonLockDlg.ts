/*
 * Opens the screens for one NPC's souls as three tabs: raising stars, merging and recycling. The
 * constructor stores the NPC in the manager, and the tabs' views read it there instead of being
 * handed it.
 */
import { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import type { TabItem, TabOpenParam } from '../../base/tabs/TabItem';
import { DemonLockTab } from '../../shell/constants/dialogTabs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { DemonLockView } from './DemonLockView';
import { DemonMergeView } from './DemonMergeView';
import { DemonSellView } from './DemonSellView';

/**
 * The same numbers as in DemonLockManager, which sends updates for them; they must stay equal.
 */
const badge = { star: 177, merge: 178 } as const;

/**
 * Each outer tab holds exactly one inner page, so both share type and badge.
 */
const tab = (type: number, image: string, title: string, view: TabItem['view'], point?: number): TabItem => ({
  type,
  badge: point,
  image: `tabbar.d/btn_${image}.png`,
  data: [{ type, badge: point, title: `common.d/title/img_${title}.png`, data: view }],
});

/** The souls that an NPC locks away. */
export class DemonLockDlg extends CommonDoubleTabDlg {
  constructor(npcId = 0, openParam: TabOpenParam = {}) {
    super(openParam);
    // The manager filters its souls by this id, so it is set before the badges are told to update.
    gameGlobal.manager.demonLock.curNpcId = npcId;
    eventBus.event(GameEvent.BADGE_UPDATE, [badge.star, badge.merge]);
  }

  protected override getTabData(): TabItem[] {
    return [
      tab(DemonLockTab.TAB0, 'suiyaohun', 'shuyaozhen', DemonLockView, badge.star),
      tab(DemonLockTab.TAB1, 'hecheng', 'yuanfenhecheng', DemonMergeView, badge.merge),
      tab(DemonLockTab.TAB2, 'yuanhunfenjie', 'yuanfenfenjie', DemonSellView),
    ];
  }
}
