/*
 * Shows one proposal with a countdown on its button and sees to it that it is used at most once.
 * The manager sets `entry` and calls `start`; from then on `settle` shows or hides the view and
 * starts or stops the countdown with it. A click or the end of the countdown leads to `accept` or
 * `close`, and `destroy` reports back to the manager. `isClose` and `isContinue` carry the
 * decision from one to the other, so they have to be set before the view goes.
 */
import type { Label, Rectangle } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { type Guest, GuestRank, type Wish } from '../../base/ScreenRoom';
import { View } from '../../base/View';
import { GuideTargetId } from '../../core/guide/guideTargets';
import type { CountWatcher } from '../../core/player/collections/ItemCollection';
import { qualityTextColors, TEXT_COLOR_WHITE } from '../../shell/constants/colors';
import { QuickUseKind } from '../../shell/constants/itemKinds';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { ui } from '../../shell/ui';
import type { BagItemCellView } from '../bag/BagItemCellView';
import type { QuickUseEntry } from './QuickUseEntry';
import { quickUses } from './quickUses';

const countdownMs = 5000;

/** Proposes one thing to use, and does so by itself when the player does not mind. */
export class QuickFuncView extends View implements CountWatcher, Guest {
  readonly rank = GuestRank.acting;
  readonly lasts = true;
  declare viewItem: BagItemCellView;
  declare imgTitle: ImageView;
  declare lblTitle: Label;
  declare btnFunc: Button;

  /** Look for the next proposal when this one is gone. */
  isContinue = false;
  /** It has been decided what becomes of the proposal. */
  isClose = false;
  private proposal: QuickUseEntry | null = null;

  get entry(): QuickUseEntry | null {
    return this.proposal;
  }
  /**
   * The manager also sets this on an open view when a better piece turns up. The view is redrawn
   * in place, and a running countdown goes on.
   */
  set entry(entry: QuickUseEntry | null) {
    this.proposal = entry;
    this.isContinue = false;
    if (entry) this.draw(entry);
  }

  /** Over the home screen only: while a dialog is open it waits unseen, and then starts anew. */
  start(): void {
    this.visible = false;
    ui.room.invite(this);
  }

  wish(): Wish | null {
    return ui.isAtHome && !ui.room.hasPopup ? ui.room.cornerFor(this.width, this.height) : null;
  }

  settle(place: Rectangle | null): void {
    if (place) Object.assign(this, this.parent?.globalToLocal(place));
    const isSeen = place !== null;
    // Being placed again while already seen only moves the view; without this check each call
    // would restart the countdown. Once decided, no countdown may start.
    if (this.isClose || this.visible === isSeen) return;
    this.visible = isSeen;
    if (isSeen) this.countDown();
    else this.stopCountdown(null);
  }

  private countDown(): void {
    const { caption } = quickUses[this.proposal!.useType]!;
    const tick = (seconds: number): void => {
      this.btnFunc.label = caption.replace('%s', String(seconds));
    };
    // The end is reckoned anew at each showing: hidden after three seconds, the view still gets
    // the full five next time.
    this.startCountdown(null, serverTime() + countdownMs, { tick, end: this.onPatienceEnd });
  }

  /** The number of gifts to open follows the bag. */
  updateCount(count: number): void {
    // The bag may report a change after the view is gone.
    if (!this.destroyed) this.viewItem.viewIcon.count = count;
  }

  close(): void {
    if (this.destroyed) return;
    // Marks the proposal as decided, so that `destroy` does not use it after all.
    this.isClose = true;
    this.event(BaseDialog.CLOSE);
    ui.manager.close(this);
  }

  /** Whoever clears the screen does not decide against the proposal. */
  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    // Read before the cleanup, which sets `proposal` to null.
    const { proposal, isClose, isContinue } = this;
    const { player, quickUse } = gameGlobal.manager;
    player.me.items.disposeUpdateHander(this);
    View.unregisterGuideImpl?.(GuideTargetId.WEAR_BTN, this.btnFunc);
    ui.room.leave(this);
    this.proposal = null;
    super.destroy(destroyChildren);
    if (!proposal) return;
    // The manager has to let go of this view first, since it opens no proposal while `funcView` is
    // set.
    quickUse.closeView(proposal.useType, isContinue);
    const { byItself, use } = quickUses[proposal.useType]!;
    // Only an undecided proposal is used here. After `accept` it has been used already, and after
    // a click on close the player has declined it.
    if (!isClose && byItself) void use(proposal).then((isDone) => isDone && quickUse.checkSoon());
  }

  protected override onCreate(): void {
    gameGlobal.manager.guide.registerComp(GuideTargetId.WEAR_BTN, this.btnFunc, ui.manager.popupLayer);
  }

  protected onBtnFuncClick(): void {
    void this.accept();
  }
  protected onBtnCloseClick(): void {
    this.close();
  }

  private onPatienceEnd(): void {
    // Kinds that are not used by themselves lapse when the time is up.
    if (quickUses[this.proposal!.useType]!.byItself) void this.accept();
    else this.close();
  }

  /** Once: the countdown ends with it, and so does the view, whatever the server says. */
  private async accept(): Promise<void> {
    const { proposal } = this;
    if (!proposal || this.isClose) return;
    // Set before the wait, so that a second click or the end of the countdown returns at the check
    // above.
    this.isClose = true;
    this.stopCountdown(null);
    this.btnFunc.disabled = true;
    const isContinue = await quickUses[proposal.useType]!.use(proposal);
    // During the wait the view may have been destroyed or given another proposal; the answer then
    // no longer concerns it.
    if (this.destroyed || this.proposal !== proposal) return;
    // Has to precede `close`, because `destroy` passes the flag on to the manager.
    this.isContinue = isContinue;
    this.close();
  }

  private draw({ useType, itemData }: QuickUseEntry): void {
    const { items } = gameGlobal.manager.player.me;
    // Undoes what `accept` has set, so that the view can take a new proposal.
    this.isClose = false;
    this.btnFunc.disabled = false;
    this.viewItem.updateData(itemData);
    this.viewItem.badge = false;
    this.imgTitle.skin = quickUses[useType]!.title;
    this.lblTitle.text = itemData.name;
    this.lblTitle.color = qualityTextColors[itemData.color] ?? TEXT_COLOR_WHITE;
    // Drops the watcher of the proposal before, or its count would show up on the new item.
    items.disposeUpdateHander(this);
    if (useType === QuickUseKind.boxGift) items.createUpdateHander(itemData.itemId, this);
  }
}
