/*
 * Turns a chosen contact or person into the party that a draft stores, and finds out whether an
 * identity document is already on file. A failed attachment lookup counts as none, but a failed
 * contact lookup rejects to the caller.
 */
import type { PersonaElegida } from '@/features/alta';
import { type ContactoBusqueda, getContactoAdjuntos, getContactoById } from '@/features/contactos';

import { tieneDocumentoIdentidad } from '../rules/tieneDocumentoIdentidad';
import type { EleccionParte } from '../types';

/** Never fails: in doubt, the photo is asked for. */
const fichaConDni = async (contactoId: number | null) =>
  contactoId !== null &&
  getContactoAdjuntos(contactoId).then(
    ({ adjuntos }) => tieneDocumentoIdentidad(adjuntos),
    () => false,
  );

/** Null for a contact that has no person. */
export async function eleccionDeContacto(fila: ContactoBusqueda): Promise<EleccionParte | null> {
  const { persona_id } = await getContactoById(fila.id_contacto);
  if (!persona_id) return null;
  return {
    personaId: persona_id,
    nombre: fila.nombre_completo,
    dni: fila.dni_nie,
    telefono: fila.telefono,
    tieneDni: await fichaConDni(fila.id_contacto),
  };
}

/**
 * Only the first `ficha` counts, for the phone and for the attachments. `conFotos` spares the
 * lookup; with neither photos nor `ficha`, `tieneDni` is false.
 */
export async function eleccionDePersona(persona: PersonaElegida): Promise<EleccionParte> {
  const [ficha] = persona.fichas;
  return {
    personaId: persona.personaId,
    nombre: persona.nombre,
    dni: persona.documento,
    telefono: ficha?.telefono ?? null,
    tieneDni: persona.conFotos === true || (await fichaConDni(ficha?.id_contacto ?? null)),
  };
}
