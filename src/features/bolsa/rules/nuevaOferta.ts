import type { IdBolsa } from '../services/campos';
import type { EstadoBolsa } from '../services/estado';
import type { DatosNuevaOferta, Sombrero } from '../services/ofertas';
import { conId, permisosIndependiente } from './catalogo';
import { nombreCortoRango, rangoPorPlazo, superaTecho } from './rangos';

const PLAZO_ADSCRITO_DEFAULT = 30;

/** What the instructor has chosen in the form. */
export interface Borrador {
  sombrero: Sombrero;
  /** Remembered while the hat is the other one. */
  adscritaId: IdBolsa | null;
  permisoId: IdBolsa | null;
  /** Slugs, in the order in which they were chosen. */
  zonas: string[];
  /** As typed. */
  precio: string;
  dias: number;
  plazas: number;
  activar: boolean;
}

export const BORRADOR_INICIAL: Borrador = {
  sombrero: 'independiente',
  adscritaId: null,
  permisoId: null,
  zonas: [],
  precio: '',
  dias: 10,
  plazas: 3,
  activar: true,
};

export const limpiarPrecio = (tecleado: string) => tecleado.replace(/[^\d,.]/g, '').slice(0, 6);

/** Euros, rounded to cents; null for what is no price. */
function leerPrecio(texto: string) {
  const euros = Math.round(Number(texto.replace(',', '.')) * 100) / 100;
  return euros > 0 ? euros : null;
}

/** What follows from the choices. A school or a licence that is not on offer gives way to the first that is. */
export function resolverOferta(borrador: Borrador, estado: EstadoBolsa) {
  const { franquicia_propia: propia, franquicias_adscritas: adscritas } = estado;
  const independiente = borrador.sombrero === 'independiente';
  const adscrita = independiente ? null : (conId(adscritas, borrador.adscritaId) ?? adscritas[0] ?? null);
  const permisos = independiente ? permisosIndependiente(estado) : (adscrita?.permisos ?? []);
  const plazo = independiente ? borrador.dias : (adscrita?.plazo_adscrito_dias ?? PLAZO_ADSCRITO_DEFAULT);
  const rango = rangoPorPlazo(plazo);
  return {
    independiente,
    adscrita,
    autoescuela: independiente ? propia : adscrita,
    permisos,
    permiso: conId(permisos, borrador.permisoId) ?? permisos[0] ?? null,
    plazo,
    rango,
    sobreTecho: superaTecho(rango, estado.techo_rango),
    sinNumeracion: independiente && propia?.numeracion_ok === false,
  };
}

/** The school and the licence that are shown become chosen ones: a status in another order must not swap them. */
export function conCambios(borrador: Borrador, estado: EstadoBolsa, cambios: Partial<Borrador>): Borrador {
  const nuevo = { ...borrador, ...cambios };
  const { adscrita, permiso } = resolverOferta(nuevo, estado);
  return { ...nuevo, adscritaId: adscrita?.id ?? nuevo.adscritaId, permisoId: permiso?.id ?? null };
}

const escuelasDe = ({ franquicia_propia: propia, franquicias_adscritas: adscritas }: EstadoBolsa) =>
  [propia?.id, ...adscritas.map(({ id }) => id).sort()].join();

/** The schools decide the hat: independent for whoever has one of their own. A status that only counts more candidates does not. */
export const conEstado = (borrador: Borrador, estado: EstadoBolsa, anterior?: EstadoBolsa) =>
  conCambios(
    borrador,
    estado,
    anterior && escuelasDe(anterior) === escuelasDe(estado)
      ? {}
      : { sombrero: estado.franquicia_propia ? 'independiente' : 'adscrito' },
  );

/** The first thing that keeps the offer from being published. */
export function faltaEnOferta(borrador: Borrador, estado: EstadoBolsa) {
  const { independiente, permiso, rango, sobreTecho, sinNumeracion } = resolverOferta(borrador, estado);
  if (sinNumeracion) return 'Falta la numeración DGT de tu autoescuela';
  if (!permiso) return 'Falta un permiso publicable';
  if (borrador.zonas.length === 0) return 'Falta la zona de recogida';
  if (independiente && leerPrecio(borrador.precio) === null) return 'Falta el precio por clase';
  return sobreTecho ? `Tu techo no permite todavía ofertas ${nombreCortoRango(rango)}` : null;
}

/** What is sent; null while the offer cannot be published. */
export function datosNuevaOferta(borrador: Borrador, estado: EstadoBolsa): DatosNuevaOferta | null {
  const { independiente, autoescuela, permiso, plazo } = resolverOferta(borrador, estado);
  if (faltaEnOferta(borrador, estado) || !autoescuela || !permiso) return null;
  const datos = {
    sombrero: borrador.sombrero,
    prestadora_franquicia_id: autoescuela.id,
    permiso_id: permiso.id,
    zonas: borrador.zonas,
    plazo_dias: plazo,
    plazas_total: borrador.plazas,
    activar: borrador.activar,
  };
  if (!independiente) return datos;
  const precio = leerPrecio(borrador.precio);
  return precio === null ? null : { ...datos, precio_clase: precio };
}
