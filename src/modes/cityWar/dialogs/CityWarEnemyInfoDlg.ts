/*
 * Shows how far the holder's time has run, what the city yields and what can be robbed, and starts
 * a siege, a robbery or a defence. HeldCityDlg calls showCity at the start and after a newer
 * answer, so everything drawn here is derived again from this.city. Allies get the guarding
 * button, all others the two attacks.
 */
import { gameConf } from '#data';
import type { Box, Label, ProgressBar } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../../base/component/Button';
import type { List } from '../../../base/component/List';
import { SECONDS_PER_MINUTE } from '../../../shell/time/units';
import { CityAttackType } from '../cityWarCodes';
import { nowSeconds } from '../cityWarTimes';
import { HeldCityDlg } from './HeldCityDlg';
import { mustStay } from './mustStay';
import { showYield } from './showYield';

const listWidth = 232;
/** Both boxes side by side, or one of them in the middle. */
const places = { revenue: { beside: 26, alone: 140 }, plunder: { beside: 285, alone: 168 } } as const;

/** Another player's city: to be robbed, taken, or defended when he is an ally. */
export class CityWarEnemyInfoDlg extends HeldCityDlg {
  declare lblProgress: Label;
  declare barProgress: ProgressBar;
  declare boxRevenue: Box;
  declare boxPlunder: Box;
  declare lblNoYield: Label;
  declare lstRevenue: List;
  declare lstPlunder: List;
  declare btnGuarding: Button;
  declare btnAttack: Button;
  declare btnPlunder: Button;

  protected override showCity(): void {
    const { occupyAt, isAlliance, basicYield, robYield } = this.city;
    // The share of the holder's time that has passed: 14400 seconds out of 28800 give 0.5, a
    // half-full bar and "50%".
    const share = (nowSeconds() - occupyAt) / (SECONDS_PER_MINUTE * Number(gameConf.mineOccupationTime));
    this.lblProgress.text = `${Math.floor(share * 100)}%`;
    this.barProgress.value = Math.min(1, share);
    this.showYield(basicYield, robYield);
    this.btnGuarding.visible = isAlliance;
    this.btnAttack.visible = this.btnPlunder.visible = !isAlliance;
  }

  private showYield(revenue: readonly pb.Item[], plunder: readonly pb.Item[]): void {
    const { boxRevenue, boxPlunder, lstRevenue, lstPlunder } = this;
    // Both flags come first because each box takes its place from the other's: with revenue but no
    // plunder, revenue moves to 140 and the plunder box is hidden.
    boxRevenue.visible = revenue.length > 0;
    boxPlunder.visible = plunder.length > 0;
    this.lblNoYield.visible = !boxRevenue.visible && !boxPlunder.visible;
    boxRevenue.x = places.revenue[boxPlunder.visible ? 'beside' : 'alone'];
    boxPlunder.x = places.plunder[boxRevenue.visible ? 'beside' : 'alone'];
    // The bare name is the imported function, not this method, so nothing calls itself here.
    showYield(lstRevenue, revenue, listWidth);
    showYield(lstPlunder, plunder, listWidth);
  }

  protected onBtnAttackClick(): void {
    // A siege starts only when mustStay says no; robbing goes without that check.
    if (!mustStay(this.manager))
      this.manager.checkBattleFight(CityAttackType.siege, this.fightInfo(0), this.city);
  }

  protected onBtnPlunderClick(): void {
    this.manager.checkBattleFight(CityAttackType.rob, this.fightInfo(0), this.city);
  }

  protected onBtnGuardingClick(): void {
    this.defend();
  }
}
