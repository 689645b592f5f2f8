/*
 * Draws the waves of a copy as a row of icons joined by bars. initProgress builds the row and
 * marks the waves that are done; each doNext finishes the current icon, fills the bar behind it
 * and then sets the next icon circling. Icons and bars share one index: bar i lies between icons i
 * and i + 1, so a row has one bar fewer than icons.
 */
import type { Data } from '#data';
import { type Box, type ImageBase, Tween, type UIComponent } from '#engine';
import type { AniView } from '../../base/component/AniView';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { AttackType } from '../../battle/actor/monster/AttackType';

const barWidth = 70;
/** Icons and bars overlap a little. */
const overlap = 4;
const finishMs = 300;
const fillMs = 200;

export type Wave = Pick<Data.Monster, 'attackType' | 'bossIcon'>;

/** One wave: its finish mark falls onto it, and a circle runs round the wave that fights. */
export class MissionMonsterIcon extends View {
  declare imgFinish: ImageBase;
  declare aniCircle: AniView;
  /**
   * The size from which the mark shrinks to 1; finish reads it, so a subclass need only override
   * the number.
   */
  protected readonly finishScale: number = 1.5;

  set isCurrent(on: boolean) {
    this.aniCircle.visible = on;
    if (on) this.aniCircle.play();
    else this.aniCircle.stop();
  }

  finish(): void {
    const { imgFinish, finishScale } = this;
    // Goes through the setter, which stops the animation as well as hiding the circle.
    this.isCurrent = false;
    imgFinish.visible = true;
    imgFinish.scaleX = imgFinish.scaleY = finishScale;
    Tween.to(imgFinish, { scaleX: 1, scaleY: 1 }, finishMs, { replace: true });
  }
}

export class MissionBossIcon extends MissionMonsterIcon {
  declare imgBoss: ImageBase;
  protected override readonly finishScale = 2;
}

/** Fills up on the way to the next wave. */
export class MissionProgressBar extends View {
  declare imgFill: ImageBase;
  private share = 0;

  get value(): number {
    return this.share;
  }
  set value(share: number) {
    this.share = share;
    this.imgFill.width = this.width * share;
  }

  fill(done: () => void): void {
    // Tweens value rather than the picture's width, so each step runs through the setter and share
    // stays in keeping with the fill.
    Tween.to<MissionProgressBar>(this, { value: 1 }, fillMs, { replace: true, complete: done });
  }
}

/** The waves of a copy in a row. */
export class MonsterProgressView extends View {
  declare boxWaves: Box;

  private readonly icons: MissionMonsterIcon[] = [];
  private readonly bars: MissionProgressBar[] = [];
  private current = 0;

  initProgress(current: number, waves: readonly Wave[]): void {
    // A second call builds the row afresh; old parts left in the arrays would shift the shared
    // index.
    for (const part of [...this.icons, ...this.bars]) part.destroy();
    this.icons.length = this.bars.length = 0;
    this.current = current;
    let x = 0;
    // Places a part and moves x on by its width less the overlap, except after the last. Two icons
    // 60 wide with a bar of 70 stand at 0 and 122, the bar at 56, and the row is 182 wide.
    const put = (part: UIComponent, isLast: boolean): void => {
      part.x = x;
      part.centerY = 0;
      x += part.width - (isLast ? 0 : overlap);
    };
    waves.forEach((wave, index) => {
      const isLast = index === waves.length - 1;
      // Bars lie under the icons.
      const bar = isLast ? null : this.boxWaves.addChildAt(new MissionProgressBar(), 0);
      const icon = this.boxWaves.addChild(createIcon(wave));
      // Whoever comes back to his copy sees what he has done.
      icon.imgFinish.visible = index < current;
      put(icon, isLast);
      this.icons.push(icon);
      if (!bar) return;
      // The width comes before the value, because the setter measures the fill by it.
      bar.width = barWidth;
      bar.value = index < current ? 1 : 0;
      put(bar, false);
      this.bars.push(bar);
    });
    this.width = this.boxWaves.width = x;
    // If current is past the last wave there is no icon, and none circles.
    const icon = this.icons[current];
    if (icon) icon.isCurrent = true;
  }

  doNext(): void {
    const { icons, bars, current } = this;
    icons[current]?.finish();
    // Looked up now, since current moves on below before the bar is full. After the last wave
    // there is neither a next icon nor a bar.
    const next = icons[current + 1];
    bars[current]?.fill(() => {
      if (next) next.isCurrent = true;
    });
    this.current++;
  }
}

function createIcon({ attackType, bossIcon }: Wave): MissionMonsterIcon {
  const icon = attackType === AttackType.WAVE_BOSS ? new MissionBossIcon() : new MissionMonsterIcon();
  icon.aniCircle.visible = false;
  if (icon instanceof MissionBossIcon) icon.imgBoss.skin = SkinPath.getPartnerIconSmallSkin(bossIcon);
  return icon;
}
