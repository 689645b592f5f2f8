/*
 * Checks where guests end up when several want the same spot, and when they have to wait. A
 * visitor invites itself on construction and keeps the last place it was given. Leaving frees a
 * place only for the room's next look, so the tests then call `wait`, which moves the clock on and
 * lets time pass.
 */
import { beforeEach, expect, it } from 'vitest';
import { type Rectangle, setClock, stage, UIComponent } from '#engine';
import { LayerId } from '../shell/UILayer';
import { installUi, ui } from '../shell/ui';
import { BaseDialog } from './BaseDialog';
import { registerLoginComponents } from './components';
import { registerViewClass } from './registerViewClass';
import { type Guest, GuestRank, type Wish } from './ScreenRoom';
import { pass } from './testing';
import { UIFacade } from './UIFacade';
import { View } from './View';

/**
 * The room counts only a BaseDialog as a window; at 600 by 400 this one takes about 26% of the
 * stage, below the limit of 0.8.
 */
class WindowDlg extends BaseDialog {}

const lines: Wish = {
  place: { x: 200, y: 600, width: 300, height: 100 },
  within: { x: 200, y: 100, width: 300, height: 700 },
};
const bubble: Wish = { place: { x: 200, y: 600, width: 300, height: 100 } };
let time = 0;

beforeEach(() => {
  time = 1_000_000;
  setClock(() => time);
  stage.size(720, 1280);
  registerLoginComponents();
  registerViewClass(WindowDlg, 'WindowDlg');
  View.setSkinMap({ WindowDlg: { uiView: { type: 'View', props: { width: 600, height: 400 } } } });
  installUi(new UIFacade());
  ui.init({ loadingImpl: View });
  return () => {
    setClock(null);
    while (stage.numChildren) stage.getChildAt(0)!.destroy();
  };
});

class Visitor implements Guest {
  place: Rectangle | null = null;
  constructor(
    private wanted: Wish | null,
    readonly rank: number = GuestRank.lines,
    readonly patienceMs?: number,
    readonly lasts?: boolean,
  ) {
    // `invite` settles the guest before it returns, so `top` can be read right after construction.
    ui.room.invite(this);
  }
  wish = () => this.wanted;
  settle(place: Rectangle | null): void {
    this.place = place;
  }
  get top(): number | undefined {
    return this.place?.y;
  }
}

async function wait(ms: number): Promise<void> {
  time += ms;
  await pass(200);
}

it('lets nobody cover another one, and nobody jump back when there is room again', async () => {
  const first = new Visitor(lines);
  const second = new Visitor(lines);
  const notice = new Visitor(lines, GuestRank.notice);
  // The notice outranks both and takes 600. The others move up by 100 and a gap of 8 each, as 708
  // below it would pass the last possible top, 700.
  expect([notice.top, first.top, second.top]).toEqual([600, 492, 384]);
  ui.room.leave(notice);
  await wait(100);
  expect([first.top, second.top]).toEqual([492, 384]);
});

it('lets who cannot go elsewhere wait, some no longer than they can', async () => {
  const notice = new Visitor(lines, GuestRank.notice);
  const [waiting, impatient] = [new Visitor(bubble), new Visitor(bubble, GuestRank.lines, 3000)];
  await wait(2000);
  expect([waiting.top, impatient.top]).toEqual([undefined, undefined]);
  await wait(1500);
  // After 3500 ms the patience of 3000 is over, and the impatient one comes although the notice
  // still stands there.
  expect([waiting.top, impatient.top]).toEqual([undefined, 600]);
  ui.room.leave(notice);
  ui.room.leave(impatient);
  await wait(100);
  expect(waiting.top).toBe(600);
});

it('keeps lines off windows, and what lasts off the buttons that the player needs; a flag gives way to it', async () => {
  const button = stage.addChild(new UIComponent().size(720, 50));
  button.y = 640;
  ui.room.reserve(button);
  const flag = stage.addChild(new UIComponent().size(100, 50));
  Object.assign(flag, { x: 250, y: 580 });
  ui.room.giveWay(flag);
  const [line, hint] = [new Visitor(lines), new Visitor(lines, GuestRank.hint, undefined, true)];
  // The hint lasts and keeps off the button: 640 - 8 - 100 = 532. The line may cover the button,
  // so it takes the nearest free top, 532 + 100 + 8 = 640.
  expect([hint.top, line.top]).toEqual([532, 640]);
  expect(flag.alpha).toBe(0);
  const opening = ui.show(WindowDlg, { animating: false, showLoad: false }, LayerId.popup);
  await wait(100);
  await opening;
  await wait(100);
  // 440 is the top of a window 400 high in the middle of the stage.
  expect([hint.top, line.top].every((top) => top! + 100 <= 440)).toBe(true);
  expect(flag.alpha).toBe(1);
});

it('finds room between the hero and his skills for a notice with a countdown above it', () => {
  const skills = Object.assign(new UIComponent(), { x: 172, y: 836, width: 424, height: 58 });
  ui.manager.getLayer(LayerId.main).addChild(skills);
  ui.room.reserve(skills);
  const countdown = 48;
  const wish = ui.room.cornerFor(344, 200, countdown);
  const notice = new Visitor(wish, GuestRank.acting, undefined, true);
  // The wished place reaches into the skills, so the notice goes up to 836 - 8 - 248 = 580; below
  // the countdown it runs from 628 to 828.
  expect(notice.top! + countdown).toBeGreaterThanOrEqual(620);
  expect(notice.top! + countdown + 200).toBeLessThanOrEqual(836);
});
