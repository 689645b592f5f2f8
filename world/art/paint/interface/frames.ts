/*
 * Paints grounds, frames and dividers that fill the given width and height, with fixed pixel
 * insets for their edges. Most follow one path: fill a shape, clip to it, lay gradients inside,
 * then set a metal edge over the seam with `cast`. Ground and edge must therefore use matching
 * outlines, and a change to one inset usually needs the same change in the other. Corner ornaments
 * are drawn once near the origin and handed to `atCorners`. Shadows are set for the first fill and
 * made transparent before the clipped layers.
 */
import { cast } from '../basics/cast';
import { alpha } from '../basics/color';
import { type MaterialName, materials } from '../basics/materials';
import { atCorners, coinPattern, diamond, fret, notched, plaque } from '../basics/shapes';
import { type Context, linear, radial, scoped } from '../basics/surface';
import { paintGoldLandscape } from '../views/goldDust';
import { lightFromBelow, type Tone } from './buttons';

/** Dark wood under many coats of red lacquer, with old coins that only the light shows. */
function lacquer(context: Context, width: number, height: number, pattern = 26): void {
  // Covers the full rectangle, so a caller with a shaped ground must clip first, as `paintPanel`
  // does.
  context.fillStyle = linear(context, [0, 0, 0, height], { 0: '#45211a', 0.25: '#331712', 1: '#1a0c0a' });
  context.fillRect(0, 0, width, height);
  // A pattern of 0 leaves the wood plain, which is what `paintScreen` and `paintPanel` ask for.
  if (pattern > 0) {
    scoped(context, () => {
      context.strokeStyle = 'rgba(230, 178, 100, 0.045)';
      context.lineWidth = 1.5;
      coinPattern(context, width, height, pattern);
    });
  }
}

/** Ground of a full-screen dialog: header, body, thin gold edges. */
export function paintScreen(context: Context, width: number, height: number): void {
  const header = 104;
  lacquer(context, width, height, 0);
  // The landscape gets its own origin below the header and only the height that is left: 896 of
  // 1000 pixels.
  scoped(context, () => {
    context.translate(0, header);
    paintGoldLandscape(context, width, height - header);
  });

  // Half clear, so the lacquer laid down first still shows through the red.
  context.fillStyle = linear(context, [0, 0, 0, header], {
    0: 'rgba(122, 32, 20, 0.85)',
    1: 'rgba(58, 16, 12, 0.55)',
  });
  context.fillRect(0, 0, width, header);
  // The header throws a shadow on the body.
  context.fillStyle = linear(context, [0, header, 0, header + 28], {
    0: 'rgba(0, 0, 0, 0.5)',
    1: 'rgba(0, 0, 0, 0)',
  });
  context.fillRect(0, header, width, 28);

  // The mask counts from the corner of its box, not of the screen. The box starts at 94, so the
  // bar at 8 to 12 lands on 102 to 106, centred on the lower edge of the header at 104.
  cast(context, [0, header - 10, width, 20], { material: 'gold', bevel: 1.6 }, (mask) => {
    mask.fillRect(0, 8, width, 4);
  });
  context.strokeStyle = linear(context, [0, 0, 0, height], { 0: '#e8bd6c', 0.3: '#b98643', 1: '#7a5428' });
  context.lineWidth = 1.6;
  context.strokeRect(6, 6, width - 12, height - 12);
  atCorners(context, width, height, () => {
    // Casts a box of 64 pixels for each corner instead of one mask as large as the screen.
    cast(context, [0, 0, 64, 64], { material: 'gold', bevel: 1.4 }, (mask) => fret(mask, 14, 14, 22, 2.4));
  });
}

