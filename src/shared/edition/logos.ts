/*
 * Turns the embedded logos into image sources once, when the module loads, and picks one by
 * edition and identity type.
 */
import { pngSource } from '@/shared/format/base64';
import { LOGO_BUSINESS_B64 } from '@assets/images/LOGO_BUSINESS_B64';
import { LOGO_CLASS_B64 } from '@assets/images/LOGO_CLASS_B64';
import { LOGO_FINANCE_B64 } from '@assets/images/LOGO_FINANCE_B64';
import { LOGO_PRO_B64 } from '@assets/images/LOGO_PRO_B64';

import type { Flavor } from './editions';
import { FLAVOR } from './running';

const BUSINESS = pngSource(LOGO_BUSINESS_B64);
const PRO = pngSource(LOGO_PRO_B64);
const CLASS = pngSource(LOGO_CLASS_B64);
const FINANCE = pngSource(LOGO_FINANCE_B64);

/** The logo that stands for an identity of this type. */
export function logoPerfilDe(tipo: string, flavor: Flavor = FLAVOR) {
  // The edition is asked before the type, so in finance even a "profesor" gets the finance logo.
  if (flavor === 'finance') return FINANCE;
  if (tipo === 'profesor') return PRO;
  return tipo === 'alumno' ? CLASS : BUSINESS;
}
