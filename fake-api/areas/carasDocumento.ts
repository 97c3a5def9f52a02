import { type Answer, ok, refuse } from '../http';
import type { FormPart } from '../multipart';

/** One picture or PDF of both faces, or a picture of each; then whose they are, and what to do with former ones. */
const FORM = /^(imagen|anverso,reverso),(identidad_id|documento)(,documento_tipo)?(,reemplazar)?$/;

const MAGIC: Record<string, string> = {
  'image/jpeg': 'ffd8',
  'image/png': '8950',
  'application/pdf': '2550',
};
const LARGEST = 10 * 1024 * 1024;

const isFace = ({ name, type, filename, bytes }: FormPart) =>
  Boolean(filename) &&
  bytes.subarray(0, 2).toString('hex') === MAGIC[type ?? ''] &&
  (name === 'imagen' || type !== 'application/pdf');

/** A driving licence has the number of its holder's identity document, and faces of its own. */
export const claveDocumento = (numero: string, tipo?: string) =>
  tipo === 'PERMISO_CONDUCIR' ? `${numero}:permiso` : numero;

/** Stores the faces of a document by "number/face", as strictly as the platform does. */
export function storeFaces(
  form: FormPart[],
  numero: string,
  caras: Map<string, Buffer>,
  stored: boolean,
): Answer {
  const faces = form.filter(({ filename }) => filename !== undefined);
  const replace = form.at(-1)?.name === 'reemplazar';
  if (!FORM.test(form.map(({ name }) => name).join()) || !faces.every(isFace))
    return refuse(400, 'formulario_invalido');
  if (replace && form.at(-1)!.text !== '1') return refuse(400, 'formulario_invalido');
  if (faces.some(({ bytes }) => bytes.length > LARGEST)) return refuse(413, 'fichero_demasiado_grande');
  if (stored && !replace) return refuse(409, 'dni_ya_escaneado');
  const [anverso, reverso = anverso] = faces;
  caras.set(`${numero}/anverso`, anverso!.bytes);
  caras.set(`${numero}/reverso`, reverso!.bytes);
  return ok({ ok: true, anverso_id: 71, reverso_id: 72, reemplazado: stored });
}
