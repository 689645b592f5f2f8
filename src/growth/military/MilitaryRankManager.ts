/*
 * Keeps the player's rank, the steps within the title and the demands of the rank. Loading,
 * claiming and rising all end in `setMilitaryRankData`, which joins the demands from the tables
 * with the status from the server, replaces the state and then tells listeners. The checks for
 * rewards, rise and badge read only that state.
 */
import { Data } from '#data';
import { EventDispatcher } from '#engine';
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { type SystemIcon, systemIcons } from '../../shell/constants/systemIcons';
import { eventBus, GameEvent } from '../../shell/eventBus';

const badge = 137;

/** Power that a rank demands of a system of growth, and whether its reward is taken. */
export interface MilitarySystem {
  sysId: number;
  limit: number;
  /**
   * Comes from the server, like `status`, while `limit` comes from the row of the rank.
   */
  combat: number;
  status: number;
}

/** The military rank. Raises `CHANGED` when rank or demands have changed. */
export class MilitaryRankManager extends EventDispatcher {
  static readonly CHANGED = 'onMilitaryChanged';

  /** 0 before the first rank. */
  militaryLevel = 0;
  /** Of the present title: steps taken, and all that it has. */
  smallLvl = 0;
  bigLvl = 0;
  /** By system. */
  curMilitaryStatus: ReadonlyMap<number, MilitarySystem> = new Map();

  /**
   * Number of the latest `setMilitaryRankData` call. A call compares it after its wait to see
   * whether a newer one has begun.
   */
  private calls = 0;

  async reqMilitaryLoad(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.MilitaryRankLoadReq());
    // `rebuild` matters for rank 0: it equals the initial `militaryLevel`, so without it no
    // demands would be loaded.
    await this.setMilitaryRankData(answer.currRank, answer.status, true);
  }

  reqMilitaryRankUpGetOne(sysId: number): Promise<pb.MilitaryRankUpOneAck | null> {
    return claim(new pb.MilitaryRankUpOneReq({ militaryType: sysId }), this.claimOptions);
  }

  reqMilitaryRankGetAll(): Promise<pb.MilitaryRankUpAllAck | null> {
    return claim(new pb.MilitaryRankUpAllReq(), this.claimOptions);
  }

  /**
   * Waits for the demands of the new rank before it returns the answer. A null answer leaves
   * everything as it was.
   */
  async reqMilitaryRankUpgrade(): Promise<pb.MilitaryRankUpAck | null> {
    const answer = await claim(new pb.MilitaryRankUpReq());
    if (answer) await this.setMilitaryRankData(answer.currRank, answer.status, true);
    return answer;
  }

  /** Power and properties of a rank. */
  reqMilitaryCombat(rank: number): Promise<pb.MilitaryRankInfoAck> {
    return netService.sendAndWait(new pb.MilitaryRankInfoReq({ militaryRank: rank }));
  }

  /** `rebuild` takes the demands of the rank anew. The latest call wins; without them everything stays. */
  async setMilitaryRankData(
    currRank: number,
    status: pb.MilitaryStatus | undefined,
    rebuild = false,
  ): Promise<void> {
    const call = ++this.calls;
    // When the current demands are reused there is no wait, and the whole update runs before the
    // caller goes on.
    const demands =
      rebuild || currRank !== this.militaryLevel
        ? await loadDemands(currRank).catch(() => null)
        : [...this.curMilitaryStatus.values()];
    // Nothing has been written up to here, so a failed or overtaken load leaves the old state
    // whole. If calls 1 and 2 overlap, `calls` is 2 and call 1 ends here, even if call 2 fails.
    if (!demands || call !== this.calls) return;
    this.militaryLevel = currRank;
    this.smallLvl = status?.lvl ?? 0;
    this.bigLvl = status?.totalLvl ?? 0;
    // The demands decide which systems are listed. One that only the status names is left out; one
    // that the status lacks gets power 0 and `AwardStatus.none`.
    this.curMilitaryStatus = new Map(
      demands.map(({ sysId, limit }) => {
        const { combat = 0, status: state = AwardStatus.none } = status?.militaryStatus.get(sysId) ?? {};
        return [sysId, { sysId, limit, combat, status: state }];
      }),
    );
    // Comes after all fields are set, so listeners never see a new rank with old demands.
    this.event(MilitaryRankManager.CHANGED);
    eventBus.event(GameEvent.BADGE_UPDATE, [badge]);
  }

  getMaxLevel(): number {
    return Data.maxMilitarys;
  }
  getSysConfig(sysId: number): SystemIcon | undefined {
    return systemIcons[sysId];
  }
  getSysCombat(sysId: number): number {
    return this.curMilitaryStatus.get(sysId)?.combat ?? 0;
  }
  getMilitaryStatus(sysId: number): number {
    return this.curMilitaryStatus.get(sysId)?.status ?? AwardStatus.none;
  }

  /**
   * `every` is true for an empty list, so the length is checked as well; otherwise a rank without
   * demands could rise.
   */
  checkCanLeveUp(): boolean {
    const systems = [...this.curMilitaryStatus.values()];
    return (
      this.militaryLevel < this.getMaxLevel() &&
      systems.length > 0 &&
      systems.every(({ status }) => status === AwardStatus.claimed)
    );
  }

  checkCanGet(sysId: number): boolean {
    return this.getMilitaryStatus(sysId) === AwardStatus.claimable;
  }

  /**
   * Lit for a reward that waits as well as for a possible rise.
   */
  async checkBadge(): Promise<boolean> {
    return (
      [...this.curMilitaryStatus.keys()].some((sysId) => this.checkCanGet(sysId)) || this.checkCanLeveUp()
    );
  }

  private get claimOptions() {
    return {
      show: 'dialog',
      // Passes no `rebuild`: while the rank is unchanged, a claim renews only power and status and
      // keeps the limits.
      take: ({ currRank, status }: pb.MilitaryRankUpOneAck | pb.MilitaryRankUpAllAck) =>
        void this.setMilitaryRankData(currRank, status),
    } as const;
  }
}

/** Who has no rank yet works on the first one. */
async function loadDemands(rank: number): Promise<{ sysId: number; limit: number }[]> {
  // Ranks 0 and 1 both read row 1. A missing row gives an empty list, which is stored, whereas a
  // failed load rejects and the caller keeps its state.
  const row = await Data.getMilitaryAsync(Math.max(1, rank));
  return row?.limit.map(({ key, value }) => ({ sysId: key, limit: value })) ?? [];
}
