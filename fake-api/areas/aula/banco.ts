import { DIBUJOS } from './dibujos';
import { TEMAS_ESCRITOS } from './preguntas';

export interface DemoPregunta {
  id: number;
  tema: number;
  enunciado: string;
  imagen_url: string | null;
  opciones: { texto: string; es_correcta: boolean }[];
  explicacion: string;
}

export const CATEGORIAS = [
  { id: 1, nombre: 'Permiso B' },
  { id: 2, nombre: 'Permiso A2' },
];

export const TEMAS = TEMAS_ESCRITOS.map(({ id, nombre, bloque }) => ({ id, nombre, bloque }));

/** The right option stands in another place in each question. */
export const PREGUNTAS: DemoPregunta[] = TEMAS_ESCRITOS.flatMap(({ id: tema, preguntas }) =>
  preguntas.map(({ enunciado, respuestas, explicacion, imagen }, i) => {
    const escritas = respuestas.map((texto, n) => ({ texto, es_correcta: n === 0 }));
    const giro = (tema + i * 2) % 3;
    return {
      id: tema * 100 + i + 1,
      tema,
      enunciado,
      imagen_url: imagen ? `/aula/imagenes/${imagen}` : null,
      opciones: [...escritas.slice(giro), ...escritas.slice(0, giro)],
      explicacion,
    };
  }),
);

/** One question of each topic, then the next one of each: any run of them is a mixed exam. */
export const MEZCLADAS = [...PREGUNTAS].sort((una, otra) => (una.id % 100) - (otra.id % 100));

export const IMAGENES = new Map(Object.entries(DIBUJOS).map(([nombre, svg]) => [nombre, Buffer.from(svg)]));
