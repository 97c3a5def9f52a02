import { prefillDesdeBusqueda, sinVacios, tipoDocumento } from '@/features/contactos';
import { type DocumentoLeido, normalizeDocumento, validateDocumento } from '@/features/identity-scan';

import type { PersonaNueva } from '../services/personas';
import type { DatosFicha, OrigenPersona } from '../types';

export const DOCUMENTO_VACIO: DocumentoLeido = { tipo: 'DNI', numero: '', nombre: '', apellido1: '' };

const sinBlancos = (texto = '') => texto.replace(/\s/g, '');

/** The form drops a field that is emptied, the number too. */
export const numeroDe = (data: DocumentoLeido) => normalizeDocumento(data.numero ?? '');

/** A DNI or NIE with its right control letter, or what may be a passport's number. */
export function documentoCompleto(numero: string, tipo: string): boolean {
  if (tipoDocumento(numero, tipo) === 'Pasaporte') return /^[A-Z\d]{5,15}$/.test(normalizeDocumento(numero));
  const juicio = validateDocumento(numero);
  return juicio.valid && juicio.tipo !== 'PASAPORTE';
}

/** 2005-04-17, from that or from 17/4/2005. */
export function fechaIso(texto: string | undefined): string | null {
  const fecha = texto?.trim() ?? '';
  if (/^\d{4}-\d{2}-\d{2}$/.test(fecha)) return fecha;
  const [, dia, mes, anio] = /^(\d{1,2})[/.-](\d{1,2})[/.-](\d{4})$/.exec(fecha) ?? [];
  return dia && mes ? `${anio}-${mes.padStart(2, '0')}-${dia.padStart(2, '0')}` : null;
}

/** Null without a number or without a first name. */
export function personaDesdeDocumento(
  data: DocumentoLeido,
  { telefono, email }: { telefono?: string; email?: string },
  origen: OrigenPersona,
): PersonaNueva | null {
  const dni_nie = numeroDe(data);
  const nombre = data.nombre?.trim();
  if (!dni_nie || !nombre) return null;
  return {
    nombre,
    apellido1: data.apellido1?.trim() || null,
    apellido2: data.apellido2?.trim() || null,
    dni_nie,
    tipo_documento: tipoDocumento(dni_nie, data.tipo),
    fecha_nacimiento: fechaIso(data.fechaNacimiento),
    telefono: sinBlancos(telefono) || null,
    email: email?.trim().toLowerCase() || null,
    origen,
  };
}

/** Why a person's number cannot be sent, if it cannot. A passport's is never judged. */
export function errorDeNumero({ dni_nie, tipo_documento }: PersonaNueva): string | null {
  if (tipo_documento === 'Pasaporte' || documentoCompleto(dni_nie, tipo_documento)) return null;
  return tipo_documento === 'NIE'
    ? 'El NIE no es válido: letra, 7 cifras y letra.'
    : 'El DNI no es válido: 8 cifras y la letra.';
}

export const datosFichaDesdeDocumento = (data: DocumentoLeido): DatosFicha =>
  sinVacios({
    domicilio: data.direccion?.trim(),
    localidad: data.localidad?.trim(),
    provincia: data.provincia?.trim(),
    codigo_postal: sinBlancos(data.codigoPostal),
    sexo: data.sexo === 'M' || data.sexo === 'F' ? data.sexo : undefined,
    nacionalidad: data.nacionalidad?.trim(),
    fecha_nacimiento: fechaIso(data.fechaNacimiento) ?? undefined,
  });

/** What `base` has filled in stays; its empty fields take what `nuevo` brings. */
export const rellenarVacios = <Campos extends object>(base: Campos, nuevo: Partial<Campos>): Campos => ({
  ...base,
  ...sinVacios(nuevo),
  ...sinVacios(base),
});

export function inicialDesdeBusqueda(q: string | undefined): { data: DocumentoLeido; telefono: string } {
  const {
    tipo_documento = 'DNI',
    dni_nie = '',
    nombre_completo = '',
    telefono = '',
  } = prefillDesdeBusqueda(q);
  return {
    data: { tipo: tipo_documento, numero: dni_nie, nombre: nombre_completo, apellido1: '' },
    telefono,
  };
}
