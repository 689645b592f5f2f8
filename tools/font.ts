import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { localFonts } from '../world/http/hostPage';
import { bundledWith } from './importedBy';
import { readIfThere } from './readIfThere';

const whole = 'node_modules/@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf';
const brush = 'node_modules/@expo-google-fonts/ma-shan-zheng/400Regular/MaShanZheng_400Regular.ttf';
const folder = 'build/fonts';
/** Everything that the game, its tables and its server can say, and what of it they say until the login is over. */
const writings = ['src', 'world'];
const loginScript = 'src/scripts/bundle.ts';
const loginWritings = ['src/core/login', 'world/http', 'world/server/core', 'world/res'];
const ascii = String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i));

/**
 * The font for devices without a Chinese one, with the characters in use: whole it has 10 MB, behind which the
 * game's own files would wait on a slow line. The login waits for those of its own only. What players write to
 * each other needs more, in a file that comes last.
 */
export async function prepareFont(): Promise<void> {
  const spoken = [...bundledWith(loginScript)].map((source) => readFileSync(source, 'utf8'));
  const first = new Set(ascii + [...spoken.map(withoutAscii), ...loginWritings.map(readAll)].join(''));
  const used = new Set(ascii + writings.map(readAll).join(''));
  const typed = commonCharacters().filter((character) => !used.has(character));
  const fonts = [
    { name: 'login', from: whole, characters: [...first].sort().join('') },
    {
      name: 'SimHei',
      from: whole,
      characters: [...used]
        .filter((each) => !first.has(each))
        .sort()
        .join(''),
    },
    { name: 'typed', from: whole, characters: typed.join('') },
    { name: 'titles', from: brush, characters: titleCharacters() },
  ];
  const stamp = join(folder, '.characters');
  const wanted = fonts.map(({ characters }) => characters).join('\n');
  if (readIfThere(stamp) === wanted && fonts.every(({ name }) => existsSync(fileOf(name)))) return;
  const { default: subsetFont } = await import('subset-font');
  mkdirSync(folder, { recursive: true });
  for (const { name, from, characters } of fonts)
    writeFileSync(fileOf(name), await subsetFont(readFileSync(from), characters, { targetFormat: 'woff2' }));
  writeFileSync(join(folder, 'faces.css'), facesFor([...first]));
  writeFileSync(stamp, wanted);
}

/** A browser asks for the later face first, if the character is in its range. */
function facesFor(first: string[]): string {
  const range = first.map((character) => `U+${character.codePointAt(0)!.toString(16)}`);
  const url = (name: string): string => `url("fonts/${name}.woff2") format("woff2")`;
  return `@font-face { font-family: "SimHei"; src: ${localFonts}, ${url('SimHei')}; }
@font-face { font-family: "SimHei"; src: ${localFonts}, ${url('login')}; unicode-range: ${range}; }
@font-face { font-family: "Ma Shan Zheng"; src: ${url('titles')}; }
`;
}

const fileOf = (name: string): string => join(folder, `${name}.woff2`);

/** What stands on title plates: titles of dialogs, and labels of tabs without a picture of their title. */
function titleCharacters(): string {
  const titles = [
    ...sources('src').flatMap((source) => source.match(/\btitle: '[^']+'/g) ?? []),
    ...sources('src', /(?<!layout|\.test)\.ts$/).flatMap((source) => source.match(/\blabel: '[^']+'/g) ?? []),
  ];
  return [...new Set(ascii + titles.join(''))].sort().join('');
}

/** The 3755 of everyday writing: the first part of GB 2312, in rows of 94. */
function commonCharacters(): string[] {
  const [firstRow, lastRow, firstCell, lastCell] = [0xb0, 0xd7, 0xa1, 0xfe];
  const codes: number[] = [];
  for (let row = firstRow; row <= lastRow; row++)
    for (let cell = firstCell; cell <= lastCell; cell++) codes.push(row, cell);
  return [...new TextDecoder('gbk').decode(new Uint8Array(codes))];
}

const readAll = (from: string): string => sources(from).map(withoutAscii).join('');

const withoutAscii = (text: string): string => text.replace(/\p{ASCII}+/gu, '');

const sources = (from: string, kind = /(?<!\.test)\.(ts|txt)$/): string[] =>
  (readdirSync(from, { recursive: true }) as string[])
    .filter((file) => kind.test(file))
    .map((file) => readFileSync(join(from, file), 'utf8'));
