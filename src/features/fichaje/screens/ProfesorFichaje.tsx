/*
 * Runs the clocking screen for one day at a time, switching between setup and clocking. The outer
 * component derives the date and the inner one holds the phase, course and modality, which it
 * hands to the hooks and to whichever of the two views is shown. The views change that state only
 * through callbacks. Clocking, the sending of queued events and the overlay live above both views,
 * so they outlast a change of phase.
 */
import { useState } from 'react';

import { isoDe } from '@/shared/format/calendario';
import { useAhora } from '@/shared/hooks/useAhora';
import { useKeepAwake } from '@/shared/native-safe/keep-awake';
import { useVolver } from '@/shared/navigation/useVolver';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';

import { FichajeOverlay } from '../components/FichajeOverlay';
import { Configuracion } from '../components/profesor/Configuracion';
import { Fichando } from '../components/profesor/Fichando';
import { useDiaProfesor } from '../hooks/useDiaProfesor';
import { useFichajeSync } from '../hooks/useFichajeSync';
import { useFicharProfesor } from '../hooks/useFicharProfesor';
import { useCursosDeHoy } from '../queries';
import type { CursoDelDia } from '../rules/turnos';
import { colaProfesor } from '../jobs/colaProfesor';
import type { Fase, Modalidad } from '../types';

/** The course-day clock on the instructor's phone. A course is chosen for one day. */
export function ProfesorFichaje() {
  useKeepAwake();
  // By the clock, as the screen may stay on all night.
  const fecha = isoDe(new Date(useAhora()));
  // The key mounts a new clock when the date changes, which drops the phase, course and modality
  // of the day before.
  return <RelojDelDia key={fecha} fecha={fecha} />;
}

function RelojDelDia({ fecha }: { fecha: string }) {
  const volver = useVolver();
  const cursos = useCursosDeHoy(fecha);
  const [fase, setFase] = useState<Fase>('setup');
  const [curso, setCurso] = useState<CursoDelDia | null>(null);
  const [modalidad, setModalidad] = useState<Modalidad | null>(null);
  // With a single course there is nothing to choose. Setting state while rendering makes React
  // render again at once, and the check on curso keeps that from looping.
  if (!curso && cursos.data?.length === 1) setCurso(cursos.data[0]!);

  const dia = useDiaProfesor(fecha, curso, fase);
  // Called here and not inside Fichando, so that its result is still there for the overlay after
  // going back to setup.
  const fichar = useFicharProfesor(dia.alumnos, modalidad);
  const { pendingCount } = useFichajeSync({ cola: colaProfesor });
  const comun = { dia, pendientes: pendingCount };

  // Clocking needs the phase, a course and a modality; while one is lacking, setup is shown. Going
  // back changes the phase alone, so both choices are kept.
  return (
    <>
      {fase === 'fichando' && curso && modalidad ? (
        <Fichando
          {...comun}
          curso={curso}
          modalidad={modalidad}
          fichar={fichar}
          onVolver={() => setFase('setup')}
        />
      ) : (
        <Configuracion
          {...comun}
          cursos={cursos}
          curso={curso}
          modalidad={modalidad}
          onCurso={setCurso}
          onModalidad={setModalidad}
          onEmpezar={() => setFase('fichando')}
          onCerrar={volver}
        />
      )}
      {/* Over the setup too: a refusal may come after the instructor has gone back. */}
      <FichajeOverlay data={fichar.resultado} />
      <SegundoToque key={fase} />
    </>
  );
}
