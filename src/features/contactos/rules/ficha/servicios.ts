import { contar } from '@/shared/format/texto';

/** In the order of their badges. */
const SERVICIOS = {
  autoescuela: { etiqueta: 'Autoescuela', nombre: 'matrícula' },
  formacion: { etiqueta: 'Formación', nombre: 'curso' },
  gestoria: { etiqueta: 'Gestoría', nombre: 'trámite' },
  aula: { etiqueta: 'Aula', nombre: 'matrícula' },
};

type Servicio = keyof typeof SERVICIOS;

export interface ServicioDeFicha {
  servicio: Servicio;
  total: number;
  activos: number | null;
}

interface Fila {
  servicio: string | null;
  total: number | null;
  activos: number | null;
}

/** The services that get a badge: those that the app knows and of which the contact has something. */
export const serviciosParaFicha = (filas: Fila[]): ServicioDeFicha[] =>
  (Object.keys(SERVICIOS) as Servicio[]).flatMap((servicio) =>
    filas.flatMap(({ servicio: suyo, total, activos }) =>
      suyo === servicio && total !== null && total > 0 ? { servicio, total, activos } : [],
    ),
  );

export const etiquetaServicio = (servicio: Servicio) => SERVICIOS[servicio].etiqueta;

/** "1 trámite", "2 matrículas activas", "3 matrículas · 1 activa" */
export function textoServicio({ servicio, total, activos }: ServicioDeFicha): string {
  const { nombre } = SERVICIOS[servicio];
  const activo = nombre.endsWith('a') ? 'activa' : 'activo';
  const todos = contar(total, nombre);
  if (activos === null) return todos;
  if (activos === total) return `${todos} ${activo}${total === 1 ? '' : 's'}`;
  return `${todos} · ${contar(activos, activo)}`;
}
