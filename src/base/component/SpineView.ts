import {
  type Callback,
  NodeEvent,
  runCallback,
  type Skeleton,
  SkeletonTemplate,
  UIComponent,
  Wish,
} from '#engine';

/** Plays one skeletal animation, whose origin is the view's corner. Raises "loaded" when it stands. */
export class SpineView extends UIComponent {
  static readonly LOADED = NodeEvent.LOADED;

  /** Animation to play unless another is asked for. */
  aniName: string | null = null;
  aniRate = 1;
  /** 0 plays in a loop, anything else once. */
  loopCount = 0;

  private path = '';
  private plays = true;
  private skeleton: Skeleton | null = null;
  private wish: Wish<SkeletonTemplate> | null = null;

  get source(): string {
    return this.path;
  }
  set source(path: string) {
    if (this.path === path || this.destroyed) return;
    this.clean();
    this.path = path;
    if (path.endsWith('.sk')) this.load(path);
  }

  get isLoaded(): boolean {
    return this.skeleton !== null;
  }
  get armature(): Skeleton | null {
    return this.skeleton;
  }
  get player(): Skeleton | null {
    return this.skeleton;
  }

  /** Plays as soon as it has loaded. */
  get autoPlay(): boolean {
    return this.plays;
  }
  set autoPlay(value: boolean) {
    if (this.plays === value) return;
    this.plays = value;
    if (value) this.play();
  }

  /** Does nothing before the animation has loaded. */
  play(
    animation?: string | number | null,
    loopCount?: number,
    force?: boolean,
    start?: number,
    end?: number,
    complete?: Callback,
  ): void {
    const { skeleton } = this;
    if (!skeleton) return;
    if (loopCount !== undefined) this.loopCount = loopCount;
    skeleton.playbackRate = this.aniRate;
    skeleton.play(animation ?? this.aniName ?? 0, this.loopCount === 0, force, start, end);
    if (complete) skeleton.once(NodeEvent.STOPPED, this, () => runCallback(complete));
  }

  stop(): void {
    this.skeleton?.stop();
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    this.clean();
    super.destroy(destroyChildren);
  }

  /** Until its file comes the view stays empty; it raises "error" when that takes another try. */
  private load(path: string): void {
    this.wish = new Wish<SkeletonTemplate>(
      () => SkeletonTemplate.load(path),
      (template) => this.show(template),
      () => this.event(NodeEvent.ERROR, path),
    );
  }

  private show(template: SkeletonTemplate): void {
    this.skeleton = this.addChild(template.build());
    if (this.plays) this.play();
    this.event(SpineView.LOADED);
  }

  private clean(): void {
    const { path } = this;
    this.wish?.end();
    this.skeleton?.destroy();
    this.skeleton = null;
    this.path = '';
    if (path) void SkeletonTemplate.release(path);
  }
}
