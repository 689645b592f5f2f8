import type { DisplayNode, Label, UIComponent } from '#engine';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { ui } from '../../shell/ui';
import type { CheckBox } from '../component/CheckBox';
import type { ImageView } from '../component/ImageView';
import { View } from '../View';

export interface Notice {
  title: string;
  text?: string;
  /** Picture in the frame. */
  face?: string;
  /** The notice goes by itself after this time. */
  durationMs?: number;
}

/** Between two looks for something that it must not cover. */
const lookMs = 100;

const muted = new WeakMap<object, Map<number, boolean>>();
/** By their classes. */
const single = new WeakMap<object, NoticeView>();

/**
 * A small notice over the game that says for a while what can be done, and leads there. Subclasses are built from
 * the layout of `FunctionAlertView`, call `show` and say in `act` where the button leads.
 */
export abstract class NoticeView extends View {
  /** What the player does not want to see again in this run; each class has its own. */
  static get _chkMap(): Map<number, boolean> {
    const own = muted.get(this) ?? new Map<number, boolean>();
    muted.set(this, own);
    return own;
  }

  static isNoPop(kind = 0): boolean {
    return this._chkMap.get(kind) === true;
  }

  /** For notices that stand once at a time: the one that stands, or a new one. */
  static getInstance<Notice extends NoticeView>(this: new () => Notice): Notice {
    const notice = (single.get(this) as Notice | undefined) ?? new this();
    single.set(this, notice);
    return notice;
  }

  /** What it tells is no longer true. */
  static dismiss(): void {
    single.get(this)?.close();
  }

  declare lblTitle: Label;
  declare lblName: Label;
  declare imgHead: ImageView;
  declare chkPop: CheckBox;
  declare lblCountDown: Label;
  declare imgCountDownBg: UIComponent;

  /** Which notice of the class "不再提示" is about. */
  protected get kind(): number {
    return 0;
  }

  protected override createChildren(): void {
    super.createChildren();
    this.centerX = 180;
    this.bottom = 280;
  }

  /** On the pop-up layer, or in the container. */
  protected show(notice: Notice, container: DisplayNode = ui.manager.popupLayer): void {
    const { title, text = '', face = '', durationMs } = notice;
    this.lblTitle.text = title;
    this.lblName.text = text;
    this.imgHead.skin = face;
    container.addChild(this);
    if (durationMs) this.timerOnce(durationMs, this.close);
    this.giveWay();
    this.timerLoop(lookMs, this.giveWay);
  }

  private giveWay(): void {
    this.visible = this.hasRoom() && this.isInFront;
  }

  /** One is seen at a time: the latest, or one that will act by itself. */
  private get isInFront(): boolean {
    const notices = (this.parent?.children ?? []).filter(
      (child): child is NoticeView => child instanceof NoticeView && child.hasRoom(),
    );
    return this === (notices.findLast(({ lblCountDown }) => lblCountDown.visible) ?? notices.at(-1));
  }

  /** Out of sight, a notice lives on. */
  protected hasRoom(): boolean {
    return !gameGlobal.curBattle?.hidesNotices;
  }

  /** Acts by itself after a while, unless the player closes the notice before. */
  protected actAfter(ms: number, format: string, act = this.act): void {
    const end = (): void => this.closeAnd(act);
    this.startCountdown(this.lblCountDown, serverTime() + ms, { format, end });
    this.lblCountDown.visible = this.imgCountDownBg.visible = true;
  }

  protected abstract act(): void;

  close(): void {
    this.destroy();
  }

  /** Also when the layer below it is cleared. */
  override destroy(destroyChildren?: boolean): void {
    if (single.get(this.constructor) === this) single.delete(this.constructor);
    super.destroy(destroyChildren);
  }

  protected onChkPopChange(): void {
    (this.constructor as typeof NoticeView)._chkMap.set(this.kind, this.chkPop.selected);
  }

  protected onBtnCloseClick(): void {
    this.close();
  }

  protected onBtnFuncClick(): void {
    this.closeAnd(this.act);
  }

  private closeAnd(act: () => void): void {
    this.close();
    act.call(this);
  }
}
