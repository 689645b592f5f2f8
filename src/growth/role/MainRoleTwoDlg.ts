import { openTypeKey } from '#data';
import { reportError } from '#engine';
import { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { MainRoleTab, TreasureType } from '../../shell/constants/dialogTabs';
import { gameGlobal } from '../../shell/gameGlobal';
import { pageTabs } from '../shared/pageTabs';
import { roleTabs } from './roleTabs';

/** Everything that makes the role itself stronger. */
export class MainRoleTwoDlg extends CommonDoubleTabDlg {
  override closeGuide = 4001;
  /** From now on tabs change by the player's hand. */
  private takesTaps = false;

  protected override getTabData(): TabItem[] {
    return pageTabs(roleTabs);
  }

  protected override onLoadComplete(): void {
    super.onLoadComplete();
    this.takesTaps = true;
  }

  protected override onTbrMainChange(): void {
    super.onTbrMainChange();
    if (this.takesTaps && this.getCurMainType() === MainRoleTab.TREASURE) this.goToPills().catch(reportError);
  }

  /** Pills that can be eaten are worth more than the page seen last. */
  private async goToPills(): Promise<void> {
    const { mOpen, skill } = gameGlobal.manager;
    const last = this.tbrSub.data.length - 1;
    const subType = this.getCurSubType();
    if (!mOpen.checkModuleOpenByID(openTypeKey.moxueshi) || !(await skill.checkSnowLotusBadge())) return;
    // The player may have gone on meanwhile.
    if (this.destroyed || this.getCurMainType() !== MainRoleTab.TREASURE || this.getCurSubType() !== subType)
      return;
    if ((this.tbrSub.data[last] as TabItem | undefined)?.type !== TreasureType.SNOW_LOTUS) return;
    this.tbrSub.selectedIndex = last;
  }
}
