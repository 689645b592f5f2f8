/*
 * Builds costumes for the player and for partners, with their parts, upgrade levels, boxes and
 * items. Loops fill four shared records as the module loads: player costumes first, then those of
 * partners, and last the copies for the battle pass, which need the first loop to have run. Boxes
 * and item names are then made from the same list of costumes. Costumes and parts are numbered by
 * their places from 1, and those numbers are built into the ids of nearly everything here.
 */
import { FashionType } from '../../../../src/growth/fashion/FashionType';
import { ItemUse } from '../../../../src/shell/constants/itemKinds';
import { powerPairsAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type ItemStack, type Row, type Tables } from '../../rows';
import { giftBoxes } from '../boxes';
import { good } from '../goods';
import { generals, partnerFigure } from './partners';
import { certificate, wonTitles } from './titles';

/** Clothes of eight parts each; `figure` is that of the equipment stage whose colours come closest to the name. */
const costumes = [
  { name: '落英', figure: 8, skill: 1002 },
  { name: '听雨', figure: 6, skill: 1004 },
  { name: '流霞', figure: 10, skill: 1003 },
  { name: '踏雪', figure: 5, skill: 1005 },
  { name: '摘星', figure: 9, skill: 1006 },
  { name: '凌霄', figure: 7, skill: 1009 },
];
/**
 * The place is the part's number, and it matters in two more ways: odd parts give health and even
 * ones attack, and the last three go into the box of the pass.
 */
const parts = ['冠', '袍', '护腕', '腰带', '战靴', '坠', '指环', '佩剑'];
/**
 * Levels run from 0 to this, which makes 11 rows for each part.
 */
const topLevel = 10;
const partShare = 0.008;

/** Costumes that events give away and shops show. */
export const costume = { firstRecharge: 3, free: [1, 2] } as const;
/**
 * Part 8 of costume 3 is 21,038. One digit is left for the part, so a costume can't have more than
 * nine.
 */
export const partId = (fashion: number, part: number): number => 21_000 + 10 * fashion + part;

/**
 * Far above the player costumes, whose ids count up from 1 in the same record.
 */
const firstPartnerFashion = 101;
/**
 * Ranks of the generals, counted from 1, so one has to be taken off to find the name.
 */
const partnerCostumes = [3, 6, 9];

const fashions: Record<number, Row<'fashions'>> = {};
/**
 * The records use different keys: for part 3 of costume 2 it is 23 here, 203 in `maxGrades` and
 * 23,004 in `strengthens` at level 4.
 */
const fashionParts: Record<number, Row<'fashionParts'>> = {};
const strengthens: Record<number, Row<'fashionStrengthens'>> = {};
const maxGrades: Record<number, Row<'fashionMaxGrades'>> = {};

/**
 * Writes one part into three records: what activates it, its highest grade and a row for each
 * level. The costume itself has to be entered by the caller.
 */
function addPart(fashionId: number, part: number, price: ItemStack, share: number): void {
  const id = 10 * fashionId + part;
  // Each level has to give something after rounding.
  const gain = (level: number) => {
    // The share grows to two and a half times by level 10, from 0.008 to 0.02 for a player's part,
    // while the level on the curve climbs from 50 to 80. Part 0, used for partners, counts as even
    // and gives attack.
    const grown = share * (1 + 0.15 * level);
    return powerPairsAt(50 + 3 * level, part % 2 ? { health: grown } : { attack: grown });
  };
  // What activation gives equals the row of level 0, so the two can't drift apart.
  fashionParts[id] = { id, fashionId, part, activationItemId1: [price], activationProperties: gain(0) };
  maxGrades[100 * fashionId + part] = { id: 100 * fashionId + part, maxGrade: topLevel };
  // Includes the top level, whose row has no cost because nothing follows it. The others ask for
  // 2, 4 and so on up to 20 fashionCloth, 110 in all.
  for (let level = 0; level <= topLevel; level++) {
    const row = 10_000 * fashionId + 1000 * part + level;
    strengthens[row] = {
      id: row,
      fashionId,
      part,
      grade: level,
      strengthenItemId1: level < topLevel ? [[item.fashionCloth, 2 + 2 * level]] : [],
      strengthenProperties: gain(level),
    };
  }
}

