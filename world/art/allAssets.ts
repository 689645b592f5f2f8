/*
 * Gathers the paths of the client's files in one set, from known pictures, names in the client's
 * source, table rows, lists, figures, maps and sounds. Names in the source that are filled in at
 * run time are tried with likely words, and the drawing code decides which of them exist. The
 * order of the steps counts: sheets follow from the folders found up to then, and pictures of
 * chosen tabs from the paths gathered before them.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { cell, mapIds, mapPlan } from '../maps/plan';
import { rowsOf } from '../tables/build';
import { regions } from '../tables/content/regions';
import type { TableKey } from '../tables/rows';
import { figureDrawing } from './figures/figureDrawing';
import { figurePaths } from './figures/modelTables';
import { namedEffects } from './figures/rows/effects';
import { wheels } from './figures/rows/mounts';
import { skeletonFor } from './figures/skeleton/skeletonFor';
import { fonts } from './names/fonts';
import { namedDrawing } from './names/index';
import { knownPictures } from './names/known';
import { tileSize } from './names/maps';

/**
 * Found from this module's own place, so the working directory doesn't matter.
 */
const sources = fileURLToPath(new URL('../../src/', import.meta.url));

/** Files that are named after a column of a table; "#" stands for its value. */
const namedByRows: readonly (readonly [TableKey, column: string, ...files: string[]])[] = [
  ['items', 'iconId', 'item.d/#.png', 'item.d/#_t.png', 'dropItem.d/#.png'],
  ['buffs', 'displayID', 'buff/#.d.png'],
  ['skillLvs', 'displayID', 'skill.d/#.png', 'skill.d/#_t.png'],
  ['skill', 'id', 'skill.d/skillm/img_skill#.png', 'fight/skillicon_#.png'],
  ['skillEffects', 'idx', ...[0, 1, 2, 3, 4].map((direction) => `fight.d/effect/#/${direction}.json`)],
  ['medals', 'resources', 'medal.d/#.json'],
  ['systemMedals', 'resources', 'medal.d/#.json'],
  ['monsters', 'displayID', 'partnerCard.d/card/#.png', 'partnerCard.d/card/#_t.png'],
  ['partners', 'displayId', 'partnerCard.d/card/#.png', 'partnerCard.d/card/#_t.png'],
  ['npcs', 'icon', 'npcIcon.d/#.png'],
  ['npcs', 'title', 'npctitle.d/#.png'],
  ['pets', 'displayId', 'pet.d/#.png'],
  ['fashions', 'icon', 'fashionName.d/icon/#.png'],
  ['fashions', 'name', 'fashionName.d/name/#.png'],
  ['ArtifactCuriositiess', 'smallIconID', 'curiosities.d/#.png'],
  ['ArtifactCuriositiess', 'descIcon', 'curiosities.d/#.png'],
  ['ArtifactCuriositiess', 'id', 'ani.d/curiosities/#/show.json'],
  ['BloodLineageNodes', 'resources', 'ani.d/xuemai/#.json'],
  ['GodBeasts', 'resource', 'ani.d/sixiang/#.json'],
  ['partnerMatrixs', 'resource', 'fight.d/Phalanx/#/0.json'],
  ['growingRoadChapters', 'chapterPicture', 'growRoad.d/#.png'],
  ['helpTexts', 'icon', 'strong.d/title/#.png'],
  ['moduleOpens', 'icon', 'common.d/title/#.png', 'moduleopen.d/label/#.png', 'moduleopen.d/open/#.png'],
  ['OpenModuleCfgs', 'icon', 'sysIcon.d/#.png', 'moduleopen.d/label/#.png', 'moduleopen.d/open/#.png'],
  ['ModuleCombats', 'icon', 'sysIcon.d/#.png', 'common.d/title/#.png'],
  ['StrengthenGifts', 'pic', 'gift.d/strengthenGiftPic/#.png'],
  ['SevenBattleCfgs', 'battleIcon', 'sevenbattle.d/#.png'],
  ['SevenBattleCfgs', 'title', 'sevenbattle.d/#.png'],
  ['SevenTargets', 'titleIcon', 'ani.d/qiri/qiri_#.json'],
  ['ZodiacRunes', 'icon', 'item.d/#.png'],
  ['Gossips', 'id', 'gossip.d/gossipIcon/#.png'],
  ['treasure', 'artName', 'treasure.d/name/#.png'],
  ['skill', 'uiEffect', 'fight.d/uieffect/#/0.json'],
  ['GuildDailyBoxes', 'icon', 'guild/img_#.d.png', 'guild/img_chestName#.png'],
  ['Experiences', 'bannerResources', 'travel/#.png'],
  [
    'PartnerGifts',
    'id',
    ...['tittle', 'tag', 'gift', 'giftName', 'tab', 'click'].map((part) => `partnerGift.d/${part}_#.png`),
  ],
  ['worldMap', 'mapAddress', 'worldmap.d/#.png', 'worldmap/#.png', 'worldmap/#_x.png'],
  ['wildBossMysteryBosssMaps', 'mapAddress', 'worldmap2.d/#.png', 'worldmap/#.png'],
  ['BossHourses', 'mapAddress', 'worldmap3.d/#.png', 'bossHouse/#_t.png'],
];
/** Named after lists in the client's code, or a part of a column. */
const namedByLists: readonly (readonly [file: string, parts: readonly (string | number)[]])[] = [
  ['role.d/male/#.jpg', count(12)],
  ['role.d/female/#.jpg', count(12)],
  ['worldmap/lair_#_x.png', regions.map(({ id }) => id)],
  ['fight.d/jade/#/show.json', count(11)],
  ['fight.d/warDrum/#/show.json', count(11)],
  ['common.d/tips/img_attr_#.png', ['base', 'rand', 'refine', 'suit', 'suitactive', 'power']],
  ...count(5).map((direction) => [`fight.d/flyWheel/#/${direction}.json`, count(wheels.length + 1)] as const),
];

