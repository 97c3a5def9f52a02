import { normalizarDni, type ResultadoIdentidadScan } from '@/features/identity-scan';

import type { ContactoNuevo } from '../services/contactos';
import type { DatosBusqueda } from './prefillDesdeBusqueda';
import { sinVacios } from './sinVacios';
import { tipoDocumento } from './tipoDocumento';

export type Servicio = 'autoescuela' | 'formacion' | 'gestoria';

export interface Eleccion {
  servicio: Servicio;
  idCentro: number;
}

export interface ValoresContacto {
  nombre_completo: string;
  tipo_documento: 'DNI' | 'NIE' | 'Pasaporte';
  dni_nie: string;
  telefono: string;
  email: string;
  vertical?: 'puntos' | 'cap';
  notas: string;
}

type Registrado = NonNullable<NonNullable<ResultadoIdentidadScan['vinculaciones']>['contacto']>;

export interface Borrador {
  valores: ValoresContacto;
  /** The contact that a chip has found, with that chip's number. */
  hallado: (Registrado & { numero: string }) | null;
}

export interface Lectura {
  /** Either may be empty. */
  nombre: string;
  documento: string;
  tipo?: string;
  /** The contact that carries this number already. */
  contacto?: Registrado | null;
}

export const borradorDesde = (busqueda: DatosBusqueda): Borrador => ({
  valores: {
    nombre_completo: '',
    tipo_documento: 'DNI',
    dni_nie: '',
    telefono: '',
    email: '',
    notas: '',
    ...busqueda,
  },
  hallado: null,
});

/** A reading replaces only what it brings, and takes away what another person's chip had brought. */
export function conLectura(
  { valores, hallado }: Borrador,
  { nombre, documento, tipo, contacto }: Lectura,
): Borrador {
  const numero = normalizarDni(documento);
  const ajeno = numero && hallado?.numero !== numero ? hallado : null;
  const propio = (campo: 'telefono' | 'email') => (valores[campo] === ajeno?.[campo] ? '' : valores[campo]);
  const leido = sinVacios({
    nombre_completo: contacto?.nombre_completo || nombre,
    dni_nie: numero,
    tipo_documento: numero ? tipoDocumento(numero, tipo) : undefined,
    telefono: contacto?.telefono ?? undefined,
    email: contacto?.email ?? undefined,
  } as const);
  return {
    valores: { ...valores, telefono: propio('telefono'), email: propio('email'), ...leido },
    hallado: contacto && numero ? { ...contacto, numero } : ajeno ? null : hallado,
  };
}

/** The contact that saving would update: the one a chip found, while the form holds that chip's number. */
export const destinoDe = ({ valores, hallado }: Borrador) =>
  hallado?.numero === normalizarDni(valores.dni_nie) ? hallado.id_contacto : null;

export function errorDeNombre(nombre: string) {
  const { length } = nombre.trim();
  if (length === 0) return 'Nombre es obligatorio';
  return length < 2 ? 'Minimo 2 caracteres' : null;
}

export function cuerpoDe(borrador: Borrador, { servicio, idCentro }: Eleccion): ContactoNuevo {
  const cuerpo = { ...borrador.valores, servicio, id_centro: idCentro };
  return destinoDe(borrador) ? { ...sinVacios(cuerpo), nombre_completo: cuerpo.nombre_completo } : cuerpo;
}
