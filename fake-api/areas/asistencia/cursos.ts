/*
 * Builds the demo courses around today's date and answers searches over them page by page. The
 * same `lista` goes to `rutasFichaCurso` and out to other areas, so all of them work on the same
 * course objects.
 */
import type { Area } from '../../area';
import { ok } from '../../http';
import { diaDe, masDias } from '../../madrid';
import { plano } from '../../plano';
import { rutasFichaCurso } from './fichaCurso';

const CAP = { id_tipo_curso: 1, tipo_curso_nombre: 'CAP', tipo_curso_color: '#2563eb' };
const ADR = { id_tipo_curso: 2, tipo_curso_nombre: 'ADR', tipo_curso_color: '#f97316' };
const PUNTOS = { id_tipo_curso: 3, tipo_curso_nombre: 'Recuperación de puntos', tipo_curso_color: '#0d9488' };

/** The days are counted from today. */
const DEMO = [
  [301, 'CAP Continua Mercancías', CAP, 'Impartiendose', -1, 3, 6, 14, 'Faro Centro'],
  [302, 'Recuperación parcial de puntos', PUNTOS, 'Impartiendose', 0, 1, 3, 12, 'Faro Centro'],
  [303, 'ADR Básico y Cisternas', ADR, 'Abierto', 13, 17, 7, 11, 'Faro Norte'],
  [304, 'CAP Inicial Viajeros', CAP, 'Completo', 20, 55, 20, 0, 'Faro Centro'],
  [305, 'Renovación ADR', ADR, 'Finalizado', -22, -20, 15, 3, 'Faro Norte'],
  [306, 'Recuperación total del permiso', PUNTOS, 'Cancelado', -8, -4, 0, 15, null],
] as const;

/** The centre's training courses. */
export const cursos = ((on, { now }) => {
  // Read once at set-up, so the dates stay put while the program runs. With today at 2026-03-10,
  // course 301 runs from 2026-03-09 to 2026-03-13.
  const hoy = diaDe(now());
  const lista = DEMO.map(([id, nombre, tipo, estado, desde, hasta, inscritos, plazas, centro]) => ({
    id_curso: id as number,
    nombre_curso: nombre as string,
    ...tipo,
    estado: estado as string,
    fecha_inicio: masDias(hoy, desde),
    fecha_fin: masDias(hoy, hasta),
    total_inscritos: inscritos as number,
    plazas_disponibles: plazas as number,
    centro_nombre: centro as string | null,
  }));

  on('GET', '/mobile/formacion/cursos', ({ query: { query = '', tipo, estado, page = 1, limit = 50 } }) => {
    // Name and search text both pass through `plano` so that they compare alike. An empty search
    // or filter keeps every course.
    const hallados = lista.filter(
      (curso) =>
        plano(curso.nombre_curso).includes(plano(query.trim())) &&
        (!tipo || curso.id_tipo_curso === Number(tipo)) &&
        (!estado || curso.estado === estado),
    );
    // Pages count from 1: page 2 with a limit of 50 takes entries 50 to 99. `total` counts all
    // matches, not just this page.
    return ok({ data: hallados.slice((+page - 1) * +limit, +page * +limit), total: hallados.length });
  });

  return { lista, informes: rutasFichaCurso(on, lista) };
}) satisfies Area;
