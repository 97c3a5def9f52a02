/*
 * Picks the logo of an edition from its brand and flavor, with a generic image for pairs that have
 * none of their own.
 */
import type { ImageSourcePropType } from 'react-native';

import type { Brand, Flavor } from '@/shared/edition/editions';
import generic from '@assets/images/logo.png';
import pumoApp from '@assets/images/logo-pumo-app.png';
import pumoAula from '@assets/images/logo-pumo-aula.png';
import pumoPro from '@assets/images/logo-pumo-pro.png';
import teskApp from '@assets/images/logo-tesk-app.png';
import teskClass from '@assets/images/logo-tesk-class.png';
import teskFinance from '@assets/images/logo-tesk-finance.png';
import teskPro from '@assets/images/logo-tesk-pro.png';

const LOGOS: Record<Brand, Partial<Record<Flavor, ImageSourcePropType>>> = {
  pumo: { umbrella: pumoApp, pro: pumoPro, aula: pumoAula },
  tesk: { umbrella: teskApp, pro: teskPro, aula: teskClass, finance: teskFinance },
};

/**
 * A pair may be absent because the inner records are partial: `pumo` with `finance` has no entry
 * and gets `generic`.
 */
export const logoEdicion = (brand: Brand, flavor: Flavor) => LOGOS[brand][flavor] ?? generic;
