/*
 * Words an odometer audit in two moments: after the photo has been read, and after the audit is
 * registered. The sentence and the preloaded figure share their conditions: only a reading that is
 * neither missing, nor a suspected trip counter, nor unsure goes onto the drums.
 */
import { contar } from '@/shared/format/texto';

import type { LecturaArqueo, ResultadoArqueo } from '../services/kilometros';
import { formatKm } from './formato';

type Lectura = Pick<LecturaArqueo, 'valor_ia' | 'parcial_detectado' | 'motivo'>;

/** What stands below the drums once the platform has read the odometer's photo. */
export function textoLecturaFoto({ valor_ia, parcial_detectado, motivo }: Lectura) {
  if (valor_ia === null) return 'No se ha podido leer la cifra en la foto: tecléala tú.';
  const leido = `En la foto se lee ${formatKm(valor_ia)}`;
  // Comes before the confidence test: the hint about the wrong counter says more than a general
  // doubt.
  if (parcial_detectado) return `${leido}, pero parece el parcial: comprueba el total.`;
  return motivo === 'confianza_baja'
    ? `${leido} con poca seguridad: compruébala.`
    : `${leido}. Confirma o corrige.`;
}

/** Only a sure reading of the total replaces what the drums show. */
export const valorPrecargado = ({ valor_ia, parcial_detectado, motivo }: Lectura) =>
  valor_ia === null || parcial_detectado || motivo === 'confianza_baja' ? null : String(valor_ia);

export function resumenArqueo({ auditoria, anomalias_consolidadas: anomalias }: ResultadoArqueo) {
  const { km, referencia_km, desviacion, cuadra } = auditoria;
  const registrado = `Arqueo registrado: ${formatKm(km)}`;
  if (referencia_km === null || desviacion === null) return `${registrado}.`;
  if (cuadra) return `${registrado}, cuadra con el libro.`;
  // Reached only when the figures differ. With a deviation of −40 and 1 anomaly the end reads ',
  // −40 km respecto al libro. Salda 1 anomalía.'; the sign is written apart, so the number goes in
  // as its absolute value.
  const salda = anomalias > 0 ? ` Salda ${contar(anomalias, 'anomalía')}.` : '';
  return `${registrado}, ${desviacion > 0 ? '+' : '−'}${formatKm(Math.abs(desviacion))} respecto al libro.${salda}`;
}
