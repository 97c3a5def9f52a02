/*
 * Lets the student sign for a class, or shows the signed record when there is one. The outer
 * component turns away a missing id; the inner one looks the class up by id and reads its
 * attendance out of notas. Without a signature there, the pad is drawn and its picture goes to
 * enviarFirma, whose fase locks the pad meanwhile. With one, pasoPendiente tells which step of the
 * closing the continue button opens.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { hasFirma, parseAsistencia, pasoPendiente, useMiAgenda } from '@/features/agenda';
import { addDays, startOfDay } from '@/shared/format/dias';
import { Text } from '@/shared/ui/basics/Text';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { SignaturePad } from '@/shared/ui/signature/SignaturePad';

import { AsistenciaFirmada } from '../components/firma/AsistenciaFirmada';
import { Enviando } from '../components/firma/Enviando';
import { LineaSalida } from '../components/firma/LineaSalida';
import { NoValida } from '../components/firma/NoValida';
import { useClaseEnCache } from '../hooks/useClaseEnCache';
import { useRegistrarAsistencia } from '../hooks/useRegistrarAsistencia';
import { useVolverAAgenda } from '../hooks/useSalir';
import { rutaCierre, rutaFirmaProfesor } from '../rules/rutaCierre';

interface AsistenciaScreenProps<Id = number | null> {
  claseId: Id;
  alumnoNombre?: string;
}

/** The student signs that they attended; once they have, it shows that record and what the closing still lacks. */
export function AsistenciaScreen({ claseId, alumnoNombre }: AsistenciaScreenProps) {
  const volver = useVolverAAgenda();
  if (claseId === null) return <NoValida title="Clase no válida" onVolver={volver} />;
  // The key gives each class a fresh component, so neither a phase nor a half-drawn signature
  // carries over to another id.
  return <Asistencia key={claseId} claseId={claseId} alumnoNombre={alumnoNombre} />;
}

/**
 * From 28 days back to 2 days ahead, counted from the start of today.
 */
function ventana() {
  const hoy = startOfDay(new Date());
  return { desde: addDays(hoy, -28), hasta: addDays(hoy, 2) };
}

function Asistencia({ claseId, alumnoNombre = '' }: AsistenciaScreenProps<number>) {
  const router = useRouter();
  const volver = useVolverAAgenda();
  // Passed as an initialiser, ventana runs once: the range stays the same over later renders, even
  // past midnight.
  const [rango] = useState(ventana);
  // Signing needs nothing of the agenda: without it the pad shows all the same. But an older class, or without coverage
  // any class, may be known to the screen below alone.
  useMiAgenda(rango);
  const { clase } = useClaseEnCache(claseId);
  const asistencia = parseAsistencia(clase?.notas);
  const titulo = `Firma de ${alumnoNombre || 'el alumno'}`;

  // The hook gets both ways on: back to the agenda, or to the instructor's signature. The latter
  // replaces this screen, so that going back does not return to the student's pad.
  const { fase, enviarFirma } = useRegistrarAsistencia(
    claseId,
    alumnoNombre || clase?.alumnos[0]?.nombre_completo || null,
    { volver, firmarProfesor: () => router.replace(rutaFirmaProfesor(claseId, alumnoNombre, clase)) },
  );

  if (clase && asistencia && hasFirma(asistencia)) {
    // Empty when nothing is left to close, and then onContinuar does nothing.
    const falta = pasoPendiente(clase);
    return (
      <>
        <AsistenciaFirmada
          titulo={titulo}
          asistencia={asistencia}
          falta={falta}
          onContinuar={() => falta && router.navigate(rutaCierre(falta, clase))}
          onVolver={volver}
        />
        <SegundoToque />
      </>
    );
  }
  return (
    <Pantalla>
      <Text variant="title" accessibilityRole="header">
        {titulo}
      </Text>
      <Text tone="muted">
        Pasa el móvil al alumno y pídele que firme. Al pulsar “Firmar y Confirmar” la asistencia se guarda
        directamente.
      </Text>
      <SignaturePad onSignature={enviarFirma} disabled={fase !== 'libre'} />
      {fase === 'enviando' ? <Enviando>Guardando asistencia…</Enviando> : null}
      <LineaSalida claseId={claseId} />
    </Pantalla>
  );
}
