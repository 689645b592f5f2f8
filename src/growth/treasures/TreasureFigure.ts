/*
 * Places an animated treasure so that the middle of its picture, not its origin, falls on the
 * centre of the component. `show` takes the kind and the skin; later resizes use the stored kind
 * to place it again.
 */
import { Box, UIComponent } from '#engine';
import { AniView } from '../../base/component/AniView';
import { SkinPath } from '../../base/SkinPath';
import { treasureKinds } from './treasureKinds';

/** A treasure in the middle of its box. */
export class TreasureFigure extends UIComponent {
  declare private holder: Box;
  declare private clip: AniView;
  private kind = 0;

  protected override createChildren(): void {
    super.createChildren();
    this.holder = this.addChild(new Box());
    this.clip = this.holder.addChild(new AniView(true));
  }

  show(kind: number, look: number | string): void {
    this.kind = kind;
    this.clip.skin = SkinPath.getTreasureSkin(kind, look);
    this.arrange();
  }

  protected override _sizeChanged(): void {
    super._sizeChanged();
    // A resize may come before `show`, when there is no kind to look up yet.
    if (this.kind) this.arrange();
  }

  private arrange(): void {
    const { middle, scale } = treasureKinds[this.kind]!;
    const [x, y] = middle;
    this.holder.scaleX = this.holder.scaleY = scale;
    // For the wing on a width of 720: 360 - (-19 * 2.4) = 405.6.
    this.holder.x = this.width / 2 - x * scale;
    this.holder.y = this.height / 2 - y * scale;
  }
}
