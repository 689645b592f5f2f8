/*
 * Shows the standings of the guilds' siege in two tabs, by guild and by player, along with the
 * player's own rank, the time left, a tip and the dragon coins gained. Choosing a tab sets the
 * titles and redraws from the scores that the guild battle manager already holds. A request for
 * new scores goes out when the battle is ready, and the handler for loaded scores redraws the tab
 * that is open. The guild ranks are also handed to the battle itself.
 */
import { Data, gameConf, msgCodeKey } from '#data';
import type { Box, HtmlText, Label } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import type { BattleActor } from '../../battle/actor/BattleActor';
import type { RoleActor } from '../../battle/actor/role/RoleActor';
import { ActorType } from '../../battle/codes';
import { FightViewDlg } from '../../battle/FightViewDlg';
import { battleOfKind } from '../../net/handlers/PushedBattle';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { siegeTimes } from '../../shell/time/siegeTimes';
import { rankGuilds } from './guildRanks';
import { type RankEntry, type RankRow, rankByScore, showRankRow } from './rankRows';

const Tab = { GUILDS: 0, PLAYERS: 1 } as const;
/**
 * Indexed by the values of Tab, so the guild titles have to stay first.
 */
const ownTitles = [
  { rank: '我的行会排名:', score: '行会积分' },
  { rank: '我的排名:', score: '我的积分' },
] as const;
const scoreKey = 1;
const tipStyle = { fontSize: 20, color: '#fff7e2', valign: 'top', leading: 2, align: 'center' } as const;

/** The guilds' fight for the castle: who leads, by guild and by player. */
export class GuildFightDlg extends FightViewDlg {
  declare btnOut: Button;
  declare btnAssit: Button;
  declare lstRank: List;
  declare lblMyRankLabel: Label;
  declare lblMyRank: Label;
  declare lblMyScoreLabel: Label;
  declare lblMyHurt: Label;
  declare lblTip: HtmlText;
  declare boxDjs: Box;
  declare lblDjs: Label;
  declare lblGainDragonCoin: Label;

  private tab: number = Tab.GUILDS;

  constructor() {
    super();
    this._modelEvents = [
      {
        dispatcher: battleEvents,
        events: [
          BattleEvent.BATTLE_COPY_READY,
          BattleEvent.CHANGE_TARGET,
          BattleEvent.CORVASK_FIGHT_GAIN_DRAGON_COIN,
        ],
      },
      { dispatcher: eventBus, events: [GameEvent.GUILD_FIGHT_SCORE_LOADED] },
    ];
  }

  protected override onCreate(): void {
    const target = gameGlobal.fightViewShared?.viewTarget;
    // Switched off because onChangeTarget decides here what the target view shows.
    if (target) target.autoTarget = false;
    Object.assign(this.lblTip.style, tipStyle);
    const tip = Number(msgCodeKey.GUILDFLIGHT1);
    // A key that is not a positive number, or one without a message, leaves the tip empty.
    this.lblTip.innerHTML = (tip > 0 && Data.getMsg(tip)?.text) || '';
    this.showRemainingTime();
    // Draws whatever scores are already held, so a panel opened late need not wait for new ones.
    this.select(Tab.GUILDS);
    this.onCorvaskFightGainDragonCoin();
  }

  private showRemainingTime(): void {
    const times = siegeTimes();
    // Without siege times the box is hidden and no countdown starts.
    this.boxDjs.visible = times !== null;
    if (times) this.startCountdown(this.lblDjs, times.end, { format: 'MM:ss' });
  }

  // ---------------------------------------------------------------- ranks

  protected onBtnOutClick(): void {
    this.select(Tab.GUILDS);
  }
  protected onBtnAssitClick(): void {
    this.select(Tab.PLAYERS);
  }

  private select(tab: number): void {
    this.tab = tab;
    // Both buttons are set on each change, since the one that is left must lose its $select skin.
    const skinOf = (own: number): string => `fightDlg/btn_xiaoyeqian${own === tab ? '$select' : ''}.png`;
    this.btnOut.skin = skinOf(Tab.GUILDS);
    this.btnAssit.skin = skinOf(Tab.PLAYERS);
    const { rank, score } = ownTitles[tab]!;
    this.lblMyRankLabel.text = rank;
    this.lblMyScoreLabel.text = score;
    // The new tab needs other rows and another own entry, so the held scores are gone through
    // again.
    this.onGuildFightScoreLoaded();
  }

  onBattleCopyReady(): void {
    if (battleOfKind('GuildFightBattle'))
      gameGlobal.manager.guildBattle.reqGuildFightLoadFightingInfo().catch(() => {}); // the next push brings them
  }

  onGuildFightScoreLoaded(): void {
    const { guildBattle, player } = gameGlobal.manager;
    const answer = guildBattle.guildFightScores as Partial<pb.GuildFightLoadFightingInfoAck> | null;
    // Emptied first: as long as no scores are there, the own labels stay blank and the list keeps
    // its rows.
    this.lblMyRank.text = this.lblMyHurt.text = '';
    if (!answer?.scores) return;
    const guilds = rankGuilds(answer.scores.map(({ guildScores }) => guildScores));
    const battle = battleOfKind('GuildFightBattle');
    // The battle gets the guild ranks whichever tab is open, and an empty result does not replace
    // those it has.
    if (guilds.length && battle) battle.ranks = guilds;
    const isGuilds = this.tab === Tab.GUILDS;
    const entries: RankEntry[] = isGuilds ? guilds : rankPlayers(answer.ranks ?? []);
    // Entries carry guild ids on one tab and user ids on the other, so the id to look for has to
    // follow the tab.
    const ownId = isGuilds ? player.me.guildId : player.me.userId;
    const own = entries.find(({ id }) => id === ownId);
    // Rank 0 tells that scores have come but the player or his guild is not among them.
    this.lblMyRank.text = String(own?.rank ?? 0);
    this.lblMyHurt.text = own ? String(own.score) : '0%';
    this.lstRank.data = entries;
  }

  protected onLstRankRender(row: RankRow, index: number): void {
    const entry = this.lstRank.getItem(index) as RankEntry;
    showRankRow(row, entry, `积分：${entry.score}`);
  }

  // ---------------------------------------------------------------- the fight

  /** The statues are what the guilds fight for. */
  onChangeTarget(target: BattleActor | null | undefined): void {
    const view = gameGlobal.fightViewShared?.viewTarget;
    // Only a role that is a statue is shown; any other target, null included, clears the view.
    if (target?.actorType === ActorType.ROLE && target.isStatue) view?.setRole(target as RoleActor);
    else view?.clear();
  }

  onCorvaskFightGainDragonCoin(): void {
    const total = gameGlobal.manager.fight.corvaskTotalDragonCoin;
    // Reaching the limit is enough: with a limit of 500, a total of 500 gets the mark and 499 does
    // not. A fraction in the setting is cut off first.
    const isFull = total >= Math.floor(Number(gameConf.corvaskGetMax));
    this.lblGainDragonCoin.text = `${total}${isFull ? '(已达上限)' : ''}`;
  }
}

/**
 * Reads each score from its map, a missing one as 0, and leaves the ranks to rankByScore.
 */
function rankPlayers(ranks: readonly pb.FightRankInfo[]): RankEntry[] {
  const toEntry = ({ userId, name, score }: pb.FightRankInfo) => ({
    id: userId,
    name,
    score: Number(score.get(scoreKey) ?? 0),
  });
  return rankByScore(ranks.map(toEntry));
}
