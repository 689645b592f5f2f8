/*
 * Draws the numbered and named pictures of single features. A table maps path patterns to draw
 * functions, most of them made by small factories that take sizes or a table and return a function
 * of the number and the word. The patterns are compiled once when the module loads, and
 * `familyRule` tries them in order until one gives a drawing. Undefined from a draw function
 * therefore means "not mine", and the search goes on.
 */
import { toChineseNumber } from '../../../src/shell/text/chineseNumber';
import { fashionNames } from '../../tables/content/growth/fashions';
import { heirloomId } from '../../tables/content/growth/inheritance';
import { rings } from '../../tables/content/growth/rings';
import { systemTitle } from '../../tables/content/growth/titles';
import { regions } from '../../tables/content/regions';
import { findRow, itemRow, rowWith } from '../../tables/lookup';
import type { TableKey } from '../../tables/rows';
import type { MaterialName } from '../paint/basics/materials';
import type { Drawing } from '../paint/index';
import type { LetteringOptions } from '../paint/marks/lettering';
import { fittingLettering, lettering, menuIcon } from './captions';
import { emblemOf, iconOf } from './emblems';
import { itemDrawing, nameIn } from './items';
import type { PictureRule } from './picturePath';
import { regionScene, zoneCount } from './scenes';
import { flag, icon, pill } from './single/parts';
import { thingOf } from './things';
import { textOf } from './words';

/**
 * Pictures of features, which are named by a row of their table or by a number. In a pattern "#" stands for the
 * number and "*" for a word.
 */

type Draw = (id: number, word: string) => Drawing | undefined;

const tones: readonly MaterialName[] = ['jade', 'sapphire', 'amethyst', 'topaz', 'cinnabar', 'gold'];
/**
 * Numbers count from 1 and go round: 1 is jade, 6 is gold and 7 is jade again. Adding the length
 * before the remainder keeps 0 from giving a negative index; it lands on gold.
 */
const toneOf = (id: number): MaterialName => tones[(id + tones.length - 1) % tones.length]!;

/**
 * A missing or empty text gives undefined instead of a blank picture, which lets `familyRule` try
 * its later patterns.
 */
const written = (
  text: string | undefined,
  height = 44,
  look: Partial<LetteringOptions> = {},
): Drawing | undefined => (text ? fittingLettering(text, height, look) : undefined);
/**
 * The name is looked up when a picture is asked for, not when the table of patterns is built. A
 * height left out is passed on as undefined, so the default of `written` applies.
 */
const named =
  (table: TableKey, height?: number): Draw =>
  (id) =>
    written(nameIn(table, id), height);
/**
 * Puts the number, in Chinese figures, between two fixed pieces of text. The text is never empty
 * here, so this kind of entry always draws something.
 */
const counted =
  (before: string, after: string, height?: number): Draw =>
  (id) =>
    written(`${before}${toChineseNumber(id)}${after}`, height);
/** A thing, made of something else for each number. */
const things =
  (name: string, width: number, height = width): Draw =>
  (id) => ({ ...iconOf({ ...thingOf(name)!, material: toneOf(id) }, width), height });
/** A costume has the colour of its parts; partners' clothes have none. */
const costumeIcon: Draw = (id, word) =>
  fashionNames[id]?.endsWith('霓裳')
    ? iconOf(thingOf(`${fashionNames[id]}时装`)!, 80)
    : things('时装', 80)(id, word);
/**
 * The names repeat when the numbers run past them: with two names, 1 and 3 show the first and 2
 * the second. `at` also accepts the -1 that number 0 leads to and takes the last name. Each name
 * must be known to `thingOf`, as the result is used unchecked.
 */
const emblems =
  (names: readonly string[], size: number): Draw =>
  (id) =>
    emblemOf(thingOf(names.at((id - 1) % names.length)!)!, size);
/**
 * Numbers past the last region start again with region 1, so chapters, bosses and copies may
 * outnumber the regions.
 */
const scene =
  (width: number, height: number): Draw =>
  (id) =>
    regionScene(((id - 1) % regions.length) + 1, width, height);
/**
 * Each zone shows every second region: zone 1 takes region 2 and zone 3 takes region 6. Past
 * `zoneCount` there is no drawing, where `scene` would start again from the front.
 */
const zone =
  (width: number, height: number): Draw =>
  (id) =>
    id <= zoneCount ? regionScene(2 * id, width, height) : undefined;
/** Areas of the boss maps lie in the regions, in their order. */
const regionName: Draw = (id) => written(regions[id - 1]?.name, 36);

