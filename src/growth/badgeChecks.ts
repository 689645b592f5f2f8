/*
 * Maps badge numbers to the checks that decide whether each badge is due. Most entries hand the
 * question to a manager through ask or askOpen, and many are wrapped in whenOpen with the name of
 * a feature. Where neighbouring badges share one check, the badge number arrives as type and is
 * turned into an index or id by subtracting the first number of its range. The functions at the
 * end hold the checks that need more than one call.
 */
import { Data } from '#data';
import { ask, askOpen, type BadgeChecks, whenOpen } from '../core/badge/badgeCheck';
import type { Managers } from '../game/managers';
import { gameGlobal } from '../shell/gameGlobal';
import { racetrue } from '../shell/racetrue';
import { canLightBloodline } from './bloodline/nodes';
import { canRaisePartner, canRaisePartnerSkill } from './partner/partnerBadges';
import { canRaiseTreasure } from './treasures/wakening';

/** Treasures of type 1 to 4 have the badges 21 to 24. */
const firstTreasureBadge = 21;
/**
 * The order carries meaning: the index gives both the badge and the treasure type. Index 2, medal,
 * becomes badge 21 + 2 = 23 and type 3, so a new module can only be added at the end, and only if
 * its badge number is free.
 */
const treasureModules = ['shield', 'wing', 'medal', 'bloodStone'] as const;

const firstBeastBadge = 146;
const firstCuriosityBadge = 127;

/**
 * Beast ids start at 1, hence the added 1: badge 148 asks for beast 148 - 146 + 1 = 3.
 */
const canRaiseBeast = ask('godBeast', (godBeast, type) => godBeast.canRaise(type - firstBeastBadge + 1));

/** Everything by which the role and its companions grow. */
export const growthChecks: BadgeChecks = {
  11: whenOpen(
    'medalEnter',
    ask('medal', (medal) => medal.checkBadge()),
  ),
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
  146: whenOpen('godBeast', canRaiseBeast),
  147: whenOpen('godBeast', canRaiseBeast),
  148: whenOpen('godBeast', canRaiseBeast),
  149: whenOpen('godBeast', canRaiseBeast),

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

/**
 * True as soon as one skill passes all three tests: the player's level, the needs of the skill
 * level, and the materials. The row after the current one, rowId + 1, is handed over as the next
 * level, and only the first element of the material result counts.
 */
function canRaiseSkill(skill: Managers['skill']): boolean {
  const { level } = gameGlobal.manager.player.me;
  return skill.getSkillData().some((rowId) => {
    const row = Data.getSkillLv(rowId);
    return (
      level >= skill.getNeedLevel(row) &&
      skill.getSkillLevNeedOk(skill.getSkillLvNeed(row)) &&
      skill.MaterialOk(row, Data.getSkillLv(rowId + 1))[0]
    );
  });
}

/**
 * One badge covers three ways to rise, all judged against the row of the player's present layer;
 * the first that is possible settles it.
 */
function canRaiseRealm(hierarchy: Managers['hierarchy']): boolean {
  const row = hierarchy.getHierarchyConfigByLayer(gameGlobal.manager.player.me.hierarchyLayer);
  return (
    hierarchy.checkCanLevelUpByConfig(row) ||
    hierarchy.checkCanBreakUpByConfig(row) ||
    hierarchy.checkCanAdvanceUpByConfig(row)
  );
}

/**
 * Counts from 0, unlike the beasts: badge 127 asks for 0 and badge 130 for 3.
 */
function hasCuriosity(curiosities: Managers['curiosities'], type: number): boolean {
  return curiosities.checkBadge(type - firstCuriosityBadge);
}

/**
 * Object.entries turns the ring types into strings, so the callers convert them back with Number
 * before asking the manager.
 */
function ownRings() {
  return Object.entries(gameGlobal.manager.player.me.rings);
}
