import { pb } from '#pb';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';

/** Rankings that the server sends unasked. The ranking dialog loads its own. */
export class RankManager {
  onRankLoadByUserNtf({ ranks, topThree, type, myRank }: pb.RankLoadByUserNtf): void {
    eventBus.event(GameEvent.RANK_LOADED, [ranks, topThree, type, myRank]);
  }

  reqRankLoad(type: number, isCross = false): void {
    netService.send(new pb.RankLoadByUserReq({ type, isCross }));
  }

  async reqRankLoadByUserPage(type: number, isFront: boolean, page = 1): Promise<void> {
    const request = new pb.RankLoadByUserPageReq({ type, isFront, page });
    const { ranks } = await netService.sendAndWait(request);
    eventBus.event(GameEvent.RANK_LOAD_USER_PAGE, [ranks]);
  }

  /** The list stays in order of places, each of which stands in it once. */
  updateCurPlayerList(list: pb.RankInfo[], rows: readonly pb.RankInfo[]): void {
    const places = new Set(list.map(({ rank }) => rank));
    list.push(...rows.filter(({ rank }) => !places.has(rank) && places.add(rank)));
    list.sort((one, other) => one.rank - other.rank);
  }
}
