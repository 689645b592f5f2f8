/*
 * Keeps the server's record of the equipment collection and works out which pieces the bag could
 * add to it. `load` fetches the record, `collect` hands in a piece and merges the answer, and
 * `collectable` compares the record with the bag at the time of the call. Changes are announced on
 * the event bus after the record is up to date, so listeners can read it at once.
 */
import { Data } from '#data';
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { closeScreen } from '../../core/link/openScreen';
import { netService } from '../../net/netService';
import { equipParts } from '../../shell/constants/equipment';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

const badge = 26;
const consumingDialogs = ['EquipCompareTipsDlg', 'EquipActiveDlg'] as const;

/** Sets of equipment whose pieces are given up for good, each for one place of its set. */
export class EquipCollector {
  /** Missing before the first load. */
  state: pb.LoadEquipCollectionAck | undefined;

  async load(): Promise<void> {
    this.state = await netService.sendAndWait(new pb.LoadEquipCollectionReq());
    eventBus.event(GameEvent.BADGE_UPDATE, badge);
  }

  async collect(pos: number, equipBagId: number, setId: number): Promise<boolean> {
    const answer = await claim(new pb.CollectEquipCollectionReq({ pos, equipBagId, setId }));
    if (!answer) return false;
    // These close only after the claim has succeeded; a failed one leaves them open.
    for (const name of consumingDialogs) closeScreen(name);
    const { collections, userProps, collectionCombat } = answer;
    if (this.state) {
      // Set ids count from 1 and the array from 0, so set 3 is stored at index 2. `collectable`
      // relies on the same order.
      for (const set of collections) this.state.collections[set.setId - 1] = set;
      Object.assign(this.state, { userProps, collectionCombat });
    }
    eventBus.event(GameEvent.MASTER_EQUIP_CHANGE, [collections]);
    eventBus.event(GameEvent.EQUIP_CHANGED);
    return true;
  }

  /** Equipment that the bag could give to the set now, by position; null before the first load. */
  collectable(setId: number): Record<number, number> | null {
    if (!this.state) return null;
    const collected = this.state.collections[setId - 1]?.posId ?? [];
    const found: Record<number, number> = {};
    for (const id of Data.getEquipCollection(setId)?.item ?? []) {
      if (!gameGlobal.manager.player.me.equips.findInBag(({ equipmentId }) => equipmentId === id)) continue;
      // A type may fit several positions, as a ring fits 7 and 8. One ring in the bag is then
      // listed for both, as long as neither is collected, and a later piece of the set for the
      // same position replaces an earlier one.
      const positions = equipParts[Data.getEquipment(id)?.type ?? 0]?.pos ?? [];
      for (const pos of positions) if (!collected.includes(pos)) found[pos] = id;
    }
    return found;
  }

  get canCollect(): boolean {
    // Goes through all sets from 1 to the maximum. Before the first load they all yield null,
    // which counts as nothing to collect.
    return Array.from({ length: Data.maxEquipCollections }, (_, index) => this.collectable(index + 1)).some(
      (found) => found && Object.keys(found).length > 0,
    );
  }
}
