/*
 * Runs the guild's treasury: one tab with a chest that opens once enough keys are gathered, and
 * two tabs with boxes that expire. loadTreasury() joins the server's boxes with their config rows
 * and turns the remaining time into an end time. load() stores the result by page, and showPage()
 * draws from that store without a request of its own. Taking or opening something does not change
 * the store here but loads it anew. A countdown that ends in a cell sends GUILD_TREASURY_UPDATE,
 * which brings the dialog back to load().
 */
import { Data, openTypeKey } from '#data';
import type { Box, Label } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import type { Tab } from '../../base/component/Tab';
import { itemSkin } from '../../base/itemSkin';
import { LatestOnly } from '../../base/LatestOnly';
import { openItemTips } from '../../items/icons/itemTips';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_HOUR, MS_PER_SECOND } from '../../shell/time/units';
import { openUpgrade } from './GuildHallDlg';
import { BuildingType } from './guildCodes';

/**
 * The values are the indexes of the tabs, so their order must match that of the tab control. The
 * store of boxes uses the same numbers as keys.
 */
const page = { chest: 0, bosses: 1, recharges: 2 } as const;
/** What the server calls the boxes of each page. */
const boxTypes: Readonly<Record<number, number>> = { [page.bosses]: 2, [page.recharges]: 1 };
/**
 * Compared with the boxType of the config row. Rows of any other type land on the page of the
 * bosses.
 */
const rechargeKind = 1;
const fullBar = 280;

/** A box with what its kind says of it. */
export interface TreasuryBox {
  row: Data.GuildGameBox;
  box: pb.GuildTreasureBox;
  /** In server ms: what the server tells is what remained when it answered. */
  endsAt: number;
}

/**
 * A box whose end is exactly now already counts as expired.
 */
const isExpired = ({ endsAt }: TreasuryBox): boolean => endsAt <= serverTime();
const waits = (entry: TreasuryBox): boolean => !entry.box.got && !isExpired(entry);

/** What can still be taken comes first, what expires soonest before the rest. */
export function sortBoxes(boxes: readonly TreasuryBox[]): TreasuryBox[] {
  // Works on a copy, because sort() changes its array. The difference of the two flags is 1 when
  // only the first has expired, which moves it back; at 0 the end times decide. At time 2000, ends
  // of 5000, 1000 and 3000 come out as 3000, 5000, 1000.
  return [...boxes].sort(
    (one, other) => Number(isExpired(one)) - Number(isExpired(other)) || one.endsAt - other.endsAt,
  );
}

/** The daily chest, and boxes that the deeds of members bring to all. */
export class GuildTreasuryDlg extends BaseDialog {
  override moduleKey = openTypeKey.guildBox;
  override _modelEvents = [
    GameEvent.GUILD_TREASURY_UPDATE,
    GameEvent.GUILD_UPDATE_LV,
    GameEvent.GUILD_INFO_CHANGED,
  ];
  declare tabPages: Tab;
  declare lblLevel: Label;
  declare boxChest: Box;
  declare boxHelp: Box;
  declare imgChest: ImageView;
  declare imgChestName: ImageView;
  declare imgKeys: ImageView;
  declare lblKeys: Label;
  declare btnOpen: Button;
  declare boxBoxes: Box;
  declare lstBoxes: List;
  declare btnTakeAll: Button;

  private keys = 0;
  /**
   * The chest's page has no entry, so shownBoxes falls back to an empty array there.
   */
  private readonly boxes: Record<number, TreasuryBox[]> = { [page.bosses]: [], [page.recharges]: [] };
  private readonly latest = new LatestOnly(this);

  protected override onCreate(): void {
    this.showPage();
    void this.load();
  }

  protected onTabPagesChange(): void {
    this.showPage();
    void this.load();
  }
  onGuildTreasuryUpdate(): void {
    void this.load();
  }
  onGuildInfoChanged(): void {
    void this.load();
  }
  onUpdateGuildLv(): void {
    this.showPage();
  }

  /** Several boxes may expire in the same second: only the last answer counts. */
  private async load(): Promise<void> {
    // A failed request becomes null and leaves the stored keys and boxes untouched.
    const loaded = await this.latest.of(loadTreasury().catch(() => null));
    if (!loaded) return;
    this.keys = loaded.keys;
    this.boxes[page.recharges] = loaded.boxes.filter(({ row }) => row.boxType === rechargeKind);
    this.boxes[page.bosses] = loaded.boxes.filter(({ row }) => row.boxType !== rechargeKind);
    this.showPage();
  }

  private get chest(): Data.GuildDailyBox | null {
    return Data.getGuildDailyBox(gameGlobal.manager.guild.getBuildLv(BuildingType.TREASURY));
  }
  private get shownBoxes(): readonly TreasuryBox[] {
    return this.boxes[this.tabPages.selectedIndex] ?? [];
  }

  private showPage(): void {
    const isChest = this.tabPages.selectedIndex === page.chest;
    this.lblLevel.text = `${gameGlobal.manager.guild.getBuildLv(BuildingType.TREASURY)}级`;
    this.boxChest.visible = this.boxHelp.visible = isChest;
    this.boxBoxes.visible = !isChest;
    this.showChest();
    this.lstBoxes.enableElastic = Object.values(this.boxes).some(({ length }) => length > 0);
    if (!isChest) this.lstBoxes.data = sortBoxes(this.shownBoxes);
    // On the chest's page there are no boxes, so this is false and the button is disabled.
    const canTake = this.shownBoxes.some(waits);
    this.btnTakeAll.disabled = !canTake;
    this.btnTakeAll.badge = canTake;
    // Covers the two box pages whichever is open, so a tab can call for attention from the
    // background. The chest's badge is set in showChest().
    for (const [index, boxes] of Object.entries(this.boxes))
      this.tabPages.items[Number(index)]!.badge = boxes.some(waits);
  }

