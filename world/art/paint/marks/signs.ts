/*
 * Paints flat signs with canvas paths, gradients and text: an age plate, a red envelope, lines of
 * print, a small label and a speech bubble. Each method works alone on the context it is given and
 * fills the box from 0, 0 to width, height. Shadows are switched on for the shapes that should
 * stand out and off again before the details on them. Where text must fit, it is measured at 100
 * pixels first and the result scaled. Much depends on the current path, which stays in place
 * between a fill, a stroke and a clip until beginPath starts a new one.
 */
import { cast } from '../basics/cast';
import { mix } from '../basics/color';
import { brushFont, type Context, linear, scoped, textFont } from '../basics/surface';

/** "12+": the age from which the game may be played. */
export function paintAgeSign(
  context: Context,
  width: number,
  height: number,
  { age }: { age: number },
): void {
  scoped(context, () => {
    context.shadowColor = 'rgba(0, 0, 0, 0.5)';
    context.shadowBlur = 4;
    context.fillStyle = '#f6f2e4';
    context.beginPath();
    // The few pixels left free around the plate give its shadow room inside the picture.
    context.roundRect(3, 3, width - 6, height - 7, 9);
    context.fill();
    context.shadowColor = 'transparent';
    context.fillStyle = linear(context, [0, 7, 0, height * 0.72], { 0: '#3da777', 1: '#17684a' });
    context.beginPath();
    // Only the upper corners are round, so the green field ends in a straight line above the pale
    // strip. At a height of 100 it runs from 7 to 73, and the words below are centred at 84.
    context.roundRect(7, 7, width - 14, height * 0.66, [6, 6, 0, 0]);
    context.fill();
    context.textAlign = 'center';
    context.textBaseline = 'middle';
    context.fillStyle = '#ffffff';
    context.font = `${width * 0.44}px ${textFont}`;
    context.fillText(`${age}+`, width / 2, height * 0.37);
    context.fillStyle = '#17583f';
    context.font = `${width * 0.19}px ${textFont}`;
    context.fillText('适龄提示', width / 2, height * 0.84);
  });
}

/** An envelope of red paper with a gold edge; its flap hangs over the upper third. */
export function paintPacket(context: Context, width: number, height: number): void {
  const edge = 3;
  const fold = height * 0.36;
  const flap = (): void => {
    context.beginPath();
    context.moveTo(edge, edge);
    context.lineTo(edge, fold * 0.7);
    // The curve does not reach its control point. Its lowest place is halfway between 0.7 and 1.36
    // of the fold, so 1.03: at a height of 100 the flap hangs down to about 37.
    context.quadraticCurveTo(width / 2, fold * 1.36, width - edge, fold * 0.7);
    context.lineTo(width - edge, edge);
    context.closePath();
  };
  scoped(context, () => {
    context.beginPath();
    context.roundRect(edge, edge, width - 2 * edge, height - 2 * edge, width * 0.05);
    context.fillStyle = linear(context, [0, 0, 0, height], { 0: '#c92a1c', 1: '#94150f' });
    context.fill();
    context.strokeStyle = '#f0c878';
    context.lineWidth = edge;
    context.stroke();
    // Keeps the flap and its shadow within the round corners of the envelope. It must come before
    // flap(), which replaces the current path; the clip ends with the scoped block.
    context.clip();
    flap();
    context.shadowColor = 'rgba(60, 0, 0, 0.7)';
    context.shadowBlur = 18;
    context.shadowOffsetY = 6;
    context.fillStyle = linear(context, [0, 0, 0, fold], { 0: '#b8241a', 1: '#dc3c28' });
    context.fill();
    context.shadowColor = 'transparent';
    // Draws the edge of the flap with the gold and line width set for the envelope, now without a
    // shadow.
    context.stroke();
  });
}

/** Lines of small print. */
export function paintNotice(
  context: Context,
  width: number,
  height: number,
  { lines, color }: { lines: readonly string[]; color: string },
): void {
  const step = height / lines.length;
  // These settings are not wrapped in scoped, so they stay on the context after the return.
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.fillStyle = color;
  context.shadowColor = 'rgba(0, 0, 0, 0.8)';
  context.shadowBlur = 2;
  context.shadowOffsetY = 1;
  context.font = `100px ${textFont}`;
  const widest = Math.max(...lines.map((text) => context.measureText(text).width));
  // Text width grows in step with font size, so one measurement is enough. If the widest line
  // measures 500 at 100 pixels and the picture is 208 wide, 40 would fit; with rows of 30 the
  // limit of 21.6 wins. All lines share the one size.
  context.font = `${Math.min(step * 0.72, ((width - 8) / widest) * 100)}px ${textFont}`;
  lines.forEach((text, i) => {
    context.fillText(text, width / 2, step * (i + 0.5));
  });
}

