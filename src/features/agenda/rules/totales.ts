/** What an instructor has worked and what still lacks a signature: the same figures on every screen. `ahora` is in ms. */
import { msDeFecha } from '@/shared/format/timestamp';

import type { Agenda, Clase } from '../services/agenda';
import { hasFirma, parseAsistencia } from './asistencia';
import { esClaseDada, horasClase, isNoShow } from './clase';
import { computoSesiones } from './computoSesiones';
import { eventoFinMs, horasEvento } from './evento';

type Periodo = Pick<Agenda, 'clases' | 'sesiones' | 'eventos'>;

/** The concepts whose events count as worked time. */
const EVENTOS_TRABAJO = new Set([
  'taller',
  'itv',
  'clase_teorica',
  'curso_cap',
  'desplazamiento',
  'otros_heredado',
]);

const firmada = (clase: Clase) => hasFirma(parseAsistencia(clase.notas));
const suma = (horas: number[]) => horas.reduce((total, unas) => total + unas, 0);

/** Classes given, blocks of signed sessions and work events that are over, and their hours. */
export function totalesDe({ clases, sesiones, eventos }: Periodo, ahora: number) {
  const dadas = clases.filter(esClaseDada);
  const { bloques, horas } = computoSesiones(sesiones.filter((sesion) => sesion.firmada));
  const trabajados = eventos.filter(
    (evento) =>
      !evento.pendiente && EVENTOS_TRABAJO.has(evento.conceptoSlug ?? '') && eventoFinMs(evento) < ahora,
  );
  return {
    dadas: dadas.length + bloques + trabajados.length,
    horas: suma(dadas.map(horasClase)) + horas + suma(trabajados.map(horasEvento)),
    /** Of the classes given; those whose student did not come are among them. */
    sinFirma: dadas.filter((clase) => !firmada(clase)).length,
  };
}

/** The classes and course sessions that are over and that somebody should still sign. */
export const pendientesDeFirma = ({ clases, sesiones }: Omit<Periodo, 'eventos'>, ahora: number) => ({
  clases: clases.filter(
    (clase) =>
      clase.estado !== 'cancelada' &&
      !clase.firma_retirada &&
      msDeFecha(clase.fecha_hora_fin) < ahora &&
      !firmada(clase) &&
      !isNoShow(clase),
  ),
  sesiones: sesiones.filter((sesion) => !sesion.firmada && msDeFecha(sesion.fin) < ahora),
});
