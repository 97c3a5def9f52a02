import type { CamposTaller } from '../services/taller';

/** The first reason not to save a workshop visit; null when there is none. */
export function motivoNoGuardarTaller(campos: CamposTaller, hoy: string) {
  const fecha = campos.fecha.trim();
  if (!/^\d{4}-\d\d-\d\d$/.test(fecha)) return 'La fecha va como AAAA-MM-DD.';
  if (fecha > hoy) return 'La fecha no puede ser futura.';
  if (!campos.taller.trim() && !campos.descripcion.trim()) return 'Indica el taller o qué se ha hecho.';
  if (!/^\d*$/.test(campos.km.trim())) return 'Los kilómetros van sin puntos ni decimales.';
  if (!/^(\d+([.,]\d{1,2})?)?$/.test(campos.importe.trim())) return 'El importe no es válido.';
  return null;
}
