/*
 * Chooses the update screen's picture and its fallback once, when the module loads, by brand and,
 * for one brand, by flavour too.
 */
import { BRAND, FLAVOR } from '@/shared/edition/running';
import { pngSource } from '@/shared/format/base64';
import { KOVRI_AZUL_B64 } from '@assets/images/KOVRI_AZUL_B64';
import generic from '@assets/images/logo.png';
import teskApp from '@assets/images/logo-tesk-app.png';
import teskClass from '@assets/images/logo-tesk-class.png';
import teskFinance from '@assets/images/logo-tesk-finance.png';
import { VELMO_B64 } from '@assets/images/VELMO_B64';

/**
 * Read for the tesk brand alone; pro and umbrella share a picture.
 */
const FALLBACKS = { aula: teskClass, finance: teskFinance, pro: teskApp, umbrella: teskApp };

/** The brand's picture, and what stands in for it when it cannot be drawn. */
export const logoActualizacion =
  BRAND === 'tesk'
    ? { source: pngSource(KOVRI_AZUL_B64), fallback: FALLBACKS[FLAVOR] }
    : { source: pngSource(VELMO_B64), fallback: generic };
