import { powerAt } from '../../curves';
import { item } from '../../itemIds';
import { type Row, rowsFrom, type Tables } from '../../rows';
import { lotusSkill, skillLevelId } from '../skills';

/** Four treasures that a role carries, the snow lotus that heals it, and the stone that takes what is left over. */

const stages = 10;
const starsOfStage = 10;

interface Treasure {
  name: string;
  material: number;
  /** Player level from which it can be raised. */
  opensAt: number;
  basic: Parameters<typeof powerAt>[1];
  special: number;
  looks: readonly string[];
}
const treasures: Record<number, Treasure> = {
  1: {
    name: '魂盾',
    material: item.shieldShard,
    opensAt: 40,
    basic: { defence: 0.12, health: 0.08 },
    special: 100430,
    looks: ['木纹', '铁纹', '铜纹', '玄玉', '流火', '霜魄', '紫电', '幽冥', '九霄', '天阙'],
  },
  2: {
    name: '战轮',
    material: item.wingFeather,
    opensAt: 46,
    basic: { attack: 0.1 },
    special: 100120,
    looks: ['初羽', '疾风', '追云', '逐日', '流火', '霜魄', '紫电', '幽冥', '九霄', '天阙'],
  },
  3: {
    name: '玉佩',
    material: item.medalShard,
    opensAt: 50,
    basic: { attack: 0.05, health: 0.06 },
    special: 100160,
    looks: ['青岚', '赤砂', '雪岭', '忘川', '流火', '霜魄', '紫电', '幽冥', '九霄', '天阙'],
  },
  4: {
    name: '战鼓',
    material: item.bloodStone,
    opensAt: 55,
    basic: { attack: 0.06, defence: 0.06 },
    special: 100170,
    looks: ['行军', '破阵', '震岳', '惊雷', '流火', '霜魄', '紫电', '幽冥', '九霄', '天阙'],
  },
};

const rows: Row<'treasure'>[] = [];
const wakenings: Row<'treasureWakens'>[] = [];
for (const [key, { name, material, opensAt, basic, special, looks }] of Object.entries(treasures)) {
  const type = Number(key);
  for (let level = 1; level <= stages * starsOfStage; level++) {
    const stage = Math.ceil(level / starsOfStage);
    const roleLevel = Math.min(100, opensAt + Math.floor(level / 2));
    rows.push({
      id: 100_000 * type + level,
      type,
      level,
      name: `${looks[stage - 1]}${name}`,
      item: level < stages * starsOfStage ? [[material, 2 + 2 * stage]] : [],
      condition: [],
      basicProperty: scaled(powerAt(roleLevel, basic), level / (stages * starsOfStage)),
      specialProperty: { [special]: special === 100120 ? 10 + stage * 5 : 2 * level },
      show: stage,
      artName: `${type}_${stage}`,
    });
  }
  for (let level = 0; level <= 5; level++) {
    wakenings.push({
      id: wakenings.length + 1,
      type,
      level,
      item: [[material, 50 * (level + 1)]],
      stageNeed: 2 * (level + 1),
      propertyPercent: 500 * level,
    });
  }
}

function scaled(properties: Record<number, number>, factor: number): Record<number, number> {
  return Object.fromEntries(
    Object.entries(properties).map(([id, amount]) => [id, Math.max(1, Math.round(amount * factor))]),
  );
}

const lotusLevels = 10;
const ancientLevels = 10;

export const treasureTables: Tables = {
  treasure: Object.fromEntries(rows.map((row) => [row.id!, row])),
  treasureWakens: Object.fromEntries(wakenings.map((row) => [row.id!, row])),

  SnowLotusItems: {
    1: { id: 1, itemId: item.lotusSeed, addExp: 10 },
    2: { id: 2, itemId: item.realmPill, addExp: 5 },
    3: { id: 3, itemId: item.petFood, addExp: 3 },
  },
  SnowLotusLevels: rowsFrom(1, lotusLevels, (id) => ({
    id,
    level: id,
    minExp: 0,
    reqExp: 100 * id * id,
    needItems: [[item.lotusSeed, 10 * id]],
    basicProperty: powerAt(40 + 5 * id, { health: 0.01 * id }),
    specialProperty: { 100410: 50 * id },
    skillLevel: skillLevelId(lotusSkill, id),
    showEffect: String(id),
    artName: String(id),
  })),

  ancientStone: rowsFrom(0, ancientLevels - 1, (id) => ({
    id,
    level: id + 1,
    stoneExp: 100 * (id + 1) ** 2,
    showItems: [item.starStone, item.breakStone, item.godSkillPage, item.beastBlood, item.ringCore].slice(
      0,
      2 + Math.ceil(id / 3),
    ),
  })),
  ancientStoneItem: Object.fromEntries(
    [item.ancientShard, 6001, 6002, 6003, 6004, 6005].map((itemId, i): [number, Row<'ancientStoneItem'>] => [
      i + 1,
      { id: i + 1, itemId, addExp: 5 * (i + 1) ** 2 },
    ]),
  ),
};
