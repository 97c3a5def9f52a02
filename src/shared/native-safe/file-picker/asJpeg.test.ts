/*
 * Checks asJpeg with the encoder and the deletion mocked, so no picture is really converted. The
 * two halves share one mock of deleteTemporary, so the PNG, which must delete nothing, has to come
 * before the HEIC.
 */
import { deleteTemporary } from '../files/deleteTemporary';
import { asJpeg } from './asJpeg';

jest.mock('../files/deleteTemporary');
jest.mock('../images', () => ({
  encodeJpeg: async () => ({ uri: 'file:///new.jpg', width: 30, height: 40 }),
}));

const photo = { uri: 'file:///IMG_7.heic', width: 3, height: 4, name: 'IMG_7.HEIC', type: 'image/heic' };

test('a photo that only phones understand becomes a JPEG, and its first copy goes', async () => {
  const picture = { ...photo, type: 'image/png' };
  // The media type decides, not the name, which still ends in .HEIC here.
  expect(await asJpeg(picture, 0.9)).toBe(picture);
  expect(deleteTemporary).not.toHaveBeenCalled();

  const made = { uri: 'file:///new.jpg', width: 30, height: 40, name: 'IMG_7.jpg', type: 'image/jpeg' };
  expect(await asJpeg(photo, 0.9)).toEqual(made);
  expect(deleteTemporary).toHaveBeenCalledWith(photo.uri);
});
