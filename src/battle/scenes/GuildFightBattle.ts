/*
 * Runs the player's side of a guild fight: waits for the fight's number, tells friend from foe
 * among arriving objects, and turns pushed scores into messages. Objects that arrive before the
 * player's own role are queued, because its team id must reach actorTeam before anybody is added.
 * Once the fight is ready, a timer thins the crowd around the main actor's target twice a second.
 * At the end one push halts the scene, and another opens the dialog whose closing leads out of the
 * copy.
 */
import { gameConf } from '#data';
import { timers } from '#engine';
import type { pb } from '#pb';
import { BattleClock } from '../../scene/BattleClock';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { escapeHtml } from '../../shell/text/html';
import type { BattleActor } from '../actor/BattleActor';
import { ActorType, AddActorKind, FightType, SceneObjType, TeamMask } from '../codes';
import type { AddActorCmd } from '../commands/AddActorCmd';
import { tellMonster } from './CopyScene';
import { GuildScene } from './GuildScene';
import { openIfBuilt, whenClosed } from './results';

/**
 * Marks a score or team id not yet told. Zero is a real score, so tests compare with this value
 * and not by truthiness.
 */
const unknown = -1;
const personalScore = 1;
const hideMs = 500;
const retryMs = { first: 50, most: 1000 };
const colors = { own: '#FFFFFF', friend: '#00FF00', foe: '#FF0000' };
const { USER, HERO, MONSTER } = SceneObjType;
const shownTypes: readonly number[] = [USER, HERO, MONSTER];

/** Guilds fight for the castle. */
export class GuildFightBattle extends GuildScene {
  override fightType = FightType.GUILD_FIGHT;
  protected override readonly reviveLabel = '立即复活';
  /** As last told; -1 until then. */
  myScore = unknown;
  myGuildScore = unknown;
  /** The panel writes them, and the dialog of the scores reads them. */
  ranks: unknown[] | undefined;
  private _selfTeamId = unknown;
  /** Guilds whose leader has stood here: he who comes again has risen. */
  private readonly ledGuilds = new Set<number>();
  /** Came before the player's own role, whose team tells friend from foe. */
  private _cacheList: pb.SceneObjInfo[] = [];

  override get isShowFlyWheel(): boolean {
    return false;
  }

  // ---------------------------------------------------------------- start

  override init(): void {
    this.onReady();
    this._copyReady(retryMs.first);
  }

  /** The fight may not have its number yet; it is asked for again, less and less often. */
  private _copyReady(waitMs: number): void {
    // Asks again after 50, 100, 200, 400, 800 and then every 1000 ms for as long as the answer
    // carries no positive fightId. Each wait starts with the answer, so requests do not pile up.
    const onAnswer = (answer: pb.CopyReadyAck): void => {
      if (answer.fightId > 0) this.initSuccess(answer);
      else timers.once(waitMs, this, this._copyReady, [Math.min(2 * waitMs, retryMs.most)]);
    };
    gameGlobal.manager.fight.reqCopyReady(this.sceneId, onAnswer, this._isWatch);
  }

  protected override initSuccess(answer: pb.CopyReadyAck): void {
    super.initSuccess(answer);
    gameGlobal.manager.guildBattle.reqGuildFightLoadFightingInfo().catch(() => {}); // the next push brings them
    BattleClock.forceSingle = true;
    timers.loop(hideMs, this, this.hideAndGrayCheck);
    battleEvents.event(BattleEvent.BATTLE_COPY_READY, this);
  }

  // ---------------------------------------------------------------- who comes

  override _addSceneObj(object: pb.SceneObjInfo): void {
    const { user } = object;
    const { me } = gameGlobal.manager.player;
    // A statue can carry the player's own userId, so the test also asks for a user that is no
    // statue; otherwise the statue would settle the team.
    if (this._selfTeamId === unknown && !(user && user.userId === me.userId && !user.isStatue)) {
      this._cacheList.push(object);
    } else if (this._selfTeamId === unknown) {
      // The team id is set in both places before anybody is added. The player's role goes first,
      // then the queue in order of arrival: with A and B waiting, the order is role, A, B.
      this._selfTeamId = this.actorTeam.selfTeamId = object.teamId;
      for (const each of [object, ...this._cacheList]) this._addSceneDataObj(each);
      this._cacheList = [];
      gameGlobal.manager.guildBattle.reqFightCurrentDieStatueInfo().catch(() => {});
    } else {
      this._addSceneDataObj(object);
    }
    if (user?.isStatue) this.tellLeader(user);
    this.onSceneAddObj(object);
  }

  /**
   * The first statue of a guild is only noted; from the second on, the message goes out. The name
   * is escaped since it becomes part of the message text.
   */
  private tellLeader({ guildId, guildName }: pb.SceneUserInfo): void {
    if (this.ledGuilds.has(guildId)) queueMessage(`${escapeHtml(guildName)}会长已复活`);
    this.ledGuilds.add(guildId);
  }

