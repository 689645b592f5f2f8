import { ActiveBuff } from './ActiveBuff';

/** Ends only by order of the server, whatever time its row names. */
export class StaticBuff extends ActiveBuff {
  override update(): void {}
}
