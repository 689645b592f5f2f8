/*
 * Shows the worn pieces on two pages around a figure, and below them what can be done with the
 * chosen part. Choosing a page or a part sets the part; showAction then asks findInheritAction
 * what is possible and keeps the answer in action, which the main button acts on when tapped.
 * refresh redraws suits, places and figure and ends in showAction. Raising a piece runs through
 * raisePiece, which holds the button locked from the first clip until the request and the second
 * clip are done.
 */
import { Data } from '#data';
import type { Box, Label } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import type { InheritItem } from '../../core/player/collections/InheritItem';
import { reopenAfter } from '../../core/reopenAfter';
import { InheritTab, MainRoleTab } from '../../shell/constants/dialogTabs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { dress } from '../figure/dress';
import type { WgtAvatarView } from '../figure/WgtAvatarView';
import type { InheritItemView } from './InheritItemView';
import type { InheritEquipView, InheritWeaponView } from './InheritSlots';
import { findInheritAction, type InheritAction, InheritActionType } from './inheritAction';
import { describeSuit, InheritEquipSlot, listWornInherit } from './suits';

/**
 * BADGE_UPDATE causes a redraw just for improve; exchange is handed to the badge manager for
 * btnActive.
 */
const badge = { improve: 29, exchange: 30 } as const;
/**
 * The looks of a stage lie this far up in the table: stage 3 reads row 1003.
 */
const firstSuitRow = 1000;
const clips = { raise: 'ani.d/chuanshi/shengji.json', success: 'ani.d/chuanshi/chenggong.json' } as const;
const colors = { enough: '#04d604', missing: '#d60f04' } as const;

/** Heirlooms: a second set of equipment, whose pieces eat others of their kind. */
export class InheritView extends View {
  override _modelEvents = [GameEvent.INHERIT_CHANGED, GameEvent.BADGE_UPDATE];

  declare lblWeapon: Label;
  declare lblEquip1: Label;
  declare lblEquip2: Label;
  declare viewAvatar: WgtAvatarView;
  declare viewWeapon: InheritWeaponView;
  declare viewEquip: InheritEquipView;
  declare btnWeapon: Button;
  declare btnEquip: Button;
  declare btnPreView: Button;
  declare btnActive: Button;
  declare btnFunc: Button;
  declare boxSingle: Box;
  declare viewPiece: InheritItemView;
  declare lblPiece: Label;
  declare boxLevelUp: Box;
  declare viewNow: InheritItemView;
  declare lblNow: Label;
  declare viewMaterial: InheritItemView;
  declare lblMaterial: Label;
  declare lblCount: Label;
  declare viewNext: InheritItemView;
  declare lblNext: Label;
  declare aniLevelUp: AniView;

  private part = 1;
  /**
   * Set by choosePage and cleared by sleep. While it is set, awaken redraws the open page instead
   * of going back to the weapons.
   */
  private hasChosen = false;
  private action: InheritAction = { state: InheritActionType.EXCHANGE, piece: null, next: null };
  /**
   * showAction reads this too, so a redraw in the middle of a clip doesn't unlock the button.
   */
  private isRaising = false;

  awaken(): void {
    if (this.hasChosen) this.refresh();
    else this.choosePage(this.viewWeapon);
  }
  /** Whoever comes back begins with the weapons. */
  sleep(): void {
    this.hasChosen = false;
  }

  onInheritChanged(): void {
    this.callLater(this.refresh);
  }
  onBadgeUpdate(...types: number[]): void {
    if (types.includes(badge.improve)) this.callLater(this.refresh);
  }

  protected override onCreate(): void {
    // Both pages share one handler, as their part numbers don't overlap.
    for (const page of [this.viewWeapon, this.viewEquip]) page.setClickHandler(this, this.choosePart);
    gameGlobal.manager.badge.on(this.btnActive, badge.exchange);
  }

  protected onBtnWeaponClick(): void {
    this.choosePage(this.viewWeapon);
  }
  protected onBtnEquipClick(): void {
    this.choosePage(this.viewEquip);
  }

  /**
   * Wears a better piece, raises the worn one, or opens the exchange when neither can be done. The
   * part is passed along as it is at the tap, so choosing another one during the clip doesn't
   * change what is raised.
   */
  protected onBtnFuncClick(): void {
    const { piece, state, next } = this.action;
    if (state === InheritActionType.WEAR)
      void gameGlobal.manager.equip.reqInheritEquipChange(piece!.id, this.part);
    else if (next && gameGlobal.manager.equip.chcekInheritCanLevelUp(piece)) void this.raisePiece(this.part);
    else this.onBtnActiveClick();
  }

  protected onBtnActiveClick(): void {
    const typeIndex = [MainRoleTab.INHERIT, InheritTab.INHERIT_HOME];
    // The second argument tells how to come back: to the main role dialog, on the tabs named in
    // typeIndex.
    void reopenAfter(openScreen('InheritFunctionDlg'), () =>
      openScreen('MainRoleTwoDlg', 'showMain', { params: [{ typeIndex }] }),
    );
  }
  protected onBtnSuitViewClick(): void {
    void openScreen('InheritSuitPropDlg', 'popup', { params: [this.action.piece] });
  }
  protected onBtnPreViewClick(): void {
    void openScreen('InheritSuitPreViewDlg', 'popup');
  }

