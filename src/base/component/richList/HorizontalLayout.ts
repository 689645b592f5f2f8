import { LinearLayoutBase } from './LinearLayoutBase';

/** Items side by side. */
export class HorizontalLayout extends LinearLayoutBase {
  protected get isColumn(): boolean {
    return false;
  }
}
