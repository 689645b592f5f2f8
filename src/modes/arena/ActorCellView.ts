/*
 * Fills one cell of the ladder column with a player's place, name, combat value and figure.
 * ArenaView makes a new cell for each entry, calls showEntry once and wires the button itself, so
 * nothing here decides whether a fight is possible.
 */
import type { ImageBase, Label } from '#engine';
import type { pb } from '#pb';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import { screenMotion } from '../../items/figure/dress';
import { visibleParts } from '../../items/figure/WgtAvatarView';
import type { AvatarView } from '../../scene/actor/AvatarView';
import { formatBigNumber } from '../../shell/text/numberTexts';

const medals = ['arena/img_diyim.png', 'arena/img_dierming.png', 'arena/img_disanm.png'];
const colors = { own: '#ffcf30', other: '#ffffff' } as const;

/** Somebody on the ladder. */
export class ActorCellView extends CellView {
  declare boxAvatar: AvatarView;
  declare viewCombat: Label;
  declare imgRank: ImageBase;
  declare imgOtherRank: ImageBase;
  declare lblRank: Label;
  declare labTitle: Label;
  declare btn: Button;

  showEntry({ myRank, name, guildName, combat, gender, display }: pb.ChampionUserInfo, isOwn: boolean): void {
    // myRank counts from 0, so 0 to 2 find a medal and 3 gives undefined, which shows the number
    // "4" instead.
    const medal = medals[myRank];
    this.imgRank.visible = medal !== undefined;
    this.imgOtherRank.visible = this.lblRank.visible = medal === undefined;
    if (medal) this.imgRank.skin = medal;
    this.lblRank.text = String(myRank + 1);
    this.labTitle.text = guildName ? `${guildName}\n${name}` : name;
    this.labTitle.color = isOwn ? colors.own : colors.other;
    this.viewCombat.text = formatBigNumber(Number(combat));
    // Without display data the figure is left as it is.
    if (display) this.boxAvatar.show(...visibleParts(display, gender), 1, 0, screenMotion);
  }
}
