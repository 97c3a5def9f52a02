import { requireOptionalNativeModule } from 'expo';
import type { ImagePickerAsset } from 'expo-image-picker';

import { appConfig } from '../app-config';
import { failed } from '../failed';
import { inOwnWindow } from '../inOwnWindow';
import { asJpeg } from './asJpeg';
import type { FilePicker, Picked, PickedImage } from './types';

export type { Picked, PickedFile, PickedImage } from './types';

const present = (module: string) => requireOptionalNativeModule(module) !== null;

/**
 * An edition that names no reason to see the gallery must not ask: an iPhone would end the app, and an Android phone
 * refuse. The picker shows the pictures all the same, and hands over only what was chosen.
 */
const asksForGallery = appConfig.extra.asksForGallery === true;

async function pictures(assets: ImagePickerAsset[] | null, quality = 1): Promise<Picked<PickedImage>> {
  if (!assets?.length) return { status: 'cancelled' };
  const files: PickedImage[] = [];
  // Their size is left out: an Android phone tells that of the original, and not of the copy.
  for (const { uri, width, height, fileName, mimeType } of assets)
    files.push(await asJpeg({ uri, width, height, name: fileName ?? undefined, type: mimeType }, quality));
  return { status: 'done', files };
}

export const filePicker: FilePicker = {
  async pickImages({ max = 1, quality = 1, fromFolders = false, askPermission = true } = {}) {
    if (!present('ExponentImagePicker')) return { status: 'unavailable' };
    try {
      const library = await import('expo-image-picker');
      if (askPermission && asksForGallery && !(await library.requestMediaLibraryPermissionsAsync()).granted)
        return { status: 'denied' };
      const { assets } = await inOwnWindow(() =>
        library.launchImageLibraryAsync({
          mediaTypes: 'images',
          quality,
          allowsMultipleSelection: max > 1,
          orderedSelection: max > 1,
          selectionLimit: max,
          legacy: fromFolders,
          preferredAssetRepresentationMode: library.UIImagePickerPreferredAssetRepresentationMode.Compatible,
        }),
      );
      return await pictures(assets, quality);
    } catch (error) {
      return failed(error);
    }
  },

  async takePhoto({ quality }) {
    if (!present('ExponentImagePicker')) return { status: 'unavailable' };
    try {
      const camera = await import('expo-image-picker');
      if (!(await camera.requestCameraPermissionsAsync()).granted) return { status: 'denied' };
      const { assets } = await inOwnWindow(() => camera.launchCameraAsync({ mediaTypes: 'images', quality }));
      return await pictures(assets, quality);
    } catch (error) {
      // Up to Android 9 the library asks for the storage too, by itself.
      if ((error as { code?: string }).code === 'ERR_USER_REJECTED_PERMISSIONS') return { status: 'denied' };
      return failed(error);
    }
  },

  async pickDocuments(types, { multiple = true } = {}) {
    if (!present('ExpoDocumentPicker')) return { status: 'unavailable' };
    try {
      const { getDocumentAsync } = await import('expo-document-picker');
      const { assets } = await inOwnWindow(() =>
        getDocumentAsync({ type: types, multiple, copyToCacheDirectory: true }),
      );
      if (!assets?.length) return { status: 'cancelled' };
      const files = assets.map(({ uri, name, mimeType, size }) => ({ uri, name, type: mimeType, size }));
      return { status: 'done', files };
    } catch (error) {
      return failed(error);
    }
  },

  documentsPresent: () => present('ExpoDocumentPicker'),
};
