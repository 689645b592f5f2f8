import { readFileSync } from 'node:fs';
import { Path2D } from '@napi-rs/canvas';
import { type Canvas, type Context, surface } from './surface';

const file = new URL('../../../../node_modules/@iconify-json/game-icons/icons.json', import.meta.url);
/** Every icon is one path on a field of this size. */
const fieldSize = 512;

/** Things of this world that the icon set lacks, on the same field. */
const ownSymbols: Record<string, string> = {
  // Boat-shaped ingot with a domed middle.
  ingot:
    'M20 178C44 150 92 168 132 214C118 236 118 262 146 276C204 302 308 302 366 276C394 262 394 236 380 214C420 168 468 150 492 178C486 300 406 404 256 404C106 404 26 300 20 178ZM256 122C318 122 364 166 366 226C368 252 318 268 256 268C194 268 144 252 146 226C148 166 194 122 256 122Z',
  // Round coin with a square hole.
  coin: 'M256 36A220 220 0 1 1 256 476A220 220 0 1 1 256 36ZM256 82A174 174 0 1 0 256 430A174 174 0 1 0 256 82ZM256 100A156 156 0 1 1 256 412A156 156 0 1 1 256 100ZM198 198L198 314L314 314L314 198Z',
  gourd:
    'M232 30L284 22L296 74L244 82ZM262 92C312 92 346 124 346 166C346 190 334 210 318 222C378 244 416 294 416 352C416 430 346 490 256 490C166 490 96 430 96 352C96 296 134 246 196 222C180 210 170 190 170 166C170 124 208 92 262 92ZM194 232C236 250 280 250 320 232L314 216C280 232 238 232 202 216Z',
  // Order tablet with a tassel.
  tablet:
    'M256 16C282 40 312 48 346 48L374 96L374 372C340 376 316 392 300 416L212 416C196 392 172 376 138 372L138 96L166 48C200 48 230 40 256 16ZM170 112L170 344L342 344L342 112ZM186 128L326 128L326 328L186 328ZM240 424L272 424L288 500L256 488L224 500Z',
  // Strip of paper with written lines.
  talisman:
    'M150 20L362 20L362 492L314 470L256 492L198 470L150 492ZM182 56L182 84L330 84L330 56ZM240 108L240 150L192 150L192 176L240 176L240 214L180 214L180 240L332 240L332 214L272 214L272 176L320 176L320 150L272 150L272 108ZM198 270L198 386L224 386L224 296L288 296L288 386L314 386L314 270ZM244 318L244 430L268 430L268 318Z',
  // Envelope for money, with a round seal.
  packet:
    'M112 24L400 24C414 24 424 34 424 48L424 148C370 186 330 200 312 204C306 176 284 158 256 158C228 158 206 176 200 204C182 200 142 186 88 148L88 48C88 34 98 24 112 24ZM88 178C130 204 168 220 202 226C210 252 230 268 256 268C282 268 302 252 310 226C344 220 382 204 424 178L424 464C424 478 414 488 400 488L112 488C98 488 88 478 88 464ZM256 178A35 35 0 1 1 256 248A35 35 0 1 1 256 178Z',
  // Jade ring on a cord with a tassel.
  pendant:
    'M246 10L266 10L266 66L246 66ZM256 70A126 126 0 1 1 256 322A126 126 0 1 1 256 70ZM256 148A48 48 0 1 0 256 244A48 48 0 1 0 256 148ZM232 330L280 330L284 366L228 366ZM224 374L288 374L304 500L280 490L256 504L232 490L208 500Z',
  seal: 'M196 40C196 22 316 22 316 40L336 150C372 160 384 176 384 206L128 206C128 176 140 160 176 150ZM96 226L416 226L416 372L96 372ZM96 392L416 392L416 470L96 470ZM128 410L128 452L384 452L384 410Z',
};

// The eight trigrams, on a plate each: a line is whole or broken, the lowest one counts 1.
for (let lines = 0; lines < 8; lines++) {
  const gaps = [0, 1, 2].map((i) => {
    const y = 338 - i * 112;
    return (lines >> i) & 1 ? `M110 ${y}h292v58h-292Z` : `M110 ${y}h122v58h-122ZM280 ${y}h122v58h-122Z`;
  });
  ownSymbols[`trigram-${lines}`] =
    `M150 20H362L492 150V362L362 492H150L20 362V150ZM166 58L58 166V346L166 454H346L454 346V166L346 58Z${gaps.join('')}`;
}

let bodies: Record<string, { body: string }> | undefined;
const paths = new Map<string, Path2D>();

export function hasSymbol(name: string): boolean {
  if (name in ownSymbols) return true;
  bodies ??= JSON.parse(readFileSync(file, 'utf8')).icons as Record<string, { body: string }>;
  return name in bodies;
}

function symbolPath(name: string): Path2D {
  let path = paths.get(name);
  if (!path) {
    if (!hasSymbol(name)) throw new Error(`There is no symbol "${name}"`);
    path = new Path2D(ownSymbols[name] ?? / d="([^"]+)"/.exec(bodies![name]!.body)![1]!);
    paths.set(name, path);
  }
  return path;
}

/** Fills the symbol into a square; the context's fill style counts. */
function fillSymbol(context: Context, name: string, x: number, y: number, size: number): void {
  context.save();
  context.translate(x, y);
  context.scale(size / fieldSize, size / fieldSize);
  context.fill(symbolPath(name));
  context.restore();
}

/** The symbol and its outline without inner gaps, each as a shape with a margin around. */
export function symbolShapes(name: string, size: number, margin: number): { mask: Canvas; whole: Canvas } {
  const full = size + 2 * margin;
  const mask = surface(full, full, (context) => fillSymbol(context, name, margin, margin, size));
  return { mask, whole: withoutHoles(mask) };
}

/** Everything that cannot be reached from the corner belongs to the body. */
function withoutHoles(mask: Canvas): Canvas {
  const { width, height } = mask;
  const image = mask.getContext('2d').getImageData(0, 0, width, height);
  const pixels = image.data;
  const outside = new Uint8Array(width * height);
  const stack = [0];
  outside[0] = 1;
  while (stack.length > 0) {
    const i = stack.pop()!;
    const x = i % width;
    for (const next of [x > 0 ? i - 1 : -1, x < width - 1 ? i + 1 : -1, i - width, i + width]) {
      if (next < 0 || next >= outside.length || outside[next] || pixels[next * 4 + 3]! > 110) continue;
      outside[next] = 1;
      stack.push(next);
    }
  }
  for (let i = 0; i < outside.length; i++) if (!outside[i]) pixels[i * 4 + 3] = 255;
  return surface(width, height, (context) => context.putImageData(image, 0, 0));
}
