import { writeFileSync } from 'node:fs';
import { tablesJson } from '../../world/tables/build';

const wantedBytes = 7 * 2 ** 20;
const idStep = 1_000_000;

/** A tables file as large as that of a game that has run for years: the world's own rows under more ids. */
export async function writeBigTables(path: string): Promise<void> {
  const source = String(await tablesJson());
  const tables = JSON.parse(source) as Record<string, Record<string, string>>;
  const grown = { ...tables, items: { ...tables.items }, equipments: { ...tables.equipments } };
  let bytes = Buffer.byteLength(source);
  for (let copy = 1; bytes < wantedBytes; copy++) {
    for (const name of ['items', 'equipments'] as const) {
      for (const [id, row] of Object.entries(tables[name]!)) {
        grown[name][Number(id) + copy * idStep] = row;
        bytes += Buffer.byteLength(JSON.stringify(row)) + id.length + 4;
      }
    }
  }
  writeFileSync(path, JSON.stringify(grown));
}
