/*
 * Runs the washing of a worn piece: select it, load its state, pay for new properties, then keep
 * or drop them. The piece holds its own properties, while tempProps and propColors hold what is on
 * screen, which after a wash is the undecided result. updateView draws from these fields, so they
 * must be set before it is called. Answers arrive late, so each handler checks that the same piece
 * is still selected before it touches the page.
 */
import { type Data, gameConf } from '#data';
import type { Box, Label, PointerInput } from '#engine';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import type { RichList } from '../../base/component/richList/RichList';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import type { EquipItem } from '../../core/player/collections/EquipItem';
import { qualityColors, qualityTextColors, TEXT_COLOR_WHITE } from '../../shell/constants/colors';
import { checkCostsEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { mapToRecord } from '../../shell/records';
import { ui } from '../../shell/ui';
import { showCosts } from '../costs/showCosts';
import { getEquipPropsUnit } from '../equip/washing';
import { equipPositions, getEquipByPos } from '../equip/wearing';
import type { BaseIcon } from '../icons/BaseIcon';
import type { Amounts } from '../props/propTexts';
import type { EquipItemView } from '../slots/EquipItemView';
import type { EquipTopList } from '../slots/EquipTopList';
import type { CommonCombatView } from '../widgets/CommonCombatView';
import type { WashRow } from './EquipPropsChangeCellView';
import { cellOf, withTitles } from './PropGroupTitleView';
import { sumCosts } from './sumCosts';

const washBadge = 5;
const betterPieceBadge = 7;

/** Rolls the random properties of a piece anew; the player then keeps the old ones or the new ones. */
export class EquipWashView extends View {
  override _modelEvents = [GameEvent.ITEM_CHANGED, GameEvent.EQUIP_CHANGED, GameEvent.EQUIP_HAMMER_CHANGED];
  declare viewEquipList: EquipTopList;
  declare viewEquip: BaseIcon;
  declare lstRichProp: RichList;
  declare imgEmpty: ImageView;
  declare lblPropNum: Label;
  declare lstCost: List;
  declare viewCombat: CommonCombatView;
  declare btnWash: Button;
  declare boxConfirm: Box;
  declare lblTips: Label;

  private readonly latest = new LatestOnly(this);
  private curEquip: EquipItem | null = null;
  /**
   * Either the piece's own properties or a result awaiting a decision; the isWaiting passed to
   * updateView tells which.
   */
  private tempProps: Amounts = {};
  private propColors: Amounts = {};
  private curMaxProps: Amounts = {};
  /**
   * Empty until the state of the piece has loaded, which onBtnWashClick and updateBadges both rely
   * on.
   */
  private costItems: Data.ItemInfo[] = [];

  protected override onCreate(): void {
    const quality = qualityColors[Number(gameConf.gardeMin)]?.cnName ?? '';
    this.lblTips.text = `洗练条件: ${gameConf.stageMin}阶以上  ${quality}品质`;
    this.viewEquipList.selectEnable = true;
    this.viewEquipList.setSelectHandler(this, this.onEquipSelect);
    this.lstRichProp.itemRendererFunction = cellOf;
    // Draws the page without a piece first, so that it is in order even before a slot is selected.
    this.updateView(false);
    this.viewEquipList.selectFirst();
  }

  onEquipSelect({ equipItem }: EquipItemView): void {
    this.curEquip = equipItem ?? null;
    if (!equipItem) return;
    this.viewEquip.data = equipItem;
    // Clearing the maxima and costs keeps those of the former piece from being used: until the new
    // state arrives, a press on the wash button loads it instead of paying.
    this.showOwn({}, []);
    this.updateView(false);
    if (equipItem.isWashable) this.load(equipItem);
  }

  protected async onBtnWashClick(): Promise<void> {
    const piece = this.curEquip;
    if (!piece?.isWashable) return;
    if (this.costItems.length === 0) {
      this.load(piece); // its state has not come
      return;
    }
    if (!checkCostsEnough(this.costItems)) {
      queueMessage('道具不足');
      return;
    }
    const answer = await gameGlobal.manager.equip.reqEquipWash(piece.owner, piece.pos);
    // A result for a piece no longer selected is not drawn; selecting that piece again loads its
    // state, waiting result included.
    if (!answer || this.destroyed || piece !== this.curEquip) return;
    this.tempProps = mapToRecord(answer.props);
    this.propColors = mapToRecord(answer.propColors);
    // The answer brings the price of the next wash, which replaces the one just paid.
    this.costItems = sumCosts(answer.items);
    this.updateView(true);
  }

  protected async onBtnConfirmClick({ currentTarget }: PointerInput): Promise<void> {
    const piece = this.curEquip;
    if (!piece) return;
    const keeps = currentTarget.name === 'save';
    // Taken before the request, since a reload or another selection may replace both fields while
    // it runs.
    const { tempProps, propColors } = this;
    const grade = await gameGlobal.manager.equip.reqEquipConfirm(keeps, piece.owner, piece.pos);
    // Compared with null because a grade of 0 is a valid answer.
    if (grade === null) return;
    if (keeps) {
      // Written before the check on the selection below: the choice belongs to this piece even if
      // the player has moved on to another.
      Object.assign(piece, { props: tempProps, propColors, grade });
      eventBus.event(GameEvent.BADGE_UPDATE, betterPieceBadge);
    }
    if (this.destroyed || piece !== this.curEquip) return;
    // Maxima and costs stay as loaded; the properties are read from the piece again, which shows
    // the new ones if they were kept and the old ones if not.
    this.showOwn(this.curMaxProps, this.costItems);
    this.updateView(false);
  }

  protected onEquipChanged(): void {
    this.callLater(this.followPiece);
  }
  /** Another piece may be worn there by now. */
  private followPiece(): void {
    const slot = this.viewEquipList.selectItem;
    // Comparing the pieces avoids a reload, and the loss of a shown result, when the change
    // concerned another slot.
    if (slot && slot.equipItem !== this.curEquip) this.onEquipSelect(slot);
  }
  protected onItemChanged(): void {
    this.callLater(this.updateBadges);
  }
  /** Also after a lost connection: a result may wait whose answer never came. */
  protected onEquipHammerChanged(): void {
    if (this.curEquip?.isWashable) this.load(this.curEquip);
  }

  private load(piece: EquipItem): void {
    this.loadState(piece).catch(ui.reportFailure);
  }

  private async loadState(piece: EquipItem): Promise<void> {
    const info = await this.latest.of(gameGlobal.manager.equip.reqEquipWashInfo(piece.owner, piece.pos));
    if (!info || piece !== this.curEquip) return;
    // The server sends props only while a result is undecided, so a filled map brings back the
    // choice between old and new.
    const isWaiting = info.props.size > 0;
    // Comes first because it resets tempProps and propColors to the piece's own; the lines after
    // it then put the waiting result on top.
    this.showOwn(mapToRecord(info.propsMax), sumCosts(info.items));
    if (isWaiting) this.tempProps = mapToRecord(info.props);
    if (info.propColors.size > 0) this.propColors = mapToRecord(info.propColors);
    this.updateView(isWaiting);
  }

  /**
   * Resets the screen to what the piece has now; with no piece both records are empty.
   */
  private showOwn(maxima: Amounts, costs: Data.ItemInfo[]): void {
    const { props = {}, propColors = {} } = this.curEquip ?? {};
    Object.assign(this, { tempProps: props, propColors, curMaxProps: maxima, costItems: costs });
  }

  private get propsUnit(): Record<number, number[]> {
    return getEquipPropsUnit(this.tempProps, this.curMaxProps);
  }

  /** `isWaiting`: for the player to decide. */
  private updateView(isWaiting: boolean): void {
    const { curEquip, propColors, btnWash } = this;
    const isWashable = curEquip?.isWashable ?? false;
    // A piece that can't be washed gets no rows. The others get one for each property of
    // propsUnit, and those without a colour count as not yet active.
    const rows = Object.entries(isWashable ? this.propsUnit : {}).map(([id, unit]): WashRow => {
      const color = propColors[Number(id)];
      return {
        propId: Number(id),
        unit,
        ...(color ? { color: qualityTextColors[color] ?? TEXT_COLOR_WHITE } : {}),
      };
    });
    const active = rows.filter(({ color }) => color !== undefined);
    this.lblPropNum.visible = rows.length > 0;
    this.lblPropNum.text = `激活属性条数    ${active.length}/${rows.length}`;
    this.imgEmpty.visible = !isWashable;
    // Active properties come first, each group under its title.
    this.lstRichProp.updateArray(
      withTitles(
        active,
        rows.filter(({ color }) => color === undefined),
      ),
    );
    showCosts(this.lstCost, this.costItems);
    this.viewCombat.value = curEquip?.grade ?? 0;
    // Washing and deciding exclude each other, so a waiting result can't be overwritten by another
    // paid wash from here.
    this.boxConfirm.visible = isWaiting;
    btnWash.visible = !isWaiting;
    btnWash.disabled = !isWashable;
    btnWash.label = isWashable ? '洗练' : '不可洗练';
    eventBus.event(GameEvent.BADGE_UPDATE, washBadge);
    this.updateBadges();
  }

  /**
   * Sets the badge of the button from the loaded costs at once, then those of the slots when the
   * prices have come. Position 1 affordable and position 4 failed gives { 1: true }, with 4 left
   * out.
   */
  private async updateBadges(): Promise<void> {
    this.btnWash.badge = this.costItems.length > 0 && checkCostsEnough(this.costItems);
    const washable = equipPositions.filter((pos) => getEquipByPos(pos)?.isWashable);
    // allSettled, unlike all, keeps the prices that came when one request fails.
    const badges = await Promise.allSettled(washable.map(canPayWash));
    if (this.destroyed) return;
    // A price that did not come leaves the red point as it is.
    const known = badges.flatMap((badge, index) =>
      badge.status === 'fulfilled' ? [[washable[index]!, badge.value] as const] : [],
    );
    this.viewEquipList.setBadges(Object.fromEntries(known));
  }
}

/**
 * The piece is certain to exist: map calls this right after the filter, and the lookup runs before
 * the first await.
 */
async function canPayWash(pos: number): Promise<boolean> {
  const { owner } = getEquipByPos(pos)!;
  const { items } = await gameGlobal.manager.equip.reqEquipWashInfo(owner, pos);
  return checkCostsEnough(sumCosts(items));
}
