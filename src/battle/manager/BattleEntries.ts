import { Data, gameConf } from '#data';
import { pb } from '#pb';
import { tellNotBuilt } from '../../core/link/openScreen';
import { netService } from '../../net/netService';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import { MsgStyle, queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { SceneType } from '../codes';
import type { BattleScene } from '../scene/BattleScene';
import { createBattle, type MineFightInfo, type TravelTarget } from '../scenes/battleKinds';
import { BattleSwitch, type OnEntered } from './BattleSwitch';

/** A car of an escort, as the lists of robbers show it. */
export interface EscortCar {
  /** The owner's user id. */
  id: number;
  curEscortId: number;
  remainCarTime: number;
}

interface Entry {
  callback?: OnEntered;
  line?: number;
  id?: number;
  paramId?: number;
}

/** Personal boss scenes by kind: of the player, of the guild, of the grow road. */
export const PersonalBossKind = { personal: 0, guild: 1, growRoad: 2 } as const;

const lostTowerScene = 5;
const resourceCopyKinds = {
  1: 'ExpCopyBattle',
  2: 'GoldCopyBattle',
  3: 'ResourceCopyBattle',
} as const;

/** The way into each kind of fight. Unless forced, none leads from one copy straight into another. */
export abstract class BattleEntries extends BattleSwitch {
  tryEnterMultiCopyBattle(sceneId: number, line = 0, callback: OnEntered = null, force = false): void {
    if (!this.mayEnter(sceneId, force) || Data.getScene(sceneId)?.type !== SceneType.MULTI_COPY) return;
    this.enter(createBattle('MultiCopyBattle', sceneId), { callback, line, paramId: line });
  }

  tryEnterPersonalBossBattle(copyId: number, kind: number, force = false): void {
    const row =
      kind === PersonalBossKind.guild ? Data.getGuildPersonalBoss(copyId) : Data.getPersonalBoss(copyId);
    const sceneId = kind === PersonalBossKind.growRoad ? copyId : (row?.sceneId ?? 0);
    if (this.mayEnter(sceneId, force))
      this.enter(createBattle('PersonalBossBattle', copyId, kind), { id: copyId });
  }

  tryEnterGrowRoadBattle(sceneId: number, force = false): void {
    if (this.mayEnter(sceneId, force)) this.enter(createBattle('GrowRoadBattle', sceneId), { id: sceneId });
  }

  tryEnterCellarCopyBattle(level: number, force = false): void {
    if (this.mayEnter(Number(gameConf.battleMap), force))
      this.enter(createBattle('CellarCopyBattle', level), { id: level });
  }

  tryEnterArenaBattle(opponent: object, callback: OnEntered = null, force = false): void {
    if (this.mayEnter(Number(gameConf.jjcBattleMap), force))
      this.enter(createBattle('ArenaBattle', opponent), { callback });
  }

  /** One robs the cars of others, a few times a day. */
  tryEnterEscortsBattle(car: EscortCar | null | undefined, force = false): void {
    if (!car || car.remainCarTime <= 0) return;
    const { player, escort } = gameGlobal.manager;
    if (car.id === player.me.userId) {
      queueMessage('自己的镖车无法劫镖', null, MsgStyle.errorTips);
      return;
    }
    if (Number(gameConf.escortBattle) - (escort.userEscortInfo?.robNumber ?? 0) <= 0) {
      queueMessage('劫镖次数不足', null, MsgStyle.errorTips);
      return;
    }
    const sceneId = Data.getEscortFightConf(car.curEscortId)?.sceneId ?? 0;
    if (!this.mayEnter(sceneId, force)) return;
    escort.updateRobRemainTime(car.remainCarTime);
    this.enter(createBattle('EscortBattle', sceneId, car.id, car.curEscortId), { line: car.id });
  }

  tryEnterGuildBigBossBattle(force = false): void {
    const sceneId = Data.getGuildBigBoss(1)?.copyId;
    if (!sceneId || !this.mayEnter(sceneId, force)) return;
    const enter = (): void => this.enter(createBattle('GuildBigBossBattle', sceneId));
    gameGlobal.manager.guildBattle.reqGuildBigBossEnter().then(enter, () => {});
  }

  tryEnterGuildFightBattle(force = false): void {
    const sceneId = Data.getGuildFight(1)?.copyId ?? 0;
    if (!this.mayEnter(sceneId, force)) return;
    const enter = (): void => {
      gameGlobal.manager.guild.neverShowHurtGainDlg = false;
      this.enter(createBattle('GuildFightBattle', sceneId));
    };
    netService.sendAndWait(new pb.GuildFightEnterReq(), pb.GuildFightEnterAck).then(enter, () => {});
  }

  tryEnterGuildAbsorbBattle(force = false): void {
    const sceneId = Data.getMergeFight(1)?.sceneId;
    if (sceneId && this.mayEnter(sceneId, force)) this.enter(createBattle('GuildAbsorbBattle', sceneId));
  }

  tryEnterTrigramsBattle(target: TravelTarget, force = false): void {
    const sceneId = Number(gameConf.trigramsCopyId);
    if (!this.mayEnter(sceneId, force)) return;
    const board = findView('CopyTravelDlg');
    if (board) void ui.closeDialog(board);
    this.enter(createBattle('CopyTravelBattle', sceneId, target));
  }

  /** City type 1 is a plunder, any other a siege. */
  tryEnterCityWarBattle(
    mine: MineFightInfo,
    cityType: number,
    callback: OnEntered = null,
    force = false,
  ): void {
    const sceneId = mine.fightCopyId || Number(String(gameConf.mineOccupyMapId).split(',')[cityType - 1]);
    if (this.mayEnter(sceneId, force))
      this.enter(createBattle('CityWarBattle', sceneId, mine, cityType), { callback, line: mine.mineIndx });
  }

  tryEnterTortoiseRaceBattle(sceneId: number, force = false): void {
    if (this.mayEnter(sceneId, force)) this.enter(createBattle('TortoiseRaceBattle', sceneId));
  }

  tryEnterMultiBossBattle(sceneId: number, copyId: number, force = false): void {
    if (this.mayEnter(sceneId, force))
      this.enter(createBattle('MultiBossBattle', sceneId), { id: copyId, paramId: copyId });
  }

  tryEnterResCopyBattle(copyId: number, force = false, callback: OnEntered = null): void {
    const row = Data.getResourceCopy(copyId);
    const kind = resourceCopyKinds[row?.copyType as keyof typeof resourceCopyKinds];
    if (!row || !kind) callback?.(null);
    else if (this.mayEnter(row.sceneId, force))
      this.enter(createBattle(kind, copyId, row.sceneId), { callback, id: copyId });
  }

  tryEnterLostTowerBattle(floor: number, force = false, callback: OnEntered = null): void {
    if (this.mayEnter(lostTowerScene, force))
      this.enter(createBattle('LostTowerBattle', floor, lostTowerScene), { callback, id: floor });
  }

  private mayEnter(sceneId: number, force: boolean): boolean {
    return force || this.tryEnterSceneCheck(sceneId);
  }

  private enter(
    battle: BattleScene | null,
    { callback = null, line = 0, id = 0, paramId = 0 }: Entry = {},
  ): void {
    if (battle) {
      battle.paramId = paramId;
      this.enterBattle(battle, callback, line, id);
    } else {
      tellNotBuilt();
      callback?.(null);
    }
  }
}
