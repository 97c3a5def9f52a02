/*
 * Plays the document scanner from a simulated state, and gives its pages as blob addresses that
 * can be fetched like files.
 */
import { standIn } from '../standIn.e2e';
import type { Scan, ScanDocument } from './types';

const device = standIn('document-scanner', {
  status: 'unavailable' as Scan['status'],
  /** The pages that the next scan finds, as base64 texts of JPEGs. */
  pages: [] as string[],
  message: 'El escáner ha fallado',
});

const asFile = async (base64: string) =>
  URL.createObjectURL(await (await fetch(`data:image/jpeg;base64,${base64}`)).blob());

export const scanDocument: ScanDocument = async ({ maxPages }) => {
  const { status, pages, message } = device.state;
  if (status === 'failed') return { status, message };
  if (status !== 'done') return { status };
  // With three pages and a `maxPages` of 2 the first two are given; without a limit `slice` keeps
  // them all.
  return { status, uris: await Promise.all(pages.slice(0, maxPages).map(asFile)) };
};
