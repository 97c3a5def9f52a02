/** The sooner an offer promises its first class, the better its rank. The platform may name one that is not known here. */
import { enTabla } from '@/shared/format/tabla';
import { contar, unir } from '@/shared/format/texto';

/** The best first. */
const RANGOS = ['platinum', 'gold', 'vip'] as const;
type Rango = (typeof RANGOS)[number];

export const PLAZO_MIN_DIAS = 1;
export const PLAZO_MAX_DIAS = { platinum: 1, gold: 10, vip: 30 };

/** So many terms met in a row earn the best ceiling. */
export const PLATINUM_SEGUIDOS = 10;

const indiceRango = (rango: string) => RANGOS.indexOf(rango as Rango);

export function rangoPorPlazo(dias: number): Rango {
  if (!Number.isFinite(dias) || dias <= PLAZO_MAX_DIAS.platinum) return 'platinum';
  return dias <= PLAZO_MAX_DIAS.gold ? 'gold' : 'vip';
}

export const superaTecho = (rango: string, techo: string) => indiceRango(rango) < indiceRango(techo);

export const nombreCortoRango = (rango: string | null) =>
  enTabla({ platinum: 'Platinum', gold: 'Gold' }, rango) ?? 'VIP';

export function nombreRango(rango: string | null) {
  const corto = nombreCortoRango(rango);
  return corto === 'VIP' ? corto : `VIP ${corto}`;
}

const textoPlazo = (dias: number) => (dias >= PLAZO_MAX_DIAS.vip ? '1 mes' : contar(dias, 'día'));

/** "VIP Gold · 7 días"; without a term, with the longest of the rank. */
export function etiquetaRango(rango: string | null, plazoDias?: number | null) {
  const dias = plazoDias ?? enTabla(PLAZO_MAX_DIAS, rango);
  return unir(nombreRango(rango), dias !== undefined && textoPlazo(dias));
}
