/*
 * Holds what the client knows of guild fights and sends their requests. Most requests just pass
 * the answer on to the caller; siege scores and the old boss ranking are also kept here. Scores
 * pass through updateFightingInfo, which fills in the siege scene's first values, stores the
 * scores and then tells listeners. The war of two guilds is kept as a list of guilds and an end
 * time, and the badge is renewed when it is set and when it runs out.
 */
import { Data } from '#data';
import { pb } from '#pb';
import { battleOfKind } from '../../net/handlers/PushedBattle';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { MS_PER_SECOND } from '../../shell/time/units';
import { getGuildBossData } from '../boss/guildBossEntry';

type Scores = pb.GuildFightLoadFightingInfoAck | pb.GuildFightingInfoNtf;

const absorbBadge = 79;
/**
 * Marks a score that isn't known yet in the scene, and is also the answer of getMyGuildScore when
 * there is none. It can't be 0, which is a real score.
 */
const unknown = -1;
/**
 * Key of the player's own points in the score map of a rank.
 */
const personalScore = 1;

/** What guilds fight for together: their boss, the castle, and the war in which one takes in another. */
export class GuildBattleManager {
  /** Those of the last war. */
  aryAbsorbGuilds: readonly pb.GuildMergeInfo[] | undefined;
  /** End of that war, server time in ms. */
  remainTime = 0;
  guildFightScores: Scores | undefined;
  guildFightUserDie: pb.GuildFightUserDieNtf | undefined;
  guildOldBossConf: pb.OldGuildBossRankConfAck | undefined;
  /** Seconds; the fight against the guild's boss begins at once. */
  readonly bossOpenTickTime = 0;
  readonly getGuildBossData = getGuildBossData;

  /**
   * Built on the first call of getStatueBuff and kept from then on.
   */
  private statueBuffs: (Data.StatueBuff | null)[] | undefined;

  // ---------------------------------------------------------------- the war of two guilds

  setGuildAbsorbInfo(guilds: readonly pb.GuildMergeInfo[], seconds: number): void {
    this.aryAbsorbGuilds = guilds;
    // The time left becomes a fixed end: 60 seconds at server time T give T + 60,000.
    this.remainTime = serverTime() + seconds * MS_PER_SECOND;
    // Drops the event of an earlier call; otherwise the badge would also be renewed at the old
    // end.
    TimeEventScheduler.instance.removeTimeByTarget(this);
    this.updateAbsorbBadge();
    // With 0 seconds or fewer the war is over already, and the update above is enough.
    if (seconds > 0) TimeEventScheduler.instance.addTimeEvent(this.remainTime, this, this.updateAbsorbBadge);
  }

  isInAbsorbBattle(): boolean {
    const { guildId } = gameGlobal.manager.player.me;
    // Before the first setGuildAbsorbInfo there is no list, and nobody counts as a member.
    const isMember = this.aryAbsorbGuilds?.some((guild) => guild.guildId === guildId) ?? false;
    return isMember && serverTime() < this.remainTime;
  }

  private updateAbsorbBadge(): void {
    eventBus.event(GameEvent.BADGE_UPDATE, [absorbBadge]);
  }

  // ---------------------------------------------------------------- the castle siege

  async reqGuildFightLoadFightingInfo(): Promise<pb.GuildFightLoadFightingInfoAck> {
    const answer = await netService.sendAndWait(new pb.GuildFightLoadFightingInfoReq());
    this.updateFightingInfo(answer);
    return answer;
  }

