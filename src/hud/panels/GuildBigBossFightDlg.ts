/*
 * Adds to the damage ranking the state of a player who waits to fight again. Ranks run through the
 * inherited handler, with toEntries taking the names from the battle and the ranks from the
 * scores. The join, start and death events all end in showWaiting, which sets the revive box and
 * whether the map can be moved. The handler for the end and destroy both take the death effect off
 * the shared view.
 */
import type { Box } from '#engine';
import type { pb } from '#pb';
import { battleOfKind } from '../../net/handlers/PushedBattle';
import { BattleEvent } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { DamageRankDlg, damageOf } from './DamageRankDlg';
import { type RankEntry, rankByScore } from './rankRows';

/** The guild against its beast. Who has fallen looks on until he may join again. */
export class GuildBigBossFightDlg extends DamageRankDlg {
  declare boxRevive: Box;

  constructor() {
    super(
      BattleEvent.JOIN_BATTLE,
      BattleEvent.JOIN_BATTLE_FAIL,
      BattleEvent.UPDATE_START_WAR_TIME,
      BattleEvent.UPDATE_DEAD_TIME,
      BattleEvent.NEW_GUILD_BOSS_FIGHT_INFO,
      BattleEvent.NEW_GUILD_BOSS_END,
    );
  }

  protected override onCreate(): void {
    super.onCreate();
    this.boxRevive.visible = false;
    // Starts the own labels at zero, since the base class fills them only once an entry of the
    // player arrives.
    this.showOwn(0, 0);
  }

  onGuildBigBossFightInfo(info: { ranks: readonly pb.FightRankInfo[] }): void {
    this.onUpdateFightingDamageRank(info);
  }

  protected toEntries(ranks: readonly pb.FightRankInfo[]): RankEntry[] {
    const battle = battleOfKind('GuildBigBossBattle');
    // A fighter whose actor is not found gets an empty name but still keeps his place in the
    // ranking.
    return rankByScore(
      ranks.map((info) => ({
        id: info.userId,
        name: battle?.getAttackActor(info.userId)?.name ?? '',
        score: damageOf(info),
      })),
    );
  }

  // ---------------------------------------------------------------- fallen and back

  onJoinBattle(): void {
    this.showWaiting(null);
  }
  onJoinBattleFail(): void {
    // Zero counts as waiting, unlike null: the box is shown and the map comes free.
    this.showWaiting(0);
  }
  onUpdateStartWarTime(seconds: number): void {
    this.showWaiting(seconds);
  }
  onUpdateDeadTime(seconds: number): void {
    this.showWaiting(seconds);
  }

  /** Null: the player fights. Whoever waits may look around. */
  private showWaiting(seconds: number | null): void {
    // A negative number hides the box yet leaves the map free, because only null means fighting.
    this.boxRevive.visible = seconds !== null && seconds >= 0;
    const map = gameGlobal.fightViewShared?._mapScene;
    if (map && gameGlobal.curBattle?.isSend) map.isMove = seconds !== null;
  }

  onGuildBigBossEnd(): void {
    gameGlobal.fightViewShared?.deadEffect(false);
    this.boxRevive.visible = false;
  }

  override destroy(destroyChildren = true): void {
    const view = gameGlobal.fightViewShared;
    // The view is shared, so what this panel has changed on it is taken back here, and only the
    // first time destroy runs.
    if (!this.destroyed && view) {
      view.deadEffect(false);
      view._mapScene.isMove = false;
    }
    super.destroy(destroyChildren);
  }
}
