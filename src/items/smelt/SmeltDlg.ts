/*
 * Lets the player pick equipment by quality and by single taps, shows the goods it would yield and
 * hands the ids to the smelt manager. Everything meets in refresh: it counts the pieces for the
 * quality list, takes the manager's proposal, lays the player's own choices over it and fills the
 * grid. From then on the cells of the grid hold the selection, and both the yield and the request
 * are read from them. A change of equipment leads back to refresh.
 */
import { Data, openTypeKey } from '#data';
import type { Box, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { CheckBox } from '../../base/component/CheckBox';
import type { List } from '../../base/component/List';
import { GuideTargetId } from '../../core/guide/guideTargets';
import type { EquipItem } from '../../core/player/collections/EquipItem';
import { qualityTextColors } from '../../shell/constants/colors';
import { equipQualityNames } from '../../shell/constants/equipment';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage, queueMessage } from '../../shell/messages';
import { sumByKey } from '../../shell/records';
import { sortEntries } from '../bag/bagEntries';
import type { SmeltCell } from './CanSmeltEquipCellView';
import { qualityBit } from './SmeltManager';

interface QualityRow {
  chkPinzhi: CheckBox;
  lblName: Label;
  lblCount: Label;
}

const columns = 5;
const leastCells = 20;
/**
 * -1 has all bits set, so the filter lets each quality pass.
 */
const allQualities = -1;

/** The player chooses what of his equipment becomes goods, and sees what it yields. */
export class SmeltDlg extends BaseDialog {
  override moduleKey = openTypeKey.recycleDes;
  override _modelEvents = [GameEvent.EQUIP_CHANGED];
  declare lstPinzhi: List;
  declare lstItem: List;
  declare boxAward: Box;
  declare lstAward: List;

  private readonly yields = listYields();
  /** Pieces that the player has chosen or spared himself. */
  private readonly choices = new Map<number, boolean>();

  protected override onCreate(): void {
    this.refresh();
    gameGlobal.manager.guide.registCompFun(GuideTargetId.SMELT_PINZHI_LIST_ITEM, this.lstPinzhi, (index) =>
      this.lstPinzhi.getCell(index),
    );
  }

  protected onEquipChanged(): void {
    this.callLater(this.refresh);
  }

  protected onLstPinzhiRender({ chkPinzhi, lblName, lblCount }: QualityRow, index: number): void {
    // Rows count from 0, qualities from 1.
    const quality = index + 1;
    chkPinzhi.selected = (gameGlobal.manager.smelt.smeltFilterMarker & qualityBit(quality)) !== 0;
    Object.assign(lblName, {
      text: `${equipQualityNames[quality]}级装备`,
      color: qualityTextColors[quality],
    });
    lblCount.text = `(${this.lstPinzhi.getItem(index)})`;
  }

  /** Kept at once: the bag tidies itself by the same choice. */
  protected onLstPinzhiCellClick(_event: unknown, index: number): void {
    // XOR flips just this bit: with the filter 0b1110 a click on the first row, bit 0b10, leaves
    // 0b1100. The setter also stores the result.
    gameGlobal.manager.smelt.smeltFilterMarker ^= qualityBit(index + 1);
    // Must come before refresh: a choice that stays in the map would override what the new filter
    // proposes.
    this.choices.clear();
    this.refresh();
    this.lstItem.scrollTo(0);
  }

  protected onLstItemCellClick(_event: unknown, index: number): void {
    const cell = this.lstItem.getItem(index) as SmeltCell | null;
    if (!cell) return;
    cell.selected = !cell.selected;
    // Kept by id because refresh builds new cells, and the flag in the old cell would be lost.
    this.choices.set(cell.equip.id, cell.selected);
    if (cell.selected && !this.yieldOf(cell.equip)) queueErrorMessage(`配置错误:${cell.equip.name}`);
    this.lstItem.updateItem(index);
    this.showYield();
  }

  protected async onBtnSmeltClick(): Promise<void> {
    const ids = this.selected.map(({ id }) => id);
    // After a success the manager fires EQUIP_CHANGED, which brings the dialog to refresh, so
    // nothing is redrawn here.
    if (ids.length === 0) queueMessage('暂无装备回收');
    else await gameGlobal.manager.smelt.reqEquipSmelt(ids);
  }

  private get selected(): EquipItem[] {
    const cells = this.lstItem.data as (SmeltCell | null)[];
    // An empty array adds nothing to the result, so unselected cells and the null ones that fill
    // up the grid drop out.
    return cells.flatMap((cell) => (cell?.selected ? cell.equip : []));
  }

  private refresh(): void {
    const { smelt } = gameGlobal.manager;
    const counts = Array.from({ length: Object.keys(equipQualityNames).length }, () => 0);
    // The counts cover every quality whatever the filter says; quality 1 is counted at index 0.
    for (const { quality } of smelt.getCanSmeltEquips(allQualities)) counts[quality - 1]!++;
    this.lstPinzhi.data = counts;

    const surplus: number[] = [];
    // undefined keeps the manager's current filter, while the second argument collects the ids of
    // the surplus.
    const pieces = sortEntries(smelt.getCanSmeltEquips(undefined, surplus)) as EquipItem[];
    const chosen = new Set(surplus);
    const cells: (SmeltCell | null)[] = pieces.map((equip) => ({
      equip,
      selected: this.choices.get(equip.id) ?? chosen.has(equip.id),
    }));
    // At least 20 cells and only full rows: no pieces give 20 cells, 23 pieces give 25.
    while (cells.length < leastCells || cells.length % columns) cells.push(null);
    this.lstItem.data = cells;
    // Comes after the grid has its data, since the yield is summed from the selected cells.
    this.showYield();
  }

  private yieldOf({ stage, quality, equipType }: EquipItem): Data.ItemInfo[] | undefined {
    return this.yields.get(yieldKey(stage, quality, equipType));
  }

  private showYield(): void {
    const gains = sumByKey(this.selected.flatMap((piece) => this.yieldOf(piece) ?? []));
    this.lstAward.data = gains;
    this.boxAward.visible = gains.length > 0;
  }
}

/**
 * Packs three numbers into one key: stage 2, quality 3 and part 5 give 131072 + 768 + 5 = 131845.
 * Keys stay distinct only while quality and part are below 256.
 */
const yieldKey = (stage: number, quality: number, part: number): number =>
  (stage << 16) + (quality << 8) + part;

function listYields(): Map<number, Data.ItemInfo[]> {
  const yields = new Map<number, Data.ItemInfo[]>();
  for (let index = 0; index < Data.maxEquipSmelts; index++) {
    const row = Data.getEquipSmelt(index);
    // One row serves several parts, and their keys share its awards array. A missing row has no
    // parts to loop over, so row is set wherever the body runs; a later row with the same key
    // replaces the earlier one.
    for (const part of row?.part ?? []) yields.set(yieldKey(row!.stage, row!.quality, part), row!.awards);
  }
  return yields;
}
