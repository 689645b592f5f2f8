/*
 * Shows one daily copy at a time, with its rewards and the entries left, and lets the player enter
 * it or buy another entry. The selected tab gives the type, and everything else is read from the
 * `rescopy` manager by that type on each drawing; the dialog keeps no counts of its own. A change
 * of tab and a badge update both end in `showCopy`. The manager's data is requested as a preload
 * in the constructor.
 */
import { Data, openTypeKey } from '#data';
import type { Box, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { itemRewardHtml } from '../../base/itemRewardHtml';
import { filterTabs, openTabIndex, type TabItem } from '../../base/tabs/TabItem';
import type { TabListView } from '../../base/tabs/TabListView';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { NewItemIcon } from '../../items/icons/NewItemIcon';
import { checkItemEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { playerConfirms, queueErrorMessage } from '../../shell/messages';

/**
 * Green while entries are left, red when there are none.
 */
const countColors = { some: '#3aed00', none: '#ff0000' } as const;
const badgeStyle = { diffX: 8, diffY: -7, scale: 0.9 } as const;

/** One for each kind of copy, which is its type. */
const tabs: readonly TabItem[] = ['jingyanfuben', 'jinbifuben', 'daojufuben'].map((openkey, index) => ({
  type: index + 1,
  skin: 'rescopy/btn_yeqian.png',
  image: `rescopy/tab_type_${index + 1}.png`,
  badge: 188 + index,
  badgeStyle,
  openkey,
}));

/** Leads into the daily copies, and sells further entries. */
export class ResCopyEnterDlg extends BaseDialog {
  /**
   * The key of the first tab stands for the whole dialog, whichever tab is open; `ResCopyManager`
   * opens by the same one.
   */
  override moduleKey = openTypeKey.jingyanfuben;
  override _modelEvents = [GameEvent.BADGE_UPDATE];

  /**
   * `declare` makes these fields types only. A plain field would be set to undefined after the
   * base constructor has run.
   */
  declare tbrBottom: TabListView;
  declare imgType: ImageView;
  declare boxReward: Box;
  declare lblTimes: Label;
  declare btnEnter: Button;
  declare btnAddTime: Button;

  /** `tabIndex` counts all tabs, also those that aren't shown yet. */
  constructor(private readonly tabIndex = 0) {
    super();
    this.addPreLoad(gameGlobal.manager.rescopy.prepareData());
  }

  /**
   * Hidden tabs shift the positions in the strip, so a tab is looked up by its type. If the first
   * tab is hidden, `tabIndex` 1 means type 2, which then stands at position 0. A tab that isn't
   * shown gives -1.
   */
  protected override onCreate(): void {
    const shown = filterTabs(tabs);
    const positionOf = (tabIndex: number): number => shown.findIndex(({ type }) => type === tabIndex + 1);
    this.tbrBottom.reset(shown, openTabIndex(shown, positionOf(this.tabIndex)));
    const cellOf = (tabIndex: number) => this.tbrBottom.getItem(positionOf(tabIndex));
    gameGlobal.manager.guide.registCompFun(GuideTargetId.RES_COPY_TAB_LIST, this.tbrBottom, cellOf);
    this.onTbrBottomChange();
  }

  /** A new day, a purchase or a higher member level. */
  onBadgeUpdate(...badges: number[]): void {
    // Badges 188 to 190 belong to types 1 to 3, hence 187 plus the type. One update may name
    // several badges: loading announces all three, an entry just its own.
    if (badges.includes(187 + this.type)) this.showCopy();
  }

  protected onTbrBottomChange(): void {
    this.imgType.skin = `rescopy/img_show${this.type}.d.png`;
    this.showCopy();
  }

  /**
   * 0 when no tab is selected. No copy has that type, so `showCopy` then leaves the count empty
   * and both buttons disabled.
   */
  private get type(): number {
    const tab = this.tbrBottom.getData(this.tbrBottom.selectedIndex) as TabItem | null;
    return tab?.type ?? 0;
  }

  private showCopy(): void {
    const { type } = this;
    const { rescopy } = gameGlobal.manager;
    const copy = rescopy.getCopyData(type);
    // The day's entries less the used ones plus the bought ones; 0 while the copy is unknown.
    const left = rescopy.getLeftTimes(type);
    NewItemIcon.drawChildsInBox(this.boxReward, Data.getResourceCopy(copy?.copyId ?? 0)?.rewardView ?? []);
    // The second number leaves out bought entries, so the first can be larger: two a day, none
    // used and one bought reads 3/2.
    this.lblTimes.text = copy ? `${left}/${rescopy.getDialyBaseTimes(type)}` : '';
    this.lblTimes.color = left > 0 ? countColors.some : countColors.none;
    this.btnEnter.disabled = left <= 0;
    // Stays enabled when the day's purchases are used up, as the click then tells the player why
    // nothing is sold.
    this.btnAddTime.disabled = !copy;
  }

  protected onBtnEnterClick(): void {
    const { fight, rescopy } = gameGlobal.manager;
    // Read afresh at the click, because the battle needs the `copyId` of the row, not the type.
    const copy = rescopy.getCopyData(this.type);
    if (copy) fight.tryEnterResCopyBattle(copy.copyId);
  }

  protected async onBtnAddTimeClick(): Promise<void> {
    // Taken before the question is asked: the selected tab may be another one by the time the
    // player answers, and the purchase must be for the copy that was named and priced.
    const { type } = this;
    const { rescopy } = gameGlobal.manager;
    // The number already bought is the position in the price list, so the first purchase of the
    // day takes entry 0. Past the end there is no price, and the purchase stops here.
    const price = rescopy.getBuyTimesCost(type, rescopy.getCopyData(type)?.buyTimes ?? 0);
    if (!price) {
      queueErrorMessage('今日购买次数已达上限');
      return;
    }
    const goods = `${rescopy.getCopyName(type)}副本次数`;
    const question = `<span>是否花费${itemRewardHtml(price)}购买1次${goods}</span>`;
    if (!(await playerConfirms(question))) return;
    // Checked after the player's consent, so the shop is offered only to someone who wants to buy.
    // The new count is not drawn here; it arrives through `onBadgeUpdate`.
    if (checkItemEnough(price.idx, price.count, { tip: true, openStore: true }))
      await rescopy.reqBuyTimes(type);
  }
}
