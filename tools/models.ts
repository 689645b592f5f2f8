/** Makes the client's model tables anew after a change of the figures; format them afterwards. */
import { writeFileSync } from 'node:fs';
import { renderModelTables } from '../world/art/figures/modelTables';

writeFileSync('src/scene/modelTables.ts', renderModelTables());
