/*
 * Keeps what the player has of fashions: the level of each part, and per type what is worn and
 * whether it is seen. `reqData` fills this from the server, and the other requests go through
 * `grow`, whose `take` callbacks write the answer into the same state. Levels, looks and red
 * points are worked out from that state and the tables when asked for, so `reqData` has to come
 * first. Before it, every level is 0 and nothing is worn.
 */
import { Data, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { netService } from '../../net/netService';
import { checkCostsEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { grow } from '../shared/grow';
import { FashionType } from './FashionType';

export interface FashionDetail {
  /** 0 for none. */
  wearId: number;
  /**
   * While false, `getShowDisplayId` gives 0 even if something is worn.
   */
  isShow: boolean;
}
type Costs = readonly Data.ItemInfo[];

/**
 * `checkBadge` takes 175 for partners and the other two for the role.
 */
const badges = [174, 175, 173];
const partnerBadge = 175;
const listed = 1;

/** One of two lists has to be paid; the second may be missing. */
export const checkOneEnough = (first: Costs, second: Costs): boolean =>
  checkCostsEnough(first) || (second.length > 0 && checkCostsEnough(second));

/** The parts that there are. */
export const fashionParts = ({ type, partIcon }: Data.Fashion): number[] =>
  type === FashionType.ROLE ? partIcon.flatMap((item, index) => (item ? index + 1 : [])) : [0];

/** What role and partner can wear over their own clothes. */
export class FashionManager extends BaseManager {
  /** By fashion and part; parts without a level are still to be won. */
  private levels = new Map<number, Map<number, number>>();
  /**
   * These objects are changed in place and never replaced, so whoever holds one from `getDetail`
   * sees later changes.
   */
  private readonly details: Record<number, FashionDetail> = {
    [FashionType.ROLE]: { wearId: 0, isShow: false },
    [FashionType.PARTNER]: { wearId: 0, isShow: false },
  };

  getOpenId = (): number => openTypeKey.fashion;

  async reqData(): Promise<void> {
    const answers = await Promise.all(
      Object.values(FashionType).map((type) => netService.sendAndWait(new pb.FashionListReq({ type }))),
    );
    // Cleared only after all answers are in: if a request fails, the old levels stay.
    this.levels = new Map();
    for (const { type, wearId, isShow, fashionList } of answers) {
      Object.assign(this.getDetail(type), { wearId, isShow });
      for (const { id, pos } of fashionList)
        this.levels.set(id, new Map([...pos].map(([part, { level }]) => [part, level])));
    }
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  // ---------------------------------------------------------------- steps

  reqFashionLvlUp(id: number, pos: number): Promise<pb.FashionActivateAck | pb.FashionStrengthAck | null> {
    // A part at level 0 has to be won first, which is another request with its own costs.
    return this.getLevel(id, pos) === 0 ? this.reqFashionActivate(id, pos) : this.reqFashionStrength(id, pos);
  }

  reqFashionActivate(id: number, pos: number): Promise<pb.FashionActivateAck | null> {
    return grow(new pb.FashionActivateReq({ id, pos }), {
      badges,
      kind: 'fashion',
      take: (answer) => this.setLevel(answer.id, answer.pos, answer.level),
    });
  }

  reqFashionStrength(id: number, pos: number): Promise<pb.FashionStrengthAck | null> {
    return grow(new pb.FashionStrengthReq({ id, pos }), {
      badges,
      kind: 'fashion',
      // The level is counted up from the one held here, not read from the answer, so each answer
      // may be taken only once.
      take: (answer) => this.setLevel(answer.id, answer.pos, this.getLevel(answer.id, answer.pos) + 1),
    });
  }

  reqFashionChange(id: number): Promise<pb.FashionChangeAck | null> {
    return grow(new pb.FashionChangeReq({ id }), {
      take: (answer) => {
        // The row tells whether role or partner wears it; an id without a row leaves both as they
        // were.
        const row = Data.getFashion(answer.id);
        if (row) this.getDetail(row.type).wearId = row.id;
      },
    });
  }

  reqFashionSetShow(type: number, isShow: boolean): Promise<pb.FashionSetShowAck | null> {
    return grow(new pb.FashionSetShowReq({ type, isShow }), {
      take: (answer) => {
        this.getDetail(type).isShow = answer.isShow;
      },
    });
  }

  // ---------------------------------------------------------------- levels

  getLevel(id: number, pos = 0): number {
    // An unknown fashion or part gives 0, the same as one still to be won. Part 0 is the single
    // part of a partner's fashion.
    return this.levels.get(id)?.get(pos) ?? 0;
  }

  /** Above 0 once all parts are there: before that nobody can wear it. */
  getFashionLevel(id: number, _type: number = FashionType.ROLE): number {
    const row = Data.getFashion(id);
    const levels = row ? fashionParts(row).map((part) => this.getLevel(id, part)) : [];
    // The lowest part counts: levels 3, 2 and 5 give 2, and a missing part gives 0. The length
    // check is needed because `Math.min()` of nothing is Infinity.
    return levels.length > 0 ? Math.min(...levels) : 0;
  }

  getMaxLevel(id: number, pos = 0): number {
    // Fashion 12, part 3 is row 1203. Without a row the top is 0, so the part never counts as able
    // to grow.
    return Data.getFashionMaxGrade(100 * id + pos)?.maxGrade ?? 0;
  }

  getDetail(type: number): FashionDetail {
    return this.details[type]!;
  }

  getStrenthTableId(id: number, pos: number, level: number): number {
    // Fashion 12, part 3, level 1 gives 123001. Ids stay distinct while parts are below 10 and
    // levels below 1000.
    return 10_000 * id + 1000 * pos + level;
  }

  getActiveTableId(id: number, pos: number): number {
    // Fashion 14, part 1 gives 141.
    return 10 * id + pos;
  }

  // ---------------------------------------------------------------- red points

  checkCanActive(id: number, pos: number, level: number): boolean {
    // Any level above 0 skips the lookup and gives false, as the part is already won.
    const row = level === 0 ? Data.getFashionPart(this.getActiveTableId(id, pos)) : null;
    return row !== null && checkOneEnough(row.activationItemId1, row.activationItemId2);
  }

  /** By part. */
  async checkCanStrengthById(id: number): Promise<boolean[]> {
    const row = Data.getFashion(id);
    const growing = (row ? fashionParts(row) : []).filter((part) => {
      const level = this.getLevel(id, part);
      // Level 0 is left to `checkCanActive`, and a part at its top has no next step to pay for.
      return level > 0 && level < this.getMaxLevel(id, part);
    });
    // The row of the present level holds the price of the step to the next. `ids` keeps the order
    // of `growing`, so an index in `rows` leads back to its part.
    const ids = growing.map((part) => this.getStrenthTableId(id, part, this.getLevel(id, part)));
    const rows = ids.length > 0 ? await Data.getFashionStrengthenAsync(ids) : [];
    // Nine places let a part be its own index: 0 for partners, 1 to 8 for the role.
    const result: boolean[] = Array(9).fill(false);
    rows.forEach((cost, index) => {
      result[growing[index]!] =
        cost !== null && checkOneEnough(cost.strengthenItemId1, cost.strengthenItemId2);
    });
    return result;
  }

  checkCanStrengthByIds(fashions: readonly Data.Fashion[], _type: number): Promise<boolean[]> {
    // Winning a part is checked first from tables at hand; the strengthening rows are fetched only
    // if that fails. Results stand in the order of `fashions`.
    return Promise.all(
      fashions.map(
        async (row) =>
          fashionParts(row).some((part) => this.checkCanActive(row.id, part, this.getLevel(row.id, part))) ||
          (await this.checkCanStrengthById(row.id)).includes(true),
      ),
    );
  }

  async checkBadge(badgeId: number): Promise<boolean> {
    // A closed feature shows no red point, whatever could be paid.
    if (!this.isOpen) return false;
    const type = badgeId === partnerBadge ? FashionType.PARTNER : FashionType.ROLE;
    return (await this.checkCanStrengthByIds(this.getFashions(type), type)).includes(true);
  }

  /** Those that its screen lists. */
  getFashions(type: number): Data.Fashion[] {
    return rowsOf(Data.fashions, Data.getFashion).filter(
      (row) => row.type === type && (type === FashionType.PARTNER || row.isShow === listed),
    );
  }

  // ---------------------------------------------------------------- looks

  /** The body to draw, or 0. Partners have no sex. */
  getDisplayIdByFashionId(fashionId: number, sex = -1): number {
    const row = fashionId > 0 ? Data.getFashion(fashionId) : null;
    if (!row) return 0;
    // Every value but 1, the default -1 included, gives the first look.
    return sex === 1 ? row.outlook2 : row.outlook1;
  }

  getShowDisplayId(type: number = FashionType.ROLE): number {
    const { wearId, isShow } = this.getDetail(type);
    return isShow ? this.getDisplayIdByFashionId(wearId, gameGlobal.manager.player.me.sex) : 0;
  }

  private setLevel(id: number, pos: number, level: number): void {
    // The first part won of a fashion finds no map yet, so one is made and stored below.
    const parts = this.levels.get(id) ?? new Map<number, number>();
    parts.set(pos, level);
    this.levels.set(id, parts);
  }
}
