import type { ArchivoSubida } from '@/shared/api/subir';

type Dato = string | number | null | undefined;

/** A photo as a part of a form, named after what it shows and this moment. */
export const fotoJpeg = (uri: string, nombre: string): ArchivoSubida => ({
  uri,
  name: `${nombre}_${Date.now()}.jpg`,
  type: 'image/jpeg',
});

/** The text of an optional part; null, which leaves the part out, when it is blank. 0 is not blank. */
export const talCual = (dato: Dato) => (String(dato ?? '').trim() === '' ? null : String(dato));

export const recortado = (dato: Dato) => talCual(dato)?.trim();
