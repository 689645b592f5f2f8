/*
 * Sets up a battle for tests, with fake figures for the views, small tables, fake managers and a
 * clock that moves when told to. `openField` installs all that and hands back a field; actors are
 * then placed on it by cell, `run` steps the battle, and what would have gone to the server is
 * read from `reports`. The spies, the clock and the current battle are shared by the whole
 * program, so `closeField` has to follow before the next field is opened. Tests speak of cells,
 * while the imitated server messages carry pixels, 72 by 48 to a cell.
 */
import { vi } from 'vitest';
import { Data } from '#data';
import { setClock, stepFrame } from '#engine';
import { pb } from '#pb';
import { MyPlayer } from '../../core/player/MyPlayer';
import { idleManager, installManagers } from '../../core/testing';
import { tables } from '../../data/tables';
import type { ActorView } from '../../scene/actor/ActorView';
import { MonsterView } from '../../scene/actor/MonsterView';
import { PartnerView } from '../../scene/actor/PartnerView';
import { PetActorView } from '../../scene/actor/PetActorView';
import { RoleView } from '../../scene/actor/RoleView';
import { BattleClock } from '../../scene/BattleClock';
import { CombatTips } from '../../scene/effect/CombatTips';
import { EffectFactory } from '../../scene/effect/EffectFactory';
import { GridOccupancy } from '../../scene/map/GridOccupancy';
import { SceneCells } from '../../scene/map/SceneCells';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi } from '../../shell/ui';
import { BattleScene } from '../scene/BattleScene';
import { runBattle } from '../testing';
import type { BattleActor } from './BattleActor';
import type { MonsterActor } from './monster/MonsterActor';
import type { MainRoleActor } from './role/MainRoleActor';
import { FRAME_MS } from './WalkingActor';

const size = 30;
/** Frames of every motion. */
export const motionFrames = 10;

type TableName = keyof typeof tables;
type Rows = Record<number, Record<string, unknown>>;

/** Rows as the tables file holds them: lists of columns. */
export function tableRows(name: TableName, rows: Rows): Record<number, string> {
  // The order of the table's columns decides the place of a value, not the order of keys in the
  // row. A value left out becomes the column's `empty`, or null where there is none; a key that is
  // no column is dropped silently.
  const columns = Object.entries(tables[name].columns as Record<string, { empty?: unknown }>);
  const toText = (values: Record<string, unknown>): string =>
    JSON.stringify(columns.map(([column, { empty }]) => values[column] ?? empty ?? null));
  return Object.fromEntries(Object.entries(rows).map(([id, values]) => [id, toText(values)]));
}

/** Stands where a figure would, counts the frames of its motions and tells when they end. */
export function fakeFigure(): ActorView {
  let frame = 0;
  let isPlaying = true;
  let atEnd: ((isInterrupted?: boolean) => void) | null = null;
  const figure = {
    x: 0,
    y: 0,
    alpha: 1,
    visible: true,
    parent: {},
    displayed: true,
    dir: 4,
    currentMotion: 0,
    bodyId: 0,
    bodyResId: 3011,
    get motion() {
      return figure.currentMotion;
    },
    set motion(motion: number) {
      // Counting starts anew only when the motion changes; setting the same one again lets it run
      // on.
      if (motion !== figure.currentMotion) frame = 0;
      figure.currentMotion = motion;
    },
    get isPlaying() {
      return isPlaying;
    },
    set motionEndHandler(handler: typeof atEnd) {
      // Setting a handler tells the earlier one, with true, that it was cut short. The variable is
      // emptied before that call, so that a handler which sets another in turn is not called a
      // second time.
      const before = atEnd;
      atEnd = null;
      before?.(true);
      atEnd = handler;
    },
    translateTo(x: number, y: number) {
      figure.x = x;
      figure.y = y;
    },
    getModelFrameData: () => [motionFrames, 10],
    play() {
      isPlaying = true;
    },
    pause() {
      isPlaying = false;
    },
    update() {
      // A paused figure does not count. With 10 frames to a motion, nine calls just count and the
      // tenth ends it and starts again from 0.
      if (!isPlaying || ++frame < motionFrames) return;
      frame = 0;
      // Taken out before the call, because the handler may set its successor: that would otherwise
      // report this one as interrupted, and clearing afterwards would wipe the new one.
      const handler = atEnd;
      atEnd = null;
      handler?.();
    },
  };
  // A name the figure lacks reads as a function that answers null, so calls that only show
  // something do nothing. A plain property that matters has to be listed above, or it reads as a
  // truthy function.
  return new Proxy(figure, {
    get: (target, name) => (name in target ? Reflect.get(target, name) : () => null),
  }) as unknown as ActorView;
}

