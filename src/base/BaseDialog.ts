import { soundCommonKey } from '#data';
import { Ease, type ResourceType, reportError, stage, Tween, timers, type UIComponent } from '#engine';
import { gameGlobal } from '../shell/gameGlobal';
import { AssetGroup, type Resource } from './component/AssetGroup';
import type { Button } from './component/Button';
import { cancelled, type DialogResult } from './DialogResult';
import type { SkinRecord } from './SkinRecord';
import { UIConst } from './UIConst';
import type { UILayerManager } from './UILayerManager';
import { View } from './View';

interface Wait {
  promise: Promise<DialogResult>;
  resolve: (result: DialogResult) => void;
}

const openingMs = 200;
const loadingDelayMs = 200;

/**
 * A view that the facade opens on a layer. It builds when its resources have come and gives them back when it
 * is destroyed; who opened it can wait for its result.
 */
export class BaseDialog extends View {
  static readonly OPEN = 'open';
  static readonly CLOSE = 'close';

  static manager: UILayerManager;
  static showLoadingImpl: (key: string) => () => void;
  static showHelp: (key: number, isModule?: boolean) => Promise<unknown>;

  preLoadList: Promise<unknown>[] = [];
  /** A full-screen dialog hides what lies below it. */
  autoHideBackground = true;
  isShowLoading = true;
  /** Takes the saturation filter of the main layer. */
  enableFilter = true;
  /** The opening effect has ended. */
  show = false;
  soundOpenOn = true;
  assetCollector = new AssetGroup();
  /** Id of the module that must be open, and whose help the help button shows; 0 for none. */
  moduleKey = 0;
  playSoundId = 0;
  /** Under which the guide finds the close button, where the layout does not tell it; 0 for none. */
  closeGuide = 0;

  declare __popIndex?: number;
  declare __auto_hidden__?: boolean;
  declare protected btnClose?: Button;

  declare private loaded?: boolean;
  declare private givenSkin?: SkinRecord;
  declare private releaseLoading?: (() => void) | null;
  declare private waiting?: Wait | null;
  declare private lastResult?: DialogResult;
  private fullScreen = false;
  private bgMask = false;

  constructor() {
    super();
    this.on(BaseDialog.CLOSE, this, this.settleWait);
    BaseDialog.manager.onDialogOpen(this);
  }

  /** Fills the stage; decided by the size of the layout. */
  get autoResize(): boolean {
    return this.fullScreen;
  }

  /** A black ground of the stage's size behind the dialog. */
  set showBgMask(on: boolean) {
    this.bgMask = on;
    this.drawBgMask();
  }

  /** Sound that greets the player; none for 0. */
  get openSound(): number {
    return soundCommonKey.ui_copen ?? 0;
  }

  override getSkin(): SkinRecord | undefined {
    return this.givenSkin ?? super.getSkin();
  }

  // ---------------------------------------------------------------- loading

  /** The dialog waits for it before it builds; call it in the constructor. */
  addPreLoad(promise: Promise<unknown>): void {
    if (this.preLoadList.includes(promise)) return;
    this.preLoadList.push(promise);
    promise.catch(() => {}); // `open` reports it
  }

  loadP(
    urls: Resource | readonly Resource[],
    type?: ResourceType,
    priority?: number,
    cache?: boolean,
    group?: string,
  ): Promise<void> {
    return this.assetCollector.loadP(urls, type, priority, cache, group);
  }

  loadRes(skin: SkinRecord | undefined): Promise<void> {
    return skin?.uiResMap?.length ? this.loadP(skin.uiResMap) : Promise.resolve();
  }

  /**
   * Settles when the dialog has been built and registered. One that is closed meanwhile comes back destroyed;
   * one that cannot load is destroyed and the promise rejects.
   */
  async open(_container?: UIComponent, skin?: SkinRecord): Promise<this> {
    if (this.isShowLoading) timers.once(loadingDelayMs, this, this.showLoading);
    this.givenSkin = skin;
    try {
      this.addPreLoad(this.loadRes(this.requireSkin()));
      await Promise.all(this.preLoadList);
      this.removeLoading();
      if (this.destroyed) return this;
      this.onLoadComplete();
      await this.registerLater();
    } catch (error) {
      if (!this.destroyed) this.destroy();
      throw error;
    }
    return this;
  }

  /** Without one the player would face a dark, empty screen. */
  private requireSkin(): SkinRecord {
    const skin = this.getSkin();
    if (skin) return skin;
    const { $name, name } = this.constructor as typeof View;
    throw new Error(`${$name || name} has no layout, or is not registered as a view`);
  }

  protected onLoadComplete(): void {
    this.loaded = true;
    this.preinitialize();
    this.createChildren();
    this.mouseEnabled = true;
    // The opening effect then scales one matrix in place of everything in the dialog.
    this.renderGroup = true;
    this.fullScreen = this.width === UIConst.designWidth && this.height === UIConst.desighHeight;
    if (this.fullScreen) {
      this.left = this.right = this.top = this.bottom = 0;
    } else {
      this.anchorX = this.anchorY = 0.5;
      this.centerX = this.centerY = 0;
    }
    this.drawBgMask();
  }

