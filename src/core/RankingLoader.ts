import type { ListBase } from '#engine';
import { pb } from '#pb';
import { PagedListLoader } from '../base/PagedListLoader';

const pageSize = 10;

/** Fills a list with one of the server's rankings as the player scrolls. */
export class RankingLoader extends PagedListLoader {
  /** From its first place on; `hear` gets each answer, which also tells the three best and the player's own place. */
  show(
    list: ListBase,
    ranking: { type: number; subType?: number },
    hear: (answer: pb.RankLoadByUserOffsetAck) => void,
  ): void {
    this.bindTarget<pb.RankLoadByUserOffsetReq, pb.RankLoadByUserOffsetAck>(
      list,
      pageSize,
      pb.RankLoadByUserOffsetReq,
      null,
      (request) => Object.assign(request, ranking),
      hear,
    );
    this.dataReset();
  }
  /** Who was overtaken between two pages comes with the second one again. */
  protected override append(shown: readonly pb.RankUser[], rows: readonly pb.RankUser[]): pb.RankUser[] {
    const ids = new Set(rows.map(({ id }) => id));
    return [...shown.filter(({ id }) => !ids.has(id)), ...rows];
  }
}
