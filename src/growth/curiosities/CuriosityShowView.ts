/*
 * Shows one curiosity slot: `show` looks up what is worn of a kind and displays either its clip or
 * the lock picture of that kind.
 */
import { Data } from '#data';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { gameGlobal } from '../../shell/gameGlobal';

/** The curiosity of a kind that is worn, or a lock. */
export class CuriosityShowView extends View {
  declare aniShow: AniView;
  declare imgLockShow: ImageView;

  kind = 0;

  show(kind: number): void {
    this.kind = kind;
    // Without a worn item, or with one whose id has no table row, `row` is falsy and the lock
    // appears.
    const worn = gameGlobal.manager.curiosities.getWearedItem(kind);
    const row = worn && Data.getArtifactCuriosities(worn.id);
    this.aniShow.visible = Boolean(row);
    this.imgLockShow.visible = !row;
    if (row) this.aniShow.skin = SkinPath.getCuriositiesShowRes(row.showId);
    else this.imgLockShow.skin = `curiosities/img_curiosities_lockshow${kind}.png`;
  }
}
