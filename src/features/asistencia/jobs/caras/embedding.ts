import { detectFaces } from '@/shared/native-safe/face-detection';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { encodeJpeg } from '@/shared/native-safe/images';

import type { Embedding } from '../../rules/parecido';
import type { FaceBox } from '../../rules/recorteCara';
import { NoFaceError } from '../../rules/verificacion';
import { runModel } from './modelo';
import { preprocessFace } from './preprocessFace';

interface CaraLeida {
  embedding: Embedding;
  faceBox: FaceBox;
}

/** In an upright photo. Of equal faces, the first that the detector reports. */
async function detectLargestFace(uri: string): Promise<FaceBox | null> {
  const detection = await detectFaces(uri);
  if (detection.status !== 'done') throw new Error(`Face detection ${detection.status}`);
  let mayor: FaceBox | null = null;
  for (const { left, top, width, height } of detection.frames)
    if (!mayor || width * height > mayor.width * mayor.height) mayor = { x: left, y: top, width, height };
  return mayor;
}

/** The largest face of a photo, null without one. `onFace` hears of it before the network runs. The photo stays. */
export async function tryGenerateEmbeddingFromFace(
  uri: string,
  onFace?: (faceBox: FaceBox) => void,
): Promise<CaraLeida | null> {
  // A camera keeps its rotation as a tag, which an iPhone's detector ignores. The copy tells the true size too:
  // Android's `Image.getSize` measures a large photo after it has shrunk it.
  const derecha = await encodeJpeg(uri, { quality: 0.95 });
  try {
    const faceBox = await detectLargestFace(derecha.uri);
    if (!faceBox) return null;
    onFace?.(faceBox);
    return { embedding: await runModel(await preprocessFace(derecha, faceBox)), faceBox };
  } finally {
    deleteTemporary(derecha.uri);
  }
}

async function generateEmbeddingFromFace(uri: string): Promise<CaraLeida> {
  const cara = await tryGenerateEmbeddingFromFace(uri);
  if (!cara) throw new NoFaceError();
  return cara;
}

export const generateEmbedding = async (uri: string) => (await generateEmbeddingFromFace(uri)).embedding;