/** An open field of cells; `blocked` holds texts like "3,4". */
export class TestMap extends SceneCells {
  readonly blocked = new Set<string>();

  constructor() {
    super();
    // Looks into the set at each call, so that tests can still block cells after the map is made.
    const isBlocked = (x: number, y: number): boolean => this.blocked.has(`${x},${y}`);
    Object.assign(this, { resource: { maxRow: size, maxCol: size, isBlocked, isMasked: () => false } });
    this.layOutCells();
  }

  override isInActiveArea(): boolean {
    return true;
  }
  /** What only shows something. */
  readonly dirEarthQuake = vi.fn();
  readonly touchRoadPoint = vi.fn();
  readonly showMoveFlag = vi.fn();
  readonly unshowMoveFlag = vi.fn();
  readonly centerTo = vi.fn();
  readonly addSceneObj = vi.fn();
  readonly removeSceneObj = vi.fn();
  readonly sortSceneObj = vi.fn();
  readonly resetActorGhostIndex = vi.fn();
  readonly clear = vi.fn();
  readonly setGray = vi.fn();
  readonly getLayer = vi.fn();
}

export interface TestField {
  map: TestMap;
  battle: BattleScene;
  /** What the server hears of the player's actors. */
  reports: { moves: [x: number, y: number][]; attacks: { skillId: number; targets: readonly number[] }[] };
  managers: Record<string, Record<string, unknown>>;
  /** The player's role, which has appeared and waits. */
  addMainRole(x: number, y: number): MainRoleActor;
  addMonster(id: number, x: number, y: number, monsterId?: number): MonsterActor;
  addActor(actor: BattleActor, x: number, y: number, teamId?: number): void;
  /** So many frames of the battle, or until something holds; answers how many it took. */
  run(frames: number, until?: () => boolean): number;
}

