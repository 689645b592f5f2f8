import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { readIfThere } from './readIfThere';

const whole = 'node_modules/@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf';
const folder = 'build/fonts';
/** Everything that the game, its tables and its server can say. */
const writings = ['src', 'world'];
const ascii = String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i));

/**
 * The font for devices without a Chinese one, with the characters in use: whole it has 10 MB, behind which the
 * game's own files would wait on a slow line. What players write to each other needs more, in a file of its own.
 */
export async function prepareFont(): Promise<void> {
  const used = new Set(ascii + writings.map(readAll).join(''));
  const typed = commonCharacters().filter((character) => !used.has(character));
  const characters = [...used].sort().join('');
  const stamp = join(folder, '.characters');
  if (readIfThere(stamp) === characters && existsSync(join(folder, 'typed.woff2'))) return;
  const { default: subsetFont } = await import('subset-font');
  const font = readFileSync(whole);
  mkdirSync(folder, { recursive: true });
  for (const [name, text] of [
    ['SimHei', characters],
    ['typed', typed.join('')],
  ])
    writeFileSync(join(folder, `${name}.woff2`), await subsetFont(font, text!, { targetFormat: 'woff2' }));
  writeFileSync(stamp, characters);
}

/** The 3755 of everyday writing: the first part of GB 2312, in rows of 94. */
function commonCharacters(): string[] {
  const [firstRow, lastRow, firstCell, lastCell] = [0xb0, 0xd7, 0xa1, 0xfe];
  const codes: number[] = [];
  for (let row = firstRow; row <= lastRow; row++)
    for (let cell = firstCell; cell <= lastCell; cell++) codes.push(row, cell);
  return [...new TextDecoder('gbk').decode(new Uint8Array(codes))];
}

const readAll = (from: string): string =>
  (readdirSync(from, { recursive: true }) as string[])
    .filter((file) => file.endsWith('.ts'))
    .map((file) => readFileSync(join(from, file), 'utf8').replace(/\p{ASCII}+/gu, ''))
    .join('');
