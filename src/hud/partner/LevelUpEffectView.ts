/*
 * Plays queued level-ups one at a time on the toast layer. addLevelUp queues a pair, playNext
 * starts its animation, showLevels fades the numbers in and out, and finish goes on to the next
 * pair or takes the view off its layer. isPlaying is set from playNext to finish and keeps a
 * second pair from cutting in.
 */
import { type Box, type ImageBase, type Label, NodeEvent, Tween, timers } from '#engine';
import { SkeletonFactory } from '../../base/animation/SkeletonFactory';
import type { SkeletonPlayer } from '../../base/animation/SkeletonPlayer';
import { BaseDialog } from '../../base/BaseDialog';
import { View } from '../../base/View';
import { LayerId } from '../../shell/UILayer';
import { ui } from '../../shell/ui';

const animation = 'ani.d/chenggong.sk';
const animationSkin = 'shengji';
/** Longer than the animation takes: the levels are shown in any case. */
const longestAnimationMs = 3000;

/** Celebrates one level after another. */
export class LevelUpEffectView extends View {
  private static instance: LevelUpEffectView | null = null;

  static getInstance(): LevelUpEffectView {
    // finish only removes the view, so the same one is used again; a destroyed one has to be
    // replaced.
    if (!LevelUpEffectView.instance || LevelUpEffectView.instance.destroyed)
      LevelUpEffectView.instance = new LevelUpEffectView();
    return LevelUpEffectView.instance;
  }

  declare viewLevelUp: Box;
  declare viewLevelUpBg: Box;
  declare boxLevelUp: Box;
  declare fcLastLevel: Label;
  declare imgArrow: ImageBase;
  declare fcCurLevel: Label;

  private readonly waiting: [before: number, level: number][] = [];
  private isPlaying = false;
  private skeleton: SkeletonPlayer | null = null;

  addLevelUp(before: number, level: number): void {
    if (!this.parent) {
      this.centerX = 0;
      this.top = 120;
      BaseDialog.manager.getLayer(LayerId.toast).addChild(this);
    }
    this.waiting.push([before, level]);
    this.playNext();
  }

  protected override onCreate(): void {
    ui.room.reserve(this, true);
    for (const label of [this.fcLastLevel, this.fcCurLevel]) label.setFont('ladder');
    // Pairs queued before the view was ready were turned away by playNext and get their start
    // here.
    this.playNext();
  }

  private playNext(): void {
    if (this.isPlaying || !this.ready) return;
    const next = this.waiting.shift();
    if (!next) return;
    this.isPlaying = true;
    const { viewLevelUp, viewLevelUpBg } = this;
    [this.fcLastLevel.text, this.fcCurLevel.text] = next.map(String) as [string, string];
    this.boxLevelUp.visible = false;
    viewLevelUp.alpha = 1;
    viewLevelUpBg.alpha = 0;
    Tween.to(viewLevelUpBg, { alpha: 1 }, 300, { delayMs: 300 });
    const skeleton = SkeletonFactory.getInstance().create(animation);
    this.skeleton = skeleton;
    skeleton.once(NodeEvent.COMPLETE, this, () => skeleton.showSkinByName(animationSkin));
    // Listeners carry this view as owner, by which dropSkeleton takes them off.
    skeleton.once(NodeEvent.STOPPED, this, this.showLevels);
    skeleton.addToParent(viewLevelUp).play(0);
    // Whichever comes first, stop or time limit, calls showLevels.
    timers.once(longestAnimationMs, this, this.showLevels);
  }

  private showLevels(): void {
    // Cancels the other trigger, so that the levels are not shown twice for one pair.
    this.dropSkeleton();
    const { boxLevelUp, fcLastLevel, imgArrow, fcCurLevel, viewLevelUp, viewLevelUpBg } = this;
    boxLevelUp.visible = true;
    // The previous pair left the box at 0.
    boxLevelUp.alpha = 1;
    fcLastLevel.alpha = imgArrow.alpha = fcCurLevel.alpha = 0;
    Tween.to(fcLastLevel, { alpha: 1 }, 300);
    Tween.to(imgArrow, { alpha: 1 }, 100, { delayMs: 300 });
    Tween.to(fcCurLevel, { alpha: 1 }, 300, { delayMs: 400 });
    // The last number is fully visible at 700 ms; from 1000 to 1600 everything fades.
    for (const part of [viewLevelUp, viewLevelUpBg]) Tween.to(part, { alpha: 0 }, 600, { delayMs: 1000 });
    Tween.to(boxLevelUp, { alpha: 0 }, 600, { delayMs: 1000, complete: () => this.finish() });
  }

  private finish(): void {
    // Must precede playNext, which would otherwise return at once and leave the queue standing.
    this.isPlaying = false;
    if (this.waiting.length) this.playNext();
    else this.removeSelf();
  }

  private dropSkeleton(): void {
    timers.clear(this, this.showLevels);
    this.skeleton?.offOwner(this);
    this.skeleton?.removeSelf();
    this.skeleton = null;
  }

  override destroy(destroyChildren = true): void {
    // Clears timer and listeners first, so that showLevels cannot run on a destroyed view.
    this.dropSkeleton();
    super.destroy(destroyChildren);
  }
}
