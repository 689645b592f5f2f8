/*
 * Draws one report of an attack and can turn it into a call for help in the chat. setData keeps
 * the report and fills the cell from it; publish later reads that kept report, so it does nothing
 * on a cell that was never filled.
 */
import type { HtmlText, Label } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../../base/component/Button';
import { CellView } from '../../../base/component/CellView';
import type { ImageView } from '../../../base/component/ImageView';
import { gameGlobal } from '../../../shell/gameGlobal';
import { playerConfirms, queueMessage } from '../../../shell/messages';
import { succeeds } from '../../../shell/succeeds';
import { formatDateTimeCn } from '../../../shell/time/localTime';
import { describeAttack } from './describeAttack';

const guildChannel = 2;

/** An attack, and the call for help that can follow a lost one. */
export class CityWarBattleFieldCellView extends CellView {
  declare imgResult: ImageView;
  declare lblTime: Label;
  declare htmlReport: HtmlText;
  declare btnWanted: Button;

  private report: pb.CityBattleReport | null = null;

  override updateData(report: pb.CityBattleReport): void {
    this.setData(report);
  }

  setData(report: pb.CityBattleReport): void {
    this.report = report;
    const { isWin, createTime } = report;
    this.imgResult.skin = `citywar/img_result_${isWin ? 'win' : 'defend'}.png`;
    this.lblTime.text = formatDateTimeCn(createTime);
    Object.assign(this.htmlReport.style, { color: '#FFFFFF', fontSize: 26, leading: 8 });
    this.htmlReport.innerHTML = describeAttack(
      report,
      gameGlobal.manager.cityWar.getItemsNameArr(report.items),
    );
    this.btnWanted.visible = !isWin;
  }

  /** Asks the guild for help against who has won. */
  async publish(): Promise<void> {
    const { report } = this;
    // The dialog calls publish for a click in the row without looking at what was clicked, so a
    // win is turned away here as well as by the hidden button.
    if (!report || report.isWin) return;
    if (!(await playerConfirms('是否发布信息到聊天频道'))) return;
    const { enemyUserId, enemyName } = report;
    // The id goes in front of the bar and the readable sentence behind it: id 7 and name X give
    // "7|X攻击了…".
    const text = `${enemyUserId}|${enemyName}攻击了我的城池，请兄弟们支援我!`;
    if (await succeeds(gameGlobal.manager.chat.reqChatSend(guildChannel, text))) queueMessage('发送成功');
  }
}
