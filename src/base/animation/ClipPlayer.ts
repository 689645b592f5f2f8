import { FrameSprite, loader, NodeEvent, type Texture, timers, Wish } from '#engine';
import { AtlasGraphicsPool } from './AtlasGraphicsPool';
import { readClipFile, scaleClip } from './clipFile';

type Frames = readonly (Texture | null)[];
const noFrames: Frames = [];

/**
 * Shows the frames of a clip, on a timer of its own or stepped by its owner. Raises "loaded" with the source,
 * "complete" after each pass and "end" after the last.
 */
export class ClipPlayer extends FrameSprite {
  static readonly LOADED = NodeEvent.LOADED;
  static readonly COMPLETE = NodeEvent.COMPLETE;
  static readonly END = NodeEvent.END;
  /** Frames a second of the scene loop. */
  static readonly SCENE_FRAME = 30;
  static readonly LOAD_PRIORITY = 2;

  clipName = '';
  /** Group under which the pictures can be freed together. */
  resGroup = '';
  autoRemove = false;
  isPlaying = false;
  /** -1 never loaded, 1 loading, 0 loaded. */
  isLoading = -1;
  /** Frames to go on in one frame of the scene, for owners that step the clip. */
  pedometer = 0;
  accumulateFrame = 0;

  protected _clipSource = '';
  private _frames: Frames = noFrames;
  private _currentFrame = -1;
  private _frameRate = 0;
  private _frameRateMultiple = 1;
  private _autoPlay = true;
  private _loopCount = 0;
  private passes = 0;
  /** Frame data whose frames this clip keeps in the shared pool. */
  private referenced = '';
  private wish: Wish<unknown> | null = null;

  /** Without `cache` the frames may be freed while the clip shows them. */
  constructor(private readonly cache = true) {
    super();
  }

  /** Path without extension. */
  get clipSource(): string {
    return this._clipSource;
  }
  set clipSource(source: string) {
    if (this._clipSource !== source) this.setClipSource(source);
  }

  get currentFrame(): number {
    return this._currentFrame;
  }
  get totalFrames(): number {
    return this._frames.length;
  }

  get frameRate(): number {
    return this._frameRate;
  }
  set frameRate(framesPerSecond: number) {
    if (this._frameRate === framesPerSecond) return;
    this._frameRate = framesPerSecond;
    this.pedometer = framesPerSecond / ClipPlayer.SCENE_FRAME;
    if (this.isPlaying) this.startTimer();
  }
  /** Speeds up the clip's own timer. */
  get frameRateMultiple(): number {
    return this._frameRateMultiple;
  }
  set frameRateMultiple(multiple: number) {
    if (this._frameRateMultiple === multiple) return;
    this._frameRateMultiple = multiple;
    if (this.isPlaying) this.startTimer();
  }

  /** 0 plays without end. */
  get loopCount(): number {
    return this._loopCount;
  }
  set loopCount(count: number) {
    this._loopCount = count;
    this.passes = 0;
  }

  get autoPlay(): boolean {
    return this._autoPlay;
  }
  set autoPlay(on: boolean) {
    this._autoPlay = on;
    if (on && !this.isPlaying) this.play();
  }

  set frames(frames: Frames) {
    this._frames = frames;
    this._currentFrame = 0;
    this.accumulateFrame = 0;
    this.passes = 0;
    if (this.isPlaying) this.show(frames[0] ?? null);
  }

  setClipSource(source: string): void {
    this.reference(source);
    this._clipSource = source;
    this.wish?.end();
    if (!source) this.stop(true);
    else if (this.initFrameData(dataPath(source))) this.finishLoading(source);
    else this.loadFrames(source);
  }

