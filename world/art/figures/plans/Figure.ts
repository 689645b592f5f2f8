/*
 * Turns the description of a figure into a solid for one moment of a motion, seen from one
 * direction. The `plan` tag chooses the builder and narrows `look` to the type which that builder
 * takes. The turn is worked out once, up front, and handed on as a matrix. Persons get a finished
 * pose, while the other builders take motion and phase themselves.
 */
import { type Matrix, turnY } from '../solid/Matrix';
import type { Solid } from '../solid/Solid';
import { type BeastLook, buildBeast } from './beast';
import { type BirdLook, buildBird } from './bird';
import { buildCart, type CartLook } from './cart';
import { buildCrawler, type CrawlerLook } from './crawler';
import { buildPerson, type Layer, type PersonLook } from './person';
import { type FightStyle, personPose, restingPose } from './personMotions';
import { buildSpirit, type SpiritLook } from './spirit';

/** All that tells one figure from another. */
export type Figure =
  | { plan: 'person'; look: PersonLook; fights?: FightStyle }
  | { plan: 'beast'; look: BeastLook }
  | { plan: 'crawler'; look: CrawlerLook }
  | { plan: 'bird'; look: BirdLook }
  | { plan: 'cart'; look: CartLook }
  | { plan: 'spirit'; look: SpiritLook };

const degreesPerDirection = 45;
/** The drawn directions are 0 (away) to 4, the others are their mirror images. */
const towardsViewer = 4;
export const halfTurned = 3;

/**
 * Direction 4 gives no turn, 3 gives 45 degrees and 0 gives 180.
 */
export const turnTo = (direction: number): Matrix => turnY((towardsViewer - direction) * degreesPerDirection);

/** A figure at a share of a motion. */
export function buildFigure(
  figure: Figure,
  motion: string,
  phase: number,
  direction: number,
  layer: Layer = 'all',
): Solid {
  const turn = turnTo(direction);
  switch (figure.plan) {
    case 'person':
      // `layer` matters to persons alone; the other cases ignore it. A person without `fights`
      // strikes with 'slash'.
      return buildPerson(
        figure.look,
        personPose(motion, phase, figure.fights ?? 'slash', restingPose),
        turn,
        layer,
      );
    case 'beast':
      return buildBeast(figure.look, motion, phase, turn);
    case 'crawler':
      return buildCrawler(figure.look, motion, phase, turn);
    case 'bird':
      return buildBird(figure.look, motion, phase, turn);
    case 'cart':
      return buildCart(figure.look, motion, phase, turn);
    case 'spirit':
      return buildSpirit(figure.look, motion, phase, turn);
  }
}