/** Frame and ground of a pop-up. */
export function paintPanel(context: Context, width: number, height: number): void {
  const notch = 16;
  const edge = 6;
  scoped(context, () => {
    context.beginPath();
    notched(context, edge, edge, width - 2 * edge, height - 2 * edge, notch);
    context.shadowColor = 'rgba(0, 0, 0, 0.65)';
    context.shadowBlur = 6;
    // This flat colour is there to throw the shadow; the lacquer covers it once the clip is set.
    context.fillStyle = '#2a1410';
    context.fill();
    context.shadowColor = 'transparent';
    context.clip();
    lacquer(context, width, height, 0);
    // The red fades to nothing at 96, the same height that is filled, so no edge shows.
    context.fillStyle = linear(context, [0, 0, 0, 96], {
      0: 'rgba(150, 44, 26, 0.75)',
      1: 'rgba(96, 28, 18, 0)',
    });
    context.fillRect(0, 0, width, 96);
  });
  cast(context, [0, 0, width, height], { material: 'gold', bevel: 2.6 }, (mask) => {
    mask.lineWidth = 6;
    mask.beginPath();
    notched(mask, edge + 1, edge + 1, width - 2 * edge - 2, height - 2 * edge - 2, notch);
    mask.stroke();
    atCorners(mask, width, height, () => {
      mask.beginPath();
      // Fills a round stud at 10, 10, in the corner that the notch cuts away from the frame.
      mask.arc(edge + 4, edge + 4, 5, 0, Math.PI * 2);
      mask.fill();
      fret(mask, 18, 18, 14, 1.8);
    });
  });
  scoped(context, () => {
    context.strokeStyle = 'rgba(226, 172, 92, 0.5)';
    context.lineWidth = 1.5;
    const inset = 18.5;
    context.beginPath();
    // Each row is a start point and a run, with either the width or the height at 0. The lines
    // stop 46 pixels short of each end to leave the corners to the frets, so a panel must be
    // larger than 92 both ways.
    for (const [x, y, w, h] of [
      [46, inset, width - 92, 0],
      [46, height - inset, width - 92, 0],
      [inset, 46, 0, height - 92],
      [width - inset, 46, 0, height - 92],
    ] as const) {
      context.moveTo(x, y);
      context.lineTo(x + w, y + h);
    }
    context.stroke();
  });
}

/** Sunk into the panel: rows of lists, groups of values. */
export function paintInset(context: Context, width: number, height: number): void {
  scoped(context, () => {
    context.beginPath();
    notched(context, 1, 1, width - 2, height - 2, 7);
    context.clip();
    // Darker above than below, which reads as a hollow with light falling in. The colours are
    // partly clear, so the panel still tints the row.
    context.fillStyle = linear(context, [0, 0, 0, height], {
      0: 'rgba(10, 4, 3, 0.78)',
      0.3: 'rgba(34, 16, 12, 0.72)',
      1: 'rgba(58, 28, 20, 0.66)',
    });
    context.fillRect(0, 0, width, height);
  });
  scoped(context, () => {
    context.beginPath();
    notched(context, 1.5, 1.5, width - 3, height - 3, 7);
    context.strokeStyle = linear(context, [0, 0, 0, height], { 0: '#5a3a20', 1: '#a87a44' });
    context.lineWidth = 1.6;
    context.stroke();
    // A new path is needed here, or the second stroke would darken the first outline too. The line
    // width of 1.6 carries over.
    context.beginPath();
    notched(context, 4.5, 4.5, width - 9, height - 9, 6);
    context.strokeStyle = 'rgba(0, 0, 0, 0.35)';
    context.stroke();
  });
}

/** Around lists, or with a glow around what is chosen. */
export function paintFrame(context: Context, width: number, height: number, { tone }: { tone: Tone }): void {
  // Only jade gives the glow, and it leaves the middle clear; every other tone ends in the same
  // bronze frame on a darkened ground.
  if (tone === 'jade') {
    scoped(context, () => {
      // Three strokes on one path, wide to narrow, add up to a soft glow: about 0.56 opaque in the
      // middle, 0.14 at the rim. The widest reaches from 0 to 12 pixels, so it just fits the
      // picture.
      for (const [line, opacity] of [
        [12, 0.14],
        [8, 0.22],
        [5, 0.34],
      ] as const) {
        context.strokeStyle = `rgba(126, 255, 196, ${opacity})`;
        context.lineWidth = line;
        context.beginPath();
        context.roundRect(6, 6, width - 12, height - 12, 8);
        context.stroke();
      }
    });
    cast(context, [0, 0, width, height], { material: 'jade', bevel: 1.4, shadow: 0.3 }, (mask) => {
      mask.lineWidth = 3.4;
      mask.beginPath();
      mask.roundRect(4, 4, width - 8, height - 8, 8);
      mask.stroke();
    });
    return;
  }
  scoped(context, () => {
    context.beginPath();
    context.rect(3, 3, width - 6, height - 6);
    context.fillStyle = 'rgba(12, 5, 4, 0.42)';
    context.fill();
  });
  // The bronze line runs exactly on the edge of the dark ground, 3 pixels in.
  cast(context, [0, 0, width, height], { material: 'bronze', bevel: 1.4, shadow: 0.5 }, (mask) => {
    mask.lineWidth = 2.4;
    mask.strokeRect(3, 3, width - 6, height - 6);
    atCorners(mask, width, height, () => fret(mask, 8, 8, 9, 1.8));
  });
}

