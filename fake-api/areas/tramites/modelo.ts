/*
 * Defines a transfer procedure and derives from it what the routes send. parteDe merges what is
 * known of a party, estaHecho judges one step from the stored data, and expedienteDe and detalleDe
 * shape the answers. No step is marked as done anywhere: progress follows from the parties, the
 * vehicle's fields and the documents.
 */
import type { DemoContacto } from '../contactos/modelo';

/**
 * Keys are the names used inside the code, values those that requests and answers use. Their order
 * puts the buyer first wherever LOS_DOS is walked.
 */
export const ROLES = { comprador: 'adquirente', vendedor: 'transmisor' } as const;
export type Rol = keyof typeof ROLES;
export const LOS_DOS = Object.keys(ROLES) as Rol[];

export interface DemoParte {
  persona_id?: number;
  nombre?: string;
  apellido1?: string;
  apellido2?: string;
  nif?: string;
  calle?: string;
  cp?: string;
  municipio?: string;
  provincia?: string;
  telefono?: string;
  por_chip?: boolean;
}

export interface DemoTramite {
  id: number;
  gestion_id: number;
  matricula?: string;
  marca?: string;
  bastidor?: string;
  kilometros?: number;
  precio?: number;
  notas?: string;
  contrato_en_papel?: boolean;
  partes: Record<Rol, DemoParte>;
  /** A page each. */
  documentos: { tipo: string; archivo: string }[];
  /**
   * Here rol holds the request's word, such as 'adquirente', and not a Rol.
   */
  enlaces: { accion: string; rol: string; doc?: string }[];
  /** The steps that its file asks for, done or not. */
  pasos: string[];
  pendientes_oficina: { key: string; etiqueta: string }[];
}

/** A party with what a request says of it, over what its contact and the procedure held. */
export function parteDe(dicha: any, contactos: DemoContacto[], antes: DemoParte = {}): DemoParte {
  const { persona_id, nombre, apellidos, dni, telefono, datos_chip: chip } = dicha;
  const contacto = persona_id && contactos.find((uno) => uno.persona_id === persona_id);
  // Later layers win: earlier values, contact, request, then chip. Naming a different persona_id
  // drops the earlier values, so that two people are not mixed.
  const capas: object[] = [
    persona_id && persona_id !== antes.persona_id ? {} : antes,
    contacto && {
      nombre: contacto.nombre_completo,
      nif: contacto.dni_nie,
      telefono: contacto.telefono,
      calle: contacto.domicilio,
      cp: contacto.codigo_postal,
      municipio: contacto.localidad,
      provincia: contacto.provincia,
    },
    { persona_id, nombre, apellido1: apellidos, nif: dni, telefono },
    chip && { ...chip, calle: chip.domicilio, por_chip: true },
  ];
  // Empty values are dropped before merging, so they erase nothing: an earlier phone survives a
  // request whose telefono is blank.
  return Object.fromEntries(capas.flatMap((capa) => Object.entries(capa || {})).filter(([, valor]) => valor));
}

function estaHecho(tramite: DemoTramite, paso: string) {
  // Steps that concern no party also land on the seller here, but their tests below do not use it.
  const parte = tramite.partes[paso.endsWith('_comprador') ? 'comprador' : 'vendedor'];
  if (paso.startsWith('parte_')) return !!parte.nombre;
  if (paso.startsWith('nfc_')) return !!parte.por_chip;
  if (paso.startsWith('telefono_')) return !!parte.telefono;
  if (paso === 'datos_vehiculo') return !!tramite.matricula && !!tramite.bastidor;
  // Other steps are done once a document of that type exists; 'foto_contrato' and 'contrato' both
  // look for type 'contrato'.
  return tramite.documentos.some(({ tipo }) => tipo === paso.replace('foto_', ''));
}

export const expedienteDe = (tramite: DemoTramite) => ({
  pasos_pendientes: tramite.pasos.filter((paso) => !estaHecho(tramite, paso)),
  checklist: tramite.pasos.map((paso) => ({ paso, hecho: estaHecho(tramite, paso) })),
});

export function detalleDe(tramite: DemoTramite) {
  // The first word is the make and the rest the model: 'RENAULT CLIO' gives RENAULT and CLIO.
  // Without a marca both end as null.
  const [marca, ...modelo] = tramite.marca?.split(' ') ?? [];
  return {
    tramite: {
      id: tramite.id,
      matricula: tramite.matricula ?? null,
      marca_nombre: marca ?? null,
      modelo_nombre: modelo.join(' ') || null,
      bastidor: tramite.bastidor ?? null,
      kilometros: tramite.kilometros ?? null,
      precio: tramite.precio ?? null,
      contrato_en_papel: tramite.contrato_en_papel ?? false,
    },
    partes: LOS_DOS.map((rol) => ({ rol: ROLES[rol], ...tramite.partes[rol] })),
    pendientes_oficina: tramite.pendientes_oficina,
    ...expedienteDe(tramite),
  };
}
