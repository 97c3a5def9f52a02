import type { ScanDocument } from './types';

export type { Scan, ScanOptions } from './types';

export const scanDocument: ScanDocument = async () => ({ status: 'unavailable' });
