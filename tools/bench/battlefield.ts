/*
 * Opens the game's tables, sheets, stage and main city map in a bare page, then fills battles of
 * different sizes on that one map. A battle is a work in two halves: prepare makes it current and
 * clears what is put off, and run plays ten frames of orders, updates, decisions and commands. All
 * battles share the module's clock and gameGlobal.curBattle, so prepare must come before each run.
 */
import { Data, gameConf } from '#data';
import { BitmapFont, loader, setClock, stage, stepFrame } from '#engine';
import { pb } from '#pb';
import type { BattleActor } from '../../src/battle/actor/BattleActor';
import { AttackCmd } from '../../src/battle/commands/AttackCmd';
import { MoveOrStopCmd } from '../../src/battle/commands/MoveOrStopCmd';
import { OnHitCmd } from '../../src/battle/commands/OnHitCmd';
import { BattleScene } from '../../src/battle/scene/BattleScene';
import { installManagers } from '../../src/core/testing';
import { bitmapFonts } from '../../src/game/gameViewBindings';
import { BattleClock } from '../../src/scene/BattleClock';
import { CELL_HEIGHT, CELL_WIDTH } from '../../src/scene/map/cells';
import { DIR_DX, DIR_DY } from '../../src/scene/map/directions';
import { SceneMap } from '../../src/scene/map/SceneMap';
import { gameGlobal } from '../../src/shell/gameGlobal';
import type { Work } from './page';
import { plan } from './scenePlan';

const frameMs = 1000 / 30;
/**
 * The attack and its hit must name the same skill, so both commands in order take it from here.
 */
const blow = 1001;
const columns = 12;

/** Rows of monsters, as the server sends them. */
export type MonsterRows = Record<number, string>;

/** Tables, pictures and stage of the game, as after the login. */
export async function openGame(container: HTMLElement, monsters: MonsterRows = {}): Promise<SceneMap> {
  loader.basePath = 'res/assets/';
  for (const [folder, fonts] of Object.entries(bitmapFonts))
    for (const font of fonts) BitmapFont.registerFontRes(font, `${folder}/${font}.fnt`);
  // The three do not depend on each other and load together, but all must be there before the
  // tables are built and the map is put on the stage.
  const [tables] = await Promise.all([
    loader.loadP<Record<string, unknown>>('~res/data.json', { type: 'json' }),
    loader.loadP(['fight', 'tips', 'bitmapfont'].map((name) => ({ url: `sheets/${name}.st`, type: 'st' }))),
    stage.init({ designWidth: plan.width, designHeight: plan.height, container }),
  ]);
  // Must come before any lookup such as Data.getScene below. The given monsters replace those of
  // the file altogether, even when none are given.
  Data.buildData({ ...tables, monsters }, { asyncDataGetter: () => Promise.resolve([]) });
  installManagers({
    system: { systemShowMax: 200, canPlayThese: () => false },
    player: { me: { userId: 1 } },
    hierarchy: { getActorHeadBarFile: () => '' },
  });
  const map = stage.addChild(new SceneMap());
  await map.loadP(Data.getScene(gameConf.mainCityId)!.mapId);
  map.centerTo(map.mapWidth / 2, map.mapHeight / 2);
  return map;
}

/**
 * Battles with so many fighters: their figures, their decisions, and the commands. Half are players, half monsters;
 * everybody strikes once a second and takes a step now and then.
 */
export async function createBattles(
  counts: readonly number[],
  monsters: MonsterRows,
  holder: HTMLElement,
): Promise<Work[]> {
  const map = await openGame(holder, monsters);
  // The engine reads the variable itself, so every step that run adds is seen at once.
  setClock(() => time);
  const battles = counts.map((count) => createBattle(map, count, Object.keys(monsters).map(Number)));
  // The figures dress.
  for (let round = 0; round < 20; round++) {
    // Twenty rounds of ten frames give each battle 200 frames before it is measured. The timeout
    // after each round lets loaded files arrive, which a loop without a pause would hold up.
    for (const battle of battles) {
      battle.prepare();
      battle.run();
    }
    await new Promise((resolve) => setTimeout(resolve));
  }
  return battles;
}

