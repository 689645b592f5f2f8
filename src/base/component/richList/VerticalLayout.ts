import { LinearLayoutBase } from './LinearLayoutBase';

/** Items one below the other. */
export class VerticalLayout extends LinearLayoutBase {
  protected get isColumn(): boolean {
    return true;
  }
}
