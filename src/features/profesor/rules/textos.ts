/** The words of the home, on the device's clock. `ahora` is in ms. */
import { colorIconoSesion, type SesionCurso } from '@/features/agenda';
import { DIAS } from '@/shared/format/calendario';
import { diferenciaEnDias } from '@/shared/format/dias';
import { capitalizeFirst, contar, juntar, unir } from '@/shared/format/texto';
import { parsePgTimestamp } from '@/shared/format/timestamp';

export { formatPgHora as formatHora } from '@/shared/format/timestamp';

/** Negative once it is past. What can't be read is infinitely far: it sorts last, and is never over. */
export function minutosHasta(instante: string, ahora: number) {
  const fecha = parsePgTimestamp(instante);
  return fecha ? Math.round((fecha.getTime() - ahora) / 60_000) : Infinity;
}

/** "Mañana", or "jueves 12". */
export function labelDiaFuturo(instante: string, ahora: number) {
  const fecha = parsePgTimestamp(instante);
  if (!fecha) return '';
  return diferenciaEnDias(new Date(ahora), fecha) <= 1
    ? 'Mañana'
    : `${DIAS[fecha.getDay()]} ${fecha.getDate()}`;
}

export function saludo(ahora: number) {
  const hora = new Date(ahora).getHours();
  return hora < 13 ? 'Buenos días' : hora < 21 ? 'Buenas tardes' : 'Buenas noches';
}

const primeraPalabra = (texto: string | null | undefined) => (texto ?? '').trim().split(/\s+/)[0]!;

export const primerNombre = (nombre: string | null | undefined, email: string | null | undefined) =>
  capitalizeFirst(primeraPalabra(nombre ?? email?.split('@')[0]).toLowerCase());

/** "Lucía, Hugo, Nora y 2 más" */
export function algunosNombres(alumnos: { nombre_completo: string | null }[]) {
  const nombres = alumnos.slice(0, 3).map((alumno) => primeraPalabra(alumno.nombre_completo));
  return nombres.filter(Boolean).join(', ') + (alumnos.length > 3 ? ` y ${alumnos.length - 3} más` : '');
}

/** What lies behind the icon of a session's course. Course A brings a tile of its own. */
export function tinteSesion(sesion: SesionCurso) {
  const color = colorIconoSesion(sesion);
  if (color.toLowerCase() === '#aeff00') return 'transparent';
  return /^#[0-9a-f]{6}$/i.test(color) ? `${color}26` : '#f1f5f9';
}

type Periodo = Record<'clases' | 'sesiones' | 'eventos', unknown[]>;

const cuentas = ({ clases, sesiones, eventos }: Periodo) => [
  clases.length > 0 && contar(clases.length, 'clase'),
  sesiones.length > 0 && contar(sesiones.length, 'sesión', 'sesiones'),
  eventos.length > 0 && contar(eventos.length, 'evento'),
];

/** "1 clase · 2 sesiones" */
export const textoResumen = (periodo: Periodo) => unir(...cuentas(periodo));

/** "de 0 clases y 2 sesiones" */
export const textoDeCuantas = (periodo: Periodo) =>
  juntar(' y ', `de ${contar(periodo.clases.length, 'clase')}`, ...cuentas(periodo).slice(1));