/** Names in the client's code: whole, or with parts that are filled in when it runs. */
const wholeName = /'([a-zA-Z][\w.]*\/[\w./$]+)'/g;
/**
 * The name must end with an extension outside its filled-in parts, and such a part may hold no
 * braces or backticks of its own.
 */
const openName = /`([a-zA-Z][\w.]*\/(?:[\w./$-]|\$\{[^`{}]*\})+\.\w+)`/g;
const openPart = /\$\{[^`{}]*\}/g;
/** One of two: "${isNew ? 'first' : 'next'}". */
const choice = /\? '([\w$]*)' : '([\w$]*)'\}/;
/**
 * For these, allAssets swaps the last part of the path: fight.d/wings/7/2 would also bring
 * fight.d/wings/7/show.json.
 */
const gear = /^fight\.d\/(weapon|wings|shield|horse)\//;
/**
 * Names with a "$" are left out, or a picture of a chosen tab would get a chosen picture itself.
 */
const isTab = /^tabbar\.d\/[^$]*\.png$/;
const word = /'([\w$]{1,40})'/g;
/**
 * 0 to 40, tried in every open name that doesn't spell out its two choices.
 */
const smallNumbers = count(41).map(String);

/** Every file that the client may ask for, for web servers that can't draw on demand. */
export function allAssets(): string[] {
  // Several sources name the same file, and the set keeps it once.
  const found = new Set<string>();
  const add = (path: string): void => {
    found.add(path);
    // Beside each description lies its picture.
    found.add(path.replace(/\.(json|mc|st|sk|fnt)$/, '.png'));
  };
  for (const path of [...knownPictures(), ...namesInCode()]) add(path);
  for (const name of Object.keys(fonts)) add(`${name}.fnt`);
  // The folders are listed before the first sheet is added. Those that only the steps below bring
  // in get no sheet here.
  for (const folder of new Set([...found].map((path) => path.split('/')[0]!)))
    if (!folder.endsWith('.d')) add(`sheets/${folder}.st`);
  // An item whose iconId is 2001 gives item.d/2001.png, item.d/2001_t.png and dropItem.d/2001.png.
  // A row without a value in the column is named by its id, and a value that already ends in .png
  // loses the ending, as the pattern brings its own.
  for (const [table, column, ...files] of namedByRows) {
    for (const [id, row] of rowsOf(table)) {
      const value = String((row as Record<string, unknown>)[column] ?? id).replace(/\.png$/, '');
      for (const file of files) add(file.replace('#', value));
    }
  }
  for (const [file, parts] of namedByLists) for (const part of parts) add(file.replace('#', String(part)));
  // The chosen tab has a picture of its own, which its sheet brings for all others.
  for (const path of [...found]) if (isTab.test(path)) add(path.replace('.png', '$select.png'));
  // These paths come without an extension; add makes both the description and its picture of them.
  for (const path of [...figurePaths(), ...Object.keys(namedEffects)]) {
    add(`${path}.json`);
    // What a role shows, all that it carries shows as well.
    if (gear.test(path)) add(path.replace(/\w+$/, 'show.json'));
  }
  // Goes straight into the set, because add would put a map.png beside each map.json.
  for (const id of mapIds()) for (const path of mapFiles(id)) found.add(path);
  for (const path of soundFiles()) found.add(path);
  return [...found].sort();
}

