/*
 * Serves a filtered, paged list of enrolments and two counts, both behind `conModulo` for
 * 'formacion'. The list is built once from the demo rows, each joined to its course by id, and
 * neither route changes it. Course names are therefore those found at set-up, while the counts
 * read the state of the courses on each request.
 */
import type { Area } from '../../area';
import { ok } from '../../http';
import { plano } from '../../plano';
import { cursos } from '../asistencia/cursos';
import { conModulo } from './conModulo';

/** Name, DNI, phone, course, state, price and debt. */
const DEMO = [
  ['Raúl Benítez Mora', '47281935Q', '617 204 583', 303, 'Inscrito', 395, 0],
  ['Noelia Sáez Campos', '50392817P', '654 918 270', 303, 'Preinscrito', 395, 395],
  ['Mohamed Haddad Ruiz', '53810264T', '688 430 192', 304, 'Convocado', 1250, 450],
  ['María del Carmen Fernández de la Torre', '02918374L', null, 304, 'Inscrito', 1250, 0],
  ['Jorge Lozano Pinto', '46103928K', '629 775 014', 305, 'Apto', 249.5, 0],
  ['Beatriz Quintero Vila', '51927460S', '676 381 945', 306, 'Baja', null, null],
] as const;

/** Who is enrolled in the training courses. */
export const inscripciones: Area<void> = (on, context) => {
  const lista = DEMO.map(([nombre, dni, telefono, idCurso, estado, precio, deuda], i) => {
    // A course id that is not found leaves the names of course and centre undefined; the enrolment
    // stays in the list.
    const curso = context.of(cursos).lista.find(({ id_curso }) => id_curso === idCurso);
    return {
      id_inscripcion: 9101 + i,
      id_curso: idCurso,
      contacto_nombre: nombre,
      contacto_dni: dni,
      contacto_telefono: telefono,
      curso_nombre: curso?.nombre_curso,
      centro_nombre: curso?.centro_nombre,
      estado_inscripcion: estado,
      precio_total: precio,
      deuda,
    };
  });

  on(
    'GET',
    '/mobile/formacion/inscripciones',
    conModulo(
      context,
      'formacion',
      ({ query: { query = '', estado, curso, con_deuda, page = 1, limit = 50 } }) => {
        // The filters add up, and one that is absent lets each row pass. Both sides of the text
        // search go through `plano`, so they compare in the same form. A debt of 0 and an unknown
        // one (null) both fail `con_deuda`.
        const halladas = lista.filter(
          (una) =>
            plano(`${una.contacto_nombre} ${una.contacto_dni}`).includes(plano(query)) &&
            (!estado || una.estado_inscripcion === estado) &&
            (!curso || una.id_curso === Number(curso)) &&
            (!con_deuda || Boolean(una.deuda)),
        );
        // `total` counts the matches before the page is cut. With six matches, page 2 and limit 4
        // give slice(4, 8): the last two rows, and a total of 6.
        return ok({ data: halladas.slice((+page - 1) * +limit, +page * +limit), total: halladas.length });
      },
    ),
  );

  on(
    'GET',
    '/mobile/formacion/stats',
    conModulo(context, 'formacion', () => {
      const activos = context
        .of(cursos)
        .lista.filter(({ estado }) => !['Finalizado', 'Cancelado'].includes(estado));
      // An enrolment counts by the state of its course; its own `estado_inscripcion` plays no
      // part.
      const alumnos = lista.filter(({ id_curso }) => activos.some((curso) => curso.id_curso === id_curso));
      return ok({ alumnos_activos: alumnos.length, cursos_activos: activos.length });
    }),
  );
};
