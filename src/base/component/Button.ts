import { ButtonBase, type Callback, NodeEvent, type PointerInput, runCallback, stage } from '#engine';
import { AniView } from './AniView';
import { ImageView } from './ImageView';
import { PressScaleEffect } from './PressScaleEffect';
import { loadStateSkin, showStateSkin } from './stateSkins';

const defaultHoldMs = 300;

/** The button of layouts: shrinks under the finger, has an icon, an effect, a lock and a sound. */
export class Button extends ButtonBase {
  static readonly LAYER_TOP = 'top';
  static readonly LAYER_BOTTOM = 'bottom';
  /** Plays the sound of a click; gets the button's `soundId`. */
  static soundHandler: Callback | null = null;

  /** False: states change with the pointer, and nothing moves. */
  enableAnimating = true;
  enableScale = true;
  soundOn = true;
  /** False: the icon loads when the button is first shown. */
  yesPreload?: boolean | number;
  /** Stretches the effect over the button. */
  effectAutoScale = false;

  private press: PressScaleEffect | null = null;
  private _isLock = false;
  private _holdClick = false;
  private holdMs = defaultHoldMs;
  private heldPress: PointerInput | null = null;

  private icon: ImageView | null = null;
  private _image = '';
  private _effect = '';
  private _effectOn = false;
  private _effectLayer: 'top' | 'bottom' = Button.LAYER_BOTTOM;
  private animation: AniView | null = null;

  protected override createChildren(): void {
    super.createChildren();
    this.bitmap.hook(NodeEvent.LOADED, this, this.requestState);
  }

  // ---------------------------------------------------------------- state

  get isLock(): boolean {
    return this._isLock;
  }
  set isLock(value: boolean) {
    if (this._isLock === value) return;
    this._isLock = value;
    this.state = this.restState;
    this.changeState();
  }

  /** 0 normal, 1 under the pointer, 2 pressed or selected, 3 locked. */
  setState(state: number): void {
    this.state = state;
  }

  /** A locked or selected button keeps its look. */
  showPressed(pressed: boolean): void {
    if (!this.destroyed && !this._isLock && !this.selected) this.state = pressed ? 2 : 0;
  }

  /** What a click on the button does by itself. */
  act(): void {
    if (!this.destroyed) this.click();
  }

  protected override get restState(): number {
    return this._isLock ? 3 : super.restState;
  }

  protected override changeState(): void {
    if (this.destroyed) return;
    super.changeState();
    for (const image of [this.bitmap, this.icon]) {
      if (!image) continue;
      showStateSkin(image, this.state);
      // A press is over before its picture would come.
      if (this.state === this.restState) loadStateSkin(image, this.state, () => this.requestState());
    }
  }

  private requestState(): void {
    this.callLater(this.changeState);
  }

  /** The icon may be a word. */
  protected override get meaning(): string {
    return `${super.meaning} ${this._image}`;
  }

  /** Who holds it down meant the step before. */
  protected override meaningChanged(): void {
    super.meaningChanged();
    this.closeHoldClick();
  }

  // ---------------------------------------------------------------- pointer

  protected override onMouse(event: PointerInput): void {
    const { type } = event;
    if (type === NodeEvent.CLICK && this.soundOn) runCallback(Button.soundHandler, this.soundId);
    if (this._holdClick) this.watchHold(event);
    if (!this.enableAnimating) {
      super.onMouse(event);
      return;
    }
    if (!this.toggle && this.selected && this._isLock) return;
    this.press ??= new PressScaleEffect(this);
    if (type === NodeEvent.DOWN || type === NodeEvent.OVER) this.press.release();
    this.press.handle(type);
  }

  /** Holding the button down raises clicks of the type "#hold". */
  get holdClick(): boolean {
    return this._holdClick;
  }
  set holdClick(value: boolean) {
    this._holdClick = value;
    if (!value) this.closeHoldClick();
  }
  /** Milliseconds from one hold click to the next. */
  set intervalTime(value: number) {
    this.holdMs = value;
  }