function* namesInCode(): Iterable<string> {
  for (const file of readdirSync(sources, { recursive: true, encoding: 'utf8' })) {
    if (!file.endsWith('.ts') || file.endsWith('.test.ts') || file.includes('generated')) continue;
    const text = readFileSync(join(sources, file), 'utf8');
    for (const [, name] of text.matchAll(wholeName)) {
      // A name with one of these endings is taken unchecked. Any other must lie in one of three
      // folders and have a figure drawing.
      if (/\.(json|mc|sk|fnt|mp3)$/.test(name!)) yield name!;
      else if (/^(ani|fight|spine)\.d\/.*\w$/.test(name!) && figureDrawing(name!)) yield `${name}.json`;
    }
    // The words that may fill a gap are often quoted in the same source file, so each file is
    // tried with its own words only.
    const words = [...smallNumbers, ...Array.from(text.matchAll(word), ([, each]) => each!)];
    for (const [, name] of text.matchAll(openName)) {
      // Trying every pair of words would multiply the candidates. A path with two gaps gets into
      // the list only through another source.
      if ([...name!.matchAll(openPart)].length > 1) continue;
      // Without the whole match, the two alternatives remain. They are the only values possible,
      // so they are taken without asking the drawing code.
      const choices = choice.exec(name!)?.slice(1);
      for (const part of new Set(choices ?? words)) {
        // A function, since "$$" in a replacement string would shrink to "$", and the words may
        // contain that sign.
        const path = name!.replace(openPart, () => part);
        if (choices || exists(path)) yield path;
      }
    }
  }
}

/**
 * Starts at 0: count(12) names role.d/male/0.jpg to role.d/male/11.jpg.
 */
function count(length: number): number[] {
  return Array.from({ length }, (_, number) => number);
}

function exists(path: string): boolean {
  try {
    if (path.endsWith('.sk')) return skeletonFor(path) !== null;
    // Figures are known without their extension, named drawings with it.
    return Boolean(figureDrawing(path.replace(/\.\w+$/, '')) ?? namedDrawing(path));
  } catch {
    return false; // a rule that counts on a row of that number
  }
}

/**
 * Maps from number 1000 on have their files in fight.d, those below in both travel.d and
 * citywar.d. The id must have a plan, as those of mapIds are expected to.
 */
function* mapFiles(id: number): Iterable<string> {
  const { columns, rows } = mapPlan(id)!;
  for (const folder of ['fight.d', 'travel.d', 'citywar.d']) {
    // The boards of travels and of the city war have folders of their own.
    if (id >= 1000 !== (folder === 'fight.d')) continue;
    yield* ['map.json', 'small.jpg', 'radar.jpg'].map((name) => `${folder}/map/${id}/${name}`);
    // A tile counts as soon as its left or upper edge lies on the map. With tiles of 256, a width
    // of 1000 takes columns 0 to 3, the last one partly filled, and a width of 1024 takes the same
    // four.
    for (let x = 0; x * tileSize < columns * cell.width; x++)
      for (let y = 0; y * tileSize < rows * cell.height; y++) yield `${folder}/map/${id}/${x}_${y}.jpg`;
  }
  // Stands outside the loop: every map has its minimap here, whichever folder holds the rest.
  yield `fight.d/minimap/${id}.jpg`;
}

/**
 * Path and resource are joined as they stand, so a folder in the path has to bring its closing
 * slash. A sound without a type counts as type 0, and a type without a row puts nothing in front.
 */
function* soundFiles(): Iterable<string> {
  for (const { soundType = 0, soundResource } of rowsOf('sounds').values())
    yield `${rowsOf('soundTypes').get(soundType)?.path ?? ''}${soundResource}.mp3`;
}
