/*
 * Holds what the ring and the strip share: showing how far the steps are done, marking the
 * selected one and reporting taps. A tap does not select directly; it sends the position as an
 * event, which both rows receive, so they stay in agreement.
 */
import type { PointerInput, UIComponent } from '#engine';
import { View } from '../../base/View';
import { eventBus, GameEvent } from '../../shell/eventBus';
import type { HierarchyBaguaView } from './HierarchyBaguaView';
import type { RealmPlace } from './place';

/** Shows the steps of a level; a tap on one tells everybody which it was. */
export abstract class RealmSteps extends View {
  override _modelEvents = [GameEvent.HIERARCHY_STATE_CLICK];

  protected abstract readonly steps: readonly HierarchyBaguaView[];

  updateView({ curPos }: RealmPlace): void {
    this.steps.forEach((step, index) => {
      // With curPos 3, steps 1 to 3 are done, step 4 is the next and the rest are open.
      step.updateView(index >= curPos, index === curPos);
    });
  }

  onHierarchyStateClick(position: number): void {
    this.steps.forEach((step, index) => {
      step.setSelected(index + 1 === position);
    });
  }

  protected onStateViewClick({ currentTarget }: PointerInput): void {
    const index = this.steps.indexOf(currentTarget as HierarchyBaguaView);
    if (index >= 0) eventBus.event(GameEvent.HIERARCHY_STATE_CLICK, index + 1);
  }

  /** Components "stateView1", "stateView2" … */
  protected getParts<Part extends UIComponent>(name: string, count: number): Part[] {
    return Array.from({ length: count }, (_, index) => this.getPart(`${name}${index + 1}`));
  }
}
