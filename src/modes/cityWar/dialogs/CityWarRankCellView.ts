/*
 * Fills one row of the ranking: the holder of a place with his score, or a note that nobody has
 * it, and the award of the place. Each visibility is set both ways, so a cell filled again for
 * another row shows nothing of the old one.
 */
import type { Label } from '#engine';
import type { pb } from '#pb';
import { CellView } from '../../../base/component/CellView';
import type { ImageView } from '../../../base/component/ImageView';
import type { List } from '../../../base/component/List';
import type { KeyValue } from '../../../shell/records';

const lastMedal = 3;

export interface RankRow {
  /** From 1. */
  ranking: number;
  /**
   * Undefined when nobody has the place; the award is shown all the same.
   */
  userData: pb.CityWarRank | undefined;
  award: readonly KeyValue[];
}

export class CityWarRankCellView extends CellView {
  declare imgRank: ImageView;
  declare imgRankBg: ImageView;
  declare lblRank: Label;
  declare lblName: Label;
  declare lblScore: Label;
  declare lblNobody: Label;
  declare lstReward: List;

  override updateData(row: RankRow): void {
    this.setData(row);
  }

  setData({ ranking, userData, award }: RankRow): void {
    this.lblName.visible = this.lblScore.visible = userData !== undefined;
    this.lblNobody.visible = userData === undefined;
    this.lblName.text = userData?.name ?? '';
    this.lblScore.text = `积分:${userData?.score ?? 0}`;
    this.lstReward.data = [...award];
    const hasMedal = ranking <= lastMedal;
    this.imgRank.visible = hasMedal;
    // Places 1 to 3 have a picture of their own; from 4 on the number is shown on its background.
    if (hasMedal) this.imgRank.skin = `citywar/img_paimingd${ranking}.png`;
    this.imgRankBg.visible = this.lblRank.visible = !hasMedal;
    this.lblRank.text = String(ranking);
  }
}
