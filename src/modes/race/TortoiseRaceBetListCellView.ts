/*
 * Fills one row of the bet list, whose index is also the racer's number. The name and the light
 * come first, the figures from the manager's entry for that racer.
 */
import type { ImageBase, Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatShortNumber } from '../../shell/text/numberTexts';

/** What lies on a racer, and what a bet on it may bring. */
export class TortoiseRaceBetListCellView extends CellView {
  declare lblName: Label;
  declare lblPeople: Label;
  declare lblBets: Label;
  declare lblMultiples: Label;
  declare lblMyBet: Label;
  declare imgLightBg: ImageBase;

  override updateData(_item: unknown, index: number): void {
    const { tortoiseRace } = gameGlobal.manager;
    this.lblName.text = tortoiseRace.getPigNameByIndex(index);
    this.imgLightBg.visible = this.isChosen;
    const bet = tortoiseRace.tortoiseBetsInfo.find((it) => it.index === index);
    // Before the server has told the bets there is no entry, and the figures stay as they are.
    if (!bet) return;
    this.lblPeople.text = String(bet.totalPlayer);
    this.lblBets.text = formatShortNumber(bet.totalBet);
    this.lblMultiples.text = tortoiseRace.getKeepNum(bet.rate);
    this.lblMyBet.text = formatShortNumber(bet.myBet);
  }
}
