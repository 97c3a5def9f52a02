/*
 * Picks a file extension for a MIME type in any letter case, with jpg as the fallback.
 */
import { enTabla } from '@/shared/format/tabla';

const EXTENSIONES = {
  'application/pdf': 'pdf',
  'image/png': 'png',
  'image/webp': 'webp',
  'image/heic': 'heic',
};

export const extensionDe = (mime: string | null | undefined) =>
  enTabla(EXTENSIONES, mime?.toLowerCase()) ?? 'jpg';
