import type { Label } from '#engine';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { View } from '../View';

/** A name with the player's guild. */
export class NameTitle extends View {
  declare txtName: Label;
  declare lblGuild: Label;
  override _modelEvents = [GameEvent.SHOWGUILDANDNAME];

  /** The given name when `useName` is set, else the player's own. */
  showGuildAndName(useName: boolean, name: string): void {
    const { nickName, guildName } = gameGlobal.manager.player.me;
    this.txtName.text = useName ? name : nickName;
    this.lblGuild.text = guildName && `[${guildName}]`;
  }
}
