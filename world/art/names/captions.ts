/*
 * Turns picture names into drawings that carry writing. `captionRule` looks up the words for a
 * name, picks a size and painter by folder, and returns undefined where it has nothing to say. The
 * words come from `textOf` or from the tables, with a fixed caption as the last resort in many
 * folders. The small builders for lettering and menu icons are exported for other rules to share.
 */
import { npcTitle } from '../../tables/content/city';
import { rowWith } from '../../tables/lookup';
import type { Drawing } from '../paint/index';
import type { LetteringOptions } from '../paint/marks/lettering';
import { emblemOf, groundFor } from './emblems';
import { nameIn } from './items';
import type { PictureRule } from './picturePath';
import { thingOf } from './things';
import { textOf } from './words';

/** Pictures whose name says what is written on them. */

const unknownThing = { symbol: 'lotus', material: 'gold' } as const;

/**
 * `options` is spread last, so a `text` in it would replace the first argument.
 */
export const lettering = (
  text: string,
  width: number,
  height: number,
  options: Partial<LetteringOptions> = {},
): Drawing => ({ painter: 'lettering', width, height, options: { text, ...options } });

/** As wide as the text needs. */
export const fittingLettering = (
  text: string,
  height: number,
  options: Partial<LetteringOptions> = {},
): Drawing => lettering(text, Math.ceil(height * (0.86 * text.length + 0.4)), height, options);

/**
 * `text` chooses the thing and `caption` is what gets written, so one symbol can serve several
 * captions. A text without a thing gets the golden lotus.
 */
export function menuIcon(text: string, size = 88, caption = text): Drawing {
  const { material = 'gold', ...thing } = thingOf(text) ?? unknownThing;
  return {
    painter: 'menuIcon',
    width: size,
    height: size,
    options: { ...thing, material, color: groundFor(material), caption },
  };
}

/**
 * The order of the `??` chains differs by folder: help titles and module labels ask their own
 * table first, because `text` may already hold a more general word for the same name.
 */
export const captionRule: PictureRule = ({ folder, name }) => {
  const text = textOf(name) ?? moduleTitle(name);
  switch (folder) {
    case 'common.d/title':
      return lettering(text ?? '栖霞纪', 240, 64);
    case 'strong.d/title':
      return lettering(rowWith('helpTexts', 'icon', name)?.title ?? text ?? '帮助', 240, 64);
    case 'moduleopen.d/label':
      return lettering(moduleTitle(name) ?? text ?? '新功能', 240, 64);
    case 'moduleopen.d/open':
      return emblemOf(thingOf(text ?? '') ?? unknownThing, 120);
    case 'sysIcon.d':
      return emblemOf(thingOf(text ?? '') ?? unknownThing, 80);
    case 'skill.d/skillm':
      return lettering(skillOf(name) ?? text ?? '绝技', 320, 96, { glow: '#ff9a40' });
    case 'worldmap':
      return placeLabel(name);
    case 'npctitle.d':
      return lettering(npcTitle(Number(name)) ?? '江湖人', 160, 44);
    case 'switcher':
      return lettering(text ?? '对战', 420, 128, { glow: '#ff9a40' });
    // Without a text, a non-zero number such as "3" becomes a fund, while "0" or a word, which
    // gives NaN, becomes the details tab.
    case 'tabbar.d': {
      // Groups of funds are numbered.
      const caption = text ?? (Number(name) ? '基金' : '详情');
      const thing = thingOf(caption) ?? unknownThing;
      return { painter: 'tabFace', width: 108, height: 68, options: { ...thing, caption } };
    }
    case 'home':
    case 'home.d':
      return /^(btn|img)_/.test(name) && text ? menuIcon(text) : undefined;
    default:
      return undefined;
  }
};

/** "img_skill1003" */
const skillOf = (name: string): string | undefined => nameIn('skill', Number(/\d+/.exec(name)?.[0]));

/** Names of areas on the world map; "_x" is the large one over the area's dialog. */
function placeLabel(name: string): Drawing | undefined {
  // Both sizes share one row: "abc_x" is looked up as "abc.png", and only the size below depends
  // on the suffix.
  const row = rowWith('worldMap', 'mapAddress', `${name.replace(/_x$/, '')}.png`);
  if (!row) return undefined;
  const text = String(row.name);
  return name.endsWith('_x') ? lettering(text, 280, 72) : lettering(text, 136, 36);
}

/** The keys of modules are names of pictures, too. */
const moduleTitle = (name: string): string | undefined => rowWith('moduleOpens', 'icon', name)?.sys;
