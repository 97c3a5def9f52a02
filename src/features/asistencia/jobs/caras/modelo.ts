import { type FaceModel, loadFaceModel } from '@/shared/native-safe/face-model';

import type { Embedding } from '../../rules/parecido';

/** One for the whole run of the app, shared by the roll call and the clocks. */
let carga: Promise<FaceModel> | null = null;
let lista = false;

/** After a failure the next call loads anew. */
export function loadModel(): Promise<FaceModel> {
  if (carga) return carga;
  const esta: Promise<FaceModel> = loadFaceModel().then(
    (model) => {
      if (carga === esta) lista = true;
      return model;
    },
    (cause: unknown) => {
      if (carga === esta) carga = null;
      throw new Error(
        `Failed to load ArcFace model: ${cause instanceof Error ? cause.message : String(cause)}`,
      );
    },
  );
  carga = esta;
  return esta;
}

export const isModelReady = () => lista;

export function unloadModel() {
  carga = null;
  lista = false;
}

export async function runModel(input: Float32Array): Promise<Embedding> {
  const embedding = await (await loadModel()).embed(input);
  if (embedding.length === 0) throw new Error('Model returned empty output');
  return embedding;
}
