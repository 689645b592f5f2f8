/*
 * Shows the cart under way: its guard, the log, the time left and the loot that its remaining
 * cargo is worth. The data is read from the escort manager at the time of drawing, so the event
 * handlers take no arguments. A full refresh draws all of it, while the two model events redraw
 * just the log or the parts that depend on time. Whether the cart still runs is decided by
 * `remainCarTime`, and the end of the countdown asks again, which replaces the speed-up button
 * with the claim button.
 */
import { Data, gameConf, openTypeKey } from '#data';
import type { Box, HtmlText, Label } from '#engine';
import type { pb } from '#pb';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import type { VList } from '../../base/component/VList';
import { itemSkin } from '../../base/itemSkin';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { showLoot } from '../../items/rewards/showLoot';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { parseItemCount } from '../../shell/text/parseLists';
import { ui } from '../../shell/ui';
import { guardClip } from './guardClip';
import { logText } from './logText';

const simple = 1;
const logStyle = { fontSize: 20, color: '#FFFFFF', wordWrap: true } as const;
const rowGap = 4;

/** The player's cart on its way, what happens to it, and its reward once it has arrived. */
export class EscortProtectRuningView extends View {
  override _modelEvents = [GameEvent.ESCORT_EVENT_LOAD, GameEvent.ESCORT_SPEED_UPDATE];
  declare imgName: ImageView;
  declare lblName: Label;
  declare aniCar: AniView;
  declare lstLog: VList;
  declare lblNoNews: Label;
  declare lblReward: Label;
  declare lstReward: List;
  declare boxTime: Box;
  declare lblEscortRemainTime: Label;
  declare boxRunning: Box;
  declare btnRunning: Button;
  declare btnFast: Button;
  declare btnReceive: Button;
  declare btnTwo: Button;
  declare imgPrice: ImageView;
  declare lblPrice: Label;

  private readonly rewards = new LatestOnly(this);
  /**
   * Kept apart from `rewards`, so that loading loot and loading the clip do not count as
   * successive requests of one kind.
   */
  private readonly guard = new LatestOnly(this);

  protected override onCreate(): void {
    // This button merely states that the cart is running, so it takes no clicks.
    this.btnRunning.mouseEnabled = false;
    this.btnReceive.badge = true;
    this.lstLog.setItem(EscortLogCellView);
    // The price of a speed-up comes from the config and not from the cart, so it is set once here
    // and left out of `refresh`.
    const { idx, count } = parseItemCount(gameConf.escortAccelerate);
    this.imgPrice.skin = itemSkin(idx);
    this.lblPrice.text = String(count);
    this.refresh();
  }

  refresh(): void {
    const { myEscortData } = gameGlobal.manager.escort;
    // Without a cart the lookup uses id 0; when it finds no row, name, picture and guard stay as
    // they are.
    const row = Data.getEscortConf(myEscortData?.curEscortId ?? 0);
    if (row) {
      // One character to a line makes the name run downwards: "AB" becomes A above B.
      this.lblName.text = [...row.name].join('\n');
      this.imgName.skin = row.id === simple ? 'escort/img_bcrankb.png' : 'escort/img_bcrankr.png';
      void this.showGuard(row.id);
    }
    this.onEscortEventLoad();
    this.onEscortSpeedUpdate();
    this.showRewards();
  }

  onEscortEventLoad(): void {
    const { escortEvents } = gameGlobal.manager.escort;
    this.lstLog.data = [...escortEvents];
    this.lblNoNews.visible = escortEvents.length === 0;
  }

  /** The way has become shorter, or has just begun. */
  onEscortSpeedUpdate(): void {
    const { myEscortData } = gameGlobal.manager.escort;
    const isRunning = (myEscortData?.remainCarTime ?? 0) > 0;
    // A speed-up moves the arrival time, so the old countdown has to go before a new one starts;
    // after arrival none may remain.
    this.stopCountdown(this.lblEscortRemainTime);
    this.boxTime.visible = isRunning;
    if (isRunning) {
      const end = (): void => this.onEscortSpeedUpdate();
      // The assertion holds because missing data counts as 0 time left, which makes `isRunning`
      // false.
      this.startCountdown(this.lblEscortRemainTime, myEscortData!.arrivalTime, { format: 'MM:ss', end });
    }
    this.boxRunning.visible = this.btnFast.visible = this.btnRunning.visible = isRunning;
    this.btnReceive.visible = !isRunning;
    this.showDoubleButton();
  }

  /** Only while it helps: the guild's members buy it for each other. */
  showDoubleButton(): void {
    // The page around this view also calls this method, possibly before the controls exist;
    // `onCreate` gets here later through `refresh`.
    if (!this.ready) return;
    const { escort, player } = gameGlobal.manager;
    const isRunning = (escort.myEscortData?.remainCarTime ?? 0) > 0;
    this.btnTwo.visible = Boolean(player.me.guildId) && isRunning && !escort.isDoubleTime;
  }

  private async showGuard(kind: number): Promise<void> {
    const clip = await this.guard.of(guardClip(kind));
    // A kind without a clip leaves the previous skin in place.
    if (clip) this.aniCar.skin = `${clip}.json`;
  }

  private showRewards(): void {
    const { myEscortData } = gameGlobal.manager.escort;
    const row = Data.getEscortConf(myEscortData?.curEscortId ?? 0);
    this.lblReward.text = row ? `镖车货物剩余：${myEscortData!.cargoLeft}%` : '';
    // `cargoLeft` is a percentage, so 80 scales the loot by 0.8. The assertion relies on the table
    // having no row for id 0, under which a missing cart is looked up.
    if (row) void showLoot(this.lstReward, this.rewards, row.reward, myEscortData!.cargoLeft / 100);
  }

  protected onBtnFastClick(): void {
    void gameGlobal.manager.escort.fastEacort();
  }
  protected onBtnReceiveClick(): void {
    void gameGlobal.manager.escort.reqReceiveEscortReward();
  }
  protected onBtnTwoClick(): void {
    const { escort } = gameGlobal.manager;
    if (escort.isDoubleTime) queueMessage('双倍奖励已开启');
    else void escort.reqMultiReward();
  }
  protected onBtnHelpClick(): void {
    void ui.showHelp(openTypeKey.yabiao, true);
  }
}

/** One line of the log. */
export class EscortLogCellView extends View {
  declare divText: HtmlText;

  setData(event: pb.EscortEvent): void {
    Object.assign(this.divText.style, logStyle, { width: this.divText.width });
    this.divText.innerHTML = logText(event);
    // Measured after the text is set, since wrapping decides the height: content of 48 gives a row
    // of 52.
    this.height = this.divText.contentHeight + rowGap;
  }
}
