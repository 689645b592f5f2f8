import type { Method } from '../EventDispatcher';
import { reportError } from '../errors';
import { type KeyedCall, KeyedCalls, runCall } from './KeyedCalls';

/** Calls that schedule calls run in the same pass, this deep; what goes on longer never ends by itself. */
const maxRounds = 100;

const pending = new KeyedCalls<KeyedCall>();
let queue: KeyedCall[] = [];
const spare: KeyedCall[] = [];
let running = false;

/** Runs once before the next drawing; equal (owner, method) pairs merge, the latest arguments count. */
export function callLater(owner: object, method: Method, args?: unknown[]): void {
  const known = pending.find(owner, method);
  if (known) {
    known.args = args;
    return;
  }
  const call = spare.pop() ?? { owner, method, args, active: false, sibling: null };
  call.owner = owner;
  call.method = method;
  call.args = args;
  pending.add(call);
  queue.push(call);
}

/** Runs a pending deferred call now and unschedules it. */
export function runCallLater(owner: object, method: Method): void {
  const call = pending.find(owner, method);
  if (!call) return;
  pending.remove(call);
  runCall(owner, method, call.args);
}

export function clearCallLater(owner: object, method?: Method): void {
  if (!method) {
    pending.removeOwner(owner);
    return;
  }
  const call = pending.find(owner, method);
  if (call) pending.remove(call);
}

/** The frame loop's pass: everything pending, and what that schedules. */
export function runCallLaters(): void {
  if (running) return;
  running = true;
  let index = 0;
  for (let round = 0; index < queue.length; round++) {
    if (round === maxRounds) {
      reportError(new Error(`Deferred calls go on scheduling each other: ${queue[index]!.method.name}`));
      break;
    }
    for (const end = queue.length; index < end; index++) {
      const call = queue[index]!;
      if (call.active) {
        pending.remove(call);
        runCall(call.owner, call.method, call.args);
      }
      release(call);
    }
  }
  if (index === queue.length) queue.length = 0;
  else queue = queue.slice(index);
  running = false;
}

const nobody = {};
const nothing = (): void => {};

/** Spare records must not keep their last owner alive. */
function release(call: KeyedCall): void {
  call.owner = nobody;
  call.method = nothing;
  call.args = undefined;
  call.sibling = null;
  spare.push(call);
}
