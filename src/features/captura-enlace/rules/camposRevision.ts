import type { TextInputProps } from 'react-native';

import type { OrdenFecha } from '@/shared/format/fechaEscrita';
import { TECLADO_FECHA } from '@/shared/ui/forms/tecladoFecha';

import type { CampoCaptura, DatosCaptura } from '../types';

export interface CampoRevision {
  campo: CampoCaptura;
  etiqueta: string;
  /** Settings of its input beyond capitals. */
  entrada?: TextInputProps;
  /** It is a date, typed in this order. */
  fecha?: OrdenFecha;
}

const PERSONA_FISICA: CampoRevision[] = [
  { campo: 'nif', etiqueta: 'DNI o NIE' },
  { campo: 'nombre', etiqueta: 'Nombre' },
  { campo: 'apellido1', etiqueta: 'Primer apellido' },
  { campo: 'apellido2', etiqueta: 'Segundo apellido' },
  {
    campo: 'nacimiento',
    etiqueta: 'Fecha de nacimiento',
    fecha: 'AAAA-MM-DD',
    entrada: { placeholder: 'AAAA-MM-DD', keyboardType: TECLADO_FECHA },
  },
];

const PERSONA_JURIDICA: CampoRevision[] = [
  { campo: 'razon_social', etiqueta: 'Razón social' },
  { campo: 'cif', etiqueta: 'CIF' },
  { campo: 'rep_nombre', etiqueta: 'Nombre del representante' },
  { campo: 'rep_apellido1', etiqueta: 'Apellidos del representante' },
  { campo: 'rep_dni', etiqueta: 'DNI del representante' },
];

/** The line shows whatever the address came in. */
export const DOMICILIO: CampoRevision[] = [
  { campo: 'domicilio_linea', etiqueta: 'Calle, número y piso' },
  { campo: 'cp', etiqueta: 'Código postal', entrada: { keyboardType: 'number-pad', maxLength: 5 } },
  { campo: 'municipio', etiqueta: 'Municipio' },
  { campo: 'provincia', etiqueta: 'Provincia' },
];
const PARTES_DOMICILIO = ['calle', 'numero', 'piso', 'puerta'];

/** In the contact step. */
const CONTACTO: CampoRevision[] = [
  { campo: 'telefono', etiqueta: 'Teléfono móvil' },
  { campo: 'email', etiqueta: 'Correo electrónico' },
];

/** In no step: they travel as they were gathered. */
const SIN_CAMPO: Record<string, string | undefined> = {
  sexo: 'Sexo',
  nacionalidad: 'Nacionalidad',
  fecha_caducidad: 'Fecha de caducidad',
};

export const camposPersona = ({ tipo_persona }: DatosCaptura) =>
  tipo_persona === 'juridica' ? PERSONA_JURIDICA : PERSONA_FISICA;

/** The field under which a fault of another one shows. */
export const campoVisible = (campo: string) => (PARTES_DOMICILIO.includes(campo) ? 'domicilio_linea' : campo);

export const esDeContacto = (campo: string) => CONTACTO.some((uno) => uno.campo === campo);

/** The names of the faulty fields that a step does not show, so that its notice can tell them. */
export function faltasSinCampo(campos: string[], datos: DatosCaptura, enContacto: boolean): string[] {
  const visibles = enContacto ? CONTACTO : [...camposPersona(datos), ...DOMICILIO];
  const conocidos = [...PERSONA_FISICA, ...PERSONA_JURIDICA, ...DOMICILIO, ...CONTACTO];
  return campos
    .map(campoVisible)
    .filter((campo) => !visibles.some((uno) => uno.campo === campo))
    .map(
      (campo) =>
        conocidos.find((uno) => uno.campo === campo)?.etiqueta ??
        SIN_CAMPO[campo] ??
        campo.replace(/_/g, ' '),
    );
}
