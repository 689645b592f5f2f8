/** Red points by number, each with those below it. A point without any is a leaf and has a check. */
export const badgeTree: Readonly<Record<number, readonly number[]>> = {
  // Role: equipment, titles and skills; inherited equipment; pets; treasures; fashion
  0: [1, 27, 133, 20, 173],
  1: [2, 11, 19],
  2: [7, 8, 26],
  8: [9, 10],
  27: [28, 31, 32],
  28: [30, 29],
  32: [34, 33],
  34: [35, 36],
  133: [134],
  20: [21, 22, 23, 24, 25],
  173: [174],

  // Forge: refining, gems, infusion
  6: [14, 16, 18],
  14: [15, 17, 5],
  16: [3],
  18: [4],

  // Bag
  59: [60, 61],

  // Realm, god beasts and bloodline
  66: [67, 144, 140],
  67: [68, 69],
  144: [145],
  145: [146, 147, 148, 149],
  140: [141],
  141: [142],

  // Partner
  93: [94, 95, 175, 96],

  // Rings and curiosities
  121: [122, 126],
  122: [123, 124, 125],
  126: [130, 129, 128, 127],

  // Military rank, achievements, demon lock
  135: [136],
  136: [137],
  150: [151],
  176: [177, 178, 179],

  // Summons
  44: [163, 45, 49, 50],
  163: [164, 165],
  45: [46, 47, 48],

  // Side menu: seven days of sign-in, month cards, coming features, merged servers
  152: [88, 105, 156, 186],
  88: [89],
  105: [107, 108, 109, 110, 111, 112],
  156: [157, 158],

  // Tasks and welfare
  75: [76, 132],
  91: [90, 161, 118, 191],
  115: [116],
  154: [155],
  192: [193, 194, 195, 196, 197, 198, 199, 200],
  201: [202],
  39: [40, 41, 42, 43],

  // Portrait, with the settings below it
  166: [167, 168],
  168: [169, 170],

  // Paid offers
  37: [38],
  51: [52, 53, 56],
  53: [54, 55],
  113: [114],
  159: [160],
  180: [181],
  182: [183, 119, 120],
  184: [185],
  203: [204],

  // Modes: travel, towers, bosses, arena, resource copies
  57: [58],
  62: [64, 63],
  64: [65],
  70: [71, 72, 73],
  138: [139],
  187: [188, 189, 190],
  205: [206],

  // Guild and castle siege
  77: [78, 79, 80],
  80: [81, 82, 85, 84],
  82: [83],
  171: [172],
};
