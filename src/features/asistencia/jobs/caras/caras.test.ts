/*
 * Runs the face steps from photo to verdict with the device parts mocked, while the choice of
 * face, the sharing of the model and the comparison are the real code. The image mock reads the
 * wanted similarity from a photo's name, and the model mock builds its vector from that number.
 * They share one variable, which works because photos are handled one after the other.
 */
import { encode } from 'jpeg-js';

import { detectFaces } from '@/shared/native-safe/face-detection';
import { loadFaceModel } from '@/shared/native-safe/face-model';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { encodeJpeg } from '@/shared/native-safe/images';

import { NoFaceError } from '../../rules/verificacion';
import { tryGenerateEmbeddingFromFace } from './embedding';
import { isModelReady, loadModel, unloadModel } from './modelo';
import { verifyStudent } from './verifyStudent';

// Jest cannot `import()`.
jest.mock('./decodeJpeg', () => ({
  decodeJpeg: (bytes: Uint8Array) => jest.requireActual('jpeg-js').decode(bytes),
}));
jest.mock('@/shared/native-safe/face-detection', () => ({ detectFaces: jest.fn() }));
jest.mock('@/shared/native-safe/face-model', () => ({ loadFaceModel: jest.fn() }));
jest.mock('@/shared/native-safe/images', () => ({ encodeJpeg: jest.fn() }));
jest.mock('@/shared/native-safe/files/deleteTemporary', () => ({ deleteTemporary: jest.fn() }));

/**
 * Blank, but of the 112 by 112 that preprocessFace insists on. The pixels do not matter, as the
 * mocked embed ignores its input.
 */
const base64 = encode({ width: 112, height: 112, data: new Uint8Array(112 * 112 * 4) }).data.toString(
  'base64',
);
const marco = (left: number, side: number) => ({ left, top: 100, width: side, height: side });

/** A photo's name is its cosine with the photo "1"; "nadie" holds no face. */
beforeEach(() => {
  jest.resetAllMocks();
  // The loaded model lives in its module and would outlast the test.
  unloadModel();
  let cosine = 0;
  jest.mocked(encodeJpeg).mockImplementation(async (uri, { crop }) => {
    // Reads 0.7 from '0.7' and from '0.7 derecha' alike, so encoding the crop keeps the number.
    cosine = parseFloat(uri);
    return { uri: `${uri} ${crop ? 'recorte' : 'derecha'}`, width: 640, height: 480, base64 };
  });
  jest.mocked(detectFaces).mockImplementation(async (uri) => ({
    status: 'done',
    frames: uri.startsWith('nadie') ? [] : [marco(0, 50), marco(100, 100), marco(300, 100)],
  }));
  jest.mocked(loadFaceModel).mockResolvedValue({
    // A vector of length one: '0.6' gives (0.6, 0.8), and its product with the (1, 0) of photo '1'
    // is 0.6.
    embed: async () => Float32Array.of(cosine, Math.sqrt(1 - cosine ** 2)),
  });
});

it('takes the first of the largest faces from an upright copy, and leaves no file behind', async () => {
  const onFace = jest.fn();
  await tryGenerateEmbeddingFromFace('1', onFace);
  expect(detectFaces).toHaveBeenCalledWith('1 derecha');
  expect(onFace.mock.calls).toEqual([[{ x: 100, y: 100, width: 100, height: 100 }]]);
  expect(jest.mocked(encodeJpeg).mock.lastCall).toMatchObject(['1 derecha', { crop: { originX: 80 } }]);

  expect(await tryGenerateEmbeddingFromFace('nadie', onFace)).toBeNull();
  expect(onFace).toHaveBeenCalledTimes(1);
  // The inner finally runs first, so the crop goes before the copy it was cut from. Without a face
  // there is no crop to delete.
  expect(jest.mocked(deleteTemporary).mock.calls.flat()).toEqual([
    '1 derecha recorte',
    '1 derecha',
    'nadie derecha',
  ]);
});

it('shares one load, and loads anew after a failure', async () => {
  jest.mocked(loadFaceModel).mockRejectedValueOnce(new Error('no memory'));
  await expect(Promise.all([loadModel(), loadModel()])).rejects.toThrow(
    'Failed to load ArcFace model: no memory',
  );
  expect(isModelReady()).toBe(false);
  await Promise.all([loadModel(), loadModel()]);
  expect(isModelReady()).toBe(true);
  // Four calls made two loads, the failed one and the good one.
  expect(loadFaceModel).toHaveBeenCalledTimes(2);
});

// A row gives the main photo, the alternative, the verdict and the photo it rests on. 0.5999 fails
// and 0.6001 passes, so a match has to win even where the percentages are equal. '0.30' is the
// same number as '0.3' under another name, which shows that a tie keeps the main photo.
it.each([
  ['the main photo matches', '0.7', '0.9', true, '0.7'],
  ['only the alternative matches', '0.3', '0.7', true, '0.7'],
  ['the alternative matches at the same percentage', '0.5999', '0.6001', true, '0.6001'],
  ['the alternative is closer', '0.3', '0.5', false, '0.5'],
  ['the alternative is no closer', '0.3', '0.30', false, '0.3'],
  ['the alternative has no face', '0.3', 'nadie', false, '0.3'],
  ['there is no alternative', '0.3', null, false, '0.3'],
])('checks a student when %s', async (_caso, principal, alternativa, match, referenceUri) => {
  expect(await verifyStudent('1', principal, alternativa)).toMatchObject({ match, referenceUri });
});

it('cannot check against a main photo without a face', async () => {
  // The alternative would match, but it is not tried: the main photo's error goes straight to the
  // caller.
  await expect(verifyStudent('1', 'nadie', '0.9')).rejects.toBeInstanceOf(NoFaceError);
});
