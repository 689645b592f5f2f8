/*
 * Each exported finder searches one system of the game for an item that can be put to use at once.
 * It wraps the first hit with `offerItem` into a `QuickUseEntry`, or answers null. All but
 * `findPet` first ask whether their system is open. Numbered places are walked through `firstOf`,
 * so the lowest number wins. Data such as `zodiac`, `pos` or `medalId` travels in the last
 * argument of `offerItem`, for the step that later carries out the use. `findPet` waits for its
 * manager, and `findTitle` may start a request and leave the result to a later search.
 */
import { Data, openTypeKey, rowsOf } from '#data';
import { ConditionEval } from '../../core/condition/ConditionEval';
import { QuickUseKind } from '../../shell/constants/itemKinds';
import { checkCostsEnough, isNotMoney } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import { equipPositions } from '../equip/wearing';
import { offerItem, type QuickUseEntry } from './QuickUseEntry';

/** Looks for something that can be put to use by now; null when there is nothing. */
type Finder = () => QuickUseEntry | null;

const zodiacSigns = 12;
const gemSlots = 4;
const curiosityKinds = 4;
const fashionParts = 8;
const ringTypes = 6;
const roleFashion = 1;
const systemTitle = 4;
const ownsItems = 272;

const isModuleOpen = (key: number): boolean => gameGlobal.manager.mOpen.checkModuleOpenByID(key);

/**
 * Counts from 1 up to and including `count` and stops at the first truthy result, so higher
 * numbers are not even tried. A count of 0 gives null.
 */
function firstOf<Found>(count: number, find: (number: number) => Found | null | undefined): Found | null {
  for (let number = 1; number <= count; number++) {
    const found = find(number);
    if (found) return found;
  }
  return null;
}

export const findRune: Finder = () => {
  if (!isModuleOpen(openTypeKey.zodiac)) return null;
  return firstOf(zodiacSigns, (sign) => {
    const zodiac = gameGlobal.manager.equip.getBetterZodiacs(sign);
    return zodiac && offerItem(QuickUseKind.zodiac, zodiac.itemId, 1, { zodiac });
  });
};

export const findGem: Finder = () => {
  const { gem: gems, equip } = gameGlobal.manager;
  if (!gems.isOpen) return null;
  // Read once before the loops and handed to the check of each slot.
  const inlaid = gems.getEquipGemDict();
  // A position without equipment gives null, which sends the outer loop on to the next one; the
  // slots are walked only for a worn piece.
  return firstOf(equipPositions.length, (position) =>
    equip.getEquipByPos(position)
      ? firstOf(gemSlots, (slot) => {
          const gem = gems.checkCanPutGem(position, slot, inlaid);
          const pos = gems.getSlotPosId(position, slot);
          return gem && offerItem(QuickUseKind.gem, gem.itemId, 1, { gem, pos });
        })
      : null,
  );
};

export const findCuriosity: Finder = () => {
  const { curiosities } = gameGlobal.manager;
  if (!curiosities.isOpen) return null;
  return firstOf(curiosityKinds, (number) => {
    // The manager counts from 0 and `firstOf` from 1: number 1 asks for 0, number 4 for 3.
    const curiositiesData = curiosities.getCanActiveItem(number - 1);
    const id = curiositiesData?.curiositiesId;
    return id ? offerItem(QuickUseKind.artifact, id, 1, { curiositiesData }) : null;
  });
};

/** Its manager has to ask the server first. */
export async function findPet(): Promise<QuickUseEntry | null> {
  const star = await gameGlobal.manager.pet.checkActivePet();
  // Only a cost of exactly one piece is offered. With the values 5 and 1 in the list, the key of
  // the second is taken.
  const cost = star?.starConsume.find(({ value }) => value === 1);
  return cost ? offerItem(QuickUseKind.pet, cost.key, 1, { petId: star!.petId }) : null;
}

export const findTitle: Finder = () => {
  if (!isModuleOpen(openTypeKey.medalEnter)) return null;
  const { medal, quickUse } = gameGlobal.manager;
  const titles = medal.getMedalList();
  if (!titles) {
    // Without a list this search ends with null. Once the request has succeeded, the manager
    // searches for titles anew and then finds the list filled.
    const lookAgain = (): void => quickUse.checkAgain(QuickUseKind.title);
    medal.reqMedalEnterList().then(lookAgain, () => {}); // else the next material looks
    return null;
  }
  const payable = titles
    .filter(({ level }) => level === 0)
    .flatMap(({ id }) => {
      const row = Data.getMedal(id);
      const [first] = row?.levelUpItems ?? [];
      // A missing row or an empty cost list leaves `first` undefined and drops the title, so
      // `row!` holds in the rest of the line. All costs must be covered, though only the first
      // item is shown.
      const isPayable = first && row!.medalType !== systemTitle && checkCostsEnough(row!.levelUpItems);
      return isPayable ? { itemId: first.key, medalId: id } : [];
    });
  // Money is always there; what has just come in is something else.
  const title = payable.find(({ itemId }) => isNotMoney(itemId)) ?? payable[0];
  return title ? offerItem(QuickUseKind.title, title.itemId, 1, { medalId: title.medalId }) : null;
};

export const findFashion: Finder = () => {
  const { fashion } = gameGlobal.manager;
  if (!isModuleOpen(openTypeKey.fashion)) return null;
  for (const row of rowsOf(Data.fashions, Data.getFashion)) {
    if (row.type !== roleFashion) continue;
    const found = firstOf(fashionParts, (part) => {
      if (!fashion.checkCanActive(row.id, part, fashion.getLevel(row.id, part))) return null;
      const [item] = Data.getFashionPart(fashion.getActiveTableId(row.id, part))?.activationItemId1 ?? [];
      return item && offerItem(QuickUseKind.cloth, item.key);
    });
    if (found) return found;
  }
  return null;
};

export const findRing: Finder = () => {
  const { ring, player } = gameGlobal.manager;
  if (!ring.isOpen) return null;
  return firstOf(ringTypes, (type) => {
    // A missing entry counts as level 0 and goes on; a ring with a level above 0 is passed over.
    if ((player.me.rings[type]?.lv ?? 0) > 0) return null;
    const condition = Data.getActiveCondition(type)?.condition[0];
    if (condition?.key !== ownsItems) return null;
    const requirement = ConditionEval.create();
    requirement.parser(condition);
    // The last key is taken as the item. Integer-like keys are enumerated in ascending order, so
    // "3" and "305" give 305. Empty `subs` give NaN, which the test below turns into null.
    const itemId = Number(Object.keys(condition.subs).at(-1));
    return requirement.isCompleted() && itemId ? offerItem(QuickUseKind.ring, itemId) : null;
  });
};
