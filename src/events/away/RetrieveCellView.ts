/*
 * Fills one row of the missed runs from its entry, taking the icon and the wording of the duration
 * from the offline reward manager.
 */
import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { showClaim } from '../../items/rewards/showClaim';
import { gameGlobal } from '../../shell/gameGlobal';
import type { OfflineUserEntry } from './OfflineRewardManager';

/** Runs of one system that were missed. */
export class RetrieveCellView extends CellView {
  declare imgIcon: ImageView;
  declare lblTimes: Label;
  declare lblDuration: Label;
  declare lblTitle: Label;
  declare lblVip: Label;
  declare lstReward: List;
  declare btnGet: Button;
  declare imgTaken: ImageView;

  override updateData({ offlineData, status }: OfflineUserEntry): void {
    const { offlineReward } = gameGlobal.manager;
    const { findType, findTimes, offlineSeconds, offlineRewards, offlineStatic } = offlineData;
    // Without `offlineStatic` both bonuses read "+0%".
    const { titleAddPercent = 0, vipAddPercent = 0 } = offlineStatic ?? {};
    this.imgIcon.skin = offlineReward.getSysConf(findType)?.icon?.icon ?? '';
    this.lblTimes.text = `${findTimes}次`;
    // For missed runs `offlineSeconds` is a length of time, while the manager treats the
    // cultivation entry's as a starting moment.
    this.lblDuration.text = offlineReward.second2DHMS(offlineSeconds);
    this.lblTitle.text = `称号  +${titleAddPercent}%`;
    this.lblVip.text = `特权  +${vipAddPercent}%`;
    // Renames the fields for the reward list; after a claim the counts are 0, as the manager
    // clears them.
    this.lstReward.data = offlineRewards.map(({ id, num }) => ({ index: id, count: num }));
    // Gets the cell itself, with `btnGet` and `imgTaken`, which nothing else in this class sets.
    showClaim(this, status);
  }
}
