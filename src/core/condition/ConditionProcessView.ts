/*
 * Shows a requirement's description beside its progress, coloured by whether it is met. Progress
 * and colour are set at once from the shared evaluator, while the description arrives later and is
 * dropped if the view has moved on.
 */
import type { Label } from '#engine';
import { View } from '../../base/View';
import { ConditionEval, type Requirement } from './ConditionEval';

/** One line: a condition, and how far the player has come. */
export class ConditionProcessView extends View {
  /**
   * `declare` gives the type alone; a real field could reset a label that the base constructor has
   * already set.
   */
  declare lblDec: Label;
  declare lblProcess: Label;

  private _comleteColor = '#00ff18';
  private _nocomleteColor = '#ff0000';
  private completed = false;
  private requirement: Requirement | null = null;

  set labelColor(color: string) {
    this.lblDec.color = color;
  }
  get comleteColor(): string {
    return this._comleteColor;
  }
  set comleteColor(color: string) {
    this._comleteColor = color;
    // The colours are read when the deferred call runs, so it also respects a requirement set in
    // the meantime.
    this.callLater(this.updateColor);
  }
  get nocomleteColor(): string {
    return this._nocomleteColor;
  }
  set nocomleteColor(color: string) {
    this._nocomleteColor = color;
    this.callLater(this.updateColor);
  }

  /** A given value takes the place of the condition's own. */
  setCondition(requirement: Requirement, currentValue?: number): void {
    this.requirement = requirement;
    const evaluator = ConditionEval.create();
    evaluator.parser(requirement);
    // Written into the manager's own condition before anything is read, so completion and progress
    // both follow from it.
    if (currentValue !== undefined) evaluator.condition?.setValue(currentValue);
    evaluator.getConditionDesc().then(
      (desc) => {
        // A slow text for an earlier requirement must not replace the newer one.
        if (!this.destroyed && this.requirement === requirement) this.lblDec.text = desc;
      },
      () => {}, // the request has told the player; the progress alone is still right
    );
    // Read before any wait, as the next user of the evaluator replaces its requirement.
    this.completed = evaluator.isCompleted();
    this.lblProcess.text = `(${evaluator.currentValue}/${evaluator.targetValue})`;
    this.updateColor();
  }

  reset(): void {
    // Makes a description still on its way fail the comparison, so it can't refill the cleared
    // label.
    this.requirement = null;
    this.lblDec.text = '';
  }

  private updateColor(): void {
    this.lblProcess.color = this.completed ? this._comleteColor : this._nocomleteColor;
  }
}
