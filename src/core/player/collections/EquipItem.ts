import { Data, gameConf } from '#data';
import type { pb } from '#pb';
import { growingEquipment } from '../../../shell/constants/equipment';
import { gameGlobal } from '../../../shell/gameGlobal';
import { mapToRecord } from '../../../shell/records';
import { ItemBase, itemRowOf } from './ItemBase';
import type { KeyedRecord } from './KeyedCollection';

/** Amounts by property id. */
type Amounts = Record<number, number>;
export const mainRoleOwner = 1;

/** A piece of equipment, worn or in the bag. */
export class EquipItem extends ItemBase implements KeyedRecord<pb.Equip> {
  static getIndexName(): 'id' {
    return 'id';
  }
  static getDataKey(): 'id' {
    return 'id';
  }
  static create(raw: pb.Equip): EquipItem {
    const item = new EquipItem(raw);
    item.updateData(raw);
    return item;
  }

  readonly count = 1;
  readonly index: number;
  /** 0 in the bag, else who wears it. */
  owner = 0;
  pos = 0;
  lock = 0;
  /** The piece's score, by which pieces are compared. */
  grade = 0;
  growLvl = 0;
  props: Amounts = {};
  propColors: Amounts = {};
  baseProps: Amounts = {};
  readonly itemConfig: Data.Item;
  readonly smeltYields = null;
  /** The client does not rate equipment. */
  readonly combat = 0;

  private readonly row: Data.Equipment;
  private growthLimit = 0;

  private constructor({ id, index }: pb.Equip) {
    super();
    this.id = id;
    this.index = index;
    this.row = Data.getEquipment(index) ?? new Data.Equipment([index]);
    this.itemConfig = itemRowOf(index);
  }

  updateData(raw: pb.Equip): void {
    this.owner = raw.owner;
    this.pos = raw.pos;
    this.lock = raw.lock;
    this.grade = raw.grade;
    this.growLvl = raw.growUpLvl;
    // Rolled anew, a piece has lost what the new roll lacks.
    this.props = mapToRecord(raw.props);
    this.propColors = mapToRecord(raw.propColors);
    if (this.specialType) this.maxGrow = gameGlobal.manager.growEquip.maxLvlDict[this.equipmentId] ?? 0;
    else Object.assign(this.baseProps, mapToRecord(raw.baseProps));
  }

  /** Level up to which a growing piece follows its owner. */
  get maxGrow(): number {
    return this.growthLimit;
  }

  /** The properties of the piece's present growth come later, unless it has grown on by then. */
  set maxGrow(level: number) {
    this.growthLimit = level;
    if (level <= 0) return;
    const baseProps: Amounts = {};
    this.baseProps = baseProps;
    this.getGrowthRow().then(
      (row) => Object.assign(baseProps, row?.properties),
      () => {}, // the next change of the piece asks again
    );
  }

  get equipmentId(): number {
    return this.row.id;
  }
  get equipname(): string {
    return this.row.name;
  }
  /** The part of the body, see `equipParts`. */
  get equipType(): number {
    return this.row.type;
  }
  get quality(): number {
    return this.row.grade;
  }
  override get color(): number {
    return this.row.grade;
  }
  /** Player level that the piece needs. */
  override get level(): number {
    return this.row.levelNeed;
  }
  get stage(): number {
    return this.row.stage;
  }
  get outlook(): number {
    return this.row.outlook;
  }
  get desc(): string {
    return this.row.desc;
  }
  /** `growingEquipment` for a piece that grows with its owner. */
  get specialType(): number {
    return this.row.specialType;
  }
  /** Its random properties can be rolled anew. The stage of a growing piece doesn't matter. */
  get isWashable(): boolean {
    const isHigh = this.specialType === growingEquipment || this.stage >= Number(gameConf.stageMin);
    return isHigh && this.quality >= Number(gameConf.gardeMin);
  }
  get itemType(): number {
    return this.itemConfig.type;
  }
  override get lblCountStr(): string {
    return `Lv.${this.level}`;
  }
  get properties(): Amounts {
    return { ...this.row.properties, ...this.baseProps };
  }

  /** The stage of a growing piece is that of its growth. */
  async getstage(): Promise<number> {
    if (this.specialType !== growingEquipment) return this.stage;
    return (await this.getGrowthRow())?.stage ?? this.stage;
  }

  getCountGrade(_combat?: number, _percent?: number): number {
    return this.grade;
  }

  /** Better than what is worn in the place that the piece would take. */
  get isPromotion(): boolean {
    return this.isBetterThanAt(gameGlobal.manager.equip.getEmptyPosByType(this.equipType));
  }

  isCurPromotion(pos: number): boolean {
    return this.level <= gameGlobal.manager.player.me.level && this.isBetterThanAt(pos);
  }

  private isBetterThanAt(pos: number): boolean {
    const worn = gameGlobal.manager.player.me.equips.getEquiped(pos, mainRoleOwner);
    return this.grade > (worn?.grade ?? 0);
  }

  private getGrowthRow(): Promise<Data.EquipGrowUp | null> {
    const level = Math.min(this.maxGrow, gameGlobal.manager.player.me.level);
    return Data.getEquipGrowUpAsync(Data.getGrowEquipId(this.equipmentId, level));
  }
}
