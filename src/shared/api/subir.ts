import { Platform } from 'react-native';

import { api, type ApiOptions } from '.';
import { withSchema } from './readAnswer';

/** A local file that goes out as one part of a form. */
export interface ArchivoSubida {
  uri: string;
  name: string;
  type: string;
}

type Part = string | number | boolean | ArchivoSubida | null | undefined;

async function append(form: FormData, name: string, part: Part) {
  if (part === null || part === undefined) return;
  if (typeof part !== 'object') form.append(name, String(part));
  else if (Platform.OS !== 'web') form.append(name, part as unknown as Blob);
  else {
    const content = await (await fetch(part.uri)).blob();
    form.append(name, new Blob([content], { type: part.type }), part.name);
  }
}

/** A form of texts and files, in the order given; a list gives one part for each of its elements. */
export async function formulario(parts: Record<string, Part | Part[]>): Promise<FormData> {
  const form = new FormData();
  for (const [name, value] of Object.entries(parts))
    for (const part of Array.isArray(value) ? value : [value]) await append(form, name, part);
  return form;
}

/** Sends files with their fields: subir(Schema, path, { tipo: 'itv', archivo: { uri, name, type } }). */
export const subir = withSchema(async (path, parts: Record<string, Part | Part[]>, options?: ApiOptions) =>
  api.post(path, await formulario(parts), { timeout: 60_000, ...options }),
);
