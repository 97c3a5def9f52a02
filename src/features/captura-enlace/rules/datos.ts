import type { DocumentoLeido } from '@/features/identity-scan';
import { conSeparadores } from '@/shared/format/fechaEscrita';

import type { CampoCaptura, DatosCaptura, Propuesta } from '../types';

export const DATOS_VACIOS: DatosCaptura = { tipo_persona: 'fisica' };

/** "calle" stands for the address, in parts or in one line. */
export const OBLIGATORIOS_FISICA: CampoCaptura[] = [
  'nif',
  'nombre',
  'apellido1',
  'calle',
  'cp',
  'municipio',
  'provincia',
];
export const OBLIGATORIOS_JURIDICA: CampoCaptura[] = ['razon_social', 'cif', 'rep_nombre', 'rep_dni'];

/** A proposal may hold numbers too: zero is a value. */
export const falta = (valor: unknown) => String(valor ?? '').trim() === '';

const mayusculas = (texto: string | undefined) =>
  (texto ?? '').trim().replace(/\s+/g, ' ').toUpperCase() || null;

const conForma = (patron: RegExp, texto: string | undefined) => {
  const limpio = (texto ?? '').trim();
  return patron.test(limpio) ? limpio : null;
};
const DIA = /^\d{4}-\d{2}-\d{2}$/;

export function chipADatos(leido: DocumentoLeido): DatosCaptura {
  return {
    tipo_persona: 'fisica',
    nif: mayusculas(leido.numero)?.replace(/\s/g, '') ?? null,
    nombre: mayusculas(leido.nombre),
    apellido1: mayusculas(leido.apellido1),
    apellido2: mayusculas(leido.apellido2),
    nacimiento: conForma(DIA, leido.fechaNacimiento),
    sexo: leido.sexo === 'M' || leido.sexo === 'F' ? leido.sexo : null,
    nacionalidad: mayusculas(leido.nacionalidad),
    fecha_caducidad: conForma(DIA, leido.fechaCaducidad),
    domicilio_linea: mayusculas(leido.direccion),
    municipio: mayusculas(leido.localidad),
    provincia: mayusculas(leido.provincia),
    cp: conForma(/^\d{5}$/, leido.codigoPostal),
  };
}

/** The office takes a day of birth as 1980-02-01 only, also where it has proposed 1/2/1980 itself. */
export function conDiaOrdenado(datos: DatosCaptura): DatosCaptura {
  const escrito = String(datos.nacimiento ?? '').trim();
  return escrito ? { ...datos, nacimiento: conSeparadores(escrito, 'AAAA-MM-DD') } : datos;
}

/** The base with its gaps filled. The kind of person is always that of the base. */
export function mezclarDatos(base: DatosCaptura, propuesta: Propuesta | null | undefined): DatosCaptura {
  const mezcla: Propuesta = { ...base };
  for (const [campo, valor] of Object.entries(propuesta ?? {}))
    if (campo !== 'tipo_persona' && falta(mezcla[campo]) && !falta(valor)) mezcla[campo] = valor;
  return mezcla as unknown as DatosCaptura;
}

/** The fields without which a capture cannot be handed in, and which are still missing. */
export function camposIncompletos(datos: DatosCaptura): CampoCaptura[] {
  const obligatorios = datos.tipo_persona === 'juridica' ? OBLIGATORIOS_JURIDICA : OBLIGATORIOS_FISICA;
  return obligatorios.filter(
    (campo) => falta(datos[campo]) && !(campo === 'calle' && !falta(datos.domicilio_linea)),
  );
}

/** The address as one line, however it came. */
export function domicilioDe(datos: DatosCaptura): string {
  if (!falta(datos.domicilio_linea)) return String(datos.domicilio_linea);
  return [datos.calle, datos.numero, datos.piso, datos.puerta].filter((parte) => !falta(parte)).join(' ');
}

/** A new address line takes the place of the four parts: only one of the two may be handed in. */
export const conDomicilio = (linea: string | null) => ({
  domicilio_linea: linea,
  calle: null,
  numero: null,
  piso: null,
  puerta: null,
});
