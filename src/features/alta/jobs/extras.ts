import { getContactoById, refrescarFicha, uploadFoto } from '@/features/contactos';
import {
  type CarasDocumento,
  type DocumentoLeido,
  guardarCaras,
  type OrigenDocumento,
  submitIdentidad,
} from '@/features/identity-scan';

import { numeroDe } from '../rules/documento';
import { hayCaras, tipoDe } from '../rules/lectura';
import { debeSubirFotoDni } from '../rules/nuevo/creacion';

/** A contact that the platform holds, with the record that was written to it. */
export interface AlumnoGuardado {
  /** Null when the platform's answer did not name it. */
  id: number | null;
  data: DocumentoLeido;
  origen: OrigenDocumento;
  conIdentidad: boolean;
}

async function guardarRetrato(id: number, uri: string) {
  if (debeSubirFotoDni(await getContactoById(id))) await uploadFoto(id, uri);
}

const guardarIdentidad = (data: DocumentoLeido, origen: OrigenDocumento) =>
  submitIdentidad({ ...data, tipo: tipoDe(data) }, origen);

/** Stores the portrait and the identity record of a contact that has been saved. Never fails: the contact stands. */
export async function persistExtras(
  id: number | null,
  data: DocumentoLeido,
  origen: OrigenDocumento,
): Promise<AlumnoGuardado> {
  if (id && data.fotoUri) await guardarRetrato(id, data.fotoUri).catch(() => {});
  const identidad = numeroDe(data) ? await guardarIdentidad(data, origen).catch(() => null) : null;
  if (id) refrescarFicha(id);
  return { id, data, origen, conIdentidad: Boolean(identidad?.success) };
}

/** Gives whether there were faces, and all were stored. They hang on the identity: one that failed is sent again. */
export async function adjuntarCaras(
  alumno: AlumnoGuardado,
  caras: CarasDocumento,
  sigueDelante: () => boolean,
) {
  const { id, data, origen, conIdentidad } = alumno;
  const numero = numeroDe(data);
  if (!numero || !hayCaras(caras)) return false;
  const antes = conIdentidad ? undefined : () => guardarIdentidad(data, origen);
  const todas = await guardarCaras({ numero, tipo: tipoDe(data), caras, antes, sigueDelante });
  if (id) refrescarFicha(id);
  return todas;
}
