/*
 * Players send carts along a road of their server, and others may rob them in a duel before they
 * arrive. A cart stores just its arrival time and a planned ambush; liveOn settles what has become
 * due, on ticks and before an answer that depends on it. Robbing goes through checkRobbery, then
 * the scene rules of escortRobbery, and ends in rob, which changes both players' carts. The log
 * and the set of robbers belong to the player and start afresh with a new cart, while the cart
 * itself stays on the road until its owner collects the reward.
 */
import { pb } from '#pb';
import type { MessageInit } from '../../../../src/net/messageClasses';
import { Privilege } from '../../../../src/shell/constants/Privilege';
import { copyScene } from '../../../tables/content/modes/copies';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { findRow } from '../../../tables/lookup';
import type { Clock } from '../../clock';
import { combat } from '../../core/hero';
import { count } from '../../events/deeds';
import type { Feature } from '../../feature';
import { realmPlace } from '../../growth/realm';
import { Refusal } from '../../handlers';
import type { Player } from '../../player';
import type { Scene, SceneRules } from '../../scene/Scene';
import { fullPrivilege } from '../../shop/monthCards';
import { callGuild } from '../../social/chat';
import { guildOf, ownGuild } from '../../social/guild/guilds';
import { stacksIn } from '../../stacks';
import { duel } from '../duel';
import { lost, prize } from '../prize';
import {
  type Cart,
  cargoOf,
  cartsOn,
  emptyRoad,
  isBeingRobbed,
  newCart,
  planAmbush,
  type Road,
  robberiesOf,
  robbersShare,
} from './escortRoad';

/** What the log tells; some name another player. */
const event = { robbed: 1, arrived: 2, hasRobbed: 3, regained: 4, repelled: 5 } as const;
const rememberedEvents = 20;
/** The client's clock may be a little ahead. */
const toleranceMs = 1000;

/**
 * robbedBy holds the ids of those who robbed the present cart, robots included; rob() looks a
 * victim up here to give cargo back.
 */
const stateOf = () => ({ events: [] as MessageInit<pb.EscortEvent>[], robbedBy: new Set<number>() });
const countsOf = () => ({ escortNumber: 0, robNumber: 0 });
const today = (player: Player) => player.part(countsOf, player.clock.fiveOClockSeconds);

const roadOf = ({ server, serverId }: Player): Road => server.part(emptyRoad, serverId);
/**
 * The map holds robots' carts under their own ids too, so finding an entry is not enough: the
 * owner must be this very player.
 */
const cartOf = (player: Player): Cart | undefined => {
  const cart = cartsOn(roadOf(player), player.clock).get(player.userId);
  return cart?.owner === player ? cart : undefined;
};
const nameOf = ({ owner, robot }: Cart): string => owner?.nickName ?? robot!.name;
const mostRobberies = ({ kind }: Cart): number => findRow('EscortConfs', kind)!.robbed!;
/**
 * In seconds, unlike the milliseconds of a cart. It is 0 for a player without a guild and for a
 * guild that has bought nothing, which reads as long expired.
 */
const doubleUntil = (player: Player): number => roadOf(player).doubles.get(guildOf(player)?.id ?? 0) ?? 0;

const escortsLeft = (player: Player): number =>
  gameConf.escortProtect + fullPrivilege(player, Privilege.escorts) - today(player).escortNumber;
const robberiesLeft = (player: Player): number =>
  gameConf.escortBattle + fullPrivilege(player, Privilege.robberies) - today(player).robNumber;

function ownCart(player: Player): Cart {
  const cart = cartOf(player);
  if (!cart) throw new Refusal(1, '当前没有镖车');
  return cart;
}

/**
 * The newest event comes first. With 20 remembered, the 21st pushes out the oldest; Math.min keeps
 * a shorter list from being stretched with holes. The client is sent the new event alone, and gets
 * the whole list with EscortInfoAck.
 */
