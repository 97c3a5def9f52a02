/*
 * Chooses the title, text and tone of the overlay from the outcome of an event. Recorded and
 * queued events share the greeting of resultadoFichado, while a duplicate, a refusal or a failure
 * gets its own text here.
 */
import { NO_SE_PUDO_GUARDAR } from '@/shared/offline/result';

import type { Desenlace, EventoFichaje } from '../types';
import { type ContenidoOverlay, resultadoFichado } from './resultado';
import { mensajeDuplicado, mensajeErrorEventoProfesor, nombreDePila } from './textos';

/** What the instructor's phone says of an event. Unlike the kiosk, it does not pass a duplicate off as a new mark. */
export function resultadoProfesor(
  nombre: string,
  evento: EventoFichaje,
  desenlace: Desenlace,
): ContenidoOverlay {
  const pila = nombreDePila(nombre);
  switch (desenlace.type) {
    // The type comes from the platform's answer, which may differ from the one sent: an entry can
    // come back as an exit.
    case 'registrado':
      return desenlace.duplicado
        ? { titulo: pila, subtitulo: mensajeDuplicado(desenlace.tipo), variante: 'info' }
        : resultadoFichado(pila, evento, { tipo: desenlace.tipo });
    // There is no answer yet, so the greeting falls back on the event's own type.
    case 'encolado':
      return resultadoFichado(pila, evento, { enCola: true });
    // The full name is shown here, not the first name; an unknown or null code gets the general
    // message.
    case 'rechazado':
      return { titulo: nombre, subtitulo: mensajeErrorEventoProfesor(desenlace.codigo), variante: 'aviso' };
    case 'fallido':
      return { titulo: 'No se pudo fichar', subtitulo: 'Inténtalo de nuevo', variante: 'aviso' };
    case 'sinGuardar':
      return { titulo: 'No se pudo fichar', subtitulo: NO_SE_PUDO_GUARDAR, variante: 'aviso' };
  }
}