/** A slot that holds an item. */
export function paintSlot(context: Context, width: number, height: number): void {
  scoped(context, () => {
    context.beginPath();
    context.roundRect(2, 2, width - 4, height - 4, 9);
    context.clip();
    context.fillStyle = linear(context, [0, 0, 0, height], { 0: '#1a0f0d', 1: '#46291f' });
    context.fillRect(0, 0, width, height);
    context.fillStyle = radial(context, width / 2, height * 0.56, width * 0.6, {
      0: 'rgba(196, 130, 82, 0.34)',
      1: 'rgba(0, 0, 0, 0)',
    });
    context.fillRect(0, 0, width, height);
    context.strokeStyle = 'rgba(0, 0, 0, 0.55)';
    // A dark line from 2.5 to 7.5 pixels in works as an inner shadow; the metal frame then covers
    // its outer part.
    context.lineWidth = 5;
    context.beginPath();
    context.roundRect(5, 5, width - 10, height - 10, 7);
    context.stroke();
  });
  cast(context, [0, 0, width, height], { material: 'bronze', bevel: 1.8, shadow: 0 }, (mask) => {
    mask.lineWidth = 3.6;
    mask.beginPath();
    // The line covers 0.6 to 4.2 pixels, so the clipped edge of the ground at 2 lies under it.
    mask.roundRect(2.4, 2.4, width - 4.8, height - 4.8, 9);
    mask.stroke();
  });
}

export function paintParchment(context: Context, width: number, height: number): void {
  scoped(context, () => {
    context.beginPath();
    context.roundRect(4, 4, width - 8, height - 8, 6);
    context.shadowColor = 'rgba(0, 0, 0, 0.6)';
    context.shadowBlur = 5;
    context.shadowOffsetY = 2;
    // Carries the shadow and must be filled before the clip, which would otherwise cut the shadow
    // away.
    context.fillStyle = '#e3cc9c';
    context.fill();
    context.shadowColor = 'transparent';
    context.clip();
    context.fillStyle = linear(context, [0, 0, 0, height], { 0: '#f1e1b9', 0.5: '#ead5a6', 1: '#dcc08a' });
    context.fillRect(0, 0, width, height);
    // Browns the sheet towards its edges. Each stroke is centred on the clip edge, so only its
    // inner half shows: 15, 9 and 4 pixels. In the outer 4 pixels all three overlap and cover
    // about 0.4.
    for (const [line, opacity] of [
      [30, 0.1],
      [18, 0.14],
      [8, 0.22],
    ] as const) {
      context.strokeStyle = `rgba(140, 88, 34, ${opacity})`;
      context.lineWidth = line;
      context.strokeRect(4, 4, width - 8, height - 8);
    }
  });
  scoped(context, () => {
    context.strokeStyle = 'rgba(122, 72, 30, 0.75)';
    context.lineWidth = 1.4;
    context.strokeRect(12, 12, width - 24, height - 24);
    // Drawn straight on the context and not on a mask, so the frets stay flat like print instead
    // of raised like metal.
    atCorners(context, width, height, () => fret(context, 16, 16, 9, 1.3));
  });
}

