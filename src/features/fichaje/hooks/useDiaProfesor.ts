import { useState } from 'react';

import { useDiaDelCurso } from '../queries';
import type { CursoDelDia } from '../rules/turnos';
import { colaProfesor } from '../jobs/colaProfesor';
import type { AlumnoDelDia, Fase } from '../types';
import { useJornadaProfesor } from './useJornadaProfesor';
import { useMarcas } from './useMarcas';

/** The chosen course as the instructor's clock sees it: its mode, and its students with their marks and faces. */
export function useDiaProfesor(fecha: string, curso: CursoDelDia | null, fase: Fase) {
  const cursoId = curso?.cursoId ?? null;
  const alElegir = useDiaDelCurso(cursoId, fecha, 'setup', fase === 'setup');
  const alFichar = useDiaDelCurso(cursoId, fecha, 'fichando', fase === 'fichando');
  const dia = fase === 'setup' ? alElegir : alFichar;
  // Coverage may end between the two phases. Without the marks of the first, an exit would go out as an entry.
  const ultimo = (alFichar.dataUpdatedAt >= alElegir.dataUpdatedAt ? alFichar : alElegir).data;

  const facial = dia.data?.modo === 'facial';
  const { roster, isLoading, error, reload, prep, getEmbedding } = useJornadaProfesor(cursoId, { facial });
  // What is clocked while the screen is open stays until it closes, whatever the platform lists.
  const [abiertaEn] = useState(() => Date.now());
  const marcasDe = useMarcas(colaProfesor, fecha, Math.min(abiertaEn, ultimo?.pedidoEn ?? 0));
  const dePlataforma = new Map(ultimo?.jornada.alumnos.map((uno) => [uno.inscripcionId, uno.fichajes]));

  // Here an enrolment is a person, whose consent is assumed until the platform says otherwise.
  const alumnos: AlumnoDelDia[] = curso
    ? roster.map(({ id_inscripcion: id, nombre_completo, foto_url }) => ({
        inscripcionId: id,
        personaId: id,
        nombre: nombre_completo,
        consentimiento: 'aceptado',
        fotoReferenciaUrl: foto_url ?? '',
        fichajes: marcasDe(id, dePlataforma.get(id)),
        cursoId: curso.cursoId,
        cursoNombre: curso.nombre,
      }))
    : [];

  return {
    facial,
    alumnos,
    prep,
    getEmbedding,
    cargando: isLoading,
    falloAlumnos: error !== null,
    falloDia: dia.isError,
    leyendoDia: dia.isFetching,
    reintentar() {
      if (dia.isError) void dia.refetch();
      if (error) void reload();
    },
  };
}

export type DiaProfesor = ReturnType<typeof useDiaProfesor>;