  /** The first scores count as known; the scene announces how later ones differ. */
  updateFightingInfo(scores: Scores): void {
    const scene = battleOfKind('GuildFightBattle');
    if (scene) {
      const { userId } = gameGlobal.manager.player.me;
      // Filled in just while unknown, so later scores don't overwrite the value that differences
      // are measured from. If the guild has no score yet, -1 is written again and the next call
      // makes another try.
      if (scene.myGuildScore === unknown) scene.myGuildScore = this.getMyGuildScore(scores.scores);
      const own = scores.ranks.find((rank) => rank.userId === userId)?.score.get(personalScore);
      // A player missing from the ranks leaves the scene's value unknown, to be filled in by a
      // later message.
      if (scene.myScore === unknown && own !== undefined) scene.myScore = Number(own);
    }
    // Stored before the event, so that listeners find the new scores here.
    this.guildFightScores = scores;
    eventBus.event(GameEvent.GUILD_FIGHT_SCORE_LOADED);
  }

  /** -1 for who has no guild, or one that doesn't take part. */
  getMyGuildScore(scores: readonly pb.GuildFightScores[]): number {
    const { guildId } = gameGlobal.manager.player.me;
    if (!guildId) return unknown;
    // The guild may stand in several groups. The last entry counts: 100 in the first group and 200
    // in the second give 200.
    const own = scores.flatMap(({ guildScores }) => guildScores).filter((guild) => guild.guildId === guildId);
    return Number(own.at(-1)?.value ?? unknown);
  }

  reqFightCurrentDieStatueInfo(): Promise<pb.FightCurrentDieStatueInfoAck> {
    return netService.sendAndWait(new pb.FightCurrentDieStatueInfoReq());
  }
  reqLoadCorvaskChairmanInfo(): Promise<pb.GetCorvaskWinnerInfoAck> {
    return netService.sendAndWait(new pb.GetCorvaskWinnerInfoReq());
  }
  reqGuildFightRedPAcket(): Promise<pb.GetCorvaskRedBagAwardAck> {
    return netService.sendAndWait(new pb.GetCorvaskRedBagAwardReq());
  }
  reqGetGuildFightInfo(): void {
    // Sent without waiting; the caller gets no answer from this method.
    netService.send(new pb.GetGuildFightInfoReq());
  }
  reqFightStatueCurrentBuffId(): Promise<pb.FightStatueCurrentBuffIdAck> {
    return netService.sendAndWait(new pb.FightStatueCurrentBuffIdReq());
  }

  /** By their ids. */
  getStatueBuff(): readonly (Data.StatueBuff | null)[] {
    if (!this.statueBuffs) {
      // The array is indexed by id and may have gaps: ids 3 and 7 alone make a length of 8, with
      // nothing at the other places. Whoever walks through it must expect empty entries.
      this.statueBuffs = [];
      for (const id of Object.keys(Data.statueBuffs).map(Number))
        this.statueBuffs[id] = Data.getStatueBuff(id);
    }
    return this.statueBuffs;
  }

  // ---------------------------------------------------------------- bosses of the guild

  reqGuildBigBossEnter(): Promise<pb.GuildBigBossPrepareAck> {
    return netService.sendAndWait(new pb.GuildBigBossPrepareReq());
  }
  reqGuildBigBossLoadFightInfo(): Promise<pb.GuildBigBossLoadFightInfoAck> {
    return netService.sendAndWait(new pb.GuildBigBossLoadFightInfoReq());
  }
  reqGuildBigBossRankConf(): Promise<pb.GuildBigBossRankConfAck> {
    return netService.sendAndWait(new pb.GuildBigBossRankConfReq());
  }
  reqGuildBossEnter(): Promise<pb.GuildBossEnterAck> {
    return netService.sendAndWait(new pb.GuildBossEnterReq());
  }
  async reqOldGuildBossRankConf(): Promise<pb.OldGuildBossRankConfAck> {
    // Kept as well as returned; if the request fails, the former answer stays.
    this.guildOldBossConf = await netService.sendAndWait(new pb.OldGuildBossRankConfReq());
    return this.guildOldBossConf;
  }
  reqGetMartialGuildBossLvsTable(level: number): Promise<pb.GetGuildBossLvsTableAck> {
    return netService.sendAndWait(new pb.GetGuildBossLvsTableReq({ lvs: [level] }));
  }
}