  /** Ends the repeats of the present press. */
  closeHoldClick(): void {
    this.heldPress = null;
    this.clearTimer(this.startRepeating);
    this.clearTimer(this.repeatHold);
  }

  private watchHold(event: PointerInput): void {
    if (event.type === NodeEvent.DOWN) {
      this.heldPress = event;
      this.timerOnce(this.holdMs, this.startRepeating);
    } else if (event.type === NodeEvent.UP || event.type === NodeEvent.OUT) {
      this.closeHoldClick();
    }
  }

  private startRepeating(): void {
    this.timerLoop(this.holdMs, this.repeatHold);
  }

  private repeatHold(): void {
    const { heldPress } = this;
    // Something may have hidden or covered the button without the finger moving.
    if (!heldPress || !this.contains(stage.findPointerTarget(heldPress.stageX, heldPress.stageY))) {
      this.closeHoldClick();
      return;
    }
    heldPress.type = '#hold';
    this.event(NodeEvent.CLICK, heldPress);
  }

  // ---------------------------------------------------------------- icon

  /** Picture in the middle of the button. */
  get image(): string {
    return this._image;
  }
  set image(value: string) {
    if (this._image === value) return;
    this._image = value;
    if (!this.icon) {
      this.icon = new ImageView();
      this.icon.centerX = this.icon.centerY = 0;
      this.icon.hook(NodeEvent.LOADED, this, this.requestState);
      this.addChildAt(this.icon, this.getChildIndex(this.bitmap) + 1);
    }
    this.loadIcon();
    this.callLater(this.updateOffer);
  }
  get imageItem(): ImageView | null {
    return this.icon;
  }

  private loadIcon(): void {
    const waits = this.yesPreload === false || this.yesPreload === 0;
    if (this.icon && (!waits || (this.displayed && this.visible))) this.icon.skin = this._image;
  }

  protected override visibleChanged(): void {
    super.visibleChanged();
    this.loadIcon();
  }
  protected override displayChanged(): void {
    super.displayChanged();
    this.loadIcon();
  }

  // ---------------------------------------------------------------- effect

  /** Clip that plays behind or in front of the button. */
  get effect(): string {
    return this._effect;
  }
  set effect(value: string) {
    this._effect = value;
    this.callLater(this.updateEffect);
  }
  get effectOn(): boolean {
    return this._effectOn;
  }
  set effectOn(value: boolean) {
    this._effectOn = value;
    this.callLater(this.updateEffect);
  }
  get effectLayer(): 'top' | 'bottom' {
    return this._effectLayer;
  }
  set effectLayer(value: 'top' | 'bottom') {
    this._effectLayer = value;
    this.callLater(this.updateEffect);
  }

  private updateEffect(): void {
    if (!this._effectOn || !this._effect) {
      if (this.animation) this.animation.autoPlay = false;
      this.animation?.stop();
      return;
    }
    if (!this.animation) {
      this.animation = new AniView();
      this.animation.floating = true;
      this.animation.centerX = this.animation.centerY = 0;
      this.animation.hook(NodeEvent.LOADED, this, this.fitEffect);
      this.addChildAt(this.animation, this._effectLayer === Button.LAYER_TOP ? this.numChildren : 0);
    }
    const { animation } = this;
    animation.autoPlay = true;
    if (animation.skin !== this._effect) animation.skin = this._effect;
    else animation.play();
  }

  private fitEffect(): void {
    const { animation } = this;
    if (!animation || !this.effectAutoScale || !animation.width || !animation.height) return;
    animation.scaleX = this.width / animation.width;
    animation.scaleY = this.height / animation.height;
    animation.resetLayout();
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    // A box that stands still for this button must go on.
    this.press?.release();
    super.destroy(destroyChildren);
  }
}
