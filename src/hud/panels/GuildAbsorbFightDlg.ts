/*
 * Shows the names and scores of two guilds and a countdown to the end of their fight. One handler
 * fills the panel both at creation and on the event; it reads the current battle and the guild
 * battle manager, not the event's data.
 */
import type { Label } from '#engine';
import { FightViewDlg } from '../../battle/FightViewDlg';
import { battleOfKind } from '../../net/handlers/PushedBattle';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';

/** Two guilds fight for one another's members: who leads, and how long it lasts. */
export class GuildAbsorbFightDlg extends FightViewDlg {
  declare lblGuildName1: Label;
  declare fcScore1: Label;
  declare lblGuildName2: Label;
  declare fcScore2: Label;
  declare lblDjs: Label;

  constructor() {
    super();
    this._modelEvents = [{ dispatcher: battleEvents, events: [BattleEvent.GUILD_ABSORB_FIGHTING_INFO] }];
  }

  protected override onCreate(): void {
    this.onGuildAbsorbFightingInfo();
  }

  onGuildAbsorbFightingInfo(): void {
    const { player, guildBattle } = gameGlobal.manager;
    // Without such a battle the list is empty and the guild labels stay untouched.
    const { aryGuilds = [] } = battleOfKind('GuildAbsorbBattle') ?? {};
    for (const { guildId, guildName, score } of aryGuilds.slice(0, 2)) {
      // The player's own guild takes the first pair of labels, wherever it stands in the list.
      const isOwn = guildId === player.me.guildId;
      (isOwn ? this.lblGuildName1 : this.lblGuildName2).text = guildName;
      (isOwn ? this.fcScore1 : this.fcScore2).text = String(score);
    }
    // A moment in server time, not a duration: it is compared with the clock and handed on as the
    // end.
    const { remainTime } = guildBattle;
    if (remainTime > serverTime()) this.startCountdown(this.lblDjs, remainTime, { format: 'MM:ss' });
  }
}
