/*
 * Looks up a document, registers a person and adds a contact sheet for them, each as one call
 * whose reply a schema reads. The lookup and the registration both bring back the sheets in reach,
 * so a caller can offer an existing one before adding another under the person's id.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

import type { DatosFicha, OrigenPersona, ServicioDeFicha } from '../types';

type TipoDocumento = 'DNI' | 'NIE' | 'Pasaporte';

export interface PersonaNueva {
  nombre: string;
  apellido1: string | null;
  apellido2: string | null;
  dni_nie: string;
  tipo_documento: TipoDocumento;
  fecha_nacimiento: string | null;
  telefono: string | null;
  email: string | null;
  origen: OrigenPersona;
}

interface FichaNueva {
  /**
   * The type excludes 'autoescuela', since that service ends in an enrolment and not in a sheet.
   */
  servicio: ServicioDeFicha;
  centro_id: number;
  dni_nie: string | null;
  datos?: DatosFicha;
}

const Ficha = v.object({
  persona_id: read.id,
  id_contacto: read.idOrNull,
  nombre_completo: read.textOr(''),
  centro: read.textOr(''),
  telefono: read.textOr(''),
  email: read.textOr(''),
});

/** A contact sheet that a person has already, and that the user may see. */
export type FichaEnAlcance = v.InferOutput<typeof Ficha>;

/**
 * Shared by two replies, so that both give the list in the same shape.
 */
const fichas_en_alcance = read.rowsOrNone(Ficha);
const Comprobacion = v.object({ fichas_en_alcance });
const PersonaCreada = v.object({ persona_id: read.id, fichas_en_alcance });
const FichaCreada = read.objectOrEmpty({ id_contacto: read.idOrNull });

export const comprobarDocumento = (documento: string, tipo: TipoDocumento) =>
  api.get(Comprobacion, '/mobile/personas', { params: { documento, tipo } });

export const crearPersona = (persona: PersonaNueva) => api.post(PersonaCreada, '/mobile/personas', persona);

export const crearFicha = (personaId: number, ficha: FichaNueva) =>
  api.post(FichaCreada, path`/mobile/personas/${personaId}/ficha`, ficha);
