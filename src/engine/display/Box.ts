import { UIComponent } from './UIComponent';

/** A component that only holds others. */
export class Box extends UIComponent {
  override get componentType(): string {
    return 'Box';
  }
}
