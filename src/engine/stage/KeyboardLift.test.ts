/*
 * Plays a keyboard's coming and going against a KeyboardLift by reporting page sizes by hand. Real
 * elements with fixed places give it boxes to measure, and fake timers skip the wait after typing.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { KeyboardLift } from './KeyboardLift';

afterEach(() => {
  document.body.replaceChildren();
  vi.useRealTimers();
});

const place = <Type extends HTMLElement>(element: Type, top: number, height: number): Type => {
  element.style.cssText = `position:fixed;left:0;top:${top}px;width:300px;height:${height}px;box-sizing:border-box`;
  document.body.append(element);
  return element;
};

it('keeps the size of the game under a keyboard, and the field in sight', () => {
  vi.useFakeTimers();
  const canvas = place(document.createElement('canvas'), 0, 600);
  const field = place(document.createElement('input'), 500, 40);
  const fitPage = vi.fn();
  const lift = new KeyboardLift(canvas, fitPage);
  const top = () => canvas.getBoundingClientRect().top;

  expect(lift.holds(300, 400)).toBe(false); // somebody made the window lower
  lift.typeIn(field);
  // The field's bottom at 540 and the margin of 24 exceed 400 by 164, so the canvas goes to -164.
  // The field stays put here, so measuring again on the second report would push the canvas
  // further.
  for (const report of ['resize', 'observer']) {
    expect(lift.holds(300, 400), report).toBe(true);
    expect(top(), report).toBe(400 - 540 - 24);
  }
  lift.typeIn(place(document.createElement('input'), top() + 100, 40));
  expect(top()).toBe(0);
  expect(lift.holds(600, 300)).toBe(false); // the device was turned
  expect(top()).toBe(0);

  lift.holds(300, 400);
  lift.endTyping();
  vi.runAllTimers();
  expect(fitPage).toHaveBeenCalledOnce(); // it was no keyboard
  expect(lift.holds(300, 400)).toBe(false);
});
