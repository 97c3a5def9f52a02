/*
 * Reads the learning area from the platform and marks parts of it as learned. Answers are parsed
 * by schemas built from the shared `read` helpers, and the exported data types are inferred from
 * those schemas, so a change to a schema reaches the screens as a change of type. Each request
 * here carries the token as a query parameter.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

/**
 * Used both for each course of the front page and for a single course; null is a valid answer, so
 * readers must allow for it.
 */
const Siguiente = read.orNull(v.object({ tema_id: read.id, nombre: read.textOr('') }));

const Curso = v.object({
  id: read.id,
  nombre: read.textOr(''),
  /** The exam category of the course. */
  aula_categoria_id: read.idOrNull,
  /** The share learned, 0 to 100. */
  porcentaje: read.numberOr(0),
  aprendidos: read.numberOr(0),
  total: read.numberOr(0),
});

const Entrada = v.object({
  /** 0 is no course: the league needs none. */
  curso_id: read.or(read.id, 0),
  clave: read.text,
  titulo: read.textOrNull,
  cifra: read.textOrNull,
});

/**
 * Each course here carries the fields of `Curso` plus its own next topic; in `CursoConTemas` the
 * next topic stands beside the course instead.
 */
const Portada = v.object({
  persona: read.orNull(v.object({ nombre: read.textOrNull })),
  cursos: read.rows(v.object({ ...Curso.entries, siguiente: Siguiente })),
  practicar: read.rowsOrNone(Entrada),
  vacio: read.orNull(
    v.object({
      motivo: read.textOr(''),
      centro: read.orNull(v.object({ nombre: read.textOrNull, telefono: read.textOrNull })),
    }),
  ),
});

/**
 * `config` is parsed under the platform's key and then renamed, so a list [5] leaves as `mazos:
 * [5]` and the old key is gone. `tema_ids` holds unknown values, so whoever reads it has to check
 * the type of each one.
 */
const Pieza = v.object({
  id: read.id,
  tipo: read.text,
  hecha: read.flag,
  config: read.orNull(
    v.pipe(
      v.object({
        tema_kalnet_ids: read.rowsOrNone(read.id),
        n: read.numberOrNull,
        tema_ids: read.rowsOrNone(v.unknown()),
      }),
      v.transform(({ tema_kalnet_ids: mazos, ...config }) => ({ ...config, mazos })),
    ),
  ),
  ultimo_test: read.orNull(
    v.object({
      resultado: read.textOrNull,
      aciertos: read.number,
      num_preguntas: read.number,
      intentos: read.numberOr(0),
    }),
  ),
});

/**
 * `tipo` is plain text here as in `Pieza`, not a closed set, so a kind the app does not know still
 * parses and the reader has to handle it.
 */
const Contenido = v.object({
  tipo: read.text,
  id: read.id,
  titulo: read.textOr(''),
  duracion_seg: read.numberOrNull,
});

const Tema = v.object({
  id: read.id,
  nombre: read.textOr(''),
  aprendido: read.flag,
  /** Learned by passing its evaluation, so never marked by hand. */
  tiene_evaluacion: read.flag,
  aula_tema_id: read.idOrNull,
  piezas: read.rowsOrNone(Pieza),
  contenidos: read.rowsOrNone(Contenido),
});

const CursoConTemas = v.object({
  curso: Curso,
  temas: read.rows(Tema),
  siguiente: Siguiente,
  practicar: read.rowsOrNone(Entrada),
});

const Teoria = v.object({
  tema: read.objectOrEmpty({ titulo: read.textOr('') }),
  slides: read.rows(v.object({ textoVisible: read.textOrNull })),
});

const Articulo = v.object({ titulo: read.textOr(''), contenido: read.textOrNull });

export type EntradaPracticar = v.InferOutput<typeof Entrada>;
export type AprendePortada = v.InferOutput<typeof Portada>;
/**
 * The element type of the front page's list, so it includes `siguiente`, which `Curso` alone
 * lacks.
 */
export type CursoPortada = AprendePortada['cursos'][number];
export type CursoAprende = v.InferOutput<typeof CursoConTemas>;
export type TemaCurso = v.InferOutput<typeof Tema>;
export type PiezaTema = v.InferOutput<typeof Pieza>;
export type TeoriaAprende = v.InferOutput<typeof Teoria>;
export type ArticuloAprende = v.InferOutput<typeof Articulo>;

export const getAprende = (token: string) => api.get(Portada, '/aula/aprende', { params: { token } });

export const getCurso = (token: string, cursoId: number) =>
  api.get(CursoConTemas, path`/aula/aprende/curso/${cursoId}`, { params: { token } });

export const getTeoria = (token: string, teoriaId: number) =>
  api.get(Teoria, path`/aula/aprende/teoria/${teoriaId}`, { params: { token } });

export const getArticuloAprende = (token: string, articuloId: number) =>
  api.get(Articulo, path`/aula/aprende/articulo/${articuloId}`, { params: { token } });

/** What can be marked as learned: a whole topic, a video, an article, or a step of a topic. */
export type TipoMarca = 'tema' | 'video' | 'articulo' | 'pieza';

/**
 * One address serves both directions: PUT sets the mark and DELETE takes it away.
 */
const marca = (tipo: TipoMarca, id: number) => path`/aula/aprende/aprendizaje/${tipo}/${id}`;

/**
 * Resolves to nothing, so a caller that wants the new share learned has to read the course again.
 */
export async function marcarAprendizaje(token: string, tipo: TipoMarca, id: number) {
  await api.put(marca(tipo, id), {}, { params: { token } });
}

/**
 * The undefined holds the place of the body: the options come third, as with `put`, and the token
 * must stay in them.
 */
export async function desmarcarAprendizaje(token: string, tipo: TipoMarca, id: number) {
  await api.delete(marca(tipo, id), undefined, { params: { token } });
}
