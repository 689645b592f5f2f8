/*
 * Grows the snow lotus in two alternating phases: pills are fed until the experience reaches what
 * the level needs, then the level-up is bought. The pills are picked through one selection array,
 * which the cells change in place. Both requests store their answer in the skill manager and leave
 * the redraw to the handlers of model events: refresh() for the lotus, drawPills() for items.
 * refresh() draws from the current and the next row and ends with the preview, which the arrows
 * can also move to another level.
 */
import { Data, openTypeKey, rowsOf } from '#data';
import type { Box, HtmlText, Label, ProgressBar } from '#engine';
import { pb } from '#pb';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { wholeOrPercent } from '../../items/props/propFormats';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import type { PropLines } from '../../items/widgets/PropLines';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitListWidth } from '../../shell/listLayout';
import { queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import type { GrowPanel } from '../shared/GrowPanel';
import { grow } from '../shared/grow';
import type { PreviewArrows } from '../shared/PreviewArrows';
import type { SelectableItem } from './SelectItemCellView';

const surprise = 20;
/** Of pills side by side. */
const mostSeen = 6;
/** The properties stand in one column as soon as the next level is shown beside them. */
const widths = { alone: 520, withNext: 400 } as const;

/** The snow lotus, which grows on pills and heals the role. */
export class SnowLotusView extends View {
  override _modelEvents = [GameEvent.SNOW_LOTUS_INFO_CHANGED, GameEvent.ITEM_CHANGED];

  declare viewCombat: CommonCombatView;
  declare aniLotus: AniView;
  declare imgName: ImageView;
  declare htmlEffect1: HtmlText;
  declare htmlEffect2: HtmlText;
  declare viewArrows: PreviewArrows;
  declare barExp: ProgressBar;
  declare lblExp: Label;
  declare viewProps: PropLines;
  declare viewGrow: GrowPanel;
  declare boxFeed: Box;
  declare lstPills: List;
  declare btnItemLeft: Button;
  declare btnItemRight: Button;
  declare btnOneChoose: Button;
  declare btnOneUpgrade: Button;

  /** Ids of the pills that the player has chosen; the cells write into it. */
  private readonly selection: number[] = [];
  private readonly latest = new LatestOnly(this);
  /**
   * Apart from latest, so that leafing through the previews doesn't compete with a refresh of the
   * lotus itself.
   */
  private readonly latestPreview = new LatestOnly(this);

  awaken(): void {
    this.refresh().catch(ui.reportFailure);
  }

  /** Of the lotus: its level or experience. */
  onSnowLotusInfoLoaded(): void {
    this.refresh().catch(ui.reportFailure);
  }

  onItemChanged(): void {
    this.drawPills();
  }

  protected override onCreate(): void {
    this.viewCombat.value = gameGlobal.manager.skill.snowLotusData.combat;
    // Fractions are cut off before formatting: 12.7 is shown as 12.
    this.viewProps.format = (kind, value) => wholeOrPercent(kind, Math.floor(value));
    // One place for each level; index 0 is level 1.
    this.viewArrows.count = Data.maxSnowLotusLevels;
  }

  // ---------------------------------------------------------------- taps

  protected onBtnHelpClick(): void {
    void ui.showHelp(openTypeKey.moxueshi, true);
  }
  protected onViewArrowsChange(): void {
    this.drawPreview().catch(ui.reportFailure);
  }
  protected onBtnItemLeftClick(): void {
    this.lstPills.tweenTo(0);
  }
  protected onBtnItemRightClick(): void {
    this.lstPills.tweenTo(this.lstPills.length - 1);
  }

  protected onBtnOneChooseClick(): void {
    const held = heldPills();
    if (held.length === 0) {
      queueMessage('没有物品可以选择');
      return;
    }
    // Replaces the content but keeps the array, because the cells hold it. Pills chosen before are
    // not added twice, and ids no longer held drop out.
    this.selection.splice(0, this.selection.length, ...held);
    this.drawPills();
  }

  /** All that the player has of the chosen pills. */
  protected async onBtnOneUpgradeClick(): Promise<void> {
    // The selection isn't cleared after feeding, so it can hold ids of pills that have run out;
    // they are left out here. With 3 of one chosen pill and 0 of another, just the first is sent,
    // with count 3.
    const items = this.selection
      .map((index) => ({ index, count: getOwnedCount(index) }))
      .filter(({ count }) => count > 0);
    // Covers both an empty selection and one whose pills are all used up.
    if (items.length === 0) {
      queueMessage('请选择丹药道具');
      return;
    }
    await grow(new pb.SnowLotusAddExpReq({ items }), {
      surprise,
      take: ({ id, level, exp }) => gameGlobal.manager.skill.setSnowLotusInfo(id, level, exp),
    });
  }

  private async levelUp(): Promise<void> {
    await grow(new pb.SnowLotusLevelUpReq(), {
      surprise,
      // Here combat is stored along with the level; the answer to feeding is stored without it.
      take: ({ id, level, exp, combat }) => gameGlobal.manager.skill.setSnowLotusInfo(id, level, exp, combat),
    });
  }

  // ---------------------------------------------------------------- drawing

  private async refresh(): Promise<void> {
    const { id: rowId, exp, combat } = gameGlobal.manager.skill.snowLotusData;
    // Id 0 is treated as level 1, so there is a row to draw from the start. Row ids equal levels,
    // which the arrows and id + 1 rely on.
    const id = Math.max(1, rowId);
    const rows = await this.latest.of(Data.getSnowLotusLevelAsync([id, id + 1]));
    const [now, next] = rows ?? [];
    // Without a current row the page stays as it was.
    if (!now) return;
    const isFull = exp >= now.reqExp;
    this.viewCombat.tweenCombat = combat;
    // Experience may exceed the need: 150 of 100 fills the bar with 1, while 30 of 120 gives 0.25.
    // Testing isFull first also avoids dividing by a need of 0.
    this.barExp.value = isFull ? 1 : exp / now.reqExp;
    this.lblExp.text = `${exp}/${now.reqExp}`;
    // The next level's properties appear once the experience is full and the level-up can be
    // bought.
    this.drawProperties(now, isFull ? next : null);
    // Feeding and growing exclude each other. Below the need, and with a next level, the pills are
    // shown; otherwise the grow panel is, with null at the highest level.
    const isFeeding = !isFull && Boolean(next);
    this.boxFeed.visible = isFeeding;
    this.viewGrow.visible = !isFeeding;
    this.viewGrow.show(next ? { label: '升级', costs: now.needItems, take: () => this.levelUp() } : null);
    this.drawPills();
    // A refresh returns the preview to the lotus's own level, even if the player was looking at
    // another one.
    this.viewArrows.index = id - 1;
    await this.drawPreview();
  }

  private drawProperties(now: Data.SnowLotusLevel, next: Data.SnowLotusLevel | null | undefined): void {
    const { viewProps } = this;
    // A comparison takes up the width of the second column, so the lines go into one narrower
    // column.
    viewProps.columns = next ? 1 : 2;
    viewProps.width = next ? widths.withNext : widths.alone;
    viewProps.show(propertiesOf(now), next && propertiesOf(next));
  }

  private async drawPreview(): Promise<void> {
    const row = await this.latestPreview.of(Data.getSnowLotusLevelAsync(this.viewArrows.index + 1));
    if (!row) return;
    // A row without a name picture or an effect keeps what was shown before.
    if (row.artName) this.imgName.skin = SkinPath.getSnowLotusNameSkin(row.artName);
    if (row.showEffect) this.aniLotus.skin = SkinPath.getSnowLotusEffectSkin(row.showEffect);
    const buffs = Data.getSkillLv(row.skillLevel)?.buff ?? [];
    // There is room for two effects; a skill with fewer buffs leaves the remaining text empty.
    [this.htmlEffect1, this.htmlEffect2].forEach((html, index) => {
      html.innerHTML = Data.getBuff(buffs[index]?.id ?? 0)?.desc ?? '';
    });
  }

  private drawPills(): void {
    const { lstPills, selection } = this;
    const { items } = gameGlobal.manager.player.me;
    const held = heldPills();
    // The last argument is the width of six cells with their gaps: cells 100 wide and 10 apart
    // make 660.
    fitListWidth(held, lstPills, lstPills.cellWidth, mostSeen * (lstPills.cellWidth + lstPills.spaceX));
    // The entries are new at each drawing but carry the same selection array, so the ticks outlast
    // a redraw.
    lstPills.data = held.map((itemId): SelectableItem => ({ itemId, selection, record: items.get(itemId) }));
    // Up to six pills are seen at once and need no scrolling.
    this.btnItemLeft.visible = this.btnItemRight.visible = held.length > mostSeen;
    this.btnOneChoose.badge = this.btnOneUpgrade.badge = held.length > 0;
  }
}

/** Ids of the pills that the player has. */
const heldPills = (): number[] =>
  rowsOf(Data.SnowLotusItems, Data.getSnowLotusItem)
    .map(({ itemId }) => itemId)
    .filter((itemId) => getOwnedCount(itemId) > 0);

/**
 * Joins both groups into one list; if a property is in both, the special value replaces the basic
 * one.
 */
const propertiesOf = ({ basicProperty, specialProperty }: Data.SnowLotusLevel) => ({
  ...basicProperty,
  ...specialProperty,
});
