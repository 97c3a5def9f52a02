import { Platform, TurboModuleRegistry } from 'react-native';

import { failed } from '../failed';
import { deleteTemporary } from '../files/deleteTemporary';
import { inOwnWindow } from '../inOwnWindow';
import type { ScanDocument } from './types';

const asUri = (file: string) => (file.startsWith('/') ? `file://${file}` : file);

export const scanDocument: ScanDocument = async ({ maxPages, quality }) => {
  if (!TurboModuleRegistry.get('DocumentScanner')) return { status: 'unavailable' };
  try {
    const { default: scanner, ResponseType } = await import('react-native-document-scanner-plugin');
    const { status, scannedImages = [] } = await inOwnWindow(() =>
      scanner.scanDocument({
        // Android reads the key whenever it is there, whatever it holds.
        ...(maxPages === undefined ? {} : { maxNumDocuments: maxPages }),
        croppedImageQuality: quality,
        responseType: ResponseType.ImageFilePath,
      }),
    );
    if (status === 'cancel' || scannedImages.length === 0) return { status: 'cancelled' };
    const uris = scannedImages.map(asUri);
    // The iPhone's scanner knows no limit.
    deleteTemporary(...uris.slice(maxPages ?? uris.length));
    return { status: 'done', uris: uris.slice(0, maxPages) };
  } catch (error) {
    // All that an Android phone rejects with is why it has no scanner: no Google services, or too little memory.
    const none = Platform.OS === 'android' || /not supported/i.test((error as Error).message);
    return none ? { status: 'unavailable' } : failed(error);
  }
};