  private _addSceneDataObj(object: pb.SceneObjInfo): void {
    const { objType, user, teamId } = object;
    if (!shownTypes.includes(objType)) return;
    // Goes past this class's own override, which would call back into this method without end once
    // the team is known.
    super._addSceneObj(object);
    if (teamId) tellMonster(object);
    if (!user || objType !== USER) return;
    this.remember(user);
    if (user.userId === gameGlobal.manager.player.me.userId) battleEvents.event(BattleEvent.ADD_USER);
    else if (user.isStatue) battleEvents.event(BattleEvent.GUILD_FIGHT_STATUE_ADD, object);
  }

  protected override executeAddActorCmd(command: AddActorCmd): BattleActor | null {
    const { kind, object } = command;
    const user = object?.user;
    const isRobot = kind === AddActorKind.ROLE && user?.isRobot === true;
    // Zeroed before the base method handles the command. This writes into the object's own user
    // data, so later readers of it see the zeros too.
    if (isRobot) user.hierarchyLayer = user.hierarchyLvl = user.vip = user.reincarnationLevel = 0;
    const actor = super.executeAddActorCmd(command);
    if (!actor || !user) return actor;
    const isFriend = user.guildId === gameGlobal.manager.player.me.guildId;
    actor.setNameColor(kind === AddActorKind.MAIN_ROLE ? colors.own : isFriend ? colors.friend : colors.foe);
    const headBar = isRobot ? actor.actorView?.getHeadBar() : null;
    if (headBar) headBar.hideHpLabel = true;
    return actor;
  }

  // ---------------------------------------------------------------- the fight

  override hurtDataNtf(
    attackerId: number,
    targetId: number,
    _hp: number,
    _shield: number,
    isDead: boolean,
  ): void {
    this.colorFighters(attackerId, targetId, isDead);
    const target = this.getBattleActorById(targetId);
    if (isDead && target?.actorType === ActorType.ROLE) battleEvents.event(BattleEvent.ACTOR_DEAD, target);
  }

  fightStatueDie({ objId }: pb.GuildFightStatueDieNtf): void {
    battleEvents.event(BattleEvent.GUILD_FIGHT_STATUE_DIE, objId);
  }

  /** The target must be seen in a crowd: who stands around it steps aside. */
  private hideAndGrayCheck(): void {
    const { mainActor } = this.actorTeam;
    const target = mainActor?.lockedTarget;
    if (!target) return;
    // Squares are compared, so no root is needed. With a hideDistance of 3 the limit is 9: an
    // actor 2 and 2 away gives 8 and is hidden, one 3 and 1 away gives 10 and stays.
    const reach = gameConf.hideDistance ** 2;
    this.actorTeam.enumActors(TeamMask.FIGHTERS, (actor) => {
      // Once the target has died everybody counts as seen, so the hidden come back while it is
      // still locked.
      const isSeen =
        actor === mainActor || actor === target || actor.actorType === ActorType.BOSS || target.died;
      const isFar = (actor.x - target.x) ** 2 + (actor.y - target.y) ** 2 > reach;
      if (actor.actorView) actor.actorView.visible = isSeen || isFar;
    });
  }

  // ---------------------------------------------------------------- scores

  updateGuildFightingInfo({ ranks, scores, changeType }: pb.GuildFightingInfoNtf): void {
    const { player, guildBattle } = gameGlobal.manager;
    const own = ranks.find(({ userId }) => userId === player.me.userId)?.score.get(personalScore);
    if (own !== undefined) this.tellScore(Number(own));
    const guildScore: unknown = guildBattle.getMyGuildScore(scores);
    // A push without changeType, or without a numeric guild score, leaves the stored value alone.
    // The first stored value brings no message; after 100, a push of 130 reports 30.
    if (!changeType || typeof guildScore !== 'number') return;
    if (this.myGuildScore !== unknown && guildScore > this.myGuildScore)
      queueMessage(`击败敌对行会会长,行会积分增加${guildScore - this.myGuildScore}`);
    this.myGuildScore = guildScore;
  }

  private tellScore(score: number): void {
    const change = score - this.myScore;
    if (this.myScore !== unknown && change) queueMessage(`个人积分${change > 0 ? '增加' : '减少'}${change}`);
    this.myScore = score;
  }

  // ---------------------------------------------------------------- result

  openGuildFightResult(_message: pb.GuildFightEndNtf): void {
    battleEvents.event(BattleEvent.USER_REVIVE);
    this.stopAttack();
    this.pause();
  }

  openFightResult(message: pb.GuildFightEndRewardNtf): void {
    const { fight } = gameGlobal.manager;
    // Set before the dialog opens, so the manager already holds it while the dialog is up.
    fight.corvaskGuildId = message.corvaskGuildId;
    const opening = openIfBuilt('CorvaskHurtGainDlg', 'popup', { params: [message] });
    void whenClosed(this, opening, () => fight.exitCopy());
  }
}
