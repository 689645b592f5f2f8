/*
 * Shows the first eight steps of the level as a ring with a progress sweep. updateView remembers
 * the steps done and marks the next one, but the sweep moves only when the owner calls
 * playCirclyProcessAni or, after a step, playLvlUpAni. Both use the position last given to
 * updateView, so that has to come first.
 */
import { openTypeKey } from '#data';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import { SweepMask } from '../../base/component/SweepMask';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import { GameEvent } from '../../shell/eventBus';
import type { HierarchyBaguaView } from './HierarchyBaguaView';
import { maxSteps } from './ladder';
import type { RealmPlace } from './place';
import { RealmSteps } from './RealmSteps';

const radius = 187;
/** Something is always seen of the ring. */
const leastShare = 0.02;
const emptyMs = 500;
const stepMs = 50;
const startMs = 199;
const afterStepMs = 500;

/** The eight trigrams around the sign of the realm. */
export class HierarchyMiddleStateView extends RealmSteps {
  override _modelEvents = [GameEvent.HIERARCHY_STATE_CLICK];

  declare viewCombat: CommonCombatView;
  declare aniProgress: AniView;
  declare aniSelect: AniView;
  declare aniStep: AniView;

  private readonly sweep = new SweepMask();
  private position = 0;

  protected override onCreate(): void {
    this.viewCombat.followModule(openTypeKey.jingjie);
    this.sweep.bindTarget(this.aniProgress, radius, radius, radius);
  }

  override updateView(place: RealmPlace): void {
    super.updateView(place);
    this.position = place.curPos;
    this.markSelected(place.curPos + 1);
  }

  playCirclyProcessAni(delayMs = 0): void {
    const share = Math.min(1, this.position / maxSteps);
    // A change of three eighths takes 3 × 50 + 199 = 349 ms; going back to nothing takes a fixed
    // 500.
    const ms = share ? Math.abs(share - this.sweep.percent) * maxSteps * stepMs + startMs : emptyMs;
    this.sweep.tweenValue(Math.max(leastShare, share), ms, undefined, delayMs);
  }

  playLvlUpAni(position: number): void {
    // Position 0, at the start of a level, finds no step: no burst, and the sweep runs back
    // without waiting.
    const step = this.steps[position - 1];
    if (step) {
      center(this.aniStep, step);
      void playOnce(this.aniStep);
    }
    this.playCirclyProcessAni(step ? afterStepMs : 0);
  }

  override onHierarchyStateClick(position: number): void {
    super.onHierarchyStateClick(position);
    this.markSelected(position);
  }

  override destroy(destroyChildren?: boolean): void {
    this.sweep.dispose();
    super.destroy(destroyChildren);
  }

  protected get steps(): HierarchyBaguaView[] {
    return this.getParts('stateView', maxSteps);
  }

  private markSelected(position: number): void {
    // Position 9 is not in the ring, so the mark disappears.
    const step = this.steps[position - 1];
    this.aniSelect.visible = Boolean(step);
    if (step) center(this.aniSelect, step);
  }
}

/**
 * The clips are anchored at their middle in the layout, so they are set on the middle of the step
 * and not on its corner.
 */
function center(clip: AniView, step: HierarchyBaguaView): void {
  clip.x = step.x + step.width / 2;
  clip.y = step.y + step.height / 2;
}
