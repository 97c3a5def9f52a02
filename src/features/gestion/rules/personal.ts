import type { Employee } from '../services/personal';

/** Whether the name or the DNI holds the text, blanks included, in any letter case. */
export const coincide = ({ full_name, dni }: Pick<Employee, 'full_name' | 'dni'>, busqueda: string) =>
  [full_name, dni].some((campo) => campo?.toLowerCase().includes(busqueda.toLowerCase()));

/** "AV" for Andrés Vega Ríos. */
export const inicialesDe = (nombre: string | null) =>
  (nombre ?? '')
    .split(' ', 2)
    .map((palabra) => palabra.charAt(0))
    .join('')
    .toUpperCase() || '??';
