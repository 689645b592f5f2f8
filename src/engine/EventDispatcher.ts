import { reportError } from './errors';

/** Any function; events and timers hand over their arguments unchecked. */
export type Method = (...args: never[]) => unknown;

interface Listener {
  owner: unknown;
  method: Method;
  once: boolean;
  removed: boolean;
}

type ListenerTable = Map<string, Listener[]>;

export class EventDispatcher {
  private listeners: ListenerTable | null = null;
  /** What the engine itself listens to; the game cannot remove it. */
  private hooks: ListenerTable | null = null;

  /** The same (type, owner, method) is registered once. Listeners run in the order added. */
  on(type: string, owner: unknown, method: Method): this {
    return this.listen(type, owner, method, false);
  }

  once(type: string, owner: unknown, method: Method): this {
    return this.listen(type, owner, method, true);
  }

  off(type: string, owner: unknown, method: Method): this {
    if (remove(this.listeners, type, owner, method)) this.listenersChanged(type);
    return this;
  }

  /** Removes every listener, or those of one type. The engine's own hooks are not listeners and stay. */
  offAll(type?: string): this {
    if (!this.listeners) return this;
    const types = type === undefined ? [...this.listeners.keys()] : [type];
    for (const each of types) {
      for (const listener of this.listeners.get(each) ?? []) listener.removed = true;
      if (this.listeners.delete(each)) this.listenersChanged(each);
    }
    return this;
  }

  /** Removes all that one owner listens to. */
  offOwner(owner: unknown): this {
    if (!this.listeners) return this;
    for (const [type, list] of this.listeners) {
      const kept = list.filter((listener) => listener.owner !== owner || !(listener.removed = true));
      if (kept.length === list.length) continue;
      if (kept.length) this.listeners.set(type, kept);
      else this.listeners.delete(type);
      this.listenersChanged(type);
    }
    return this;
  }

  /** Like `on`, but out of the game's reach: `offAll` and `hasListener` know nothing of it. Hooks run first. */
  hook(type: string, owner: unknown, method: Method): this {
    this.hooks ??= new Map();
    if (add(this.hooks, type, owner, method, false)) this.listenersChanged(type);
    return this;
  }

  unhook(type: string, owner: unknown, method: Method): this {
    if (remove(this.hooks, type, owner, method)) this.listenersChanged(type);
    return this;
  }

  /**
   * Raises an event; a list payload reaches listeners as separate arguments, no payload as none.
   * Answers whether anybody listened. A listener that throws is reported and stops no other.
   */
  event(type: string, data?: unknown): boolean {
    this.runHooks(type, data);
    const listeners = this.listeners?.get(type);
    if (!listeners) return false;
    this.raise(listeners, type, data);
    return true;
  }

  /** Tells only the engine's own hooks. */
  runHooks(type: string, data?: unknown): void {
    const hooks = this.hooks?.get(type);
    if (hooks) this.raise(hooks, type, data);
  }

  hasListener(type: string): boolean {
    return this.listeners?.has(type) ?? false;
  }

  /** Somebody began or ceased to listen to `type`. */
  protected listenersChanged(_type: string): void {}

  /** Listeners or hooks. */
  protected isHeard(type: string): boolean {
    return this.hasListener(type) || (this.hooks?.has(type) ?? false);
  }

  private listen(type: string, owner: unknown, method: Method, once: boolean): this {
    this.listeners ??= new Map();
    if (add(this.listeners, type, owner, method, once)) this.listenersChanged(type);
    return this;
  }

  /** Lists are replaced, never changed, when something is removed; so `length` taken once is safe. */
  private raise(list: Listener[], type: string, data: unknown): void {
    for (let index = 0, count = list.length; index < count; index++) {
      const listener = list[index]!;
      if (listener.removed) continue;
      if (listener.once) this.off(type, listener.owner, listener.method);
      try {
        call(listener.method, listener.owner, data);
      } catch (error) {
        reportError(error);
      }
    }
  }
}

/** A list is spread into arguments, nothing is no argument. */
export function call(method: Method, owner: unknown, data: unknown): unknown {
  const run = method as (...args: unknown[]) => unknown;
  if (data === undefined) return run.call(owner);
  return Array.isArray(data) ? run.apply(owner, data) : run.call(owner, data);
}

/** Answers whether the type had nobody before. */
function add(table: ListenerTable, type: string, owner: unknown, method: Method, once: boolean): boolean {
  const list = table.get(type);
  if (!list) {
    table.set(type, [{ owner, method, once, removed: false }]);
    return true;
  }
  const known = list.find((listener) => listener.method === method && listener.owner === owner);
  if (known) known.once = once;
  else list.push({ owner, method, once, removed: false });
  return false;
}

/** Answers whether the type has nobody left now. */
function remove(table: ListenerTable | null, type: string, owner: unknown, method: Method): boolean {
  const list = table?.get(type);
  const found = list?.find((listener) => listener.method === method && listener.owner === owner);
  if (!table || !list || !found) return false;
  found.removed = true;
  if (list.length === 1) return table.delete(type);
  table.set(
    type,
    list.filter((listener) => listener !== found),
  );
  return false;
}
