import { type Box, type LayoutBox, NodeEvent, Tween, type UIComponent } from '#engine';
import { FightType, SceneType } from '../../battle/codes';
import { currentBattle } from '../../battle/currentBattle';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { EffectButton } from './EffectButton';
import { TimeLabelBaseBtnView } from './TimeLabelBaseBtnView';

export const HomeMenuSide = { LEFT: 0, RIGHT: 1, TOP1: 2, TOP2: 3, TOP3: 4 } as const;

/** What the home screen's layout supplies, by its names. */
export interface HomeMenuParts {
  boxMenuLeft: LayoutBox;
  boxMenuRight: LayoutBox;
  boxMenuTop1: LayoutBox;
  boxMenuTop2: LayoutBox;
  boxMenuTop3: LayoutBox;
  btnLeftArrow: UIComponent;
  btnTopArrow: UIComponent;
  /** The pictures that turn; unturned they point down. */
  imgLeftArrow: UIComponent;
  imgTopArrow: UIComponent;
}

interface Menu {
  readonly box: LayoutBox;
  readonly edge: 'left' | 'right';
  /** How long it waits when the whole group slides. */
  readonly delayMs: number;
}

const margin = 10;
const arrowGap = 20;
/** What other parts take at the left edge and at the bottom. */
const goalsWidth = 136;
const taskRoom = 388;
const slideMs = 300;
/** The red point of everything in the left menu. */
const leftMenuBadge = 152;
const pointsLeft = 90;
const pointsRight = 270;

/** Scenes where the player has time for the menus. */
const calmScenes: readonly (number | undefined)[] = [
  SceneType.PEACEFUL_FIELD,
  SceneType.FIELD,
  SceneType.BOSS_FIELD,
];
/** Fights with panels in the place of the menus. */
const fightsWithoutMenus: readonly number[] = [
  FightType.GUILD_FIGHT,
  FightType.GUILD_BIG_BOSS,
  FightType.MULTI_COPY,
  FightType.MULTI_BOSS,
  FightType.TORTOISE_RACE,
  FightType.RESOURCE_COPY,
];

/** The home screen's menus: one at the left edge, and a group at the top and the right one. Arrows fold them away. */
export class HomeMenuCtrl {
  _showLeft = true;
  _showTop = true;
  private readonly menus: readonly Menu[];

  constructor(private readonly parts: HomeMenuParts) {
    // In the order of `HomeMenuSide`.
    this.menus = [
      { box: parts.boxMenuLeft, edge: 'left', delayMs: 0 },
      { box: parts.boxMenuRight, edge: 'right', delayMs: 200 },
      { box: parts.boxMenuTop1, edge: 'right', delayMs: 0 },
      { box: parts.boxMenuTop2, edge: 'right', delayMs: 100 },
      { box: parts.boxMenuTop3, edge: 'right', delayMs: 150 },
    ];
    for (const { box } of this.menus) box.on(NodeEvent.RESIZE, this, this.onResize);
    parts.btnLeftArrow.on(NodeEvent.CLICK, this, () => this.stretchLeft(!this._showLeft));
    parts.btnTopArrow.on(NodeEvent.CLICK, this, () => this.stretchTop(!this._showTop));
    for (const event of [GameEvent.HOME_BUTTON_WANTED, GameEvent.GUIDE_STEP_RUNNING])
      eventBus.on(event, this, this.reveal);
    turn(parts.imgLeftArrow, pointsLeft, 0);
    turn(parts.imgTopArrow, pointsRight, 0);
    this.placeTopArrow();
  }

  /** A new battle has begun in a scene of that type. */
  update(sceneType: number | undefined): void {
    const isCalm = calmScenes.includes(sceneType);
    if (this._showLeft !== isCalm) this.stretchLeft(isCalm, 0);
    if (this._showTop !== isCalm) this.stretchTop(isCalm, 0);
  }

  updateArrows(): void {
    this.parts.btnLeftArrow.visible = this.checkShowArrow(HomeMenuSide.LEFT);
    this.updateTopArrowVisible();
  }

  updateTopArrowVisible(): boolean {
    const { RIGHT, TOP1, TOP2, TOP3 } = HomeMenuSide;
    const isShown = [TOP1, TOP2, TOP3, RIGHT].some((side) => this.checkShowArrow(side));
    this.parts.btnTopArrow.visible = isShown;
    return isShown;
  }

  /** Without anything to show there is nothing to fold. */
  checkShowArrow(side: number): boolean {
    const battle = currentBattle();
    if (!battle || fightsWithoutMenus.includes(battle.fightType)) return false;
    return this.menus[side]!.box.children.some(({ visible }) => visible);
  }

  // ---------------------------------------------------------------- buttons

  addMenuBoxButton(box: Box, button: UIComponent, index = box.numChildren): void {
    box.addChildAt(button, index);
    setActive(button, box.visible);
    (box as Box & { refresh?(): void }).refresh?.();
  }

