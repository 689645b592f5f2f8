import { gameConf } from '../../../tables/content/settings/gameConf';
import { findRow } from '../../../tables/lookup';
import type { Clock } from '../../clock';
import type { Player, Stack } from '../../player';
import { drawDrops } from '../../scene/drops';
import type { Scene } from '../../scene/Scene';
import { type Opponent, opponent } from '../robots';

export interface Cart {
  /** A player, or somebody whom nobody plays. */
  owner: Player | null;
  robot: Opponent | null;
  kind: number;
  arrivesAtMs: number;
  /** How often players have robbed it. */
  robbed: number;
  /** Where a player fights its guard, or has done so. */
  fight: Scene | null;
  /** A robot lies in wait for it. */
  ambush: { atMs: number; robber: Opponent } | null;
  isDouble: boolean;
  hasArrived: boolean;
}

/** The road of one server. */
export interface Road {
  /** By the owners. */
  carts: Map<number, Cart>;
  /** Ends of the double rewards that guilds have bought, in seconds, by guild. */
  doubles: Map<number, number>;
  /** For each place between the robots how often one has set out from there. */
  turns: number[];
}
export const emptyRoad = (): Road => ({ carts: new Map(), doubles: new Map(), turns: [] });

const wayMs = gameConf.escortTime * 1000;
const robots = 10;
const firstDriver = 300;
const drivers = 7 * robots;
/** One of the robots' carts always is in its double time, and one is being robbed by another robot. */
const doublePlace = 3;
const robbery = { from: 0.4, to: 0.5 } as const;
/** So long an ambush lasts. */
const ambushMs = 45_000;

/** All carts, those of players and those of robots, who follow each other at equal distances. */
export function cartsOn(road: Road, { nowMs }: Clock): Map<number, Cart> {
  const { carts, turns } = road;
  for (const [id, { robot, arrivesAtMs }] of carts) if (robot && arrivesAtMs <= nowMs) carts.delete(id);
  for (let place = 0; place < robots; place++) {
    const turn = Math.floor(nowMs / wayMs + place / robots);
    if (turns[place] === turn) continue;
    turns[place] = turn;
    const driver = (turn * robots + place) % drivers;
    const robot = opponent({ level: 40 + ((driver * 7) % 50) }, firstDriver + driver);
    const cart = newCart(null, driver % 3 === 0 ? 2 : 1, (turn + 1 - place / robots) * wayMs);
    carts.set(robot.id, { ...cart, robot, isDouble: place === doublePlace });
  }
  return carts;
}

export const newCart = (owner: Player | null, kind: number, arrivesAtMs: number): Cart => ({
  owner,
  robot: null,
  kind,
  arrivesAtMs,
  robbed: 0,
  fight: null,
  ambush: null,
  isDouble: false,
  hasArrived: false,
});

/** Sometimes a robot who is on the road himself lies in wait for a player. */
export function planAmbush({ carts }: Road, cart: Cart, clock: Clock): void {
  const robbers = [...carts.values()].flatMap(({ robot }) => robot ?? []);
  if (clock.chance() < 0.5 || robbers.length === 0) return;
  const atMs = clock.nowMs + (0.2 + 0.5 * clock.chance()) * (cart.arrivesAtMs - clock.nowMs);
  cart.ambush = { atMs, robber: clock.pick(robbers) };
}

const progressOf = ({ arrivesAtMs }: Cart, nowMs: number): number => 1 - (arrivesAtMs - nowMs) / wayMs;

export function isBeingRobbed(cart: Cart, nowMs: number): boolean {
  if (cart.fight && !cart.fight.isEmpty) return true;
  if (!cart.robot) return cart.ambush !== null && nowMs >= cart.ambush.atMs - ambushMs;
  const progress = progressOf(cart, nowMs);
  return progress >= robbery.from && progress < robbery.to;
}

/** How often it has been robbed, by whomever. */
export const robberiesOf = (cart: Cart, nowMs: number): number =>
  cart.robbed + (cart.robot && progressOf(cart, nowMs) >= robbery.to ? 1 : 0);

/** Of the cargo: what each robbery takes away. */
export const robbersShare = (kind: number): number => findRow('EscortConfs', kind)!.attenuation! / 10_000;

export const cargoOf = (kind: number, share: number, { clock }: Player): Stack[] =>
  drawDrops(findRow('EscortConfs', kind)!.reward!, clock).map(([id, amount]) => [
    id,
    Math.floor(amount * share),
  ]);
