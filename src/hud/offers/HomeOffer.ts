import type { Point } from '#engine';
import type { Button } from '../../base/component/Button';
import type { Opener } from '../../core/link/openScreen';
import type { ViewName } from '../../shell/ViewName';
import type { HintRule } from './HomeHint';

type HomeBox =
  | 'boxMenuLeft'
  | 'boxMenuRight'
  | 'boxMenuTop1'
  | 'boxMenuTop2'
  | 'boxMenuTop3'
  | 'boxGoalButton'
  | 'boxBatchHomeSheets';

type Nothing = false | null | undefined;

/**
 * A button of the home screen that comes and goes with what is on offer. A feature lists its own in a file
 * `homeOffers.ts`; they are found by themselves. `Offer` is what the manager knows of it.
 */
export interface HomeOffer<Offer = unknown> {
  /** Among the buttons that are there from the start. */
  order: number;
  box: HomeBox;
  /** It goes before the buttons that stand in the box. */
  isFirst?: boolean;
  /** Where the box does not arrange its buttons. */
  place?: Partial<Point & { bottom: number }>;
  /** 72 by 72 otherwise. */
  size?: readonly [width: number, height: number];
  skin: string | ((offer: Offer) => string);
  /** A second picture at the foot of the button. */
  image?(offer: Offer): string;
  /** An animation runs around the button. */
  effect?: string | ((offer: Offer) => string);

  /** What is on offer now. A promise that fails leaves all as it is. */
  find(): Offer | Nothing | Promise<Offer | Nothing>;
  /** Events of the model that may change what `find` and `hasBadge` answer, besides a new day, level or connection. */
  events: readonly string[];
  /** End in ms of server time; the offer is looked up again then. */
  endsAt?(offer: Offer): number;
  /** The time that is left runs below the button. */
  hasCountdown?: boolean;
  /** The button stays when its countdown has run out. */
  outlivesCountdown?: boolean;

  /** Whether its button has a red point. */
  hasBadge?(offer: Offer): boolean;
  /** Number of its red point, where other screens show the same one or one above it. */
  badge?: number;
  /** It has a red point until it is tapped. */
  isNews?: boolean;
  hint?: HintRule;
  /** Raised with the value of its red point, where nobody can be asked. */
  badgeEvent?: string;

  /** What a tap opens. */
  screen: ViewName;
  opener?: Opener;
  /** `hintIndex`: what the hint beside the button spoke of, -1 without one. */
  params?(offer: Offer, hintIndex: number): readonly unknown[];
  /** For screens that are reached another way. */
  open?(): unknown;
  /** Opens the offer as soon as the player unlocks this module, by its id. */
  onUnlock?(moduleId: number): void;
  /** For what a button has beside its picture. */
  decorate?(button: Button, offer: Offer): void;
}

/** So that the parts of an offer agree about what it offers. */
export const homeOffer = <Offer>(offer: HomeOffer<Offer>): HomeOffer => offer as unknown as HomeOffer;
