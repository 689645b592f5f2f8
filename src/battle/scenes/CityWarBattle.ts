/*
 * Runs both kinds of fight over a territory; the city type decides the fight type, the scene and
 * whether monsters are loaded beforehand. The scene id is an entry of a comma-separated setting,
 * so type 2 takes the second one. Start time and health changes go out as battle events, and the
 * end message hands the way out to the city war manager.
 */
import { gameConf } from '#data';
import type { pb } from '#pb';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BattleActor } from '../actor/BattleActor';
import { CityWarMonsterActor } from '../actor/monster/CityWarMonsterActor';
import { ActorType, FightType } from '../codes';
import type { AddActorCmd } from '../commands/AddActorCmd';
import { loadSceneMonsters } from '../loadSceneMonsters';
import { RejoiningScene } from './RejoiningScene';

const plunder = 1;
const roles: readonly (number | undefined)[] = [ActorType.ROLE, ActorType.MAIN_ROLE];

/** A mine, or a city's territory, and who holds it. */
export interface MineFightInfo {
  mineName: string;
  userName: string;
  mineIndx: number;
  guildId?: number;
  isLeaguge: number;
  regionType?: number;
  /** The scene of the fight, when it is not that of its kind. */
  fightCopyId?: number;
}

/** City type 1 is a plunder, 2 a siege. */
export const cityWarSceneId = (cityType: number): number =>
  Number(String(gameConf.mineOccupyMapId).split(',')[cityType - 1]);

/** The plunder of a territory, or its siege. */
export class CityWarBattle extends RejoiningScene {
  /**
   * It has no initial value here because it depends on a constructor argument.
   */
  override fightType: number;
  battleStartTime: pb.MineFightStartTimeNtf | null = null;

  constructor(
    sceneId: number,
    readonly mineInfo: MineFightInfo,
    readonly cityType: number,
  ) {
    super(sceneId);
    this.fightType = cityType === plunder ? FightType.CITY_WAR : FightType.MINE_FIGHT;
  }

  override init(): void {
    this.onReady();
    // Clicks on the map are allowed only after the answer has been processed, and only if there is
    // a map by then.
    const start = (answer: pb.CopyReadyAck): void => {
      this.initSuccess(answer);
      if (this.map) this.map.isClick = true;
    };
    // The mine index tells the server which territory is meant, since the scene id alone is shared
    // by fights of one kind.
    gameGlobal.manager.fight.reqCopyReady(this.sceneId, start, this._isWatch, this.mineInfo.mineIndx);
  }

  override loadMonstersData(): Promise<unknown> {
    // A siege resolves at once, without loading monster data for the scene.
    return this.cityType === plunder ? loadSceneMonsters(this.sceneId) : Promise.resolve();
  }

  override _addSceneObj(object: pb.SceneObjInfo): void {
    super._addSceneObj(object);
    this.onSceneAddObj(object);
  }

  protected override executeAddActorCmd(command: AddActorCmd): BattleActor | null {
    const actor = super.executeAddActorCmd(command);
    // The monster that stands for the territory bears its holder's name instead of its own.
    if (actor instanceof CityWarMonsterActor) actor.newName = `${this.mineInfo.userName}的领地`;
    return actor;
  }

  override canShowTargetHp({ actorType }: BattleActor): boolean {
    return actorType === ActorType.MONSTER;
  }
  override updateActorHp(actor: BattleActor): void {
    // Statues are reported whatever their actor type, besides players and the territory's monster.
    if (actor instanceof CityWarMonsterActor || actor.isStatue || roles.includes(actor.actorType))
      battleEvents.event(BattleEvent.UPDATE_ACTOR_HP, actor);
  }

  setBattleOutTime(message: pb.MineFightStartTimeNtf): void {
    this.battleStartTime = message;
    battleEvents.event(BattleEvent.CITY_WAR_START_TIME, message.startTime);
  }

  /** The map of the city war opens over the battle, and leaves it. */
  endFromServer(message: pb.MineEndNtf): void {
    // A scene that is already over ignores the message, so the exit is not started a second time.
    if (this.isOver) return;
    this.stopAttack();
    this.stopMusic();
    void gameGlobal.manager.cityWar.exitCityWarBattle(message, this.cityType);
  }
}
