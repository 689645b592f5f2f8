import { loader } from '../resources/Loader';
import type { Texture } from '../resources/Texture';
import { type Pose, Poser } from './Poser';
import { readSkeleton } from './readSkeleton';
import { Skeleton } from './Skeleton';
import type { Display, Region, SkeletonFile } from './SkeletonFile';
import { DisplayType } from './SkeletonFile';

/** A display's picture, with the points of a mesh in shares of that picture. */
export interface DisplayPicture {
  texture: Texture;
  region: Region;
  uvs: Float32Array;
}

const frameRate = 30;

/** A loaded skeleton file with its pictures. All skeletons of one file share it, and its drawn frames. */
export class SkeletonTemplate {
  private static readonly templates = new Map<string, Promise<SkeletonTemplate>>();

  /** Rejects when the file or one of its pages is missing or broken. */
  static load(path: string): Promise<SkeletonTemplate> {
    const known = SkeletonTemplate.templates.get(path);
    if (known) return known;
    const template = SkeletonTemplate.fetch(path);
    SkeletonTemplate.templates.set(path, template);
    template.catch(() => SkeletonTemplate.templates.delete(path));
    return template;
  }

  /** Frees the file unless a skeleton shows it, or somebody who waits for it is about to build one. */
  static async release(path: string): Promise<void> {
    const template = await SkeletonTemplate.templates.get(path)?.catch(() => null);
    if (template?.referenceCount === 0) template.destroy();
  }

  private static async fetch(path: string): Promise<SkeletonTemplate> {
    const file = readSkeleton(await loader.loadP<ArrayBuffer>(path, { type: 'sk', cache: false }));
    const folder = path.slice(0, path.lastIndexOf('/') + 1);
    const pages = new Map<string, Texture>();
    for (const { page } of file.regions) {
      if (!pages.has(page)) pages.set(page, await loader.loadP<Texture>(folder + page, { type: 'image' }));
    }
    return new SkeletonTemplate(path, file, pages);
  }

  /** Frames a second that skeletons with shared frames show. */
  readonly frameRate = frameRate;
  /** Skeletons that show it. */
  referenceCount = 0;
  readonly poser: Poser;

  private readonly pictures = new Map<Display, DisplayPicture>();
  /** By skin, animation and frame. */
  private readonly poses: Pose[][][];

  private constructor(
    readonly url: string,
    readonly file: SkeletonFile,
    private readonly pages: ReadonlyMap<string, Texture>,
  ) {
    this.poser = new Poser(file);
    this.poses = file.skins.map(() => file.animations.map(() => []));
    this.cutPictures();
  }

  /** With shared frames skeletons cost next to nothing; live ones move smoothly at any speed. */
  build(mode: 'shared' | 'live' = 'shared'): Skeleton {
    return new Skeleton(this, mode === 'live');
  }

  pictureOf(display: Display): DisplayPicture | undefined {
    return this.pictures.get(display);
  }

  /** The pose of a frame, worked out when it is first asked for. */
  frame(skin: number, animation: number, frame: number): Pose {
    const frames = this.poses[skin]?.[animation] ?? [];
    if (!frames[frame]) {
      frames[frame] = this.poser.createPose();
      this.poser.setPose(frames[frame], this.file.animations[animation], (frame * 1000) / frameRate, skin);
    }
    return frames[frame];
  }

  private destroy(): void {
    SkeletonTemplate.templates.delete(this.url);
    const folder = this.url.slice(0, this.url.lastIndexOf('/') + 1);
    for (const page of this.pages.keys()) loader.clear(folder + page);
  }

  private cutPictures(): void {
    const regions = new Map<string, { region: Region; texture: Texture }>();
    for (const region of this.file.regions) {
      const page = this.pages.get(region.page)!;
      const texture = page.cut(region.x, region.y, region.width, region.height, `${this.url}#${region.name}`);
      regions.set(region.name, { region, texture });
    }
    for (const skin of this.file.skins) {
      for (const display of skin.slots.flatMap(({ displays }) => displays)) {
        const found = regions.get(display.name);
        if (!found) continue;
        const uvs = this.toRegion(display, found.region);
        this.pictures.set(display, { ...found, uvs });
      }
    }
  }

  /** The file counts mesh points in shares of the page; a share of the picture fits any other picture, too. */
  private toRegion({ type, uvs }: Display, { page, x, y, width, height }: Region): Float32Array {
    if (type === DisplayType.IMAGE) return uvs;
    const { width: pageWidth, height: pageHeight } = this.pages.get(page)!;
    return uvs.map((share, index) =>
      index % 2 ? (share * pageHeight - y) / height : (share * pageWidth - x) / width,
    );
  }
}
