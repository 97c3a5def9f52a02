/*
 * Collects the signatures of one session on a single phone. The instructor's pad is the resting
 * state; in course A, choosing a student in the list swaps it for that student's pad.
 * useFirmasSesion holds who is chosen, what is being sent and who has signed, and the list and the
 * pad both work on that state. Once the instructor's signature is known, a notice takes the place
 * of their pad.
 */
import { useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

import { esCursoA } from '@/features/agenda';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { ALaVista } from '@/shared/ui/screen/Desplazable';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { AlumnosSesion } from '../components/firma/AlumnosSesion';
import { CursoCard, type CursoFirmado } from '../components/firma/CursoCard';
import { NoValida } from '../components/firma/NoValida';
import { ZonaFirma } from '../components/firma/ZonaFirma';
import { useFirmasSesion } from '../hooks/useFirmasSesion';
import { useSalir } from '../hooks/useSalir';
import { useSesionAlumnos } from '../queries';

interface SesionFirmaScreenProps<Id = number | null> {
  idSesion: Id;
  curso: CursoFirmado;
  /** The instructor had signed when the screen was opened. */
  firmada: boolean;
}

/** The instructor certifies that a session was taught; in course A each student signs too, on the same phone. */
export function SesionFirmaScreen({ idSesion, ...props }: SesionFirmaScreenProps) {
  const { salir } = useSalir();
  if (idSesion === null) return <NoValida title="Sesión no válida" onVolver={salir} />;
  // A new session id starts over, with no chosen student or signatures from the one before.
  return <SesionFirma key={idSesion} idSesion={idSesion} {...props} />;
}

function SesionFirma({ idSesion, curso, firmada }: SesionFirmaScreenProps<number>) {
  const scroll = useRef<ScrollView>(null);
  const { saliendo, salir } = useSalir();
  const cursoA = esCursoA(curso);
  const lista = useSesionAlumnos(idSesion, cursoA);
  const firmas = useFirmasSesion({ idSesion, cursoNombre: curso.cursoNombre }, salir);
  const { elegido, enviando } = firmas;
  // Any of three sources is enough: known at opening, signed just now on this screen, or reported
  // by the platform with the student list.
  const profesorFirmo = firmada || firmas.profesorFirmo || lista.data?.sesion.firmada_profesor;
  // No stroke passes from one signer to the next.
  const turno = `${elegido?.id_inscripcion} ${firmas.ronda}`;
  // A student's pad comes up below the list, and the list is wanted again afterwards.
  useEffect(() => {
    if (!elegido) scroll.current?.scrollTo({ y: 0 });
  }, [elegido]);

  // Built once and placed in one of two spots below. Outside course A the signer has no label, as
  // only the instructor signs there.
  const zona = (
    <ZonaFirma
      key={turno}
      firmante={elegido ? elegido.nombre : cursoA ? 'Profesor' : null}
      esAlumno={elegido !== null}
      enviando={enviando}
      disabled={saliendo}
      onSignature={firmas.onSignature}
    />
  );

  // A chosen student comes before the instructor's notice, so students can still sign after the
  // instructor has.
  return (
    <>
      <Pantalla scrollRef={scroll}>
        <CursoCard curso={curso} />
        {cursoA ? (
          <AlumnosSesion
            lista={lista}
            firmados={firmas.firmados}
            elegido={elegido}
            disabled={enviando}
            onElegir={firmas.elegir}
          />
        ) : null}
        {elegido ? (
          <ALaVista key={turno}>{zona}</ALaVista>
        ) : profesorFirmo ? (
          <LineaAviso tone="success">Sesión firmada por el profesor</LineaAviso>
        ) : (
          zona
        )}
      </Pantalla>
      <SegundoToque key={turno} />
    </>
  );
}