function tell(player: Player, eventId: number, param1 = ''): void {
  const { events } = player.part(stateOf);
  events.unshift({ eventId, param1 });
  events.length = Math.min(events.length, rememberedEvents);
  player.push(new pb.EscortEventNtf({ events: [{ eventId, param1 }] }));
}

// ---------------------------------------------------------------- what a client sees of a cart

function infoOf(cart: Cart, { nowMs }: Clock): MessageInit<pb.EscortUserInfo> {
  // Rounding up shows 1 second while even 1 ms remains, so 0 means that the cart has really
  // arrived.
  return {
    remainTime: Math.max(0, Math.ceil((cart.arrivesAtMs - nowMs) / 1000)),
    robberNumber: isBeingRobbed(cart, nowMs) ? 1 : 0,
    curEscortId: cart.kind,
    robNumber: robberiesOf(cart, nowMs),
    ...(cart.owner ? ofPlayer(cart.owner) : ofRobot(cart)),
  };
}

function ofPlayer(owner: Player): MessageInit<pb.EscortUserInfo> {
  const { layer, level } = realmPlace(owner);
  return {
    userId: owner.userId,
    name: owner.nickName,
    level: owner.level,
    avatar: owner.avatar,
    combat: combat(owner),
    guildName: guildOf(owner)?.name,
    multiRewardTime: doubleUntil(owner),
    hierarchyLayer: layer,
    hierarchyLevel: level,
  };
}

/**
 * Only for carts without an owner, which have a robot. Its rank is made up from its level: level
 * 45 gives layer ceil(45 / 20) = 3 and level 1 + 45 % 10 = 6.
 */
function ofRobot({ robot, isDouble, arrivesAtMs }: Cart): MessageInit<pb.EscortUserInfo> {
  const { id: userId, name, lvl: level, combat } = robot!;
  return {
    userId,
    name,
    level,
    combat,
    multiRewardTime: isDouble ? Math.floor(arrivesAtMs / 1000) : 0,
    hierarchyLayer: Math.ceil(level / 20),
    hierarchyLevel: 1 + (level % 10),
  };
}

// ---------------------------------------------------------------- the way of a player's cart

/** What time has brought: an ambush, the end of the way. */
function liveOn(player: Player): void {
  const cart = roadOf(player).carts.get(player.userId);
  const { nowMs } = player.clock;
  // hasArrived makes repeated calls harmless: the arrival is told once, and the doubling is not
  // judged again.
  if (cart?.owner !== player || cart.hasArrived) return;
  const { ambush } = cart;
  // The ambush comes before the arrival, so that a late call still counts a robbery on the way.
  // One planned for after the arrival is dropped: a cart due at minute 20 and hurried at minute 4
  // arrives at minute 12, and an ambush at minute 13 misses it.
  if (ambush && ambush.atMs <= Math.min(nowMs, cart.arrivesAtMs)) {
    cart.ambush = null;
    robbed(player, cart, ambush.robber);
  }
  if (cart.arrivesAtMs > nowMs) return;
  cart.hasArrived = true;
  // Measured against the arrival, not against the time of this call, so a late tick costs nobody
  // his double reward.
  cart.isDouble = doubleUntil(player) * 1000 >= cart.arrivesAtMs;
  tell(player, event.arrived);
}

function robbed(owner: Player, cart: Cart, { id, name }: { id: number; name: string }): void {
  // At the limit nothing happens at all: no event, and no robber to take revenge on.
  if (cart.robbed >= mostRobberies(cart)) return;
  cart.robbed++;
  owner.part(stateOf).robbedBy.add(id);
  tell(owner, event.robbed, name);
}

// ---------------------------------------------------------------- robbing

