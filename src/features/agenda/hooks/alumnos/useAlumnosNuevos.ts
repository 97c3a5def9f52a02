import { useEffect } from 'react';

import type { AlumnosAsignados } from '../../services/alumnos';
import { useAlumnosAsignados } from './useAlumnosAsignados';
import { useAlumnosVistosStore } from './useAlumnosVistosStore';

function marcar(asignados: AlumnosAsignados | undefined) {
  if (!asignados?.profesor) return;
  const ids = asignados.alumnos.map((alumno) => alumno.asignacion_id);
  useAlumnosVistosStore.getState().marcarVistos(asignados.profesor.persona_id, ids);
}

/** The assignments that the instructor has not seen on this phone. */
export function useAlumnosNuevos() {
  const { data } = useAlumnosAsignados();
  const profesorId = data?.profesor?.persona_id;
  const vistos = useAlumnosVistosStore((state) =>
    profesorId === undefined ? undefined : state.porProfesor[profesorId],
  );

  // On a new phone, the students that the instructor has had all along are not news.
  useEffect(() => {
    if (!vistos) marcar(data);
  }, [vistos, data]);

  return {
    nuevos: vistos && data ? data.alumnos.filter((alumno) => !vistos.includes(alumno.asignacion_id)) : [],
    marcarTodosVistos: () => marcar(data),
  };
}
