/*
 * Handles the bag: using items, selling out table rows to the client, enlarging the bag, and the
 * luck that oil brings. `GiftUseReq` sorts an item by its type into potion, oil, party ticket or
 * container, and each branch makes its checks before it takes anything. Containers get their
 * contents from `contentsOf`, and payment and gains go through one trade. Luck and bought cells
 * live in parts of the player; login reports both, and luck also feeds the power.
 */
import { pb } from '#pb';
import { ItemType } from '../../../src/shell/constants/itemKinds';
import { Privilege } from '../../../src/shell/constants/Privilege';
import { propId } from '../../../src/shell/constants/propId';
import { rowsOf } from '../../tables/build';
import { gameConf } from '../../tables/content/settings/gameConf';
import { item } from '../../tables/itemIds';
import { findRow, itemRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { toArray } from '../../tables/rows';
import { powerChanged, skillGains, sum } from '../core/hero';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import { checkNoParty, openParty } from '../modes/partyCopies';
import { isPiece } from '../pieces';
import { isAmount, type Player, type Stack } from '../player';
import { whereaboutsOf } from '../scene/whereabouts';
import { fullPrivilege } from '../shop/monthCards';
import { noteCash } from '../shop/wallet';
import { spendAuctioned } from './auctionShares';

const masterCount = 500;
/**
 * Pieces are handed out for the first, fifth, ninth and so on of each item type.
 */
const everyNth = 4;
const potions: readonly number[] = [ItemType.healthPotion, ItemType.manaPotion];
const luckOf = () => ({ level: 0 });
const capacityOf = () => ({ cells: gameConf.pkgMin as number });
/** Member levels and cards bring some cells on top. */
const capacity = (player: Player): number =>
  Math.min(gameConf.pkgMax, player.part(capacityOf).cells + fullPrivilege(player, Privilege.bagCells));

export const use: Feature = {
  answers: {
    // A count below 1 is read as 1. The order of the branches matters: potions, oil and tickets
    // leave early, and what remains is treated as something to open.
    GiftUseReq({ itemId, count, useAuction }, player) {
      const row = itemRow(itemId);
      const times = Math.max(1, count);
      if (!row) throw new Refusal(1, '没有这种物品');
      if (player.level < row.level!) throw new Refusal(1, `需要达到${row.level}级`);
      const cost: Stack = [itemId, times];
      if (potions.includes(row.type!)) {
        const [prop, amount] = row.useTypePrams as [number, number];
        // Potions need a living actor in a scene, since the effect is applied there. Full health
        // refuses before the potion is taken; the other property has no such check.
        const { scene } = player.part(whereaboutsOf);
        const drinker = scene?.players.get(player.userId);
        if (!drinker?.isAlive) throw new Refusal(1, '无法使用药品');
        if (prop === propId.health && drinker.hp >= drinker.maxHp) throw new Refusal(1, '生命已满');
        const goodsChanges = player.take(cost);
        scene!.drink(player, prop, amount * times);
        return new pb.GiftUseAck({ goodsChanges });
      }
      if (row.type === ItemType.blessingOil) {
        const goodsChanges = player.take(cost);
        return new pb.GiftUseAck({ goodsChanges, lucky: bless(player, times) });
      }
      if (row.type === ItemType.partyTicket) {
        // Comes before the ticket is taken, so a refusal costs nothing. One ticket is used
        // whatever the count says.
        checkNoParty(player);
        const goodsChanges = player.take([itemId, 1]);
        return new pb.GiftUseAck({ goodsChanges, sceneId: openParty(player, itemId) });
      }
      // Comes before the contents are drawn, which keeps the number of draws within what the
      // player owns.
      if (player.owned(itemId) < times) throw new Refusal(1, `${row.name}不足`);
      // Each unit is drawn by itself: three boxes mean three separate draws.
      const gains = Array.from({ length: times }, () => contentsOf(itemId, player)).flat();
      // An item without contents is refused here, before the trade could use it up.
      if (gains.length === 0) throw new Refusal(1, '此物不能直接使用');
      const goodsChanges = player.trade({ costs: [cost], gains });
      noteCash(player, gains);
      spendAuctioned(player, cost, useAuction === 1);
      return new pb.GiftUseAck({ goodsChanges });
    },

    /** Rows of items that the client's tables lack. */
    GetItemGiftTableReq: ({ ids }) =>
      new pb.GetItemGiftTableAck({
        data: ids.flatMap((id) => {
          // Unknown ids are dropped, so the answer can hold fewer rows than were asked for.
          const row = itemRow(id);
          return row ? JSON.stringify(toArray('items', row)) : [];
        }),
      }),

    BagBreakReq() {
      throw new Refusal(1, '此物不可分解');
    },

    BagExpandLimitReq({ count }, player) {
      const bought = player.part(capacityOf);
      if (count < 1) throw new Refusal(1, '数量有误');
      // Measured with the privilege cells included: with a maximum of 200 and a capacity of 195,
      // five more fit and six are refused.
      if (capacity(player) + count > gameConf.pkgMax) throw new Refusal(1, '背包已扩展到最大');
      // Cells are added after the payment, so a refused payment leaves the bag as it was.
      player.take([item.bagExpansion, count]);
      bought.cells += count;
      return new pb.BagExpandLimitAck({ total: capacity(player) });
    },
  },

  /** Some of everything that lies in the bag, and of each kind of pieces. */
  master(player) {
    player.part(capacityOf).cells = gameConf.pkgMax;
    const kinds = new Map<number, number>();
    for (const { idx, type } of rowsOf('items').values()) {
      const known = kinds.get(type!) ?? 0;
      // Counted before the skips below, so skipped items use up places in the count as well.
      kinds.set(type!, known + 1);
      // Red packets open by themselves and would cover every screen.
      const opensItself = type === ItemType.fixedRedPacket || type === ItemType.randomRedPacket;
      if (type === ItemType.equipment || isAmount(idx!) || opensItself) continue;
      if (!isPiece(idx!)) player.give([idx!, masterCount]);
      else if (known % everyNth === 0) player.give([idx!, 2]);
    }
  },

  power(player) {
    // A luck level without a row gives no properties and no passive skills.
    const { properties = {}, psvId = [] } = findRow('blesses', player.part(luckOf).level) ?? {};
    const arts = psvId.map((id) => skillGains(findRow('passiveTriggers', id)!.psvSkillLvlId!));
    return { [moduleId.equipEnter]: Object.fromEntries(sum([properties, ...arts])) };
  },

  // Stacks that have run down to 0 stay out of the record.
  login: (player) => ({
    blessLucky: player.part(luckOf).level,
    bagCapacity: capacity(player),
    items: [...player.items].filter(([, count]) => count > 0).map(([index, count]) => ({ index, count })),
  }),
};

/** Each drop of oil may raise the weapon's luck by one, the less likely the higher it is. */
function bless(player: Player, times: number): number {
  const luck = player.part(luckOf);
  for (let drop = 0; drop < times; drop++) {
    // Looked up again for every drop, since a success changes the rate. A rate of 2500 succeeds on
    // draws of 1 to 2500, a quarter of them. The loop ends where no higher row exists.
    const next = findRow('blesses', luck.level + 1);
    if (!next) break;
    if (player.clock.between(1, 10_000) <= Number(next.rate)) luck.level++;
  }
  powerChanged(player);
  return luck.level;
}

/**
 * The box table is asked first and yields one picked award; random red packets follow, then fixed
 * gifts. An empty list tells the caller that the item cannot be opened.
 */
function contentsOf(itemId: number, { clock }: Player): Stack[] {
  const box = findRow('GuildGameBoxs', itemId);
  if (box) {
    const [id, count] = clock.pick(box.awardItems!);
    return [[id, count]];
  }
  if (itemRow(itemId)!.type === ItemType.randomRedPacket) return [[item.balance, clock.between(10, 1000)]];
  return findRow('gifts', itemId)?.basicAwards ?? [];
}
