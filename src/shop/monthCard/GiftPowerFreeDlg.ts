/*
 * Shows the privileges of one fixed card kind and lets the player activate it without paying. Card
 * data is preloaded, so onCreate can size the list and fill it from the manager's record. The
 * button follows the card's active state, and a click closes the dialog once activation has
 * succeeded.
 */
import type { Label } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import { fitHeight } from '../../items/props/CommonPropDlg';
import { MonthCardType } from '../../shell/constants/offers';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';

const kind = MonthCardType.GIFT_POWER_FREE;

/** The free rage, as soon as the player may have it. */
export class GiftPowerFreeDlg extends BaseDialog {
  override _modelEvents = [GameEvent.RECHARE_MONTHCARD_NTF];
  declare lstPower: List;
  declare btnGet: Button;

  constructor() {
    super();
    this.addPreLoad(gameGlobal.manager.monthCard.prepareData());
  }

  protected override onCreate(): void {
    const { lstPower } = this;
    const powers = gameGlobal.manager.monthCard.monthCardData[kind]?.function ?? [];
    // A row takes its height plus the gap: with cells of 48 and a gap of 4, three powers need 3 *
    // 52 = 156.
    const pitch = lstPower.cellHeight + lstPower.spaceY;
    fitHeight(this, lstPower, powers.length * pitch, pitch);
    lstPower.data = powers;
    this.onMonthCardNtf();
  }

  onMonthCardNtf(): void {
    const isActive = gameGlobal.manager.monthCard.checkMonthCardActive(kind);
    this.btnGet.label = isActive ? '已激活' : '马上领取';
    this.btnGet.disabled = isActive;
  }

  protected onLstPowerRender(cell: { lblPower: Label }, index: number): void {
    const { key, value } = this.lstPower.getItem(index) as pb.MonthCardPrivilege;
    const [name, text] = gameGlobal.manager.vip.getPrivilegeDesc(key, value);
    cell.lblPower.text = name ? `${name}  +${text}` : '';
  }

  protected async onBtnGetClick(): Promise<void> {
    const { monthCard } = gameGlobal.manager;
    if (!monthCard.checkMonthCardActive(kind)) {
      // A failed activation leaves the dialog open, so the player can try again.
      if (!(await monthCard.reqActivityMonthCard(kind))) return;
      queueMessage('已激活狂暴之力');
    }
    // The dialog may have been closed during the wait for the answer.
    if (!this.destroyed) this.close();
  }
}
