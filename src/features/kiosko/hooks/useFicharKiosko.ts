import {
  type AlumnoDelDia,
  colaKiosko,
  type ContenidoOverlay,
  crearEvento,
  nombreDePila,
  resultadoFichado,
  useFichar,
} from '@/features/fichaje';
import { random } from '@/shared/native-safe/random';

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
  return useFichar({
    alumnos,
    completo: ({ nombre }) => ({
      variante: 'info',
      titulo: nombre,
      subtitulo: 'Ya has fichado entrada y salida hoy',
    }),
    preguntaSalida: (_alumno, minutos) => ({
      title: '¿Seguro que sales ya?',
      text: `Has fichado la entrada hace ${minutos} min.`,
      yes: 'Sí, salgo',
      no: 'No, sigo en clase',
    }),
    async enviar(alumno, tipo, detalle) {
      // The screen may take a minute to notice midnight.
      if (cargadaAntesDeHoy(cargadaEn, Date.now())) {
        reload();
        return NO_SE_PUDO;
      }
      const { nombre } = alumno;
      const evento = crearEvento({ alumno, fecha, tipo, ...detalle }, new Date(), random.uuid());
      const desenlace = await colaKiosko.fichar(evento, nombre);
      switch (desenlace.type) {
        case 'registrado':
          reload();
          return resultadoFichado(nombreDePila(nombre), evento, { tipo: desenlace.tipo });
        case 'encolado':
          return resultadoFichado(nombreDePila(nombre), evento, { enCola: true });
        case 'rechazado':
          return { variante: 'aviso', titulo: nombre, subtitulo: mensajeErrorEvento(desenlace.codigo) };
        default:
          return NO_SE_PUDO;
      }
    },
  });
}
