import { LazyCondition } from './LazyCondition';

/** Met up to the needed value, not from it on. */
export class ReverseCondition extends LazyCondition {
  override check(needed: number): boolean {
    return this.getValue() <= needed;
  }
}
