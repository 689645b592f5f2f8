/*
 * Keeps the player's state of the souls and sends the requests that change it. Loading fills the
 * records and collected medals first, then fetches the star rows that the current NPC's souls
 * need. Costs, fullness and badges are worked out from these on each call, so they are right only
 * after a load for that NPC. Changes are announced on the event bus, where the views pick them up.
 */
import { Data, rowsOf } from '#data';
import { pb } from '#pb';
import { netService } from '../../net/netService';
import { checkCostsEnough, checkItemEnough, getOwnedCount } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { queueMessage } from '../../shell/messages';
import { grow } from '../shared/grow';

const topStar = 5;
const badge = { star: 177, merge: 178, medal: 179 } as const;
/** Souls are what all three are paid with. */
const badges = [badge.star, badge.merge, badge.medal];

/** The souls that are locked away at an NPC. Its screens load them. */
export class DemonLockManager {
  /** The NPC whose souls are shown. */
  curNpcId = 0;

  /**
   * By soul id. Having a record is what makes a soul active, even at star 0.
   */
  private readonly records = new Map<number, pb.DemonAtlas>();
  /**
   * By row id, the soul's digits followed by the star. Rows are kept when the NPC changes, so none
   * is fetched again.
   */
  private readonly starRows = new Map<number, Data.DemonStar>();
  /** Medals that have been collected. */
  private collectIds: number[] = [];

  // ---------------------------------------------------------------- requests

  async reqDemonLoad(): Promise<void> {
    const { ids, demonAtlasList } = await netService.sendAndWait(new pb.DemonAtlasLoadReq());
    this.collectIds = ids;
    // Must be done before reqStarInfo, which reads the stars from these records to know which rows
    // to ask for.
    for (const record of demonAtlasList) this.records.set(record.atlasId, record);
    eventBus.event(GameEvent.BADGE_UPDATE, [badge.medal]);
    await this.reqStarInfo();
  }

  /** The rows of the stars reached and of the next ones, as far as they are missing. */
  async reqStarInfo(): Promise<void> {
    const missing = this.getDemonLockListByNpcId()
      .flatMap(({ itemId }) => {
        const star = this.getDemonStar(itemId);
        return [star, star + 1].filter((each) => each <= topStar).map((each) => starRowId(itemId, each));
      })
      .filter((id) => !this.starRows.has(id));
    if (missing.length === 0) return;
    // Empty rows are not stored, so a missing star stays missing for getStarConfig.
    for (const row of await Data.getDemonStarAsync(missing)) if (row) this.starRows.set(row.id, row);
    eventBus.event(GameEvent.BADGE_UPDATE, [badge.star]);
  }

  async reqDemonStarUp(soul: Data.DemonAtlas | null | undefined): Promise<void> {
    if (!soul) return;
    const answer = await grow(new pb.DemonAtlasStarUpReq({ atlasId: soul.itemId }), {
      take: ({ atlasId, atlasStar }) => {
        // For a sleeping soul this adds its first record, which is what activates it.
        this.records.set(atlasId, new pb.DemonAtlas({ atlasId, atlasStar }));
      },
    });
    if (!answer) return;
    eventBus.event(GameEvent.DEMON_STAR_UP);
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  reqDemonMerge(targetId: number): Promise<pb.DemonAtlasMergeAck | null> {
    return grow(new pb.DemonAtlasMergeReq({ targetId }), { show: 'lines', badges });
  }

  /** All that the player has of these souls. */
  reqDemonSell(itemIds: readonly number[]): Promise<pb.DemonAtlasSellAck | null> {
    // Counts are read at the moment of sending, so souls won since the choice are recycled too.
    const items = itemIds.map((index) => new pb.Item({ index, count: getOwnedCount(index) }));
    return grow(new pb.DemonAtlasSellReq({ items }), { show: 'lines', badges });
  }

  async reqDemonCollect({ id, demonIds }: Data.DemonMedal): Promise<pb.DemonAtlasCollectComfirmAck | null> {
    // Checked here to spare a request while a soul of the medal is still asleep.
    if (!this.hasAll(demonIds)) {
      queueMessage('还有元魂未激活');
      return null;
    }
    return grow(new pb.DemonAtlasCollectComfirmReq({ id }), {
      show: 'lines',
      badges: [badge.medal],
      // Makes checkCollectIsActive true at once, without another load.
      take: (answer) => this.collectIds.push(answer.id),
    });
  }

  // ---------------------------------------------------------------- souls

  getDemonLockListByNpcId(): Data.DemonAtlas[] {
    // The filter makes a new array on each call, so callers may sort it.
    return rowsOf(Data.DemonAtlases, Data.getDemonAtlas).filter(({ npcId }) => npcId === this.curNpcId);
  }

  /** Null for a soul that has not been activated. */
  getDemonStarData(itemId: number): pb.DemonAtlas | null {
    return this.records.get(itemId) ?? null;
  }
  /**
   * Gives 0 both for a sleeping soul and for an active one without stars; getDemonStarData tells
   * them apart.
   */
  getDemonStar(itemId: number): number {
    return this.records.get(itemId)?.atlasStar ?? 0;
  }
  getStarConfig(itemId: number, star: number): Data.DemonStar | undefined {
    return this.starRows.get(starRowId(itemId, star));
  }

  /** What the next star costs, or the activation; nothing at the top, or while the rows are on their way. */
  getNextCost({ itemId }: Data.DemonAtlas): Data.ItemInfo | undefined {
    const star = this.getDemonStar(itemId);
    // Without the row of the present star nothing has been loaded for the soul, so no cost is
    // given.
    if (!this.getStarConfig(itemId, star)) return undefined;
    // A sleeping soul pays the cost in row 0, its activation; an active one at star 2 pays that of
    // row 3.
    const next = this.getDemonStarData(itemId) ? star + 1 : star;
    return this.getStarConfig(itemId, next)?.costItems[0];
  }

  isStarFull(itemId: number): boolean {
    const star = this.getDemonStar(itemId);
    // The present row must be there, or a soul whose rows have not arrived would pass for full.
    return Boolean(this.getStarConfig(itemId, star)) && !this.getStarConfig(itemId, star + 1);
  }
  isStarCostFull(soul: Data.DemonAtlas): boolean {
    const cost = this.getNextCost(soul);
    return cost !== undefined && checkItemEnough(cost.key, cost.value);
  }
  isMergeFull({ mergeItems }: Data.DemonAtlas): boolean {
    // A soul without a recipe can't be merged, though an empty list of costs might count as paid.
    return mergeItems.length > 0 && checkCostsEnough(mergeItems);
  }

  // ---------------------------------------------------------------- medals

  getCollectList(): Data.DemonMedal[] {
    return rowsOf(Data.DemonMedals, Data.getDemonMedal).filter(({ npcId }) => npcId === this.curNpcId);
  }
  checkCollectIsActive(id: number): boolean {
    return this.collectIds.includes(id);
  }
  checkCollectIsBadge(id: number): boolean {
    const medal = Data.getDemonMedal(id);
    // The badge is for a medal that can be collected now: known, not yet collected and with all
    // its souls awake.
    return medal !== null && !this.checkCollectIsActive(id) && this.hasAll(medal.demonIds);
  }

  private hasAll(soulIds: readonly number[]): boolean {
    return soulIds.every((id) => this.records.has(id));
  }
}

/** The star is written behind the digits of the soul. */
const starRowId = (itemId: number, star: number): number => Number(`${itemId}${star}`);
