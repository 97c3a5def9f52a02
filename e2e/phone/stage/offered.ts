import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

export type Os = 'android' | 'ios';

type Kind = 'AsyncFunction' | 'Function' | 'Constant' | 'Property' | 'Class';
export type Offer = Map<string, Kind>;

/** `Function("name")`, `Class(Name::class)` in Kotlin, `Class(Name.self)` in Swift. */
const DEFINITION =
  /\b(AsyncFunction|Function|Constant|Property|Class)\s*(?:<[^(]*>)?\(\s*(?:"([^"]+)"|(\w+)(?:::class|\.self))/g;
const NAME = /(?<![.\w])Name\(\s*(?:"([^"]+)"|(\w+))\s*\)/;

const PACKAGES = path.join(__dirname, '../../../node_modules');

function sources(folder: string, end: string): string[] {
  return readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const file = path.join(folder, entry.name);
    if (entry.isDirectory())
      return /^(androidTest|test|Tests|build)$/.test(entry.name) ? [] : sources(file, end);
    return file.endsWith(end) ? [readFileSync(file, 'utf8')] : [];
  });
}

const read = new Map<Os, Map<string, Offer>>();

/**
 * What each Expo module of the installed packages has on a phone, by the module's name, read from its Kotlin or Swift
 * source: what is missing on a phone is then missing here too.
 */
export function offeredModules(os: Os) {
  const known = read.get(os);
  if (known) return known;
  const modules = new Map<string, Offer>();
  read.set(os, modules);
  for (const name of readdirSync(PACKAGES)) {
    const folder = path.join(PACKAGES, name, os);
    if (!name.startsWith('expo') || !existsSync(folder)) continue;
    const texts = sources(folder, os === 'android' ? '.kt' : '.swift');
    for (const text of texts) {
      const [, written, constant] = NAME.exec(text) ?? [];
      const found = constant && new RegExp(`\\b${constant}\\s*=\\s*"([^"]+)"`).exec(texts.join('\n'))?.[1];
      const module = written ?? found;
      if (!module) continue;
      const offer: Offer = modules.get(module) ?? new Map();
      for (const [, kind, named, ofClass] of text.matchAll(DEFINITION))
        offer.set((named ?? ofClass)!, kind as Kind);
      modules.set(module, offer);
    }
  }
  return modules;
}
