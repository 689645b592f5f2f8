/*
 * Draws one level of the race: its rewards, the extra ones for the first to arrive, and how many
 * of those places are taken. It is filled anew from the item and its table row.
 */
import { Data } from '#data';
import type { HtmlText, Label } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { showClaim } from '../../items/rewards/showClaim';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { colorSpan } from '../../shell/text/html';

const progressStyle = { color: '#ffde00', fontSize: 20, wordWrap: false } as const;
/**
 * Sets the count apart from the rest of the progress text, which keeps the colour above.
 */
const arrivedColor = '#18ff00';

export class UpgradeCellView extends CellView {
  declare lblTitle: Label;
  declare lblExtra: Label;
  declare divProgress: HtmlText;
  declare lstReward: List;
  declare lstExtra: List;
  declare btnGet: Button;
  declare imgTaken: ImageView;

  override updateData({ id, awardStatus, progress }: pb.ServiceActivityItem): void {
    const row = Data.getNewServiceActivitie(id);
    if (!row) return;
    const { condition, awardView, additionalAwardView, additionalAwardNum } = row;
    this.lblTitle.text = `达到${condition[0]?.value ?? 0}级`;
    this.lblExtra.text = `前${additionalAwardNum}额外奖励`;
    const arrived = colorSpan(String(progress), arrivedColor);
    Object.assign(this.divProgress.style, progressStyle);
    // With a progress of 37 and 100 extra rewards this reads (37/100), with only the 37 in the
    // second colour.
    this.divProgress.innerHTML = `(${arrived}/${additionalAwardNum})`;
    // The cell has room for three rewards and, below, two extra ones; further entries are not
    // shown.
    this.lstReward.data = awardView.slice(0, 3);
    this.lstExtra.data = additionalAwardView.slice(0, 2);
    showClaim(this, awardStatus, '');
    this.btnGet.label = ''; // its picture says it
    // UpgradeActivityView checks the status again on a tap.
    this.btnGet.disabled = awardStatus !== AwardStatus.claimable;
  }
}
