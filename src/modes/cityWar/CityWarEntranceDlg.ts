/*
 * Shows the display rewards of region 1 as a row of icons and leads guild members to that region's
 * map, closing itself once the attempt to open the map has ended.
 */
import { Data, openTypeKey } from '#data';
import type { Box } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import type { BaseIcon } from '../../items/icons/BaseIcon';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitRepeatListWidth } from '../../shell/listLayout';
import { queueMessage } from '../../shell/messages';

const regionType = 1;

/** What the cities bring, and the way to their map. */
export class CityWarEntranceDlg extends BaseDialog {
  override moduleKey = openTypeKey.mineoccupy;
  declare lstReward: List;

  protected override onCreate(): void {
    const rewards = Data.getMineRegion(regionType)?.rewardDisplay ?? [];
    this.lstReward.data = [...rewards];
    fitRepeatListWidth(rewards, this.lstReward, 96);
  }

  protected onLstRewardRender(cell: Box, index: number): void {
    const { key } = this.lstReward.getItem(index) as Data.ItemInfo;
    (cell.getChildByName('viewIcon') as BaseIcon).showItem(key);
  }

  protected onBtnEnterClick(): void {
    const { player, cityWar } = gameGlobal.manager;
    if (!player.me.guildId) {
      queueMessage('请先加入行会');
      return;
    }
    // Serves both outcomes, as the map's promise rejects when the player stays where he is. The
    // dialog may have been destroyed while the map loaded.
    const close = (): void => {
      if (!this.destroyed) this.close();
    };
    // Passing the region skips the branch for a last fight in a city of champions.
    cityWar.showCitywarMap(true, regionType).then(close, close);
  }
}
