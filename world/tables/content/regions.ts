import { item } from '../itemIds';

/** The ten hunting grounds of 云岚洲, one for every ten levels. Scenes, monsters, drops and tasks follow from them. */
export interface Region {
  /** 1 to 10; also the equipment stage that drops here. */
  id: number;
  name: string;
  zone: string;
  theme: MapTheme;
  /** Three common kinds, the leader of the pack and the lord of the place. */
  monsters: readonly [string, string, string, string, string];
  description: string;
}
export type MapTheme =
  'city' | 'meadow' | 'bamboo' | 'desert' | 'ruins' | 'snow' | 'ice' | 'grave' | 'river' | 'sky' | 'temple';

const region = (
  id: number,
  zone: string,
  name: string,
  theme: MapTheme,
  monsters: Region['monsters'],
  description: string,
): Region => ({ id, zone, name, theme, monsters, description });

export const regions: readonly Region[] = [
  region(
    1,
    '青岚原',
    '落英坡',
    'meadow',
    ['花妖', '野山猫', '竹叶青', '断角山魈', '桃夭树魅'],
    '城外桃林连绵，落英之下偶有妖影。',
  ),
  region(
    2,
    '青岚原',
    '听雨竹林',
    'bamboo',
    ['青竹蛇妖', '食铁兽', '笋灵', '披甲食铁兽', '千年竹翁'],
    '竹海终年落雨，雨声里藏着杀机。',
  ),
  region(
    3,
    '赤砂荒漠',
    '流火沙海',
    'desert',
    ['沙蝎', '赤砂豺', '蜃虫', '焦甲巨蝎', '沙海蝎皇'],
    '白日流火，夜里沙下万蝎齐鸣。',
  ),
  region(
    4,
    '赤砂荒漠',
    '蜃楼古道',
    'ruins',
    ['陶俑卫士', '盗墓狂徒', '石面傀儡', '青铜弩机', '无面陶将'],
    '商队说，古道尽头的城只在起风时出现。',
  ),
  region(
    5,
    '玄冰雪岭',
    '寒鸦雪原',
    'snow',
    ['雪狼', '冰羽寒鸦', '霜甲野猪', '白毛雪猿', '霜牙狼王'],
    '寒鸦盘旋之处，必有倒下的旅人。',
  ),
  region(
    6,
    '玄冰雪岭',
    '冰魄深渊',
    'ice',
    ['冰魄精怪', '寒潭水鬼', '晶甲蜈蚣', '玄冰石人', '冰魄妖后'],
    '深渊之底，冰中封着上古的歌声。',
  ),
  region(
    7,
    '幽冥鬼域',
    '枯骨荒冢',
    'grave',
    ['枯骨兵', '食尸鸦', '提灯鬼火', '无头将军', '千骨尸王'],
    '古战场的亡魂仍在等一声收兵的鼓。',
  ),
  region(
    8,
    '幽冥鬼域',
    '忘川渡口',
    'river',
    ['忘川渔魂', '彼岸花妖', '锁魂鬼差', '摆渡鬼翁', '幽冥判官'],
    '渡口无桥，唯有一叶不载生人的舟。',
  ),
  region(
    9,
    '九霄天阙',
    '坠星云台',
    'sky',
    ['坠星碎灵', '踏云豹', '雷羽鹰', '镇台石狮', '雷羽天鹰王'],
    '星辰坠落成台，云海在脚下翻涌。',
  ),
  region(
    10,
    '九霄天阙',
    '凌霄神殿',
    'temple',
    ['叛殿金甲', '天火灵童', '堕天女官', '破军神将', '堕天神君'],
    '神殿空了三百年，如今灯火又亮了。',
  ),
];

/** Of the world map, in order; each has two regions. */
export const zones = [...new Set(regions.map(({ zone }) => zone))];

export const cityScene = 10_001;
export const cityMap = 1001;

export const levelOf = (region: Region): number => region.id * 10 - 9;
/** Who has reached the goal of the place before may enter: the story goes on there. */
export const opensAt = (region: Region): number => Math.max(1, levelOf(region) - 1);
export const sceneOf = (region: Region): number => 20_000 + region.id;
/** What there is for wounds. From the sixth region on a snow lotus heals the hunters, and that grows on pills. */
export const remedyOf = (regionId: number): number =>
  regionId <= 5 ? item.smallHealthPotion + Math.floor((regionId - 1) / 2) : item.firstPill + regionId - 4;
export const mapOf = (region: Region): number => 1100 + region.id;
/** `rank`: 1 to 3 common, 4 leader, 5 lord. */
export const monsterOf = (region: Region, rank: number): number => 30_000 + region.id * 100 + rank;
export const lootOf = (region: Region, rank: number): number => 50_000 + region.id * 10 + rank;

/** Within the picture of its zone, which has two regions. */
export const markerAt = ({ id }: Region): number[] => (id % 2 ? [136, 88] : [432, 232]);
