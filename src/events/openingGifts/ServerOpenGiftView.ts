/*
 * Shows the packs of the opening days, with a countdown to the last day, and sells them. The packs
 * come from the tables, while the server tells how often each was bought; both meet in showPack(),
 * which draws the selected pack. It runs again after a selection, a load, a purchase and the end
 * of the countdown, so state is changed first and drawn afterwards. Answers may arrive when the
 * view is gone, hence the checks of "destroyed" after each wait.
 */
import { Data, openTypeKey, rowsOf } from '#data';
import type { Label, ListCell } from '#engine';
import { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { itemSkin } from '../../base/itemSkin';
import { View } from '../../base/View';
import { claim } from '../../core/claim';
import { openScreen } from '../../core/link/openScreen';
import type { ListPrice } from '../../items/rewards/ListPrice';
import { netService } from '../../net/netService';
import { checkCostsEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitRepeatListWidth } from '../../shell/listLayout';
import { TEXT_ACTIVITY_ENDED } from '../../shell/messages';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_DAY } from '../../shell/time/units';

const DEFAULT_MAX_BUY_COUNT = 1;
/**
 * Key of the condition whose value is the last day on which the packs are offered.
 */
const untilServerDay = 10;
/** The pack with parts of a suit, whose effect can be looked at. */
const suitPack = 4;
/**
 * The pack whose rewards stand in a single row.
 */
const rowPack = 5;
const iconSize = 96;

interface PackCell extends ListCell {
  imgPack: ImageView;
  imgSelected: ImageView;
}

/** Packs of a server's first days, cheaper than ever again; each can be bought once. */
export class ServerOpenGiftView extends View {
  override _modelEvents = [GameEvent.NET_RECONNECTED];

  declare lstPacks: List;
  declare lblTime: Label;
  declare imgBanner: ImageView;
  declare lstReward: List;
  declare viewListPrice: ListPrice;
  declare lblDiscount: Label;
  declare imgCost: ImageView;
  declare lblCost: Label;
  declare btnPreview: Button;
  declare btnBuy: Button;

  /**
   * How often each pack was bought, by its id. A pack without an entry counts as not bought, which
   * also holds until the first answer arrives.
   */
  private infos: pb.ItemInfo[] = [];
  /**
   * Set when the countdown ends while the view is open; from then on no pack can be bought.
   */
  private isOver = false;

  protected override onCreate(): void {
    this.showTimeLeft();
    this.lstPacks.data = rowsOf(Data.ServerOpenGiftPacks, Data.getServerOpenGiftPack);
    this.lstPacks.selectedIndex = 0;
    void this.loadRecords();
  }

  /**
   * The records are fetched anew, since the first request may have failed with the connection.
   */
  onNetReconnected(): void {
    void this.loadRecords();
  }

  private async loadRecords(): Promise<void> {
    const request = new pb.ServerOpenGiftPackLoadReq();
    const answer = await netService.sendAndWait(request).catch(() => null);
    if (!answer || this.destroyed) return; // the request has told the player
    this.infos = answer.infos;
    this.showPack();
  }

  /**
   * The end is the midnight after the last day. With a last day of 7 on day 5, daysLeft is 2 and
   * the end lies three days after the start of today. On the last day itself less than a day
   * remains, so the format drops the days. Without such a condition -1 stands in, and the label
   * stays hidden.
   */
  private showTimeLeft(): void {
    const [lastDay] = (Data.getModuleOpen(Number(openTypeKey.serverOpenGiftPack))?.condition ?? [])
      .filter(({ key }) => key === untilServerDay)
      .map(({ value }) => value);
    const daysLeft = (lastDay ?? -1) - gameGlobal.manager.player.me.kaifuDay;
    this.lblTime.visible = daysLeft >= 0;
    if (daysLeft < 0) return;
    const end = TimeUtil.getDayStartTime() + (daysLeft + 1) * MS_PER_DAY;
    this.startCountdown(this.lblTime, end, {
      format: daysLeft > 0 ? 'D天 HH:MM:ss' : 'HH:MM:ss',
      end: () => {
        this.lblTime.text = TEXT_ACTIVITY_ENDED;
        this.isOver = true;
        this.showPack();
      },
    });
  }

