/*
 * Decides when the red points for titles, skills, treasures, realm, beasts, partner, rings and
 * similar growth are lit. A typical check takes the current level or node from the player or a
 * manager, finds the configuration row for the next step and compares its costs with what is
 * owned. Where several points share one check, the point's number is passed in and turned into an
 * id by subtracting the first number of the group. The numbering of points, types and rows is
 * therefore tied together, and a change to one has to be carried through to the others.
 */
import { Data } from '#data';
import { pb } from '#pb';
import type { Managers } from '../../../game/managers';
import { netService } from '../../../net/netService';
import { checkCostsEnough } from '../../../shell/costs';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { gameGlobal } from '../../../shell/gameGlobal';
import { racetrue } from '../../../shell/racetrue';
import { ask, askOpen, type BadgeChecks, whenOpen } from '../badgeCheck';

/** The title that the system gives is not raised by hand. */
const systemMedal = 4;
/** The NPC who raises titles shows a mark as well. */
const medalNpcFunction = 5;

/** Treasures of type 1 to 4 have the badges 21 to 24. */
const firstTreasureBadge = 21;
/**
 * The order matters: the index gives both the type and the point. 'medal' at index 2 is type 3 and
 * point 23, so moving an entry would light another treasure's button.
 */
const treasureModules = ['shield', 'wing', 'medal', 'bloodStone'] as const;
/**
 * Levels that make up one stage when the waken requirement is checked.
 */
const stageLevels = 10;

/**
 * Point 146 stands for beast 1 and 149 for beast 4.
 */
const firstBeastBadge = 146;
/**
 * Counted from zero, unlike the beasts: point 127 asks for 0 and 130 for 3.
 */
const firstCuriosityBadge = 127;
/**
 * Both the limit of stars in a rank and the number of star rows each rank takes up.
 */
const mostPartnerStars = 10;

/** Everything by which the role and its companions grow. */
export const growthChecks: BadgeChecks = {
  11: whenOpen('medalEnter', ask('medal', canRaiseTitle)),
  19: whenOpen('skillEnter', ask('skill', canRaiseSkill)),
  ...Object.fromEntries(
    treasureModules.map((module, index) => [
      firstTreasureBadge + index,
      whenOpen(
        'treasure',
        whenOpen(module, () => canRaiseTreasure(index + 1)),
      ),
    ]),
  ),
  25: whenOpen(
    'moxueshi',
    ask('skill', (skill) => skill.checkSnowLotusBadge()),
  ),
  31: ask('legendEquip', (legendEquip) => legendEquip.checkLegendEquipBadge()),
  33: whenOpen(
    'bagua',
    ask('diagram', (diagram) => diagram.checkDiagramNewEquipBadge()),
  ),
  35: whenOpen(
    'bagua',
    ask('diagram', (diagram) => diagram.checkCanStrength()),
  ),
  36: whenOpen(
    'bagua',
    ask('diagram', (diagram) => diagram.checkCurDiagramCanActive()),
  ),
  134: ask('pet', (pet) => pet.checkBadge()),
  174: ask('fashion', (fashion, type) => fashion.checkBadge(type)),

  68: whenOpen('jingjie', ask('hierarchy', canRaiseRealm)),
  69: whenOpen(
    'jingjie',
    ask('hierarchy', (hierarchy) => hierarchy.checkCanAdvanceUp()),
  ),
  142: whenOpen('bloodLineage', canLightBloodline),
  146: whenOpen('godBeast', ask('godBeast', canLightBeastNode)),
  147: whenOpen('godBeast', ask('godBeast', canLightBeastNode)),
  148: whenOpen('godBeast', ask('godBeast', canLightBeastNode)),
  149: whenOpen('godBeast', ask('godBeast', canLightBeastNode)),

  94: whenOpen('petEnter', canRaisePartner),
  95: whenOpen('petEnterskill', canRaisePartnerSkill),
  96: whenOpen(
    'partnerMatrix',
    ask('fazhen', (fazhen) => fazhen.checkFazhenBadge()),
  ),
  175: whenOpen(
    'zhanjianghuanhua',
    ask('fashion', (fashion, type) => fashion.checkBadge(type)),
  ),

  123: askOpen('ring', (ring) =>
    racetrue(ownRings().map(([type, { lv }]) => lv > 0 && ring.checkCanLevel(Number(type), lv))),
  ),
  124: askOpen('ring', (ring) =>
    racetrue(ownRings().map(([type, { stage }]) => stage > 0 && ring.checkCanStage(Number(type), stage))),
  ),
  127: askOpen('curiosities', hasCuriosity),
  128: askOpen('curiosities', hasCuriosity),
  129: askOpen('curiosities', hasCuriosity),
  130: askOpen('curiosities', hasCuriosity),

  137: ask('military', (military) => military.checkBadge()),
  151: ask('achieve', (achieve) => achieve.checkBadge()),
  177: ask('demonLock', (demonLock) =>
    demonLock.getDemonLockListByNpcId()?.some((soul) => demonLock.isStarCostFull(soul)),
  ),
  178: ask('demonLock', (demonLock) =>
    demonLock.getDemonLockListByNpcId()?.some((soul) => demonLock.isMergeFull(soul)),
  ),
  179: ask('demonLock', (demonLock) =>
    demonLock.getCollectList()?.some(({ id }) => demonLock.checkCollectIsBadge(id)),
  ),
};

