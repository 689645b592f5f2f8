import { type ImageBase, NodeEvent } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';

const looks = {
  won: { title: 'fight/img_shengli.png', text: 'fight/img_hanghuixinx2.png' },
  lost: { title: 'fight/img_shibai.png', text: 'fight/img_hanghuixinxi.png' },
  draw: { title: 'fight/img_pingju.png', text: 'fight/img_hanghuipingju.png' },
} as const;

/** How the fight of two guilds for one another's members has ended. A tap anywhere closes it. */
export class GuildAbsorbFightResultDlg extends BaseDialog {
  declare imgResult: ImageBase;
  declare imgDesc: ImageBase;

  constructor(
    private readonly ownGuildId: number,
    /** 0 after a draw. */
    private readonly winnerId: number,
  ) {
    super();
  }

  protected override onCreate(): void {
    const { ownGuildId, winnerId } = this;
    const result = winnerId === 0 ? looks.draw : ownGuildId === winnerId ? looks.won : looks.lost;
    this.imgResult.skin = result.title;
    this.imgDesc.skin = result.text;
    this.on(NodeEvent.CLICK, this, () => this.close());
  }
}
