/*
 * Draws one racer's card from the manager's lists of bets and speeds, and stamps its place on it
 * at the goal. updateData keeps the cell's index in racer, and both showSpeed and
 * onTortoiseSlampShow go by that number. The stamp comes by an event of its own, so it needs no
 * new cell data.
 */
import { gameConf } from '#data';
import { Ease, type ImageBase, type Label, Tween } from '#engine';
import { CellView } from '../../base/component/CellView';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatShortNumber } from '../../shell/text/numberTexts';

const changeColors = { faster: '#60ff00', slower: '#c02f2f', same: '#f1da8e' } as const;
const stamp = { alpha: 0.3, scale: 2, durationMs: 300 } as const;

/** A racer: its odds, what the player has bet on it, and how fast it runs. */
export class TortoiseBetCellView extends CellView {
  override _modelEvents = [GameEvent.TORTOISE_SLAMP_SHOW];
  declare imgNum: ImageBase;
  declare imgHeadIcon: ImageBase;
  declare lblMultiples: Label;
  declare lblBet: Label;
  declare lblSpeed: Label;
  declare lblChange: Label;
  declare lblEnd: Label;
  declare imgSlamp: ImageBase;

  private racer = 0;

  protected override createChildren(): void {
    super.createChildren();
    this.lblSpeed.text = '0';
    this.lblMultiples.text = gameConf.tortoiseMinRate;
  }

  override updateData(_item: unknown, index: number): void {
    const { tortoiseRace } = gameGlobal.manager;
    // Set before showSpeed below, which picks its speeds by it.
    this.racer = index;
    this.imgNum.skin = `tortoiseRace/img_${index + 1}.png`;
    this.imgHeadIcon.skin = `tortoiseRace/img_touxiang${index + 1}.png`;
    const bet = tortoiseRace.tortoiseBetsInfo.find((it) => it.index === index);
    // With no entry for this racer the labels stay as they are, at first with the least odds from
    // createChildren.
    if (bet) {
      this.lblMultiples.text = tortoiseRace.getKeepNum(bet.rate);
      this.lblBet.text = formatShortNumber(bet.myBet);
    }
    this.showSpeed();
  }

  private showSpeed(): void {
    const { initSpeed, allSpeed } = gameGlobal.manager.tortoiseRace;
    const [own, all] = [initSpeed[this.racer], allSpeed[this.racer]];
    // A speed that is missing or 0 leaves the three speed labels alone.
    if (!own || !all) return;
    const ratio = Number(gameConf.tortoiseSpeedFixRatio);
    // With own 100, all 120 and a ratio of 10 the change is 2, and the labels read "10(", "+2" and
    // ")". The middle one stands apart because it alone takes the colour of the change.
    const change = (all - own) / ratio;
    this.lblSpeed.text = `${own / ratio}${change ? '(' : ''}`;
    this.lblChange.text = change ? `${change > 0 ? '+' : '-'}${Math.abs(change)}` : '';
    this.lblEnd.text = change ? ')' : '';
    this.lblChange.color = changeColors[change > 0 ? 'faster' : change < 0 ? 'slower' : 'same'];
  }

  onTortoiseSlampShow(racer: number, rank: number): void {
    const { imgSlamp } = this;
    // The manager sends the whole order again at each arrival, so a card that bears its stamp
    // already must not play it twice.
    if (racer !== this.racer || imgSlamp.visible) return;
    imgSlamp.skin = `tortoiseRace/rank_stamp_0${rank}.png`;
    imgSlamp.visible = true;
    imgSlamp.alpha = stamp.alpha;
    imgSlamp.scaleX = imgSlamp.scaleY = stamp.scale;
    Tween.to(imgSlamp, { alpha: 1, scaleX: 1, scaleY: 1 }, stamp.durationMs, { ease: Ease.cubicOut });
  }
}
