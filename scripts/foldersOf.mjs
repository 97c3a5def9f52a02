import { existsSync } from 'node:fs';
import path from 'node:path';

import { AREAS } from './lint/ladder.mjs';
import { root } from './programs.mjs';
import { giveUp } from './setup.mjs';

const standing = (folders) => [...new Set(folders)].filter((folder) => existsSync(path.join(root, folder)));

/** A room without journeys of its own is walked by those of the other rooms. */
const journeysOf = (area) => standing([`e2e/${area}/`, `e2e/${area.split('/')[0]}/`]).slice(0, 1);

/** Where the code and the journeys of these areas lie. "aula" names all of its rooms, "aula/plan" one. */
export function foldersOf(names) {
  const areas = names.map((name) => name.replace(/^src\/features\/|\/$/g, ''));
  const built = AREAS.filter((area) => standing([`src/features/${area}`]).length > 0);
  for (const area of areas)
    if (!built.some((one) => one === area || one.startsWith(`${area}/`)))
      giveUp(`There is no area "${area}". The areas: ${built.join(', ')}.`);
  return {
    code: areas.map((area) => `src/features/${area}/`),
    journeys: standing(areas.flatMap(journeysOf)),
  };
}
