import { Data, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { openScreen } from '../../core/link/openScreen';
import type { DiagramItem } from '../../core/player/collections/DiagramItem';
import { netService } from '../../net/netService';
import { checkCostsEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { grow } from '../shared/grow';
import { sumAmounts } from '../shared/sumAmounts';

export const diagramParts = [1, 2, 3, 4, 5, 6, 7, 8] as const;
const badge = { newPiece: 33, strengthen: 35, activate: 36 } as const;
const surprise = 22;
const firstPieceId = 400_000;

/** Rows of a slot's level: that of the level reached, and of the next one, which has the price. */
type StrengthenRows = [now: Data.GossipStrengthen | null, next: Data.GossipStrengthen | null];

const pieces = () => gameGlobal.manager.player.me.diagrams;

/** The eight trigrams: levels of their slots, and the sets that have been activated. The pieces are the player's. */
export class DiagramManager extends BaseManager {
  /** Level by part, 0 for a slot that has none. */
  readonly slots: Record<number, number> = {};
  setDatas: Data.GossipSet[] = [];
  activeSets: Data.GossipSet[] = [];

  /** Pieces may lie in the bag before their screen opens. */
  getOpenId = (): number => openTypeKey.equipEnter;
  reqData = (): Promise<void> => this.reqGossipSlotLoad();

  // ---------------------------------------------------------------- requests

  async reqGossipSlotLoad(): Promise<void> {
    const { gossipSlots } = await netService.sendAndWait(new pb.GossipSlotLoadReq());
    for (const part of diagramParts)
      this.slots[part] = gossipSlots.find((slot) => slot.part === part)?.Level ?? 0;
    if (!this.setDatas.length) this.getAllSetData();
    eventBus.event(GameEvent.BADGE_UPDATE, [badge.activate, badge.strengthen, badge.newPiece]);
  }

  /** Wears a piece. */
  async reqGossipChange(id: number): Promise<pb.GossipChangeAck | null> {
    const answer = await grow(new pb.GossipChangeReq({ id }));
    if (!answer?.gossip) return answer;
    pieces().updateData(answer.gossip);
    const piece = pieces().get(answer.gossip.id)!;
    for (const other of pieces().filter(({ type }) => type === piece.type))
      if (other !== piece) other.owner = 0;
    eventBus.event(GameEvent.DIAGRAM_CHANGED, piece);
    // A slot can be strengthened once it holds a piece.
    eventBus.event(GameEvent.BADGE_UPDATE, [badge.newPiece, badge.activate, badge.strengthen]);
    return answer;
  }

  async reqGossipSetActive(): Promise<pb.GossipSetActiveAck | null> {
    const answer = await grow(new pb.GossipSetActiveReq());
    if (!answer) return null;
    const before = this.getSuitPropDatas();
    this.updateActiveSetsInfo(answer.activeId);
    void openScreen('DiagramActivePropDlg', 'popup', {
      params: [before, this.getSuitPropDatas()],
    });
    eventBus.event(GameEvent.BADGE_UPDATE, [badge.activate, badge.newPiece]);
    return answer;
  }

  reqGossipSmelt(ids: number[]): Promise<pb.GossipSmeltAck | null> {
    return grow(new pb.GossipSmeltReq({ ids }), { show: 'dialog', badges: [badge.newPiece] });
  }

  reqGossipStrengthen(part: number): Promise<pb.GossipStrengthenAck | null> {
    return grow(new pb.GossipStrengthenReq({ part }), {
      surprise,
      badges: [badge.strengthen],
      take: ({ gossipSlot }) => {
        if (gossipSlot) this.slots[gossipSlot.part] = gossipSlot.Level;
      },
    });
  }

  // ---------------------------------------------------------------- sets

  /** The server names sets by their grade. */
  updateActiveSetsInfo(grades: number | readonly number[]): void {
    if (!this.setDatas.length) this.getAllSetData();
    const added = [grades].flat().flatMap((grade) => this.getSuitDataByGrade(grade) ?? []);
    this.activeSets = [...new Set([...this.activeSets, ...added])];
  }

  getAllSetData(): Data.GossipSet[] {
    this.setDatas = rowsOf(Data.GossipSets, Data.getGossipSet);
    return this.setDatas;
  }

  getSuitDataByGrade(grade: number): Data.GossipSet | undefined {
    return this.setDatas.find((set) => set.grade === grade);
  }

  getSuitPropDatas(): Record<number, number> {
    return sumAmounts(this.activeSets.map(({ properties }) => properties));
  }

  /** The grade that can be worn. */
  getCurDiagramGrade(): number {
    return this.highestActiveGrade + 1;
  }

  checkDiagramCanUse(grade: number): boolean {
    return grade === this.getCurDiagramGrade();
  }

  /** Eight worn pieces of one grade, whose set is still asleep. */
  checkCurDiagramCanActive(): boolean {
    const worn = pieces().filter(({ owner }) => owner);
    const grades = new Set(worn.map(({ quality }) => quality));
    const [grade = 0] = grades;
    const set = this.getSuitDataByGrade(grade);
    return worn.length >= diagramParts.length && grades.size === 1 && !!set && !this.activeSets.includes(set);
  }

  // ---------------------------------------------------------------- pieces

  /** Id of the piece and of its item. */
  getGossipIdInSet(part: number, grade: number): number {
    return 1000 * grade + part + firstPieceId;
  }

  getWorn(part: number): DiagramItem | undefined {
    return pieces().find(({ owner, type }) => owner && type === part);
  }

  hasOwnDiagram(grade: number, part: number): boolean {
    return pieces().find(({ quality, type }) => quality === grade && type === part) !== undefined;
  }

  checkItemIsNew(grade: number, part: number): boolean {
    return this.checkDiagramCanUse(grade) && this.getWorn(part)?.quality !== grade;
  }

  checkPartHaveNew(part: number): boolean {
    const grade = this.getCurDiagramGrade();
    return this.checkItemIsNew(grade, part) && this.hasOwnDiagram(grade, part);
  }

  checkDiagramNewEquipBadge(): boolean {
    return diagramParts.some((part) => this.checkPartHaveNew(part));
  }

  /** Ids of the pieces that nobody needs any more. */
  filterDiagramRecover(part: number): number[] {
    return pieces()
      .filter(({ owner, type, quality }) => !owner && type === part && quality <= this.highestActiveGrade)
      .map(({ id }) => id);
  }

  // ---------------------------------------------------------------- slots

  getCostItemsByPart(part: number): Promise<StrengthenRows> {
    const id = this.getNextRowId(part);
    return Data.getGossipStrengthenAsync([id - 1, id]) as Promise<StrengthenRows>;
  }

  async checkCurPatrLvlCanStrength(part: number): Promise<boolean> {
    return (await this.findPayable([part])) === part;
  }

  async checkCanStrength(): Promise<boolean> {
    return (await this.findPayable(diagramParts)) !== undefined;
  }

  /** The slot to be raised next: the lowest that can be paid, or the lowest of all. 0 when nothing is worn. */
  async selectMinPartStrength(): Promise<number> {
    const level = (part: number): number => this.slots[part] ?? 0;
    const candidates = diagramParts
      .filter((part) => level(part) > 0 || this.getWorn(part))
      .sort((one, other) => level(one) - level(other));
    return (await this.findPayable(candidates)) ?? candidates[0] ?? 0;
  }

  /** The first of these slots that holds a piece and whose next level can be paid. */
  private async findPayable(parts: readonly number[]): Promise<number | undefined> {
    const worn = parts.filter((part) => this.getWorn(part));
    const rows = await Data.getGossipStrengthenAsync(worn.map((part) => this.getNextRowId(part)));
    return worn.find((_, index) => rows[index] && checkCostsEnough(rows[index].item));
  }

  /** Level 0 has no row: its step costs as much as that from level 1. */
  private getNextRowId(part: number): number {
    return 10_000 * part + (this.slots[part] || 1) + 1;
  }

  private get highestActiveGrade(): number {
    return Math.max(0, ...this.activeSets.map(({ grade }) => grade));
  }
}
