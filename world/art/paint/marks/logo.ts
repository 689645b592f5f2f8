/*
 * Paints a title picture from back to front: gold clouds, the large title, a dark glow, the
 * subtitle on that glow, and last a tilted red seal. The order counts, since later layers cover
 * earlier ones. Nearly all places and sizes are fractions of the width and height, so the picture
 * grows with its box. Shifts and turns sit inside scoped blocks, so each part is placed from the
 * same origin.
 */
import { cast } from '../basics/cast';
import { cloud } from '../basics/shapes';
import { brushFont, type Context, linear, radial, scoped } from '../basics/surface';
import { paintLettering } from './lettering';

interface LogoOptions {
  title: string;
  /** Cut into the seal beside it. */
  seal: string;
  subtitle: string;
}

/** The name of the game: large brush letters on clouds, with a seal. */
export function paintLogo(
  context: Context,
  width: number,
  height: number,
  { title, seal, subtitle }: LogoOptions,
): void {
  cast(context, [0, 0, width, height], { material: 'gold', bevel: 2.4, shadow: 0.8 }, (mask) => {
    cloud(mask, width * 0.13, height * 0.74, width * 0.2);
    mask.save();
    // Moves the origin to the right edge and flips x, so the same call gives a mirrored cloud:
    // what stood at 0.13 of the width lands at 0.87.
    mask.translate(width, 0);
    mask.scale(-1, 1);
    cloud(mask, width * 0.13, height * 0.74, width * 0.2);
    mask.restore();
  });
  scoped(context, () => {
    context.translate(0, height * 0.02);
    // A given size skips the fitting in paintLettering, so a longer title is not made smaller to
    // suit the width.
    paintLettering(context, width, height * 0.8, {
      text: title,
      size: height * 0.6,
      glow: '#ffb45a',
      outline: '#4a0f0c',
      spacing: -height * 0.01,
    });
  });
  const band = { x: width * 0.25, y: height * 0.8, width: width * 0.5, height: height * 0.17 };
  scoped(context, () => {
    context.translate(width / 2, band.y + band.height / 2);
    // Stretches a round gradient into a flat ellipse. In a picture of 400 by 200 the band is 200
    // by 34, x grows about 5.9 times, and the glow ends 124 to each side but only 21 above and
    // below.
    context.scale(band.width / band.height, 1);
    context.fillStyle = radial(context, 0, 0, band.height * 0.62, {
      0: 'rgba(66, 14, 12, 0.9)',
      0.6: 'rgba(66, 14, 12, 0.7)',
      1: 'rgba(66, 14, 12, 0)',
    });
    context.fillRect(-band.height, -band.height, band.height * 2, band.height * 2);
  });
  scoped(context, () => {
    context.translate(band.x, band.y - 1);
    paintLettering(context, band.width, band.height, {
      text: subtitle,
      material: 'paleGold',
      size: band.height * 0.68,
      spacing: band.height * 0.24,
    });
  });
  paintSeal(context, width * 0.91, height * 0.2, height * 0.17, seal);
}

/** Red stone paste on silk: letters left free. */
function paintSeal(context: Context, x: number, y: number, size: number, text: string): void {
  scoped(context, () => {
    // The origin goes to the middle of the seal first, so that the turn is around its own centre
    // and x and y name that centre, not a corner.
    context.translate(x, y);
    context.rotate(0.06);
    context.shadowColor = 'rgba(0, 0, 0, 0.5)';
    context.shadowBlur = 6;
    context.fillStyle = linear(context, [0, -size / 2, 0, size / 2], { 0: '#d8402a', 1: '#9a1c14' });
    context.beginPath();
    context.roundRect(-size / 2, -size / 2, size, size, size * 0.12);
    context.fill();
    // Only the stone casts a shadow; left on, it would also darken the ground around the frame and
    // the letters.
    context.shadowColor = 'transparent';
    context.strokeStyle = 'rgba(255, 232, 200, 0.9)';
    context.lineWidth = size * 0.035;
    context.strokeRect(-size * 0.41, -size * 0.41, size * 0.82, size * 0.82);
    context.fillStyle = '#ffeed2';
    context.font = `${size * 0.74}px ${brushFont}`;
    context.textAlign = 'center';
    context.textBaseline = 'middle';
    context.fillText(text, 0, size * 0.03);
  });
}