async function canRaiseTitle(medal: Managers['medal']): Promise<boolean> {
  // The server is asked only while the manager holds no list.
  const titles = medal.medalList ?? (await medal.reqMedalEnterList()).medalList;
  // Sent on every run, whether or not a title can be raised, once the list is at hand.
  eventBus.event(GameEvent.UPDATE_NPC_MARK, medalNpcFunction);
  return titles.some(({ id, level }) => {
    const row = Data.getMedal(id);
    if (!row?.levelUpItems.length || row.medalType === systemMedal) return false;
    // A title at level 0 needs only its cost; one already raised must also have a positive
    // expression.
    return (level === 0 || row.expression > 0) && checkCostsEnough(row.levelUpItems);
  });
}

function canRaiseSkill(skill: Managers['skill']): boolean {
  const { level } = gameGlobal.manager.player.me;
  // One skill that meets level, prerequisite and material is enough. Row ids of a skill run on by
  // level, so rowId + 1 is the next one.
  return skill.getSkillData().some((rowId) => {
    const row = Data.getSkillLv(rowId);
    return (
      level >= skill.getNeedLevel(row) &&
      skill.getSkillLevNeedOk(skill.getSkillLvNeed(row)) &&
      skill.MaterialOk(row, Data.getSkillLv(rowId + 1))[0]
    );
  });
}

async function canRaiseTreasure(type: number): Promise<boolean> {
  // A treasure the player does not own is treated as level 0, waken level 0.
  const { level = 0, wakenLv = 0 } = gameGlobal.manager.player.me.treasures.get(type) ?? {};
  // Type 2 at level 35 gives row 200035, and the next level is 200036.
  const id = type * 100_000 + level;
  const [row, next] = await Data.getTreasureAsync([id, id + 1]);
  // Without a next row the point is off, and waking is not looked at either.
  if (!next || !row) return Boolean(next); // the next row alone: not activated yet
  // An unmet condition rules out both ways below, levelling and waking.
  if (!gameGlobal.manager.condition.checkIsEnough(row.condition)) return false;
  if (checkCostsEnough(row.item)) return true;
  // Reached only when the level's cost cannot be paid. The row is found by its type and level,
  // since its id is not worked out from them.
  const waken = rowsUpTo(Data.maxTreasureWakens, Data.getTreasureWaken).find(
    (each) => each.type === type && each.level === wakenLv,
  );
  // A begun stage counts in full: level 31 gives ceil(3.1) = 4, while level 30 gives 3.
  return !!waken && checkCostsEnough(waken.item) && Math.ceil(level / stageLevels) >= waken.stageNeed;
}

function canRaiseRealm(hierarchy: Managers['hierarchy']): boolean {
  // One row of the current layer serves all three questions, so point 68 is also lit when only an
  // advance is possible.
  const row = hierarchy.getHierarchyConfigByLayer(gameGlobal.manager.player.me.hierarchyLayer);
  return (
    hierarchy.checkCanLevelUpByConfig(row) ||
    hierarchy.checkCanBreakUpByConfig(row) ||
    hierarchy.checkCanAdvanceUpByConfig(row)
  );
}

