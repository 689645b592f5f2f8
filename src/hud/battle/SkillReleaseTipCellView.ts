/*
 * Flies a skill's picture in, lets it rest and fades it out, all by moving the pivot, so the
 * cell's own x and y stay untouched. There is one timeline for each side, built once and replayed;
 * its end is passed on as STOPPED, by which the owner knows when to hide the cell.
 */
import { type ImageBase, type Label, NodeEvent, Timeline } from '#engine';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';

const right = 1;
const [flyMs, stayMs] = [200, 800];

/** A skill that somebody has just used, as it flies in from his side. */
export class SkillReleaseTipCellView extends View {
  declare lstStar: List;
  declare lblLv: Label;
  declare imgSkillBg: ImageBase;
  declare imgSkill: ImageBase;
  declare imgSkill1: ImageBase;

  readonly rightDirAni = this.flight(1);
  readonly leftDirAni = this.flight(-1);

  constructor() {
    super();
    this.mouseEnabled = false;
  }

  preload(background: string, icon: string): void {
    this.imgSkillBg.skin = background;
    this.imgSkill.skin = this.imgSkill1.skin = icon;
  }

  /** Without level and stars for -1. */
  play(direction: number, background: string, icon: string, level: number, starCount: number): void {
    this.preload(background, icon);
    const hasRank = level !== -1 && starCount !== -1;
    this.lblLv.text = hasRank ? `${level}级` : '';
    this.lstStar.data = Array.from({ length: hasRank ? starCount : 0 }, (_, index) => index);
    // Both timelines drive the same pivot and alpha, so either one still running would spoil the
    // start values set below.
    this.rightDirAni.stop();
    this.leftDirAni.stop();
    const isRight = direction === right;
    // A negative pivot draws the cell to the right of its place: at a width of 300 it starts 300
    // to the right and slides left to 0.
    this.pivotX = isRight ? -this.width : this.width;
    this.alpha = 1;
    (isRight ? this.rightDirAni : this.leftDirAni).play();
  }

  private flight(side: number): Timeline {
    const flight = new Timeline()
      .to<SkillReleaseTipCellView>(this, { pivotX: 0 }, flyMs)
      .to<SkillReleaseTipCellView>(this, { pivotX: side * 8, alpha: 0 }, flyMs, undefined, stayMs);
    flight.on(NodeEvent.COMPLETE, this, () => this.event(NodeEvent.STOPPED));
    return flight;
  }
}
