import { scanDocument } from '@/shared/native-safe/document-scanner';

export interface CarasDocumento {
  anverso?: string;
  reverso?: string;
}

/**
 * Scans the two faces of a document with the phone's scanner. Null: there is no working scanner, offer the camera.
 * Neither face: the person scanned nothing. The files belong to the caller.
 */
export async function escanearDocumento(): Promise<CarasDocumento | null> {
  const scan = await scanDocument({ maxPages: 2, quality: 80 });
  if (scan.status === 'cancelled') return {};
  if (scan.status !== 'done') return null;
  const [anverso, reverso] = scan.uris;
  return { anverso, ...(reverso && { reverso }) };
}
