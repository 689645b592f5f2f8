import type { UIComponent } from '#engine';
import type { Button } from '../../base/component/Button';
import { AwardStatus } from '../../shell/constants/awardStatus';

interface ClaimParts {
  btnGet: Button;
  /** Takes the button's place once the reward is claimed. */
  imgTaken: UIComponent;
}

/** `todo` is on the button while there is nothing to claim yet: "前往"; without it there is no button then. */
export function showClaim({ btnGet, imgTaken }: ClaimParts, status: number, todo?: string): void {
  const isClaimable = status === AwardStatus.claimable;
  btnGet.visible = isClaimable || (status === AwardStatus.none && todo !== undefined);
  btnGet.label = isClaimable ? '领取' : (todo ?? '');
  btnGet.badge = isClaimable;
  imgTaken.visible = status === AwardStatus.claimed;
}
