// Fails when the login screen of the web build in `dist` needs more script than it may, and says what came in.
import path from 'node:path';

import { root } from '../programs.mjs';
import { LIMIT, newcomers } from './loginFiles.mjs';
import { kB, openBrowser, serve, visit } from './visit.mjs';

const browser = await openBrowser();
const { script, names } = await visit(browser, `${await serve(path.join(root, 'dist'))}/login`);
await browser.close();

console.log(`The login screen needs ${kB(script)} of script; ${kB(LIMIT)} are allowed.`);
if (script > LIMIT) console.log(newcomers(names));
process.exit(script > LIMIT ? 1 : 0);
