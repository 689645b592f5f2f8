import { type EventDispatcher, LoadError, reportError, type UIComponent } from '#engine';
import { refusalCode } from '../net/SocketConnection';
import { LayerId } from '../shell/UILayer';
import { BaseDialog } from './BaseDialog';
import type { DialogResult } from './DialogResult';
import { ModalMask } from './ModalMask';
import { ScreenRoom } from './ScreenRoom';
import { ShowOptions } from './ShowOptions';
import type { SkinRecord } from './SkinRecord';
import { type DialogClass, UILayerManager } from './UILayerManager';
import { View } from './View';

/** What a message box may look like; the named styles are records of this form. */
export interface MessageStyle {
  /** Bits of the visible buttons: 1 the first, 2 the second. */
  buttons?: number;
  hideClose?: boolean;
  /** Picture of the title. */
  title?: string;
  closeSkin?: string;
  msgAlign?: 'left' | 'center' | 'right';
  /** For the first and the second button. */
  buttonSkins?: readonly ButtonStyle[];
  autoTimerLabel?: string;
  skin?: SkinRecord;
}

export interface ButtonStyle {
  skin?: string;
  label?: string;
  labelColors?: string;
  image?: string;
}

export type MessageBoxClass = new (text: string, style: MessageStyle, key?: string) => MessageBox;
type MessageBox = BaseDialog & { lblTips?: UIComponent };
export type ToastStyle = object;

/** What the game supplies. A later `init` replaces only what it names. */
export interface UiImplementations {
  helpDlgImpl?: DialogClass;
  messageBoxImpl?: MessageBoxClass;
  loadingImpl?: new (key: string) => View;
  toastImpl?: (text: string, style: ToastStyle) => void;
  showViewEventImpl?: (moduleKey: number, name: string) => void;
  modelEventsDispatcher?: EventDispatcher;
  checkModuleOpenImpl?: (moduleKey: number, showTip: boolean) => boolean;
  /** Picture behind all layers. */
  bgskin?: string;
}

/** How dialogs of a module that the player has not unlocked are refused. */
export const moduleClosed = { code: -1, message: '功能不可开启' } as const;
/** How a dialog is refused that is there, or will be in a moment: the player has no need of a second one. */
const alreadyComing = { code: -1, message: '界面正在打开' } as const;

/** Opens, finds and closes the dialogs of the whole client; everybody reaches it as `ui`. */
export class UIFacade {
  readonly manager = new UILayerManager();
  readonly room = new ScreenRoom(this.manager);

  private readonly given: UiImplementations = {};
  private initialized = false;
  private loadingNum = 0;
  private loadingView: View | null = null;
  /** Grows when all holders are dropped: what they still hold is void. */
  private loadingEpoch = 0;
  /** Main views that are still loading. */
  private comingMainViews = 0;
  /** Dialogs that are still loading, by what they were opened with. */
  private readonly coming = new Map<BaseDialog, readonly unknown[]>();

  constructor() {
    BaseDialog.manager = this.manager;
    BaseDialog.showLoadingImpl = (key) => this.showLoading(key);
    BaseDialog.showHelp = (key, isModule) => this.showHelp(key, isModule);
  }

  init(options: UiImplementations): void {
    for (const [name, value] of Object.entries(options))
      if (value !== undefined) Object.assign(this.given, { [name]: value });
    if (options.modelEventsDispatcher) View.modelEventsDispatcher = options.modelEventsDispatcher;
    if (!this.initialized) this.manager.init();
    this.initialized = true;
    if (options.bgskin) this.manager.setBgSkin(options.bgskin);
  }

  // ---------------------------------------------------------------- opening

  show<Type extends DialogClass>(
    type: Type,
    options: ShowOptions<Type> = ShowOptions.showMain,
    layer: number = LayerId.main,
  ): Promise<InstanceType<Type>> {
    return this.internalShowDialog(type, layer, options);
  }

  /** Closes what lies over the home screen, unless told otherwise. */
  showMain<Type extends DialogClass>(
    type: Type,
    options: ShowOptions<Type> = ShowOptions.showMain,
    layer: number = LayerId.main,
  ): Promise<InstanceType<Type>> {
    const { closeAllOther = true, closeOnClick = true } = options;
    return this.internalShowDialog(type, layer, { ...options, closeAllOther, closeOnClick });
  }

  /** Over what is open; a click beside the dialog always closes it. */
  showPop<Type extends DialogClass>(
    type: Type,
    options: ShowOptions<Type> = ShowOptions.showPop,
    layer: number = LayerId.main,
  ): Promise<InstanceType<Type>> {
    return this.internalShowDialog(type, layer, { ...options, ...ShowOptions.showPop });
  }

