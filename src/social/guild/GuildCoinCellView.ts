/*
 * Shows the player's guild contribution and leads to the guild hall, where more can be earned. The
 * cell redraws on coin and item events, and its add button opens a dialog of pictures. Picking a
 * picture there opens the hall, whichever one it was.
 */
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { ui } from '../../shell/ui';
import { GuildHallDlg } from './GuildHallDlg';

/** The player's contribution, with a way to more of it. */
export class GuildCoinCellView extends View {
  declare lblCoins: Label;
  private shown: number | undefined;

  protected override onCreate(): void {
    keepFresh(this, () => this.showCoins(), GameEvent.GUILD_UPDATECOIN, GameEvent.ITEM_CHANGED);
  }
  /** Whoever has just come sees the exact sum. */
  private showCoins(): void {
    const { guildGX } = gameGlobal.manager.guild;
    // An event that leaves the sum unchanged must stop here, or the exact figure of the first
    // showing would give way to the shortened one without any gain or loss.
    if (guildGX === this.shown) return;
    this.lblCoins.text = this.shown === undefined ? String(guildGX) : formatBigNumber(guildGX);
    this.shown = guildGX;
  }

  protected onBtnAddClick(): void {
    // The outer array holds the constructor's arguments, the inner one is its single argument, the
    // list of ways.
    void ui.popup(GuildAddDlg, { params: [['guild/icon_hanghuijuanxian.png']] });
  }
}

/** Ways to earn contribution, as pictures. */
export class GuildAddDlg extends BaseDialog {
  declare lstWays: List;

  constructor(private readonly ways: readonly string[]) {
    super();
  }

  protected override onCreate(): void {
    this.lstWays.data = [...this.ways];
  }

  protected onLstWaysSelect(index: number): void {
    if (index < 0) return;
    // Clearing the selection lets the same picture be picked again; the check above ignores a
    // select call that comes with -1.
    this.lstWays.selectedIndex = -1;
    void ui.popup(GuildHallDlg);
  }
}

export class GuildAddCellView extends CellView {
  declare imgWay: ImageView;

  override updateData(way: string): void {
    this.imgWay.skin = way;
  }
}
