/*
 * Follows one bubble through being shown, pushed aside and shown again, and checks that its
 * reading time starts afresh. The room does nothing here, so the test calls `settle` itself.
 */
import { expect, it } from 'vitest';
import { runtimeClasses, stage } from '#engine';
import { pass } from '../../base/testing';
import { installUi } from '../../shell/ui';
import type { HomeDlg } from '../HomeDlg';
import { HintBubble } from './HintBubble';
import { HomeHint } from './HomeHint';

it('stays for as long as it takes to read, however long another one has stood before it', async () => {
  runtimeClasses.set('SaleHint', HintBubble);
  installUi({ room: { invite() {}, leave() {} } } as never);
  const rule = { view: 'SaleHint', offset: { x: 0, y: 0 }, nextAfterMs: () => 0 };
  const hint = new HomeHint(rule, stage as unknown as HomeDlg, new HintBubble() as never, () => {});
  // The bubble is made only after 3000 ms.
  await pass(3100);
  const bubble = stage.getChildAt(stage.numChildren - 1)!;
  const place = { x: 0, y: 0, width: 9, height: 9 };
  hint.settle(place);
  // Losing its place stops the 10 000 ms clock, so the next 9000 ms do not count.
  hint.settle(null);
  await pass(9000);
  hint.settle(place);
  await pass(9000);
  expect(bubble.destroyed).toBe(false);
  // 9000 + 1100 ms since it came back is past the limit.
  await pass(1100);
  expect(bubble.destroyed).toBe(true);
  runtimeClasses.delete('SaleHint');
});
