/*
 * Fills one row of a ranking, either in the list or as the player's own place. The caller passes
 * the score as finished text, since its source depends on the ranking; the type only picks the
 * icon. Each call sets the visibility of the optional parts anew, as a cell may have shown another
 * row before.
 */
import type { ImageBase, Label } from '#engine';
import type { pb } from '#pb';
import { CellView } from '../../base/component/CellView';
import { gameGlobal } from '../../shell/gameGlobal';
import { truncateByWidth } from '../../shell/text/names';
import { RankListType } from './RankListType';

/**
 * By ranking type; the podium in `RankView` uses the same icons.
 */
export const typeIcons: Readonly<Record<number, string>> = {
  [RankListType.COMBAT]: 'rank/img_zhanlli.png',
  [RankListType.LEVEL]: 'rank/img_dengji.png',
};
const nameWidth = 16;
const medals = 3;
/** Where "VIP" and its level stand on the portrait; from level 10 on they need more room. */
const vipPlaces = { short: [20, 53], long: [14, 47] } as const;

/**
 * Only what a row needs, so that the player's own data can be put into this form too.
 */
type Row = Pick<pb.RankUser, 'rank' | 'id' | 'name' | 'guildName' | 'avatar' | 'vipLevel'>;

export class RankCellView extends CellView {
  declare imgRank: ImageBase;
  declare lblRank: Label;
  declare imgIcon: ImageBase;
  declare imgVip: ImageBase;
  declare lblVip: Label;
  declare lblName: Label;
  declare lblGuild: Label;
  declare imgType: ImageBase;
  declare lblScore: Label;
  declare imgWatch: ImageBase;

  showRow({ rank, id, name, guildName, avatar, vipLevel }: Row, type: number, score: string): void {
    // `rank` counts from 0: 2 is place 3 and gets a medal picture, 3 is place 4 and gets the
    // number as text.
    const place = rank + 1;
    this.imgRank.visible = place <= medals;
    if (place <= medals) this.imgRank.skin = `fightDlg/img_${place}.png`;
    this.lblRank.text = place <= medals ? '' : String(place);
    this.imgIcon.skin = avatar;
    this.showVip(vipLevel);
    this.lblName.text = truncateByWidth(name, nameWidth);
    this.lblGuild.text = guildName;
    this.imgType.skin = typeIcons[type]!;
    this.lblScore.text = score;
    // There are no details to open for the player himself.
    this.imgWatch.visible = id !== gameGlobal.manager.player.me.userId;
  }

  private showVip(level: number): void {
    const { imgVip, lblVip } = this;
    imgVip.visible = lblVip.visible = level > 0;
    lblVip.text = String(level);
    // Level 9 takes the positions 20 and 53, level 10 the positions 14 and 47.
    [imgVip.x, lblVip.x] = level < 10 ? vipPlaces.short : vipPlaces.long;
  }
}
