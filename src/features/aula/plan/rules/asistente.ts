import type { RespuestasOnboarding } from '@/features/aula/base';

import { parseFechaExamen } from './fechas';
import { type GrupoPlan, STEPS } from './opciones';

/** The onboarding wizard between two taps. */
export interface Asistente {
  /** Index of the step shown; after the last one comes the summary. */
  paso: number;
  respuestas: Partial<Record<GrupoPlan, string>>;
  /** The option just chosen. Going back to a step shows none. */
  resaltada: string | null;
  /** A step was answered, and the next one is about to come. */
  avanzando: boolean;
  /** The exam date as it is typed. */
  fecha: string;
  errorFecha: boolean;
}

export type Toque =
  | { tipo: 'elegir'; code: string }
  | { tipo: 'avanzar' }
  | { tipo: 'atras' }
  | { tipo: 'escribirFecha'; texto: string }
  | { tipo: 'continuarConFecha' };

export const INICIO: Asistente = {
  paso: 0,
  respuestas: {},
  resaltada: null,
  avanzando: false,
  fecha: '',
  errorFecha: false,
};

const irA = (asistente: Asistente, paso: number): Asistente => ({
  ...asistente,
  paso,
  resaltada: null,
  avanzando: false,
  errorFecha: false,
});

export function tocar(asistente: Asistente, toque: Toque): Asistente {
  if (toque.tipo === 'avanzar') return asistente.avanzando ? irA(asistente, asistente.paso + 1) : asistente;
  // One answer, one step forward: whatever is tapped on the way does not count.
  if (asistente.avanzando) return asistente;
  switch (toque.tipo) {
    case 'elegir': {
      const { grupo, opts } = STEPS[asistente.paso]!;
      const pideFecha = opts.find((opcion) => opcion.code === toque.code)?.requiereFecha === true;
      return {
        ...asistente,
        respuestas: { ...asistente.respuestas, [grupo]: toque.code },
        resaltada: toque.code,
        avanzando: !pideFecha,
        fecha: grupo === 'objetivo' && !pideFecha ? '' : asistente.fecha,
        errorFecha: false,
      };
    }
    case 'atras':
      return asistente.paso > 0 ? irA(asistente, asistente.paso - 1) : asistente;
    case 'escribirFecha':
      return { ...asistente, fecha: toque.texto, errorFecha: false };
    case 'continuarConFecha':
      return parseFechaExamen(asistente.fecha)
        ? irA(asistente, asistente.paso + 1)
        : { ...asistente, errorFecha: true };
  }
}

/** What the summary saves. */
export function respuestasDe({ respuestas, fecha }: Asistente): RespuestasOnboarding {
  const { objetivo, experiencia, metodo, tiempo } = respuestas;
  if (!objetivo || !experiencia || !metodo || !tiempo) return { skip: true };
  const objetivoFecha = objetivo === 'fecha_examen' ? parseFechaExamen(fecha) : null;
  return {
    objetivoTipo: objetivo,
    experiencia,
    metodoPreferido: metodo,
    tiempoDiario: tiempo,
    ...(objetivoFecha && { objetivoFecha }),
  };
}
