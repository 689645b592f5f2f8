export interface EquipPart {
  part: number;
  /** Positions that the part can take. */
  pos: readonly number[];
  partName: string;
}

export const equipParts: Readonly<Record<number, EquipPart>> = {
  1: { part: 1, pos: [1], partName: '武器' },
  2: { part: 2, pos: [2], partName: '头盔' },
  3: { part: 3, pos: [3], partName: '衣服' },
  4: { part: 4, pos: [4], partName: '项链' },
  5: { part: 5, pos: [5, 6], partName: '护手' },
  6: { part: 6, pos: [7, 8], partName: '戒指' },
  7: { part: 7, pos: [9], partName: '腰带' },
  8: { part: 8, pos: [10], partName: '鞋子' },
};

export const equipPosToPart: Readonly<Record<number, number>> = {
  1: 1,
  2: 2,
  3: 3,
  4: 4,
  5: 5,
  6: 5,
  7: 6,
  8: 6,
  9: 7,
  10: 8,
};

/** `specialType` of a piece that grows with its owner. */
export const growingEquipment = 1;

/** Positions run from 1 to the one before this. */
export const EQUIP_POS_END = 11;

export const equipQualityNames: Readonly<Record<number, string>> = {
  1: '普通',
  2: '稀有',
  3: '极品',
  4: '史诗',
  5: '传说',
  6: '神话',
};

export const equipGradeNames: Readonly<Record<number, string>> = {
  1: '破碎',
  2: '破碎',
  3: '优秀',
  4: '精致',
  5: '完美',
  6: '完美',
};
