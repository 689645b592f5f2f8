/*
 * Holds the player's legend sets and answers what each piece can do next and whether it can be
 * paid. Loading replaces the whole map, while a raise writes the new grade and staticId into the
 * piece already there. The red points build on each other: a piece is checked by its state, its
 * next row and its costs, a set by its pieces, and the whole by its sets.
 */
import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { netService } from '../../net/netService';
import { checkCostsEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { grow } from '../shared/grow';

/** Positions of the pieces of a set. */
export const LegendSlotRange = { START: 1, END: 8 } as const;
export const legendPieces = LegendSlotRange.END - LegendSlotRange.START + 1;

export const LegendEquipState = { ACTIVE: 0, LVL_UP: 1, MAX_LVL: 2 } as const;
export type LegendEquipState = (typeof LegendEquipState)[keyof typeof LegendEquipState];

const badges = [31];
const surpriseKind = 21;
/**
 * Higher than MAXLVL, so it never wins against a real grade in the minimum.
 */
const noGrade = 10_000;
/**
 * Two grades of the same piece lie this far apart in the table's ids.
 */
const idsPerGrade = 100;

/** Sets of eight pieces. The lowest of them tells the grade of the set. */
export class LegendEquipManager extends BaseManager {
  readonly MAXLVL = 9;

  legendEquips: ReadonlyMap<number, pb.LegendEquipSet> = new Map();

  getOpenId = (): number => openTypeKey.legendEquip;
  reqData = (): Promise<void> => this.reqLoadLegendEquip();

  async reqLoadLegendEquip(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.LoadLegendEquipReq());
    this.legendEquips = answer.legendEquips;
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  /**
   * The piece is changed in place, so views must be told to draw again; no new object shows them
   * the change. If the answer names no piece, or the set isn't loaded, nothing is written.
   */
  reqLegendEquipUpgrade(setType: number, pos: number): Promise<pb.UpdateLegendEquipAck | null> {
    return grow(new pb.UpdateLegendEquipReq({ setType, pos }), {
      badges,
      surprise: surpriseKind,
      take: ({ legendEquipUpdate: changed }) => {
        const piece = changed && this.getPiece(setType, changed.pos);
        if (piece) Object.assign(piece, { staticId: changed.staticId, grade: changed.grade });
      },
    });
  }

  getPiece(setType: number, pos: number): pb.LegendEquip | undefined {
    return this.piecesOf(setType).find((piece) => piece.pos === pos);
  }

  /** 10000 without a piece. */
  getCurLegendEquipSetGrade(setType: number): number {
    // One unforged piece holds the whole set at 0: grades 3, 3 and 0 give 0.
    return Math.min(noGrade, ...this.piecesOf(setType).map(({ grade }) => grade));
  }

  /**
   * Set 2 at grade 3 is row 2003.
   */
  getLegendEquipSetData(setType: number, grade: number): Data.LegendEquipSet | null {
    return Data.getLegendEquipSet(1000 * setType + grade);
  }

  /**
   * 10201, grade 2 of piece 1 in set 1, becomes 10301. The id is only computed here; whether the
   * row exists shows when it is looked up.
   */
  getNextId(staticId: number): number {
    return staticId + idsPerGrade;
  }

  getState({ grade }: pb.LegendEquip): LegendEquipState {
    if (grade <= 0) return LegendEquipState.ACTIVE;
    return grade >= this.MAXLVL ? LegendEquipState.MAX_LVL : LegendEquipState.LVL_UP;
  }

  /** The row whose costs the next step takes; none at the top. */
  getNextStep(piece: pb.LegendEquip): Data.LegendEquip | null {
    const state = this.getState(piece);
    if (state === LegendEquipState.MAX_LVL) return null;
    const isNew = state === LegendEquipState.ACTIVE;
    // An unforged piece already carries the id of its first grade, so forging is paid from its own
    // row. Looking one grade ahead would show the costs of the second.
    return Data.getLegendEquip(isNew ? piece.staticId : this.getNextId(piece.staticId));
  }

  /**
   * Goes by the table, not by MAXLVL: a piece counts as finished when no row follows its id. A
   * piece that isn't there counts as finished too.
   */
  checkLegendEquipItemMaxLvl(piece: pb.LegendEquip | undefined): boolean {
    return !piece || !Data.getLegendEquip(this.getNextId(piece.staticId));
  }

  /** The player can pay for its next step. */
  checkLegendEquipItemBadge(setType: number, pos: number): boolean {
    const piece = this.getPiece(setType, pos);
    if (!piece || this.checkLegendEquipItemMaxLvl(piece)) return false;
    // Both limits apply: the table may end before MAXLVL, and MAXLVL may stop a piece that still
    // has a further row.
    const step = this.getNextStep(piece);
    return step !== null && checkCostsEnough(step.costItemId);
  }

  checkLegendEquipCanLvlUpByType(setType: number): boolean {
    return this.piecesOf(setType).some(({ pos }) => this.checkLegendEquipItemBadge(setType, pos));
  }

  checkLegendEquipCanLvlUp(): boolean {
    return [...this.legendEquips.keys()].some((setType) => this.checkLegendEquipCanLvlUpByType(setType));
  }

  /**
   * Doesn't load anything itself; before the first answer the map is empty and the result is
   * false.
   */
  async checkLegendEquipBadge(): Promise<boolean> {
    return this.checkLegendEquipCanLvlUp();
  }

  /**
   * An unknown set gives an empty list, so callers can search and map without a check of their
   * own.
   */
  private piecesOf(setType: number): readonly pb.LegendEquip[] {
    return this.legendEquips.get(setType)?.legendEquipList ?? [];
  }
}