  /** Takes the frames of a loaded file; false when there are none. */
  initFrameData(url: string): boolean {
    if (!loader.get(url)) return false;
    const frames = this.cache ? AtlasGraphicsPool.get(url) : loader.frames(url);
    if (!frames?.length) return false;
    const { frameRate = 0, scale, frameSizes } = readClipFile(url);
    this.width = frameSizes[0]?.w ?? 0;
    this.height = frameSizes[0]?.h ?? 0;
    scaleClip(this, scale);
    this.frameRate = frameRate;
    this.frames = frames;
    return true;
  }

  play(): void {
    if (!this.isPlaying && this.totalFrames) this.showFrame(this._currentFrame);
    this.isPlaying = true;
    this.startTimer();
  }

  /** `clear` also drops the frames. */
  stop(clear = false): void {
    this.isPlaying = false;
    timers.clear(this, this.nextFrame);
    if (clear) this.clearFrames();
  }

  /** Past the end shows the first frame, before the start the last. */
  gotoFrame(frame: number): void {
    const total = this.totalFrames;
    if (!total) return;
    this._currentFrame = frame < 0 ? total - 1 : frame >= total ? 0 : frame;
    this.showFrame(this._currentFrame);
    if (this.endsPass(frame)) this.endPass();
  }

  prevFrame(): void {
    this.gotoFrame(this._currentFrame - 1);
  }

  nextFrame(): void {
    this.gotoFrame(this._currentFrame + 1 < this.totalFrames ? this._currentFrame + 1 : 0);
  }

  clearFrames(keepReference = false): void {
    this.wish?.end();
    this.show(null);
    if (!keepReference) this.reference('');
    this._frames = noFrames;
    this._clipSource = '';
    this.clipName = '';
    this._currentFrame = -1;
    this.accumulateFrame = -1;
  }

  /** Takes the frame data out of the cache. */
  clearAtlas(): void {
    if (this._clipSource) loader.clear(dataPath(this._clipSource));
  }

  reset(): void {
    this.scaleX = this.scaleY = 1;
  }

  /** For clips that go back to a pool. */
  recycle(): void {}

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    this.stop(true);
    super.destroy(destroyChildren);
  }

  protected showFrame(frame: number): void {
    this.show(this._frames[frame] ?? null);
  }

  protected endsPass(frame: number): boolean {
    return frame === this.totalFrames - 1;
  }

  protected endPass(): void {
    this.event(ClipPlayer.COMPLETE);
    if (++this.passes !== this._loopCount) return;
    this.event(ClipPlayer.END);
    this.stop(true);
    if (this.autoRemove) this.removeSelf();
  }

  protected finishLoading(source: string): void {
    this.isLoading = 0;
    this.event(ClipPlayer.LOADED, source);
  }

  /** The frames won't come. */
  protected loadFailed(): void {
    if (this.autoRemove) this.removeSelf();
  }

  /** A file that nobody waits for any more comes all the same: figures soon turn back. */
  private loadFrames(source: string): void {
    const url = dataPath(source);
    this.isLoading = 1;
    const options = { type: 'mc', priority: ClipPlayer.LOAD_PRIORITY, group: this.resGroup } as const;
    this.wish = new Wish(
      () => loader.loadP(url, options),
      () => {
        this.initFrameData(url);
        this.finishLoading(source);
      },
      (isMissing) => {
        // Who counts passes shows a moment, which is over by the time of another try.
        if (!isMissing && this._loopCount === 0) return;
        this.wish?.end();
        this.loadFailed();
      },
    );
  }

  private reference(source: string): void {
    if (!this.cache) return;
    const before = this.referenced;
    this.referenced = source && dataPath(source);
    if (this.referenced) AtlasGraphicsPool.addReference(this.referenced);
    if (before) AtlasGraphicsPool.removeReference(before);
  }

  private startTimer(): void {
    const framesPerSecond = this._frameRate * this._frameRateMultiple;
    if (framesPerSecond > 0) timers.loop(1000 / framesPerSecond, this, this.nextFrame);
    else timers.clear(this, this.nextFrame);
  }
}

function dataPath(source: string): string {
  return `${source}.json`;
}