  setMenuButtonVisible(button: UIComponent, visible: boolean): void {
    if (button.destroyed || button.visible === visible) return;
    button.visible = visible;
    (button.parent as Partial<LayoutBox> | null)?.refresh?.();
  }

  /** What moves or counts in a hidden box rests. */
  setMenuBoxVisible(box: UIComponent, visible: boolean): void {
    box.visible = visible;
    for (const child of box.children) setActive(child, visible);
  }

  clear(): void {
    eventBus.offOwner(this);
    for (const { box } of this.menus) {
      Tween.clearAll(box);
      box.offOwner(this);
    }
    this.parts.btnLeftArrow.offOwner(this);
    this.parts.btnTopArrow.offOwner(this);
  }

  // ---------------------------------------------------------------- folding

  /** Only the player's own arrow brings the left menu back: without it the menu stays as it is. */
  private stretchLeft(show: boolean, durationMs = slideMs): void {
    const { btnLeftArrow, imgLeftArrow } = this.parts;
    if (!btnLeftArrow.visible) return;
    this._showLeft = show;
    this.slide(this.menus[HomeMenuSide.LEFT]!, show, slideMs);
    const { badge } = gameGlobal.manager;
    if (show) {
      badge.off(leftMenuBadge);
      btnLeftArrow.badge = false;
    } else {
      badge.on(btnLeftArrow, leftMenuBadge);
    }
    turn(imgLeftArrow, show ? pointsLeft : pointsRight, durationMs);
    eventBus.event(GameEvent.HOME_LEFTMENU_CHANGE, show);
  }

  /** Unfolds the menu of a button at once. */
  private reveal(button: UIComponent | null | undefined): void {
    const menu = button && this.menus.find(({ box }) => box.contains(button));
    if (!menu) return;
    if (menu.edge === 'right') {
      if (!this._showTop) this.stretchTop(true, 0);
    } else if (!this._showLeft) {
      this.stretchLeft(true);
      this.slide(menu, this._showLeft, 0);
    }
  }

  private stretchTop(show: boolean, durationMs = slideMs): void {
    this._showTop = show;
    for (const menu of this.menus) if (menu.edge === 'right') this.slide(menu, show, durationMs);
    turn(this.parts.imgTopArrow, show ? pointsRight : pointsLeft, durationMs);
    this.placeTopArrow(durationMs);
    eventBus.event(GameEvent.HOME_TOPMENU_CHANGE, show);
  }

  private slide({ box, edge, delayMs }: Menu, show: boolean, durationMs: number): void {
    if (show && !box.visible) {
      box[edge] = -box.width;
      this.setMenuBoxVisible(box, true);
    }
    Tween.clearAll(box);
    const place = { [edge]: show ? margin : -box.width };
    // An offer may arrive meanwhile: what is wanted counts, not where the box stands.
    const finish = (): void => this.setMenuBoxVisible(box, show);
    if (durationMs > 0) {
      Tween.to<UIComponent>(box, place, durationMs, { delayMs, complete: finish });
    } else {
      Object.assign(box, place);
      finish();
    }
  }

  private onResize(): void {
    this.fit();
    this.placeTopArrow();
    if (currentBattle()) this.updateArrows();
  }

  /** Full menus shrink, so that they stay beside the goals and above the task. */
  private fit(): void {
    const { boxMenuTop1, btnTopArrow } = this.parts;
    const home = boxMenuTop1.parent;
    if (!home?.width || !home.height) return;
    for (const { box } of this.menus) {
      const isRow = box !== this.parts.boxMenuLeft && box !== this.parts.boxMenuRight;
      const arrowRoom = box === boxMenuTop1 ? arrowGap + btnTopArrow.width : 0;
      const room = isRow ? home.width - goalsWidth - margin - arrowRoom : home.height - taskRoom - box.y;
      const scale = Math.min(1, room / (isRow ? box.width : box.height));
      if (!(scale > 0) || box.scaleX === scale) continue;
      box.scaleX = box.scaleY = scale;
      box.resetLayout();
    }
  }

  /** Beside the first row, wherever that ends. */
  private placeTopArrow(durationMs = 0): void {
    const { boxMenuTop1, btnTopArrow } = this.parts;
    const right = arrowGap + (this._showTop ? margin + boxMenuTop1.width * boxMenuTop1.scaleX : 0);
    Tween.clearAll(btnTopArrow);
    if (durationMs > 0) Tween.to(btnTopArrow, { right }, durationMs);
    else btnTopArrow.right = right;
  }
}

function setActive(button: object, active: boolean): void {
  if (button instanceof EffectButton) button.aniEnable = active;
  else if (button instanceof TimeLabelBaseBtnView) button.timerEnable = active;
}

function turn(arrow: UIComponent, rotation: number, durationMs: number): void {
  if (durationMs > 0) Tween.to(arrow, { rotation }, durationMs, { replace: true });
  else {
    Tween.clearAll(arrow);
    arrow.rotation = rotation;
  }
}
