/*
 * Runs a guild's fight against its boss and the two views that follow. Fight information is
 * requested at the start and again after certain deaths, and passed on as an event. At the end a
 * reward message takes precedence over the plain end message: it shows the goods first and the
 * ranking with its rewards afterwards, then leaves.
 */
import type { pb } from '#pb';
import { BattleClock } from '../../scene/BattleClock';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { toKeyValueList } from '../../shell/records';
import type { BattleActor } from '../actor/BattleActor';
import { ActorType, FightType, SceneObjType } from '../codes';
import { loadSceneMonsters } from '../loadSceneMonsters';
import { tellBoss, tellMonster } from './CopyScene';
import { GuildScene } from './GuildScene';
import { leaveTo, openIfBuilt, showRewardThen, whenClosed } from './results';

/** A guild against its great boss. */
export class GuildBigBossBattle extends GuildScene {
  override fightType = FightType.GUILD_BIG_BOSS;
  /** The panel's list starts from it. */
  readonly rankers: unknown[] = [];
  /**
   * Tells newBossEnd that a reward is being shown, so that it does not leave the scene under it.
   */
  private _haveAward = false;

  protected override initSuccess(answer: pb.CopyReadyAck): void {
    super.initSuccess(answer);
    BattleClock.forceSingle = true;
    this.loadFightInfo();
    if (this.map) this.map.isClick = true;
  }

  private loadFightInfo(): void {
    const tell = (info: unknown): void => {
      // An answer that comes after the scene has stopped is dropped, as its listeners belong to a
      // running fight.
      if (info && this.isRunning) battleEvents.event(BattleEvent.NEW_GUILD_BOSS_FIGHT_INFO, info);
    };
    // A failed request is swallowed; the fight goes on without fresh information.
    gameGlobal.manager.guildBattle.reqGuildBigBossLoadFightInfo().then(tell, () => {});
  }

  override loadMonstersData(): Promise<unknown> {
    return loadSceneMonsters(this.sceneId);
  }
  /** Its monsters have no names. */
  override processingName(): string {
    return '';
  }

  // ---------------------------------------------------------------- who is there

  override _addSceneObj(object: pb.SceneObjInfo): void {
    super._addSceneObj(object);
    if (object.objType === SceneObjType.USER && object.user) this.remember(object.user);
    // Objects without a team, including those with team 0, are not announced to the panels.
    if (object.teamId) tellMonster(object);
  }

  override onAddActor(actor: BattleActor): void {
    super.onAddActor(actor);
    tellBoss(actor);
  }
  override hurtDataNtf(
    attackerId: number,
    targetId: number,
    _hp: number,
    _shield: number,
    isDead: boolean,
  ): void {
    this.colorFighters(attackerId, targetId, isDead);
    if (!isDead) return;
    const target = this.getBattleActorById(targetId);
    const attacker = this.getBattleActorById(attackerId);
    // Only a role felled by a known attacker other than a boss causes a reload; a boss's own kills
    // do not.
    if (target?.actorType === ActorType.ROLE && attacker && attacker.actorType !== ActorType.BOSS)
      this.loadFightInfo();
    battleEvents.event(BattleEvent.ACTOR_DEAD, target);
  }

  // ---------------------------------------------------------------- result

  /** Who has earned something is shown that first. */
  newBossEnd(_message: pb.GuildBigBossEndNtf): void {
    if (!this._haveAward) leaveTo(this);
  }

  openFightResult(message: pb.GuildBigBossEndRewardNtf): void {
    // Raised before anything is awaited, since the plain end message may arrive while the rank
    // configuration is loading.
    this._haveAward = true;
    this.stopAttack();
    this.stopMusic();
    void this.guildReward(message);
  }

  private async guildReward(message: pb.GuildBigBossEndRewardNtf): Promise<void> {
    const request = gameGlobal.manager.guildBattle.reqGuildBigBossRankConf();
    // Without the configuration the ranking is still shown, only with empty rewards.
    const conf: pb.GuildBigBossRankConfAck | undefined = await request.catch(() => undefined);
    // The scene may have been left during the request, and then nothing more is shown.
    if (!this.isRunning) return;
    if (!message.goodsChanges) {
      leaveTo(this);
      return;
    }
    const btns = [{ label: '确定', timer: 5, desc: '秒后自动回城' }];
    // The ranking opens from the callback of the reward view, so the two do not overlap.
    showRewardThen(this, message.goodsChanges, () => this.rankReward(message, conf), { btns });
  }

  private rankReward(
    { ranks, totalScore, isAssist }: pb.GuildBigBossEndRewardNtf,
    conf: pb.GuildBigBossRankConfAck | undefined,
  ): void {
    const entries = ranks.map((info) => ({
      userInfo: info,
      items: getRankReward(info.rank, conf, isAssist),
    }));
    const options = { params: [null, entries, totalScore], closeOnClick: true };
    void whenClosed(this, openIfBuilt('FightRankRewardDlg', 'popup', options), () => leaveTo(this));
  }
}

/** Of overlapping ranges the last one counts. */
export function getRankReward(
  rank: number,
  conf: pb.GuildBigBossRankConfAck | undefined,
  isAssist: boolean,
): ReturnType<typeof toKeyValueList> {
  // With ranges 1 to 10 and then 3 to 5, rank 4 fits both and takes the second; rank 12 fits none
  // and gets an empty list.
  const row = conf?.userRank.findLast(
    ({ startRankId, endRankId }) => startRankId <= rank && endRankId >= rank,
  );
  // Helpers are paid from their own column of the same row.
  return row ? toKeyValueList(isAssist ? row.assistRewards : row.rewards) : [];
}