  popup<Type extends DialogClass>(
    type: Type,
    options: ShowOptions<Type> = ShowOptions.showPop,
  ): Promise<InstanceType<Type>> {
    const { closeOnClick = true } = options;
    return this.internalShowDialog(type, LayerId.popup, { ...options, closeOnClick });
  }

  load<Type extends DialogClass>(type: Type, options: ShowOptions<Type> = {}): Promise<InstanceType<Type>> {
    return this.internalShowDialog(type, LayerId.loading, options);
  }

  showSystem<Type extends DialogClass>(
    type: Type,
    options: ShowOptions<Type> = {},
  ): Promise<InstanceType<Type>> {
    return this.internalShowDialog(type, LayerId.system, options);
  }

  /** Straight onto the system layer. */
  popupSystem(view: UIComponent): void {
    this.manager.getLayer(LayerId.system).addChild(view);
  }

  private internalShowDialog<Type extends DialogClass>(
    type: Type,
    layer: number,
    options: ShowOptions<Type>,
  ): Promise<InstanceType<Type>> {
    const opened = this.openDialog(type, layer, options) as Promise<InstanceType<Type>>;
    // Many callers do not look at the promise.
    opened.catch((error) => this.reportFailure(error));
    return opened;
  }

  /** Whoever opens a dialog and the tap that waits for it hear of the same failure, one right after the other. */
  private justReported: unknown;

  /** A file or an answer that did not come is no fault of the client: the player may try again. */
  readonly reportFailure = (error: unknown): void => {
    if (error === moduleClosed || error === alreadyComing || error === this.justReported) return;
    this.justReported = error;
    setTimeout(() => (this.justReported = undefined));
    if (error instanceof Error && !(error instanceof LoadError)) {
      reportError(error);
      return;
    }
    console.warn('A dialog could not load', error);
    const isRefusal = (refusalCode(error) ?? 0) > 0;
    if (!isRefusal) this.given.toastImpl?.('加载失败，请重试', {}); // the server says itself why it refuses
  };

  private async openDialog<T extends BaseDialog>(
    type: DialogClass<T>,
    layer: number,
    options: ShowOptions,
  ): Promise<T> {
    if (!options.closeAllOther) return this.buildDialog(type, layer, options);
    this.comingMainViews++;
    try {
      return await this.buildDialog(type, layer, options);
    } finally {
      this.comingMainViews--;
    }
  }

  private async buildDialog<T extends BaseDialog>(
    type: DialogClass<T>,
    layer: number,
    options: ShowOptions,
  ): Promise<T> {
    const { manager } = this;
    const params: readonly unknown[] = options.params ?? [];
    // An impatient player taps again while a slow dialog loads.
    for (const [other, given] of this.coming)
      if (other.constructor === type && !other.destroyed && isSameList(given, params)) throw alreadyComing;
    const dialog = new type(...(params as never[]));
    if (options.popIndex !== undefined) dialog.__popIndex = options.popIndex;
    if (!this.checkIsOpen(dialog)) {
      dialog.destroy();
      throw moduleClosed;
    }
    this.given.showViewEventImpl?.(dialog.moduleKey, (type as unknown as typeof View).$name);
    if (options.showLoad !== undefined) dialog.isShowLoading = options.showLoad;
    dialog.showBgMask = options.showBgMask ?? false;

    const container = options.container ?? manager.getLayer(layer);
    if (options.clearPopup) manager.removeAll(manager.popupLayer);
    if (options.closeCurrent) manager.removeAll(container, { onlyOne: true });
    if (options.closeAllOther) manager.removeAll(container, { until: UILayerManager.until });

    await this.waitFor(dialog, params, dialog.open(container, options.skin));
    if (dialog.destroyed) return dialog; // closed while it loaded
    manager.show(dialog, layer, options);
    dialog.doPopupEffect(options.animating !== false, () => {
      if (dialog.parent instanceof ModalMask) dialog.parent.checkCloseOnClick();
    });
    return dialog;
  }

  private async waitFor(
    dialog: BaseDialog,
    params: readonly unknown[],
    loaded: Promise<unknown>,
  ): Promise<void> {
    this.coming.set(dialog, params);
    try {
      await loaded;
    } catch (error) {
      // Meanwhile the player has come there by another tap.
      throw this.isDialogOpen(dialog.constructor as DialogClass) ? alreadyComing : error;
    } finally {
      this.coming.delete(dialog);
    }
  }

  /** Tells the player why, when the dialog's module is closed. */
  checkIsOpen(dialog: BaseDialog): boolean {
    return this.given.checkModuleOpenImpl?.(dialog.moduleKey, true) ?? true;
  }

  // ---------------------------------------------------------------- messages and help

