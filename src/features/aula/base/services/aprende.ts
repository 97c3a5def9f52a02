import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import { readAnswer } from '@/shared/api/readAnswer';

const Siguiente = v.object({ tema_id: v.number(), nombre: v.string() });

const Curso = v.object({
  id: v.number(),
  nombre: v.string(),
  /** The exam category of the course. */
  aula_categoria_id: v.nullish(v.number(), null),
  /** The share learned, 0 to 100. */
  porcentaje: v.nullish(v.number(), 0),
  aprendidos: v.number(),
  total: v.number(),
});

const Entrada = v.object({
  curso_id: v.number(),
  clave: v.string(),
  titulo: v.nullish(v.string()),
  cifra: v.nullish(v.string()),
});

const Portada = v.object({
  persona: v.nullish(v.object({ nombre: v.nullish(v.string()) })),
  cursos: v.nullish(v.array(v.object({ ...Curso.entries, siguiente: v.nullish(Siguiente, null) })), []),
  practicar: v.nullish(v.array(Entrada), []),
  vacio: v.nullish(
    v.object({
      motivo: v.string(),
      centro: v.nullish(
        v.object({ nombre: v.nullish(v.string()), telefono: v.nullish(v.string(), null) }),
        null,
      ),
    }),
    null,
  ),
});

const Pieza = v.object({
  id: v.number(),
  tipo: v.string(),
  hecha: v.nullish(v.boolean(), false),
  config: v.nullish(
    v.pipe(
      v.object({
        tema_kalnet_ids: v.nullish(v.array(v.number()), []),
        n: v.nullish(v.number()),
        tema_ids: v.nullish(v.array(v.unknown())),
      }),
      v.transform(({ tema_kalnet_ids: mazos, ...config }) => ({ ...config, mazos })),
    ),
  ),
  ultimo_test: v.nullish(
    v.object({
      resultado: v.nullish(v.string()),
      aciertos: v.number(),
      num_preguntas: v.number(),
      intentos: v.nullish(v.number(), 0),
    }),
    null,
  ),
});

const Contenido = v.object({
  tipo: v.string(),
  id: v.number(),
  titulo: v.string(),
  duracion_seg: v.nullish(v.number()),
});

const Tema = v.object({
  id: v.number(),
  nombre: v.string(),
  aprendido: v.nullish(v.boolean(), false),
  /** Learned by passing its evaluation, so never marked by hand. */
  tiene_evaluacion: v.nullish(v.boolean(), false),
  aula_tema_id: v.nullish(v.number()),
  piezas: v.nullish(v.array(Pieza), []),
  contenidos: v.nullish(v.array(Contenido), []),
});

const CursoConTemas = v.object({
  curso: Curso,
  temas: v.nullish(v.array(Tema), []),
  siguiente: v.nullish(Siguiente, null),
  practicar: v.nullish(v.array(Entrada), []),
});

const Teoria = v.object({
  tema: v.object({ titulo: v.string() }),
  slides: v.array(v.object({ id: v.number(), textoVisible: v.nullish(v.string()) })),
});

const Articulo = v.object({ titulo: v.string(), contenido: v.nullish(v.string()) });

export type EntradaPracticar = v.InferOutput<typeof Entrada>;
export type AprendePortada = v.InferOutput<typeof Portada>;
export type CursoPortada = AprendePortada['cursos'][number];
export type CursoAprende = v.InferOutput<typeof CursoConTemas>;
export type TemaCurso = v.InferOutput<typeof Tema>;
export type PiezaTema = v.InferOutput<typeof Pieza>;
export type TeoriaAprende = v.InferOutput<typeof Teoria>;
export type ArticuloAprende = v.InferOutput<typeof Articulo>;

export const getAprende = async (token: string) =>
  readAnswer(Portada, await api.get('/aula/aprende', { params: { token } }));

export const getCurso = async (token: string, cursoId: number) =>
  readAnswer(CursoConTemas, await api.get(path`/aula/aprende/curso/${cursoId}`, { params: { token } }));

export const getTeoria = async (token: string, teoriaId: number) =>
  readAnswer(Teoria, await api.get(path`/aula/aprende/teoria/${teoriaId}`, { params: { token } }));

export const getArticuloAprende = async (token: string, articuloId: number) =>
  readAnswer(Articulo, await api.get(path`/aula/aprende/articulo/${articuloId}`, { params: { token } }));

/** What can be marked as learned: a whole topic, a video, an article, or a step of a topic. */
export type TipoMarca = 'tema' | 'video' | 'articulo' | 'pieza';

const marca = (tipo: TipoMarca, id: number) => path`/aula/aprende/aprendizaje/${tipo}/${id}`;

export async function marcarAprendizaje(token: string, tipo: TipoMarca, id: number) {
  await api.put(marca(tipo, id), {}, { params: { token } });
}

export async function desmarcarAprendizaje(token: string, tipo: TipoMarca, id: number) {
  await api.delete(marca(tipo, id), undefined, { params: { token } });
}
