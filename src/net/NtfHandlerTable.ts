import { pb } from '#pb';
import { gameGlobal } from '../shell/gameGlobal';
import { goodsOf } from './goodsOf';
import { battleResultHandlers } from './handlers/battleResults';
import { coreHandlers } from './handlers/core';
import { eventHandlers } from './handlers/events';
import { growthHandlers } from './handlers/growth';
import { itemHandlers } from './handlers/items';
import { modeHandlers } from './handlers/modes';
import { sceneHandlers } from './handlers/scene';
import { shopHandlers } from './handlers/shop';
import { socialHandlers } from './handlers/social';
import type { HandlerTable } from './SocketConnection';

/**
 * Takes what the server pushes to the features. Messages without an entry are dropped: the server also tells of
 * modes that this client doesn't have.
 */
export const NtfHandlerTable: HandlerTable = Object.freeze(
  Object.assign(
    Object.create(null),
    coreHandlers,
    itemHandlers,
    growthHandlers,
    eventHandlers,
    shopHandlers,
    modeHandlers,
    socialHandlers,
    sceneHandlers,
    battleResultHandlers,
    { onUnknownPacket: takeLateGoods },
  ),
);

/** An answer that comes after its time-out has changed what the player has all the same. */
function takeLateGoods(message: pb.Message): void {
  if (!pb.nameOf(message)?.endsWith('Ack')) return;
  for (const goods of goodsOf(message)) gameGlobal.manager.player.me.updateData(goods);
}
