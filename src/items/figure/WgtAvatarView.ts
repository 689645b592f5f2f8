/*
 * Shows a figure with its title, name, guild, rank and score, and works out which parts of a
 * server display are visible. The ways to show a figure all end in `show`, which hands the parts
 * to the avatar; `pose` and `showDisplay` just choose the arguments. Rank and score are set apart
 * from the figure, so a widget that is used again for somebody else needs `clear` to lose the
 * former texts.
 */
import type { Box, Label } from '#engine';
import type { pb } from '#pb';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import type { AvatarView } from '../../scene/actor/AvatarView';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { screenMotion } from './dress';

const noRank = -1;
const figureHeight = 150;

type Parts = [body: number, weapon: number, wing: number, shield: number];

/** A fashion hides the weapon, which would not suit it. */
export function visibleParts(display: pb.DisplayNtf, sex: number): Parts {
  const { clothDisplayId, weaponDisplayId, wingDisplayId, shieldDisplayId } = display;
  const fashion = gameGlobal.manager.fashion.getDisplayIdByFashionId(display.fashionId, sex);
  // With a fashion body of 5003 the result is [5003, 0, wing, shield]; at 0 or below, the worn
  // clothes and weapon show.
  const [body, weapon] = fashion > 0 ? [fashion, 0] : [clothDisplayId, weaponDisplayId];
  return [body, weapon, wingDisplayId, shieldDisplayId];
}

/** Another player's figure, with name, guild, rank and fighting power where they are given. */
export class WgtAvatarView extends View {
  declare boxAvatar: AvatarView;
  declare imgShadow: ImageView;
  declare aniTitle: AniView;
  declare lblName: Label;
  declare lblGuildName: Label;
  declare rankInfo: Box;
  declare rankText: ImageView;
  declare imgFightScore: ImageView;
  declare lblFightScore: Label;

  set type(type: number) {
    this.boxAvatar.type = type;
  }

  /** The title keeps its size and stays above the head. */
  set figureScale(scale: number) {
    for (const part of [this.boxAvatar, this.imgShadow]) part.scaleX = part.scaleY = scale;
    // At scale 0.8 the title moves down by 30 to follow the lower head; at scale 1 it is back at
    // 0.
    this.aniTitle.y = figureHeight * (1 - scale);
  }

  show(body: number, weapon = 0, wing = 0, shield = 0, job = 1, showType = 0, motion = 0): void {
    this.boxAvatar.visible = true;
    this.boxAvatar.show(body, weapon, wing, shield, job, showType, motion);
  }

  /** In the motion of figures that stand in a screen. */
  pose(body: number, weapon?: number, wing?: number, shield?: number): void {
    this.show(body, weapon, wing, shield, 1, 0, screenMotion);
  }

  showDisplay(
    display: pb.DisplayNtf | null | undefined,
    sex: number,
    { motion = 0, hasShield = true } = {},
  ): void {
    // Without a display every part is 0, and `sex` plays no role.
    const [body, weapon, wing, shield] = display ? visibleParts(display, sex) : [0, 0, 0, 0];
    this.show(body, weapon, wing, hasShield ? shield : 0, 1, 0, motion);
  }

  /** `rank` counts from 0. */
  setRankingText(visible: boolean, rank = noRank): void {
    this.rankInfo.visible = this.rankText.visible = visible;
    // Without a rank only the visibility changes, and the skins stay as they were.
    if (rank === noRank) return;
    // The text counts from 1 and the background from 0: rank 0 takes text 1 and background 0.
    this.rankText.skin = SkinPath.getRankingText(rank + 1);
    this.imgFightScore.skin = SkinPath.getFightscoreBg(rank);
  }

  setFightScore(score: number): void {
    this.lblFightScore.text = formatBigNumber(score);
    // The background is hidden in the layout and by `clear`, so a score has to bring it back.
    this.imgFightScore.visible = true;
  }

  clear(): void {
    this.rankText.skin = this.aniTitle.skin = '';
    this.lblName.text = this.lblGuildName.text = this.lblFightScore.text = '';
    this.boxAvatar.visible = this.aniTitle.visible = this.imgFightScore.visible = false;
    this.imgShadow.visible = true;
  }

  protected override onCreate(): void {
    this.lblFightScore.setFont('zhanlishuzi');
    // No method here shows the guild name again; whoever fills it in has to do so.
    this.lblGuildName.visible = false;
    // Moves the figure from 120 in the layout to 126, while its shadow stays at 120.
    this.boxAvatar.x += 6;
    if (this.boxAvatar.wingPart) this.boxAvatar.wingPart.x -= 7;
  }
}
