import { expect, it } from 'vitest';
import { closedOffer, listDialogs, paramsOf } from '../../tools/dialogs';
import { type GamePage, type Player, smallPageSize } from '../../tools/play';
import { allAssets } from '../art/allAssets';
import { type Preset, presets } from '../server/presets';
import { playground, prepareWorld } from './journey';

interface Node {
  visible: boolean;
  parent: Node | null;
  children: Node[];
}

interface WatchedPage extends Omit<GamePage, 'ui'> {
  ui: {
    toast(...args: unknown[]): void;
    internalShowDialog(...args: unknown[]): Promise<object>;
  };
  /** Of the home screen, as a player sees them. */
  buttons: Node[];
  /** Screens and messages since the last tap. */
  answers: unknown[];
}

/** These act in the fight and need not say so. */
const silent = ['btnAddHp', 'btnRandom', 'btnReturn', 'btnFly', 'btnDividedSkill'];

/** Pictures and sounds for which the pages have asked. */
const asked = new Set<string>();
const players = new Map<Preset, Promise<Player>>();
prepareWorld(async () => players.clear());

/** Getting into the game takes longer than all that follows: each role does it once. */
function playerAs(preset: Preset): Promise<Player> {
  const entered = players.get(preset) ?? enterAs(preset);
  players.set(preset, entered);
  return entered;
}
async function enterAs(preset: Preset): Promise<Player> {
  const player = await playground.newPlayer(smallPageSize);
  player.page.on('request', (request) => {
    const [, path, extension] = /\/res\/assets\/(.+)_v\d+(\.\w+)$/.exec(decodeURI(request.url())) ?? [];
    if (path) asked.add(path + extension);
  });
  await player.enterGame(playground.world, { preset });
  return player;
}

/** So many share their frames: without a graphics card those take longer than all else. */
const dialogsAtOnce = 12;

/** Lays them over each other, and answers which ones need a look by themselves. */
const openTogether = (player: Player, names: readonly string[]): Promise<string[]> =>
  player.inGame(
    async ({ engine, ui, closeScreens }, wanted) => {
      closeScreens();
      const openings = wanted.map(async ([name, params]) => {
        const dialog = engine.runtimeClasses.get(name) as Parameters<GamePage['ui']['show']>[0];
        return ui.show(dialog, { params, animating: false });
      });
      const opened = await Promise.allSettled(openings);
      // Their first picture is drawn, what they have put off is done, and errors are told.
      for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
      const isOpen = (index: number): boolean => {
        const result = opened[index]!;
        return result.status === 'fulfilled' && !result.value.destroyed;
      };
      return wanted.filter((_, index) => !isOpen(index)).map(([name]) => name);
    },
    names.map((name) => [name, paramsOf[name] ?? []] as const),
  );

async function faultsOf(player: Player, name: string): Promise<string[]> {
  player.errors.length = 0;
  const refusal = await player.show(name, paramsOf[name]).then(
    () => '',
    ({ message }: Error) => message,
  );
  await player.inGame(async () => {
    for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
  });
  return closedOffer.test(refusal) ? [] : [...player.errors, refusal].filter(Boolean);
}

it('Every dialog of the game opens for a grown role', async () => {
  const player = await playerAs('master');
  const names = await listDialogs(player);
  const failures: Record<string, string[]> = {};
  for (let first = 0; first < names.length; first += dialogsAtOnce) {
    const group = names.slice(first, first + dialogsAtOnce);
    player.errors.length = 0;
    const unsure = await openTogether(player, group);
    const errors = player.errors.filter((error) => !closedOffer.test(error));
    for (const name of errors.length > 0 ? group : unsure) {
      const faults = await faultsOf(player, name);
      if (faults.length > 0) failures[name] = faults;
    }
    if (errors.length > 0 && !group.some((name) => failures[name])) failures[group.join()] = errors;
  }
  expect(names.length).toBeGreaterThan(0);
  expect(failures).toEqual({});
  // A release has all that they have shown; only buttons do without pictures for some of their states.
  const released = new Set(allAssets());
  expect([...asked].filter((path) => !released.has(path) && !path.includes('$'))).toEqual([]);
  expect(asked.size).toBeGreaterThan(0);
});

it.each(presets)('Every button of the home screen answers a %s', async (preset) => {
  const player = await playerAs(preset);
  await player.closeScreens();
  await player.unfoldMenus();
  const names = await player.inGame((game) => {
    const page = game as unknown as WatchedPage;
    const { engine, ui } = page;
    const { toast, internalShowDialog } = ui;
    page.answers = [];
    ui.toast = (...args) => void page.answers.push(toast.apply(ui, args));
    ui.internalShowDialog = (...args) => {
      const opened = internalShowDialog.apply(ui, args);
      page.answers.push(opened);
      return opened;
    };
    const buttonsIn = (node: Node): Node[] =>
      node.children
        .filter(({ visible }) => visible)
        .flatMap((child) => (child instanceof engine.ButtonBase ? [child] : buttonsIn(child)));
    page.buttons = buttonsIn(page.findComponent<Node>('HomeDlg')!);
    /** By the field that holds it: "btnBag". */
    const nameOf = (button: Node): string => {
      for (let owner = button.parent; owner; owner = owner.parent) {
        const field = Object.entries(owner).find(([, value]) => value === button);
        if (field) return field[0];
      }
      return 'a button without a name';
    };
    return page.buttons.map(nameOf);
  });
  const failures: Record<string, string[]> = {};
  for (const [index, name] of names.entries()) {
    player.errors.length = 0;
    // What a button opens may come from the net first, which takes a busy machine its time.
    const patienceMs = silent.includes(name) ? 1000 : 60_000;
    const answered = await player.inGame(
      async (game, [place, answerMs]) => {
        const page = game as unknown as WatchedPage;
        const { engine } = page;
        const button = page.buttons[place]!;
        const wait = async (isOver: () => boolean, ms: number): Promise<void> => {
          const end = performance.now() + ms;
          while (!isOver() && performance.now() < end) await new Promise(requestAnimationFrame);
        };
        // A player waits until a curtain or a message has gone, and the menu stands.
        const isReady = () =>
          !page.centerOfNode(button) || (page.takesTaps(button) && !page.isCovered(button));
        await wait(isReady, 20_000);
        const center = page.centerOfNode(button);
        if (!center) return true; // gone with another one
        page.answers = [];
        for (const type of ['pointerdown', 'pointerup']) {
          const at = {
            clientX: center.x,
            clientY: center.y,
            pointerId: 1,
            pointerType: 'touch',
            bubbles: true,
          };
          engine.stage.canvas.dispatchEvent(new PointerEvent(type, at));
        }
        await wait(() => page.answers.length > 0, answerMs);
        await Promise.allSettled(page.answers);
        page.closeScreens();
        return page.answers.length > 0;
      },
      [index, patienceMs] as const,
    );
    const errors = [...player.errors];
    if (!answered && !silent.includes(name)) errors.push('nothing happens');
    if (errors.length > 0) failures[name] = errors;
  }
  expect(names.length).toBeGreaterThan(0);
  expect(failures).toEqual({});
});
