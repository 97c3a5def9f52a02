/*
 * Gives the shared clocking flow of `useFichar` the kiosk's texts and its way of sending. A send
 * first checks that the loaded day is still today's, then builds an event, hands it to
 * `colaKiosko` and turns the outcome into overlay content. A warning that finds its screen gone is
 * told in a dialog instead.
 */
import {
  type AlumnoDelDia,
  colaKiosko,
  type ContenidoOverlay,
  crearEvento,
  type DetalleFichaje,
  nombreDePila,
  resultadoFichado,
  type TipoFichaje,
  useFichar,
} from '@/features/fichaje';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { random } from '@/shared/native-safe/random';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';

import { cargadaAntesDeHoy } from '../rules/cargadaAntesDeHoy';
import { mensajeErrorEvento } from '../rules/textos';
import type { DiaKiosko } from './useDiaKiosko';

const NO_SE_PUDO: ContenidoOverlay = {
  variante: 'aviso',
  titulo: 'No se pudo fichar',
  subtitulo: 'Avisa al profesor o inténtalo de nuevo',
};

/** The kiosk's words for a clock attempt, and its way to the platform. */
export function useFicharKiosko({ cargadaEn, reload }: DiaKiosko, fecha: string, alumnos: AlumnoDelDia[]) {
  const estaDelante = useEstaDelante();

  /** The screen may take a minute to notice midnight: until then its rows are yesterday's. */
  function rechazarSiEsDeAyer() {
    // Null means that the day still holds, and `??` in the callers then goes on to the usual path.
    // Rows loaded at 23:50 and tapped at 00:01 are refused.
    if (!cargadaAntesDeHoy(cargadaEn, Date.now())) return null;
    reload();
    return NO_SE_PUDO;
  }

  async function enviarFichaje(
    alumno: AlumnoDelDia,
    tipo: TipoFichaje,
    detalle: DetalleFichaje,
  ): Promise<ContenidoOverlay> {
    const { nombre } = alumno;
    // Each attempt draws a new id, so a second try is a new event.
    const evento = crearEvento({ alumno, fecha, tipo, ...detalle }, new Date(), random.uuid());
    const desenlace = await colaKiosko.fichar(evento, nombre);
    switch (desenlace.type) {
      case 'registrado':
        // Not waited for: the overlay appears without the reloaded day.
        reload();
        return resultadoFichado(nombreDePila(nombre), evento, { tipo: desenlace.tipo });
      case 'encolado':
        return resultadoFichado(nombreDePila(nombre), evento, { enCola: true });
      case 'rechazado':
        return { variante: 'aviso', titulo: nombre, subtitulo: mensajeErrorEvento(desenlace.codigo) };
      default:
        return NO_SE_PUDO;
    }
  }

  return useFichar({
    alumnos,
    completo: ({ nombre }) =>
      rechazarSiEsDeAyer() ?? {
        variante: 'info',
        titulo: nombre,
        subtitulo: 'Ya has fichado entrada y salida hoy',
      },
    preguntaSalida: (_alumno, minutos) => ({
      title: '¿Seguro que sales ya?',
      text: `Has fichado la entrada hace ${minutos} min.`,
      yes: 'Sí, salgo',
      no: 'No, sigo en clase',
    }),
    async enviar(alumno, tipo, detalle) {
      const contenido = rechazarSiEsDeAyer() ?? (await enviarFichaje(alumno, tipo, detalle));
      // A success is returned even when the screen has gone; only a warning needs the detour.
      if (contenido.variante !== 'aviso' || estaDelante()) return contenido;
      // The overlay has gone with its view, and neither the kiosk nor the login screen shows toasts.
      void avisarDialogo(contenido.titulo, contenido.subtitulo);
      // The dialog has the words already, so no overlay content is left to give.
      return null;
    },
  });
}
