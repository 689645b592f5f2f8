import { openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { netService } from '../../net/netService';
import { gameGlobal } from '../../shell/gameGlobal';

const grows = 1;

/** Equipment that grows with the role's level, up to a level of its own. */
export class GrowEquipManager extends BaseManager {
  override reconnectReset = false;
  ready = false;
  /** Highest level by the id of the equipment. */
  maxLvlDict: Record<number, number> = {};

  getOpenId = (): number => openTypeKey.equipEnter;
  reqData = (): Promise<void> => this.reqEquipGrowData();

  async reqEquipGrowData(): Promise<void> {
    if (this.ready) return;
    const request = new pb.EquipGrowUpMaxLevelReq();
    const { maxLevels } = await netService.sendAndWait(request);
    this.maxLvlDict = Object.fromEntries(maxLevels);
    gameGlobal.manager.player.me.equips.each((piece) => {
      const highest = this.maxLvlDict[piece.equipmentId];
      if (highest !== undefined && piece.specialType === grows) piece.maxGrow = highest;
    });
    this.ready = true;
  }
}
