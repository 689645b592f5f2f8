/*
 * Checks whether a fight may be entered, builds its battle and passes it on to `BattleSwitch`. The
 * public methods follow one path: settle the scene id, ask `mayEnter`, construct the battle, call
 * `enter`. Two guild fights also ask the server in between and enter only once it has agreed. A
 * refused entry ends quietly here, apart from the two messages for robbers and the null that an
 * unknown resource copy gives its callback.
 */
import { Data, gameConf } from '#data';
import { pb } from '#pb';
import { netService } from '../../net/netService';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import { MsgStyle, queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { SceneType } from '../codes';
import type { BattleScene } from '../scene/BattleScene';
import { ArenaBattle, type ArenaOpponent } from '../scenes/ArenaBattle';
import { CellarCopyBattle } from '../scenes/CellarCopyBattle';
import { CityWarBattle, cityWarSceneId, type MineFightInfo } from '../scenes/CityWarBattle';
import { CopyTravelBattle, type TravelTarget } from '../scenes/CopyTravelBattle';
import { EscortBattle } from '../scenes/EscortBattle';
import { ExpCopyBattle } from '../scenes/ExpCopyBattle';
import { GoldCopyBattle } from '../scenes/GoldCopyBattle';
import { GrowRoadBattle } from '../scenes/GrowRoadBattle';
import { GuildAbsorbBattle } from '../scenes/GuildAbsorbBattle';
import { GuildBigBossBattle } from '../scenes/GuildBigBossBattle';
import { GuildFightBattle } from '../scenes/GuildFightBattle';
import { LostTowerBattle } from '../scenes/LostTowerBattle';
import { MultiBossBattle } from '../scenes/MultiBossBattle';
import { MultiCopyBattle } from '../scenes/MultiCopyBattle';
import { PersonalBossBattle } from '../scenes/PersonalBossBattle';
import { CopyType } from '../scenes/ResCopyBattle';
import { ResourceCopyBattle } from '../scenes/ResourceCopyBattle';
import { TortoiseRaceBattle } from '../scenes/TortoiseRaceBattle';
import { BattleSwitch, type OnEntered } from './BattleSwitch';

/** A car of an escort, as the lists of robbers show it. */
export interface EscortCar {
  /** The owner's user id. */
  id: number;
  /**
   * Key of the escort's row, from which the scene of the robbery is read.
   */
  curEscortId: number;
  /**
   * At 0 or below the car can no longer be robbed.
   */
  remainCarTime: number;
}

/**
 * What `enter` passes along besides the battle; whatever is left out becomes null or 0.
 */
interface Entry {
  callback?: OnEntered;
  line?: number;
  id?: number;
  paramId?: number;
}

const lostTowerScene = 5;
/**
 * Chosen by the `copyType` of the copy's row. A type that is not listed here has no battle, and
 * `tryEnterResCopyBattle` then gives up.
 */
const resourceCopyKinds = {
  [CopyType.EXPERIENCE]: ExpCopyBattle,
  [CopyType.GOLD]: GoldCopyBattle,
  [CopyType.WAVES]: ResourceCopyBattle,
};

/** The way into each kind of fight. Unless forced, none leads from one copy straight into another. */
export abstract class BattleEntries extends BattleSwitch {
  tryEnterMultiCopyBattle(sceneId: number, line = 0, callback: OnEntered = null, force = false): void {
    // `force` skips only the first check; a scene of another type is refused even then.
    if (!this.mayEnter(sceneId, force) || Data.getScene(sceneId)?.type !== SceneType.MULTI_COPY) return;
    this.enter(new MultiCopyBattle(sceneId), { callback, line, paramId: line });
  }

  tryEnterPersonalBossBattle(copyId: number, kind: number, force = false): void {
    // The battle is built from copy and kind, but the check wants a scene, so the scene id is
    // worked out separately.
    if (this.mayEnter(PersonalBossBattle.getScenedIdByCopyId(copyId, kind), force))
      this.enter(new PersonalBossBattle(copyId, kind), { id: copyId });
  }

  tryEnterGrowRoadBattle(sceneId: number, force = false): void {
    if (this.mayEnter(sceneId, force)) this.enter(new GrowRoadBattle(sceneId), { id: sceneId });
  }

  tryEnterCellarCopyBattle(level: number, force = false): void {
    if (this.mayEnter(gameConf.battleMap, force)) this.enter(new CellarCopyBattle(level), { id: level });
  }

  tryEnterArenaBattle(opponent: ArenaOpponent, callback: OnEntered = null, force = false): void {
    if (this.mayEnter(gameConf.jjcBattleMap, force)) this.enter(new ArenaBattle(opponent), { callback });
  }

  /** One robs the cars of others, a few times a day. */
  tryEnterEscortsBattle(car: EscortCar | null | undefined, force = false): void {
    if (!car || car.remainCarTime <= 0) return;
    const { player, escort } = gameGlobal.manager;
    if (car.id === player.me.userId) {
      queueMessage('自己的镖车无法劫镖', null, MsgStyle.errorTips);
      return;
    }
    // Only a known count of 0 stops the player; while `robsToday` is not there, the attempt goes
    // on.
    if (escort.robsToday?.left === 0) {
      queueMessage('劫镖次数不足', null, MsgStyle.errorTips);
      return;
    }
    const sceneId = Data.getEscortFightConf(car.curEscortId)?.sceneId ?? 0;
    if (!this.mayEnter(sceneId, force)) return;
    // Comes after the check, so that a refused entry leaves the manager's time as it was.
    escort.updateRobRemainTime(car.remainCarTime);
    // The owner's user id tells which car is meant and travels twice: as the line and as the
    // battle's `paramId`.
    this.enter(new EscortBattle(sceneId, car.curEscortId), { line: car.id, paramId: car.id });
  }

  tryEnterGuildBigBossBattle(force = false): void {
    const sceneId = Data.getGuildBigBoss(1)?.copyId;
    // Checked before the request, so the server is not asked for an entry that would be refused
    // here.
    if (!sceneId || !this.mayEnter(sceneId, force)) return;
    const { guild, guildBattle } = gameGlobal.manager;
    const enter = (): void => this.enter(new GuildBigBossBattle(sceneId));
    // Others may have felled the boss while the player was looking at it.
    const look = (): void => void guild.reqGuildBigBossOpen().catch(() => {});
    // With both handlers in one `then`, `look` answers only a failed request, not an error thrown
    // while entering.
    guildBattle.reqGuildBigBossEnter().then(enter, look);
  }

  tryEnterGuildFightBattle(force = false): void {
    const sceneId = Data.getGuildFight(1)?.copyId ?? 0;
    if (!this.mayEnter(sceneId, force)) return;
    const enter = (): void => {
      // Cleared only once the server has agreed; after a refusal the old setting stays.
      gameGlobal.manager.guild.neverShowHurtGainDlg = false;
      this.enter(new GuildFightBattle(sceneId));
    };
    netService.sendAndWait(new pb.GuildFightEnterReq()).then(enter, () => {});
  }

  tryEnterGuildAbsorbBattle(force = false): void {
    const sceneId = Data.getMergeFight(1)?.sceneId;
    if (sceneId && this.mayEnter(sceneId, force)) this.enter(new GuildAbsorbBattle(sceneId));
  }

  tryEnterTrigramsBattle(target: TravelTarget, force = false): void {
    const sceneId = gameConf.trigramsCopyId;
    if (!this.mayEnter(sceneId, force)) return;
    const board = findView('CopyTravelDlg');
    // Closed only after the check has passed, so a refused player keeps the board. Nobody waits
    // for the closing; the battle is entered right away.
    if (board) void ui.closeDialog(board);
    this.enter(new CopyTravelBattle(sceneId, target));
  }

  /** City type 1 is a plunder, any other a siege. */
  tryEnterCityWarBattle(
    mine: MineFightInfo,
    cityType: number,
    callback: OnEntered = null,
    force = false,
  ): void {
    // The mine's own scene wins; a `fightCopyId` of 0 falls back to the scene for the city type.
    const sceneId = mine.fightCopyId || cityWarSceneId(cityType);
    if (this.mayEnter(sceneId, force))
      this.enter(new CityWarBattle(sceneId, mine, cityType), { callback, line: mine.mineIndx });
  }

  tryEnterTortoiseRaceBattle(sceneId: number, force = false): void {
    if (this.mayEnter(sceneId, force)) this.enter(new TortoiseRaceBattle(sceneId));
  }

  tryEnterMultiBossBattle(sceneId: number, copyId: number, force = false): void {
    if (this.mayEnter(sceneId, force))
      this.enter(new MultiBossBattle(sceneId), { id: copyId, paramId: copyId });
  }

  /**
   * Here and in `tryEnterLostTowerBattle`, `force` stands before `callback`; the other methods
   * that take both have them the other way round.
   */
  tryEnterResCopyBattle(copyId: number, force = false, callback: OnEntered = null): void {
    const row = Data.getResourceCopy(copyId);
    const Kind = resourceCopyKinds[row?.copyType as keyof typeof resourceCopyKinds];
    // The caller learns at once, by null, that there is nothing to enter; `force` does not change
    // that.
    if (!row || !Kind) callback?.(null);
    else if (this.mayEnter(row.sceneId, force))
      this.enter(new Kind(copyId, row.sceneId), { callback, id: copyId });
  }

  tryEnterLostTowerBattle(floor: number, force = false, callback: OnEntered = null): void {
    // Every floor shares one scene, so the floor is told apart by the battle's first argument and
    // by `id`.
    if (this.mayEnter(lostTowerScene, force))
      this.enter(new LostTowerBattle(floor, lostTowerScene), { callback, id: floor });
  }

  private mayEnter(sceneId: number, force: boolean): boolean {
    // When forced, `tryEnterSceneCheck` is not called at all, so nothing else it may do happens
    // either.
    return force || this.tryEnterSceneCheck(sceneId);
  }

  private enter(battle: BattleScene, { callback = null, line = 0, id = 0, paramId = 0 }: Entry = {}): void {
    // Must be set before `enterBattle` takes the battle over. An arena fight gives only a
    // callback, so its line, id and `paramId` are all 0.
    battle.paramId = paramId;
    this.enterBattle(battle, callback, line, id);
  }
}
