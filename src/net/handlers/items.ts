import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { Handlers } from './Handlers';
import { ownPlayer } from './ownPlayer';
import { battleOfKind } from './PushedBattle';

export const itemHandlers: Handlers = {
  onBagForceNtf({ goods }) {
    ownPlayer().updateData(goods);
    const copy = battleOfKind('ExpCopyBattle', 'GoldCopyBattle', 'ResourceCopyBattle');
    if (copy) copy.onDrop(goods);
    else gameGlobal.manager.show.showTipDrop(goods);
  },

  onAuctionItemBagNtf({ items }) {
    const { auctionItems } = ownPlayer();
    for (const { index, count } of items) {
      if (count > 0) auctionItems.updateData([{ index, count: Number(count) }]);
      else auctionItems.remove(index);
    }
    auctionItems.each((item) => {
      item.isBinding = true;
    });
    eventBus.event(GameEvent.ITEM_BINDING_CHANGE);
  },

  onZodiacRuneNtf({ zodiacs, effectIds }) {
    const player = ownPlayer();
    player.updateZodiacsData(zodiacs);
    player.updateZodiacsSuits(effectIds);
  },

  onInheritBagNtf({ inheritEquips, setInfo }) {
    const player = ownPlayer();
    player.updateInheritData(inheritEquips);
    player.updateInheritSuitInfo(Object.fromEntries(setInfo));
  },

  onEquipGrowUpNtf({ hero, equips }) {
    const player = ownPlayer();
    player.updateHeros(hero);
    player.equips.updateData(equips);
  },
};
