/** Makes `src/net/generated/` anew after a change in `proto/`. */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { renderMessageModules } from './messageModules';

const folder = 'src/net/generated';

const modules = readMessages();
mkdirSync(folder, { recursive: true });
for (const old of readdirSync(folder)) if (!modules.has(old)) rmSync(join(folder, old));
for (const [name, text] of modules) writeFileSync(join(folder, name), text);

/** Whoever writes a message needs to read what is wrong with it, and no trace of this program. */
function readMessages(): Map<string, string> {
  try {
    return renderMessageModules();
  } catch (error) {
    console.error((error as Error).message);
    process.exit(1);
  }
}
