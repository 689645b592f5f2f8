import type { Label } from '#engine';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { TEXT_COLOR_GREEN } from '../../shell/constants/colors';

const aliveColor = '#ff0000';

/** Both screens of the road tell the same way whether a chapter's boss is beaten. */
export function showBossState(
  { lblBoss, lblKilled }: { lblBoss: Label; lblKilled: Label },
  status: AwardStatus,
): void {
  const isKilled = status === AwardStatus.claimed;
  lblBoss.text = isKilled ? '(1/1)' : '(0/1)';
  lblBoss.color = isKilled ? TEXT_COLOR_GREEN : aliveColor;
  lblKilled.visible = isKilled;
}
