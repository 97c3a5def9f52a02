import type { ComponentType } from 'react';
import { create } from 'zustand';

/** Material Icons and Material Design Icons. A set's table of names and its font come with its first icon. */
const SETS = {
  material: () => import('./material'),
  mci: () => import('./mci'),
};

type SetName = keyof typeof SETS;
type GlyphOf<Name extends SetName> = keyof Awaited<ReturnType<(typeof SETS)[Name]>>['default']['glyphMap'];

export type FurtherName = { [Name in SetName]: `${Name}:${GlyphOf<Name> & string}` }[SetName];

type IconSet = ComponentType<{ name: string }> & { glyphMap: object };

/** Each set that has come; null for one that could not be fetched. */
export const useIconSets = create<Partial<Record<SetName, IconSet | null>>>(() => ({}));

export const isFurtherSet = (name = ''): name is SetName => Object.hasOwn(SETS, name);

const asked = new Set<SetName>();

export async function loadSet(name: SetName) {
  if (asked.has(name)) return;
  asked.add(name);
  try {
    const { default: set } = await SETS[name]();
    await set.loadFont();
    useIconSets.setState({ [name]: set });
  } catch {
    // A browser without coverage: the next icon of this set asks again.
    asked.delete(name);
    useIconSets.setState({ [name]: null });
  }
}
