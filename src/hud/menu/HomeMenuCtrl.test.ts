/*
 * Drives the menu controller with plain boxes on a stage of 720 by 1280. Each test begins a battle
 * of some type in some scene, lets time pass, and reads what is visible, where it stands and
 * whether it takes taps. The clock and the frames move together through wait, and the parts are
 * built anew before each test.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { Box, setClock, stage } from '#engine';
import { HBox } from '../../base/component/HBox';
import type { LineBox } from '../../base/component/LineBox';
import { VBox } from '../../base/component/VBox';
import { click, pass } from '../../base/testing';
import { FightType, SceneType } from '../../battle/codes';
import { installManagers } from '../../core/testing';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { HomeMenuCtrl, type HomeMenuParts } from './HomeMenuCtrl';
import { TimeLabelBaseBtnView } from './TimeLabelBaseBtnView';

let home: Box;
let parts: HomeMenuParts;
let menus: HomeMenuCtrl;
/**
 * Not set back between tests, so time only runs forward.
 */
let clockMs = 1_000_000;

async function wait(ms: number): Promise<void> {
  clockMs += ms;
  await pass(ms);
}

const button = (): Box => Object.assign(new Box().size(80, 80), { mouseEnabled: true });

/** As the home screen does when a battle begins. */
function begin(fightType: number, type: number): void {
  // The battle comes first: without one, checkShowArrow hides both arrows, and without its arrow
  // the left menu would not unfold.
  Object.assign(gameGlobal, { curBattle: { fightType } });
  menus.update(type);
  menus.updateArrows();
}

afterEach(() => setClock(null));
beforeEach(async () => {
  setClock(() => clockMs);
  installManagers({});
  gameGlobal.curBattle = null;
  stage.size(720, 1280);
  home = stage.addChild(new Box());
  // The controller reads this size from the parent of the first row, to shrink full menus and to
  // see whether rows reach the hero.
  home.size(720, 1280);
  const menu = <T extends HBox | VBox>(box: T, edge: 'left' | 'right'): T => {
    box.filterVisible = true;
    box.addChild(button());
    // The same distance as the controller's margin, so the menus start out unfolded.
    box[edge] = 10;
    home.addChild(box);
    return box;
  };
  parts = {
    boxMenuLeft: menu(new VBox(), 'left'),
    boxMenuRight: menu(new VBox(), 'right'),
    boxMenuTop1: menu(new HBox(), 'right'),
    boxMenuTop2: menu(new HBox(), 'right'),
    boxMenuTop3: menu(new HBox(), 'right'),
    btnLeftArrow: home.addChild(button()),
    btnTopArrow: home.addChild(button()),
    imgLeftArrow: new Box(),
    imgTopArrow: new Box(),
  };
  menus = new HomeMenuCtrl(parts);
  await wait(20);
});

it('folds the menus away where the player has no time for them', async () => {
  const { boxMenuLeft, boxMenuTop3, btnLeftArrow, btnTopArrow } = parts;
  const state = () => [boxMenuLeft, boxMenuTop3, btnLeftArrow, btnTopArrow].map(({ visible }) => visible);
  begin(FightType.WORLD, SceneType.MAIN_CITY);
  // A slide lasts 300 ms, and a box is hidden only when its slide is complete.
  await wait(320);
  expect(state()).toEqual([false, false, true, true]);
  begin(FightType.WORLD, SceneType.FIELD);
  await wait(320);
  expect(state()).toEqual([true, true, true, true]);
  expect([boxMenuLeft.left, boxMenuTop3.right]).toEqual([10, 10]);
  begin(FightType.TORTOISE_RACE, SceneType.FIELD);
  // The rule of this battle type takes the arrows away at once, without a slide to wait for.
  expect(state().slice(2)).toEqual([false, false]);
  begin(FightType.MULTI_BOSS, SceneType.MAIN_CITY);
  await wait(320);
  expect(state()).toEqual([false, false, false, false]);
});

