/*
 * Lets the player pick an owned item and pour it into the stone. The server tells the stone's
 * total experience on loading and after each submission, and drawStone turns it into level, ring
 * and reward. The other half of the screen hangs on chosen: choose changes it, closes the list and
 * calls drawOffers, which reads the owned counts anew. So the stone and the offers can be redrawn
 * independently of each other.
 */
import { Data, openTypeKey, rowsOf } from '#data';
import { type Label, Tween } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import { SweepMask } from '../../base/component/SweepMask';
import { keepFresh } from '../../base/keepFresh';
import { claim } from '../../core/claim';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { netService } from '../../net/netService';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitRepeatListWidth } from '../../shell/listLayout';
import { queueErrorMessage, queueMessage } from '../../shell/messages';
import type { AncientCommitItemCellView, Offering } from './AncientCommitItemCellView';
import type { AncientRewardView } from './AncientRewardView';
import { stoneAt } from './stone';

const fadeMs = 200;
const manySkin = { ten: 'ancientTactics/btn_zhurushici.png', hundred: 'ancientTactics/btn_zhurubaici.png' };

/** An ancient stone, into which the player pours what he has found. */
export class AncientEnergyDlg extends BaseDialog {
  override moduleKey = openTypeKey.shanggujiezhen;

  declare clipLvl: Label;
  declare aniProgress: AniView;
  declare viewReward: AncientRewardView;
  declare lblHint: Label;
  declare lstCommit: List;
  declare btnCross: Button;
  declare viewSelect: AncientCommitItemCellView;
  declare btnSubmitOne: Button;
  declare btnSubmitTen: Button;

  /** What the stone takes and the player has. */
  private offers: number[] = [];
  /** Item to pour in, or 0. */
  private chosen = 0;
  private readonly ring = new SweepMask();

  protected override onCreate(): void {
    // Half the width serves as centre and radius alike, so the ring sweeps around the middle of
    // the picture.
    const radius = this.aniProgress.width / 2;
    this.ring.bindTarget(this.aniProgress, radius, radius, radius);
    gameGlobal.manager.guide.registCompFun(GuideTargetId.ANCIENT_LIST, this, (index) =>
      this.lstCommit.getCell(index),
    );
    keepFresh(this, () => this.load());
    // A change of items touches only the offers, so it is drawn from the owned counts without
    // asking for the stone again.
    keepFresh(this, () => this.drawOffers(), GameEvent.ITEM_CHANGED);
  }

  protected onBtnCrossClick(): void {
    if (this.offers.length === 0) {
      queueErrorMessage('道具不足');
      return;
    }
    const { lstCommit } = this;
    // An open list would otherwise fade in a second time.
    if (lstCommit.visible) return;
    this.showList(true);
    Tween.from(lstCommit, { alpha: 0 }, fadeMs);
  }

  protected onLstCommitCellClick(_event: unknown, index: number): void {
    this.choose((this.lstCommit.getItem(index) as Offering).itemId);
  }

  protected onViewSelectClick(): void {
    // The choice is cleared first because this hides the list, and the next call opens only a
    // hidden one.
    this.choose(0);
    this.onBtnCrossClick();
  }

  protected onBtnSubmitOneClick(): void {
    void this.submit(1);
  }
  protected onBtnSubmitTenClick(): void {
    void this.submit(this.manyCount);
  }

  /** So much goes in at the second button. */
  private get manyCount(): number {
    // Owning 100 gives 100, owning 99 gives 10. The skin of the button follows the same number.
    return getOwnedCount(this.chosen) >= 100 ? 100 : 10;
  }

  private async load(): Promise<void> {
    const { stoneExp } = await netService.sendAndWait(new pb.LoadAncientStoneReq());
    if (!this.destroyed) this.drawStone(stoneExp);
  }

  private async submit(times: number): Promise<void> {
    // Remembered across the wait, during which the player may choose something else.
    const { chosen } = this;
    // Asking for 10 while owning 7 pours in 7.
    const count = Math.min(times, getOwnedCount(chosen));
    if (count === 0) {
      queueMessage('请添加提交道具');
      return;
    }
    const request = new pb.DevoteSoulDebrisReq({ items: [{ index: chosen, count }] });
    const answer = await claim(request, { show: 'dialog' });
    if (!answer || this.destroyed) return;
    this.drawStone(answer.stoneExp);
    // An item that is used up is deselected, but only if it is still the chosen one; a newer
    // choice stays.
    if (getOwnedCount(chosen) === 0 && this.chosen === chosen) this.choose(0);
  }

  private choose(itemId: number): void {
    // Set before drawing, since drawOffers reads it for the marks and the buttons.
    this.chosen = itemId;
    this.showList(false);
    this.drawOffers();
  }

  /**
   * The hint and the list take turns.
   */
  private showList(visible: boolean): void {
    this.lstCommit.visible = visible;
    this.lblHint.visible = !visible;
  }

  private drawStone(experience: number): void {
    const { level, pool, progress } = stoneAt(experience);
    this.clipLvl.text = String(level);
    this.ring.percent = progress;
    this.viewReward.setData(pool);
  }

  private drawOffers(): void {
    this.offers = rowsOf(Data.ancientStoneItem, Data.getAncientStoneItem)
      .map(({ itemId }) => itemId)
      .filter((itemId) => getOwnedCount(itemId) > 0);
    // Read only now, so that offers is the list just built.
    const { offers, chosen, lstCommit, viewSelect } = this;
    fitRepeatListWidth(offers, lstCommit, lstCommit.cellWidth);
    lstCommit.data = offers.map((itemId): Offering => ({ itemId, selected: itemId === chosen }));
    // The cross invites a choice only if there is something to offer and nothing is chosen yet; a
    // chosen item is shown instead.
    this.btnCross.visible = offers.length > 0 && chosen === 0;
    viewSelect.visible = chosen > 0;
    // With 0 there is no item to show, and the hidden cell keeps its last one.
    if (chosen) viewSelect.setData(chosen, true);
    this.btnSubmitTen.skin = this.manyCount === 100 ? manySkin.hundred : manySkin.ten;
  }
}
