import { enTabla } from '@/shared/format/tabla';
import { dateDe } from '@/shared/format/calendario';
import { cifraEs } from '@/shared/format/numero';
import { capitalizeFirst } from '@/shared/format/texto';
import { parsePgTimestamp } from '@/shared/format/timestamp';

type Cifra = number | string | null | undefined;
type Texto = string | null | undefined;

const SIN_DATO = '—';

const GLIFOS = {
  moto: 'two-wheeler',
  furgoneta: 'airport-shuttle',
  camion: 'local-shipping',
  autobus: 'directions-bus',
  remolque: 'rv-hookup',
} as const;

/** A glyph of Material Icons: `Icono` draws it as `material:${glyph}`. */
export const materialIconForVehiculo = (icono: Texto) => enTabla(GLIFOS, icono) ?? 'directions-car';

/** 7/3/2026. A bare day is that day in every time zone; a text that is no date stays as it is. */
export function formatFechaCorta(fecha: Texto) {
  if (!fecha) return SIN_DATO;
  const dia = /^\d{4}-\d\d-\d\d[T ]/.test(fecha) ? parsePgTimestamp(fecha) : dateDe(fecha);
  return dia ? `${dia.getDate()}/${dia.getMonth() + 1}/${dia.getFullYear()}` : fecha;
}

export function formatKm(km: Cifra) {
  if (km === null || km === undefined) return SIN_DATO;
  return `${typeof km === 'number' ? cifraEs(km) : km} km`;
}

/** Two parts for `unir`. Litres are shown as they came. */
export const kmSiHay = (km: NonNullable<Cifra> | null) => km !== null && formatKm(km);
export const litrosSiHay = (litros: NonNullable<Cifra> | null) => litros !== null && `${litros} L`;

export const consumoMedioTexto = (litros: number | null | undefined) =>
  typeof litros === 'number' ? `${cifraEs(litros, 1)} L/100 km` : SIN_DATO;

/** Make and model, without saying the make twice. */
export function vehiculoNombre(marca: Texto, modelo: Texto) {
  const [a, b] = [marca?.trim() ?? '', modelo?.trim() ?? ''];
  if (b.toLowerCase().includes(a.toLowerCase())) return b || 'Vehículo';
  return a.toLowerCase().includes(b.toLowerCase()) ? a : `${a} ${b}`;
}

function tipoLegible(tipo: Texto) {
  const palabras = (tipo ?? '').trim().replace(/[_-]+/g, ' ').toLowerCase();
  return capitalizeFirst(
    palabras
      .replace(/\bcamion\b/g, 'camión')
      .replace(/\bautobus\b/g, 'autobús')
      .replace(/\brigido\b/g, 'rígido'),
  );
}

/** "Camión C": the type with each licence class that the vehicle serves. */
export function etiquetasVehiculo(tipo: Texto, permisos: string[] = []) {
  const legible = tipoLegible(tipo);
  const clases = permisos.map((permiso) => permiso.trim()).filter(Boolean);
  if (clases.length === 0) return legible ? [legible] : [];
  return clases.map((clase) => (legible ? `${legible} ${clase}` : clase));
}
