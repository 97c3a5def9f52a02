/*
 * Keeps the names, link schemes and colours of both brands and hands out the record of one. The
 * records are shared objects, not copies, so a change to one reaches all who hold it.
 */
import { colors as financeColors } from './colors';
import type { Brand, Flavor } from './editions';

interface Variant {
  displayName: string;
  shortName: string;
  /** The scheme of the links that open this edition. */
  scheme: string;
  schemesExtra?: string[];
  /** The colour of its icon and logo, by which a person with several editions tells them apart. */
  color: string;
}

export interface BrandMeta {
  /**
   * Partial, since a brand need not have every flavour: Pumo has no finance, and looking it up
   * gives undefined.
   */
  variants: Partial<Record<Flavor, Variant>>;
  colors: Record<'primary' | 'secondary' | 'accent' | 'background', string>;
  splashBackground?: string;
}

/**
 * The short name is the display name again; without a fourth argument `schemesExtra` stays
 * undefined.
 */
const variant = (displayName: string, scheme: string, color: string, schemesExtra?: string[]): Variant => ({
  displayName,
  shortName: displayName,
  scheme,
  color,
  schemesExtra,
});

const PUMO: BrandMeta = {
  variants: {
    umbrella: variant('Pumo App', 'pumoapp', '#004B93'),
    pro: variant('Pumo Pro', 'pumopro', '#C9002B'),
    aula: variant('Pumo Class', 'pumoaula', '#00798C'),
  },
  colors: { primary: '#004B93', secondary: '#005CB4', accent: '#C9002B', background: '#FFFFFF' },
};

/**
 * The colours are the finance palette itself, so an edit there also changes this brand and its
 * splash. Finance's own #CEC800 is written again in FLAVOR_ACCENT.
 */
const TESK: BrandMeta = {
  variants: {
    umbrella: variant('Tesk Admin', 'teskapp', '#1F2937', ['teskid']),
    pro: variant('Tesk Pro', 'teskpro', '#0B7A58'),
    aula: variant('Tesk Class', 'teskclass', '#5B4BC4'),
    finance: variant('Tesk Finance', 'teskfinance', '#CEC800'),
  },
  colors: financeColors,
  splashBackground: financeColors.background,
};

export const brandMetaFor = (brand: Brand) => (brand === 'tesk' ? TESK : PUMO);
