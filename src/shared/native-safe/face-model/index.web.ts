import { Asset } from 'expo-asset';

import network from '@assets/models/arcface.tflite';

import { PAIR_SHAPE, pairOf, sumOfPair } from './pair';
import type { LoadFaceModel } from './types';

export type { FaceModel } from './types';

export const loadFaceModel: LoadFaceModel = async () => {
  const { getGlobalLiteRtPromise, loadAndCompile, loadLiteRt, Tensor } = await import('@litertjs/core');
  // scripts/copyFaceModel.mjs puts the runtime there. It refuses to be loaded twice.
  await (getGlobalLiteRtPromise() ?? loadLiteRt('/wasm/'));
  const model = await loadAndCompile(Asset.fromModule(network).uri, { accelerator: 'wasm' });
  return {
    async embed(face) {
      const input = new Tensor(pairOf(face), PAIR_SHAPE);
      const outputs = await model.run(input).finally(() => input.delete());
      try {
        return sumOfPair(Float32Array.from((await outputs[0]?.data()) ?? []));
      } finally {
        // Tensors lie in the runtime's own memory, which nobody else cleans.
        outputs.forEach((output) => output.delete());
      }
    },
  };
};
