import type { Label } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../../base/component/Button';
import { CellView } from '../../../base/component/CellView';
import type { ImageView } from '../../../base/component/ImageView';
import type { List } from '../../../base/component/List';
import type { KeyValue } from '../../../shell/records';

/** Of a target, as the server counts it. */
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

/** Whether the reward waits for a tap, and whether it has been taken. */
export function rewardOf({ atScore, targetScore, awardType }: Omit<TargetRow, 'award'>) {
  const state = awardType.find(({ key }) => key === targetScore)?.value ?? claimable;
  return { canClaim: atScore >= targetScore && state === claimable, isClaimed: state === claimed };
}

export class CityWarRankTargetCellView extends CellView {
  declare lblTitle: Label;
  declare lstReward: List;
  declare btnGet: Button;
  declare imgGet: ImageView;

  override updateData(row: TargetRow): void {
    this.setData(row);
  }

  setData(row: TargetRow): void {
    this.lblTitle.text = `攻城掠地积分达到${row.targetScore}`;
    this.lstReward.data = [...row.award];
    const { canClaim, isClaimed } = rewardOf(row);
    this.btnGet.disabled = !canClaim;
    this.btnGet.badge = canClaim;
    this.btnGet.visible = !isClaimed;
    this.imgGet.visible = isClaimed;
  }
}
