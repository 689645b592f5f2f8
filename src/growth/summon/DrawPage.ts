import { type Label, reportError } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import type { CountWatcher } from '../../core/player/collections/ItemCollection';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { ArtifactStoreDlg } from '../exchange/ArtifactStoreDlg';
import { ArtifactLogDlg } from './ArtifactLogDlg';
import type { ArtifactSummonDlg } from './ArtifactSummonDlg';
import { drawItemId, scoreItemId } from './drawSettings';

interface Draw {
  goodsChanges?: pb.Goods;
}
type ShowPrizes = (goods: pb.Goods | undefined) => Promise<unknown>;

const revealPrizes: ShowPrizes = (goods) => gameGlobal.manager.show.popReceiveRewardsDlg(goods);

/**
 * A page that draws, plays the draw and then shows the prizes. They are the player's since the answer: when he
 * leaves the page, or a fight leads him away, only the playing is cut short.
 */
export abstract class DrawPage extends View implements CountWatcher {
  declare lblItemNum: Label;
  declare lblScore: Label;

  private cutShort: (() => void) | null = null;
  private isResting = false;

  /** False again as soon as the player has left. */
  protected get isPlaying(): boolean {
    return this.cutShort !== null;
  }

  protected abstract get drawButtons(): readonly Button[];
  /** Of the buttons, in their order. */
  protected abstract get drawBadges(): readonly number[];

  protected get host(): ArtifactSummonDlg | undefined {
    return ui.getParentDialog(this) as ArtifactSummonDlg | undefined;
  }

  protected override onCreate(): void {
    const { badge, player } = gameGlobal.manager;
    for (const [index, button] of this.drawButtons.entries()) badge.on(button, this.drawBadges[index]!);
    player.me.items.createUpdateHander(drawItemId(), this);
    // The points of a draw are told when it has been played.
    keepFresh(this, () => this.isResting || this.showScore(), GameEvent.ITEM_CHANGED);
  }

  awaken(): void {
    this.updateCount(getOwnedCount(drawItemId()));
    this.showScore();
  }

  /** Another page takes its place. */
  sleep(): void {
    this.leave();
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    this.leave();
    gameGlobal.manager.player.me.items.disposeUpdateHander(this);
    super.destroy(destroyChildren);
  }

  /** Of the items that pay for draws. */
  updateCount(count: number): void {
    this.lblItemNum.text = `${count}个`;
    this.lblItemNum.color = count > 0 ? '#00fb23' : '#ff0000';
  }

  protected showScore(): void {
    this.lblScore.text = String(getOwnedCount(scoreItemId()));
  }

  protected onBtnStoreClick(): void {
    void ui.popup(ArtifactStoreDlg);
  }

  protected onBtnLogClick(): void {
    void ui.popup(ArtifactLogDlg);
  }

  protected async draw<Answer extends Draw>(
    button: Button,
    request: () => Promise<Answer | null>,
    play: (answer: Answer) => Promise<unknown>,
    showPrizes = revealPrizes,
  ): Promise<void> {
    const battle = gameGlobal.curBattle;
    this.rest([button]);
    const answer = await request();
    const isPlayed = answer !== null && (await this.perform(() => play(answer)));
    this.rest([]);
    if (!answer) return;
    const { goodsChanges } = answer;
    // A dialog would be in the way of the fight.
    if (gameGlobal.curBattle !== battle) gameGlobal.manager.show.popUpCommonRewardDlg(goodsChanges);
    else await (isPlayed ? showPrizes : revealPrizes)(goodsChanges).catch(() => {}); // the player has been told
  }

  /** Covers the dialog while it lasts. False when the player has left before its end. */
  private async perform(play: () => Promise<unknown>): Promise<boolean> {
    const { host } = this;
    if (this.destroyed || !this.visible || !host?.visible) return false;
    const left = new Promise<false>((resolve) => {
      this.cutShort = () => resolve(false);
    });
    this.rest(this.drawButtons);
    host.setMouseEnable(false);
    try {
      return await Promise.race([play().then(() => true), left]);
    } catch (error) {
      reportError(error);
      return true;
    } finally {
      this.cutShort = null;
      host.setMouseEnable(true);
    }
  }

  private leave(): void {
    this.cutShort?.();
    this.cutShort = null;
  }

  private rest(buttons: readonly Button[]): void {
    this.isResting = buttons.length > 0;
    this.mouseEnabled = !this.isResting;
    for (const button of this.drawButtons) button.gray = buttons.includes(button);
  }
}
