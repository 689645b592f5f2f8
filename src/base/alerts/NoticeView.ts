import type { DisplayNode, Label, Rectangle, UIComponent } from '#engine';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { ui } from '../../shell/ui';
import type { CheckBox } from '../component/CheckBox';
import type { ImageView } from '../component/ImageView';
import { type Guest, GuestRank, type Wish } from '../ScreenRoom';
import { View } from '../View';

export interface Notice {
  title: string;
  text?: string;
  /** Picture in the frame. */
  face?: string;
  /** The notice goes by itself after it has been seen for this time. */
  durationMs?: number;
}

interface Deed {
  ms: number;
  format: string;
  act(): void;
}

/** Of the countdown above the notice. */
const countdownHeight = 48;

const muted = new WeakMap<object, Map<number, boolean>>();
/** By their classes. */
const single = new WeakMap<object, NoticeView>();

/**
 * A small notice over the game that says for a while what can be done, and leads there. Subclasses are built from
 * the layout of `FunctionAlertView`, call `show` and say in `act` where the button leads.
 */
export abstract class NoticeView extends View implements Guest {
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

  readonly lasts = true;
  private durationMs = 0;
  /** What it does by itself. */
  private deed: Deed | null = null;

  /** Which notice of the class "不再提示" is about. */
  protected get kind(): number {
    return 0;
  }

  get rank(): number {
    if (this.deed) return GuestRank.acting;
    return this.durationMs ? GuestRank.notice : GuestRank.standing;
  }

  /** On the pop-up layer, or in the container. */
  protected show(notice: Notice, container: DisplayNode = ui.manager.popupLayer): void {
    const { title, text = '', face = '', durationMs = 0 } = notice;
    this.lblTitle.text = title;
    this.lblName.text = text;
    this.imgHead.skin = face;
    this.durationMs = durationMs;
    if (this.parent !== container) {
      this.visible = false;
      container.addChild(this);
    }
    ui.room.invite(this);
  }

  wish(): Wish | null {
    const isWanted = !gameGlobal.curBattle?.hidesNotices && this.isAtPlace && !ui.room.hasPopup;
    return isWanted ? ui.room.cornerFor(this.width, this.height, this.headroom) : null;
  }

  /** Out of sight, a notice lives on, and its time begins anew when the player sees it again. */
  settle(place: Rectangle | null): void {
    if (place) Object.assign(this, this.parent?.globalToLocal({ x: place.x, y: place.y + this.headroom }));
    const isSeen = place !== null;
    if (this.visible === isSeen) return;
    this.visible = isSeen;
    if (isSeen) this.startTime();
    else this.stopTime();
  }

  /** Screens that hide the game hide it as well. */
  protected get isAtPlace(): boolean {
    return ui.isAtHome;
  }

  private get headroom(): number {
    return this.deed ? countdownHeight : 0;
  }

  private startTime(): void {
    if (this.durationMs) this.timerOnce(this.durationMs, this.close);
    if (!this.deed) return;
    const { ms, format, act } = this.deed;
    const end = (): void => this.closeAnd(act);
    this.startCountdown(this.lblCountDown, serverTime() + ms, { format, end });
  }

  private stopTime(): void {
    if (this.durationMs) this.clearTimer(this.close);
    this.stopCountdown(this.lblCountDown);
  }

  /** Acts by itself after the player has seen it for a while, unless he closes it before. */
  protected actAfter(ms: number, format: string, act = this.act): void {
    this.deed = { ms, format, act };
    this.lblCountDown.visible = this.imgCountDownBg.visible = true;
    ui.room.invite(this);
    if (this.visible) this.startTime();
  }

  protected abstract act(): void;

  close(): void {
    this.destroy();
  }

  /** Also when the layer below it is cleared. */
  override destroy(destroyChildren?: boolean): void {
    if (single.get(this.constructor) === this) single.delete(this.constructor);
    ui.room.leave(this);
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
