import type { Label } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../../base/component/Button';
import { CellView } from '../../../base/component/CellView';
import type { ImageView } from '../../../base/component/ImageView';
import type { List } from '../../../base/component/List';
import type { KeyValue } from '../../../shell/records';

const claimable = 1;
const claimed = 2;

export interface TargetRow {
  award: readonly KeyValue[];
  /** The player's own. */
  atScore: number;
  targetScore: number;
  /** State by target; a target that was never claimed may have none. */
  awardType: readonly pb.PropInfo[];
}

export class CityWarRankTargetCellView extends CellView {
  declare lblTitle: Label;
  declare lstReward: List;
  declare btnGet: Button;
  declare imgGet: ImageView;

  override updateData(row: TargetRow): void {
    this.setData(row);
  }

  setData({ award, atScore, targetScore, awardType }: TargetRow): void {
    this.lblTitle.text = `攻城掠地积分达到${targetScore}`;
    this.lstReward.data = [...award];
    const state = awardType.find(({ key }) => key === targetScore)?.value ?? claimable;
    const canClaim = atScore >= targetScore && state === claimable;
    this.btnGet.disabled = !canClaim;
    this.btnGet.badge = canClaim;
    this.btnGet.visible = state !== claimed;
    this.imgGet.visible = !this.btnGet.visible;
  }
}
