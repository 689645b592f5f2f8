import { openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { netService } from '../../net/netService';
import { growingEquipment } from '../../shell/constants/equipment';
import { gameGlobal } from '../../shell/gameGlobal';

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
      if (highest !== undefined && piece.specialType === growingEquipment) piece.maxGrow = highest;
    });
    this.ready = true;
  }
}