  /**
   * Visibility has to be settled before refresh, which looks at it to decide which page gets the
   * mark. The part becomes the first of the page: 1 for weapons, 3 for the rest.
   */
  private choosePage(page: InheritWeaponView | InheritEquipView): void {
    const isWeapon = page === this.viewWeapon;
    this.hasChosen = true;
    this.viewWeapon.visible = this.btnWeapon.selected = this.btnPreView.visible = isWeapon;
    this.viewEquip.visible = this.btnEquip.selected = !isWeapon;
    this.part = page.firstPart;
    this.refresh();
  }

  /**
   * The page has moved its mark already, so just the lower half needs drawing.
   */
  private choosePart(part: number): void {
    this.part = part;
    this.showAction();
  }

  private refresh(): void {
    const { viewWeapon, viewEquip } = this;
    this.lblWeapon.text = describeSuit(InheritEquipSlot.WEAPON);
    this.lblEquip1.text = describeSuit(InheritEquipSlot.EQUIP1);
    this.lblEquip2.text = describeSuit(InheritEquipSlot.EQUIP2);
    // An assignment yields its right side, so both pages receive the same array although data has
    // no getter. The badges below are valid only after this.
    viewWeapon.data = viewEquip.data = listWornInherit();
    this.btnWeapon.badge = viewWeapon.badges.length > 0;
    this.btnEquip.badge = viewEquip.badges.length > 0;
    this.drawFigure();
    (viewWeapon.visible ? viewWeapon : viewEquip).selectPos = this.part;
    this.showAction();
  }

  private drawFigure(): void {
    const stage = gameGlobal.manager.player.me.inheritSuits[InheritEquipSlot.WEAPON] || 1;
    // With no stage reached, row 1001 is used. A missing row gives 0 for both looks.
    const { show = 0, showweapon = 0 } = Data.getSpreadEquipSet(firstSuitRow + stage) ?? {};
    this.viewAvatar.pose(...dress(show, showweapon));
  }

  /**
   * Without a next piece a single place is shown, empty or filled; with one, the sum of piece and
   * material leading to the next. At the top stage the button is grey and locked.
   */
  private showAction(): void {
    this.action = findInheritAction(this.part);
    const { btnFunc, part } = this;
    const { state, piece, next } = this.action;
    const { equip } = gameGlobal.manager;
    const canLevelUp = state === InheritActionType.LEVELUP && equip.chcekInheritCanLevelUp(piece);
    const isAtTop = state === InheritActionType.LEVELUP && !next;

    this.boxSingle.visible = !next;
    this.boxLevelUp.visible = next !== null;
    if (piece && next) this.showLevelUp(piece, next, canLevelUp);
    else showPiece(this.viewPiece, this.lblPiece, piece, part);

    btnFunc.gray = isAtTop;
    btnFunc.mouseEnabled = !isAtTop && !this.isRaising;
    if (state === InheritActionType.WEAR) btnFunc.label = '穿戴';
    else if (isAtTop) btnFunc.label = '最高级';
    else btnFunc.label = canLevelUp ? '升级' : '兑换';
    btnFunc.badge =
      canLevelUp ||
      state === InheritActionType.WEAR ||
      (state === InheritActionType.EXCHANGE && equip.checkInheritCanExchange());
  }

  /**
   * All three places take the part of the present piece, so a missing material appears as an empty
   * place of the same kind. With 1 piece at hand and 2 needed, the count reads 1/2 in the colour
   * for missing.
   */
  private showLevelUp(piece: InheritItem, next: InheritItem, canLevelUp: boolean): void {
    const { equip } = gameGlobal.manager;
    showPiece(this.viewNow, this.lblNow, piece, piece.type);
    showPiece(this.viewNext, this.lblNext, next, piece.type);
    const material = equip.getInheritLevelUpItemByType(piece.type, 1);
    showPiece(this.viewMaterial, this.lblMaterial, material, piece.type);
    this.lblCount.text = `${equip.getInheritLvUpCount(piece)}/${piece.lvlUpCost.value}`;
    this.lblCount.color = canLevelUp ? colors.enough : colors.missing;
  }

  /**
   * The first clip ends before the request goes out, and the second plays only on success. The
   * finally block also covers a failed request and an early return: it clears the flag first,
   * since the refresh after it unlocks the button through showAction.
   */
  private async raisePiece(part: number): Promise<void> {
    if (this.isRaising) return;
    this.isRaising = true;
    this.btnFunc.mouseEnabled = false;
    try {
      await playOnce(this.aniLevelUp, clips.raise);
      // Whoever has left meanwhile doesn't see what it costs.
      if (this.destroyed) return;
      const isRaised = await gameGlobal.manager.equip.reqInheritEquipUpdate(part);
      if (isRaised && !this.destroyed) await playOnce(this.aniLevelUp, clips.success);
    } finally {
      this.isRaising = false;
      if (!this.destroyed) this.refresh();
    }
  }
}

/**
 * Without a piece the label is emptied and the view falls back to the background of the part.
 */
function showPiece(view: InheritItemView, label: Label, piece: InheritItem | null, part: number): void {
  view.setData(piece, part);
  label.text = piece?.name ?? '';
}
