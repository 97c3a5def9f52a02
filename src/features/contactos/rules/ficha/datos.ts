import { dateDe, fechaNumerica } from '@/shared/format/calendario';
import { enTabla } from '@/shared/format/tabla';

type Texto = string | null | undefined;

const COLOR_ESTADO = {
  'Alumno Activo': '#16a34a',
  Preinscrito: '#d97706',
  Descartado: '#dc2626',
  Lead: '#2563eb',
};

export const colorEstado = (estado: string) => enTabla(COLOR_ESTADO, estado) ?? '#64748b';

export const textoSexo = (sexo: Texto) => enTabla({ M: 'Masculino', F: 'Femenino' }, sexo);

/** The day of a date that may carry a time; a text that is no date stays as it is. */
export function formatFecha(fecha: string): string {
  const [dia = ''] = fecha.split('T');
  return dateDe(dia) ? fechaNumerica(dia) : fecha;
}

/** The link that dials a number; null for anything else that was typed into the field. */
export function urlTelefono(telefono: Texto): string | null {
  const numero = (telefono ?? '').replace(/[\s\-.()/]/g, '');
  return /^\+?\d{3,15}$/.test(numero) ? `tel:${numero}` : null;
}
