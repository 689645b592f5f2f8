/*
 * Runs DrawPage.draw through a small subclass whose answer the tests hand over themselves, so they
 * can act before it, while the clip runs, or after it. Each test awaits the promise of turn and
 * then looks at two things: the last value given to the host's setMouseEnable, and how often each
 * of two prize dialogs was asked for. Managers, host and page are set up before every test; the
 * host has to be visible, as perform skips the clip otherwise.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { Label, setErrorReporter, stage } from '#engine';
import { pb } from '#pb';
import { Button } from '../../base/component/Button';
import { pass } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { View } from '../../base/View';
import { installManagers } from '../../core/testing';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi, ui } from '../../shell/ui';
import { DrawPage } from './DrawPage';

const playMs = 400;
const prizes = new pb.Goods();

class Wheel extends DrawPage {
  override lblItemNum = new Label();
  override lblScore = new Label();
  readonly button = new Button();
  breaks = false;
  /**
   * Set inside turn, whose promise executor runs at once, so it can be called as soon as turn has
   * returned.
   */
  answer!: (answer: { goodsChanges: pb.Goods } | null) => void;

  get drawButtons() {
    return [this.button];
  }
  get drawBadges() {
    // One number for each button: onCreate reads this list at the button's index.
    return [164];
  }

  turn(): Promise<void> {
    const request = new Promise<{ goodsChanges: pb.Goods } | null>((resolve) => {
      this.answer = resolve;
    });
    return this.draw(this.button, () => request, this.play);
  }

  /**
   * An arrow function, as draw receives it detached and calls it without the page.
   */
  private readonly play = (): Promise<void> =>
    this.breaks
      ? Promise.reject(new Error('No clip'))
      : new Promise((resolve) => this.timerOnce(playMs, resolve));
}

const setMouseEnable = vi.fn();
const show = { popReceiveRewardsDlg: vi.fn(async () => null), popUpCommonRewardDlg: vi.fn() };
let page: Wheel;

beforeAll(() => {
  stage.size(720, 1280);
  setErrorReporter(() => {});
});
beforeEach(async () => {
  // isCovered reads the last call, so one left by an earlier test would count in the next.
  vi.clearAllMocks();
  Data.buildData({ gameConf: { turnTableItemId: '1,1;1,10' } }, { asyncDataGetter: async () => [] });
  const items = { createUpdateHander() {}, disposeUpdateHander() {} };
  installManagers({ badge: { on() {}, off() {} }, player: { me: { items } }, show });
  installUi(new UIFacade());
  View.setSkinMap({});
  vi.spyOn(ui, 'getParentDialog').mockReturnValue({
    visible: true,
    setMouseEnable,
  } as never);
  Object.assign(gameGlobal, { curBattle: 'city' });
  page = stage.addChild(new Wheel());
  await pass();
});

/**
 * Also false when perform never reached the host, because there is no last call then.
 */
const isCovered = (): boolean => setMouseEnable.mock.lastCall?.[0] === false;
const shown = () =>
  [show.popReceiveRewardsDlg, show.popUpCommonRewardDlg].map(({ mock }) => mock.calls.length);
const [asDialog, asLines] = [
  [1, 0],
  [0, 1],
];

it('plays a draw under a cover and shows the prizes after it', async () => {
  const turned = page.turn();
  expect([page.mouseEnabled, page.button.gray]).toEqual([false, true]);
  page.answer({ goodsChanges: prizes });
  await pass(playMs / 2);
  expect([isCovered(), shown()]).toEqual([true, [0, 0]]);
  // Of the 400 ms, 200 have gone by; these 400 more carry the clip past its end.
  await pass(playMs);
  await turned;
  expect([isCovered(), shown()]).toEqual([false, asDialog]);
  expect([page.mouseEnabled, page.button.gray]).toEqual([true, false]);
});

it.each<{ what: string; before?: () => void; during?: () => void; prizes: number[] }>([
  { what: 'another page is shown before the answer', before: () => (page.visible = false), prizes: asDialog },
  { what: 'the dialog closes before the answer', before: () => page.destroy(), prizes: asDialog },
  { what: 'another page is shown', during: () => page.sleep(), prizes: asDialog },
  { what: 'the dialog closes', during: () => page.destroy(), prizes: asDialog },
  { what: 'the clip fails', before: () => (page.breaks = true), prizes: asDialog },
  {
    what: 'a fight begins',
    during() {
      Object.assign(gameGlobal, { curBattle: 'fight' });
      page.destroy();
    },
    prizes: asLines,
  },
])(
  'leaves the screen free and shows the prizes at once when $what',
  async ({ before, during, prizes: way }) => {
    const turned = page.turn();
    before?.();
    page.answer({ goodsChanges: prizes });
    // Far less than the 400 ms of the clip, so during() meets it while it is still running.
    await pass(20);
    during?.();
    await turned;
    expect([isCovered(), shown()]).toEqual([false, way]);
  },
);

it('gives the buttons back when nothing was drawn', async () => {
  const turned = page.turn();
  page.answer(null);
  await turned;
  expect([isCovered(), page.mouseEnabled, page.button.gray, shown()]).toEqual([false, true, false, [0, 0]]);
});
