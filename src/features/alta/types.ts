import * as v from 'valibot';

import type { FichaEnAlcance } from './services/personas';

const opcional = v.optional(v.string());

/** Details that travel with a new sheet or enrolment. Only those that have a value are there. */
export const DatosFicha = v.object({
  domicilio: opcional,
  localidad: opcional,
  provincia: opcional,
  codigo_postal: opcional,
  sexo: v.optional(v.picklist(['M', 'F'])),
  nacionalidad: opcional,
  fecha_nacimiento: opcional,
});
export type DatosFicha = v.InferOutput<typeof DatosFicha>;

export const Servicio = v.picklist(['autoescuela', 'formacion', 'gestoria', 'contacto']);
export type Servicio = v.InferOutput<typeof Servicio>;

/** The services that end with a contact sheet, and open no enrolment. */
export type ServicioDeFicha = Exclude<Servicio, 'autoescuela'>;

export const PasoAlta = v.picklist(['persona', 'servicio', 'permiso', 'captador', 'resumen', 'firma']);
export type PasoAlta = v.InferOutput<typeof PasoAlta>;

/** How a person's details were obtained. */
export type OrigenPersona = 'manual' | 'foto' | 'nfc' | 'qr';

export interface PersonaElegida {
  personaId: number;
  nombre: string;
  documento: string | null;
  datos: DatosFicha;
  /** The sheets that the person has already. */
  fichas: FichaEnAlcance[];
  /** Only of a new person: both faces of this very document were photographed. */
  conFotos?: boolean;
}

export interface EleccionServicio {
  servicio: Servicio;
  centroId: number;
  centroNombre: string;
}

export interface BorradorAlta {
  paso: PasoAlta;
  personaId: number | null;
  personaNombre: string | null;
  documento: string | null;
  datos: DatosFicha | null;
  servicio: Servicio | null;
  centroId: number | null;
  centroNombre: string | null;
  permisoId: number | null;
  permisoNombre: string | null;
  /** The centre that brought the person; null when they came by themselves. */
  captadorCentroId: number | null;
  matriculaId: number | null;
  contactoId: number | null;
  /** The wizard was left with signatures still to collect. */
  firmasPendientes: boolean;
}
