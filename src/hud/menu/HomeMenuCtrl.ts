import { type Box, type DisplayNode, NodeEvent, stage, Tween, timers, type UIComponent } from '#engine';
import type { LineBox } from '../../base/component/LineBox';
import { SceneType } from '../../battle/codes';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { fightRuleOf } from '../battle/fightRules';
import { EffectButton } from './EffectButton';
import { TimeLabelBaseBtnView } from './TimeLabelBaseBtnView';

export const HomeMenuSide = { LEFT: 0, RIGHT: 1, TOP1: 2, TOP2: 3, TOP3: 4 } as const;

/** What the home screen's layout supplies, by its names. */
export interface HomeMenuParts {
  boxMenuLeft: LineBox;
  boxMenuRight: LineBox;
  boxMenuTop1: LineBox;
  boxMenuTop2: LineBox;
  boxMenuTop3: LineBox;
  btnLeftArrow: UIComponent;
  btnTopArrow: UIComponent;
  /** The pictures that turn; unturned they point down. */
  imgLeftArrow: UIComponent;
  imgTopArrow: UIComponent;
}

interface Menu {
  readonly box: LineBox;
  readonly edge: 'left' | 'right';
  readonly isRow: boolean;
  /** Its buttons as they stood last. */
  seen: readonly DisplayNode[];
  /** How long it waits when the whole group slides. */
  readonly delayMs: number;
}

const margin = 10;
const arrowGap = 20;
/** What other parts take at the left edge and at the bottom. */
const goalsWidth = 136;
const taskRoom = 388;
const slideMs = 300;
/** Red points come to buttons in many ways; a folded menu looks for them that often. */
const badgeCheckMs = 300;
const pointsLeft = 90;
const pointsRight = 270;

/** What stands over a grown hero's feet, in the middle of the screen: his figure, bars, titles and name. */
const heroRoom = { height: 348, halfWidth: 72 };

/** Scenes where the player has time for the menus. */
const calmScenes: readonly (number | undefined)[] = [
  SceneType.PEACEFUL_FIELD,
  SceneType.FIELD,
  SceneType.BOSS_FIELD,
];

/**
 * The home screen's menus: one at the left edge, and a group at the top and the right one. Arrows fold them away.
 * While the player sees a menu its buttons keep their places: new ones join at the open end. They take their own
 * places when the menu unfolds again or a battle begins.
 */
export class HomeMenuCtrl {
  _showLeft = true;
  _showTop = true;
  private readonly menus: readonly Menu[];
  private arrowRight = 0;

  constructor(private readonly parts: HomeMenuParts) {
    // In the order of `HomeMenuSide`.
    this.menus = [
      { box: parts.boxMenuLeft, edge: 'left', isRow: false, delayMs: 0, seen: [] },
      { box: parts.boxMenuRight, edge: 'right', isRow: false, delayMs: 200, seen: [] },
      { box: parts.boxMenuTop1, edge: 'right', isRow: true, delayMs: 0, seen: [] },
      { box: parts.boxMenuTop2, edge: 'right', isRow: true, delayMs: 100, seen: [] },
      { box: parts.boxMenuTop3, edge: 'right', isRow: true, delayMs: 150, seen: [] },
    ];
    for (const menu of this.menus) {
      menu.box.sortHandler = (buttons: DisplayNode[]) => keepPlaces(menu, buttons);
      menu.box.on(NodeEvent.RESIZE, this, this.onResize);
    }
    parts.btnLeftArrow.on(NodeEvent.CLICK, this, () => this.stretchLeft(!this._showLeft));
    parts.btnTopArrow.on(NodeEvent.CLICK, this, () => this.stretchTop(!this._showTop));
    for (const event of [GameEvent.HOME_BUTTON_WANTED, GameEvent.GUIDE_STEP_RUNNING])
      eventBus.on(event, this, this.reveal);
    turn(parts.imgLeftArrow, pointsLeft, 0);
    turn(parts.imgTopArrow, pointsRight, 0);
    this.placeTopArrow();
    timers.loop(badgeCheckMs, this, this.updateBadges);
  }

  /** A new battle has begun in a scene of that type. */
  update(sceneType: number | undefined): void {
    const isCalm = calmScenes.includes(sceneType);
    for (const menu of this.menus) settle(menu);
    if (this._showLeft !== isCalm) this.stretchLeft(isCalm, 0);
    const showsTop = isCalm && !this.coversHero();
    if (this._showTop !== showsTop) this.stretchTop(showsTop, 0);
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
    const battle = gameGlobal.curBattle;
    if (!battle || fightRuleOf(battle).hidesMenus) return false;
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
    (button.parent as Partial<LineBox> | null)?.refresh?.();
  }

