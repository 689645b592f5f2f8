import { readdirSync, readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { renderMessageModules } from './messageModules';

it('leaves the committed modules as they are: otherwise run "npx tsx tools/generate.ts"', () => {
  const folder = 'src/net/generated';
  const committed = readdirSync(folder).map((name) => [name, readFileSync(`${folder}/${name}`, 'utf8')]);
  expect(Object.fromEntries(committed)).toEqual(Object.fromEntries(renderMessageModules()));
});
