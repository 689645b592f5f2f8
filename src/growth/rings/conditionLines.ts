import type { Data } from '#data';
import { Label, type LayoutBox } from '#engine';
import { ConditionProcessView } from '../../core/condition/ConditionProcessView';
import type { Progress } from './RingManager';

interface Options {
  /** One of them is enough. */
  isAny?: boolean;
  progress?: Progress;
}

/** Fills a box with one line for each condition, and how far the player has come. */
export function showConditions(
  box: LayoutBox,
  conditions: readonly Data.Condition[],
  { isAny = false, progress }: Options = {},
): void {
  for (const child of [...box.children]) child.destroy();
  conditions.forEach((condition, index) => {
    if (isAny && index > 0)
      box.addChild(
        Object.assign(new Label('或'), { fontSize: 24, color: '#ffffff', width: box.width, align: 'center' }),
      );
    const line = new ConditionProcessView();
    line.x = (box.width - line.width) / 2;
    line.setCondition(condition, progress?.get(condition.key));
    box.addChild(line);
  });
}
