/*
 * Keeps the button of one offer in step with what `find` answers. Events and the end of a
 * countdown lead to `checkShowButton`, which stores the answer in `current` and then builds or
 * repaints the button, or takes it away. The home screen and the neighbouring offers come from
 * `ctrl`, which must be set before `init` and is null again after `destroy`. A button may come and
 * go many times, while the listeners stay until `destroy`.
 */
import { type Box, NodeEvent, type UIComponent } from '#engine';
import { Button } from '../../base/component/Button';
import { HBox } from '../../base/component/HBox';
import { turningPoints } from '../../base/keepFresh';
import { acceptClick } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { EffectButton } from '../menu/EffectButton';
import { TimeLabelBaseBtnView } from '../menu/TimeLabelBaseBtnView';
import type { HomeActivityBtnCtrl } from './HomeActivityBtnCtrl';
import { HomeHint } from './HomeHint';
import type { HomeOffer } from './HomeOffer';

const usualSize = [72, 72] as const;

/** Shows the button of one offer as long as there is something to offer. */
export class HomeOfferBtn {
  ctrl: HomeActivityBtnCtrl | null = null;
  /** The button, while it exists. */
  target: UIComponent | null = null;
  private current: unknown = null;
  private hint: HomeHint | null = null;
  /** What was heard last, perhaps before there was a button. */
  private hasBadge = false;
  /**
   * Number of the latest question; an answer that carries a lower one is dropped.
   */
  private checks = 0;

  constructor(
    private readonly name: string,
    readonly offer: HomeOffer,
  ) {}

  init(): void {
    // An offer may list an event that is a turning point as well; the set keeps it from being
    // registered twice.
    for (const event of new Set([...turningPoints, ...this.offer.events]))
      eventBus.on(event, this, this.checkShowButton);
    if (this.offer.badgeEvent) eventBus.on(this.offer.badgeEvent, this, this.showBadge);
    if (this.offer.onUnlock) eventBus.on(GameEvent.MODULE_OPEN, this, this.onModuleOpen);
    void this.checkShowButton();
  }

  get needShow(): boolean {
    return Boolean(this.current);
  }

  /** Answers may come in another order than they were asked for; the latest question counts. */
  async checkShowButton(): Promise<void> {
    const check = ++this.checks;
    try {
      const found = await this.offer.find();
      // `ctrl` is null once this has been destroyed, and `build` could not do without it.
      if (check !== this.checks || !this.ctrl) return;
      this.current = found;
    } catch {
      return; // the next event asks again
    }
    if (this.needShow) this.showButton();
    else this.removeButton();
  }

  private showBadge(on: boolean): void {
    this.hasBadge = on;
    if (this.target) this.target.badge = on;
  }

  private async onModuleOpen(moduleId: number): Promise<void> {
    // After a failure or a newer question this brings no answer of its own, and `needShow` still
    // speaks of the last one accepted.
    await this.checkShowButton();
    if (this.needShow) this.offer.onUnlock?.(moduleId);
  }

  // ---------------------------------------------------------------- the button

  private showButton(): void {
    const { offer, current } = this;
    // Built once; later checks only repaint it, so it keeps its place and its listeners.
    this.target ??= this.build();
    if (offer.hasBadge) this.showBadge(offer.hasBadge(current));
    const face = this.face!;
    face.skin = read(offer.skin, current);
    if (offer.image) {
      face.image = offer.image(current);
      Object.assign(face.imageItem!, { centerY: null, bottom: 0 });
    }
    // The same button may outlast a change of offer, so the animation is set again.
    if (this.target instanceof EffectButton && offer.effect)
      this.target.changeAniRes(read(offer.effect, current));
    this.followEnd();
  }

  private get face(): Button | null {
    const { target } = this;
    return target instanceof TimeLabelBaseBtnView ? target.btnFunc : (target as Button | null);
  }

