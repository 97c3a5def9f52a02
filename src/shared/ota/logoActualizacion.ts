import { BRAND, FLAVOR } from '@/shared/edition/running';
import { KOVRI_AZUL_B64 } from '@assets/images/KOVRI_AZUL_B64';
import generic from '@assets/images/logo.png';
import teskApp from '@assets/images/logo-tesk-app.png';
import teskClass from '@assets/images/logo-tesk-class.png';
import teskFinance from '@assets/images/logo-tesk-finance.png';
import { VELMO_B64 } from '@assets/images/VELMO_B64';

const picture = (base64: string) => ({ uri: `data:image/png;base64,${base64}` });

const FALLBACKS = { aula: teskClass, finance: teskFinance, pro: teskApp, umbrella: teskApp };

/** The brand's picture, and what stands in for it when it cannot be drawn. */
export const logoActualizacion =
  BRAND === 'tesk'
    ? { source: picture(KOVRI_AZUL_B64), fallback: FALLBACKS[FLAVOR] }
    : { source: picture(VELMO_B64), fallback: generic };
