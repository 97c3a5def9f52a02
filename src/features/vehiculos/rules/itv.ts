import { dateDe, fechaNumerica } from '@/shared/format/calendario';
import { diferenciaEnDias } from '@/shared/format/dias';
import { capitalizeFirst, contar } from '@/shared/format/texto';

import type { LecturaItv } from '../services/itv';

const CAMPOS_ITV = ['fecha_inspeccion', 'fecha_proxima', 'resultado', 'km'] as const;
export type CampoItv = (typeof CAMPOS_ITV)[number];

export const etiquetaResultado = capitalizeFirst;

export const esDesfavorable = (resultado: string | null) => resultado !== null && resultado !== 'favorable';

/** The fields that the platform did not read, or is not sure of. */
export const camposARevisar = (lectura: Pick<LecturaItv, CampoItv | 'confianza'> | null) =>
  lectura
    ? CAMPOS_ITV.filter((campo) => lectura.confianza?.[campo] !== 'alta' || lectura[campo] === null)
    : [];

export const textoDiscrepancia = (leida: string | null, matricula: string) =>
  `El informe es de ${leida ?? '(no leída)'} y este vehículo es ${matricula}. ¿Seguro que es de este vehículo?`;

interface Revision {
  fechaInspeccion: string;
  fechaProxima: string;
  km: string;
  /** Whether the plate on the report is the vehicle's, and whether the instructor has said that it is. */
  coincide: boolean | null;
  confirmada: boolean;
}

/** The first reason not to send an inspection; null when there is none. */
export function motivoNoEnviar(
  { fechaInspeccion, fechaProxima, km, coincide, confirmada }: Revision,
  hoy: string,
) {
  const inspeccion = fechaInspeccion.trim();
  if (!inspeccion) return 'Falta la fecha de la inspección.';
  if (!dateDe(inspeccion)) return 'La fecha de la inspección no es válida (AAAA-MM-DD).';
  if (inspeccion > hoy) return 'La fecha de la inspección no puede ser futura. Revisa el día y el mes.';
  if (fechaProxima.trim() && !dateDe(fechaProxima))
    return 'La próxima inspección no es una fecha válida (AAAA-MM-DD).';
  if (!/^\d{0,7}$/.test(km.replace(/[.\s]/g, ''))) return 'Los kilómetros deben ser un número entero.';
  if (coincide === false && !confirmada)
    return 'La matrícula del informe no es la de este vehículo: confirma que es correcto.';
  return null;
}

/** Hints at a year that was misread. It never keeps anybody from sending. */
export function avisoFechas(fechaInspeccion: string, fechaProxima: string, hoy: string) {
  const [inspeccion, proxima] = [dateDe(fechaInspeccion), dateDe(fechaProxima)];
  if (!inspeccion) return null;
  if (proxima && diferenciaEnDias(inspeccion, proxima) > 400)
    return 'Entre la inspección y la próxima hay más de un año: revisa el AÑO de la inspección.';
  const dias = diferenciaEnDias(inspeccion, dateDe(hoy) ?? inspeccion);
  if (dias <= 60) return null;
  return `Esta inspección es de hace ${contar(Math.round(dias / 30), 'mes', 'meses')}: comprueba el año.`;
}

/** "Desfavorable 15/03" for a last inspection that was not passed. */
export function avisoUltimaItv(resultado: string | null, fecha: string | null) {
  if (!esDesfavorable(resultado)) return null;
  const dia = fecha && dateDe(fecha) ? ` ${fechaNumerica(fecha).slice(0, 5)}` : '';
  return etiquetaResultado(resultado) + dia;
}

/** Whether an inspection's notes say that it was recorded from the app. */
export const esDeLaApp = (notas: string | null) => /app$|desde la app/i.test(notas ?? '');
