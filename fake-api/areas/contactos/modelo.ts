/*
 * Defines the contact, its defaults and the interface through which the contact routes share their
 * data. A contact is built from the defaults plus whatever is known, and texts are compared
 * through llano, which splits accents from their letters and then strips all but letters and
 * digits: "Peña, 2º" becomes PENA2.
 */
import type { Answer, Call } from '../../http';

export interface DemoCentro {
  id_centro: number;
  nombre: string;
  nombre_comercial: string | null;
  franquicia_id: number;
  servicios: string[];
}

/**
 * The type of a contact is derived from this object, hence the casts: a bare null would not admit
 * a text later. A new field goes here with its default.
 */
const SIN_DATOS = {
  persona_id: null as number | null,
  nombre_completo: '',
  nombre: null as string | null,
  apellido1: null as string | null,
  apellido2: null as string | null,
  estado: 'Lead',
  dni_nie: null as string | null,
  tipo_documento: null as string | null,
  fecha_nacimiento: null as string | null,
  fecha_caducidad: null as string | null,
  sexo: null as string | null,
  nacionalidad: null as string | null,
  telefono: null as string | null,
  email: null as string | null,
  vertical: null as string | null,
  servicio: null as string | null,
  notas: null as string | null,
  domicilio: null as string | null,
  direccion: null as string | null,
  codigo_postal: null as string | null,
  localidad: null as string | null,
  provincia: null as string | null,
  id_centro: null as number | null,
  franquicia_id: 3,
  foto_file_id: null as string | null,
  foto_path: null as string | null,
  /** Vehicles through which a search by plate finds the contact. */
  vehiculos: [] as { matricula: string; rol: 'comprador' | 'vendedor' | 'cliente' }[],
};

export type DemoContacto = typeof SIN_DATOS & { id_contacto: number; created_at: string };

/**
 * The defaults are cloned so that contacts do not share one vehiculos array. The data come last
 * and may replace even created_at, which lets a queued contact keep the time it was made.
 */
export const contacto = (id: number, creado: Date, datos: Partial<DemoContacto>): DemoContacto => ({
  ...structuredClone(SIN_DATOS),
  id_contacto: id,
  created_at: creado.toISOString(),
  ...datos,
});

/** A text as the platform compares it: no accents, case, blanks or signs. */
export const llano = (texto: string | null | undefined) =>
  (texto ?? '')
    .normalize('NFD')
    .replace(/[^a-z0-9]/gi, '')
    .toUpperCase();

export interface Fichero {
  centros: DemoCentro[];
  /** Newest first. */
  contactos: DemoContacto[];
  crear(datos: Partial<DemoContacto>): DemoContacto;
  /** For any route under /mobile/contactos/:id. */
  conContacto(handler: (contacto: DemoContacto, call: Call) => Answer): (call: Call) => Answer;
}
