import type { Context } from '../../area';
import { type Answer, type Call, ok, type On, refuse } from '../../http';
import { diaDe, horaDe, masDias } from '../../madrid';
import type { DemoAlumno, Modelo } from './modelo';

const ALUMNO = '/mobile/profesor/alumno/:id';

/** An instructor's students, with their enrolments and past classes. */
export function asignados(on: On, { now }: Context, modelo: Modelo) {
  const hace = (dias: number) => masDias(diaDe(now()), -dias);
  const altaDe = (alumno: DemoAlumno) => alumno.matriculas[0]?.fechaAlta ?? null;
  const dadasA = (alumno: DemoAlumno) =>
    modelo.clases
      .filter((clase) => clase.alumnoId === alumno.personaId && clase.estado === 'finalizada')
      .sort((a, b) => +b.inicio - +a.inicio);
  const conAlumno = (handler: (alumno: DemoAlumno) => Answer) => (call: Call) => {
    const alumno = modelo.alumnos.find(({ personaId }) => personaId === Number(call.params.id));
    return alumno ? handler(alumno) : refuse(404, 'Alumno no encontrado');
  };

  const asignacion = (alumno: DemoAlumno) => ({
    asignacion_id: alumno.personaId + 8000,
    alumno_persona_id: alumno.personaId,
    nombre_completo: alumno.nombre,
    telefono: alumno.telefono,
    pct_preparacion: Math.min(95, dadasA(alumno).length * 4),
    clases_impartidas_historico: dadasA(alumno).length,
    prioridad: alumno.matriculas[0]?.permiso === 'A2' ? 2 : 1,
    activo: true,
    vigencia_desde: altaDe(alumno),
    fecha_alta: altaDe(alumno),
    fecha_baja: null,
    inscripcion_id: alumno.inscripcionId,
    ficha_anchor: alumno.matriculas[0] ? { tipo: 'matricula', id: alumno.matriculas[0].id } : null,
  });

  on('GET', '/mobile/profesor/alumnos', ({ session }) => {
    const profesor = modelo.profesores.find(({ identidadId }) => identidadId === session.identidadId);
    if (!profesor) return refuse(403, 'Solo para profesores');
    return ok({
      profesor: { persona_id: profesor.personaId },
      alumnos: modelo.alumnos.filter((uno) => uno.identidadId === profesor.identidadId).map(asignacion),
      aptos: [
        { alumno_persona_id: 521, nombre_completo: 'Irene Salas Mora', fecha: hace(9) },
        { alumno_persona_id: 522, nombre_completo: 'Álvaro Núñez Sierra', fecha: hace(37) },
      ],
      antiguos: [
        {
          alumno_persona_id: 523,
          nombre_completo: 'Rocío Lozano Vidal',
          motivo: 'otro_profesor',
          fecha: hace(20),
        },
        { alumno_persona_id: 524, nombre_completo: 'Javier Pastor Ríos', motivo: 'baja', fecha: hace(64) },
      ],
    });
  });

  on(
    'GET',
    `${ALUMNO}/matriculas`,
    conAlumno(({ matriculas }) =>
      ok({
        matriculas: matriculas.map(({ id, permiso, numero, saldo, fechaAlta }) => ({
          id_matricula: id,
          permiso_codigo: permiso,
          numero_matricula: numero,
          saldo_clases: saldo,
          fecha_alta: fechaAlta,
        })),
      }),
    ),
  );

  on(
    'GET',
    `${ALUMNO}/clases-historico`,
    conAlumno((alumno) => {
      const clases = dadasA(alumno).map((clase) => ({
        id: clase.id,
        fuente: 'nuevo',
        fecha: diaDe(clase.inicio),
        hora_inicio: horaDe(clase.inicio),
        hora_fin: horaDe(clase.fin),
        tipo_clase: clase.tipo,
        profesor_nombre: modelo.profesores.find((uno) => uno.identidadId === clase.identidadId)?.nombre,
        firma: clase.asistencia?.firma_file_id ?? null,
      }));
      return ok({ clases, fecha_alta: altaDe(alumno), ultima_clase: clases[0]?.fecha ?? null });
    }),
  );
}