  /** What moves or counts in a hidden box rests. */
  setMenuBoxVisible(box: UIComponent, visible: boolean): void {
    box.visible = visible;
    for (const child of box.children) setActive(child, visible);
  }

  clear(): void {
    eventBus.offOwner(this);
    timers.clearAll(this);
    for (const { box } of this.menus) {
      Tween.clearAll(box);
      box.offOwner(this);
    }
    this.parts.btnLeftArrow.offOwner(this);
    this.parts.btnTopArrow.offOwner(this);
  }

  // ---------------------------------------------------------------- folding

  /** Without its arrow the left menu may only fold: the player could not do it himself. */
  private stretchLeft(show: boolean, durationMs = slideMs): void {
    const { btnLeftArrow, imgLeftArrow } = this.parts;
    if (show && !btnLeftArrow.visible) return;
    this._showLeft = show;
    this.slide(this.menus[HomeMenuSide.LEFT]!, show, slideMs);
    this.updateBadges();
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
    this.updateBadges();
    eventBus.event(GameEvent.HOME_TOPMENU_CHANGE, show);
  }

  /** The arrow of a folded menu has a red point as long as one of its buttons has. */
  private updateBadges(): void {
    const isLit = (edge: Menu['edge']) => this.menus.some((menu) => menu.edge === edge && hasBadge(menu));
    this.parts.btnLeftArrow.badge = !this._showLeft && isLit('left');
    this.parts.btnTopArrow.badge = !this._showTop && isLit('right');
  }

  private slide(menu: Menu, show: boolean, durationMs: number): void {
    const { box, edge, delayMs } = menu;
    if (show && !box.visible) {
      settle(menu);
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
    if (gameGlobal.curBattle) this.updateArrows();
  }

  /** Full menus shrink, so that they stay beside the goals and above the task. */
  private fit(): void {
    const { boxMenuTop1, btnTopArrow } = this.parts;
    const home = boxMenuTop1.parent;
    if (!home?.width || !home.height) return;
    for (const { box, isRow } of this.menus) {
      const arrowRoom = box === boxMenuTop1 ? arrowGap + btnTopArrow.width : 0;
      const room = isRow ? home.width - goalsWidth - margin - arrowRoom : home.height - taskRoom - box.y;
      const scale = Math.min(1, room / (isRow ? box.width : box.height));
      if (!(scale > 0) || box.scaleX === scale) continue;
      box.scaleX = box.scaleY = scale;
      box.resetLayout();
      for (const button of box.children) stage.noteUnseen(button);
    }
  }

  /** Rows of many buttons reach his name on common phones; there they open only when the player wants them. */
  private coversHero(): boolean {
    const { width, height } = this.parts.boxMenuTop1.parent as UIComponent;
    return this.menus.some(
      ({ box, isRow }) =>
        isRow &&
        width - margin - box.width * box.scaleX < width / 2 + heroRoom.halfWidth &&
        box.y + box.height * box.scaleY > height / 2 - heroRoom.height,
    );
  }

  /** Beside the first row, wherever that ends. */
  private placeTopArrow(durationMs = 0): void {
    const { boxMenuTop1, btnTopArrow } = this.parts;
    const right = arrowGap + (this._showTop ? margin + boxMenuTop1.width * boxMenuTop1.scaleX : 0);
    if (durationMs === 0 && right !== this.arrowRight) stage.noteUnseen(btnTopArrow);
    this.arrowRight = right;
    Tween.clearAll(btnTopArrow);
    if (durationMs > 0) Tween.to(btnTopArrow, { right }, durationMs);
    else btnTopArrow.right = right;
  }
}

/** Each button takes its own place again. */
function settle(menu: Menu): void {
  const before = menu.seen;
  menu.seen = [];
  menu.box.refresh();
  noteMoved(menu, before);
}

function hasBadge({ box }: Menu): boolean {
  return (box.children as readonly UIComponent[]).some(({ visible, badge }) => visible && badge);
}

function keepPlaces(menu: Menu, buttons: DisplayNode[]): void {
  const { box, isRow } = menu;
  const before = box.visible ? menu.seen : [];
  const known = before.filter((button) => buttons.includes(button));
  const others = buttons.filter((button) => !before.includes(button));
  // Rows hang at their right end, columns at their top.
  menu.seen = isRow ? [...others, ...known] : [...known, ...others];
  buttons.splice(0, buttons.length, ...menu.seen);
  noteMoved(menu, before);
}

function noteMoved({ box, isRow, seen }: Menu, before: readonly DisplayNode[]): void {
  if (!box.visible || before.length === 0) return;
  const shift = isRow ? before.length - seen.length : 0;
  seen.forEach((button, index) => {
    if (button !== before[index + shift]) stage.noteUnseen(button);
  });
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