// A player's part is activated by one piece of itself, the item that the boxes and events give.
costumes.forEach(({ figure, skill }, i) => {
  const id = i + 1;
  fashions[id] = {
    id,
    type: FashionType.ROLE,
    outlook1: 1000 + figure,
    outlook2: 2000 + figure,
    icon: `fashion_${id}`,
    name: `fashion_${id}`,
    specialEffect: skill,
    partIcon: parts.map((_, part) => partId(id, part + 1)),
    isShow: 1,
  };
  for (let part = 1; part <= parts.length; part++) addPart(id, part, [partId(id, part), 1], partShare);
});
// A partner's costume is a single part numbered 0 with twice the share, activated with 10, 20 or
// 30 partnerSoul. The name is what follows the dot in the general's name, so a general without one
// would leave it undefined.
partnerCostumes.forEach((rank, i) => {
  const id = firstPartnerFashion + i;
  fashions[id] = {
    id,
    type: FashionType.PARTNER,
    outlook1: partnerFigure(rank),
    outlook2: partnerFigure(rank),
    icon: `fashion_${id}`,
    name: generals[rank - 1]!.split('·')[1]!,
    isShow: 1,
  };
  addPart(id, 0, [item.partnerSoul, 10 * (i + 1)], 2 * partShare);
});
/**
 * The battle pass shows the costume whose parts its round gives, under ids of its own: by round, the costume
 * and the id.
 */
export const passCostumes = [
  { costumeId: 3, fashionId: 1005 },
  { costumeId: 4, fashionId: 1004 },
  { costumeId: 5, fashionId: 1008 },
  { costumeId: 6, fashionId: 1010 },
] as const;
// Runs after the costumes are entered: spreading a missing row raises no error and would leave a
// fashion without figure or name. The copies list no parts and get none in the other records.
for (const { costumeId, fashionId } of passCostumes)
  fashions[fashionId] = { ...fashions[costumeId]!, id: fashionId, partIcon: [], isShow: 0 };

const piecesOf = (costumeId: number, places: readonly number[]): ItemStack[] =>
  places.map((part) => [partId(costumeId, part), 1]);
const allParts = parts.map((_, i) => i + 1);
/** Those of the pass lie on its levels, but for the last ones. */
const partsOnLevels = 5;
/**
 * Takes the number of a costume from 1; one outside the list throws.
 */
const costumeName = (costumeId: number): string => `${costumes[costumeId - 1]!.name}霓裳`;

/** Boxes with a whole costume, and those that complete the one of a round. */
export const costumeBox = (costumeId: number): number => 4100 + costumeId;
/**
 * Round 1 is 4111, so `costumeBox` may go no higher than costume 10, which has 4110.
 */
export const passBox = (round: number): number => 4110 + round;
/**
 * The pass boxes hold parts 6 to 8, whatever is left after `partsOnLevels`, and their note names
 * these three by hand. Each round also needs its own entry in `wonTitles.pass`.
 */
const boxes = giftBoxes([
  ...costumes.map(({ name }, i) => {
    const costumeId = i + 1;
    // This box alone adds a certificate, and its note has to say so, hence one flag for both.
    const isGift = costumeId === costume.firstRecharge;
    return {
      id: costumeBox(costumeId),
      name: `${name}霓裳匣`,
      color: 6,
      note: `内有${name}霓裳一套八件${isGift ? '，以及“首充贵客”称号诏书' : ''}。`,
      contents: [...piecesOf(costumeId, allParts), ...(isGift ? [certificate(wonTitles.firstRecharge)] : [])],
    };
  }),
  ...passCostumes.map(({ costumeId }, i) => ({
    id: passBox(i + 1),
    name: `${costumeName(costumeId)}·豪华匣`,
    color: 6,
    note: `内有${costumeName(costumeId)}的坠、指环与佩剑，以及本期战令的称号诏书。`,
    contents: [...piecesOf(costumeId, allParts.slice(partsOnLevels)), certificate(wonTitles.pass[i]!)],
  })),
]);

/** What the name pictures of the fashions say. */
export const fashionNames: Readonly<Record<number, string>> = Object.fromEntries([
  ...costumes.map(({ name }, i) => [i + 1, `${name}霓裳`]),
  ...partnerCostumes.map((rank, i) => [firstPartnerFashion + i, generals[rank - 1]!.split('·')[1]]),
]);

/**
 * Two sources of items are merged: the boxes from 4101 on and the parts from 21,011 on, so neither
 * overwrites the other. The colour of the parts rises every second costume, 4, 4, 5, 5, 6, 6, and
 * would stay at 6 for further ones.
 */
export const fashionTables: Tables = {
  fashions,
  fashionParts,
  fashionStrengthens: strengthens,
  fashionMaxGrades: maxGrades,
  gifts: boxes.gifts,
  loots: boxes.loots,
  items: {
    ...boxes.items,
    ...byId(
      costumes.flatMap(({ name }, i) =>
        parts.map((part, p) =>
          good(
            partId(i + 1, p + 1),
            `${name}霓裳·${part}`,
            Math.min(6, 4 + Math.floor(i / 2)),
            '八件集齐，方成霓裳。',
            {
              usefor: [ItemUse.fashion],
              count: 99,
            },
          ),
        ),
      ),
    ),
  },
};
