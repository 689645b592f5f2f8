/*
 * Shows a treasure map's description, conditions and rewards, and leads into its scene. `onCreate`
 * prepares the empty dialog, and `loadMap` fills it once the map's data has arrived. The button
 * works from the `map` kept by then. Both the map and the texts of its conditions arrive later, so
 * the code checks `destroyed` after each wait.
 */
import { Data } from '#data';
import type { Box, HtmlText, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { Scroller } from '../../base/component/Scroller';
import { keepFresh } from '../../base/keepFresh';
import { ConditionEval } from '../../core/condition/ConditionEval';
import type { BaseIcon } from '../../items/icons/BaseIcon';
import { isHtmlSpan } from '../../shell/text/html';
import { enterTreasureMap } from './treasureMaps';

/**
 * The colours of a condition that is fulfilled and of one that is still open.
 */
const conditionColors = { met: '#24ff00', open: '#ff0000' } as const;

/** What awaits the player on a treasure map, and the way there. */
export class TreasureHuntDlg extends BaseDialog {
  declare lblTitle: Label;
  declare htmlDec: HtmlText;
  declare lstItems: List;
  declare boxConds: Box;

  private readonly mapId: number;
  private readonly npcId: number;
  private readonly scroller = new Scroller();
  private map: Data.TreasureBossMap | null = null;

  /** The map comes first, who leads there last. */
  constructor(...ids: number[]) {
    super();
    // With a single id, that one serves as both map and NPC; without any, both are 0.
    this.mapId = ids[0] ?? 0;
    this.npcId = ids.at(-1) ?? 0;
  }

  protected override onCreate(): void {
    this.lblTitle.text = Data.getNPC(this.npcId)?.name ?? '';
    const { htmlDec } = this;
    const { width, height } = htmlDec.parent as Box;
    // Leaves the same margin on the far sides as on the near ones: in a box of 560 × 160 with the
    // text at 16, 16 it becomes 528 × 128.
    htmlDec.size(width - 2 * htmlDec.x, height - 2 * htmlDec.y);
    Object.assign(htmlDec.style, { color: '#d2d2d2', fontSize: 22, leading: 5, wordWrap: true });
    this.scroller.elasticDistance = 0;
    this.scroller.bindTarget(htmlDec, { x: 0, y: 0, width: htmlDec.width, height: htmlDec.height });
    // Keeps the rows out of sight until the map tells which of them it needs.
    for (const label of this.boxConds.children) label.visible = false;
    keepFresh(this, () => this.loadMap());
  }

  private async loadMap(): Promise<void> {
    const map = await Data.getTreasureBossMapAsync(this.mapId).catch(() => null);
    // A failed load leaves the dialog as it was, including a map loaded before.
    if (!map || this.destroyed) return;
    this.map = map;
    const { htmlDec } = this;
    // A plain description gets a span around it, one that is HTML already stays as it is.
    htmlDec.innerHTML = isHtmlSpan(map.desc) ? map.desc : `<span>${map.desc}</span>`;
    // The content can only be measured after the text is set.
    this.scroller.setContentSize(htmlDec.contentWidth, htmlDec.contentHeight);
    this.lstItems.data = [...map.showRewards];
    // Goes by the labels, not the conditions: labels beyond the last condition are hidden,
    // conditions beyond the last label are not shown.
    for (const [index, label] of (this.boxConds.children as readonly Label[]).entries())
      void this.showCondition(label, map.condition[index]);
  }

  private async showCondition(label: Label, condition: Data.Condition | undefined): Promise<void> {
    label.visible = condition !== undefined;
    if (!condition) return;
    const evaluator = ConditionEval.create();
    evaluator.parser(condition);
    label.color = evaluator.isCompleted() ? conditionColors.met : conditionColors.open;
    // If the description fails, the row stays without text but keeps its colour.
    const text = await evaluator.getConditionDesc().catch(() => '');
    if (!this.destroyed) label.text = text;
  }

  protected onLstItemsRender(cell: Box, index: number): void {
    (cell.getChildByName('viewIcon') as BaseIcon).showItem(this.lstItems.getItem(index) as number);
  }

  protected onBtnFuncClick(): void {
    // Nothing happens on a click before the map has loaded.
    if (!this.map) return;
    enterTreasureMap(this.map);
    this.close();
  }

  override destroy(destroyChildren = true): void {
    this.scroller.dispose();
    super.destroy(destroyChildren);
  }
}
