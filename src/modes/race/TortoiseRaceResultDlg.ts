/*
 * Fills the result from one award message and closes itself after nine seconds. The items are
 * shown in either case, but the rank decides between the box with the bet and the label for
 * players without one.
 */
import type { Box, ImageBase, Label } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { gameGlobal } from '../../shell/gameGlobal';
import { showInMiddle } from '../../shell/listLayout';
import { toKeyValueList } from '../../shell/records';
import { serverTime } from '../../shell/time/serverTime';

const openMs = 9_000;

/** How the player's racer has done, and what that brings. */
export class TortoiseRaceResultDlg extends BaseDialog {
  declare boxBet: Box;
  declare imgHeadIcon: ImageBase;
  declare imgRank: ImageBase;
  declare lblBetNum: Label;
  declare fontMultiply: Label;
  declare lblNoBet: Label;
  declare lstItem: List;
  declare lblCountDown: Label;

  constructor(private readonly award: pb.TortoiseAwardNtf) {
    super();
  }

  protected override onCreate(): void {
    const { index, betTortoiseRank: rank, myBet, rate, items } = this.award;
    const { tortoiseRace } = gameGlobal.manager;
    showInMiddle(this.lstItem, toKeyValueList(items));
    // Who has only watched has no racer.
    this.boxBet.visible = rank > 0;
    this.lblNoBet.visible = !this.boxBet.visible;
    if (rank > 0) {
      // `index` counts from 0 and the pictures from 1, so index 2 shows `img_t_3.png`.
      this.imgHeadIcon.skin = `tortoiseRace/img_t_${index + 1}.png`;
      this.imgRank.skin = `tortoiseRace/img_rank_${rank}.png`;
      this.lblBetNum.text = String(myBet);
      // Only a winner's multiplier depends on the `rate` of the award; for the other places the
      // rank is enough.
      this.fontMultiply.text = rank === 1 ? tortoiseRace.getKeepNum(rate) : tortoiseRace.getRatioNum(rank);
    }
    // The label only counts down; the timer below does the closing, so both use the same duration.
    this.startCountdown(this.lblCountDown, serverTime() + openMs, { format: 'S秒后将自动关闭' });
    this.timerOnce(openMs, this.close);
  }
}
