/*
 * Writes one investment log as a line of text, and hides itself while there is no log.
 */
import type { pb } from '#pb';
import { LogLineView } from '../shared/LogLineView';

const whole = 10_000;

export class TurntableLogCellView extends LogLineView {
  setData(log: pb.TurntableInvestLog | null): void {
    this.visible = log !== null;
    // A rate of 25,000 reads as 2.5倍.
    if (log) this.tell(log.nickname, `在投资转盘中获得${log.rate / whole}倍奖励`);
  }
}
