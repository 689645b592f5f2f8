/*
 * Shows the player's own city: a countdown to the end of the stay and one to the next box, the
 * event log, and buttons for earnings, attack reports, protection and defence. showCity draws it
 * from this.city, and HeldCityDlg calls it again with a newer answer, so the countdowns are set
 * anew each time. Server times are seconds and become milliseconds where a countdown or a date is
 * made.
 */
import { Data, gameConf } from '#data';
import type { HtmlText, Label, ProgressBar, UIComponent } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../../base/component/Button';
import type { List } from '../../../base/component/List';
import { openScreen } from '../../../core/link/openScreen';
import { checkItemEnough } from '../../../shell/costs';
import { playerConfirms } from '../../../shell/messages';
import { MsgStyle } from '../../../shell/messages/MsgStyle';
import { parseItemCount } from '../../../shell/text/parseLists';
import { formatDate } from '../../../shell/time/formatDate';
import { MS_PER_SECOND, SECONDS_PER_MINUTE } from '../../../shell/time/units';
import { CityType } from '../cityWarCodes';
import { nowSeconds } from '../cityWarTimes';
import { HeldCityDlg } from './HeldCityDlg';
import { showYield } from './showYield';

const listWidth = 528;
const protection =
  "是否使用<span style='color:#00ff18'>%s元宝</span>开启<span style='font-size:28px;color:#00ff18'>4小时</span>保护状态<br/>保护状态下的城池无法被掠夺及攻城<br/>每个城池只允许开启一次保护";

/** The player's own city: how long he stays, what it has brought him, and who has come by. */
export class CityWarMyCityInfoDlg extends HeldCityDlg {
  declare lblGarrison: Label;
  declare lblBar: Label;
  declare barBox: ProgressBar;
  declare lblBoxDesc: Label;
  declare lstEventReward: List;
  declare lstEvent: List;
  declare btnProtect: Button;

  protected override showCity(): void {
    const { occupyAt, eventYield, randomEventYield, protectedAt } = this.city;
    const endsAt = occupyAt + SECONDS_PER_MINUTE * Number(gameConf.mineOccupationTime);
    this.startCountdown(this.lblGarrison, endsAt * MS_PER_SECOND, { format: 'HH:MM:ss' });
    this.showBox();
    showYield(this.lstEventReward, eventYield, listWidth);
    // An event that describeEvent can't describe gives null, turns into an empty array and so
    // leaves no empty row.
    this.lstEvent.data = randomEventYield.flatMap((event) => describeEvent(event, this.manager) ?? []);
    // Cities of guilds have a peace of their own.
    const isGuildCity = Data.getMineMap(this.mineIndex)?.type === CityType.guild;
    // An earlier purchase disables the button even when its span is over, because only whether
    // protectedAt is set counts here.
    this.btnProtect.disabled = protectedAt > 0 || isGuildCity;
  }

  /** A box comes with the end of each period since the player moved in. */
  private showBox(): void {
    const row = Data.getMineEarning(Data.getMineMap(this.mineIndex)?.mineID ?? 0);
    const period = row?.perGainTimeSpecial ?? 0;
    // Also keeps the remainder below from dividing by 0; a city without a row or a period leaves
    // the box's bar and texts untouched.
    if (period <= 0) return;
    this.lblBoxDesc.text = `每${period / SECONDS_PER_MINUTE}分钟获得一个宝箱`;
    const now = nowSeconds();
    // Seconds into the running period: having moved in 7500 seconds ago with a period of 3600
    // gives 7500 % 3600 = 300, so the bar starts at 300 / 3600 and the box is due in 3300 seconds.
    let spent = Math.floor(now - this.city.occupyAt) % period;
    const show = (): void => {
      this.barBox.value = spent++ / period;
    };
    // Computed before the countdown starts, since each tick raises spent.
    const endsAt = (now + period - spent) * MS_PER_SECOND;
    this.startCountdown(this.lblBar, endsAt, { format: 'HH:MM:ss', tick: show, end: this.reload });
  }

  protected onLstEventRender(cell: UIComponent, index: number): void {
    const line = cell.getChildByName('htmlEvent') as HtmlText;
    Object.assign(line.style, { color: '#FFFFFF', fontSize: 18 });
    line.innerHTML = this.lstEvent.getItem(index) as string;
  }

  protected onBtnEarningsClick(): void {
    void openScreen('CityWarAwardShowDlg', 'popup', { params: [this.city.regularYield] });
  }

  protected onBtnBattleFieldClick(): void {
    void openScreen('CityWarBattleFieldDlg', 'popup');
  }

  protected async onBtnProtectClick(): Promise<void> {
    const { idx, count } = parseItemCount(gameConf.mineProtectCosts);
    const question = protection.replace('%s', String(count));
    const isWanted = await playerConfirms(question, { ...MsgStyle.confirm, msgAlign: 'center' });
    // The dialog may be gone by the time the player answers, and the price is checked only once he
    // has agreed. The order matters: checkItemEnough is asked for a tip, which must not appear
    // after a refusal.
    if (!isWanted || this.destroyed || !checkItemEnough(idx, count, { tip: true })) return;
    if (await this.manager.sendMineProtectReq(this.mineIndex)) this.close();
  }

  protected onBtnPlunderClick(): void {
    // In this dialog the button leads to the defence of the city, whatever its name says.
    this.defend();
  }
}

/** "08:30 …", or nothing for an event that the tables don't have. */
function describeEvent(
  { eventId, at, items }: pb.CityEvent,
  { getItemsNameArr }: { getItemsNameArr(items: readonly pb.PropInfo[]): string },
): string | null {
  const row = Data.getMineRandomEvent(eventId);
  if (!row) return null;
  const time = `<span style='color:#EDB42D'>${formatDate(at * MS_PER_SECOND, 'HH:MM')}</span>`;
  const goods = `<span style='color:#FFC105'>${getItemsNameArr(items)}</span>`;
  // Only the first %s of the row's text is filled with the goods; a text without one stays as it
  // is.
  return `${time} ${row.details.replace('%s', goods)}`;
}
