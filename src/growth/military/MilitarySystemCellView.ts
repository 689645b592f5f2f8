/*
 * Shows one system as a row: the combat reached against the limit, a bar, and either a button or
 * the mark for a claimed reward. The button's click is handled by the list's owner, which uses the
 * same claimable status to choose between collecting and following a link.
 */
import type { Label, ProgressBar } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import type { MilitarySystem } from './MilitaryRankManager';

const colors = { reached: '#ffffff', missing: '#ff0000' } as const;

/** The power that a rank demands of one system of growth. */
export class MilitarySystemCellView extends CellView {
  declare imgIcon: ImageView;
  declare lblName: Label;
  declare lblCombat: Label;
  declare lblLimit: Label;
  declare barCombat: ProgressBar;
  declare btnFunc: Button;
  declare imgOk: ImageView;

  override updateData({ sysId, limit, combat, status }: MilitarySystem): void {
    const { lblCombat, lblLimit, btnFunc } = this;
    const isReached = combat >= limit;
    const isClaimable = status === AwardStatus.claimable;
    const system = gameGlobal.manager.military.getSysConfig(sysId);
    this.imgIcon.skin = system?.icon ?? '';
    this.lblName.text = system?.name ?? '';
    lblCombat.text = formatBigNumber(combat);
    lblCombat.color = isReached ? colors.reached : colors.missing;
    lblLimit.text = `/${formatBigNumber(limit)}`;
    // Placed after the combat text is set, since its width decides where the limit begins.
    lblLimit.x = lblCombat.x + lblCombat.textWidth;
    // 300 of 400 gives 0.75. A limit of 0 counts as reached for a combat of 0 or more, so that
    // case does not divide by zero.
    this.barCombat.value = isReached ? 1 : combat / limit;
    btnFunc.visible = status !== AwardStatus.claimed;
    btnFunc.label = isClaimable ? '领取' : '前往';
    btnFunc.badge = isClaimable;
    this.imgOk.visible = status === AwardStatus.claimed;
  }
}
