/*
 * Finds a drawing for a name by its words alone. `guess` looks up a text and a shape for the name,
 * then decides between them by the kind of file and the prefix, and ends with an emblem chosen by
 * a hash, so it always returns something. `sure` tells the caller whether the name really said
 * anything.
 */
import type { Drawing } from '../paint/index';
import { fittingLettering, lettering } from './captions';
import { emblemOf } from './emblems';
import type { PicturePath } from './picturePath';
import { moonlitNight } from './scenes';
import { thingOf } from './things';
import { textOf } from './words';

/**
 * A function rather than a fixed drawing, because tabs, close buttons and bars look different by
 * state.
 */
type Shape = (state: string | undefined) => Drawing;

/**
 * Shared by the gold frames and the inset grounds, so that a frame fits its ground.
 */
const frameSize = { width: 96, height: 64 };

/** What the words in a name say about its shape; the first that fits counts. */
const shapes: readonly (readonly [words: RegExp, shape: Shape])[] = [
  [/redpoint|red_point|hongdian/, () => ({ painter: 'redPoint', width: 28, height: 28 })],
  [
    /yeqian|^tab_?|tabbar/,
    (state) => ({ painter: 'tab', width: 168, height: 72, options: { selected: state === 'select' } }),
  ],
  [
    /xuanzhong|select|guangquan/,
    () => ({ painter: 'frame', width: 64, height: 64, options: { tone: 'jade' } }),
  ],
  [
    /suo$|lock/,
    () => ({ painter: 'icon', width: 48, height: 48, options: { symbol: 'padlock', material: 'gold' } }),
  ],
  [/jiantou|arrow/, () => ({ painter: 'sign', width: 40, height: 40, options: { sign: 'arrow' } })],
  [
    /guanbi|close/,
    (state) => ({
      painter: 'roundButton',
      width: 72,
      height: 72,
      options: { tone: 'cinnabar', sign: 'close', state: state as 'down' },
    }),
  ],
  [/^xian|fengexian|line/, () => ({ painter: 'rule', width: 304, height: 4 })],
  [
    /bar|jindu|tiao$/,
    (state) =>
      state === 'bar'
        ? { painter: 'filling', width: 240, height: 24, options: { tone: 'jade' } }
        : { painter: 'track', width: 240, height: 24 },
  ],
  [/biaoti|title/, () => ({ painter: 'plate', width: 432, height: 80 })],
  [/kuang|frame|border/, () => ({ painter: 'frame', ...frameSize, options: { tone: 'gold' } })],
  [
    /xing\d*$|star/,
    () => ({ painter: 'icon', width: 32, height: 32, options: { symbol: 'round-star', material: 'topaz' } }),
  ],
  [/di\d*$|ban\d*$|bg\d*|beijing|dizuo/, () => ({ painter: 'inset', ...frameSize })],
];

const letterHeight = 44;

/** A decent picture for a name that no table holds. */
export function guess({ path, folder, name, state }: PicturePath): { drawing: Drawing; sure: boolean } {
  const text = textOf(name);
  const found = shapes.find(([words]) => words.test(name));
  // Comes before the name is judged, so a .jpg gets the full night scene even if its name has a
  // known text or shape.
  if (path.endsWith('.jpg')) {
    return { sure: false, drawing: { painter: 'scenery', width: 720, height: 1280, options: moonlitNight } };
  }
  // For buttons the shape beats the text: "btn_close" gets the round button even if its words are
  // known. For other names, further down, the text comes first. A button with neither is drawn
  // blank and reported as not sure.
  if (/^btn/.test(name)) {
    const twin = state as 'down' | 'select' | 'lock' | undefined;
    if (found) return { sure: true, drawing: found[1](state) };
    return { sure: Boolean(text), drawing: captionedButton(text ?? '', twin) };
  }
  if (text) {
    return { sure: true, drawing: fittingLettering(text, letterHeight) };
  }
  if (found) return { sure: true, drawing: found[1](state) };
  // Rows of features that have no drawing of their own: always the same thing for the same name.
  const things = ['法宝', '玉佩', '符', '宝石', '神兵', '丹', '战鼓', '卷轴'];
  // The same folder and name give the same sum on every run. For the single letter "a" it is 7 *
  // 31 + 97 = 314, and 314 % 8 = 2 picks the third thing. Changing the list's length or order
  // gives many names another picture.
  const sum = [...`${folder}${name}`].reduce(
    (total, letter) => (total * 31 + letter.charCodeAt(0)) % 9973,
    7,
  );
  return { sure: false, drawing: emblemOf(thingOf(things[sum % things.length]!)!, 80) };
}

function captionedButton(text: string, state?: 'down' | 'select' | 'lock'): Drawing {
  // Room for 34 to a letter and 48 for the edges: four letters make 184, while two would make 116
  // and are raised to 136.
  const width = Math.max(136, text.length * 34 + 48);
  const size = { width, height: 72 };
  const options = {
    parts: [
      {
        x: 0,
        y: 0,
        drawing: { painter: 'button' as const, ...size, options: { tone: 'gold' as const, state } },
      },
      {
        x: 12,
        y: 12,
        drawing: lettering(text, width - 24, 48, { material: 'paleGold', plain: true, size: 28 }),
      },
    ],
  };
  return { painter: 'composition', ...size, options };
}
