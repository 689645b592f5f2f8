/*
 * Shows a red packet, opens it by a tap or by itself, and tells how much cash came out. After the
 * entry animation the packet appears; opening plays the coin animations, then uses the item in the
 * bag and reads the gain from the wallet's balance. Tap and automatic opening both end in
 * openPacket, where isOpening lets one attempt through at a time. As the dialog may be closed
 * during a wait, the steps after it first check `destroyed`.
 */
import { Data } from '#data';
import { type Box, type Label, reportError } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { ModalMask } from '../../base/ModalMask';
import type { ItemBase } from '../../core/player/collections/ItemBase';
import { ItemType } from '../../shell/constants/itemKinds';
import { RedPacketType } from '../../shell/constants/offers';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { toYuan } from '../pay/toYuan';

/** Column of a loot row that tells how much it gives at most. */
const mostColumn = 5;

/** A red packet fills the wallet. `autoOpen`: it has just come and opens by itself. */
export class RedPacketDlg extends BaseDialog {
  declare imgPacket: ImageView;
  declare imgCash: ImageView;
  declare lblAmount: Label;
  declare lblBalance: Label;
  declare lblClose: Label;
  declare btnOpen: Button;
  declare boxPacket: Box;
  declare aniShow: AniView;
  declare aniLight: AniView;
  declare aniOpen: AniView;
  declare aniCoins: AniView;
  /**
   * Read while the dialog is built, before the packet can be used, so that destroy can tell
   * whether the balance has risen.
   */
  private readonly balanceBefore = this.balance;
  private isOpening = false;

  constructor(
    private readonly item: ItemBase,
    private readonly autoOpen = false,
  ) {
    super();
  }

  private get kind(): number {
    // Any type other than the fixed packet counts as random, which hides the amount until the
    // packet is open.
    return this.item.type === ItemType.fixedRedPacket ? RedPacketType.FIXED : RedPacketType.RANDOM;
  }

  private get balance(): number {
    return gameGlobal.manager.wallet.totalBalance;
  }

  protected override onCreate(): void {
    const isFixed = this.kind === RedPacketType.FIXED;
    this.imgCash.visible = this.lblAmount.visible = isFixed;
    this.lblAmount.text = toYuan(0);
    this.lblClose.visible = !this.autoOpen;
    this.showBalance();
    if (isFixed) this.showAmount().catch(reportError);
    void this.present();
  }

  private async present(): Promise<void> {
    await playOnce(this.aniShow);
    if (this.destroyed) return;
    this.boxPacket.visible = true;
    if (this.autoOpen) await this.openPacket();
  }

  protected onImgPacketClick(): void {
    void this.openPacket();
  }

  protected onBtnOpenClick(): void {
    void this.openPacket();
  }

  private async openPacket(): Promise<void> {
    if (this.isOpening) return;
    // Stays true after a success, so an opened packet cannot be used again. A refusal sets it back
    // and returns the button for another try.
    this.isOpening = true;
    this.btnOpen.visible = this.aniLight.visible = false;
    void playOnce(this.aniCoins);
    await playOnce(this.aniOpen);
    if (this.destroyed) return;
    if (this.autoOpen) this.closeOnOutsideClick();
    // The balance just before the request. The amount shown is the growth since then, so the
    // wallet must be up to date when reqGiftUse answers: 1200 before and 1500 after shows
    // toYuan(300).
    const { balance, item } = this;
    const answer = await gameGlobal.manager.bag.reqGiftUse(item.itemId, 1, item.isBinding ? 1 : 0);
    if (this.destroyed) return;
    if (!answer) {
      this.isOpening = false;
      this.btnOpen.visible = this.aniLight.visible = true;
      return;
    }
    this.imgPacket.skin = 'wallet/img_hongbaodakai.d.png';
    this.lblAmount.visible = true;
    this.lblAmount.text = toYuan(this.balance - balance);
    this.showBalance();
  }

  /** Nothing below could be tapped by mistake as long as it was closed. */
  private closeOnOutsideClick(): void {
    if (!(this.parent instanceof ModalMask)) return;
    this.lblClose.visible = true;
    this.parent.closeOnClick = true;
    this.parent.checkCloseOnClick();
  }

  private showBalance(): void {
    this.lblBalance.text = `${toYuan(this.balance)}元`;
  }

  private async showAmount(): Promise<void> {
    const [lootId] = (await Data.getGiftAsync(this.item.itemId))?.lootId ?? [];
    if (!lootId) return;
    const [loot] = await gameGlobal.manager.reqAsyncData('loots', [lootId], 'looters');
    // A late answer must not overwrite the amount really won, so it is dropped once the opening
    // has begun.
    if (loot && !this.destroyed && !this.isOpening)
      this.lblAmount.text = toYuan(JSON.parse(loot)[mostColumn]);
  }

  override destroy(destroyChildren = true): void {
    const [before, after] = [this.balanceBefore, this.balance];
    super.destroy(destroyChildren);
    // Fires at closing and only for a rise, with both balances divided by 100: 1250 is passed as
    // 12.5.
    if (after > before) eventBus.event(GameEvent.REDPACKET_PLAY_ANI, [before / 100, after / 100]);
  }
}
