/*
 * Draws one day of one recharge tier: how much was paid, what the day gives and what its button
 * offers now. `updateData` reads everything from the manager and keeps nothing, so the cell has to
 * be drawn again after a change. The dialog that owns the list answers the clicks.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { gameGlobal } from '../../shell/gameGlobal';
import { toChineseNumber } from '../../shell/text/chineseNumber';

export interface ContinuousDay {
  row: Data.RechargeContinue;
  day: number;
}

const [reachedColor, missingColor] = ['#24ff00', '#ffbf64'];

/** One day of a tier. */
export class ContinuousRechargeCellView extends CellView {
  declare lblHead: Label;
  declare lblNum: Label;
  declare boxReward: List;
  declare btnGet: Button;
  declare hasGet: ImageView;

  override updateData({ row, day }: ContinuousDay): void {
    const { continuousRecharge } = gameGlobal.manager;
    const tier = continuousRecharge.getUserRCData(row.id);
    const state = continuousRecharge.getStatus(row.id, day);
    const isAhead = day > continuousRecharge.dayIdx;
    const amount = tier?.rechargeList.get(day) ?? 0;

    this.lblHead.text = `连续充值第${toChineseNumber(day)}天,达到`;
    this.lblNum.text = `(${amount}/${row.value})`;
    this.lblNum.color = amount >= row.value ? reachedColor! : missingColor!;
    // Follows the head's text, whose width is right only once the text above has been set.
    this.lblNum.x = this.lblHead.x + this.lblHead.textWidth + 8;
    this.boxReward.data = tier?.stepAwardConfig.get(day)?.awards ?? [];

    const { btnGet } = this;
    this.hasGet.visible = state === AwardStatus.claimed;
    btnGet.visible = state !== AwardStatus.claimed;
    // A day still to come cannot be acted on yet, nor can any day once the event is over.
    btnGet.disabled = isAhead || continuousRecharge.isOver;
    btnGet.badge = state === AwardStatus.claimable && !btnGet.disabled;
    // Holds for a past day without a reward to fetch. A past day that was reached but not claimed
    // keeps 领取, since its state is `claimable`.
    if (continuousRecharge.checkIsNeedSup(row.id, day)) btnGet.label = `${row.value}元补签`;
    else btnGet.label = state === AwardStatus.claimable ? '领取' : '前往充值';
  }
}
