/*
 * Shows another player's figure, equipment, treasures and power by module, the last compared with
 * the player's own. One request brings everything; `showAnswer` spreads it over the parts and
 * keeps the powers and properties for later rendering and clicks. Treasures come last, because
 * their table rows are loaded asynchronously. Each cell of the power list works out the player's
 * own side by itself.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { openScreen } from '../../core/link/openScreen';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import type { EquipYupeiIcon } from '../../items/wear/EquipYupeiIcon';
import type { MainRoleEquipListView } from '../../items/wear/MainRoleEquipListView';
import { netService } from '../../net/netService';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';

/**
 * The one module whose cell offers details and reacts to a click.
 */
const wholeModule = 1;
/**
 * Treasure type that belongs in each of the two icons; the keys are the names of the fields.
 */
const treasureKinds = { equip11: 3, equip12: 4 } as const;
/**
 * Row id of a treasure: type 3 at level 25 gives 300025. Levels have to stay below 100000, or they
 * would run into the next type.
 */
const treasureRow = (type: number, level: number): number => 100_000 * type + level;

/** Who somebody is, what he wears, and where he is stronger. */
export class ShowPlayerDetailsDlg extends BaseDialog {
  declare lblName: Label;
  declare lblGuild: Label;
  declare showActor: WgtAvatarView;
  declare viewEquipList: MainRoleEquipListView;
  declare lstCombat: List;
  declare equip11: EquipYupeiIcon;
  declare equip12: EquipYupeiIcon;

  /**
   * By module id; the list holds only the ids and looks the powers up here.
   */
  private combats: ReadonlyMap<number, bigint> = new Map();
  /**
   * By property id, in the form handed to the properties dialog.
   */
  private properties: Record<number, number> = {};

  constructor(
    private readonly serverId: number,
    private readonly userId: number,
  ) {
    super();
  }

  protected override onCreate(): void {
    // Both stay hidden until a treasure and its table row have been found.
    this.equip11.visible = this.equip12.visible = false;
    this.viewEquipList.setViewModeEquips(true, []); // by itself it shows what the player wears himself
    const request = new pb.GetUserCombatReq({ serverId: this.serverId, userId: this.userId });
    // The answer may come after the dialog has been closed.
    const show = (answer: pb.GetUserCombatAck): void => {
      if (!this.destroyed) this.showAnswer(answer);
    };
    // The same request serves each time, and a failure leaves the last state on show.
    keepFresh(this, () => netService.sendAndWait(request).then(show, () => {}));
  }

  private showAnswer({ user, equips, moduleCombat, userProp, treasures }: pb.GetUserCombatAck): void {
    this.viewEquipList.setViewModeEquips(true, equips);
    if (user) this.showFigure(user);
    // Stored before the list gets its data, because rendering a cell reads it.
    this.combats = moduleCombat;
    // Turns pairs into a record; of two entries with the same key the later one counts.
    this.properties = Object.fromEntries(userProp.map(({ key, value }) => [key, value]));
    this.lstCombat.data = [...moduleCombat.keys()];
    // Not awaited, so that neither treasure holds up the other.
    void this.showTreasure('equip11', treasures);
    void this.showTreasure('equip12', treasures);
  }

  private showFigure({
    name,
    guildName,
    gender,
    medalIdx,
    medalLvl,
    display,
  }: pb.BriefUserInfoWithDisplay): void {
    const { aniTitle } = this.showActor;
    this.lblName.text = name;
    this.lblGuild.text = guildName;
    aniTitle.skin = gameGlobal.manager.medal.getMedalSkin(medalIdx, medalLvl);
    // Index 0 means no medal, and the title picture is hidden.
    aniTitle.visible = medalIdx > 0;
    this.showActor.showDisplay(display, gender, { hasShield: false });
  }

  /**
   * The slot names both the icon field and the wanted type, so one method serves both icons.
   */
  private async showTreasure(
    slot: keyof typeof treasureKinds,
    treasures: readonly pb.TreasureLevel[],
  ): Promise<void> {
    const owned = treasures.find(({ type }) => type === treasureKinds[slot]);
    // Without such a treasure no table row is asked for.
    const row = owned && (await Data.getTreasureAsync(treasureRow(owned.type, owned.level)));
    // Checked after the wait, during which the dialog may have been closed.
    if (this.destroyed || !row || !owned) return;
    this[slot].visible = true;
    this[slot].setData(owned.type, row);
  }

  protected onLstCombatRender(cell: PlayerMoudelCombatCellView, index: number): void {
    const id = this.lstCombat.getItem(index) as number;
    // The ids are the keys of this map, so there is a value for each; it is a bigint and the cell
    // calculates with numbers.
    cell.setData(id, Number(this.combats.get(id)));
  }

  protected onLstCombatCellClick(_event: unknown, index: number): void {
    // Clicks on other modules do nothing, in keeping with the hidden `imgDetail` in their cells.
    if (this.lstCombat.getItem(index) !== wholeModule) return;
    // The properties belong to the whole player, not to a single module.
    openScreen('PropsDlg', 'popup', { params: [this.properties, 'img_shuxing'] });
  }
}

/** The power that somebody has from one field, beside the player's own. */
export class PlayerMoudelCombatCellView extends CellView {
  declare imgDetail: ImageView;
  declare lblCombat: Label;
  declare imgArrow: ImageView;
  declare imgTitle: ImageView;

  setData(moduleId: number, combat: number): void {
    // A module without a table row has no systems, so the player's own power counts as 0.
    const { icon = '', openSysIds = [] } = Data.getModuleCombat(moduleId) ?? {};
    const { me } = gameGlobal.manager.player;
    // A module can span several systems: 300 and 200 make 500 to compare with.
    const own = openSysIds.reduce((sum, id) => sum + me.getModuleCombats(id), 0);
    this.imgTitle.skin = `common.d/title/${icon}.png`;
    this.lblCombat.text = formatBigNumber(combat);
    // Equal power counts in the player's favour: 500 against 500 gets the first picture.
    this.imgArrow.skin = own >= combat ? 'wgt/img_jiantoushang.png' : 'wgt/img_jiantouxia.png';
    this.imgDetail.visible = moduleId === wholeModule;
  }
}
