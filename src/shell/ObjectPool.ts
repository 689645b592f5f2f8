/** What pooled objects may offer: `reset` runs when they come back, `destroy` when the pool is given up. */
export interface Poolable {
  reset?(): void;
  destroy?(): void;
  readonly destroyed?: boolean;
}

type PoolClass<T> = new () => T;

/** Keeps objects that are made and dropped often. */
export class ObjectPool<T extends object = object> {
  /** The shared pools; every class has its own, derived ones too. */
  static readonly poolMap = new Map<unknown, ObjectPool>();

  static get<T extends object>(type: PoolClass<T>): T {
    return ObjectPool.poolOf(type).get();
  }

  static put(object: object | null | undefined): void {
    if (object) ObjectPool.poolOf(object.constructor as PoolClass<object>).put(object);
  }

  static dispose(type: PoolClass<object>): void {
    ObjectPool.poolMap.get(type)?.dispose();
    ObjectPool.poolMap.delete(type);
  }

  /** A pool that its owner keeps for himself. */
  static create<T extends object>(type: PoolClass<T>): ObjectPool<T> {
    return new ObjectPool(type);
  }

  private static poolOf<T extends object>(type: PoolClass<T>): ObjectPool<T> {
    let pool = ObjectPool.poolMap.get(type);
    if (!pool) ObjectPool.poolMap.set(type, (pool = new ObjectPool<object>(type)));
    return pool as unknown as ObjectPool<T>;
  }

  /** Free objects, oldest first. */
  private readonly items = new Set<T & Poolable>();

  constructor(private readonly clazz: PoolClass<T>) {}

  get(): T {
    for (const item of this.items) {
      this.items.delete(item);
      // A display object may have been destroyed with its parent while it lay here.
      if (!item.destroyed) return item;
    }
    return new this.clazz();
  }

  put(object: (T & Poolable) | null | undefined): void {
    if (!object) return;
    object.reset?.();
    this.items.add(object);
  }

  dispose(): void {
    for (const item of this.items) item.destroy?.();
    this.items.clear();
  }
}
