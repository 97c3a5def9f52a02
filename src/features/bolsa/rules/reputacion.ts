/*
 * Words the instructor's reputation figures, with a dash where there is nothing to measure.
 */
import type { ReputacionBolsa } from '../services/reputacion';
import { nombreCortoRango, PLATINUM_SEGUIDOS } from './rangos';
import { SIN_DATO } from './textos';

export const textoTecho = ({ techo_rango }: ReputacionBolsa) =>
  `Puedes publicar hasta ${nombreCortoRango(techo_rango)}`;

/**
 * At platinum the streak is something to keep; below it, something to reach.
 */
export const textoSeguidos = ({ techo_rango, cumplidos_seguidos }: ReputacionBolsa) =>
  techo_rango === 'platinum'
    ? `Ya estás en Platinum. Llevas ${cumplidos_seguidos} plazos cumplidos seguidos: mantenlos para conservarlo.`
    : `Platinum a partir de ${PLATINUM_SEGUIDOS} plazos cumplidos seguidos. Llevas ${cumplidos_seguidos}.`;

/**
 * With no terms yet, "0 de 0" would say nothing, so the dash stands in.
 */
export const textoPlazos = ({ plazos }: ReputacionBolsa) =>
  plazos.total > 0 ? `${plazos.cumplidos} de ${plazos.total}` : SIN_DATO;

/**
 * A real 0 still reads "0 %"; only null gives the dash.
 */
export const textoAptos = (pct: number | null) => (pct === null ? SIN_DATO : `${Math.round(pct)} %`);
