/*
 * Shows the sign-in days of the current cycle and claims today's reward. showDays derives each
 * entry from currentSignInDay and isSignedToday, which read the player's signCnt and signTime; a
 * successful claim changes these two fields and then builds the list again.
 */
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { claim } from '../../core/claim';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverSeconds } from '../../shell/time/serverTime';
import { SignInCellLayers, type SignInEntry } from './SignInCellView';
import { currentSignInDay, isSignedToday, signInRewards } from './signInDays';

const signInBadge = 90;

/** A reward for each day on which the player comes. */
export class SignInDlg extends BaseDialog {
  declare lstDay: List;

  protected override onCreate(): void {
    const { guide } = gameGlobal.manager;
    guide.registCompFun(GuideTargetId.SIGN_IN_LIST, this, (index) => this.lstDay.getCell(index));
    this.lstDay.createOptimalLayer(SignInCellLayers);
    keepFresh(this, () => this.showDays());
    this.callLater(this.scrollToToday);
  }

  private scrollToToday(): void {
    // Days count from 1, list rows from 0.
    this.lstDay.scrollTo(currentSignInDay().day - 1);
  }

  private showDays(): void {
    const { type, day } = currentSignInDay();
    const todaysStatus = isSignedToday() ? AwardStatus.claimed : AwardStatus.claimable;
    this.lstDay.data = signInRewards(type).map((reward, index): SignInEntry => {
      const isCurrent = index + 1 === day;
      // On day 3, indexes 0 and 1 are claimed, index 2 takes today's status and the later ones are
      // still none.
      const otherStatus = index + 1 < day ? AwardStatus.claimed : AwardStatus.none;
      return { reward, isCurrent, status: isCurrent ? todaysStatus : otherStatus };
    });
  }

  protected async onLstDayCellClick(_event: unknown, index: number): Promise<void> {
    const { status } = this.lstDay.getItem(index) as SignInEntry;
    if (status !== AwardStatus.claimable) return;
    const { me } = gameGlobal.manager.player;
    const answer = await claim(new pb.SignReq(), {
      show: 'dialog',
      badges: [signInBadge],
      take() {
        // Count and time change together. With 4 signed before today the day is 4 + 1 = 5;
        // afterwards 5 are signed, today included, and it stays 5. With the count alone it would
        // jump to 6.
        me.signCnt++;
        me.signTime = serverSeconds();
      },
    });
    if (answer && !this.destroyed) this.showDays();
  }
}
