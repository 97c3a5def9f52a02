/*
 * Describes the answers of the messaging endpoints as valibot schemas and wraps each request in a
 * function. The exported types are inferred from those schemas, so a field is changed in its
 * schema and the compiler finds its uses.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

const conversacionSchema = v.object({
  alumno_persona_id: read.id,
  alumno_nombre: read.textOrNull,
  ultimo_at: read.textOrNull,
  ultimo_texto: read.textOr(''),
  no_leidos: read.numberOr(0),
});

const listaSchema = v.object({
  conversaciones: read.rows(conversacionSchema),
  total_no_leidos: read.numberOr(0),
});

/**
 * An id may come as a number or as text and leaves as text, 42 as "42", because the list uses it
 * as its row key.
 */
const mensajeSchema = v.object({
  id: v.pipe(v.union([v.number(), v.string()]), v.transform(String)),
  clase_id: read.idOrNull,
  /** "alumno_profesor" from the student, "oficina_alumno" from the office; anything else is the instructor's. */
  direccion: read.textOrNull,
  texto: read.textOr(''),
  /** "pendiente" or "fallido"; anything else was delivered. */
  entrega_estado: read.textOrNull,
});

const claseSchema = v.object({ fecha_hora_inicio: read.textOrNull, estado: read.textOrNull });

/**
 * The keys of `clases` are text, yet `clases[12]` finds "12", since JavaScript turns the number
 * into a key. An entry may be null, and its message then shows without a class.
 */
const hiloSchema = v.object({
  /** The newest last. */
  mensajes: read.rows(mensajeSchema),
  /** The classes that the messages are about, by id. */
  clases: read.or(v.record(v.string(), read.orNull(claseSchema)), {} as Record<string, ClaseHilo | null>),
});

/**
 * Read after the reply was accepted. A stricter schema could turn an odd answer into an error, and
 * `useRespuesta` would then report a stored reply as not sent.
 */
const respuestaSchema = read.objectOrEmpty({
  mensaje: read.objectOrEmpty({ entrega_estado: read.textOrNull }),
});

export type Conversacion = v.InferOutput<typeof conversacionSchema>;
export type MensajeHilo = v.InferOutput<typeof mensajeSchema>;
export type ClaseHilo = v.InferOutput<typeof claseSchema>;
export type HiloMensajes = v.InferOutput<typeof hiloSchema>;

export const getConversaciones = (archivadas = false) =>
  api.get(listaSchema, '/mobile/profesor/mensajes', { params: { archivadas: archivadas ? 1 : null } });

export const getHilo = (alumnoId: number) => api.get(hiloSchema, path`/mobile/profesor/mensajes/${alumnoId}`);

export const postRespuesta = (alumnoId: number, texto: string, clase_id: number, client_msg_id: string) =>
  api.post(respuestaSchema, path`/mobile/profesor/mensajes/${alumnoId}`, { texto, clase_id, client_msg_id });

/**
 * `useAutoArchivo` passes this function straight to `map`, so a second parameter would receive the
 * index of the row.
 */
export async function archivarConversacion(alumnoId: number) {
  await api.post(path`/mobile/profesor/mensajes/${alumnoId}/archivo`, {});
}

export async function desarchivarConversacion(alumnoId: number) {
  await api.delete(path`/mobile/profesor/mensajes/${alumnoId}/archivo`, {});
}
