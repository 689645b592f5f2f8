/** Measurements that run in the page, on the client's own scripts. */
import { Data } from '#data';
import { loader, runtimeClasses, stepFrame } from '#engine';
import { pb } from '#pb';
import { createBareCrowd } from './bareCrowd';
import { createBareScene } from './bareScene';
import { createBattles, type MonsterRows } from './battlefield';
import { createCrowdScene } from './crowdScene';
import { createOurScene } from './ourScene';
import { plan, type Scene } from './scenePlan';
import { findWays } from './ways';

/** What this script makes global in the page. */
export interface BenchPage {
  bench: typeof import('./page');
}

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
      // Two that are opened with the same would be a double tap.
      const opening = ui.show(runtimeClasses.get(dialogName), { closeOnClick: true, params: [index] });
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

/** Something that is done again and again while the inspector counts. */
export interface Work {
  /** What does not count. */
  prepare?(): void;
  /** Answers how often it has done what is measured. */
  run(): number;
}
const works = new Map<string, Work>();

export const prepare = (name: string): void => works.get(name)!.prepare?.();
export const run = (name: string): number => works.get(name)!.run();

/** The same picture, drawn by our engine and by bare PixiJS. */
export async function openScreen(): Promise<void> {
  works.set('ours', drawing(await createOurScene(addHolder())));
  works.set('bare', drawing(await createBareScene(addHolder())));
}

/** A crowd that fights, and as many sprites that only move; answers how many. */
export async function openCrowd(): Promise<number> {
  const ours = await createCrowdScene(addHolder());
  const pictures = ours.pictures();
  works.set('ours', drawing(ours));
  works.set('bare', drawing(await createBareCrowd(addHolder(), pictures)));
  return pictures.length;
}

/** Battles by the number of their fighters. */
export async function openBattles(counts: number[], monsters: MonsterRows): Promise<void> {
  const battles = await createBattles(counts, monsters, addHolder());
  for (const [index, battle] of battles.entries()) works.set(String(counts[index]), battle);
}

export function openWays(): void {
  for (const [name, work] of Object.entries(findWays())) works.set(name, work);
}

function drawing(scene: Scene): Work {
  const frames = 20;
  return {
    prepare: () => scene.finish(),
    run() {
      for (let frame = 0; frame < frames; frame++) scene.frame();
      return frames;
    },
  };
}

function addHolder(): HTMLElement {
  const holder = document.body.appendChild(document.createElement('div'));
  holder.style.cssText = `position:absolute;width:${plan.width * plan.scale}px;height:${plan.height * plan.scale}px`;
  return holder;
}

/** A bag of 50 things, encoded and decoded again. */
export function openMessages(): void {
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
  const times = 200;
  works.set('bag', {
    run() {
      for (let count = 0; count < times; count++) pb.decode('Goods', pb.encode(goods));
      return times;
    },
  });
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
