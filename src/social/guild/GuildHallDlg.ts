/*
 * Lets members donate coins or ingots to the guild, and lists past donations in a second dialog.
 * The hall has two sources: prices and gains come from the donation table and redraw when items
 * change, while the remaining tries and the levels wait for the server's answer. A donation is
 * followed by a fresh load, which updates the counts and locks a button that has run out.
 * openUpgrade is shared by callers that want the upgrade dialog for a building type.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { itemSkin } from '../../base/itemSkin';
import { keepFresh } from '../../base/keepFresh';
import { guildPositionNames } from '../../shell/constants/names';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { ui } from '../../shell/ui';
import { GuildUpgradeDlg } from './GuildUpgradeDlg';
import { BuildingType, DonationType } from './guildCodes';
import { guildHumanizeTime } from './guildTexts';

const [enough, lacking] = ['#ffffff', '#ff0000'];

/** Members give money here, and earn contribution by it. */
export class GuildHallDlg extends BaseDialog {
  override _modelEvents = [GameEvent.GUILD_UPDATE_LV, GameEvent.GUILD_INFO_CHANGED];
  declare lblLevel: Label;
  declare lblBuff: Label;
  declare imgCoins: ImageView;
  declare imgIngots: ImageView;
  declare lblCoins: Label;
  declare lblIngots: Label;
  declare lblCoinsGain: Label;
  declare lblIngotsGain: Label;
  declare lblCoinsLeft: Label;
  declare lblIngotsLeft: Label;
  declare btnCoins: Button;
  declare btnIngots: Button;

  protected override onCreate(): void {
    gameGlobal.manager.badge.on(this.btnCoins, 83);
    // Prices depend on what the player owns, so a change of items recolours them without asking
    // the server.
    keepFresh(this, () => this.showPrices(), GameEvent.ITEM_CHANGED);
    void this.load();
  }

  onUpdateGuildLv(): void {
    void this.load();
  }
  onGuildInfoChanged(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    const { guild } = gameGlobal.manager;
    const answer = await guild.reqGuildOpen().catch(() => null);
    // Without an answer the old counts and button states stay on display.
    if (!answer || this.destroyed) return;
    this.showLeft(answer.remainSilverTimes, this.lblCoinsLeft, this.btnCoins);
    this.showLeft(answer.remainGoldTimes, this.lblIngotsLeft, this.btnIngots);
    this.lblLevel.text = `${guild.getBuildLv(BuildingType.HALL)}级`;
    const buff = Data.getGuildBuff(guild.getGuildBuffLv());
    // The label keeps its former text when the table has no row for the guild's buff level.
    if (buff) this.lblBuff.text = `行会buff等级:${buff.buffLv}`;
  }

  private showPrices(): void {
    this.showDonation(DonationType.COINS, this.imgCoins, this.lblCoins, this.lblCoinsGain);
    this.showDonation(DonationType.INGOTS, this.imgIngots, this.lblIngots, this.lblIngotsGain);
  }

  /**
   * Fills one of the two donation columns from its table row. A type without a row or without a
   * price leaves the column untouched.
   */
  private showDonation(type: number, icon: ImageView, price: Label, gain: Label): void {
    const row = Data.getGuildDonate(type);
    if (!row?.consume) return;
    const { key, value } = row.consume;
    icon.skin = itemSkin(key);
    price.text = formatBigNumber(value);
    // Owning exactly the price is enough: with a price of 100, a stock of 100 stays white and 99
    // turns red.
    price.color = getOwnedCount(key) >= value ? enough : lacking;
    gain.text = `行会贡献+${row.salaryPoint}\n行会资金+${row.money}`;
  }

  /**
   * At 0 the count turns red and the button is disabled; any positive count enables it again, so a
   * reload can also unlock it.
   */
  private showLeft(left: number, label: Label, button: Button): void {
    label.text = `剩余次数:${left}`;
    label.color = left > 0 ? enough : lacking;
    button.disabled = left <= 0;
  }

  protected onBtnLevelUpClick(): void {
    openUpgrade(BuildingType.HALL);
  }
  protected onBtnCoinsClick(): void {
    void this.donate(DonationType.COINS);
  }
  protected onBtnIngotsClick(): void {
    void this.donate(DonationType.INGOTS);
  }
  protected onBtnLogClick(): void {
    void ui.popup(GuildDonateRecordDlg);
  }

  private async donate(type: number): Promise<void> {
    await gameGlobal.manager.guild.reqGuildDonate(type);
    // Reloads whether or not the donation went through, since the counts on display come only from
    // the server.
    if (!this.destroyed) await this.load();
  }
}

/** Nothing while the guild's buildings are unknown. */
export async function openUpgrade(type: number): Promise<void> {
  const building = gameGlobal.manager.guild.getBuildingItem(type);
  if (!building) return;
  const dialog = await ui.popup(GuildUpgradeDlg, { params: [building] });
  // The promise resolves only when the upgrade dialog has closed, so a caller can await it and
  // then refresh.
  await dialog.wait();
}

export class GuildDonateRecordDlg extends BaseDialog {
  declare lstRecords: List;

  protected override onCreate(): void {
    keepFresh(this, () => this.load());
  }

  private async load(): Promise<void> {
    const { guild, player } = gameGlobal.manager;
    // The log is asked for by the id of the player's own guild, and a failed request leaves the
    // list as it is.
    const answer = await guild.reqGuildDonateLogLoad(player.me.guildId).catch(() => null);
    if (answer && !this.destroyed) this.lstRecords.data = answer.donate;
  }
}

export class GuildRecordCellView extends CellView {
  declare lblName: Label;
  declare lblLevel: Label;
  declare lblPosition: Label;
  declare imgItem: ImageView;
  declare lblCount: Label;
  declare lblTime: Label;

  override updateData(record: pb.GuildDonation): void {
    this.setData(record);
  }

  /**
   * A record may come without its user: the name is then empty, the level 0 and the position that
   * of index 0. The item, the count and the time do not depend on the user.
   */
  setData({ user, itemId, itemCount, donateAt }: pb.GuildDonation): void {
    this.lblName.text = user?.name ?? '';
    this.lblLevel.text = `${user?.lvl ?? 0}级`;
    this.lblPosition.text = guildPositionNames[user?.guildPosition ?? 0] ?? '';
    this.imgItem.skin = itemSkin(itemId);
    // The count is turned into a plain number first, as the formatter is given numbers throughout.
    this.lblCount.text = formatBigNumber(Number(itemCount));
    this.lblTime.text = guildHumanizeTime(donateAt);
  }
}
