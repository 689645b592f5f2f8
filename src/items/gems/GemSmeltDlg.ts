/*
 * Lets the player choose unlocked gems of the bag by colour and sends them off for dust. The
 * ticked colours are a bit mask in `filter`, kept in the account's storage, and `selected` holds
 * the gems to be sent. A changed box or a gem event leads to `refresh`, which fills the list and
 * selects anew, while a tap on a cell changes `selected` alone. Both end in `showYield`, which
 * sums the dust and sets the state of the button.
 */
import type { Box, Label, ListCell } from '#engine';
import { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { CheckBox } from '../../base/component/CheckBox';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { itemSkin } from '../../base/itemSkin';
import { claim } from '../../core/claim';
import type { GemItem } from '../../core/player/collections/GemItem';
import { AccountStorage } from '../../shell/accountStorage';
import { qualityTextColors } from '../../shell/constants/colors';
import { equipGradeNames } from '../../shell/constants/equipment';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BaseIcon } from '../icons/BaseIcon';
import { gemsInBag } from './gemsInBag';

const storageKey = 'GEMSMELT';
/**
 * The order is that of the children of `boxFilters`: the box at index 2 stands for colour 4.
 */
const gemColors = [1, 3, 4, 6];
const gemDust = 149;
/** Four in each of the ten pieces. */
const allSlots = 40;
const emptyTexts = { none: '勾选品阶，选择要提炼的宝石', ticked: '没有这些品阶的宝石' } as const;

/**
 * Colour 3 gives 8, so a filter with colours 1 and 3 ticked is 2 | 8 = 10.
 */
const bitOf = (color: number): number => 1 << color;
/**
 * A gem without a detail row or without a reward counts as 0.
 */
const yieldOf = ({ detail }: GemItem): number => detail?.reward[0]?.value ?? 0;

/** Turns gems into the dust with which slots are raised. */
export class GemSmeltDlg extends BaseDialog {
  override _modelEvents = [GameEvent.ON_GEM_CHANGED, GameEvent.ON_GEM_REMOVED];
  declare boxFilters: Box;
  declare imgReward: ImageView;
  declare lstItem: List;
  declare lblCount: Label;
  declare btnSmelt: Button;

  private filter = readFilter();
  /**
   * Gems are found here by identity, not by id, so the set has to hold the very objects that the
   * list shows.
   */
  private readonly selected = new Set<GemItem>();

  protected override onCreate(): void {
    this.imgReward.skin = itemSkin(gemDust);
    gemColors.forEach((color, index) => {
      const box = this.boxFilters.getChildAt(index) as CheckBox;
      box.label = equipGradeNames[color]!;
      box.labelColors = qualityTextColors[color]!;
      box.selected = (this.filter & bitOf(color)) !== 0;
    });
    this.refresh();
  }

  /** Each box of a colour. */
  protected onChkColorChange(): void {
    const ticked = gemColors.filter((_, index) => (this.boxFilters.getChildAt(index) as CheckBox).selected);
    this.filter = ticked.reduce((bits, color) => bits | bitOf(color), 0);
    AccountStorage.setItem(storageKey, String(this.filter));
    this.refresh();
  }

  protected onLstItemRender(
    cell: ListCell & { viewIcon: BaseIcon; imgLock: ImageView; imgSelect: ImageView },
    index: number,
  ): void {
    const gem = this.lstItem.getItem(index) as GemItem;
    cell.viewIcon.data = gem;
    cell.viewIcon.showItemInfo = false;
    cell.imgLock.visible = gem.lock;
    cell.imgSelect.visible = this.selected.has(gem);
  }

  protected onLstItemCellClick(_event: unknown, index: number): void {
    const gem = this.lstItem.getItem(index) as GemItem;
    // `delete` tells whether the gem was in the set, so a tap takes it out or else puts it in.
    if (!this.selected.delete(gem)) this.selected.add(gem);
    this.lstItem.updateItem(index);
    this.showYield();
  }

  protected async onBtnSmeltClick(): Promise<void> {
    const Ids = [...this.selected].map(({ id }) => id);
    if (Ids.length > 0) await claim(new pb.GemSmeltReq({ Ids }), { show: 'lines' });
  }

  protected onGemChanged(): void {
    this.callLater(this.refresh);
  }
  protected onGemRemoved(): void {
    this.callLater(this.refresh);
  }

  private refresh(): void {
    const gems = gemsInBag().filter(({ lock, color }) => !lock && (this.filter & bitOf(color)) !== 0);
    const superfluousColor = lowestInlaidColor();
    // What was picked by hand is dropped too: after each refresh the selection follows from the
    // colours alone.
    this.selected.clear();
    // If the lowest inlaid colour is 3, gems of colours 1 and 3 are selected, while those of 4 and
    // 6 are only listed.
    for (const gem of gems) if (gem.color <= superfluousColor) this.selected.add(gem);
    (this.lstItem.emptyView as Label).text = this.filter ? emptyTexts.ticked : emptyTexts.none;
    this.lstItem.data = gems;
    this.showYield();
  }

  private showYield(): void {
    const total = [...this.selected].reduce((sum, gem) => sum + yieldOf(gem), 0);
    this.lblCount.text = String(total);
    this.btnSmelt.disabled = total === 0;
  }
}

/** 0 as long as a slot is free. */
function lowestInlaidColor(): number {
  const { gems } = gameGlobal.manager.player.me;
  if (gems.equipCount < allSlots) return 0;
  return Math.min(...gems.filter(({ pos }) => pos > 0).map(({ color }) => color));
}

function readFilter(): number {
  const text = AccountStorage.getItem(storageKey);
  // Text that isn't made of digits alone counts as no colour ticked.
  return /^\d+$/.test(text) ? Number(text) : 0;
}
