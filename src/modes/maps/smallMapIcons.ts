/*
 * Shows bosses and NPCs on the small map, and the list that tells which bosses live. Both boss
 * views take a recovery time in seconds, compare it with the server's clock and, while it lies
 * ahead, run a countdown that ends by drawing the living state.
 */
import type { Data } from '#data';
import type { HtmlText, Label } from '#engine';
import type { pb } from '#pb';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { colorSpan, escapeHtml } from '../../shell/text/html';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';

const colors = { dead: '#FF0000', alive: '#00FF00', name: '#FF0000' } as const;
const timeGap = 20;

/**
 * Seconds against milliseconds: 1000 means dead until the clock reaches 1,000,000. A time of 0
 * therefore means alive.
 */
const isDead = (recoverAt: number): boolean => recoverAt * MS_PER_SECOND > serverTime();

/** A boss on the small map, and when he is back. */
export class BossSmallMapIconView extends View {
  declare imgIcon: ImageView;
  declare lblName: Label;
  declare lblCounter: Label;

  showBoss({ name, bossIcon }: Data.Monster, recoverAt: number): void {
    this.lblName.text = name;
    this.imgIcon.skin = SkinPath.getPartnerIconSmallSkin(bossIcon);
    this.updateState(recoverAt);
  }

  updateState(recoverAt: number): void {
    const isAway = isDead(recoverAt);
    this.lblCounter.visible = this.imgIcon.gray = isAway;
    // Called again for each new state, so a countdown still running from the last one is stopped
    // first.
    this.stopCountdown(this.lblCounter);
    if (!isAway) return;
    // Passing 0 makes the boss count as alive, which hides the counter and starts no new
    // countdown.
    const end = (): void => this.updateState(0);
    this.startCountdown(this.lblCounter, recoverAt * MS_PER_SECOND, { format: '复活时间\nHH:MM:ss', end });
  }
}

export class NpcSmallMapIconView extends View {
  declare imgIcon: ImageView;
  declare lblName: Label;

  /** There is room for what he does, not for who he is. */
  showNpc({ name, icon }: Data.NPC): void {
    // Keeps what stands before the dot; a name without one stays whole.
    this.lblName.text = name.split('·')[0]!;
    // An icon of a single character, such as 0, falls back to the common picture, while 12 gives
    // "npcIcon.d/12.png".
    this.imgIcon.skin = String(icon).length > 1 ? `npcIcon.d/${icon}.png` : 'smallMap/img_npc.png';
  }
}

/** Whether a boss of the scene lives. */
export class MonsterStateCellView extends CellView {
  declare divLog: HtmlText;
  declare lblRemainTime: Label;

  override updateData(record: pb.FSBossInfo): void {
    this.setData(record);
  }

  setData({ monsterName, recoverAt }: pb.FSBossInfo): void {
    const isAway = isDead(recoverAt);
    // The name goes into innerHTML, so it is escaped, and the angle brackets around it are written
    // as entities.
    const name = `<span style='color:${colors.name};font-weight:bold'>&lt;${escapeHtml(monsterName)}&gt;</span>`;
    const state = isAway ? colorSpan('已死亡', colors.dead) : colorSpan('存活', colors.alive);
    Object.assign(this.divLog.style, { color: '#ffffff', fontSize: 20, wordWrap: false });
    this.divLog.innerHTML = `当前场景&nbsp;${name}&nbsp;${state}`;
    this.lblRemainTime.visible = isAway;
    this.stopCountdown(this.lblRemainTime);
    if (!isAway) return;
    // Measured after the text is set: x 8 and a content width of 300 put the time at 328.
    this.lblRemainTime.x = this.divLog.x + this.divLog.contentWidth + timeGap;
    // setData reads just these two fields, so the cast record is enough.
    const end = (): void => this.setData({ monsterName, recoverAt: 0 } as pb.FSBossInfo);
    this.startCountdown(this.lblRemainTime, recoverAt * MS_PER_SECOND, { format: '复活时间：HH:MM:ss', end });
  }
}
