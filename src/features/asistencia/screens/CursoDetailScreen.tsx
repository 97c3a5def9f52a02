/*
 * Turns the route's text id into a course number and shows that course with its documents. The
 * outer component settles whether the id is usable, so the inner one and its queries run only with
 * a positive number.
 */
import { enteroDe } from '@/shared/navigation/enteroDe';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Carga } from '@/shared/ui/states/Carga';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { slate } from '@/shared/ui/theme/tokens';

import { DatosCurso } from '../components/curso/DatosCurso';
import { Documentacion } from '../components/curso/Documentacion';
import { EstadisticasCurso } from '../components/curso/EstadisticasCurso';
import { useCurso, useInforme } from '../queries';

/** A course with its figures and its inspection report. */
export function CursoDetailScreen({ id }: { id?: string }) {
  // An id that gives no number becomes 0, which falls through to the message below like any other
  // that is not positive.
  const cursoId = enteroDe(id) ?? 0;
  // The key makes React build the view anew for another course, so no state of the previous one
  // stays behind.
  if (cursoId > 0) return <FichaCurso key={cursoId} cursoId={cursoId} />;
  return (
    <Pantalla>
      <Mensaje icon="alert-circle" title="Curso no válido" />
    </Pantalla>
  );
}

function FichaCurso({ cursoId }: { cursoId: number }) {
  const query = useCurso(cursoId);
  const informe = useInforme(cursoId);
  // One pull covers both the course and the report, which are separate queries. A success in the
  // documents section fetches the course again too.
  const recarga = useRecarga(query, informe);
  return (
    <Pantalla background={slate[100]} refreshControl={<Recarga {...recarga} />}>
      <Carga query={query} error={{ title: 'No se pudo cargar el curso' }}>
        {(curso) => (
          <>
            <DatosCurso curso={curso} />
            {curso.estadisticas ? <EstadisticasCurso cifras={curso.estadisticas} /> : null}
            <Documentacion cursoId={cursoId} informe={informe} onSuccess={() => void query.refetch()} />
          </>
        )}
      </Carga>
    </Pantalla>
  );
}