  /** Result 2 is the first button, 1 the second one, the close button or a click beside the box. */
  async msgBox(
    text: string,
    style: MessageStyle = { buttons: 1 },
    key?: string,
    closeOnClick = true,
    layer: number = LayerId.system,
  ): Promise<DialogResult<boolean>> {
    const { messageBoxImpl } = this.given;
    if (!messageBoxImpl) throw new Error('messageBoxImpl is not set in ui.init');
    const box: MessageBox = await this.internalShowDialog(messageBoxImpl as DialogClass<MessageBox>, layer, {
      closeOnClick,
      params: [text, style, key],
      skin: style.skin,
    });
    if (!closeOnClick && box.lblTips) box.lblTips.visible = false;
    return box.wait<boolean>();
  }

  toast(text: string, style: ToastStyle = {}): void {
    if (!this.given.toastImpl) throw new Error('toastImpl is not set in ui.init');
    this.given.toastImpl(text, style);
  }

  /** A help id, or with `isModule` the key of a module whose help is wanted. */
  showHelp(key: number, isModule = false): Promise<BaseDialog | undefined> {
    const { helpDlgImpl } = this.given;
    if (helpDlgImpl) return this.popup(helpDlgImpl, { params: [key, isModule], closeOnClick: true });
    this.toast('暂无说明');
    return Promise.resolve(undefined);
  }

  // ---------------------------------------------------------------- loading indicator

  /** The indicator stays until everybody who asked for it has called the function they got. */
  showLoading(key: string): () => void {
    if (!this.given.loadingImpl) throw new Error('loadingImpl is not set in ui.init');
    const epoch = this.loadingEpoch;
    this.loadingNum++;
    this.updateLoading(key);
    return () => {
      if (epoch !== this.loadingEpoch || this.loadingNum === 0) return;
      this.loadingNum--;
      this.updateLoading(key);
    };
  }

  /** Whoever else may have forgotten to let go: dialogs that still load keep it. */
  forceRemoveLoading(): void {
    this.loadingEpoch++;
    this.loadingNum = 0;
    for (const dialog of this.coming.keys()) dialog.keepLoading();
    this.updateLoading('');
  }

  private updateLoading(key: string): void {
    if (this.loadingNum > 0 && !this.loadingView) {
      this.loadingView = new this.given.loadingImpl!(key);
      this.manager.show(this.loadingView, LayerId.loading);
    } else if (this.loadingNum === 0 && this.loadingView) {
      this.manager.close(this.loadingView);
      this.loadingView = null;
    }
  }

  // ---------------------------------------------------------------- finding and closing

  /** The oldest open dialog of the class, once it has been built. */
  async getDialog<T extends BaseDialog>(type: DialogClass<T>): Promise<T | undefined> {
    const dialog = this.manager.getDialogs(type)?.[0];
    await dialog?.waitCreate();
    return dialog?.destroyed ? undefined : dialog;
  }

  async closeDialog(type: DialogClass): Promise<void> {
    (await this.getDialog(type))?.close();
  }

  isDialogOpen(type: DialogClass): boolean {
    return this.manager.isDialogOpen(type);
  }

  getTopDialog(layer: number = LayerId.main): BaseDialog | undefined {
    const views = this.manager.filterChildren(
      this.manager.getLayer(layer),
      (view) => view instanceof BaseDialog,
    );
    return views[0] as BaseDialog | undefined;
  }

  /** Nothing lies over the home screen on the main layer, and no other main view is on its way. */
  get isAtHome(): boolean {
    return this.comingMainViews === 0 && (this.getTopDialog() ?? null) === UILayerManager.until;
  }

  /** The player sees the home screen, and no dialog is on its way. */
  get isHomeFree(): boolean {
    return this.isAtHome && this.coming.size === 0 && !this.room.hasPopup;
  }

  /** The dialog that holds the view, or the view itself. */
  getParentDialog(view: UIComponent): BaseDialog | undefined {
    for (let node: unknown = view; node; node = (node as UIComponent).parent)
      if (node instanceof BaseDialog) return node;
    return undefined;
  }

  adjustSaturation(value: number): void {
    this.manager.adjustSaturation(value);
  }
}

/** Or lists of equal records: who taps twice has them made twice. */
function isSameList(one: readonly unknown[], other: readonly unknown[]): boolean {
  return one.length === other.length && one.every((value, index) => isSameRecord(value, other[index]));
}

function isSameRecord(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (!isRecord(one) || !isRecord(other)) return false;
  const keys = Object.keys(one);
  return keys.length === Object.keys(other).length && keys.every((key) => Object.is(one[key], other[key]));
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  value !== null && typeof value === 'object' && Object.getPrototypeOf(value) === Object.prototype;
