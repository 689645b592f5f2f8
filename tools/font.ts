import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const whole = 'node_modules/@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf';
const folder = 'build/fonts';
/** Everything that the game, its tables and its server can say. */
const writings = ['src', 'world'];
const ascii = String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i));

/**
 * The font for devices without a Chinese one, with the characters in use: whole it has 10 MB, behind which the
 * game's own files would wait on a slow line.
 */
export async function prepareFont(): Promise<void> {
  const characters = [...new Set(ascii + writings.map(readAll).join(''))].sort().join('');
  const stamp = join(folder, '.characters');
  if (readIfThere(stamp) === characters) return;
  const { default: subsetFont } = await import('subset-font');
  const font = await subsetFont(readFileSync(whole), characters, { targetFormat: 'woff2' });
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, 'SimHei.woff2'), font);
  writeFileSync(stamp, characters);
}

const readAll = (from: string): string =>
  (readdirSync(from, { recursive: true }) as string[])
    .filter((file) => file.endsWith('.ts'))
    .map((file) => readFileSync(join(from, file), 'utf8').replace(/\p{ASCII}+/gu, ''))
    .join('');

function readIfThere(path: string): string | undefined {
  try {
    return readFileSync(path, 'utf8');
  } catch {
    return undefined;
  }
}
