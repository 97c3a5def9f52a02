import { Asset } from 'expo-asset';

import network from '@assets/models/arcface.tflite';

import { pairOf, sumOfPair } from './pair';
import type { LoadFaceModel } from './types';

export type { FaceModel } from './types';

export const loadFaceModel: LoadFaceModel = async () => {
  const { loadTensorflowModel } = await import('react-native-fast-tflite');
  // In an Android release the asset itself is only the name of a resource, which the loader cannot open.
  const { localUri, uri } = await Asset.fromModule(network).downloadAsync();
  const model = await loadTensorflowModel({ url: localUri ?? uri }, []);
  return {
    async embed(face) {
      // Not `run`: two of those at once share one input, and mix faces.
      const [output = new ArrayBuffer(0)] = model.runSync([pairOf(face).buffer]);
      return sumOfPair(new Float32Array(output));
    },
  };
};
