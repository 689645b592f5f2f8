/*
 * Plays the guild's kill broadcasts as banners, one at a time, from the front of the queue kept in
 * the guild manager. Whatever arrives during a banner waits in that array until onShown reports
 * the end and asks for the next. A single effect view is made at the first kill and used again for
 * those that follow.
 */
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { escapeHtml } from '../../shell/text/html';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { ContinuousKillEffectView } from './ContinuousKillEffectView';

/** What the server tells of a defeat. */
interface Kill {
  killName: string;
  killAvatar: string;
  beKillName: string;
  beKillAvatar: string;
  dropGold: number | bigint;
  /** How many in a row, and the streak of the loser. */
  coKill: number;
  coKill2: number;
}

/** Shows defeats one after another, the greatest first. */
export class KillBanners {
  private banner: ContinuousKillEffectView | null = null;
  private isShowing = false;

  showNext(): void {
    if (this.isShowing) return;
    const broadcasts: { info?: Kill }[] = gameGlobal.manager.guild.guildKillBroads;
    if (!Array.isArray(broadcasts)) return;
    let kill: Kill | undefined;
    // Entries leave the shared queue for good, so kills with a coKill of 0 or less are dropped
    // unseen. An empty queue yields undefined, which ends the loop.
    do kill = broadcasts.shift()?.info;
    while (kill && kill.coKill <= 0);
    if (!kill) return;
    this.isShowing = true;
    if (kill.killName === gameGlobal.manager.player.me.nickName) tellLoot(kill);
    this.banner ??= new ContinuousKillEffectView();
    const { killAvatar, beKillAvatar, killName, beKillName, coKill, coKill2 } = kill;
    void this.banner.play(killAvatar, beKillAvatar, killName, beKillName, coKill, coKill2);
  }

  onShown(): void {
    // The flag has to fall first, or showNext would return at once.
    this.isShowing = false;
    this.showNext();
  }

  destroy(): void {
    this.banner?.destroy();
  }
}

function tellLoot({ beKillName, dropGold }: Kill): void {
  queueMessage(`您击杀了${escapeHtml(beKillName)};抢夺了对方${formatBigNumber(Number(dropGold))}金币`);
}
