/*
 * Fills a tips block with equipment, either an owned piece through viewData or a table row through
 * setViewModeData. The viewData setter clears the old sections, writes the head and adds the base,
 * random and refining sections in that order. Base values appear at once; growth, stars and
 * refining follow when their loads end, and late results are dropped if their target is gone.
 * setViewMasterData uses the same setter, with a button that asks before it consumes the piece.
 */
import { Data } from '#data';
import { type EquipItem, mainRoleOwner } from '../../core/player/collections/EquipItem';
import { TEXT_COLOR_WHITE } from '../../shell/constants/colors';
import { equipParts, growingEquipment } from '../../shell/constants/equipment';
import { EquipPropsSection } from '../../shell/constants/itemKinds';
import { propId } from '../../shell/constants/propId';
import { gameGlobal } from '../../shell/gameGlobal';
import { playerConfirms } from '../../shell/messages';
import { getRefineRow } from '../equip/positions';
import type { Amounts } from '../props/propTexts';
import { TipsBlock } from './TipsBlock';

export interface EquipTipsData {
  value: EquipItem;
  hasBtn?: boolean;
  isWear?: boolean;
  label?: string;
  cb?: (() => unknown) | null;
  /** Place whose refining and stars count; 0 for none. */
  pos?: number;
}

const weaponPos = 1;
const tooLow = '#eb2200';
const growthColor = '#3aed00';
const refineQuality = { break: 7, level: 8 } as const;

/** All that is to be known of a piece of equipment. */
export class EquipTipsView extends TipsBlock {
  private shown: EquipTipsData | null = null;

  get viewData(): EquipTipsData | null {
    return this.shown;
  }
  set viewData(data: EquipTipsData | null) {
    this.shown = data;
    // Comes first, also for null, so that sections don't pile up from one piece to the next.
    // Destroying them also silences a load still running for the former piece, since addBase
    // checks its section before drawing.
    this.clearSections();
    if (!data) return;
    const { value: piece, pos = 0, hasBtn = false, isWear = false, label = '', cb = null } = data;
    const { me } = gameGlobal.manager.player;
    const grows = piece.specialType === growingEquipment;
    this.showHead({
      itemId: piece.itemId,
      name: piece.equipname,
      quality: piece.quality,
      kind: equipParts[piece.equipType]?.partName ?? '',
      score: piece.grade,
      level: levelText(grows, piece.level),
      levelColor: me.level >= piece.level ? TEXT_COLOR_WHITE : tooLow,
    });
    this.viewItem.setEquip(piece);
    this.viewItem.equipPos = pos;
    this.viewItem.isShowStar = pos > 0;
    this.boxWorn.visible = isWear;
    this.desc = piece.desc;
    // Without hasBtn the caption is empty, which hides the button whatever label was given.
    this.setButton(hasBtn ? label : '', cb);
    this.addBase(data, grows);
    if (Object.keys(piece.props).length) this.addRandom(piece, grows);
    if (pos) void this.addRefinement(data, pos);
  }

  /** Equipment as such, which nobody owns yet. */
  async setViewModeData(item: Data.Item): Promise<void> {
    const row = Data.getEquipment(item.idx);
    if (!row) return;
    const grows = row.specialType === growingEquipment;
    this.showHead({
      itemId: item.idx,
      name: row.name,
      quality: item.color,
      kind: equipParts[row.type]?.partName ?? '',
      score: '????',
      level: levelText(grows, row.levelNeed),
    });
    this.viewItem.viewIcon.data = item;
    this.viewItem.lblStage.text = grows ? '满阶' : `${row.stage}阶`;
    this.desc = row.desc;
    // Both sections are added before anything is awaited, so base stays above random although its
    // growth values arrive later.
    const base = this.addSection();
    const random = this.addSection();
    random.setData({}, EquipPropsSection.RANDOM);
    random.showText(grows ? '每隔一定等级会提升属性<br>值并重新随机属性' : '1-6条随机属性');
    if (!grows) {
      base.setData(row.properties, EquipPropsSection.BASE);
      return;
    }
    const { level } = gameGlobal.manager.player.me;
    // Without an entry the player's own level serves as the top, so the note never says fully
    // grown. With a top of 50, level 60 gets that note and the growth row of 50, while level 40
    // gets the row of 40.
    const top = gameGlobal.manager.growEquip.maxLvlDict[row.id] ?? level;
    base.defaultColor = growthColor;
    base.setGrowEquipDesc(level > top);
    // Stands until the growth row arrives, and stays if that load fails.
    base.setData(row.properties, EquipPropsSection.BASE);
    const growth = await getGrowth(row.id, Math.min(level, top));
    if (growth && !this.destroyed) base.setData(growth, EquipPropsSection.BASE);
  }

