/*
 * Draws one piece of the travel board, centred on its sight's point. The type of the sight, not
 * the arguments passed, decides between an enemy figure, which is loaded and added later, and a
 * reward icon with an optional shine. Either way the skins and the animation of the box are set
 * first or cleared.
 */
import { Data } from '#data';
import type { pb } from '#pb';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { MiniTravelRoleView } from '../../scene/actor/MiniTravelRoleView';
import { MotionIds } from '../../scene/actor/motions';
import { SightKind } from './sights';

const enemyColor = '#ff0000';
/** Where a figure stands within the piece. */
const foot = { x: 49, y: 51 } as const;
/** Qualities whose rewards shine. */
const shining: readonly (number | undefined)[] = [4, 5, 6];

/** What stands on a sight: somebody who bars the way, or a reward. */
export class CopyTravelBoxView extends View {
  declare imgIcon: ImageView;
  declare aniBox: AniView;

  constructor(
    private readonly sight: Data.TrigramsConfig,
    private readonly dir: number,
    private readonly enemy?: pb.TrigramsEnemyInfo,
    private readonly reward?: pb.Item,
  ) {
    super();
  }

  protected override onCreate(): void {
    const { key: x, value: y } = this.sight.point;
    Object.assign(this, { anchorX: 0.5, anchorY: 0.5, x, y });
    if (this.sight.posType === SightKind.enemy) void this.showEnemy();
    else this.showReward();
  }

  private async showEnemy(): Promise<void> {
    this.aniBox.stop();
    this.aniBox.skin = '';
    // Without a monster the spot stays empty.
    if (!this.enemy?.monsterId) return;
    const monster = await Data.getMonsterAsync(this.enemy.monsterId).catch(() => null);
    // The piece may have been destroyed while the monster was loading, and a failed load arrives
    // here as null; both leave no figure.
    if (!monster || this.destroyed) return;
    const figure = this.addChild(new MiniTravelRoleView());
    Object.assign(figure, { ...foot, bodyId: monster.displayID, weaponId: 0, wingId: 0, job: 1 });
    figure.addHeadBar(this);
    figure.setName(monster.name);
    figure.setNameColor(enemyColor);
    figure.play();
    figure.motion = MotionIds.stand;
    figure.dir = this.dir;
    figure.refreshPartOrders();
  }

  private showReward(): void {
    const item = this.reward && Data.getItem(this.reward.index);
    this.imgIcon.skin = item ? SkinPath.getItemSkin(item.iconId) : '';
    // A missing item gives undefined, which isn't in the list, so item is certain to exist
    // wherever shines is true. Colour 4, for example, plays ani.d/youli/4.json.
    const shines = shining.includes(item?.color);
    this.aniBox.skin = shines ? `ani.d/youli/${item!.color}.json` : '';
    if (shines) this.aniBox.play();
    else this.aniBox.stop();
  }
}
