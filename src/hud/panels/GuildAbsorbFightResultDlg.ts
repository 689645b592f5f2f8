import { type ImageBase, NodeEvent } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';

/** How the fight of two guilds for one another's members has ended. A tap anywhere closes it. */
export class GuildAbsorbFightResultDlg extends BaseDialog {
  declare imgResult: ImageBase;
  declare imgDesc: ImageBase;

  constructor(
    private readonly ownGuildId: number,
    private readonly winnerId: number,
  ) {
    super();
  }

  protected override onCreate(): void {
    const hasWon = this.ownGuildId === this.winnerId;
    this.imgResult.skin = hasWon ? 'fight/img_shengli.png' : 'fight/img_shibai.png';
    this.imgDesc.skin = hasWon ? 'fight/img_hanghuixinx2.png' : 'fight/img_hanghuixinxi.png';
    this.on(NodeEvent.CLICK, this, () => this.close());
  }
}