  private build(): UIComponent {
    const { offer, current } = this;
    const { home } = this.ctrl!;
    const button = offer.hasCountdown
      ? new TimeLabelBaseBtnView()
      : offer.effect
        ? new EffectButton(read(offer.effect, current))
        : new Button();
    // Set here and not only by the caller, because `face` reads it for the hint and `decorate`
    // below.
    this.target = button;
    button.name = this.name;
    // A view with a countdown takes its size from its layout.
    if (!offer.hasCountdown) button.size(...(offer.size ?? usualSize));
    Object.assign(button, offer.place);
    home.addMenuBoxButton(home[offer.box], button, this.placeIn(home[offer.box]));
    button.on(NodeEvent.CLICK, this, () => {
      if (acceptClick(button)) this.onClick();
    });
    if (offer.badge !== undefined) gameGlobal.manager.badge.on(button, offer.badge);
    if (offer.isNews || this.hasBadge) button.badge = true;
    if (offer.hint) this.hint = new HomeHint(offer.hint, home, this.face!, () => this.onClick());
    offer.decorate?.(this.face!, current);
    return button;
  }

  /** By its order among the other offers, whichever came first: rows grow to the left, columns to the bottom. */
  private placeIn(box: Box): number | undefined {
    const isRow = box instanceof HBox;
    if (this.offer.isFirst) return 0;
    // In a row the later ones stand to the left, and so does one that is first; in a column that
    // one stands above and does not matter here.
    const later = (this.ctrl?.btns ?? [])
      .filter(({ offer }) => (offer.isFirst ? isRow : offer.order > this.offer.order))
      .flatMap(({ target }) => (target?.parent === box ? box.getChildIndex(target) : []));
    // Goes just right of the last of them: with later ones at 0 and 1 it gets 2, with none 0.
    if (isRow) return Math.max(-1, ...later) + 1;
    // Goes just above the first of them. Without any the place is left to `addMenuBoxButton`.
    return later.length ? Math.min(...later) : undefined;
  }

  onClick(): void {
    if (this.offer.isNews && this.target) this.target.badge = false;
    const { screen, opener, params, open } = this.offer;
    // The hint goes before the screen opens, and its answer is passed on to `params`.
    const hintIndex = this.hint?.dismiss() ?? -1;
    if (open) open();
    else void openScreen(screen, opener, params && { params: params(this.current, hintIndex) });
  }

  removeButton(): void {
    const { target } = this;
    // Otherwise a planned end could take away a button that is built later.
    TimeEventScheduler.instance.removeTimeByTarget(this);
    this.hint?.destroy();
    this.hint = null;
    this.target = null;
    if (!target) return;
    // Read before the button is destroyed, so that the box can close the gap afterwards.
    const box = target.parent as { refresh?(): void } | null;
    target.destroy();
    box?.refresh?.();
  }

  // ---------------------------------------------------------------- its end

  private followEnd(): void {
    const { offer, target, current } = this;
    // Without an end this is 0, which is never ahead: a countdown view then hides its time, and a
    // plain button simply stays.
    const endsAt = offer.endsAt?.(current) ?? 0;
    const isAhead = endsAt > serverTime();
    if (target instanceof TimeLabelBaseBtnView) {
      target.timerVisible = isAhead;
      const onEnd = offer.outlivesCountdown ? null : this.checkShowButton;
      if (isAhead) target.createtTimeTicker(endsAt, this, onEnd);
      else target.clearTimeTick();
    } else if (offer.endsAt) {
      // This runs after each check that finds an offer, so the earlier plan has to go before a new
      // one is made.
      TimeEventScheduler.instance.removeTimeByTarget(this);
      if (isAhead) TimeEventScheduler.instance.addTimeEvent(endsAt, this, this.removeButton);
      else this.removeButton();
    }
  }

  /** The offer never comes again. */
  destroy(): void {
    // Clearing `ctrl` at the end also makes answers that are still on their way count for nothing.
    this.removeButton();
    eventBus.offOwner(this);
    this.ctrl?.destoryButton(this);
  }
}

function read(value: string | ((offer: unknown) => string), offer: unknown): string {
  return typeof value === 'function' ? value(offer) : value;
}
