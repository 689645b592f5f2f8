/*
 * Checks that destroying a button also takes the listener of the `WalletAmount` on it off the
 * event bus.
 */
import { expect, it } from 'vitest';
import { Button } from '../base/component/Button';
import { eventBus, GameEvent } from '../shell/eventBus';
import { WalletAmount } from './WalletAmount';

it('hears of no money once its button has gone', () => {
  const button = new Button();
  const label = button.addChild(new WalletAmount());
  eventBus.event(GameEvent.REDPACKET_PLAY_ANI, [1, 3.5]);
  // No frame has run yet, so the count still stands at its start.
  expect([label.visible, label.text]).toEqual([true, '1.00']);
  button.destroy();
  expect(eventBus.hasListener(GameEvent.REDPACKET_PLAY_ANI)).toBe(false);
});
