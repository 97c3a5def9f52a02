import type { DemoContacto, Fichero } from '../contactos/modelo';

interface DemoPersona extends Partial<DemoContacto> {
  persona_id: number;
  nombre_completo: string;
}

interface DemoFirmante {
  nombre: string;
  firmado: boolean;
  /** Names the signer's page. */
  token: string;
}

export interface DemoMatricula {
  id: number;
  contacto: DemoContacto;
  permisoId: number;
  padre: string | null;
  documentos: { tipo: string; titulo: string; firmantes: DemoFirmante[] }[];
  /** When the link for signing was last sent. */
  enlaceEnviado: string | null;
}

export interface Altas {
  fichero: Fichero;
  /** Those that were created here. Every contact with a `persona_id` is a person too. */
  personas: DemoPersona[];
  matriculas: DemoMatricula[];
}

export const nuevaMatricula = (id: number, contacto: DemoContacto, permisoId: number): DemoMatricula => ({
  id,
  contacto,
  permisoId,
  padre: null,
  documentos: [],
  enlaceEnviado: null,
});

const DATOS = 'domicilio localidad provincia codigo_postal sexo nacionalidad fecha_nacimiento'.split(' ');

/** Whether a body has all of these members and no others, but for `datos`, none of which may be empty. */
export function tieneJusto({ datos = {}, ...cuerpo }: Record<string, any> = {}, campos: string) {
  return (
    Object.keys(cuerpo).sort().join() === campos.split(' ').sort().join() &&
    datos !== null &&
    Object.entries(datos).every(([campo, valor]) => DATOS.includes(campo) && valor)
  );
}

/** A person's sheet at a centre, made when they have none there. Nothing for an unknown person or centre. */
export function fichaEn({ fichero, personas }: Altas, personaId: number, centroId: number, datos?: object) {
  const suyas = fichero.contactos.filter(({ persona_id }) => persona_id === personaId);
  const persona = personas.find(({ persona_id }) => persona_id === personaId) ?? suyas[0];
  if (!persona || !fichero.centros.some(({ id_centro }) => id_centro === centroId)) return undefined;
  const { id_contacto: _, created_at: __, ...conocido } = persona;
  const ficha =
    suyas.find(({ id_centro }) => id_centro === centroId) ??
    fichero.crear({ ...conocido, id_centro: centroId });
  return Object.assign(ficha, datos);
}
