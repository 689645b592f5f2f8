/*
 * Checks the stick without a battle: the role is three mock functions and the pointer events are
 * bare objects. Presses go straight to startAt, while moves and releases are sent through the
 * stage, where the stick listens. The angle helpers are tested on their own, then whole gestures
 * with one and two fingers.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Box, ImageBase, NodeEvent, type PointerInput, stage } from '#engine';
import { angleTo, directionOf, Joystick } from './Joystick';

const [thumb, other] = [1, 2];
const [up, right, down] = [0, 2, 4];
const role = { startUseControl: vi.fn(), changeDirByControl: vi.fn(), stopUseControl: vi.fn() };
const finger = (pointerId: number, stageX: number, stageY: number) =>
  ({ pointerId, stageX, stageY }) as PointerInput;
const move = (id: number, x: number, y: number) => stage.event(NodeEvent.MOVE, finger(id, x, y));
const lift = (id: number) => stage.event(NodeEvent.UP, finger(id, 0, 0));

let stick: Joystick;
let boxContorl: Box;
beforeEach(() => {
  vi.clearAllMocks();
  // The earlier stick is not destroyed, so its listeners must leave the stage or it would answer
  // too.
  stage.offAll();
  boxContorl = new Box();
  boxContorl.size(200, 200);
  // An odd home position, to tell a return home from a reset to 0.
  boxContorl.x = 7;
  const [imgControlOuter, imgControlInside, imgControlArrow] = [200, 90, 40].map((size) =>
    new ImageBase().size(size, size),
  ) as [ImageBase, ImageBase, ImageBase];
  stick = new Joystick({ boxContorl, imgControlOuter, imgControlInside, imgControlArrow }, role);
});

it.each([
  [22.4, 0],
  [22.5, 1],
  [180, 4],
  [337.4, 7],
  [337.5, 0],
])('%s degrees lie in direction %s', (degrees, dir) => expect(directionOf(degrees)).toBe(dir));

// Stage y grows downward, so a negative dy points up.
it('counts degrees clockwise from straight up', () =>
  expect([angleTo(0, -9), angleTo(9, 0), angleTo(0, 9), angleTo(-9, 0)]).toEqual([0, 90, 180, 270]));

describe('a finger', () => {
  it('steers once it has left its place, and only then is its release no tap', () => {
    stick.startAt(finger(thumb, 300, 300));
    // 7² = 49 is still below the dead zone of 50; the 8² = 64 of the next move is beyond it.
    move(thumb, 307, 300);
    expect(role.startUseControl).not.toHaveBeenCalled();
    expect(stick.hasSteered(thumb)).toBe(false);
    move(thumb, 308, 300);
    move(thumb, 300, 340);
    expect(role.startUseControl).toHaveBeenCalledExactlyOnceWith(right);
    expect(role.changeDirByControl).toHaveBeenLastCalledWith(down);
    // Centred on the press: 300 − 200 / 2 = 200. After the release it is back at 7.
    expect([boxContorl.visible, boxContorl.x]).toEqual([true, 200]);
    lift(thumb);
    expect(role.stopUseControl).toHaveBeenCalledOnce();
    expect([boxContorl.visible, boxContorl.x, stick.hasSteered(thumb)]).toEqual([false, 7, true]);
    // A new press by the same finger wipes the memory of its drag, so its next tap counts.
    stick.startAt(finger(thumb, 300, 300));
    expect(stick.hasSteered(thumb)).toBe(false);
  });

  it('is not disturbed by another one', () => {
    stick.startAt(finger(thumb, 300, 300));
    move(thumb, 300, 200);
    // Refused, because the thumb holds the stick; the second finger's moves and release then match
    // no id.
    stick.startAt(finger(other, 50, 50));
    move(other, 90, 50);
    lift(other);
    expect(role.startUseControl).toHaveBeenCalledExactlyOnceWith(up);
    expect(role.changeDirByControl).not.toHaveBeenCalled();
    expect(role.stopUseControl).not.toHaveBeenCalled();
    expect(boxContorl.visible).toBe(true);
  });

  it('that is still down when steering ends leaves the stick free for the next', () => {
    stick.startAt(finger(thumb, 300, 300));
    move(thumb, 300, 200);
    // Ends the steering at once, so the thumb's later move and release change nothing. The press
    // made while disabled is refused as well, and the other finger has to press again. That makes
    // two starts and a single stop.
    stick.enabled = false;
    expect(role.stopUseControl).toHaveBeenCalledOnce();
    move(thumb, 300, 100);
    stick.startAt(finger(other, 300, 300));
    stick.enabled = true;
    stick.startAt(finger(other, 300, 300));
    move(other, 300, 200);
    lift(thumb);
    expect(role.startUseControl).toHaveBeenCalledTimes(2);
    expect(role.stopUseControl).toHaveBeenCalledOnce();
  });
});
