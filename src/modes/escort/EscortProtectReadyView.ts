/*
 * Lists the carts on offer and starts an escort with the selected one. The selected row, read
 * through `chosen`, decides which loot is shown, which price is checked and which id goes to the
 * escort manager. Selecting a cart redraws the cells and loads its loot, while a change of items
 * redraws the cells so that their owned counts stay current. The cell class at the end draws one
 * table row and fetches the cart's clip asynchronously.
 */
import { Data, openTypeKey } from '#data';
import type { Label } from '#engine';
import type { AniView } from '../../base/component/AniView';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { itemSkin } from '../../base/itemSkin';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { openScreen } from '../../core/link/openScreen';
import { showLoot } from '../../items/rewards/showLoot';
import { checkItemEnough, getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { guardClip } from './guardClip';

/** Kinds of carts that a player can send. */
const offered = [1, 2];
const simple = 1;

/** The player chooses a cart and sends it. */
export class EscortProtectReadyView extends View {
  override _modelEvents = [GameEvent.ITEM_CHANGED];
  declare lstCar: List;
  declare lstReward: List;
  declare lblRemainCount: Label;

  private readonly rewards = new LatestOnly(this);

  protected override onCreate(): void {
    // An id without a table row adds nothing, as `flatMap` flattens the empty array; the list can
    // therefore be shorter than `offered`.
    this.lstCar.data = offered.flatMap((id) => Data.getEscortConf(id) ?? []);
    this.lstCar.selectedIndex = 0;
    const { guide } = gameGlobal.manager;
    // The callback looks the cell up when the guide asks for it, not at registration.
    guide.registCompFun(GuideTargetId.ESCORT_CARD_LIST_ITEM, this, (index) => this.lstCar.getCell(index));
    this.refresh();
  }

  refresh(): void {
    const tries = gameGlobal.manager.escort.escortsToday;
    // Empty while the day's tries are unknown; 2 left of 3 reads 2/3次.
    this.lblRemainCount.text = tries ? `${tries.left}/${tries.total}次` : '';
    this.lstCar.refresh();
  }

  onItemChanged(): void {
    this.lstCar.refresh();
  }

  protected onLstCarSelect(): void {
    const { chosen } = this;
    this.lstCar.refresh();
    if (chosen) void showLoot(this.lstReward, this.rewards, chosen.reward);
  }

  /**
   * Tries are checked before the price, so a player with none left gets the message and is not
   * sent to obtain the item. Of the cost, the first entry counts; a cart with an empty cost goes
   * straight to the request.
   */
  protected onBtnStartClick(): void {
    const { chosen } = this;
    const { escort } = gameGlobal.manager;
    const tries = escort.escortsToday;
    if (!tries || !chosen) return;
    const [price] = chosen.consume;
    if (tries.left <= 0) queueErrorMessage('次数不足');
    else if (price && !checkItemEnough(price.key, price.value))
      void openScreen('GetResourceDlg', 'popup', { params: [price.key] });
    else void escort.reqStart(chosen.id);
  }

  protected onBtnHelpClick(): void {
    void ui.showHelp(openTypeKey.yabiao, true);
  }

  private get chosen(): Data.EscortConf | undefined {
    return this.lstCar.getItem(this.lstCar.selectedIndex) as Data.EscortConf | undefined;
  }
}

const looks = {
  simple: { ground: 'escort/img_bccj.png', name: '#FFFFFF' },
  fine: { ground: 'escort/img_bcgj.png', name: '#FFDB5D' },
} as const;
const countColors = { enough: '#00FF00', short: '#FF0000' } as const;

export class EscortItemCellView extends CellView {
  declare imgBg: ImageView;
  declare imgSelect: ImageView;
  declare aniCar: AniView;
  declare imgIcon: ImageView;
  declare lblName: Label;
  declare lblCount: Label;

  override updateData({ id, name, consume: [price] }: Data.EscortConf): void {
    const look = id === simple ? looks.simple : looks.fine;
    this.imgBg.skin = look.ground;
    this.lblName.text = name;
    this.lblName.color = look.name;
    this.imgSelect.visible = this.isChosen;
    void this.showCar(id);
    if (!price) return;
    const owned = getOwnedCount(price.key);
    this.lblCount.text = `${owned}/${price.value}`;
    // Owning exactly the price is enough: 5/5 is green, 4/5 is red.
    this.lblCount.color = owned >= price.value ? countColors.enough : countColors.short;
    this.imgIcon.skin = itemSkin(price.key);
  }

  private async showCar(kind: number): Promise<void> {
    const clip = await guardClip(kind);
    // The cell may have been destroyed during the wait, and a null clip leaves the skin as it was.
    if (clip && !this.destroyed) this.aniCar.skin = `${clip}.json`;
  }
}
