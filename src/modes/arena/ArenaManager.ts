/*
 * Holds the ladder, the fights left and the purchases made, as the server last reported them.
 * Loading replaces all three, buying replaces the two counts, and a sweep takes one fight off
 * locally. After each success UPDATE_NPC_MARK is raised through callLater, and ArenaView redraws
 * from these fields when it hears it.
 */
import { openTypeKey } from '#data';
import { callLater } from '#engine';
import { pb } from '#pb';
import { BaseManager, DateRefreshType, privilegeEvents } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { NpcFunctionRegistry, NpcFunctionType, NpcMarkState } from '../../scene/actor/NpcFunctionRegistry';
import { eventBus, GameEvent } from '../../shell/eventBus';

/** The ladder of the arena, and how often the player may still fight on it. */
export class ArenaManager extends BaseManager {
  override dateRefreshType = DateRefreshType.FIVE;
  override reloadsAfter = privilegeEvents;
  override hearsOfChanges = false;

  ranks: pb.ChampionUserInfo[] | undefined;
  remainTimes = 0;
  buyTimes = 0;

  constructor() {
    super();
    // The check reads remainTimes at the moment it is asked, so the mark needs no copy of the
    // count.
    NpcFunctionRegistry.registCheckFunc(NpcFunctionType.ARENA, () =>
      this.remainTimes > 0 ? NpcMarkState.ACCEPT : NpcMarkState.NONE,
    );
  }

  getOpenId = () => openTypeKey.jjc;

  async reqData(): Promise<void> {
    await this.reqChampionLoad();
  }

  async reqChampionLoad(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.ChampionLoadReq());
    const { ranks, remainTimes, buyTimes } = answer;
    // The ladder is replaced as a whole, never edited in place: ArenaView compares the array by
    // identity to see whether its column is out of date.
    Object.assign(this, { ranks, remainTimes, buyTimes });
    callLater(this, this.updateNpcMark);
  }

  async reqChampionBuy(): Promise<pb.ChampionBuyAck | null> {
    const take = ({ remainTimes, buyTimes }: pb.ChampionBuyAck): void => {
      Object.assign(this, { remainTimes, buyTimes });
    };
    const answer = await claim(new pb.ChampionBuyReq(), { take });
    if (answer) callLater(this, this.updateNpcMark);
    return answer;
  }

  /** Who stands below is beaten without a fight. */
  async reqChampionSweep(targetRank: number, userId: number): Promise<boolean> {
    // The ladder stays as it is, since beating somebody below does not move the player.
    const take = (): void => {
      this.remainTimes--;
    };
    const request = new pb.ChampionSweepReq({ targetRank, userId });
    const answer = await claim(request, { take, show: 'dialog', kind: 'arena' });
    if (answer) callLater(this, this.updateNpcMark);
    // A claim that did not go through yields null and becomes false.
    return answer !== null;
  }

  private updateNpcMark(): void {
    eventBus.event(GameEvent.UPDATE_NPC_MARK, NpcFunctionType.ARENA);
  }
}