interface TagOptions {
  text: string;
  color: string;
  /** Lies in a corner and points to the middle. */
  shape?: 'flag' | 'pill' | 'seal';
}

/** A small label such as "新". */
export function paintTag(
  context: Context,
  width: number,
  height: number,
  { text, color, shape = 'flag' }: TagOptions,
): void {
  // Only lays the path and paints nothing, so the coloured body and the metal rim follow the same
  // shape at different insets.
  const outline = (target: Context, inset: number): void => {
    target.beginPath();
    if (shape === 'flag') {
      target.moveTo(inset, inset);
      target.lineTo(width - inset, inset);
      // The notch of the flag: the middle of the right side is drawn in by 0.28 of the height.
      target.lineTo(width - inset - height * 0.28, height / 2);
      target.lineTo(width - inset, height - inset);
      target.lineTo(inset, height - inset);
      target.closePath();
    } else if (shape === 'seal') {
      target.arc(width / 2, height / 2, Math.min(width, height) / 2 - inset, 0, Math.PI * 2);
    } else {
      // A radius of half the inner height turns both ends into half circles.
      target.roundRect(inset, inset, width - 2 * inset, height - 2 * inset, height / 2 - inset);
    }
  };
  scoped(context, () => {
    outline(context, 2);
    context.shadowColor = 'rgba(0, 0, 0, 0.6)';
    context.shadowBlur = 3;
    context.shadowOffsetY = 1;
    context.fillStyle = linear(context, [0, 0, 0, height], {
      0: mix(color, '#ffffff', 0.28),
      0.5: color,
      1: mix(color, '#000000', 0.42),
    });
    context.fill();
  });
  cast(context, [0, 0, width, height], { material: 'paleGold', bevel: 1, shadow: 0 }, (mask) => {
    mask.lineWidth = 1.6;
    // The rim is 1.6 wide around an inset of 2.4, so along straight sides it covers 1.6 to 3.2 and
    // hides the edge of the body at 2.
    outline(mask, 2.4);
    mask.stroke();
  });
  scoped(context, () => {
    // The brush is for Chinese.
    const small = height < 36 || /^\w+$/.test(text);
    // Leaves out the notch of a flag, so that the text is centred on the solid part.
    const room = shape === 'flag' ? width - height * 0.3 : width;
    context.textAlign = 'center';
    context.textBaseline = 'middle';
    context.font = `100px ${small ? textFont : brushFont}`;
    // For a flag of 100 by 40, room is 88 and 76 remain for the text. Text measuring 200 at 100
    // pixels could be 38 high, but the limit of 0.66 of the height makes it 26.4.
    const size = Math.min(height * 0.66, ((room - height * 0.3) / context.measureText(text).width) * 100);
    context.font = `${size}px ${small ? textFont : brushFont}`;
    context.fillStyle = '#fff8e2';
    context.shadowColor = 'rgba(40, 8, 0, 0.9)';
    context.shadowBlur = 2;
    context.shadowOffsetY = 1;
    context.fillText(text, room / 2, height / 2 + size * 0.04);
  });
}

/** A speech bubble whose tip points down; the words on it are light. */
export function paintBubble(context: Context, width: number, height: number): void {
  const bottom = height - 24;
  const fill = linear(context, [0, 0, 0, height], { 0: '#4a2c26ee', 1: '#2a1614ee' });
  context.beginPath();
  context.roundRect(3, 3, width - 6, bottom - 3, 14);
  // Starts a second part of the same path for the tip, which uses the 24 pixels kept free below
  // the bubble.
  context.moveTo(56, bottom);
  context.lineTo(32, height - 3);
  context.lineTo(34, bottom);
  scoped(context, () => {
    context.shadowColor = 'rgba(0, 0, 0, 0.5)';
    context.shadowBlur = 4;
    context.strokeStyle = '#d8a850';
    context.lineWidth = 4;
    context.stroke();
    // The line runs half inside the shape and also across the root of the tip. This fill erases
    // what lies inside, which would otherwise show through the translucent colour. It also erases
    // what was there before the bubble; of the fill style only the opacity counts.
    context.globalCompositeOperation = 'destination-out';
    context.fill();
  });
  // The path is not part of the saved state, so it is still there after scoped, while normal
  // painting is back.
  context.fillStyle = fill;
  context.fill();
}
