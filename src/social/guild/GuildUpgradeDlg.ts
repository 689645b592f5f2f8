/*
 * Compares a guild building's present level with the next one and lets the guild's leaders order
 * the upgrade. The dialog keeps its own GuildBuildingItem, and both server events end in updating
 * it and calling showLevel(). That method rebuilds the rows of differences, fits the heights to
 * them and shows the money, unless the building is at its top level. The click only sends the
 * request; the new level arrives through onUpdateGuildLv().
 */
import { Data } from '#data';
import type { Box, Label, ProgressBar } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { compareLevels, type LevelLine, writeLine } from './buildingTexts';
import { GuildBuildingItem } from './GuildBuildingItem';
import { GuildPosition } from './guildCodes';

/**
 * The heights without rows; each row adds rowHeight to both. Two rows give a dialog of 350 + 72 =
 * 422 and a ground of 90 + 72 = 162.
 */
const emptyHeight = 350;
const groundHeight = 90;
const rowHeight = 36;

/** What the next level of a building brings, and what it costs the guild. */
export class GuildUpgradeDlg extends BaseDialog {
  override _modelEvents = [GameEvent.GUILD_UPDATE_LV, GameEvent.GUILD_INFO_CHANGED];
  declare lblLevel: Label;
  declare lblNextLevel: Label;
  declare lblMax: Label;
  declare boxDetails: Box;
  declare boxRows: Box;
  declare imgGround: ImageView;
  declare barMoney: ProgressBar;
  declare lblMoney: Label;
  declare btnLevelUp: Button;
  declare lblTip: Label;

  private readonly building: GuildBuildingItem;

  /** It may outlive the manager's record, which every load makes anew. */
  constructor({ id, lv }: Pick<GuildBuildingItem, 'id' | 'lv'>) {
    super();
    this.building = new GuildBuildingItem(id, lv);
  }

  protected override onCreate(): void {
    this.showBuilding();
  }

  /** Officers come and go while it is open, and other members build, too. */
  async onGuildInfoChanged(): Promise<void> {
    // A failed request is ignored, and the dialog is drawn again from what the manager already
    // holds.
    await gameGlobal.manager.guild.reqGuildOpen().catch(() => null);
    if (!this.destroyed) this.showBuilding();
  }

  private showBuilding(): void {
    const { guild, player } = gameGlobal.manager;
    const { guildPosition } = player.me;
    const { id: type, lv } = this.building;
    // A level of 0 from the manager does not overwrite the one known here.
    this.building.updateItem({ type, level: guild.getBuildLv(type) || lv });
    this.showLevel();
    const mayBuild =
      guildPosition === GuildPosition.CHAIRMAN || guildPosition === GuildPosition.VICE_CHAIRMAN;
    this.btnLevelUp.visible = mayBuild;
    this.lblTip.visible = !mayBuild;
  }

  onUpdateGuildLv(answer: pb.GuildLvUpBuildingAck): void {
    // The event reports upgrades of other buildings too, and those must not change this one.
    if (answer.type !== this.building.id) return;
    this.building.updateItem(answer);
    this.showLevel();
  }

  protected onBtnLevelUpClick(): void {
    void gameGlobal.manager.guild.reqGuildLvUpBuilding(this.building.id);
  }

  private showLevel(): void {
    const { lv, isMax } = this.building;
    this.lblLevel.text = `建筑等级:${lv}级`;
    this.lblNextLevel.text = isMax ? '' : `${lv + 1}级`;
    this.btnLevelUp.disabled = isMax;
    this.lblMax.visible = isMax;
    this.boxDetails.visible = !isMax;
    // This method runs again after each upgrade, so the old rows must go first or they would pile
    // up.
    this.boxRows.removeChildren();
    const lines = isMax ? [] : this.lines;
    lines.forEach((line, index) => {
      const row = new GuildPropCellView();
      row.y = rowHeight * index;
      this.boxRows.addChild(row);
      row.setData(line);
    });
    this.imgGround.height = groundHeight + rowHeight * lines.length;
    this.height = emptyHeight + rowHeight * lines.length;
    if (!isMax) this.showMoney();
  }

  private get lines(): LevelLine[] {
    const { dsc } = this.building;
    // Without a buff row the level is undefined, and compareLevels() then keeps the values of the
    // descriptions.
    const buff = Data.getGuildBuff(gameGlobal.manager.guild.getGuildBuffLv());
    return compareLevels(dsc, this.building.getNextItem().dsc, buff?.buffLv);
  }

  private showMoney(): void {
    const { guildMoney } = gameGlobal.manager.guild;
    const needed = this.building.getNeedCoin();
    this.lblMoney.text = `${formatBigNumber(guildMoney)}/${formatBigNumber(needed)}`;
    // Full at 1 even when the guild has more than it needs. A need of 0 also counts as full, which
    // avoids dividing by zero.
    this.barMoney.value = needed > 0 ? Math.min(1, guildMoney / needed) : 1;
  }
}

export class GuildPropCellView extends View {
  declare lblLeft: Label;
  declare lblArrow: Label;
  declare lblRight: Label;

  setData(line: LevelLine): void {
    const { left, right } = writeLine(line);
    // A line without text is hidden but keeps its place, as the row's position was set by its
    // index.
    this.visible = left !== '';
    this.lblLeft.text = left;
    this.lblArrow.visible = this.lblRight.visible = right !== '';
    this.lblRight.text = right;
  }
}
