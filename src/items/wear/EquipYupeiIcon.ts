/*
 * Shows a treasure as a clip: the skin follows from its type and the show of its row, and starts
 * playing at once.
 */
import type { Data } from '#data';
import type { AniView } from '../../base/component/AniView';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';

/** A treasure that hangs from the belt. */
export class EquipYupeiIcon extends View {
  declare aniShow: AniView;

  setData(type: number, { show }: Data.Treasure): void {
    this.aniShow.skin = SkinPath.getTreasureSkin(type, show);
    this.aniShow.play();
  }
}