/**
 * Picked by the last three digits of a gift's number, counted from 1: 2001 gets the first tag and
 * 2003 the third. Other endings find no tag and so give no drawing. The drawings are made once and
 * shared between gifts.
 */
const partnerTags = [
  flag('见面礼', '#2a7a4a', [72, 28]),
  flag('热卖', '#c8321e', [60, 28]),
  flag('珍藏', '#8a3ac0', [60, 28]),
];
/**
 * Jade, war drum and snow lotus share this size, so that the treasures match each other.
 */
const treasureSize = 240;

/**
 * The place in the list is the number in the picture's name, counted from 1, so the repeated
 * entries must stay: 3 and 6 both show the shield. Removing one would shift all that follow.
 */
const propertyThings = ['元气', '剑', '护盾', '击', '残影', '护盾', '元气', '疾行'];

/** Behind the names of cities, from villages up to the castle. */
const cityPlates = ['#3c4a32', '#2c4a5a', '#4a2f6a', '#6a3a14', '#8a1f16'] as const;

/** Of the four racers. */
const coats: readonly MaterialName[] = ['ruby', 'topaz', 'sapphire', 'emerald'];
/**
 * In the same order as `coats`, so that a racer's number tag matches its horse: number 3 has a
 * sapphire horse and a blue tag. Change both lists together.
 */
const coatColors = ['#c8321e', '#b87a10', '#2a5ac8', '#1e8a3c'];
/**
 * A number outside the four racers gets a golden horse instead of no picture.
 */
const horse =
  (size: number): Draw =>
  (id) =>
    emblemOf({ symbol: 'horse-head', material: coats[id - 1] ?? 'gold' }, size);
/**
 * By place, from the first; places after the fourth fall back to iron where the stamp is drawn.
 */
const medals: readonly MaterialName[] = ['gold', 'silver', 'bronze', 'iron'];

/**
 * Shared by the still picture and the one under "ani.d", so a ring looks the same in both places.
 */
const ringEmblem: Draw = (id) => emblemOf({ ...thingOf('特戒')!, material: toneOf(id) }, 184);

/**
 * Keys are the folder and name without the extension, and the first entry that yields a drawing
 * wins, so a narrower pattern has to stand above a wider one that also matches. Lists are read
 * with `id - 1` where numbers start at 1, but "curiosities/img_type#" starts at 0 and uses its
 * number as it is. In "curiosities.d/#" a number above 100 million asks for a written name, and
 * its hundredth is the item: 200000100 leads to item 2000001.
 */
