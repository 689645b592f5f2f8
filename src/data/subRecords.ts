import { amounts, number } from './columns';
import { createRowClass } from './RowObject';

/** Records that columns hold, as arrays in the file. */

/** An item or currency and its count. */
export const ItemInfo = createRowClass('ItemInfo', { key: number, value: number });
/** A condition id, the value needed, and amounts by sub-key. */
export const Condition = createRowClass('Condition', { key: number, value: number, subs: amounts });
/** A property and its amount; some columns keep other pairs in it. */
export const PropInfo = createRowClass('PropInfo', { key: number, value: number });
export const PropTypeInfo = createRowClass('PropTypeInfo', { key: number, value: number, type: number });
export const ProbItem = createRowClass('ProbItem', { id: number, count: number, prob: number });
export const ProbValue = createRowClass('ProbValue', { value: number, prob: number });
/** What is earned in each period of `wave` seconds. */
export const WaveItem = createRowClass('WaveItem', { wave: number, id: number, count: number });
/** A time of day on the server's clock. */
export const HmsTime = createRowClass('HmsTime', { hour: number, minute: number, second: number });
/** `rate` is in parts of 10,000. */
export const BuffEffectInfo = createRowClass('BuffEffectInfo', {
  id: number,
  rate: number,
  effectType: number,
  psvId: number,
});