/** Who may not rob a cart hears it before he leaves the place where he is. */
export function checkRobbery(player: Player, ownerId: number, sceneId: number): Cart {
  const cart = cartsOn(roadOf(player), player.clock).get(ownerId);
  const { nowMs } = player.clock;
  // The scene must be the one for the cart's kind; a mismatch is refused just like a cart that has
  // arrived or does not exist.
  if (!cart || cart.arrivesAtMs <= nowMs || copyScene.escort(cart.kind) !== sceneId)
    throw new Refusal(1, '镖车已经抵达');
  if (ownerId === player.userId) throw new Refusal(1, '自己的镖车无法劫镖');
  if (robberiesLeft(player) <= 0) throw new Refusal(1, '劫镖次数不足');
  if (isBeingRobbed(cart, nowMs)) throw new Refusal(1, '镖车正在被劫');
  if (robberiesOf(cart, nowMs) >= mostRobberies(cart)) throw new Refusal(1, '镖车已无货可劫');
  return cart;
}

/** The fight against a cart's guard, until the cart has arrived. */
export function escortRobbery(scene: Scene, player: Player, ownerId: number): SceneRules {
  // Checked again when the scene is made, and before cart.fight is set, so that a refusal leaves
  // the cart as it was.
  const cart = checkRobbery(player, ownerId, scene.row.idx!);
  // Keeps the very counts that were charged on joining, so that a refund goes to the same day even
  // if five o'clock passes during the fight.
  let day: ReturnType<typeof today> | undefined;
  let told = 0;
  // From now on isBeingRobbed keeps others away while the scene has somebody in it. The reference
  // is not cleared here, as an empty scene no longer counts.
  cart.fight = scene;
  scene.match = { power: cart.owner ? combat(cart.owner) : cart.robot!.combat };
  scene.populate();
  const { end, fallen, isOver, cutOff } = duel(scene, player, (result) => {
    const goodsChanges = result ? rob(player, ownerId, cart) : undefined;
    tell(player, result ? event.hasRobbed : event.repelled, nameOf(cart));
    player.push(new pb.EscortFightEndNtf({ result, goodsChanges }));
  });
  return {
    fallen,
    joined() {
      day = today(player);
      day.robNumber++;
    },
    cutOff: () =>
      cutOff(() => {
        // Nothing to give back when he was cut off before he had joined.
        if (day) day.robNumber--;
      }),
    update(now) {
      if (now >= cart.arrivesAtMs) end(lost);
      // At the start, and when the owner has hurried his cart.
      if (isOver() || told === cart.arrivesAtMs) return;
      // Remembering the arrival that was told, not the time left, sends one message per change
      // instead of one per tick.
      told = cart.arrivesAtMs;
      player.push(new pb.EscortRemainTimeUpdateNtf({ remainTime: Math.ceil((told - now) / 1000) }));
    },
  };
}

/** Who has been robbed by the owner gets his own cargo back besides. */
function rob(player: Player, ownerId: number, cart: Cart): pb.Goods {
  // For a player's cart the limit, the log and the revenge list matter; a robot's cart needs just
  // the count, whose limit checkRobbery has tested.
  if (cart.owner) robbed(cart.owner, cart, { id: player.userId, name: player.nickName });
  else cart.robbed++;
  const own = cartOf(player);
  // delete() comes first on purpose: the revenge is used up even when he has no cart or it has
  // lost nothing. The last test keeps the count from falling below 0.
  if (player.part(stateOf).robbedBy.delete(ownerId) && own && own.robbed > 0) {
    own.robbed--;
    tell(player, event.regained);
  }
  return prize(player, ...cargoOf(cart.kind, robbersShare(cart.kind), player));
}

// ---------------------------------------------------------------- requests

