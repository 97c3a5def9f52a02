import type { CarasDocumento, DocumentoLeido, OrigenDocumento } from '@/features/identity-scan';

import { numeroDe } from './documento';

/** A person's record, with how it was obtained and the photos of its document. */
export interface Lectura {
  data: DocumentoLeido;
  origen: OrigenDocumento;
  caras: CarasDocumento;
}

export const hayCaras = ({ anverso, reverso }: CarasDocumento) => Boolean(anverso ?? reverso);

/** Whether anything was read or typed. */
export const hayDatos = ({ data, caras }: Pick<Lectura, 'data' | 'caras'>) =>
  hayCaras(caras) || Object.entries(data).some(([campo, valor]) => campo !== 'tipo' && Boolean(valor));

export const mismoNumero = (uno: DocumentoLeido, otro: DocumentoLeido) =>
  numeroDe(uno) !== '' && numeroDe(uno) === numeroDe(otro);

/** The kind that a record is filed under. A photo's reading leaves the form on "DNI", so the number has its say. */
export const tipoDe = (data: DocumentoLeido): DocumentoLeido['tipo'] =>
  data.tipo !== 'PASAPORTE' && /^[XYZ]/.test(numeroDe(data)) ? 'NIE' : data.tipo || 'DNI';

const DE_LA_FOTO = [
  'numero',
  'nombre',
  'apellido1',
  'apellido2',
  'fechaNacimiento',
  'fechaCaducidad',
  'sexo',
  'nacionalidad',
  'direccion',
] as const;

/** Not its `fotoUri`: that is the card's front, and would become the person's portrait. */
export const camposDeFoto = (leido: DocumentoLeido): Partial<DocumentoLeido> =>
  Object.fromEntries(DE_LA_FOTO.map((campo) => [campo, leido[campo]]));
