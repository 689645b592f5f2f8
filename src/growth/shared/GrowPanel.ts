import type { Data } from '#data';
import { type Label, NodeEvent, type PointerInput } from '#engine';
import type { Button } from '../../base/component/Button';
import { View } from '../../base/View';
import { checkCostsEnough, checkItemEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { queueMessage } from '../../shell/messages';
import type { CostRow } from './CostRow';

/** The next step of something that grows. */
export interface Step {
  /** Of the button: "激活", "升星", "升级" … */
  label: string;
  costs?: readonly Data.ItemInfo[];
  /** What has to come first, "需要达到50级"; it stands in place of the costs. */
  condition?: string;
  /** The costs are only told: nothing is paid at this tap. */
  isFree?: boolean;
  /** The red point, where it doesn't hang on the costs. */
  badge?: boolean;
  /** The button pales while something is missing; it still tells what. */
  isGrayWhenShort?: boolean;
  /** Runs at a tap once nothing is missing. What is shown and what is done can't differ. */
  take(): unknown;
  /** Helps the player to what is short, in place of a message. */
  lack?(missing: Data.ItemInfo): unknown;
}

/** Costs and the button of a step, or the mark that nothing is left to reach. */
export class GrowPanel extends View {
  override _modelEvents = [GameEvent.ITEM_CHANGED];

  declare viewCosts: CostRow;
  declare lblCondition: Label;
  declare btnGrow: Button;
  declare lblTop: Label;

  private step: Step | null = null;
  /** The present press has repeated its step. */
  private isHeld = false;

  /** Of costs that the player can pay. */
  set enoughColor(color: string) {
    this.viewCosts.enoughColor = color;
  }

  /** Holding the button down takes the step again and again. `stopRepeating` ends that. */
  repeatWhileHeld(intervalMs: number): void {
    const { btnGrow } = this;
    btnGrow.holdClick = true;
    btnGrow.intervalTime = intervalMs;
    btnGrow.minClickDuration = 0;
    btnGrow.on(NodeEvent.DOWN, this, () => {
      this.isHeld = false;
    });
  }
  stopRepeating(): void {
    this.btnGrow.closeHoldClick();
  }

  /** Null at the top. */
  show(step: Step | null): void {
    this.step = step;
    this.lblTop.visible = !step;
    this.btnGrow.visible = Boolean(step);
    this.lblCondition.text = step?.condition ?? '';
    this.viewCosts.show((!step?.condition && step?.costs) || []);
    if (step) this.btnGrow.label = step.label;
    this.onItemChanged();
  }

  /** While the rows of another choice are on their way: no old price, no live button. */
  clear(): void {
    this.step = null;
    this.lblTop.visible = this.btnGrow.visible = false;
    this.lblCondition.text = '';
    this.viewCosts.show([]);
  }

  /** Nothing is missing. */
  get isReady(): boolean {
    const { step } = this;
    if (step?.badge !== undefined) return step.badge;
    return Boolean(step && !step.condition && !step.isFree && checkCostsEnough(step.costs));
  }

  onItemChanged(): void {
    const { isReady } = this;
    this.btnGrow.badge = isReady;
    this.btnGrow.gray = Boolean(this.step?.isGrayWhenShort) && !isReady;
  }

  protected async onBtnGrowClick({ type }: PointerInput): Promise<void> {
    const { step } = this;
    const endsRepeating = this.isHeld && type === NodeEvent.CLICK;
    this.isHeld ||= type !== NodeEvent.CLICK;
    if (!step || endsRepeating) return;
    const { condition, costs = [], isFree, lack } = step;
    const missing = isFree ? undefined : costs.find(({ key, value }) => !checkItemEnough(key, value));
    if (condition) queueMessage(condition);
    else if (!missing) await step.take();
    else if (lack) lack(missing);
    else checkItemEnough(missing.key, missing.value, { tip: true, openStore: true });
  }
}
