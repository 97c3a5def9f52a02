import type { AuditoriaKm } from '@/features/vehiculos';
import { dateDe } from '@/shared/format/calendario';
import { diferenciaEnDias } from '@/shared/format/dias';
import { numeroEs } from '@/shared/format/numero';

import type { EstadoKm } from '../services/km';
import type { ResultadoKm } from '../services/lecturaKm';

/** A reading in whole km; null when the text is none. An empty one reads 0. */
export function parseKm(texto: string) {
  const km = Number(texto.replace(/[.\s]/g, ''));
  return Number.isInteger(km) && km >= 0 ? km : null;
}

/** The departure km as it was entered, or what is wrong with it for the step that needs it. */
export function leerKmSalida(
  texto: string,
  paso: 'empezar' | 'continuar' = 'empezar',
): { km: number } | { error: string } {
  const km = parseKm(texto);
  if (km === 0) return { error: 'El km de salida no puede ser 0: lee el cuentakilómetros real.' };
  return km ? { km } : { error: `Escribe el km de SALIDA (número entero) antes de ${paso}.` };
}

/** A reading as it is shown, or a dash for one that is not known. */
export const cifraKm = (km: number | null | undefined) => (typeof km === 'number' ? numeroEs(km) : '—');

export function distanciaKm(salida: string, llegada: string) {
  const [desde, hasta] = [parseKm(salida), parseKm(llegada)];
  return desde === null || hasta === null ? null : hasta - desde;
}

export function resumenKm({ tipo, kmSalida, valor }: NonNullable<EstadoKm['registro_existente']>) {
  if (tipo === 'omision') return 'Registro omitido';
  const recorridos = kmSalida !== null && valor !== null ? [`${numeroEs(valor - kmSalida)} km`] : [];
  return [`Salida ${cifraKm(kmSalida)}`, `Llegada ${cifraKm(valor)}`, ...recorridos].join('  ·  ');
}

/** What the instructor is to check in the reading of a photo. */
export function avisoLectura({ motivo, valor_ia, ultima_lectura }: ResultadoKm) {
  const leida = `lectura de la foto (${cifraKm(valor_ia)} km)`;
  if (motivo === 'verificacion') return `Comprueba que la ${leida} es la correcta antes de guardar.`;
  if (motivo === 'monotonia')
    return `La ${leida} es MENOR que la última conocida (${cifraKm(ultima_lectura)} km). Revísala.`;
  if (motivo === 'salida_mayor') return `La ${leida} es MENOR que la salida. Revisa ambos valores.`;
  return valor_ia === null
    ? 'No se ha podido leer la foto. Pon la llegada en los tambores (la foto queda archivada).'
    : 'La foto se ha leído con dudas: revisa la llegada antes de guardar.';
}

const DIAS_SIN_AUDITAR = 7;

/** Null while the vehicle has a recent audit with a photo. */
export function recordatorioAuditoria({ ultima_auditoria: ultima }: AuditoriaKm, ahora: Date) {
  if (!ultima?.tiene_foto)
    return 'Este coche no tiene ninguna auditoría con foto del cuentakilómetros. Hazla desde Vehículos › Km.';
  const dia = dateDe(ultima.fecha ?? '');
  const dias = dia ? diferenciaEnDias(dia, ahora) : 0;
  return dias > DIAS_SIN_AUDITAR
    ? `Hace ${dias} días que no se hace foto de auditoría al cuentakilómetros. Hazla desde Vehículos › Km.`
    : null;
}
