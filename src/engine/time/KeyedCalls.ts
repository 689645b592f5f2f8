/*
 * Indexes scheduled calls by owner through a map to the head of a chain, linked through the
 * records themselves, and runs a call so that its error is reported and goes no further. Timers
 * and deferred calls each keep a separate list for the order of running; a removed record stays
 * there with `active` false and is skipped.
 */
import type { Method } from '../EventDispatcher';
import { reportError } from '../errors';

export interface KeyedCall {
  owner: object;
  method: Method;
  args: unknown[] | undefined;
  active: boolean;
  /** Next call of the same owner. */
  sibling: KeyedCall | null;
}

/** Finds calls by owner and method, and all of an owner; allocates nothing of its own for each call. */
export class KeyedCalls<T extends KeyedCall> {
  private readonly firstOfOwner = new Map<object, KeyedCall>();

  find(owner: object, method: Method): T | null {
    let call = this.firstOfOwner.get(owner) ?? null;
    while (call && call.method !== method) call = call.sibling;
    return call as T | null;
  }

  /**
   * Does not look for a duplicate: callers find or clear the pair first.
   */
  add(call: T): void {
    call.active = true;
    call.sibling = this.firstOfOwner.get(call.owner) ?? null;
    this.firstOfOwner.set(call.owner, call);
  }

  remove(call: T): void {
    if (!call.active) return;
    call.active = false;
    const first = this.firstOfOwner.get(call.owner);
    if (first === call) {
      if (call.sibling) this.firstOfOwner.set(call.owner, call.sibling);
      else this.firstOfOwner.delete(call.owner);
      return;
    }
    // The chain is linked one way, so the record before this one has to be searched.
    let before = first;
    while (before && before.sibling !== call) before = before.sibling ?? undefined;
    if (before) before.sibling = call.sibling;
  }

  removeOwner(owner: object): void {
    let call = this.firstOfOwner.get(owner) ?? null;
    if (!call) return;
    this.firstOfOwner.delete(owner);
    for (; call; call = call.sibling) call.active = false;
  }
}

export function runCall(owner: object, method: Method, args: unknown[] | undefined): void {
  try {
    if (args) (method as (...args: unknown[]) => unknown).apply(owner, args);
    else (method as () => unknown).call(owner);
  } catch (error) {
    reportError(error);
  }
}
