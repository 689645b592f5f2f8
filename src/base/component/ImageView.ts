import { ImageBase } from '#engine';
import { globalAsset } from './AssetGroup';

/** On-demand pictures have ".d" in their path and leave the cache with the last image that shows them. */
const isOnDemand = (path: string): boolean => path.includes('.d');

/** The image of layouts. */
export class ImageView extends ImageBase {
  override get skin(): string {
    return super.skin;
  }

  override set skin(path: string) {
    const before = super.skin;
    if (path === before || this.destroyed) return;
    // The new share first: the picture behind both may be the same sheet.
    if (path && isOnDemand(path)) globalAsset.addAsset(path);
    super.skin = path;
    if (before && isOnDemand(before)) globalAsset.decResourceRef(before);
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    const path = super.skin;
    super.destroy(destroyChildren);
    if (path && isOnDemand(path)) globalAsset.decResourceRef(path);
  }
}
