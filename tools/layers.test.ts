/*
 * Reads the source files under three folders, works out which files each one loads at run time,
 * and checks the result as a graph. The file list and the import map are built once, when the
 * module loads, and the tests share them. The folder and layer checks look at client files only,
 * while the search for circles walks everything.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';
import { expect, it } from 'vitest';
import { imports as aliases } from '../package.json';

/** The folders of `src/`, from the ground up: a file imports from its own folder and from those before it. */
const layers = [
  ...['engine', 'data', 'shell', 'net', 'base', 'core', 'items', 'scene', 'battle', 'hud'],
  ...['growth', 'events', 'shop', 'modes', 'social', 'dev', 'game', 'scripts'],
];
/** What a file needs at run time; types may come from anywhere. */
const importStatement = /^(?:import|export) (?!type )(?:[\w*{][^;']*? from )?'([^']+)';/gm;

const files = ['src', 'world', 'tools'].flatMap((folder) =>
  (readdirSync(folder, { recursive: true }) as string[])
    .filter((file) => file.endsWith('.ts') && !/(\.test|testing|\.d)\.ts$/.test(file))
    .map((file) => normalize(join(folder, file))),
);
const importsOf = new Map(files.map((file) => [file, readImports(file)]));
const clientFiles = files.filter((file) => file.startsWith('src'));

it('knows every folder', () => {
  expect(clientFiles.filter((file) => !layers.includes(layerOf(file)))).toEqual([]);
});

it('has no file that imports from a layer above it', () => {
  // A target whose folder isn't in the list has index -1, so it never counts as above.
  const wrong = clientFiles.flatMap((file) =>
    importsOf
      .get(file)!
      .filter((target) => layers.indexOf(layerOf(target)) > layers.indexOf(layerOf(file)))
      .map((target) => `${file} imports ${target}, which stands above it`),
  );
  expect(wrong).toEqual([]);
});

it('has no circle of imports', () => {
  const circles: string[] = [];
  const done = new Set<string>();
  const visit = (file: string, path: string[]): void => {
    // The path holds the files still being visited: with a, b, c on it, meeting b again gives "b
    // -> c -> b". A file is done only after its targets, so skipping done files hides no circle.
    if (path.includes(file)) circles.push([...path.slice(path.indexOf(file)), file].join(' -> '));
    if (path.includes(file) || done.has(file)) return;
    // Targets left out of the list, such as test helpers, have no entry and end the walk.
    for (const target of importsOf.get(file) ?? []) visit(target, [...path, file]);
    done.add(file);
  };
  for (const file of files) visit(file, []);
  expect(circles.slice(0, 3)).toEqual([]);
});

function layerOf(file: string): string {
  // Splits on both separators, because normalized paths have backslashes on Windows;
  // "src/net/generated/x.ts" gives "net".
  return file.split(/[\\/]/)[1]!;
}

function readImports(file: string): string[] {
  return [...readFileSync(file, 'utf8').matchAll(importStatement)].flatMap(([, source]) => {
    const target = source!.startsWith('.')
      ? join(dirname(file), source!)
      : aliases[source as keyof typeof aliases];
    // The name with ".ts" is tried first, and normalizing makes it match the keys of the map.
    // Packages without an alias give nothing.
    return target ? [`${target}.ts`, target].map(normalize).filter(existsSync).slice(0, 1) : [];
  });
}
