/*
 * Turns the details of a procedure into the lines shown for it: party, address, phone, vehicle,
 * gaps and draft errors. Missing pieces are left out together with their separators, and the party
 * functions give null when nothing remains.
 */
import { cifraEs } from '@/shared/format/numero';
import { enTabla } from '@/shared/format/tabla';
import { juntar, unir } from '@/shared/format/texto';

import type { DetalleTramite, ParteDetalle } from '../../services/tramites';
import type { Rol } from '../../types';

/**
 * Everything is optional, so a party that was not found can be handled as an empty one.
 */
type Parte = Partial<ParteDetalle>;

/** Whoever is not the buyer is the seller; of two in one role, the later. */
export const parteDeRol = (partes: Parte[], rol: Rol) =>
  partes.filter((parte) => (parte.rol === 'adquirente') === (rol === 'comprador')).at(-1);

export const nombreParte = (parte: Parte = {}) =>
  parte.razon_social || juntar(' ', parte.nombre, parte.apellido1, parte.apellido2) || null;

/** Calle Mayor, 12, 3º B · 28801 Alcalá de Henares (Madrid) */
export function domicilioParte(parte: Parte = {}) {
  const { calle, numero, piso, puerta, cp, municipio, provincia } = parte;
  const via = juntar(', ', calle, numero, juntar(' ', piso, puerta));
  // The province is shown in brackets only when it differs from the town.
  const lugar = juntar(' ', cp, municipio, provincia && provincia !== municipio && `(${provincia})`);
  return unir(via, lugar) || null;
}

/** 600 12 34 56 for a Spanish number; any other stays as it was written. */
export function telefonoLegible(telefono: string | null | undefined) {
  if (!telefono) return null;
  // The prefix 34 is optional and dropped only if nine digits follow: '+34 600123456' gives '600
  // 12 34 56'. The first element of the match is the whole text, hence slice(1).
  const grupos = /^(?:34)?(\d{3})(\d\d)(\d\d)(\d\d)$/.exec(telefono.replace(/\D/g, ''));
  return grupos ? grupos.slice(1).join(' ') : telefono;
}

/**
 * Kilometres are tested by type, so 0 is shown while null is not.
 */
export const lineaVehiculo = (tramite: Partial<DetalleTramite['tramite']>) =>
  unir(
    tramite.matricula,
    juntar(' ', tramite.marca_nombre, tramite.modelo_nombre),
    tramite.bastidor && `bastidor ${tramite.bastidor}`,
    typeof tramite.kilometros === 'number' && `${cifraEs(tramite.kilometros)} km`,
  );

/**
 * Only 'kilometros' needs its accent restored; other keys just swap underscores for blanks, as in
 * 'fecha de venta'.
 */
const nombreHueco = (clave: string) => (clave === 'kilometros' ? 'kilómetros' : clave.replace(/_/g, ' '));

export const textoHuecos = (huecos: string[]) =>
  huecos.length > 0 ? `Le falta: ${huecos.map(nombreHueco).join(', ')}` : null;

const ERRORES_BORRADOR = {
  faltan_datos_comprador: 'Faltan los datos del comprador.',
  faltan_datos_vendedor: 'Faltan los datos del vendedor.',
  faltan_datos_partes: 'Faltan datos del comprador o del vendedor.',
  tramite_no_encontrado: 'No se encuentra el trámite.',
  error_generacion: 'No se ha podido generar el documento.',
};

export const textoErrorBorrador = (codigo: string) =>
  enTabla(ERRORES_BORRADOR, codigo) ?? 'No se ha podido abrir el borrador. Inténtalo de nuevo.';
