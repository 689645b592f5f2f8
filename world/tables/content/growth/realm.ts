/*
 * Builds four separate ways for a role to grow without equipment. Realms are climbed in layers;
 * bloodline and beasts are chains of nodes; new lives are single steps. For the chains, the parent
 * row lists its nodes and the node row works out its parent from its own id. Both sides use the
 * same count of nodes, so they agree only while that constant is shared.
 */
import { advanceType } from '../../../../src/growth/realm/advanceType';
import { propId } from '../../../../src/shell/constants/propId';
import { needs } from '../../conditions';
import { powerAt, powerPairsAt } from '../../curves';
import { item } from '../../itemIds';
import { type ItemStack, type Row, rowsFrom, type Tables } from '../../rows';

/** What a role becomes by itself: realms of cultivation, the bloodline, the four symbols and new lives. */

const realms = ['凡胎', '炼体', '凝气', '筑基', '金丹', '元婴', '化神', '合体', '渡劫', '大乘', '飞升'];
/**
 * Must equal the number of entries in `stepProperties`, which has one for each step and one for
 * the breakthrough.
 */
const levelsOfRealm = 9;
/** The layer that opens to whoever is strong enough. */
const layerOfStrength = 3;
const strengthNeeded = 60;
/** Eight steps and the breakthrough, each for a property of its own. */
const stepProperties: [id: number, amount: number][] = [
  [propId.health, 60],
  [propId.attackLow, 3],
  [propId.attackHigh, 5],
  [propId.defenceLow, 1],
  [propId.defenceHigh, 2],
  [propId.accuracy, 1],
  [propId.agility, 1],
  [propId.mana, 10],
  [propId.criticalLevel, 1],
];

const constellations = ['角宿', '亢宿', '氐宿', '房宿', '心宿', '尾宿', '箕宿', '斗宿'];
/**
 * Nodes are numbered through all constellations: the third one owns 17 to 24.
 */
const nodesOfStar = 8;

const beasts = ['青龙', '白虎', '朱雀', '玄武'];
/** Six nodes make a stage of the beast. */
const nodesOfBeast = 24;

const topRebirth = 12;

export const realmTables: Tables = {
  hierarchy: rowsFrom(1, realms.length, (id) => ({
    id,
    layer: id,
    name: `${realms[id - 1]}境`,
    // Nothing is above the last one.
    maxLevel: id < realms.length ? levelsOfRealm : 0,
    levelAttribute: stepProperties.map(([prop, amount]) => [prop, amount * id]),
    levelConsume: [[item.realmPill, 2 * id]],
    breachConsume: [
      [item.realmPill, 10 * id],
      [item.gold, 5000 * id],
    ],
    ...(id === layerOfStrength
      ? { advancedType: advanceType.condition, condition: [needs('level', strengthNeeded)] }
      : { advancedType: advanceType.item, condition: [[item.realmBreakPill, id, {}]] }),
    layerAttribute: powerPairsAt(20 + 7 * id, 0.02),
  })),

  BloodLineageStars: rowsFrom(1, constellations.length, (id) => ({
    id,
    name: constellations[id - 1]!,
    nodeList: Array.from({ length: nodesOfStar }, (_, i) => nodesOfStar * (id - 1) + i + 1),
    nextStar: id < constellations.length ? id + 1 : 0,
    resources: `xuemai_${id}`,
  })),
  BloodLineageNodes: rowsFrom(1, constellations.length * nodesOfStar, (id) => {
    // Node 17 gives star 3 and place 0. Places count from 0 here, so that the first node can be
    // told by it and the drawing starts at the inner radius.
    const star = Math.ceil(id / nodesOfStar);
    const place = (id - 1) % nodesOfStar;
    // A chain of stars that winds across the box, turned a little for each constellation.
    const angle = (place / nodesOfStar) * 5.2 + star;
    // Attack and health take turns along the chain. The radii grow from 110 by 90 to 208 by 188
    // around the centre (250, 250), so x stays within 42 and 458 and y within 62 and 438.
    return {
      id,
      starId: star,
      isFirst: place === 0 ? 1 : 0,
      activeCost: [[item.lineageBlood, 5 + 3 * star]],
      property: powerAt(50 + Math.ceil(id / 2), place % 2 ? { health: 0.003 } : { attack: 0.003 }),
      resources: `xuemai_${star}`,
      coordinate: [
        Math.round(250 + (110 + 14 * place) * Math.cos(angle)),
        Math.round(250 + (90 + 14 * place) * Math.sin(angle)),
      ],
    };
  }),

  GodBeasts: rowsFrom(1, beasts.length, (id) => ({
    id,
    name: beasts[id - 1]!,
    nodeList: Array.from({ length: nodesOfBeast }, (_, i) => nodesOfBeast * (id - 1) + i + 1),
    resource: `sixiang_${id}`,
    unlockCost: [[item.beastBlood, 10 * id]],
    unlockLevel: 50 + 8 * id,
    skill: 1100 + id,
    levelDamage: 500 * id,
  })),
  GodBeastNodes: rowsFrom(1, beasts.length * nodesOfBeast, (id) => {
    // Places count from 1 here, unlike in the bloodline, so that 6, 12, 18 and 24 end a stage.
    // Node 31 is place 7 of the second beast.
    const place = ((id - 1) % nodesOfBeast) + 1;
    // Cost and property follow the place alone and are alike for all four beasts: 3 blood at the
    // first node, 10 at the last.
    return {
      id,
      beastId: Math.ceil(id / nodesOfBeast),
      activeCost: [[item.beastBlood, 2 + Math.ceil(place / 3)]],
      rankUp: place % 6 === 0 ? 1 : 0,
      property: powerAt(58 + place, 0.0015),
      resource: '',
    };
  }),

  Reincarnations: rowsFrom(1, topRebirth, (id): Row<'Reincarnations'> => {
    // The annotation keeps this a pair; without it the type would widen to an array of numbers.
    const pills: ItemStack = [item.reincarnationPill, 2 * id];
    // The twelfth life asks for level 94 and gives a share of 0.18, against level 50 and 0.0425
    // for the first.
    return {
      id,
      name: `${id}转`,
      levelUpItems: [pills, [item.gold, 200_000 * id]],
      level: Math.min(100, 46 + 4 * id),
      // Also the first one is felt.
      property: powerAt(46 + 4 * id, 0.03 + 0.0125 * id),
      resources: '',
    };
  }),
};
