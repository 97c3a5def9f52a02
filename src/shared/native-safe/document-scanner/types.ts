/** "unavailable": this build or device has no document scanner. */
export type Scan =
  | { status: 'done'; uris: string[] }
  | { status: 'cancelled' }
  | { status: 'unavailable' }
  | { status: 'failed'; message: string };

interface ScanOptions {
  /** No limit when left out. */
  maxPages?: number;
  /** Of the cropped pictures, from 0 to 100. */
  quality: number;
}

/** The phone's own scanner: finds the edges of a paper, straightens and crops it. The files belong to the caller. */
export type ScanDocument = (options: ScanOptions) => Promise<Scan>;
