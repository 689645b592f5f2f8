/*
 * Paints the face of a portrait around its own origin, so the caller moves and scales the brush
 * first. Layers go on from back to front: ears, skin with its shading, eyes, nose and mouth. An
 * eye is drawn once for the right of the picture and mirrored about x 0. The closed lids are a
 * separate painting in the same coordinates, so they fit over the eyes when placed with the same
 * offset and scale.
 */
import type { Brush } from './brush';

export interface FaceLook {
  woman: boolean;
  skin: readonly [light: string, middle: string, shadow: string];
  iris: readonly [dark: string, light: string];
  hair: readonly [light: string, middle: string, dark: string];
}

const line = '#6b3526';
const dark = '#2a1518';

/** Looks at the viewer; the middle lies between the eyes, the chin 44 below. */
export function paintFace(
  brush: Brush,
  { woman, skin: [light, middle, shadow], iris, hair }: FaceLook,
): void {
  const outline = woman
    ? 'M-29,-26 C-31,-8 -30,8 -25,19 C-20,29 -11,37 -5,40 C-2,41.4 2,41.4 5,40 C11,37 20,29 25,19 C30,8 31,-8 29,-26 C20,-44 -20,-44 -29,-26 Z'
    : 'M-30,-26 C-32,-8 -31,6 -27.5,18 C-24,29 -14,40 -7,43.6 C-3,45.4 3,45.4 7,43.6 C14,40 24,29 27.5,18 C31,6 32,-8 30,-26 C20,-44 -20,-44 -30,-26 Z';
  // Ears
  brush.mirrored((side) =>
    side
      .shape('M29,-6 C36,-11 39,-3 36,6 C34,13 30,14 28,11 Z', { fill: middle, line, width: 1.3 })
      .line('M31,-2 C34,-3 34,3 32,6', shadow, 1.4),
  );
  // Comes after the ears so that the skin covers their inner edges. The lightest tone falls at -36
  // + 0.4 * 80 = -4, about the height of the eyes.
  brush.shape(
    outline,
    {
      fill: { 0: middle, 0.4: light, 1: middle },
      from: -36,
      to: 44,
      line,
      width: 1.5,
    },
    (skin) => {
      // These patches run past the face, to x 40 for instance, because shape clips them to the
      // outline. The side shadow is not mirrored: it darkens the right of the picture.
      skin
        .soft('M-36,-44 L36,-44 L34,-12 C20,-20 8,-19 0,-15 C-10,-20 -22,-18 -34,-8 Z', shadow, 3, 0.75)
        .soft('M34,-20 C34,10 24,32 2,48 L40,48 Z', shadow, 5, 0.55)
        .soft('M-12,-4 L0,-8 L3,10 L-4,12 Z', '#ffffff', 3, 0.3);
      if (woman)
        skin.soft(
          'M-25,12 a7,4 0 1,0 14,0 a7,4 0 1,0 -14,0 Z M11,12 a7,4 0 1,0 14,0 a7,4 0 1,0 -14,0 Z',
          '#f0807a',
          3,
          0.3,
        );
    },
  );
  brush.mirrored((side) => paintEye(side, woman, iris, hair[2]));
  brush
    .line('M1,14 C3,16 3,17 0.5,18', shadow, 1.7)
    .line('M1,17.6 C0,18.6 -1.4,18.4 -2,17.8', line, 0.9, 0.7);
  if (woman) {
    brush
      .shape(
        'M-6.6,26.6 C-3.6,24.6 -1.2,24.8 0,25.8 C1.2,24.8 3.6,24.6 6.6,26.6 C3.4,31.4 -3.4,31.4 -6.6,26.6 Z',
        {
          fill: { 0: '#c9444e', 1: '#f08a86' },
          from: 24,
          to: 31,
        },
      )
      .line('M-6.6,26.6 C-3,27.8 3,27.8 6.6,26.6', '#7a2430', 1)
      .line('M-2,29.2 L1.6,29.2', '#ffd8d0', 1, 0.8);
  } else {
    brush
      .line('M-8,28.4 C-4,27 -1,28.4 1,28 C4,27.2 6,27.6 8.6,26.4', '#7a2f28', 1.5)
      .line('M-4,33 C-1,34 2,34 4.6,32.6', shadow, 1.6);
  }
}

