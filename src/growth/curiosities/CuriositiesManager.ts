/*
 * Keeps the server's records of the player's curiosities and combines them with the table rows to
 * tell what each one has, costs and can do next. Loading replaces the records, while the answers
 * to single requests are merged into them; the queries read them on the spot, so nothing derived
 * has to be kept in step. A curiosity without a record counts as inactive, with zero stars,
 * strength and stage. The checks for single steps feed the row check, which in turn feeds the red
 * point of a kind.
 */
import { Data, openTypeKey, rowsOf } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { netService } from '../../net/netService';
import { CuriositiesType } from '../../shell/constants/itemKinds';
import { checkCostsEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { type GrowOptions, grow } from '../shared/grow';

/** Red point of the first kind; the others follow. */
export const firstBadge = 127;
const surprise = 11;

type Row = Data.ArtifactCuriosities;
/** What all answers about one curiosity have in common. */
type CuriosityAck = pb.Message & { artifactItem?: pb.Curiosity };

/** The curiosities that the player has brought to life; one of each kind can be worn. */
export class CuriositiesManager extends BaseManager {
  /**
   * Holds one record per activated curiosity; having a record is what makes it active.
   */
  private records: pb.Curiosity[] = [];

  getOpenId = (): number => openTypeKey.fabaoHuang;

  async reqData(): Promise<void> {
    const { artifactItems } = await netService.sendAndWait(new pb.ArtifactLoaderReq());
    // The whole list is replaced before the events go out, so listeners already read the new
    // state. Records fetched earlier are no longer the manager's own after this.
    this.records = artifactItems;
    eventBus.event(GameEvent.CURIOSITIES_DATA_CHANGE);
    const kinds = [CuriositiesType.TIAN, CuriositiesType.DI, CuriositiesType.XUAN, CuriositiesType.HUANG];
    eventBus.event(
      GameEvent.BADGE_UPDATE,
      kinds.map((kind) => firstBadge + kind),
    );
  }

  // ---------------------------------------------------------------- requests

  reqArtifactWear(artifactId: number): Promise<pb.ArtifactWearAck | null> {
    return grow(new pb.ArtifactWearReq({ artifactId }), {
      take: ({ artifactItem }) => {
        // The one worn so far must be cleared before the merge. If it is the same curiosity, the
        // merge sets its flag again; the other way round it would end up not worn. The fallback -1
        // matches no kind.
        const worn = artifactItem && this.getWearedItem(getRow(artifactItem.id)?.type ?? -1);
        if (worn) worn.wear = 0;
        this.merge(artifactItem);
      },
    });
  }

  reqArtifactActivation(artifactId: number): Promise<pb.ArtifactActivationAck | null> {
    return this.raise(artifactId, new pb.ArtifactActivationReq({ artifactId }));
  }
  reqArtifactStar(artifactId: number): Promise<pb.ArtifactStarAck | null> {
    return this.raise(artifactId, new pb.ArtifactStarReq({ artifactId }));
  }
  reqArtifactGrade(artifactId: number): Promise<pb.ArtifactGradeAck | null> {
    return this.raise(artifactId, new pb.ArtifactGradeReq({ artifactId }));
  }
  reqArtifactStrength(artifactId: number): Promise<pb.ArtifactStrengthAck | null> {
    return this.raise(artifactId, new pb.ArtifactStrengthReq({ artifactId }), { surprise });
  }

  /**
   * Shared path of the requests that make a curiosity grow: sends, merges the record from the
   * answer and names the red point of its kind for updating.
   */
  private raise<Answer extends CuriosityAck>(
    id: number,
    request: pb.Request<Answer>,
    options: GrowOptions<Answer> = {},
  ): Promise<Answer | null> {
    const row = getRow(id);
    // The options are spread first, so they can add to the request but not replace the badges or
    // the merge.
    return grow(request, {
      ...options,
      badges: row ? [firstBadge + row.type] : [],
      take: ({ artifactItem }) => this.merge(artifactItem),
    });
  }

  /**
   * A known record is changed in place, so references to it stay valid; a new one is appended,
   * which activates the curiosity. An answer without a record changes nothing.
   */
  private merge(record: pb.Curiosity | undefined): void {
    if (!record) return;
    const held = this.recordOf(record.id);
    if (held) Object.assign(held, record);
    else this.records.push(record);
  }

  // ---------------------------------------------------------------- what the player has

  isActive(id: number): boolean {
    return this.recordOf(id) !== undefined;
  }
  isWear(id: number): boolean {
    return (this.recordOf(id)?.wear ?? 0) > 0;
  }
  getStarCount(id: number): number {
    return this.recordOf(id)?.star ?? 0;
  }
  getStrengthCount(id: number): number {
    return this.recordOf(id)?.strength ?? 0;
  }
  getStageCount(id: number): number {
    return this.recordOf(id)?.grade ?? 0;
  }
  getCombat(id: number): number {
    return Number(this.recordOf(id)?.combat ?? 0);
  }
  /**
   * Null when nothing of the kind is worn. Should more than one record be marked, the last one
   * counts.
   */
  getWearedItem(kind: number): pb.Curiosity | null {
    return this.records.findLast(({ id, wear }) => wear > 0 && getRow(id)?.type === kind) ?? null;
  }
  getActiveCount(): number {
    return this.records.length;
  }

  // ---------------------------------------------------------------- what it takes

  /** The row by which the level after `strength` is reckoned, usually the next one of the player. */
  getStrengthData(id: number, strength = this.getStrengthCount(id)): Data.ArtifactExpression | null {
    const tiers = rowsOf(Data.ArtifactExpressions, Data.getArtifactExpression);
    // Takes the last row that begins at or below the next level, so the rows of a curiosity must
    // be in ascending order of level. With rows at 1 and 10, strength 8 still uses the first and
    // strength 9 the second.
    return tiers.findLast(({ artifactId, lvl }) => artifactId === id && lvl <= strength + 1) ?? null;
  }

  /**
   * Price of the level after the given strength. An empty list means that no level follows, either
   * because of the cap or because there is no row for it.
   */
  newStrengthCost({ curiositiesId, levelCap }: Row, strength: number): Data.ItemInfo[] {
    const tier = strength < levelCap ? this.getStrengthData(curiositiesId, strength) : null;
    if (!tier) return [];
    const { item, itemup, lvl } = tier;
    // Grows linearly from the level where the row begins, and rounds down. A count of 10 with
    // itemup 0.25 from level 1 costs 12 at strength 1 (12.5) and 15 at strength 2.
    const grown = (count: number): number => Math.floor(count + count * itemup * (strength + 1 - lvl));
    return item.map(({ key, value }) => new Data.ItemInfo([key, grown(value)]));
  }

  /**
   * Each star costs the same. The list belongs to the table row, so callers must not change it.
   */
  newStarCost({ starMax, starRes }: Row, star: number): Data.ItemInfo[] {
    return star < starMax ? starRes : [];
  }

  checkActive({ curiositiesId, activation }: Row): boolean {
    return !this.isActive(curiositiesId) && checkCostsEnough(activation);
  }
  checkStrength(row: Row): boolean {
    // An inactive curiosity has a price here too, as its strength reads 0; that is why activity is
    // tested as well. Empty costs mean the top, not a free step.
    const costs = this.newStrengthCost(row, this.getStrengthCount(row.curiositiesId));
    return this.isActive(row.curiositiesId) && costs.length > 0 && checkCostsEnough(costs);
  }
  checkStar(row: Row): boolean {
    const costs = this.newStarCost(row, this.getStarCount(row.curiositiesId));
    return this.isActive(row.curiositiesId) && costs.length > 0 && checkCostsEnough(costs);
  }
  checkStage({ curiositiesId, stageMax, stageRes }: Row): boolean {
    // The top is told by the stage itself here, not by an empty list of costs.
    const isBelowTop = this.getStageCount(curiositiesId) < stageMax;
    return this.isActive(curiositiesId) && isBelowTop && checkCostsEnough(stageRes);
  }
  /** Something can be done with it. */
  checkRow(row: Row): boolean {
    return this.checkActive(row) || this.checkStar(row) || this.checkStage(row) || this.checkStrength(row);
  }

  /**
   * A closed kind has no red point, whatever could be done in it.
   */
  checkBadge(kind: number): boolean {
    return this.isKindOpen(kind) && this.getShownRows(kind).some((row) => this.checkRow(row));
  }
  getCanActiveItem(kind: number): Row | null {
    // Before the first load everything looks as if it could still be activated.
    if (!this.isGetData || !this.isKindOpen(kind)) return null;
    return this.getShownRows(kind).find((row) => this.checkActive(row)) ?? null;
  }

  /** Some are prepared, but can't be had yet. */
  getShownRows(kind: number): Row[] {
    // The filter makes a new array, which callers may sort without disturbing the table.
    return rowsOf(Data.ArtifactCuriositiess, Data.getArtifactCuriosities).filter(
      ({ type, showArtifact }) => type === kind && showArtifact > 0,
    );
  }

  /** The modules of the four kinds follow each other. */
  isKindOpen(kind: number, showTip = false): boolean {
    // The kind is an offset here, as it is for the red points, so its number can't be changed
    // freely.
    return gameGlobal.manager.mOpen.checkModuleOpenByID(this.getOpenId() + kind, showTip);
  }

  private recordOf(id: number): pb.Curiosity | undefined {
    return this.records.find((record) => record.id === id);
  }
}

/**
 * Can stand below the class, because the methods call it after the module has been evaluated.
 */
const getRow = (id: number): Row | null => Data.getArtifactCuriosities(id);
