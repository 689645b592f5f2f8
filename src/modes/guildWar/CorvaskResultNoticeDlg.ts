/*
 * Announces the guild and the player who now hold the castle, both handed to the constructor.
 */
import { type Label, NodeEvent } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';

/** The castle has a new lord. A tap anywhere closes it. */
export class CorvaskResultNoticeDlg extends BaseDialog {
  declare lblGuildName: Label;
  declare lblPlayerName: Label;

  constructor(
    private readonly guildName = '',
    private readonly playerName = '',
  ) {
    super();
  }

  protected override onCreate(): void {
    // An empty name is skipped, which leaves the label as the layout made it.
    if (this.guildName) this.lblGuildName.text = this.guildName;
    if (this.playerName) this.lblPlayerName.text = this.playerName;
    this.on(NodeEvent.CLICK, this, () => this.close());
  }
}
