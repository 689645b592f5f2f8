/*
 * Tests the quick item buttons and the clone skill button against a stubbed battle, role and set
 * of managers. The tests send events on the real buses or click, let frames pass, and read the
 * state of the buttons. They share one clock variable, which wait() moves together with the
 * frames, and one map of next-use times, which the role stub hands out and replaces; beforeEach
 * resets both.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { Label, now, setClock, stage } from '#engine';
import { Button } from '../../base/component/Button';
import { ImageView } from '../../base/component/ImageView';
import { click, pass } from '../../base/testing';
import { UIFacade } from '../../base/UIFacade';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi } from '../../shell/ui';
import { CloneSkillButton } from './CloneSkillButton';
import { QuickItems } from './QuickItems';

const startMs = 1_700_000_000_000;
const cloneSkill = 900;
let time = startMs;
let nextUse: ReadonlyMap<number, number>;
const enter = vi.fn();
/**
 * Objects under test listen on shared buses, so each is disposed after its test and cannot answer
 * the events of the next.
 */
let parts: { dispose: () => void }[] = [];

beforeEach(() => {
  time = startMs;
  setClock(() => time);
  installUi(new UIFacade());
  Data.buildData(
    { gameConf: { recallCD: 4000 }, openTypeKey: { huicheng: 1, chuansong: 2, heyao: 3 } },
    { asyncDataGetter: async () => [] },
  );
  nextUse = new Map();
  const role = {
    // A getter, so that each read sees the map last stored by updateSkillTimeData.
    get dicSkillNextUseTimes() {
      return nextUse;
    },
    updateSkillTimeData: (times: ReadonlyMap<number, number>) => (nextUse = times),
  };
  Object.assign(gameGlobal, {
    curBattle: {
      isFuncOpen: () => true,
      checkComfirm: async () => true,
      actorTeam: { mainActor: role },
    },
  });
  installManagers({
    player: { me: { items: [] } },
    mOpen: { checkModuleOpenByID: () => true },
    fight: { tryEnterWildCrowdsBattle: enter },
    skill: {
      checkCanUseSnowLotus: () => false,
      dividedSkillLvlCfg: { skillID: cloneSkill, cd: 20_000 },
      getDividedCd: async () => [10_000, 20_000],
    },
  });
});
afterEach(() => {
  for (const part of parts) part.dispose();
  parts = [];
  enter.mockReset();
  setClock(Date.now);
  vi.restoreAllMocks();
});

/** The clock of the server runs along. */
async function wait(ms: number): Promise<void> {
  // The clock moves first, so whatever runs during the frames already reads the new time.
  time += ms;
  await pass(ms);
}

function createQuickItems() {
  // The masks take their centre and radius from the button's size.
  const button = (): Button => stage.addChild(new Button()).size(72, 72);
  const shown = {
    btnAddHp: button(),
    btnRandom: button(),
    btnReturn: button(),
    imgAddHp: new ImageView(),
    lblAddHp: new Label(),
  };
  const items = new QuickItems(shown);
  parts.push({ dispose: () => items.destroy() });
  return shown;
}

it('shows the medicine with its number until the last one is gone', () => {
  const { btnAddHp, imgAddHp, lblAddHp } = createQuickItems();
  const isShown = () => [btnAddHp, imgAddHp, lblAddHp].map(({ visible }) => visible);
  // Slot, item id and count; the array becomes the handler's arguments.
  eventBus.event(GameEvent.QUICK_ITEM_CHANGE, [0, 2001, 3]);
  expect([lblAddHp.text, ...isShown()]).toEqual(['3', true, true, true]);
  eventBus.event(GameEvent.QUICK_ITEM_CHANGE, [0, 0, 0]);
  expect(isShown()).toEqual([false, false, false]);
});

it('keeps a button from being used until its item is ready', async () => {
  const { btnRandom, btnReturn } = createQuickItems();
  const takesTaps = () => [btnRandom.mouseEnabled, btnReturn.mouseEnabled];
  const coolDown = (slot: number, ms: number) => eventBus.event(GameEvent.MAIN_SET_QUICK_ITEM_CD, [slot, ms]);
  // Neither call may lock a button: a time of 0 starts no cooldown, and slot 5 has no mask.
  coolDown(4, 0);
  coolDown(5, 3000);
  expect(takesTaps()).toEqual([true, true]);
  coolDown(3, 1000);
  await pass(600);
  // The second start replaces the first: the end moves from 1,000 to 1,600 ms, so the button is
  // still locked at 1,200 and free at 1,700.
  coolDown(3, 1000);
  await pass(600);
  expect(takesTaps()).toEqual([false, true]);
  await pass(500);
  expect(takesTaps()).toEqual([true, true]);
});

it('returns to the city from anywhere, and rests only when the role got there', async () => {
  vi.spyOn(netService, 'sendAndWait').mockResolvedValue({ LastMainSceneId: 10 } as never);
  const { btnReturn } = createQuickItems();
  click(btnReturn);
  await pass(40);
  const [sceneId, , , callback, , force] = enter.mock.calls[0]!;
  expect([sceneId, force, btnReturn.mouseEnabled]).toEqual([10, true, true]);
  // Null counts as not having got there, so the button stays in use; an object starts the rest.
  callback(null);
  expect(btnReturn.mouseEnabled).toBe(true);
  callback({});
  expect(btnReturn.mouseEnabled).toBe(false);
});

it.each([
  { rule: 'waits while the clone lives', gone: 0, readyAfterMs: 30_000 },
  { rule: 'rests from the moment at which the clone is gone', gone: 4000, readyAfterMs: 24_000 },
])('after a cast the skill $rule', async ({ gone, readyAfterMs }) => {
  const btnDividedSkill = stage.addChild(new Button());
  const skill = new CloneSkillButton({
    btnDividedSkill,
    imgSkillProgress: stage.addChild(new ImageView()).size(88, 88),
    imgSkillLock: new ImageView(),
  });
  parts.push({ dispose: () => skill.destroy() });
  battleEvents.event(BattleEvent.DIVIDED_SKILL_UPDATE_CD);
  // Lets the awaited cooldown times arrive, so that the cast is stored before the clone goes.
  await wait(0);
  if (gone) {
    await wait(gone);
    battleEvents.event(BattleEvent.MY_DIVIDED_REMOVED);
  }
  // The cast stores 10,000 + 20,000 = 30,000 ms. With the clone gone at 4,000 there are 26,000
  // left, cut to the cooldown of 20,000, which gives 24,000.
  expect(nextUse.get(cloneSkill)! * 1000 - startMs).toBe(readyAfterMs);
  // The next scene shows what is left of it.
  await wait(1000);
  battleEvents.event(BattleEvent.MAIN_ROLE_ADD);
  // Stops 500 ms before the skill is ready; the wait of 1,000 below ends 500 after it.
  await wait(readyAfterMs - (now() - startMs) - 500);
  expect(btnDividedSkill.mouseEnabled).toBe(false);
  await wait(1000);
  expect(btnDividedSkill.mouseEnabled).toBe(true);
});
