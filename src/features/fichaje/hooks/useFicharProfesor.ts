/*
 * Turns a face or a signature into an event for the instructor's queue and its outcome into what
 * the screen shows. `useFichar` decides between entry and exit and calls back here to send, or to
 * word its messages.
 */
import { useState } from 'react';

import { isoDe } from '@/shared/format/calendario';
import { random } from '@/shared/native-safe/random';

import { crearEvento } from '../rules/evento';
import { resultadoProfesor } from '../rules/resultadoProfesor';
import { nombreDePila } from '../rules/textos';
import { colaProfesor } from '../jobs/colaProfesor';
import type { AlumnoDelDia, DetalleFichaje, Modalidad, TipoFichaje } from '../types';
import { useFichar } from './useFichar';

/** Clocks on the instructor's phone. `reconocibles` are the students whose face the platform has not refused. */
export function useFicharProfesor(alumnos: AlumnoDelDia[], modalidad: Modalidad | null) {
  const [sinConsentimiento, setSinConsentimiento] = useState<number[]>([]);

  async function enviarFichaje(alumno: AlumnoDelDia, tipo: TipoFichaje, detalle: DetalleFichaje) {
    // Null tells `useFichar` to show nothing.
    if (!modalidad) return null;
    // A single reading for both the date and the event, so that they cannot fall on different days
    // around midnight.
    const ahora = new Date();
    const evento = crearEvento(
      { alumno, fecha: isoDe(ahora), tipo, modalidad, ...detalle },
      ahora,
      random.uuid(),
    );
    const desenlace = await colaProfesor.fichar(evento, alumno.nombre);
    // The student leaves the camera's candidates for as long as this hook stays mounted, but can
    // still sign.
    if (desenlace.type === 'rechazado' && desenlace.codigo === 'consentimiento_requerido')
      setSinConsentimiento((antes) => [...antes, alumno.inscripcionId]);
    return resultadoProfesor(alumno.nombre, evento, desenlace);
  }

  const fichar = useFichar({
    alumnos,
    enviar: enviarFichaje,
    completo: ({ nombre }) => ({
      titulo: nombreDePila(nombre),
      subtitulo: 'Ya tiene entrada y salida hoy',
      variante: 'info',
    }),
    preguntaSalida: ({ nombre }, minutos) => ({
      title: '¿Fichar la salida ya?',
      text: `${nombreDePila(nombre)} fichó la entrada hace ${minutos} min.`,
      yes: 'Sí, fichar salida',
      no: 'No, sigue en clase',
    }),
  });
  // A repeated id in the refused list does no harm, as only its presence counts.
  const reconocibles = alumnos.filter(({ inscripcionId }) => !sinConsentimiento.includes(inscripcionId));
  return { ...fichar, reconocibles };
}