const families: Record<string, Draw> = {
  // Maps and their lords
  'growRoad.d/chapter_#': scene(600, 320),
  'worldmap.d/zone_#': zone(720, 400),
  'worldmap2.d/zone_#': zone(720, 400),
  'worldmap3.d/zone_#': zone(720, 400),
  'worldmap/lair_#n': regionName,
  'worldmap/lair_#_x': (id) => written(regions[id - 1]?.name, 72),
  'worldmap3.d/house_#': regionName,
  'bossHouse/house_#_t': (id) => written(regions[id - 1]?.name, 72),
  'multiBoss.d/img_boss#': scene(656, 304),
  'rescopy/img_show#': scene(600, 300),
  'citywar.d/city/#': (level) => ({
    painter: 'city',
    width: 152 + 16 * level,
    height: 112 + 12 * level,
    options: { level },
  }),
  'citywar/img_chengchimingbg#': (level) => pill('', cityPlates[level - 1] ?? cityPlates[0], [208, 48]),
  // Repeated as often as there are stars, side by side or one below the other.
  'citywar.d/star/img_beast_color_#': things('升星', 23, 27),
  'travel/img_youli_banner': () => regionScene(1, 640, 200),

  'fight.d/buildings/#': things('精炼石', 72),

  // First days
  'ani.d/book/#': (id) => iconOf({ ...thingOf('神通残页')!, material: toneOf(id), margin: 0.14 }, 200),
  'sevenbattle.d/icon_*': (_, word) => emblemOf(thingOf(textOf(word) ?? '') ?? thingOf('战力')!, 80),
  'sevenbattle.d/img_*': (_, word) =>
    written(rowWith('SevenBattleCfgs', 'title', `img_${word}`)?.battleName, 60),
  'goal/img_#': (id) => emblemOf({ symbol: 'trophy', material: toneOf(id) }, 80),
  'seventarget/img_t#': (id) => written(String(findRow('SevenTargets', id)?.targetName ?? ''), 32),
  'ani.d/qiri/qiri_*': (_, word) => emblemOf(thingOf(textOf(word) ?? '') ?? thingOf('战力')!, 240),

  // Race
  'tortoiseRace/img_#': (id) => ({
    painter: 'tag',
    width: 40,
    height: 40,
    options: { text: String(id), color: coatColors[id - 1] ?? '#86694a', shape: 'seal' },
  }),
  'tortoiseRace/img_touxiang#': horse(72),
  'tortoiseRace/img_t_#': horse(136),
  'tortoiseRace.d/xiaozhu/headIco_#': horse(136),
  'tortoiseRace/img_kuang_#': (id) => icon('circle', coats[id - 1] ?? 'gold', 112),
  'tortoiseRace/img_rank_#': counted('第', '名', 60),
  'tortoiseRace/img_no#': counted('第', '名', 60),
  'tortoiseRace/rank_stamp_0#': (place) => ({
    painter: 'rank',
    width: 88,
    height: 88,
    options: { place: String(place), material: medals[place - 1] ?? 'iron' },
  }),
  'tortoiseRace.d/img_saidao': () => regionScene(1, 672, 248),

  // Growth
  'seventarget/img_r*': (_, word) => written(textOf(word), 60),
  'ring/img_tejie#': ringEmblem,
  'ani.d/ring/ring#': ringEmblem,
  'ring/img_jineng#': (id) => iconOf(thingOf(rings[id - 1]?.skill ?? '') ?? thingOf('特戒')!, 80),
  'ring/img_tejiename_#': (id) => written(nameIn('ringLevels', 1_000_000 + 10_000 * id + 1), 52),
  'ani.d/curiosities/#/show': (id) => itemDrawing(id, 220),
  'curiosities/img_curiosities_lockshow#': () =>
    iconOf({ ...thingOf('法宝')!, material: 'ink', accent: undefined }, 200),
  'curiosities/img_type#': (kind) => written(`${'黄玄地天'[kind]}阶`, 56),
  'curiosities/img_huangzi': () => written('黄阶法宝', 52),
  'curiosities/img_xuanzi': () => written('玄阶法宝', 52),
  'curiosities/img_dizi': () => written('地阶法宝', 52),
  'curiosities/img_tianzhi': () => written('天阶法宝', 52),
  'curiosities.d/#': (id) => (id > 1e8 ? written(itemRow(id / 100)?.name) : itemDrawing(id, 96)),
  'treasure.d/name/*': (_, word) => written(rowWith('treasure', 'artName', word)?.name, 52),
  'treasure.d/openItem/img_treasureOpen#': (id) =>
    written(`获得${['魂盾', '战轮', '玉佩', '战鼓', '雪莲'][id - 1] ?? '宝物'}`, 72),
  'fight.d/jade/#/show': things('玉佩', treasureSize),
  'fight.d/warDrum/#/show': things('战鼓', treasureSize),
  'ani.d/snowLotus/#': things('雪莲', treasureSize),
  'ani.d/militaryRank/#': (rank) => emblemOf({ ...thingOf('军衔')!, material: toneOf(rank) }, 160),
  'snowLotus.d/name/#': counted('雪莲·', '品', 52),
  'suit/img_taoz#': named('EquipCollections'),
  'artifact/img_#': (part) => {
    // The name of the item decides the shape; without a name the general heirloom thing stands in.
    const thing = thingOf(nameIn('items', heirloomId(part, 1)) ?? '传承')!;
    // `material` and `accent` come after the spread to override the thing's own; the explicit
    // undefined is needed to drop an accent that the spread has copied.
    return iconOf({ ...thing, material: 'ink', accent: undefined }, 72);
  },
  'blood/img_#': named('BloodLineageStars'),
  'ani.d/sixiang/sixiang_#': emblems(['青龙吟', '白虎啸', '朱雀焚', '玄武镇'], 260),
  'gossip.d/gossipIcon/#': (id) => itemDrawing(id, 72),
  'gossip.d/name/#': (id) => written(`${['黄', '玄', '地', '天', '道'][id - 1] ?? '道'}阶八卦`),
  'diagram/#': (id) => written('乾坤震巽坎离艮兑'[id - 1], 40),
  'partner/img_prop#': emblems(propertyThings, 64),
  // As wide with two digits as with one.
  'reincarnation/img_zhuan#': (id) => written(`${toChineseNumber(id)}转`, id > 10 ? 66 : 88),
  'medal.d/#': (id) =>
    written(id > systemTitle ? nameIn('systemMedals', id - systemTitle) : nameIn('medals', id), 48, {
      glow: '#ff9a40',
    }),
  'state/img_stage_#': (stage) => written(['初期', '中期', '后期'][stage - 1], 40),
  'hierarchy.d/img_tupo_#': named('hierarchy', 60),
  'hierarchy.d/img_pojin_#': named('hierarchy', 60),
  'hierarchy.d/img_pojinhen_#': named('hierarchy', 44),
  'pet.d/#': (id) => ({ painter: 'bust', width: 240, height: 240, options: { folder: 'pet', id } }),
  'fashionName.d/icon/fashion_#': costumeIcon,
  'fashionName.d/name/fashion_#': (id) => written(fashionNames[id], 48),
  'fashionName.d/fashion_#': (id) => written(fashionNames[id], 60),

  // Gifts and offers
  'functionPreview.d/name/#': named('OpenTreasureCfgs'),
  'functionPreview.d/treasure/#': things('宝箱', 160),
  'gift.d/strengthenGiftPic/img_bianqianglibao#': things('礼包', 160),
  'guild/img_#': (id) => itemDrawing(id, 224),
  'guild/img_chestName#': (id) => lettering(itemRow(id)?.name ?? '', 240, 40),
  'partnerGift.d/gift_#': (id) =>
    iconOf({ ...thingOf('礼包')!, material: toneOf(Math.floor(id / 1000) + (id % 1000)) }, 160),
  'partnerGift.d/giftName_#': named('PartnerGifts', 28),
  'partnerGift.d/tittle_#': named('PartnerGifts', 40),
  'partnerGift.d/tab_#': (id) => written(nameIn('PartnerGifts', id), 32, { plain: true }),
  'partnerGift.d/click_#': (id) => written(nameIn('PartnerGifts', id), 32, { plain: true }),
  'partnerGift.d/tag_#': (id) => partnerTags[(id % 1000) - 1],
  'partnerGift.d/word_#': () => written('良将难得', 26, { plain: true }),
  'timeDiscount/img_btnLbl#': (id) => written(String(nameIn('TimeDiscountOpens', id)), 34),
  'sign7day/img_reward_#': (id) => itemDrawing(Number(findRow('Sign7DayRewards', id)?.icon ?? 17), 120),
  'sign7day/img_reward_text_#': (id) =>
    written(itemRow(Number(findRow('Sign7DayRewards', id)?.icon ?? 17))?.name, 36),
  'sign7day/img_#': counted('第', '天', 36),
  'serverOpenGift/img_libaobtn#': things('礼包', 88),
  'legendEquip/btn_legendEquipType#': emblems(['传世', '青龙吟'], 96),
  'home.d/btn_leichong#': (day) => menuIcon('累充', 88, `第${toChineseNumber(day)}天`),

  // Talk and chance
  'travel.d/shaizi/*': (_, word) => ({
    painter: 'die',
    width: 200,
    height: 200,
    options: { face: Number(word.split('_')[1]) },
  }),
  'chat.d/expression/ico_#': (mood) => ({ painter: 'expression', width: 48, height: 48, options: { mood } }),
  'common/img_num2_ditiao_#': () => ({ painter: 'tipBand', width: 200, height: 36 }),
  'common/img_num2_#': (place) => ({
    painter: 'rank',
    width: 48,
    height: 48,
    options: { place: String(place), material: 'iron' },
  }),
};

/**
 * Dots are escaped first, so that ".d" matches only a real dot. `replace` changes just the first
 * "#" or "*", which is enough while a pattern has a single placeholder. "worldmap.d/zone_#"
 * becomes ^worldmap\.d/zone_(\d+)$, and the anchors keep it from matching part of a longer path.
 */
const rules = Object.entries(families).map(
  ([pattern, draw]) =>
    [
      new RegExp(`^${pattern.replaceAll('.', '\\.').replace('#', '(\\d+)').replace('*', '(\\w+)')}$`),
      draw,
    ] as const,
);

export const familyRule: PictureRule = ({ folder, name }) => {
  const path = `${folder}/${name}`;
  for (const [pattern, draw] of rules) {
    const found = pattern.exec(path);
    // The one captured piece is passed both as a number and as a word. For a "*" pattern the
    // number is usually NaN, so those entries read the word; a pattern without a placeholder gets
    // NaN and an empty word, and its function uses neither.
    const drawing = found && draw(Number(found[1]), found[1] ?? '');
    // A match alone does not end the search: an entry whose row is missing lets later patterns
    // have their turn.
    if (drawing) return drawing;
  }
  return undefined;
};