  private get pack(): Data.ServerOpenGiftPack | null {
    // Null while nothing is selected or the list is empty; callers have to check.
    return (this.lstPacks.getItem(this.lstPacks.selectedIndex) ?? null) as Data.ServerOpenGiftPack | null;
  }

  protected onLstPacksRender(cell: PackCell, index: number): void {
    const isSelected = index === this.lstPacks.selectedIndex;
    cell.imgSelected.visible = isSelected;
    cell.imgPack.skin = `serverOpenGift/img_libaobtn${index + 1}${isSelected ? '_select' : ''}.png`;
  }
  protected onLstPacksSelect(): void {
    // The frame and the skin of a cell depend on the selected index, so the cells have to be drawn
    // again for the old selection to lose its look.
    this.lstPacks.refresh();
    this.showPack();
  }

  /**
   * Needs a pack with a cost and otherwise leaves everything as it is. A bought pack and the end
   * of the offer both disable the button, but just the former changes its label.
   */
  private showPack(): void {
    const { pack } = this;
    const [cost] = pack?.cost ?? [];
    if (!pack || !cost) return;
    const [before] = pack.originalCost;
    const isBought = this.timesBought(pack.id) >= DEFAULT_MAX_BUY_COUNT;
    this.imgBanner.skin = `serverOpenGift/img_kflibao_mid${pack.id}.d.png`;
    this.imgCost.skin = itemSkin(cost.key);
    this.lblCost.text = formatBigNumber(cost.value);
    this.viewListPrice.show(before ? { value: before.value, itemId: before.key } : null);
    this.lblDiscount.text = `限时折扣 -${pack.discount}%`;
    this.showRewards(pack);
    this.btnPreview.visible = pack.id === suitPack;
    this.btnBuy.disabled = isBought || this.isOver;
    this.btnBuy.label = isBought ? '已获得' : '购买';
  }

  /** Side by side in the last pack, in a square in the others. */
  private showRewards({ id, reward }: Data.ServerOpenGiftPack): void {
    const { lstReward } = this;
    const isRow = id === rowPack;
    lstReward.repeatX = isRow ? 6 : 2;
    // One row or two, each as high as an icon and its gap: with a gap of 8 that is 104 or 208.
    lstReward.height = (isRow ? 1 : 2) * (iconSize + lstReward.spaceY);
    // The list is scaled, so the width of its parent is converted to the list's own units: 672 /
    // 1.3 is about 517.
    fitRepeatListWidth(reward, lstReward, iconSize, lstReward.parent!.width / lstReward.scaleX);
    lstReward.data = reward;
  }

  private timesBought(id: number): number {
    return this.infos.find((info) => info.id === id)?.num ?? 0;
  }

  protected onBtnPreviewClick(): void {
    void openScreen('InheritSuitPreViewDlg', 'popup');
  }

  protected async onBtnBuyClick(): Promise<void> {
    const { pack } = this;
    if (!pack) return;
    // Checks the first cost, the same that showPack() displays. A player who can't pay is led to
    // the recharge, and no request is sent.
    if (!checkCostsEnough(pack.cost.slice(0, 1))) {
      void gameGlobal.manager.link.goToRecharge();
      return;
    }
    await claim(new pb.ServerOpenGiftPackBuyReq({ id: pack.id }), {
      show: 'dialog',
      take: ({ info }) => {
        // The new record replaces the old one of the same pack, so timesBought() can't find an
        // outdated count.
        if (info) this.infos = [...this.infos.filter(({ id }) => id !== info.id), info];
      },
    });
    if (!this.destroyed) this.showPack();
  }
}