/**
 * One clock for all battles: whichever runs moves it on, and it never goes back.
 */
let time = 1e12;

function createBattle(map: SceneMap, count: number, monsterIds: readonly number[]): Required<Work> {
  // A subclass made on the spot, so that the battle takes the main city as its scene.
  const battle = new (class extends BattleScene {
    override get sceneCfg() {
      return Data.getScene(gameConf.mainCityId);
    }
  })();
  battle.isSend = true;
  gameGlobal.curBattle = battle;
  battle.onReady();
  const { x, y, width, height } = map.mapRect;
  const rows = Math.ceil(count / columns);
  const fighters = Array.from({ length: count }, (_, index): BattleActor => {
    // The middle of a cell in a grid of 12 columns. With 60 fighters there are 5 rows; on a map
    // 1200 wide, fighter 13 stands in column 1 at x + 150.
    const place = {
      x: x + ((index % columns) + 0.5) * (width / columns),
      y: y + (Math.floor(index / columns) + 0.5) * (height / rows),
    };
    // So many hit points that the blows of 10 kill nobody while it is measured; a death would
    // change the number of fighters.
    const object = new pb.SceneObjInfo({
      objId: index + 1,
      teamId: index % 2,
      hp: 1e9,
      hpMax: 1e9,
      ...place,
    });
    Object.assign(object, { speed: 900, attackSpeed: 1000, dir: index % 8 });
    // Odd places are monsters of team 1, even ones players of team 0. The monster ids are taken in
    // turn, so the list must not be empty.
    if (index % 2)
      Object.assign(object, {
        objType: 3,
        monster: new pb.SceneMonsterInfo({ idx: monsterIds[index % monsterIds.length] }),
      });
    else
      Object.assign(object, {
        objType: 1,
        user: new pb.SceneUserInfo({ userId: 100 + index, name: `侠客${index}` }),
      });
    return battle.actorTeam.addSceneActor(object)!;
  });
  const frames = 10;
  let frame = 0;
  return {
    /** What the last frames have put off, and the time of their numbers and effects. */
    prepare() {
      gameGlobal.curBattle = battle;
      for (let count = 0; count < frames; count++) stepFrame(frameMs, false);
    },
    run() {
      // The frame number goes on from run to run, so the rhythm of the orders does not start anew.
      // The returned 10 is what timeWorks divides by to get one frame.
      for (const last = frame + frames; frame < last; frame++) {
        time += frameMs;
        BattleClock.tickTime = time;
        // Everybody strikes the next in line, and the last one the first. With an even count that
        // is always somebody of the other team.
        for (const [index, fighter] of fighters.entries())
          order(fighter, fighters[(index + 1) % count]!, frame, index);
        battle.actorTeam.enumAllActors(update);
        battle.executeAI();
        battle.executeCmds();
      }
      return frames;
    },
  };
}

const update = (actor: BattleActor): void => actor.update();

/** What a server would say of a fighter. */
function order(fighter: BattleActor, target: BattleActor, frame: number, index: number): void {
  // 30 frames are one second, and the 7 spreads the blows: any 30 neighbours have 30 different
  // turns, so of 60 fighters exactly two strike in each frame. Fighter 1 strikes in frame 23, as
  // 23 + 7 = 30.
  const turn = (frame + index * 7) % 30;
  if (turn === 0) {
    AttackCmd.create(fighter, fighter.dir, blow, [target.id], 0, false);
    OnHitCmd.create(target.id, blow, -10, 0, 0, -10, 0, 0, fighter.id, false, [], false);
  } else if (turn === 15 && frame % 3 === 0) {
    // The direction changes every 90 frames: back in frames 0 to 89, forth in 90 to 179. The
    // fighters thus stay near their places however long it runs.
    const back = Math.floor(frame / 90) % 2 ? 1 : -1;
    // The actor's place counts in cells, the command in map units, hence the cell size.
    const x = (fighter.x + DIR_DX[index % 8]! * back) * CELL_WIDTH;
    MoveOrStopCmd.create(
      fighter.id,
      0,
      x,
      (fighter.y + DIR_DY[index % 8]! * back) * CELL_HEIGHT,
      true,
      false,
    );
  }
}
