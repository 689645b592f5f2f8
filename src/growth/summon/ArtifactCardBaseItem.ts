/*
 * Fills a card from an item row with picture, name and quality colour. The picture takes a detour
 * through a second table, whose row is found by comparing `curiositiesId` with the item's `idx`.
 */
import { Data, rowsOf } from '#data';
import type { Label } from '#engine';
import type { AniView } from '../../base/component/AniView';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { qualityTextColors } from '../../shell/constants/colors';

/** A curiosity as it shows itself to whoever has summoned it. */
export class ArtifactCardBaseItem extends View {
  declare aniShow: AniView;
  declare lblName: Label;

  setData({ idx, name, color }: Data.Item): void {
    const curiosity = rowsOf(Data.ArtifactCuriositiess, Data.getArtifactCuriosities).find(
      ({ curiositiesId }) => curiositiesId === idx,
    );
    // Without a matching row the former picture stays, while name and colour are set all the same.
    if (curiosity) this.aniShow.skin = SkinPath.getCuriositiesShowRes(curiosity.showId);
    this.lblName.text = name;
    this.lblName.color = qualityTextColors[color]!;
  }
}