/** The right one of the picture. */
function paintEye(
  brush: Brush,
  woman: boolean,
  [deep, bright]: readonly [string, string],
  hair: string,
): void {
  // Heights that bound the eye, negative being up. White, lash, lid shadow and creases are derived
  // from them, so a change here moves them together.
  const [top, bottom] = woman ? [-5.4, 6.6] : [-3, 4.6];
  const eye = `M6,3 C9,${top} 17,${top - 1.6} 24,${woman ? -1.4 : -1.8} C23,${bottom - 1} 12,${bottom + 0.8} 6,3 Z`;
  // Taller than the opening on purpose of the look: the clip to the white cuts the iris above and
  // below, so it seems to lie behind the lids.
  const height = woman ? 6.6 : 4.9;
  brush.shape(
    eye,
    {
      fill: { 0: '#cfc6d4', 0.4: '#fffdf8', 1: '#ffffff' },
      from: top,
      to: bottom,
    },
    (white) => {
      // The order counts: pupil over iris, glints over both, and last the shadow of the upper lid,
      // which dims whatever lies beneath it.
      white
        .ellipse(14.8, 0.6, 5, height, {
          fill: { 0: dark, 0.45: deep, 1: bright },
          from: -height,
          to: height,
          line: dark,
          width: 1,
        })
        .ellipse(14.8, 0.4, 2.1, height * 0.46, { fill: '#170c12' })
        .ellipse(12.6, -2, 1.7, woman ? 2 : 1.5, { fill: '#ffffff' })
        .ellipse(17, 3.2, 0.9, 0.9, { fill: '#ffffffcc' })
        .soft(
          `M4,${top - 4} L26,${top - 4} L25,${top + 2.6} C16,${top + 0.6} 10,${top + 2} 5,${top + 5} Z`,
          dark,
          1,
          0.5,
        );
    },
  );
  // A filled shape rather than a stroke, so that it can taper. It covers the upper edge of the
  // white, which has no line of its own.
  const lash = woman
    ? `M5,3.6 C8.6,${top - 0.6} 17,${top - 2.6} 24,-2 L28,-5.4 L26,-0.4 C23,-0.6 20,${top + 1.6} 15,${top + 0.7} C11,${top + 1} 8,0 5,3.6 Z`
    : `M4.6,3.4 C8.6,${top - 0.8} 17,${top - 2.6} 25.4,-2.8 L25.6,-1 C20,${top + 0.6} 14,${top + 0.2} 11,${top + 1.2} C8.6,${top + 2} 7,1.8 4.6,3.4 Z`;
  brush
    .shape(lash, { fill: dark })
    .line(`M9,${bottom - 0.4} C13,${bottom + 0.9} 19,${bottom + 0.3} 22,${bottom - 2.4}`, '#8a4a3c', 0.9, 0.8)
    .line(`M8,${top - 2.4} C13,${top - 5.4} 19,${top - 5} 24,${top - 1}`, '#a8644c', 0.9, 0.7);
  const brow = woman
    ? 'M6.4,-12.4 C13,-17 20,-17.4 27,-13.4 C20,-15.4 13,-14.8 6.8,-10.8 Z'
    : 'M4.4,-8 C11,-13.4 20,-16.4 29,-14.4 C22,-12.6 13,-9.6 5.4,-5 Z';
  brush.shape(brow, { fill: hair });
}

/** Closed eyes, to lie over the open ones. */
export function paintLids(brush: Brush, { woman, skin: [light, middle] }: FaceLook): void {
  // The lid spans x 4 to 27, a little more than the 6 to 24 of the open eye, so no white shows at
  // the corners.
  brush.mirrored((side) => {
    side
      .shape('M4,2 C8,-9 20,-10 27,-4 C27,4 22,9 14,8.6 C9,8 6,6 4,2 Z', {
        fill: { 0: light, 1: middle },
        from: -9,
        to: 9,
      })
      .line('M6,3.4 C11,7.6 19,7.4 25,1.6', dark, woman ? 2.2 : 1.7);
    if (woman) side.line('M23,3.4 L27,4.6', dark, 1.4);
  });
}
