/*
 * Tells callers in a browser that there is no document scanner.
 */
import type { ScanDocument } from './types';

export const scanDocument: ScanDocument = async () => ({ status: 'unavailable' });