  // The engine builds a component while it is constructed; a dialog has nothing to show before it has loaded.
  protected override preinitialize(): void {
    if (this.loaded) super.preinitialize();
  }

  protected override createChildren(): void {
    if (this.loaded) super.createChildren();
  }

  protected override initialize(): void {}

  protected override registerView(): void {
    super.registerView();
    if (this.btnClose?.soundOn) this.btnClose.soundOn = false;
  }

  protected override registerGuideIds(on: boolean): void {
    super.registerGuideIds(on);
    const register = on ? View.registerGuideImpl : View.unregisterGuideImpl;
    if (this.closeGuide && this.btnClose) register?.(this.closeGuide, this.btnClose);
  }

  /** At the end of the frame, as with every view. */
  private registerLater(): Promise<void> {
    return new Promise((resolve, reject) => {
      this.once(View.DESTROYED, this, resolve);
      this.callLater(() => {
        try {
          this.registerView();
          resolve();
        } catch (error) {
          reject(error);
        }
      });
    });
  }

  showLoading(): void {
    const { $name } = this.constructor as typeof View;
    this.releaseLoading ??= BaseDialog.showLoadingImpl($name);
  }

  /** All holders of the indicator have been dropped; this one still waits. */
  keepLoading(): void {
    if (!this.releaseLoading) return;
    this.releaseLoading = null;
    this.showLoading();
  }

  removeLoading(): void {
    timers.clear(this, this.showLoading);
    this.releaseLoading?.();
    this.releaseLoading = null;
  }

  // ---------------------------------------------------------------- opening and closing

  doPopupEffect(animate: boolean, done: () => void): void {
    if (this.fullScreen) gameGlobal.soundShield?.setUiShield(true);
    if (this.soundOpenOn && this.openSound) gameGlobal.sound?.playCommonSound(this.openSound);
    const finish = (): void => {
      if (this.destroyed) return;
      try {
        this.onOpened();
      } catch (error) {
        reportError(error); // the dialog stands, and must be closed like any other
      }
      this.show = true;
      this.event(BaseDialog.OPEN);
      done();
    };
    if (animate && !this.fullScreen) this.animatingShow().then(finish);
    else finish();
  }

  protected animatingShow(): Promise<void> {
    return new Promise((resolve) => {
      Tween.from(this as BaseDialog, { alpha: 0, scaleX: 0.8, scaleY: 0.8 }, openingMs, {
        ease: Ease.backOut,
        complete: () => resolve(),
      });
    });
  }

  /** Settles when the dialog closes, at once when it has. */
  wait<T = unknown>(): Promise<DialogResult<T>> {
    if (this.destroyed) return Promise.resolve((this.lastResult ?? { result: cancelled }) as DialogResult<T>);
    this.waiting ??= createWait();
    return this.waiting.promise as Promise<DialogResult<T>>;
  }

  close(result = cancelled, data?: unknown): void {
    BaseDialog.manager.close(this, result, data);
  }

  /** A click on the mask of a dialog that closes this way. */
  onOutsideClick(): void {
    this.close();
  }

  protected onBtnCloseClick(): void {
    this.close();
    const closeSound = soundCommonKey.ui_close;
    if (closeSound) gameGlobal.sound?.playCommonSound(closeSound);
  }

  protected onBtnBackClick(): void {
    this.close();
  }

  protected onBtnHelpClick(): void {
    if (this.moduleKey) BaseDialog.showHelp(this.moduleKey, true);
  }

  /** A full-screen dialog above opens or closes. */
  setVisible(visible: boolean): void {
    if (this.visible === visible) return;
    this.visible = visible;
    if (visible) this.onFocusIn();
    else this.onFocusOut();
  }

  protected onOpened(): void {}
  protected onFocusIn(): void {}
  protected onFocusOut(): void {}

  onDialogRemoved(): void {
    this.registerModelEvents(false);
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    if (this.fullScreen) gameGlobal.soundShield?.setUiShield(false);
    if (this.playSoundId) gameGlobal.sound?.stopSound(this.playSoundId);
    this.playSoundId = 0;
    this.removeLoading();
    this.assetCollector.destroy();
    BaseDialog.manager.onDialogClose(this);
    // Whoever waits goes on, also when the dialog went without being closed.
    if (this.waiting) this.settleWait(1);
    super.destroy(destroyChildren);
  }

  protected override _sizeChanged(): void {
    super._sizeChanged();
    this.drawBgMask();
  }

  private settleWait(result: number, data?: unknown): void {
    this.lastResult = { result, data };
    const { waiting } = this;
    this.waiting = null;
    waiting?.resolve(this.lastResult);
  }

  private drawBgMask(): void {
    if (!this.bgMask || this.destroyed) return;
    const { width, height } = stage;
    this.graphics
      .clear()
      .rect((this.width - width) / 2, (this.height - height) / 2, width, height, '#000000');
  }
}

function createWait(): Wait {
  let resolve!: Wait['resolve'];
  const promise = new Promise<DialogResult>((settle) => {
    resolve = settle;
  });
  return { promise, resolve };
}