/** Carries the title of a dialog. */
export function paintPlate(context: Context, width: number, height: number): void {
  scoped(context, () => {
    context.beginPath();
    plaque(context, 20, 10, width - 40, height - 20, 44);
    context.shadowColor = 'rgba(0, 0, 0, 0.7)';
    context.shadowBlur = 8;
    context.shadowOffsetY = 3;
    // The close stops at 0.45 and 0.5 make a crease across the middle. At height 100 the gradient
    // runs from 10 to 90 and the crease lies between 46 and 50.
    context.fillStyle = linear(context, [0, 10, 0, height - 10], {
      0: '#b03a22',
      0.45: '#84200f',
      0.5: '#6f180c',
      1: '#4a0f08',
    });
    context.fill();
    context.shadowColor = 'transparent';
    context.clip();
    // Has to run while the clip holds, so that the light stays on the plaque.
    lightFromBelow(context, width, height, 'rgba(255, 138, 66, 0.42)');
  });
  cast(context, [0, 0, width, height], { material: 'gold', bevel: 2.2 }, (mask) => {
    mask.lineWidth = 4;
    mask.beginPath();
    plaque(mask, 20, 10, width - 40, height - 20, 44);
    mask.stroke();
    for (const side of [0, 1]) {
      mask.save();
      // The second pass mirrors the mask, so the diamonds at 14 and 72 also appear at `width - 14`
      // and `width - 72`. The `save` and `restore` pair keeps the mirror out of later drawing.
      if (side) {
        mask.translate(width, 0);
        mask.scale(-1, 1);
      }
      mask.beginPath();
      diamond(mask, 14, height / 2, 12, 9);
      diamond(mask, 72, height / 2, 6, 8);
      mask.fill();
      mask.restore();
    }
  });
}

/** Heading of a section: a ribbon of light between two lines. */
export function paintRibbon(context: Context, width: number, height: number): void {
  // Full colour holds between 0.3 and 0.7 of the width and runs out to clear at both ends. Using
  // `alpha(color, 0)` keeps the hue the same while it fades.
  const fade = (color: string): CanvasGradient =>
    linear(context, [0, 0, width, 0], { 0: alpha(color, 0), 0.3: color, 0.7: color, 1: alpha(color, 0) });
  context.fillStyle = fade('#6a2415');
  // Only the band is thinned. The value goes back to 1 by hand, not to what it was before, so
  // callers should come with full opacity.
  context.globalAlpha = 0.8;
  context.fillRect(0, 4, width, height - 8);
  context.globalAlpha = 1;
  context.fillStyle = fade('#e0ac5c');
  context.fillRect(0, 4, width, 1.6);
  // Ends at `height - 4`, flush with the lower edge of the band.
  context.fillRect(0, height - 5.6, width, 1.6);
  cast(context, [0, 0, width, height], { material: 'gold', bevel: 1.4 }, (mask) => {
    mask.beginPath();
    for (const side of [-1, 1]) {
      // The sum comes to 66 pixels from either end, and 52 for the small diamond outside it,
      // whatever the width.
      diamond(mask, width / 2 + side * (width / 2 - 66), height / 2, 6, 6);
      diamond(mask, width / 2 + side * (width / 2 - 52), height / 2, 3.4, 3.4);
    }
    mask.fill();
  });
}

export function paintRule(context: Context, width: number, height: number): void {
  context.fillStyle = linear(context, [0, 0, width, 0], {
    0: 'rgba(224, 172, 92, 0)',
    0.25: 'rgba(224, 172, 92, 0.9)',
    0.5: '#ffe6ac',
    0.75: 'rgba(224, 172, 92, 0.9)',
    1: 'rgba(224, 172, 92, 0)',
  });
  // Two pixels high and centred, so the given height serves only to place the line.
  context.fillRect(0, height / 2 - 1, width, 2);
}

export function paintInput(context: Context, width: number, height: number): void {
  scoped(context, () => {
    context.beginPath();
    notched(context, 3, 3, width - 6, height - 6, 10);
    context.fillStyle = linear(context, [0, 0, 0, height], {
      0: 'rgba(12, 5, 4, 0.9)',
      1: 'rgba(52, 26, 18, 0.86)',
    });
    context.fill();
    context.clip();
    // A shadow under the upper edge: it starts at the frame, is gone at 15, and the fill to 18
    // covers all of it. The clip keeps it inside the notches.
    context.fillStyle = linear(context, [0, 3, 0, 15], { 0: 'rgba(0, 0, 0, 0.55)', 1: 'rgba(0, 0, 0, 0)' });
    context.fillRect(0, 0, width, 18);
  });
  cast(context, [0, 0, width, height], { material: 'paleGold', bevel: 1.4, shadow: 0.4 }, (mask) => {
    mask.lineWidth = 2.4;
    mask.beginPath();
    // Repeats the outline of the ground, so both must change together.
    notched(mask, 3, 3, width - 6, height - 6, 10);
    mask.stroke();
  });
}

