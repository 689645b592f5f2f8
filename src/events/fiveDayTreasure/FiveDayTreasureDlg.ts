/*
 * Shows the treasures of the current pool circling a pot, the days with what was drawn on each,
 * and the buttons to draw, replace and claim. The manager holds the state; the dialog reads it
 * anew in refresh, which runs at the start, on a badge update and after a draw. A draw goes
 * through questions if it costs something, then the request, then the flight of the icon to
 * today's cell. While it lasts, isDrawing holds back the refresh, so the result is not visible
 * before the icon lands.
 */
import { Data, gameConf, openTypeKey } from '#data';
import { type Box, Ease, type Label, type ListCell, now, Tween } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { itemSkin } from '../../base/itemSkin';
import { keepFresh } from '../../base/keepFresh';
import { MsgBox, NoPopKey } from '../../base/MsgBox';
import { closeAsOver } from '../../core/activity/closeAsOver';
import { BaseIcon } from '../../items/icons/BaseIcon';
import { ItemIconView } from '../../items/icons/ItemIconView';
import { checkItemEnough, getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { playerConfirms } from '../../shell/messages';
import { MsgStyle } from '../../shell/messages/MsgStyle';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { parseItemCount } from '../../shell/text/parseLists';
import { treasureBadge } from './FiveDayTreasureManager';

/**
 * Icons on the ellipse. With a smaller pool the remaining ones are hidden.
 */
const places = 10;
/**
 * Position in the pool, not an item id. Replacing this prize takes one more question.
 */
const grandPrize = 0;
const todayColor = '#ffd304';
const otherDayColor = '#d0cfcf';
/** Of a button beside the other one. */
const sideOffset = 118;

/** The treasures circle around the pot. */
const ellipse = { x: 284.5, y: 220.5, halfWidth: 221.5, halfHeight: 133.5 } as const;
/**
 * Time for one full round.
 */
const turnMs = 10_000;
/**
 * Scale at the far end of the ellipse; at the near end it is 1.
 */
const farScale = 0.5;
/**
 * The offset is measured inside the day cell, and the scale is the one the icon has on arrival.
 */
const flight = { durationMs: 666, offset: 10, scale: 0.8 } as const;

interface Spot {
  icon: ItemIconView;
  imgDrawn: ImageView;
}
interface DayCell extends ListCell {
  imgSelected: ImageView;
  viewIcon: BaseIcon;
  lblDay: Label;
  lblTaken: Label;
  lblExpired: Label;
}

/** One treasure a day, to be taken home all together. */
export class FiveDayTreasureDlg extends BaseDialog {
  override _modelEvents = [GameEvent.BADGE_UPDATE, GameEvent.ZERO_TIME_REFRESH];
  override moduleKey = Number(openTypeKey.fiveTreasure);

  declare boxCarousel: Box;
  declare imgPot: ImageView;
  declare boxCost: Box;
  declare imgOwned: ImageView;
  declare lblOwned: Label;
  declare imgCost: ImageView;
  declare lblCost: Label;
  declare lstDays: List;
  declare btnGet: Button;
  declare btnDraw: Button;
  declare imgTaken: ImageView;

  /**
   * The index is the position in the pool, which links an icon to the manager's removeRewards and
   * rewards.
   */
  private spots: Spot[] = [];
  private readonly cost = parseItemCount(gameConf.fiveTreasureCost);
  /** What is being drawn shows itself when it has arrived. */
  private isDrawing = false;

  constructor() {
    super();
    // The load is handed over in the constructor, ahead of onCreate, which already reads the pool
    // and the draws.
    this.addPreLoad(this.manager.prepareData());
  }

  private get manager() {
    return gameGlobal.manager.fiveDayTreasure;
  }
  /**
   * Empty when no row belongs to the pool id, so the callers can index into it without a check.
   */
  private get pool(): readonly Data.ProbItem[] {
    return Data.getFiveTreasure(this.manager.poolId)?.treasure ?? [];
  }

  protected override onCreate(): void {
    // The icons use their own y as zOrder. With the pot at the height of the centre, they pass in
    // front of it on the lower half and behind it on the upper half.
    this.imgPot.zOrder = ellipse.y;
    this.spots = Array.from({ length: places }, () => this.addSpot());
    this.frameLoop(1, this.turn);
    // Places the icons at once, without waiting for the first frame.
    this.turn();
    this.refresh();
    // Money also changes through things that send no treasure badge.
    keepFresh(this, () => this.showMoney(), GameEvent.USER_PROP_CHANGED);
  }

  private addSpot(): Spot {
    const icon = this.boxCarousel.addChild(new ItemIconView());
    // Place and scale refer to the middle of the icon, otherwise it would drift off the ellipse as
    // it shrinks.
    icon.anchorX = icon.anchorY = 0.5;
    // As a child of the icon, the mark moves and scales with it.
    const imgDrawn = icon.addChild(new ImageView('fiveDayTreasure/img_yichouqu.png'));
    imgDrawn.centerX = imgDrawn.centerY = 0;
    return { icon, imgDrawn };
  }

  private turn(): void {
    for (const [index, { icon }] of this.spots.entries()) {
      // Neighbours are 36 degrees apart, a tenth of the circle. The angle follows the clock and
      // not a count of frames, so the speed stays the same on a slow device.
      const angle = 2 * Math.PI * ((index + 1) / places + now() / turnMs);
      icon.x = ellipse.x + ellipse.halfWidth * Math.cos(angle);
      icon.y = icon.zOrder = ellipse.y + ellipse.halfHeight * Math.sin(angle);
      // Goes from 0 at the top to 1 at the bottom. At sin = 1 the icon is at y 354 with scale 1,
      // at sin = -1 at y 87 with scale 0.5.
      const nearness = (1 + Math.sin(angle)) / 2;
      icon.scaleX = icon.scaleY = farScale + (1 - farScale) * nearness;
    }
  }

  /** Also a new day. */
  onBadgeUpdate(...badges: number[]): void {
    if (badges.includes(treasureBadge) && !this.isDrawing) this.refresh();
  }

  onZeroTimeRefresh(): void {
    if (!this.manager.isOpen) closeAsOver(this);
  }

  private refresh(): void {
    this.showMoney();
    this.showPool();
    this.showButtons();
    // The render handler works from the index of the cell and asks the manager for the rest.
    this.lstDays.data = Array.from({ length: Number(gameConf.fiveTreasureTime) }, (_, index) => index + 1);
  }

  private showMoney(): void {
    const { idx, count } = this.cost;
    this.imgOwned.skin = this.imgCost.skin = itemSkin(idx);
    this.lblOwned.text = formatBigNumber(getOwnedCount(idx));
    this.lblCost.text = this.manager.checkTodayFree() ? '免费' : String(count);
  }

  private showPool(): void {
    const { pool } = this;
    for (const [position, { icon, imgDrawn }] of this.spots.entries()) {
      const treasure = pool[position];
      icon.visible = treasure !== undefined;
      if (treasure) icon.setData(treasure.id, treasure.count);
      // Compared by position, because the same item may lie in the pool more than once.
      imgDrawn.visible = this.manager.removeRewards.includes(position);
    }
  }

  private showButtons(): void {
    const { manager, btnGet, btnDraw } = this;
    const isTaken = manager.isRewards;
    // Negative entries stand for days without a draw or for draws claimed with an earlier pool, so
    // they don't count.
    const hasDrawn = manager.rewards.some((position) => position >= 0);
    // Also true for a pool without entries, which hides the draw button as well.
    const isEmpty = this.pool.every((_, position) => manager.removeRewards.includes(position));
    this.imgTaken.visible = isTaken;
    this.boxCost.visible = btnDraw.visible = !isTaken && !isEmpty;
    btnGet.visible = !isTaken && hasDrawn;
    // Each button sits in the middle when it is alone. With both visible, drawing moves 118 to the
    // left and claiming 118 to the right.
    btnGet.centerX = isEmpty ? 0 : sideOffset;
    btnDraw.centerX = hasDrawn ? -sideOffset : 0;
    const isFree = manager.checkTodayFree();
    btnDraw.image = `fiveDayTreasure/${isFree ? 'img_jinrubaoku' : 'img_chongxinjubao'}.png`;
    btnDraw.badge = isFree;
  }

  protected onLstDaysRender(cell: DayCell, index: number): void {
    const { manager } = this;
    const { today } = manager;
    const day = index + 1;
    cell.lblDay.text = `第${toChineseNumber(day)}天`;
    cell.lblDay.color = day === today ? todayColor : otherDayColor;
    cell.imgSelected.visible = day === today;
    // For a day without a draw the position is negative, the lookup finds nothing, and the cell
    // gets item 0.
    cell.viewIcon.showItem(this.pool[manager.rewardOf(day)]?.id ?? 0);
    cell.lblTaken.visible = manager.isTaken(day);
    cell.lblExpired.visible = manager.isMissed(day);
  }

  // ---------------------------------------------------------------- drawing

  protected async onBtnDrawClick(): Promise<void> {
    const { manager } = this;
    if (this.isDrawing) return;
    if (manager.checkTodayFree()) {
      await this.draw(() => manager.reqLotter());
      return;
    }
    // Remembered because the questions may stay open past midnight. The paid request is dropped if
    // the day has changed by then.
    const { today } = manager;
    if (!(await this.confirmReplacement())) return;
    // The new day's first draw costs nothing.
    if (!this.destroyed && manager.today === today) await this.draw(() => manager.reqLotterRefresh());
  }

  /**
   * Answers true once the player can pay and has agreed. The cheapest check comes first, so nobody
   * is asked about a price he can't afford.
   */
  private async confirmReplacement(): Promise<boolean> {
    const { idx, count } = this.cost;
    if (!checkItemEnough(idx, count, { tip: true })) return false;
    const key = NoPopKey.FIVE_DAY_TREASURE_REFRESH;
    // The player can switch off the question about the price, but not the one about the grand
    // prize below.
    if (!MsgBox.isNoPop(key)) {
      const question = `是否花费${count}${Data.getItem(idx)?.name ?? '元宝'}\n进行奖励替换`;
      const style = { ...MsgStyle.confirmCheck, msgAlign: 'center' } as const;
      if (!(await playerConfirms(question, style, key))) return false;
    }
    return this.manager.rewardOf(this.manager.today) !== grandPrize || ask('当前已抽取大奖，是否替换');
  }

  private async draw(request: () => Promise<boolean>): Promise<void> {
    // Set before the request, since the reply changes the manager's data and its badge update
    // would show the result too early.
    this.isDrawing = true;
    const hasDrawn = await request();
    if (this.destroyed) return;
    if (hasDrawn) this.flyToToday(() => this.endDraw());
    else this.endDraw();
  }

  private endDraw(): void {
    this.isDrawing = false;
    this.refresh();
  }

  private flyToToday(arrive: () => void): void {
    const { today, removeRewards } = this.manager;
    // Draws are listed in order, so the last entry is the newest one.
    const position = removeRewards.at(-1) ?? 0;
    const start = this.spots[position]?.icon;
    const goal = this.lstDays.getCell(today - 1);
    const treasure = this.pool[position];
    // Without a start, a goal or a treasure there is no flight, but arrive must still run, or the
    // dialog would stay in the drawing state.
    if (!start || !goal || !treasure) {
      arrive();
      return;
    }
    // Belongs to the dialog and not to the carousel, so it can leave the ellipse. Its start and
    // goal are therefore converted from their own coordinates to those of the dialog.
    const icon = this.addChild(new BaseIcon());
    icon.showItem(treasure.id);
    const place = (x: number, y: number, node: ItemIconView | ListCell) =>
      this.globalToLocal(node.localToGlobal({ x, y }));
    Object.assign(icon, place(0, 0, start), { scaleX: start.scaleX, scaleY: start.scaleY });
    const values = {
      ...place(flight.offset, flight.offset, goal),
      scaleX: flight.scale,
      scaleY: flight.scale,
    };
    const complete = (): void => {
      icon.destroy();
      arrive();
    };
    Tween.to(icon, values, flight.durationMs, { ease: Ease.strongOut, complete });
  }

  /**
   * Claiming ends the draws of the day, so the player confirms it first. During a draw the click
   * does nothing.
   */
  protected async onBtnGetClick(): Promise<void> {
    if (!this.isDrawing && (await ask('领取奖励后，第二天奖励会重置\n是否领取')))
      await this.manager.reqLotterReward();
  }
}

/**
 * Shared by the two questions that have no check box to switch them off.
 */
const ask = (question: string): Promise<boolean> =>
  playerConfirms(question, { ...MsgStyle.confirm, msgAlign: 'center' });
