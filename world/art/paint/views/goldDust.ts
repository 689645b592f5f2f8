import { layeredNoise, randomFrom, smoothNoise, smoothStep } from '../basics/noise';
import { type Context, linear, radial, scoped, surface } from '../basics/surface';

/** From the farthest to the nearest range; heights are shares of the picture. */
const ranges = [
  { crest: 0.3, rise: 0.15, grain: 0.0075, seed: 4, strength: 0.17 },
  { crest: 0.41, rise: 0.17, grain: 0.0062, seed: 21, strength: 0.23 },
  { crest: 0.56, rise: 0.12, grain: 0.0052, seed: 33, strength: 0.2 },
];
const gold = { red: 232, green: 168, blue: 88 };

/** Mountains under a moon, strewn with gold dust on the lacquer: rich from afar, quiet behind a text. */
export function paintGoldLandscape(context: Context, width: number, height: number): void {
  const moon = { x: width / 2, y: height * 0.23, radius: width * 0.26 };
  context.fillStyle = radial(context, moon.x, moon.y, moon.radius * 2, {
    0: 'rgba(255, 190, 110, 0.30)',
    0.49: 'rgba(240, 160, 84, 0.22)',
    0.51: 'rgba(230, 130, 66, 0.13)',
    1: 'rgba(200, 90, 40, 0)',
  });
  context.fillRect(0, 0, width, height);
  context.drawImage(paintRanges(width, height), 0, 0);
  paintWaves(context, width, height);
}

function paintRanges(width: number, height: number) {
  const noise = layeredNoise(smoothNoise(11), 5, 0.52);
  const random = randomFrom(3);
  return surface(width, height, (context) => {
    const image = context.createImageData(width, height);
    for (const { crest, rise, grain, seed, strength } of ranges) {
      for (let x = 0; x < width; x++) {
        const peak = 1 - Math.abs(noise(x * grain + seed, seed) - 0.5) * 4;
        const ridge = height * (crest - rise * peak * 0.5);
        const depthMost = height * rise * 1.5;
        for (let y = Math.max(0, Math.floor(ridge)); y < Math.min(height, ridge + depthMost); y++) {
          const depth = (y - ridge) / depthMost;
          const i = (y * width + x) * 4;
          // Dust lies thick on the crest and thins out into the mist; rocks show as bare veins.
          const vein = smoothStep(0.1, 0.6, noise(x * 0.03 + seed, (y - ridge) * 0.012 + seed));
          const dust = (1 - depth) ** 2.4 * (0.55 + 0.45 * vein) + 0.5 * (1 - smoothStep(0, 0.02, depth));
          const opacity = strength * dust * (0.72 + 0.56 * random());
          const kept = (image.data[i + 3]! / 255) * smoothStep(0, 0.5, depth);
          image.data[i] = gold.red;
          image.data[i + 1] = gold.green;
          image.data[i + 2] = gold.blue;
          image.data[i + 3] = 255 * Math.min(1, kept * 0.5 + opacity);
        }
      }
    }
    context.putImageData(image, 0, 0);
  });
}

/** Rows of scales along the foot. */
function paintWaves(context: Context, width: number, height: number): void {
  const radius = 36;
  const top = height * 0.78;
  scoped(context, () => {
    context.strokeStyle = linear(context, [0, top, 0, height], {
      0: 'rgba(232, 168, 88, 0)',
      1: 'rgba(232, 168, 88, 0.16)',
    });
    context.lineWidth = 1.5;
    for (let row = 0; top + row * radius * 0.5 < height + radius; row++) {
      const y = top + row * radius * 0.5;
      for (let x = (row % 2) * radius; x < width + radius; x += radius * 2) {
        context.beginPath();
        for (const share of [1, 0.68, 0.36]) {
          context.moveTo(x - radius * share, y);
          context.arc(x, y, radius * share, Math.PI, 0);
        }
        context.stroke();
      }
    }
  });
}