  private showChest(): void {
    const { chest } = this;
    if (!chest) return;
    // Capped at 1, so surplus keys do not stretch the bar, and the tests below can compare with
    // exactly 1. With 70 of 100 keys the bar is 280 * 0.7 = 196 wide.
    const ratio = Math.min(1, this.keys / chest.keyPoint);
    this.imgKeys.width = Math.floor(fullBar * ratio);
    // Rounding down can give 0 even with some keys: 1 of 1000 gives 0.28, so the bar is hidden.
    this.imgKeys.visible = this.imgKeys.width > 0;
    this.lblKeys.text = `${this.keys}/${chest.keyPoint}`;
    this.btnOpen.disabled = ratio < 1;
    this.btnOpen.badge = this.tabPages.items[page.chest]!.badge = ratio === 1;
    this.imgChest.skin = `guild/img_${chest.icon}.d.png`;
    this.imgChestName.skin = `guild/img_chestName${chest.icon}.png`;
  }

  protected onImgChestClick(): void {
    showItem(Number(this.chest?.icon));
  }
  protected async onBtnOpenClick(): Promise<void> {
    const answer = await gameGlobal.manager.guild.reqGuildTreasureTurnOn();
    // Opening changes the keys on the server, so they are fetched again rather than counted here.
    if (answer && !this.destroyed) await this.load();
  }
  protected async onBtnLevelUpClick(): Promise<void> {
    await openUpgrade(BuildingType.TREASURY);
    if (!this.destroyed) this.showPage();
  }

  protected onBtnTakeAllClick(): void {
    // With oneKey set no single box is meant, so the id is 0 and the type of the open page says
    // which boxes are taken.
    void this.take(0, true);
  }
  protected onLstBoxesCellChildClick(_event: unknown, index: number, part: string): void {
    const entry = this.lstBoxes.getItem(index) as TreasuryBox;
    // A click on any other part of the cell shows the item. An expired box gets a message and
    // sends no request.
    if (part !== 'btnTake') showItem(entry.row.icon);
    else if (isExpired(entry)) queueErrorMessage('宝箱已过期');
    else void this.take(entry.box.id, false);
  }

  private async take(id: number, oneKey: boolean): Promise<void> {
    // Read before the wait, so a change of tab cannot alter the request. The chest's page has no
    // type and ends here.
    const type = boxTypes[this.tabPages.selectedIndex];
    if (!type) return;
    await gameGlobal.manager.guild.reqGuildTreasureTake(id, oneKey, type);
    if (!this.destroyed) await this.load();
  }
}

function showItem(id: number): void {
  const item = Data.getItem(id);
  if (item) openItemTips(item, false);
}

async function loadTreasury(): Promise<{ keys: number; boxes: TreasuryBox[] }> {
  const { myKey, boxs } = await gameGlobal.manager.guild.reqGuildTreasure();
  // Noted before the config rows are awaited. Taken later, it would push each end back by the time
  // that loading takes.
  const answeredAt = serverTime();
  const rows = await Data.getGuildGameBoxAsync(boxs.map(({ itemIndex }) => itemIndex));
  // Rows and boxes are matched by position, and a box without a row is left out. A remaining time
  // of 90 seconds ends 90,000 ms after the answer.
  const boxes = boxs.flatMap((box, index): TreasuryBox[] => {
    const row = rows[index];
    return row ? [{ row, box, endsAt: answeredAt + box.remainTime * MS_PER_SECOND }] : [];
  });
  return { keys: myKey, boxes };
}

const [unhurried, urgent] = ['#24ff00', '#ff0000'];

export class GuildTreasuryCellView extends CellView {
  declare imgBox: ImageView;
  declare lblTitle: Label;
  declare lblKeys: Label;
  declare lblName: Label;
  declare lblTime: Label;
  declare btnTake: Button;
  declare imgTaken: Box;

  override updateData(data: TreasuryBox): void {
    this.setData(data);
  }

  setData(entry: TreasuryBox): void {
    const { row, endsAt } = entry;
    const { got, nickName } = entry.box;
    this.lblTitle.text = row.name;
    this.imgBox.skin = itemSkin(row.icon);
    this.lblKeys.text = `钥匙+${row.keyPoint}`;
    this.lblName.text = nickName;
    this.imgTaken.visible = got;
    this.btnTake.visible = !got;
    // It stays in reach of the finger, and tells why.
    this.btnTake.gray = isExpired(entry);
    this.btnTake.badge = waits(entry);
    this.showTime(endsAt);
  }

  private showTime(endsAt: number): void {
    // The cell may have shown another box before, whose countdown would otherwise go on writing to
    // this label.
    this.stopCountdown(this.lblTime);
    const showHurry = (): void => {
      this.lblTime.color = endsAt - serverTime() >= MS_PER_HOUR ? unhurried : urgent;
    };
    // Colours the label at once, without waiting for a tick, and also for an expired box, which
    // returns below before a countdown starts.
    showHurry();
    this.lblTime.text = '已过期';
    if (endsAt <= serverTime()) return;
    this.startCountdown(this.lblTime, endsAt, {
      format: 'HH:MM:ss',
      tick: showHurry,
      // Leads through the dialog's handler to a new load, which redraws the box as expired.
      end: () => eventBus.event(GameEvent.GUILD_TREASURY_UPDATE),
    });
  }
}
