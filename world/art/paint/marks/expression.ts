/*
 * Puts a face together from a number: the remainder picks the eyes, the quotient the mouth, and
 * both decide the skin. Eyes and mouths are stored as functions that draw SVG paths in a field of
 * 100 by 100. `paintExpression` sets scale, ink and round caps first, and the stored strokes rely
 * on them.
 */
import { Path2D } from '@napi-rs/canvas';
import { type Context, radial, scoped } from '../basics/surface';

type Stroke = (context: Context) => void;

/**
 * Sets only the width; the colour is whatever stroke style the context holds.
 */
const line =
  (path: string, width = 6): Stroke =>
  (context) => {
    context.lineWidth = width;
    context.stroke(new Path2D(path));
  };
const fill =
  (path: string, color: string): Stroke =>
  (context) => {
    context.fillStyle = color;
    context.fill(new Path2D(path));
  };
const all =
  (...strokes: readonly Stroke[]): Stroke =>
  (context) => {
    for (const stroke of strokes) stroke(context);
  };
/**
 * Two half circles, since a single arc cannot end where it starts. The result is text, so several
 * dots can be joined into one path.
 */
const dot = (x: number, y: number, radius: number): string =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`;
const ink = '#4a2210';
const heart = (x: number): string =>
  `M${x} 56C${x - 22} 42 ${x - 14} 26 ${x} 36C${x + 14} 26 ${x + 22} 42 ${x} 56Z`;

const eyes: readonly Stroke[] = [
  fill(dot(33, 42, 6) + dot(67, 42, 6), ink),
  line('M24 45Q33 32 42 45M58 45Q67 32 76 45'),
  fill(heart(32) + heart(68), '#e0283c'),
  all(fill(dot(33, 44, 6) + dot(67, 44, 6), ink), line('M22 28L42 37M78 28L58 37')),
  all(fill(dot(33, 42, 11) + dot(67, 42, 11), '#ffffff'), fill(dot(33, 42, 5) + dot(67, 42, 5), ink)),
  all(line('M24 42H42M58 42H76'), fill('M26 48H40V74Q33 82 26 74ZM60 48H74V74Q67 82 60 74Z', '#5cb8f0')),
  line('M25 34L41 42L25 50M75 34L59 42L75 50'),
  all(fill(dot(33, 42, 6), ink), line('M58 43Q67 36 76 43')),
];
const mouths: readonly Stroke[] = [
  line('M32 62Q50 80 68 62'),
  all(
    fill('M28 60H72Q70 86 50 86Q30 86 28 60Z', '#7a1a1a'),
    fill('M38 78Q50 68 62 78Q57 86 50 86Q43 86 38 78Z', '#f07a7a'),
  ),
  line('M34 76Q50 60 66 76'),
  fill(dot(50, 72, 9), '#7a1a1a'),
  line('M36 70H64'),
  all(line('M32 64Q50 74 68 64'), fill('M50 69H64V78Q57 88 50 78Z', '#f06a7a')),
  line('M30 70Q37 62 44 70Q51 78 58 70Q65 62 72 70', 5),
];
/** Merry, flushed, cold and sick faces. */
const skins = [
  ['#fff0a0', '#ffc830', '#d8801c'],
  ['#ffd8a8', '#ff9a50', '#c8481c'],
  ['#d8f0ff', '#8cc8f0', '#3c74b0'],
  ['#e8f8b0', '#a8d050', '#54842c'],
] as const;
/**
 * One skin for each mouth, in the same order; a new mouth needs an entry here.
 */
const skinOfMouth = [0, 0, 2, 0, 3, 1, 3] as const;

/** A small face for the chat; every number has its own mood. */
export function paintExpression(
  context: Context,
  width: number,
  height: number,
  { mood }: { mood: number },
): void {
  // Eight eyes and seven mouths make 56 faces, and 56 looks like 0 again. Mood 19 has eyes 3 and
  // mouth 2; eyes 3, with the slanted brows, force the flushed skin over the cold one. The number
  // must be whole and not negative.
  const mouth = Math.floor(mood / eyes.length) % mouths.length;
  const [light, middle, dark] = skins[mood % eyes.length === 3 ? 1 : skinOfMouth[mouth]!]!;
  scoped(context, () => {
    context.scale(width / 100, height / 100);
    context.fillStyle = radial(context, 38, 30, 74, { 0: light, 0.55: middle, 1: dark });
    context.strokeStyle = dark;
    context.lineWidth = 3;
    const face = new Path2D(dot(50, 50, 46));
    context.fill(face);
    context.stroke(face);
    // Only after the rim is stroked, which needs the dark skin colour.
    context.strokeStyle = ink;
    context.lineCap = 'round';
    context.lineJoin = 'round';
    eyes[mood % eyes.length]!(context);
    mouths[mouth]!(context);
  });
}
