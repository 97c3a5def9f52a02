/*
 * Turns offers and the instructor's status into the words shown on the offers screen. Names are
 * looked up from the most specific source to the most general, and the ceiling and places texts
 * are chosen by early returns whose order decides which message wins.
 */
import { diaYMes } from '@/shared/format/calendario';
import { contar } from '@/shared/format/texto';

import type { EstadoBolsa } from '../services/estado';
import type { OfertaBolsa } from '../services/ofertas';
import {
  AUTOESCUELA_SIN_NOMBRE,
  labelZona,
  nombreFranquicia,
  nombrePermiso,
  zonasCatalogo,
} from './catalogo';
import { PLATINUM_SEGUIDOS } from './rangos';
import { SIN_DATO } from './textos';
import { parsearFecha } from './tiempo';

/** What an offer names by id, in words. */
export const nombresOferta = (oferta: OfertaBolsa, estado: EstadoBolsa | undefined) => ({
  autoescuela:
    oferta.prestadora_nombre ??
    nombreFranquicia(estado, oferta.prestadora_franquicia_id) ??
    AUTOESCUELA_SIN_NOMBRE,
  permiso:
    oferta.permiso ?? nombrePermiso(estado, oferta.permiso_id) ?? String(oferta.permiso_id ?? SIN_DATO),
  zonas: oferta.zonas.map((slug) => labelZona(slug, zonasCatalogo(estado))),
});

/**
 * An unknown count gives an empty text, which is different from zero. Without a known total, or
 * with all places free, only the free count is told: 3 of 3 reads "3 plazas libres", 2 of 5 reads
 * "2 de 5 plazas libres".
 */
export function textoPlazas(libres: number | null, total: number | null) {
  if (libres === null) return '';
  if (libres <= 0) return 'Sin plazas libres';
  if (total === null || libres === total) return contar(libres, 'plaza libre', 'plazas libres');
  return `${libres} de ${total} plazas libres`;
}

/** 05 sept; a text that is no date stays as it is. */
function fmtFecha(texto: string) {
  const date = parsearFecha(texto);
  return date ? diaYMes(date) : texto;
}

export function fraseTecho({ techo_rango, techo_reducido_hasta, cumplidos_seguidos }: EstadoBolsa) {
  // Must come before the platinum check, or a reduced instructor at platinum would never see the
  // notice.
  if (techo_reducido_hasta)
    return `Techo reducido hasta el ${fmtFecha(techo_reducido_hasta)} por un plazo incumplido.`;
  if (techo_rango === 'platinum') return 'Puedes publicar cualquier rango.';
  const meta = PLATINUM_SEGUIDOS;
  if (cumplidos_seguidos === null) return `Platinum a partir de ${meta} plazos cumplidos seguidos.`;
  // The cap keeps a streak of 12 from reading "12 de 10".
  return `Plazos cumplidos ${Math.min(cumplidos_seguidos, meta)} de ${meta}. Platinum a partir de ${meta} seguidos.`;
}
