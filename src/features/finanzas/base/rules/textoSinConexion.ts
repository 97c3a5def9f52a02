import { padded, sameYMD } from '@/shared/format/calendario';
import { horaLocal } from '@/shared/format/horas';

/** How old the figures on screen are, on the device's clock. */
export function textoSinConexion(cargadoEn: number | undefined, ahora: number): string {
  if (!cargadoEn) return 'Sin conexión';
  const carga = new Date(cargadoEn);
  const dia = sameYMD(carga, new Date(ahora))
    ? 'las'
    : `${padded(carga.getDate())}/${padded(carga.getMonth() + 1)}`;
  return `Datos de ${dia} ${horaLocal(carga)} · sin conexión`;
}
