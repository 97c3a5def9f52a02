import { descargarFicheroFinance, exigirSociedad } from '@/features/finanzas/base';
import { path } from '@/shared/api/path';
import { juntar } from '@/shared/format/texto';

/** An attachment of a received invoice, or without `fileId` its original. */
export const descargarArchivoRecibida = async (
  id: number,
  fileId: string | null,
  mimeEsperado?: string | null,
  signal?: AbortSignal,
) =>
  descargarFicheroFinance(
    path`/recibidas/${id}/archivo`,
    juntar('-', exigirSociedad(), String(id), fileId?.replace(/[^A-Za-z0-9-]/g, '')),
    { query: { file_id: fileId }, mimeEsperado, signal, mensaje404: 'El original ya no está disponible' },
  );
