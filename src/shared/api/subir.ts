import { Platform } from 'react-native';

import { files } from '@/shared/native-safe/files';

import { api, type ApiOptions } from '.';
import { withSchema } from './readAnswer';
import { TIEMPO_SUBIDA } from './tiempoDe';

/** A local file that goes out as one part of a form. */
export interface ArchivoSubida {
  uri: string;
  name: string;
  type: string;
}

type Part = string | number | boolean | ArchivoSubida | null | undefined;

/** A file of an upload is gone. That is no lack of coverage: no later try will find it. */
export class ArchivoPerdido extends Error {
  constructor() {
    super('El archivo ya no está en el teléfono');
    this.name = 'ArchivoPerdido';
  }
}

/** React Native writes a name as an address, and the platform keeps "luz%20marzo.pdf": only what stays as it is goes in. */
const sinCodificar = (name: string) =>
  name
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[^\w.()]+/g, '-')
    .replace(/^-|-(?=\.\w+$)|-$/g, '')
    .replace(/^(?=\.|$)/, 'archivo');

/** Android would report a missing file as a network error, and iOS would never answer. */
async function fileOf(part: ArchivoSubida): Promise<Blob> {
  if (Platform.OS === 'web') {
    const found = await fetch(part.uri).catch(() => null);
    if (found?.ok) return new Blob([await found.blob()], { type: part.type });
  }
  // An address that cannot be looked at may still be one that the upload can read.
  else if ((await files.size(part.uri).catch(() => 0)) !== null)
    return { ...part, name: sinCodificar(part.name) } as unknown as Blob;
  throw new ArchivoPerdido();
}

async function append(form: FormData, name: string, part: Part) {
  if (part === null || part === undefined) return;
  if (typeof part !== 'object') form.append(name, String(part));
  else if (Platform.OS === 'web') form.append(name, await fileOf(part), part.name);
  else form.append(name, await fileOf(part));
}

/** A form of texts and files, in the order given; a list gives one part for each of its elements. */
async function formulario(parts: Record<string, Part | Part[]>): Promise<FormData> {
  const form = new FormData();
  for (const [name, value] of Object.entries(parts))
    for (const part of Array.isArray(value) ? value : [value]) await append(form, name, part);
  return form;
}

/** Sends files with their fields: subir(Schema, path, { tipo: 'itv', archivo: { uri, name, type } }). */
export const subir = withSchema((path, parts: Record<string, Part | Part[]>, options?: ApiOptions) =>
  api.post(path, () => formulario(parts), { timeout: TIEMPO_SUBIDA, ...options }),
);