  /** The piece can be given up for a place of a set in the collection. */
  setViewMasterData(collectionPos: number, setId: number, piece: EquipItem): void {
    // Runs only on a click; a declined question sends no request.
    const consume = async (): Promise<void> => {
      if (!(await playerConfirms('是否确认消耗该装备<br>无法撤回'))) return;
      await gameGlobal.manager.equip.reqCollectEquipCollection(collectionPos, piece.id, setId);
    };
    this.viewData = { value: piece, hasBtn: true, label: '激活', cb: consume };
  }

  private addBase({ value: piece, pos = 0 }: EquipTipsData, grows: boolean): void {
    const { equipLucky, level } = gameGlobal.manager.player.me;
    // Looks at the piece's own owner and position, not at the pos of the data, so luck shows only
    // on what the main role wears as a weapon.
    const hasLuck = piece.owner === mainRoleOwner && piece.pos === weaponPos && equipLucky > 0;
    const luck: Amounts = hasLuck ? { [propId.luck]: equipLucky } : {};
    const base = this.addSection();
    if (grows) {
      base.setGrowEquipDesc(isFullyGrown(piece));
      base.defaultColor = growthColor;
    }
    const show = (properties: Amounts, stars: Record<number, string> = {}): void => {
      // Luck is spread last and therefore replaces a luck value among the given properties.
      if (!base.destroyed) base.setData({ ...properties, ...luck }, EquipPropsSection.BASE, false, {}, stars);
    };
    const complete = async (): Promise<void> => {
      // Growth stops at maxGrow: level 70 with maxGrow 60 loads the row of 60. Its values replace
      // those with the same id in the piece's properties instead of adding to them.
      const growth = grows && (await getGrowth(piece.equipmentId, Math.min(level, piece.maxGrow)));
      const properties = { ...piece.properties, ...growth };
      // Waits for the growth above because the stars are computed from the grown values. Place 0
      // skips the request.
      const stars = pos && (await gameGlobal.manager.equip.getStarProps(properties, pos).catch(() => null));
      if (growth || stars) show(properties, stars || {});
    };
    // Draws what is known first; complete redraws the same section only if growth or stars came
    // back.
    show(piece.properties);
    if (grows || pos) void complete();
  }

  private addRandom(piece: EquipItem, grows: boolean): void {
    const random = this.addSection();
    const isAtTop = isFullyGrown(piece);
    // With growLvl 65 and player level 60 this gives 5 levels. A result of 0 makes
    // setGrowEquipDesc choose between its two general notes.
    const levelsLeft = isAtTop ? 0 : Math.max(0, piece.growLvl - gameGlobal.manager.player.me.level);
    if (grows) random.setGrowEquipDesc(isAtTop, levelsLeft);
    random.setData(piece.props, EquipPropsSection.RANDOM, true, piece.propColors);
  }

  /** What has been refined at the place comes on top. */
  private async addRefinement(data: EquipTipsData, pos: number): Promise<void> {
    const refine = gameGlobal.manager.player.me.getHammer(mainRoleOwner, pos)?.refine ?? 0;
    const row = await getRefineRow(pos, refine).catch(() => null);
    // Compared by identity: once the setter has run with another object, even for the same piece,
    // the old answer would add a second or foreign refining section.
    if (!row || this.destroyed || this.shown !== data) return;
    const { breakProperty, levelProperty } = row;
    const properties: Record<number, number> = { ...levelProperty };
    const qualities: Record<number, number> = {};
    for (const id of Object.keys(levelProperty)) qualities[Number(id)] = refineQuality.level;
    // A property in both tables is summed and takes the break quality: 100 from the level and 20
    // from the break show as 120 with quality 7.
    for (const [id, value] of Object.entries(breakProperty)) {
      properties[Number(id)] = (levelProperty[Number(id)] ?? 0) + value;
      qualities[Number(id)] = refineQuality.break;
    }
    if (Object.keys(properties).length)
      this.addSection().setData(properties, EquipPropsSection.REFINE, true, qualities);
  }
}

const levelText = (grows: boolean, level: number): string => (grows ? '随等级成长' : `等级:${level}`);

/**
 * A growLvl of 0 counts as fully grown at whatever level.
 */
const isFullyGrown = ({ maxGrow, growLvl }: EquipItem): boolean =>
  maxGrow <= gameGlobal.manager.player.me.level || growLvl === 0;

async function getGrowth(equipmentId: number, level: number): Promise<Amounts | null> {
  // A failed load and an absent row both end as null, which callers take as a sign to keep the
  // values already shown.
  const row = await Data.getEquipGrowUpAsync(Data.getGrowEquipId(equipmentId, level)).catch(() => null);
  return row?.properties ?? null;
}