/** Darkens what lies below a text or a bar. */
export function paintShade(context: Context, width: number, height: number): void {
  context.fillStyle = 'rgba(14, 6, 5, 0.66)';
  context.beginPath();
  // Low bars get smaller corners: 8 at height 24, and 10 from height 30 on.
  context.roundRect(0, 0, width, height, Math.min(10, height / 3));
  context.fill();
}

/** The bar at the lower edge of a screen, or turned over for the upper one. */
export function paintBottomBar(
  context: Context,
  width: number,
  height: number,
  { turned = false }: { turned?: boolean } = {},
): void {
  // Mirrors top and bottom, so the gold line at 6 to 10 lands on `height - 10` to `height - 6`.
  // This happens outside `scoped`, so the context stays turned after the call.
  if (turned) {
    context.translate(0, height);
    context.scale(1, -1);
  }
  scoped(context, () => {
    context.beginPath();
    // The ground starts at 8, in the middle of the gold line drawn later, which hides the seam.
    // The pixels above stay clear.
    context.rect(0, 8, width, height - 8);
    context.clip();
    context.fillStyle = linear(context, [0, 8, 0, height], { 0: '#5e2a1c', 0.16: '#3c1a13', 1: '#190b09' });
    context.fillRect(0, 0, width, height);
    context.strokeStyle = 'rgba(230, 178, 100, 0.06)';
    context.lineWidth = 1.5;
    coinPattern(context, width, height, 22);
  });
  cast(context, [0, 0, width, height], { material: 'gold', bevel: 1.6 }, (mask) => {
    mask.fillRect(0, 6, width, 4);
    mask.fillRect(0, 14, width, 1.4);
  });
}

/** Around an item: the colour tells how rare it is. */
export function paintQualityFrame(
  context: Context,
  width: number,
  height: number,
  { material, rich = false, clear = false }: { material: MaterialName; rich?: boolean; clear?: boolean },
): void {
  // Takes the third colour of the ramp as the tint, so a material needs at least three.
  const color = materials[material].ramp[2]!;
  if (!clear) {
    scoped(context, () => {
      context.beginPath();
      context.roundRect(4, 4, width - 8, height - 8, 8);
      context.clip();
      // The glow rises from the middle of the lower edge and is weakest in the upper corners.
      context.fillStyle = radial(context, width / 2, height, width * 0.86, {
        0: alpha(color, 0.62),
        0.6: alpha(color, 0.22),
        1: alpha(color, 0.04),
      });
      context.fillRect(0, 0, width, height);
    });
  }
  cast(context, [0, 0, width, height], { material, bevel: 1.8, shadow: 0.3 }, (mask) => {
    mask.lineWidth = 3.8;
    mask.beginPath();
    mask.roundRect(2.6, 2.6, width - 5.2, height - 5.2, 9);
    mask.stroke();
    // Leaves only the mask callback; the frame stroked so far is still cast.
    if (!rich) return;
    atCorners(mask, width, height, () => {
      mask.beginPath();
      // A claw for one corner: 23 pixels long on both sides, drawn in to the point 8, 8 between
      // them.
      mask.moveTo(1, 1);
      mask.lineTo(24, 1);
      mask.quadraticCurveTo(9, 7, 8, 8);
      mask.quadraticCurveTo(7, 9, 1, 24);
      mask.closePath();
      mask.fill();
    });
  });
}

/** A dark ribbon under a short message, fading to both sides. */
export function paintTipBand(context: Context, width: number, height: number): void {
  const across = (color: string, opacity: number): CanvasGradient =>
    linear(context, [0, 0, width, 0], {
      0: alpha(color, 0),
      0.2: alpha(color, opacity),
      0.8: alpha(color, opacity),
      1: alpha(color, 0),
    });
  context.fillStyle = across('#1a0907', 0.86);
  context.fillRect(0, 1, width, height - 2);
  context.fillStyle = across('#e6b566', 0.95);
  // The gold lines overlap the dark band, which starts at 1, by half a pixel, so no gap opens
  // between them.
  context.fillRect(0, 0, width, 1.5);
  context.fillRect(0, height - 1.5, width, 1.5);
}