it('keeps a row that shrinks for a late offer at the edge', async () => {
  const { boxMenuTop2 } = parts;
  begin(FightType.WORLD, SceneType.FIELD);
  await wait(500);
  for (let count = 0; count < 8; count++) {
    menus.addMenuBoxButton(boxMenuTop2, button());
    await wait(20);
  }
  // The right edge belongs at 720 - 10 = 710. Nine buttons of 80 make 720 even without gaps, but a
  // row has 720 - 136 - 10 = 574, so it is scaled down and its width counts times the scale.
  expect(boxMenuTop2.x + boxMenuTop2.width * boxMenuTop2.scaleX).toBeCloseTo(710, 0);
});

it('stays folded where its buttons would hide the hero, until the player unfolds it', async () => {
  const { boxMenuLeft, boxMenuTop2, btnTopArrow } = parts;
  // The hero's room begins at 640 - 348 = 292, and the row ends at 316 + 80 = 396, so it is low
  // enough to reach him. Its length decides.
  boxMenuTop2.y = 316;
  const isShown = () => [boxMenuLeft.visible, boxMenuTop2.visible];
  begin(FightType.WORLD, SceneType.FIELD);
  await wait(320);
  expect(isShown()).toEqual([true, true]);
  // Six buttons take at least 480, so the row starts at 230 or further left, short of the hero's
  // right side at 360 + 72 = 432. One button starts at 630 and leaves him free.
  for (let count = 0; count < 5; count++) menus.addMenuBoxButton(boxMenuTop2, button());
  begin(FightType.WORLD, SceneType.FIELD);
  await wait(500);
  expect(isShown()).toEqual([true, false]);
  click(btnTopArrow);
  await wait(500);
  expect(isShown()).toEqual([true, true]);
  // On the taller screen the hero's room begins at 840 - 348 = 492, below the row's end at 396, so
  // the long row may stay open.
  home.size(720, 1680);
  begin(FightType.WORLD, SceneType.FIELD);
  expect(isShown()).toEqual([true, true]);
});

it('ends as the last tap wants it, also when an offer comes meanwhile', async () => {
  const { boxMenuTop2, btnTopArrow } = parts;
  begin(FightType.WORLD, SceneType.FIELD);
  await wait(500);
  click(btnTopArrow);
  await wait(100);
  // The second tap comes in the middle of the slide. It clears the first tween, whose end would
  // have hidden the box.
  click(btnTopArrow);
  await wait(600);
  expect([boxMenuTop2.visible, boxMenuTop2.right]).toEqual([true, 10]);

  click(btnTopArrow);
  await wait(600);
  menus.setMenuButtonVisible(boxMenuTop2.getChildAt(0) as Box, false);
  const offer = new TimeLabelBaseBtnView();
  menus.addMenuBoxButton(boxMenuTop2, offer);
  await wait(600);
  // A button that joins a folded box is switched off at once, and adding it does not unfold the
  // menu.
  expect([boxMenuTop2.visible, offer.timerEnable]).toEqual([false, false]);
  click(btnTopArrow);
  await wait(600);
  expect([boxMenuTop2.visible, offer.timerEnable]).toEqual([true, true]);
});

it('unfolds for a button to which something leads the player', async () => {
  const { boxMenuLeft, boxMenuTop2, boxMenuTop3 } = parts;
  const isShown = () => [boxMenuLeft.visible, boxMenuTop3.visible];
  begin(FightType.WORLD, SceneType.MAIN_CITY);
  await wait(320);
  eventBus.event(GameEvent.HOME_BUTTON_WANTED, boxMenuTop2.getChildAt(0));
  // The whole right-hand group unfolds, though the button is in only one of its rows. No wait is
  // needed, since reveal places the boxes directly.
  expect([isShown(), boxMenuTop2.right]).toEqual([[false, true], 10]);
  eventBus.event(GameEvent.HOME_BUTTON_WANTED, boxMenuLeft.getChildAt(0));
  expect([isShown(), boxMenuLeft.left]).toEqual([[true, true], 10]);
});

