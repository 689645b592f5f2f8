/*
 * Decides when the red points for worn equipment, the forge and the bag are lit. The table gives
 * each leaf number a check, and BadgeNode awaits the result and turns it into a boolean, so a
 * check may answer at once or through a promise, with any truthy value. whenOpen and askOpen wrap
 * the question, so a closed module or feature costs neither a search nor a request. The longer
 * searches stand below the table; those for 4 and 5 load data from the server before they judge.
 */
import { Data, gameConf } from '#data';
import type { Managers } from '../../../game/managers';
import { checkItemEnough, getOwnedCount } from '../../../shell/costs';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { gameGlobal } from '../../../shell/gameGlobal';
import { racetrue } from '../../../shell/racetrue';
import { type EquipItem, mainRoleOwner } from '../../player/collections/EquipItem';
import { ask, askOpen, type BadgeChecks, whenOpen } from '../badgeCheck';

const positions = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
const inheritTypes = positions;
/**
 * Zodiacs are tried on positions 1 to 12, ordinary equipment on 1 to 10 only.
 */
const zodiacPositions = [...positions, 11, 12];
const bagExpansion = 3218;

/** Equipment, its forge and the bag. */
export const equipmentChecks: BadgeChecks = {
  7: whenOpen(
    'equipEnter',
    ask('equip', (equip) => positions.some((pos) => equip.checkBetterPosEquip(pos))),
  ),
  9: whenOpen(
    'zodiac',
    ask('equip', (equip) => zodiacPositions.some((pos) => equip.checkCanEquipBetterZodiacs(pos))),
  ),
  10: whenOpen('zodiac', ask('equip', canComposeZodiacs)),
  26: ask('equip', (equip) => equip.getCollectEquipCollectionBadge()),
  29: whenOpen('spreadEquip', ask('equip', canImproveInherited)),
  30: whenOpen(
    'spreadEquip',
    ask('equip', (equip) => equip.checkInheritCanExchange()),
  ),

  3: askOpen('gem', canImproveGems),
  4: whenOpen('equipInc', ask('equip', canInfuse)),
  5: whenOpen('equipWash', ask('equip', canWash)),
  15: whenOpen(
    'jinglian',
    ask('equip', (equip) => racetrue(positions.map((pos) => equip.checkEquipCanRefine(pos)))),
  ),
  17: whenOpen(
    'qiangxing',
    ask('equip', (equip) => racetrue(positions.map((pos) => equip.checkEquipCanStar(pos)))),
  ),

  // Off once the capacity has reached pkgMax, however many expansion items are still owned.
  60: () => gameConf.pkgMax > gameGlobal.manager.bag.bagCapacity && getOwnedCount(bagExpansion) > 0,
  61: () => gameGlobal.manager.player.me.items.find((item) => item.canUse),
};

function canComposeZodiacs(equip: Managers['equip']): boolean {
  const ids = Object.keys(Data.ZodiacRuneComposes);
  return ids.some((id) => equip.checkCanComposeZodiacs(Data.getZodiacRuneCompose(id)));
}

/**
 * Its last condition is the whole check of point 30, so a possible exchange lights 29 as well.
 */
function canImproveInherited(equip: Managers['equip']): boolean {
  const { inherit } = gameGlobal.manager.player.me;
  const worn = inherit.filter(({ owner }) => owner === mainRoleOwner);
  return (
    worn.some((piece) => equip.chcekInheritCanLevelUp(piece)) ||
    inheritTypes.some((type) => equip.checkInheritHasBetter(type)) ||
    equip.checkInheritCanExchange()
  );
}

function canImproveGems(gem: Managers['gem']): Promise<boolean> {
  eventBus.event(GameEvent.UPDATE_BADGE_GEM);
  const gems = gem.getEquipGemDict();
  // One gem dictionary, read once, serves all ten positions.
  return racetrue(positions.map((pos) => gem.checkEquipBadge(pos, gems)));
}

async function canInfuse(equip: Managers['equip']): Promise<boolean> {
  // posPropDict is read only after this answer, so that it is not judged before the load.
  await equip.reqEquipIncLoad();
  return wornPieces().some(({ pos }) => {
    // A single entry with active 1 rules the piece out. A position without entries stays off,
    // while an empty list counts as on, because every holds for it.
    const entries = equip.posPropDict[pos];
    return entries?.every(({ equipInc }) => equipInc.active !== 1);
  });
}

/** Each piece has a price of its own, which the server names. */
function canWash(equip: Managers['equip']): Promise<boolean> {
  return racetrue(
    wornPieces()
      .filter((piece) => piece.isWashable)
      .map(async ({ owner, pos }) => {
        // One request goes out per washable piece, and all items of its price must be owned, not
        // just one.
        const { items } = await equip.reqEquipWashInfo(owner, pos);
        return items.every(({ index, count }) => checkItemEnough(index, Number(count)));
      }),
  );
}

function wornPieces(): EquipItem[] {
  const { equips } = gameGlobal.manager.player.me;
  // An empty position adds nothing to the list, so callers need no null check.
  return positions.flatMap((pos) => equips.getEquiped(pos, mainRoleOwner) ?? []);
}
