/*
 * Loads a clip by its path, shows its frames one by one on a timer and counts the loops. Setting
 * `skin` takes a share in `globalAsset` and starts a `Wish`; when the file is there, `setAtlas`
 * applies rate, scale, size and frames and starts playing if asked to. From then on `step` moves
 * the frame until `finish` ends the last loop. Each path set is paired with one share, given back
 * when the skin changes or the view is destroyed.
 */
import { FrameSprite, loader, NodeEvent, type Texture, timers, UIComponent, Wish } from '#engine';
import { readClipFile, scaleClip } from '../animation/clipFile';
import { AssetGroup, globalAsset } from './AssetGroup';

const loadPriority = 2;
const defaultFrameRate = 12;

/** Plays the frames of a clip in the middle of the component. Raises "loaded" and "complete". */
export class AniView extends UIComponent {
  autoRemove = false;
  /** From the last frame to the first. */
  backwards = false;

  private readonly picture = new FrameSprite();
  private frames: readonly (Texture | null)[] = [];
  private path = '';
  private intervalMs = 1000 / defaultFrameRate;
  private frame = 0;
  private playing = false;
  /**
   * Permission to start on loading, whereas `playing` says that it runs or has been told to run.
   */
  private plays = true;
  private followsVisibility = false;
  private loops = 0;
  private finishedLoops = 0;
  private clearsTextures = false;
  private wish: Wish<unknown> | null = null;

  /** `noAdjustSize` keeps the size of the component, whatever the clip's. */
  constructor(private readonly noAdjustSize = false) {
    super();
    this.mouseThrough = true;
    this.addChild(this.picture);
  }

  get skin(): string {
    return this.path;
  }
  /**
   * The picture lets go of the old frames before the old share goes back, since the last share
   * clears them from the loader. `playing` stays as it was, so a running view goes on with the new
   * clip from its first frame.
   */
  set skin(path: string) {
    const before = this.path;
    if (before === path || this.destroyed) return;
    this.path = path;
    this.wish?.end();
    this.dropFrames();
    if (path) this.load(path);
    else if (this.followsVisibility) this.stop();
    if (before) globalAsset.decResourceRef(before);
  }

  /**
   * Holds until the next clip has loaded, which sets its own rate or 12.
   */
  set frameRate(framesPerSecond: number) {
    this.intervalMs = 1000 / framesPerSecond;
    if (this.playing) this.startTimer();
  }

  /** False: nothing shows before `play`. */
  get autoPlay(): boolean {
    return this.plays;
  }
  set autoPlay(on: boolean) {
    this.plays = on;
  }

  /** 0 plays without end. */
  get loopCount(): number {
    return this.loops;
  }
  set loopCount(count: number) {
    this.loops = count;
    this.finishedLoops = 0;
  }

  /** Plays while the component is visible. */
  set autoStop(on: boolean) {
    this.followsVisibility = on;
    this.followVisibility();
  }

  /** `clear` frees the pictures after the last loop when nobody else uses them. */
  play(start = 0, clear = true): void {
    this.clearsTextures = clear;
    this.playing = true;
    this.finishedLoops = 0;
    // Backwards, `start` counts from the end: with 5 frames, start 1 shows frame 3.
    this.showFrame(this.backwards ? Math.max(0, this.frames.length - 1 - start) : start);
    this.startTimer();
  }

  stop(): void {
    this.playing = false;
    timers.clear(this, this.step);
    this.picture.show(null);
  }

  gotoAndStop(frame: number): void {
    // Must come first, because `stop` empties the picture.
    this.stop();
    this.showFrame(frame);
  }

  /**
   * The order matters: the wish ends so that a late file can't reach a destroyed view, listeners
   * go before the base takes the view down, and the share goes last, when no frame is shown any
   * more.
   */
  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    this.wish?.end();
    this.stop();
    this.offAll();
    this.frames = [];
    super.destroy(destroyChildren);
    if (this.path) globalAsset.decResourceRef(this.path);
  }

  protected override _sizeChanged(): void {
    super._sizeChanged();
    this.center();
  }

  protected override visibleChanged(): void {
    super.visibleChanged();
    this.followVisibility();
  }

  private load(path: string): void {
    globalAsset.addAsset(path);
    this.wish = new Wish(
      () => loader.request({ url: path, type: 'st', priority: loadPriority }),
      () => this.setAtlas(path),
      () => {
        // Who counts loops shows a moment, which is over by the time of another try.
        if (this.loops > 0) this.wish?.end();
        this.event(NodeEvent.ERROR, path);
      },
    );
  }

  private setAtlas(path: string): void {
    const { frameRate = defaultFrameRate, scale, frameSizes } = readClipFile(path);
    this.intervalMs = 1000 / frameRate;
    scaleClip(this, scale);
    if (!this.noAdjustSize) this.fitTo(frameSizes, scale);
    this.frames = loader.frames(path);
    this.center();
    // `play` may have been called before the file came. Its start frame and its choice about
    // clearing were kept and are used here.
    if (this.playing || (this.plays && !this.followsVisibility)) this.play(this.frame, this.clearsTextures);
    this.followVisibility();
    // Raised last, so listeners find size, frames and playing state in place.
    this.event(NodeEvent.LOADED);
  }

  /** Only a side without a size takes that of the largest frame. */
  private fitTo(frameSizes: { w: number; h: number }[], scale: number): void {
    if (!this.hasWidth) this.width = Math.max(0, ...frameSizes.map(({ w }) => w)) * scale;
    if (!this.hasHeight) this.height = Math.max(0, ...frameSizes.map(({ h }) => h)) * scale;
  }

  private center(): void {
    // The base sets the first size before this class has its fields.
    if (!this.picture) return;
    this.picture.x = this.width / 2;
    this.picture.y = this.height / 2;
  }

  private dropFrames(): void {
    timers.clear(this, this.step);
    this.frames = [];
    this.frame = 0;
    this.picture.show(null);
  }

  private followVisibility(): void {
    // Without the comparison, a view that already plays would start over and lose its loop count.
    if (!this.followsVisibility || this.visible === this.playing) return;
    if (this.visible) this.play();
    else this.stop();
  }

  private startTimer(): void {
    if (this.frames.length) timers.loop(this.intervalMs, this, this.step);
  }

  private step(): void {
    const last = this.frames.length - 1;
    const [first, end, way] = this.backwards ? [last, 0, -1] : [0, last, 1];
    // The last frame stands for its full interval, because the loop is counted one step after it
    // appeared. With 3 frames, a loop closes at the third step.
    if (this.frame !== end) {
      this.showFrame(this.frame + way);
      return;
    }
    this.finishedLoops++;
    if (this.loops > 0 && this.finishedLoops === this.loops) this.callLater(this.finish);
    else this.showFrame(first);
  }

  private showFrame(frame: number): void {
    this.frame = frame;
    this.picture.show(this.frames[frame] ?? null);
  }

  private finish(): void {
    const { path } = this;
    // Read before the event, because a listener may change the skin or destroy the view and with
    // it the count. A listener that calls `play` again keeps the pictures.
    const isLastUser = AssetGroup.resources.get(path)?.refCount === 1;
    this.stop();
    this.event(NodeEvent.COMPLETE);
    if (this.autoRemove) this.removeSelf();
    if (this.clearsTextures && isLastUser && !this.playing) loader.clearTextures(path);
  }
}