/** A battle without pictures and without a server, stepped by hand: 30 frames are a second. */
export function openField(data: Record<string, unknown> = {}, sceneType = 161): TestField {
  // Each view gets a fake figure of its own, so that frame counts and end handlers do not mix.
  vi.spyOn(RoleView, 'create').mockImplementation(() => fakeFigure() as RoleView);
  vi.spyOn(MonsterView, 'create').mockImplementation(() => fakeFigure() as MonsterView);
  vi.spyOn(PartnerView, 'create').mockImplementation(() => fakeFigure() as PartnerView);
  vi.spyOn(PetActorView, 'create').mockImplementation(() => fakeFigure() as PetActorView);
  vi.spyOn(CombatTips, 'blood').mockImplementation(() => {});
  vi.spyOn(EffectFactory, 'playEffect').mockImplementation(() => {});
  installUi({ toast: vi.fn() } as never);
  GridOccupancy.dic.clear();
  BattleClock.tickTime = 1_000_000;
  // Reads `tickTime` at each call, so `run` moves the engine's clock just by raising that number.
  setClock(() => BattleClock.tickTime);
  BattleClock.forceSingle = false;

  // `data` is spread last and replaces whole tables: a test that passes `monsters` loses row 50,
  // which `addMonster` asks for by default.
  Data.buildData(
    {
      gameConf: {
        initwalk: 900,
        initattack: 1000,
        initmosterattack: 1000,
        mainCityId: 1,
        deletHatredTime: 10,
      },
      monsters: tableRows('Monster', { 50: { idx: 50, speed: 900, radius: 1, scale: 10_000, hitable: 1 } }),
      ...data,
    },
    { asyncDataGetter: () => Promise.resolve([]) },
  );

  const reports: TestField['reports'] = { moves: [], attacks: [] };
  const managers = {
    fight: {
      // Pixels are turned back into cells: 504, 240 is recorded as [7, 5].
      reqSceneMoveRpt: ({ x, y }: { x: number; y: number }) => reports.moves.push([x / 72, y / 48]),
      reqAttackRpt: ({ skillId, damageList }: { skillId: number; damageList: number[] }) =>
        reports.attacks.push({ skillId, targets: damageList }),
      reqSceneJumpRpt: vi.fn(),
      showSkillFullName: vi.fn(),
      getMonsterRefreshSync: () => undefined,
    },
    pref: { autoFight: true, autoSkill: true, recoverHp: 0.75 },
    system: { systemShowMax: 20, canPlayThese: () => false },
    player: { me: Object.assign(new MyPlayer(), { userId: 7 }) },
    drop: idleManager(),
  };
  installManagers(managers);
  const map = new TestMap();
  const battle = runBattle(
    class extends BattleScene {
      /**
       * Getters on the class answer even while the base constructor runs; fields of this subclass
       * would be set only after it.
       */
      override get map() {
        return map as never;
      }
      override get sceneCfg() {
        return { type: sceneType, isfight: 1, petEnter: 1 } as never;
      }
    },
  );
  battle.isSend = true;

  const field: TestField = {
    map,
    battle,
    reports,
    managers: managers as never,
    addMainRole(x, y) {
      const role = battle.actorTeam.addMainRole(1, x * 72, y * 48) as unknown as MainRoleActor;
      Object.assign(role, { maxHp: 100, speed: 900, attackSpeed: 1000 });
      role.resetHp(100);
      battle.actorTeam.selfTeamId = 0;
      role.isSelfSide = true;
      // Twelve frames outlast a motion of ten, so the role is done appearing. The clock has
      // therefore already moved when the test gets it.
      field.run(12);
      return role;
    },
    addMonster(id, x, y, monsterId = 50) {
      const object = new pb.SceneObjInfo({ objType: 3, objId: id, x: x * 72, y: y * 48, dir: 4, teamId: 9 });
      Object.assign(object, { hp: 100, hpMax: 100, monster: new pb.SceneMonsterInfo({ idx: monsterId }) });
      const monster = battle.actorTeam.addSceneActor(object) as MonsterActor;
      monster.isSelfSide = false;
      return monster;
    },
    addActor(actor, x, y, teamId = 9) {
      // Takes the cell as it is, whereas the two methods above hand over pixels.
      actor.setPos(x, y);
      battle.actorTeam.joinTeam(actor, teamId);
    },
    run(frames, until = () => false) {
      for (let frame = 0; frame < frames; frame++) {
        // Asked before the frame, so 0 means that it held from the start. If it comes true in the
        // very last frame, the answer is still `frames`, the same as when it does not come true.
        if (until()) return frame;
        // The clock moves first, so that the whole frame sees one time. Commands are carried out
        // after the actors' updates: an order given before `run` shows in an actor's update from
        // the second frame on.
        BattleClock.tickTime += FRAME_MS;
        battle.actorTeam.enumAllActors((actor) => {
          actor.update();
          // The cast is unchecked; an actor without a `collectPet` is passed over.
          (actor as MainRoleActor).collectPet?.update();
        });
        battle.executeAI();
        battle.executeCmds();
        stepFrame(FRAME_MS);
      }
      return frames;
    },
  };
  return field;
}

export function closeField(): void {
  // Stopped while the battle's clock and the fake views are still in place.
  gameGlobal.curBattle?.stop();
  gameGlobal.curBattle = null;
  setClock(null);
  vi.restoreAllMocks();
}
