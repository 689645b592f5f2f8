import { beforeEach, expect, it } from 'vitest';
import { Box, stage } from '#engine';
import { HBox } from '../../base/component/HBox';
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

const button = (): Box => new Box().size(80, 80);

/** As the home screen does when a battle begins. */
function begin(fightType: number, type: number): void {
  gameGlobal.curBattle = { fightType };
  menus.update(type);
  menus.updateArrows();
}

beforeEach(async () => {
  installManagers({});
  gameGlobal.curBattle = null;
  stage.size(720, 1280);
  home = stage.addChild(new Box());
  home.size(720, 1280);
  const menu = <T extends HBox | VBox>(box: T, edge: 'left' | 'right'): T => {
    box.filterVisible = true;
    box.addChild(button());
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
  await pass(20);
});

it('folds the menus away where the player has no time for them', async () => {
  const { boxMenuLeft, boxMenuTop3, btnLeftArrow, btnTopArrow } = parts;
  const state = () => [boxMenuLeft, boxMenuTop3, btnLeftArrow, btnTopArrow].map(({ visible }) => visible);
  begin(FightType.WORLD, SceneType.MAIN_CITY);
  await pass(320);
  expect(state()).toEqual([false, false, true, true]);
  begin(FightType.WORLD, SceneType.FIELD);
  await pass(320);
  expect(state()).toEqual([true, true, true, true]);
  expect([boxMenuLeft.left, boxMenuTop3.right]).toEqual([10, 10]);
  begin(FightType.TORTOISE_RACE, SceneType.FIELD);
  expect(state().slice(2)).toEqual([false, false]);
});

it('ends as the last tap wants it, also when an offer comes meanwhile', async () => {
  const { boxMenuTop2, btnTopArrow } = parts;
  begin(FightType.WORLD, SceneType.FIELD);
  click(btnTopArrow);
  await pass(100);
  click(btnTopArrow);
  await pass(600);
  expect([boxMenuTop2.visible, boxMenuTop2.right]).toEqual([true, 10]);

  click(btnTopArrow);
  await pass(600);
  menus.setMenuButtonVisible(boxMenuTop2.getChildAt(0) as Box, false);
  const offer = new TimeLabelBaseBtnView();
  menus.addMenuBoxButton(boxMenuTop2, offer);
  await pass(600);
  expect([boxMenuTop2.visible, offer.timerEnable]).toEqual([false, false]);
  click(btnTopArrow);
  await pass(600);
  expect([boxMenuTop2.visible, offer.timerEnable]).toEqual([true, true]);
});

it('unfolds for a button to which something leads the player', async () => {
  const { boxMenuLeft, boxMenuTop2, boxMenuTop3 } = parts;
  const isShown = () => [boxMenuLeft.visible, boxMenuTop3.visible];
  begin(FightType.WORLD, SceneType.MAIN_CITY);
  await pass(320);
  eventBus.event(GameEvent.HOME_BUTTON_WANTED, boxMenuTop2.getChildAt(0));
  expect([isShown(), boxMenuTop2.right]).toEqual([[false, true], 10]);
  eventBus.event(GameEvent.HOME_BUTTON_WANTED, boxMenuLeft.getChildAt(0));
  expect([isShown(), boxMenuLeft.left]).toEqual([[true, true], 10]);
});

it('has no arrow for a menu without buttons', async () => {
  begin(FightType.WORLD, SceneType.FIELD);
  menus.setMenuButtonVisible(parts.boxMenuLeft.getChildAt(0) as Box, false);
  await pass(40);
  expect([parts.btnLeftArrow.visible, parts.btnTopArrow.visible]).toEqual([false, true]);
});
