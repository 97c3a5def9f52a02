import type { Href } from 'expo-router';

import { aulaTemaIdDe, type PiezaTema, type TemaCurso } from '@/features/aula/base';
import { reloj } from '@/shared/format/reloj';
import type { NombreIcono } from '@/shared/ui/basics/Icono';

const N_PREGUNTAS = 20;

/** One step of a topic as a row leads to it. */
interface Paso {
  clave: string;
  hecha: boolean;
  icon: NombreIcono;
  label: string;
  desc: string;
  /** null: it cannot be opened. */
  destino: Href | null;
}

interface Lugar {
  cursoId: number;
  /** The exam category of the course, if it has one. */
  categoria: number | null;
}

function partesTeoria({ id, hecha, config }: PiezaTema, { cursoId }: Lugar): Paso[] {
  const mazos = config?.mazos ?? [];
  return mazos.map((mazo, i) => ({
    clave: `${id}-${i}`,
    hecha,
    icon: 'book-open',
    label: mazos.length > 1 ? `Teoría (parte ${i + 1})` : 'Teoría',
    desc: 'Lee las diapositivas del tema',
    destino: mazo
      ? {
          pathname: '/(app)/(alumno)/teoria/[id]',
          params: { id: String(mazo), pieza: String(id), curso: String(cursoId) },
        }
      : null,
  }));
}

/** The steps that are rows: theory, then questions, then cards, whatever the order in which they came. */
export function pasosDe(tema: TemaCurso, lugar: Lugar): Paso[] {
  const { cursoId, categoria } = lugar;
  const banco = aulaTemaIdDe(tema);
  const de = (tipo: string) => tema.piezas.filter((pieza) => pieza.tipo === tipo);
  return [
    ...de('teoria').flatMap((pieza) => partesTeoria(pieza, lugar)),
    ...de('preguntas').map(({ id, hecha, config }): Paso => {
      const n = config?.n ?? N_PREGUNTAS;
      return {
        clave: String(id),
        hecha,
        icon: 'edit-3',
        label: 'Preguntas',
        desc: `Test de ${n} preguntas del tema`,
        destino:
          categoria === null || banco === null
            ? null
            : {
                pathname: '/(app)/(alumno)/test/player',
                params: {
                  modo: 'tematico',
                  categoria: String(categoria),
                  tema: String(banco),
                  n: String(n),
                  curso: String(cursoId),
                  temaCurso: String(tema.id),
                },
              },
      };
    }),
    ...de('flashcards').map(({ id, hecha }): Paso => ({
      clave: String(id),
      hecha,
      icon: 'layers',
      label: 'Flashcards',
      desc: 'Repasa las cartas del tema',
      destino:
        categoria === null
          ? null
          : {
              pathname: '/(app)/(alumno)/flashcards/[deckId]',
              params: { deckId: String(categoria), ...(banco !== null && { tema: String(banco) }) },
            },
    })),
  ];
}

/** The length of a video as minutes and seconds; null when it is not known. */
export function duracion(segundos: number | null | undefined) {
  return !segundos || segundos < 0 ? null : reloj(Math.round(segundos));
}

/** How the last attempt at an evaluation went. */
export function ultimoIntento({
  resultado,
  aciertos,
  num_preguntas,
  intentos,
}: NonNullable<PiezaTema['ultimo_test']>) {
  const veces = intentos > 0 ? ` · ${intentos} ${intentos === 1 ? 'intento' : 'intentos'}` : '';
  return `Último intento: ${resultado === 'apto' ? 'apto' : 'no apto'} · ${aciertos}/${num_preguntas}${veces}`;
}
