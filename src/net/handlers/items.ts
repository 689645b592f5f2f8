/*
 * Applies pushed changes of bags and equipment to the player's data. Where an event follows, it is
 * fired last, so listeners read the finished state.
 */
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { Handlers } from './Handlers';
import { battleOfKind } from './PushedBattle';

export const itemHandlers: Handlers = {
  onBagForceNtf({ goods }) {
    gameGlobal.manager.player.me.updateData(goods);
    const copy = battleOfKind('ExpCopyBattle', 'GoldCopyBattle', 'ResourceCopyBattle');
    // The goods are credited by now, so this only chooses who shows them: a resource copy scene
    // itself, or the general drop tip.
    if (copy) copy.onDrop(goods);
    else gameGlobal.manager.show.showTipDrop(goods);
  },

  onAuctionItemBagNtf({ items }) {
    const { auctionItems } = gameGlobal.manager.player.me;
    for (const { index, count } of items) {
      // A count of 0 or less removes the entry at that index; a positive one is converted to a
      // plain number and stored.
      if (count > 0) auctionItems.updateData([{ index, count: Number(count) }]);
      else auctionItems.remove(index);
    }
    // Goes over the whole bag, since the entries stored above carry only an index and a count.
    auctionItems.each((item) => {
      item.isBinding = true;
    });
    eventBus.event(GameEvent.ITEM_BINDING_CHANGE);
  },

  onZodiacRuneNtf({ zodiacs, effectIds }) {
    const player = gameGlobal.manager.player.me;
    player.updateZodiacsData(zodiacs);
    player.updateZodiacsSuits(effectIds);
    eventBus.event(GameEvent.ZODIACS_CHANGED);
  },

  onInheritBagNtf({ inheritEquips, setInfo }) {
    const player = gameGlobal.manager.player.me;
    player.updateInheritData(inheritEquips);
    player.updateInheritSuitInfo(Object.fromEntries(setInfo));
    eventBus.event(GameEvent.INHERIT_CHANGED);
  },

  onEquipGrowUpNtf({ hero, equips }) {
    const player = gameGlobal.manager.player.me;
    player.updateHeros(hero);
    player.equips.updateData(equips);
  },
};
