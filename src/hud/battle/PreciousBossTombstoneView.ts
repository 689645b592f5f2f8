/*
 * Swaps a boss's figure for a tombstone: while this view is visible, its parent's body parts, name
 * and simple shadow are gone, and hiding it brings them back. It starts hidden. A parent without
 * these methods is passed over.
 */
import { View } from '../../base/View';
import type { ActorView } from '../../scene/actor/ActorView';

const plainShadow = 1;

/** Takes the place of a dead boss's figure. */
export class PreciousBossTombstoneView extends View {
  constructor(
    readonly subCopyId = 0,
    readonly showsName = false,
  ) {
    super();
    this.visible = false;
  }

  protected override visibleChanged(): void {
    super.visibleChanged();
    const figure = this.parent as Partial<ActorView> | null;
    figure?.isShowActorParts?.(!this.visible);
    figure?.getHeadBar?.()?.setNameVisible(!this.visible);
    if (this.visible) figure?.removeSimpleShadow?.();
    else figure?.addSimpleShadow?.(plainShadow);
  }
}