export const escort: Feature = {
  answers: {
    EscortInfoReq(_, player) {
      // Settled first, so that the log in the answer already tells of an ambush or arrival that is
      // due.
      liveOn(player);
      const cart = cartOf(player);
      const { events } = player.part(stateOf);
      return new pb.EscortInfoAck({
        userEscortInfo: today(player),
        escortInfo: cart && { ...infoOf(cart, player.clock), events },
        multiRewardTime: doubleUntil(player),
      });
    },

    // A cart that has arrived but is not yet collected is shown to its owner alone.
    EscortListInfoReq: (_, player) =>
      new pb.EscortListInfoAck({
        data: [...cartsOn(roadOf(player), player.clock).values()]
          .filter(({ owner, hasArrived }) => !hasArrived || owner === player)
          .map((cart) => infoOf(cart, player.clock)),
      }),

    EscortStartReq({ escortId }, player) {
      const row = findRow('EscortConfs', escortId);
      if (!row) throw new Refusal(1, '没有这种镖车');
      if (cartOf(player)) throw new Refusal(1, '镖车已在途中');
      if (escortsLeft(player) <= 0) throw new Refusal(1, '次数不足');
      const changeGoods = player.take(...row.consume!);
      today(player).escortNumber++;
      const road = roadOf(player);
      const cart = newCart(player, escortId, player.clock.nowMs + gameConf.escortTime * 1000);
      road.carts.set(player.userId, cart);
      // Replaces both fields within the stored object, so old robbers and events do not carry over
      // to the new cart.
      Object.assign(player.part(stateOf), stateOf());
      planAmbush(road, cart, player.clock);
      return new pb.EscortStartAck({ changeGoods, success: true });
    },

    EscortQuickReq(_, player) {
      const cart = ownCart(player);
      const { nowMs } = player.clock;
      if (cart.arrivesAtMs <= nowMs) throw new Refusal(1, '镖车已经抵达');
      const changeGoods = player.take(...stacksIn(gameConf.escortAccelerate));
      // Halves what is left, so 1200 seconds become 600, then 300. The ambush keeps its time, and
      // a running fight notices the changed arrival in its update.
      cart.arrivesAtMs = nowMs + (cart.arrivesAtMs - nowMs) / 2;
      return new pb.EscortQuickAck({ changeGoods, escortInfo: infoOf(cart, player.clock) });
    },

    EscortReceiveRewardReq(_, player) {
      const cart = ownCart(player);
      if (cart.arrivesAtMs > player.clock.nowMs + toleranceMs) throw new Refusal(1, '镖车尚未抵达');
      // A cart accepted within the tolerance would still count as on its way; pulling the arrival
      // back to now lets liveOn finish it and decide the doubling.
      cart.arrivesAtMs = Math.min(cart.arrivesAtMs, player.clock.nowMs);
      liveOn(player);
      // Needs liveOn before it, which may still change robbed and isDouble. With a robbers' share
      // of 0.1, two robberies and a double reward it is (1 - 0.2) * 2 = 1.6 of the cargo.
      const share = (1 - cart.robbed * robbersShare(cart.kind)) * (cart.isDouble ? 2 : 1);
      roadOf(player).carts.delete(player.userId);
      count(player, 'escorts');
      return new pb.EscortReceiveRewardAck({
        changeGoods: player.give(...cargoOf(cart.kind, share, player)),
      });
    },

    EscortMultiRewardReq(_, player) {
      const { id } = ownGuild(player);
      if (doubleUntil(player) > player.clock.nowSeconds) throw new Refusal(1, '双倍奖励已开启');
      const changeGoods = player.take(...stacksIn(gameConf.escortDouble));
      const multiRewardTime = player.clock.nowSeconds + gameConf.escortDoubleDuration;
      // Stored by guild, so it holds for any member whose cart arrives in time. The test above
      // means that it can only replace an end that has passed.
      roadOf(player).doubles.set(id, multiRewardTime);
      callGuild(
        player,
        `我开启了全帮会押镖双倍奖励，${gameConf.escortDoubleDuration / 60}分钟内有效，快去押镖吧！`,
      );
      return new pb.EscortMultiRewardAck({ multiRewardTime, changeGoods });
    },
  },

  update({ players }) {
    for (const player of players.values()) liveOn(player);
  },
};
