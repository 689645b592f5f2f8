import type { pb } from '#pb';
import type { MessageInit } from '../../src/net/messageClasses';
import type { RechargeType } from '../../src/shop/pay/RechargeType';
import type { ConditionKind } from '../tables/conditions';
import type { Ranking } from './core/rankings';
import type { ServerActivity } from './events/activities';
import type { GameServer } from './gameServer';
import type { Handlers } from './handlers';
import type { Player } from './player';
import type { Offer } from './shop/purchases';

/** Property id to amount. */
export type Properties = Readonly<Record<number, number>>;

/** The server's side of one feature. Everything is optional; README.md beside this file has an example. */
export interface Feature {
  /** What it answers, by the request's name. */
  answers?: Handlers;
  /** Its fields of the record that a client gets of its own player. A field belongs to one feature. */
  login?(player: Player): MessageInit<pb.UserLoginInfo>;
  /** What it adds to the role, by the module that counts it (`moduleId`). Asked often: no searching of tables. */
  power?(player: Player): Readonly<Record<number, Properties>>;
  /** What it lets others see of the role; only fields that it changes. */
  display?(player: Player): MessageInit<pb.DisplayNtf>;
  /** What it sells for money, by the kind of purchase. */
  offers?: Readonly<Partial<Record<RechargeType, Offer>>>;
  /** The player has paid for something, whatever it was; `paidToday` counts it already. */
  paid?(player: Player, yuan: number): void;
  /** Rankings that it keeps, by their type. */
  rankings?: Readonly<Record<number, Ranking>>;
  /** Activities that the operators have set up. */
  activities?: readonly ServerActivity[];
  /** Pushes for a client that has just loaded its player, or has come back after a lost connection. */
  entered?(player: Player): void;
  /** The player has gone, or his connection has. */
  left?(player: Player): void;
  /** What `login` tells, as pushes, for a client that has come back and doesn't load its player again. */
  returned?(player: Player): void;
  /** The server's day has turned, for everybody, whether he plays or not. */
  newDay?(player: Player): void;
  /** The same at five, when most chances begin anew. */
  fiveOClock?(player: Player): void;
  /** A few times a second, for what happens by itself. */
  update?(server: GameServer): void;
  killed?(killer: Player, monsterId: number, sceneId: number): void;
  /** The player has done something that conditions or tasks count (`count` in `events/deeds.ts`). */
  did?(player: Player, deed: ConditionKind, amount: number): void;
  /** The role has come to a higher level; the answer or push that brought it is still under way. */
  levelUp?(player: Player): void;
  /** Its part of a grown role, with which developers look at the screens. */
  master?(player: Player): void;
}
