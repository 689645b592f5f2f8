/** Measurements that run in the page, on the client's own scripts. */
import { Data } from '#data';
import { loader, runtimeClasses, stepFrame } from '#engine';
import { pb } from '#pb';
import { createBareCrowd } from './bareCrowd';
import { createBareScene } from './bareScene';
import { type MonsterRows, measureBattles } from './battlefield';
import { createCrowdScene } from './crowdScene';
import { median } from './median';
import { createOurScene } from './ourScene';
import { plan, type Scene } from './scenePlan';

export { measureWays } from './ways';

interface Dialog {
  /** Its opening effect has ended. */
  show: boolean;
  close(): void;
}

interface GamePage {
  ui: { show(type: unknown, options: object): Promise<Dialog> };
}

/** Opens a dialog and closes it again that often, many side by side to save time. */
export async function openAndClose(dialogName: string, times: number): Promise<void> {
  const { ui } = globalThis as unknown as GamePage;
  const together = 50;
  for (let closed = 0; closed < times; closed += together) {
    const dialogs: Dialog[] = [];
    for (let index = 0; index < together; index++) {
      const opening = ui.show(runtimeClasses.get(dialogName), { closeOnClick: true });
      opening.then((dialog) => dialogs.push(dialog));
    }
    await runFramesUntil(() => dialogs.length === together && dialogs.every(({ show }) => show));
    stepFrame(100); // seen once
    for (const dialog of dialogs) dialog.close();
    stepFrame(100);
  }
}

/** Runs frames by hand and draws none, so that nobody waits for the screen. */
async function runFramesUntil(condition: () => unknown): Promise<void> {
  while (!condition()) {
    stepFrame(100, false);
    // Lets promises, loads and the network get on.
    await new Promise((resolve) => setTimeout(resolve));
  }
}

interface Pair {
  ours: number;
  bare: number;
}

/** Milliseconds that the script needs for a frame, in our engine and with bare PixiJS. */
export async function measureFrames(): Promise<Pair> {
  return compare({ ours: await createOurScene(addHolder()), bare: await createBareScene(addHolder()) });
}

export async function openCrowd(): Promise<Record<keyof Pair, Scene>> {
  const ours = await createCrowdScene(addHolder());
  return { ours, bare: await createBareCrowd(addHolder(), ours) };
}

/** The same for a crowd that fights, and as many sprites that only move. */
export async function measureCrowd(): Promise<Pair & { sprites: number }> {
  const ours = await createCrowdScene(addHolder());
  const bare = await createBareCrowd(addHolder(), ours);
  return { ...compare({ ours, bare }), sprites: ours.sprites().length };
}

/** Milliseconds of a battle's frame, by the number of fighters. */
export function measureFights(counts: number[], monsters: MonsterRows): Promise<number[]> {
  return measureBattles(counts, monsters, addHolder());
}

function compare(scenes: Record<keyof Pair, Scene>): Pair {
  const times = { ours: [] as number[], bare: [] as number[] };
  const rounds = 20;
  const warmUp = 5;
  // In turns, so that whatever else the machine does meets both alike.
  for (let round = 0; round < rounds + warmUp; round++) {
    for (const name of ['ours', 'bare'] as const) {
      const time = timeFrames(scenes[name]);
      if (round >= warmUp) times[name].push(time);
    }
  }
  return { ours: median(times.ours), bare: median(times.bare) };
}

function timeFrames(scene: Scene): number {
  const count = 30;
  let total = 0;
  for (let frame = 0; frame < count; frame++) {
    const start = performance.now();
    scene.frame();
    total += performance.now() - start;
    scene.finish();
  }
  return total / count;
}

function addHolder(): HTMLElement {
  const holder = document.body.appendChild(document.createElement('div'));
  holder.style.cssText = `position:absolute;width:${plan.width * plan.scale}px;height:${plan.height * plan.scale}px`;
  return holder;
}

/** How often a second a bag of 50 things can be encoded and decoded again. */
export function measureMessages(): number {
  const goods = new pb.Goods({
    items: Array.from({ length: 30 }, (_, index) => ({ index: 1000 + index, count: index * 977 })),
    equips: Array.from({ length: 20 }, (_, index) => ({
      id: 70_000 + index,
      index: 2000 + index,
      props: { 1: 120 + index, 2: 88, 3: 4096 },
      baseProps: { 1: 100, 2: 80 },
      pos: index % 10,
      grade: 3,
    })),
  });
  // Short batches: most of them pass before the machine turns to something else.
  const batch = 50;
  const times = Array.from({ length: 400 }, () => {
    const start = performance.now();
    for (let count = 0; count < batch; count++) pb.decode('Goods', pb.encode(goods));
    return performance.now() - start;
  });
  return (batch * 1000) / median(times);
}

/** Loads a tables file as the game does and reads a few rows of every kind that a home screen asks for. */
export async function measureTables(path: string): Promise<number> {
  const start = performance.now();
  const file = await loader.loadP<Record<string, unknown>>(path, { type: 'json' });
  Data.buildData(file, { asyncDataGetter: () => Promise.resolve([]) });
  loader.clear(path);
  for (let id = 0; id < 50; id++) {
    void [Data.getItem(id)?.name, Data.getEquipment(id)?.name, Data.getSkill(id)?.name];
  }
  return performance.now() - start;
}
