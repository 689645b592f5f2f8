import { View } from '../../base/View';

/** Views that no screen of the client opens; other features and the server's tables know their names. */

export class FightBuffView extends View {
  setBuffUI(): void {}
}
export class GuildFightTargetCellView extends View {
  setData(): void {}
}
export class KillInfoShowView extends View {}
