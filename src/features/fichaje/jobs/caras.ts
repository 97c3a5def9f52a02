import { createStore } from 'zustand';

import { type Embedding, loadModel, tryGenerateEmbeddingFromFace } from '@/features/asistencia';
import { files } from '@/shared/native-safe/files';

import type { ProgresoPreparacion } from '../types';

/** Where a clock gets its reference photos. */
export interface FuenteFotos {
  /** Below the cache folder. */
  carpeta: string;
  url(inscripcionId: number): string;
  credencial(): Promise<Record<string, string>>;
}

async function caraDe({ carpeta, url, credencial }: FuenteFotos, inscripcionId: number) {
  const nombre = `${carpeta}/${inscripcionId}.jpg`;
  let uri = await files.find('cache', nombre);
  if (!uri) {
    const descarga = await files.download(url(inscripcionId), 'cache', nombre, {
      headers: await credencial(),
    });
    if (descarga.status !== 'done') return null;
    uri = descarga.uri;
  }
  return (await tryGenerateEmbeddingFromFace(uri))?.embedding;
}

/** The reference faces of one open clock, by enrolment. They are made one at a time, and kept in memory only. */
export function crearCaras(fuente: FuenteFotos) {
  const caras = new Map<number, Embedding>();
  // Each reads the faces of the moment. A new one for each face makes a compiled screen count them again.
  const consulta = () => (inscripcionId: number) => caras.get(inscripcionId);
  const inicial: ProgresoPreparacion = { done: 0, total: 0, ready: true };
  const store = createStore(() => ({ prep: inicial, getEmbedding: consulta() }));
  /** The latest list that was asked for; null once the clock has closed. */
  let pedidas: number[] | null = null;
  let trabajando = false;

  async function recorrer(inscripciones: number[]) {
    const faltan = [...new Set(inscripciones)].filter((id) => !caras.has(id));
    const total = faltan.length;
    store.setState({ prep: { done: 0, total, ready: total === 0 } });
    if (total === 0) return;
    await loadModel();
    for (const [hechas, id] of faltan.entries()) {
      if (!pedidas) return;
      // A photo that does not come, or holds no face, costs only its own student.
      const cara = await caraDe(fuente, id).catch(() => null);
      if (cara) caras.set(id, cara);
      const prep = { done: hechas + 1, total, ready: hechas + 1 === total };
      store.setState({ prep, getEmbedding: consulta() });
    }
  }

  /** A list that comes during a run has its turn after it. */
  async function preparar(inscripciones: number[]) {
    pedidas = inscripciones;
    if (trabajando) return;
    trabajando = true;
    let hechas: number[] | null = null;
    while (pedidas && pedidas !== hechas) {
      hechas = pedidas;
      await recorrer(hechas).catch((error: Error) => console.warn(`Reference faces: ${error.message}`));
    }
    trabajando = false;
    store.setState((state) => ({ prep: { ...state.prep, ready: true } }));
  }

  return { store, preparar, parar: () => void (pedidas = null) };
}
