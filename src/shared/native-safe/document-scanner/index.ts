import { TurboModuleRegistry } from 'react-native';

import { deleteTemporary } from '../files/deleteTemporary';
import type { ScanDocument } from './types';

export type { Scan, ScanOptions } from './types';

const asUri = (file: string) => (file.startsWith('/') ? `file://${file}` : file);

export const scanDocument: ScanDocument = async ({ maxPages, quality }) => {
  if (!TurboModuleRegistry.get('DocumentScanner')) return { status: 'unavailable' };
  try {
    const { default: scanner, ResponseType } = await import('react-native-document-scanner-plugin');
    const { status, scannedImages = [] } = await scanner.scanDocument({
      maxNumDocuments: maxPages,
      croppedImageQuality: quality,
      responseType: ResponseType.ImageFilePath,
    });
    if (status === 'cancel' || scannedImages.length === 0) return { status: 'cancelled' };
    const uris = scannedImages.map(asUri);
    // The iPhone's scanner knows no limit.
    deleteTemporary(...uris.slice(maxPages));
    return { status: 'done', uris: uris.slice(0, maxPages) };
  } catch (error) {
    return { status: 'failed', message: error instanceof Error ? error.message : '' };
  }
};