async function canLightBloodline(): Promise<boolean> {
  // The current node is requested anew on each run. After the last node there is no next row, and
  // the point is off.
  const { nodeId } = await netService.sendAndWait(new pb.BloodLineageReq());
  const next = Data.getBloodLineageNode(nodeId + 1);
  return !!next && checkCostsEnough(next.activeCost);
}

function canLightBeastNode(godBeast: Managers['godBeast'], type: number): boolean {
  // Point 148 gives 148 - 146 + 1 = beast 3.
  const beast = Data.getGodBeast(type - firstBeastBadge + 1);
  if (!beast || gameGlobal.manager.player.me.level < beast.unlockLevel) return false;
  const active = godBeast.activeDict[beast.id];
  // No entry means the beast is still locked, so the price of unlocking decides.
  if (active === undefined) return checkCostsEnough(beast.unlockCost);
  // The last node of the list is lit, so nothing is left to pay for.
  if (active === beast.nodeList.at(-1)) return false;
  // An entry of 0 means unlocked with no node lit yet, so the first of the list is next. Otherwise
  // ids are taken to run on by one within a beast.
  const next = Data.getGodBeastNode(active ? active + 1 : beast.nodeList[0]!);
  return !!next && checkCostsEnough(next.activeCost.slice(0, 1));
}

async function canRaisePartner(): Promise<boolean> {
  const { isActive, rank, star } = gameGlobal.manager.player.me.partner;
  // An inactive partner lights the point without any cost being checked.
  if (!isActive) return true;
  if (star < mostPartnerStars) {
    // Each rank has ten rows, one per star to be gained: rank 3 with 4 stars gives 10 * 2 + 4 + 1
    // = 25.
    const row = await Data.getPartnerStarAsync(mostPartnerStars * (rank - 1) + star + 1);
    return !!row && checkCostsEnough(row.starConsume);
  }
  // With all stars gained, the next rank is the goal. Its condition and price stand in the row of
  // the current rank, and the highest rank has none to follow.
  const row = rank < Data.maxPartners ? Data.getPartner(rank) : null;
  const { condition } = gameGlobal.manager;
  return !!row && condition.checkIsEnough(row.condition) && checkCostsEnough(row.rankConsume);
}

function canRaisePartnerSkill(): boolean {
  const { rank, skillSlot, slotLvl } = gameGlobal.manager.player.me.partner;
  const canLevel = Object.values(skillSlot).some((skillId) => {
    // An empty slot holds no skill id and is passed over.
    const next = skillId ? Data.getSkillLv(skillId + 1) : null;
    return next && checkCostsEnough(next.item);
  });
  if (canLevel) return true;
  // Skills that can be levelled have been ruled out by now; what follows looks for a book that can
  // advance a slot.
  const partners = rowsUpTo(Data.maxPartners, Data.getPartner);
  return Object.keys(Data.partnerBooks).some((id, index) => {
    const opening = partners.find(({ skillOpen }) => skillOpen === Number(id));
    // The slot opens with a certain partner; below that rank its book does not count.
    if (!opening || opening.partnerRank > rank) return false;
    // The book's place in partnerBooks selects the slot, counted from 1, and a slot without a
    // grade is taken as grade 1. Book 12 at grade 3 gives row 12003.
    const advance = Data.getPartnerSkillAdvance(1000 * Number(id) + (slotLvl[index + 1] ?? 1));
    // The highest grade costs nothing more.
    return Boolean(advance?.cost.length) && checkCostsEnough(advance!.cost.slice(0, 1));
  });
}

function hasCuriosity(curiosities: Managers['curiosities'], type: number): boolean {
  return curiosities.checkBadge(type - firstCuriosityBadge);
}

function ownRings() {
  // The keys come back as strings, which is why callers turn the type into a number.
  return Object.entries(gameGlobal.manager.player.me.rings);
}

function rowsUpTo<Row>(count: number, getRow: (id: number) => Row | null): Row[] {
  // Ids run from 1 to count inclusive. Gaps in the table come back as null and are dropped, so
  // callers can read fields directly.
  return Array.from({ length: count }, (_, index) => getRow(index + 1)).filter((row) => row !== null);
}