it('leaves the buttons that a player sees in their places, and lets nobody hit a new one by mistake', async () => {
  const { boxMenuTop2, boxMenuLeft, btnTopArrow } = parts;
  boxMenuTop2.y = 316;
  begin(FightType.WORLD, SceneType.FIELD);
  await wait(600);
  const places = (box: LineBox) => box.children.map((child) => child.localToGlobal({ x: 0, y: 0 }));
  const before = [...places(boxMenuTop2), ...places(boxMenuLeft)];
  const [inRow, inColumn] = [button(), button()];
  menus.addMenuBoxButton(boxMenuTop2, inRow, boxMenuTop2.numChildren);
  // Index 0 asks for the top, but in a visible column the newcomer goes below the buttons already
  // seen.
  menus.addMenuBoxButton(boxMenuLeft, inColumn, 0);
  await wait(20);
  // The children keep the order of their indexes, so the newcomer is last in the row and first in
  // the column, whatever places they take on screen.
  const [late, row] = places(boxMenuTop2).reverse();
  const [first, column] = places(boxMenuLeft);
  expect([row, column]).toEqual(before);
  expect([late!.x < row!.x, first!.y > column!.y]).toEqual([true, true]);
  const takeTaps = () =>
    [inRow, inColumn].map((it) => {
      const { x, y } = it.localToGlobal({ x: 40, y: 40 });
      return !stage.isUnseen(x, y);
    });
  // Both newcomers have just been noted as unseen, so a tap on them does not count yet.
  expect(takeTaps()).toEqual([false, false]);
  await wait(500);
  expect(takeTaps()).toEqual([true, true]);

  // Out of sight each takes the place that it was given.
  click(btnTopArrow);
  await wait(600);
  click(btnTopArrow);
  await wait(600);
  const [outer, inner] = boxMenuTop2.children;
  // Unfolding forgets the seen order, so the button added at the last index now stands at the
  // right end.
  expect([inner, inner!.x > outer!.x]).toEqual([inRow, true]);
  menus.addMenuBoxButton(boxMenuTop2, button(), boxMenuTop2.numChildren);
  await wait(20);
  // The third button joins at the left, which moves both others away from x = 0.
  expect([outer!.x, inner!.x].map((x) => x > 0)).toEqual([true, true]);
});

it('shows on the arrow of a folded menu that one of its buttons has a red point', async () => {
  const { boxMenuLeft, boxMenuTop2, btnLeftArrow, btnTopArrow } = parts;
  const badges = () => [btnLeftArrow, btnTopArrow].map(({ badge }) => badge);
  const [inColumn, inRow] = [boxMenuLeft, boxMenuTop2].map((box) => box.getChildAt(0) as Box);
  begin(FightType.WORLD, SceneType.MAIN_CITY);
  inRow!.badge = true;
  // Long enough for the check that looks for red points every 300 ms.
  await wait(320);
  expect(badges()).toEqual([false, true]);
  inColumn!.badge = true;
  inRow!.badge = false;
  await wait(320);
  expect(badges()).toEqual([true, false]);
  begin(FightType.WORLD, SceneType.FIELD);
  // The column's button still has its red point, but an unfolded menu shows it itself, so the
  // arrow goes dark at once.
  expect(badges()).toEqual([false, false]);
});

it('has no arrow for a menu without buttons', async () => {
  begin(FightType.WORLD, SceneType.FIELD);
  menus.setMenuButtonVisible(parts.boxMenuLeft.getChildAt(0) as Box, false);
  // Hiding the only button resizes the box, and the resize makes the controller check its arrows
  // again. The right-hand boxes still have buttons, so their arrow stays.
  await wait(40);
  expect([parts.btnLeftArrow.visible, parts.btnTopArrow.visible]).toEqual([false, true]);
});
