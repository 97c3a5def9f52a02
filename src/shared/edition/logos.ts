import { LOGO_BUSINESS_B64 } from '@assets/images/LOGO_BUSINESS_B64';
import { LOGO_CLASS_B64 } from '@assets/images/LOGO_CLASS_B64';
import { LOGO_FINANCE_B64 } from '@assets/images/LOGO_FINANCE_B64';
import { LOGO_PRO_B64 } from '@assets/images/LOGO_PRO_B64';

import type { Flavor } from './editions';
import { FLAVOR } from './running';

const picture = (base64: string) => ({ uri: `data:image/png;base64,${base64}` });

const BUSINESS = picture(LOGO_BUSINESS_B64);
const PRO = picture(LOGO_PRO_B64);
const CLASS = picture(LOGO_CLASS_B64);
const FINANCE = picture(LOGO_FINANCE_B64);

/** The logo that stands for an identity of this type. */
export function logoPerfilDe(tipo: string, flavor: Flavor = FLAVOR) {
  if (flavor === 'finance') return FINANCE;
  if (tipo === 'profesor') return PRO;
  return tipo === 'alumno' ? CLASS : BUSINESS;
}
