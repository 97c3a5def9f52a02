import { useRouter } from 'expo-router';
import { useState } from 'react';

import { hasFirma, parseAsistencia, useMiAgenda } from '@/features/agenda';
import { addDays, startOfDay } from '@/shared/format/dias';
import { Text } from '@/shared/ui/basics/Text';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { SignaturePad } from '@/shared/ui/signature/SignaturePad';

import { AsistenciaFirmada } from '../components/firma/AsistenciaFirmada';
import { Enviando } from '../components/firma/Enviando';
import { LineaSalida } from '../components/firma/LineaSalida';
import { NoValida } from '../components/firma/NoValida';
import { useRegistrarAsistencia } from '../hooks/useRegistrarAsistencia';
import { useVolverAAgenda } from '../hooks/useSalir';

interface AsistenciaScreenProps<Id = number | null> {
  claseId: Id;
  alumnoNombre?: string;
}

/** The student signs that they attended; once they have, it shows that record and what the closing still lacks. */
export function AsistenciaScreen({ claseId, alumnoNombre }: AsistenciaScreenProps) {
  const volver = useVolverAAgenda();
  if (claseId === null) return <NoValida title="Clase no válida" onVolver={volver} />;
  return <Asistencia key={claseId} claseId={claseId} alumnoNombre={alumnoNombre} />;
}

function ventana() {
  const hoy = startOfDay(new Date());
  return { desde: addDays(hoy, -28), hasta: addDays(hoy, 2) };
}

function Asistencia({ claseId, alumnoNombre = '' }: AsistenciaScreenProps<number>) {
  const router = useRouter();
  const volver = useVolverAAgenda();
  const [rango] = useState(ventana);
  // Signing needs nothing of the agenda: without it the pad shows all the same.
  const clase = useMiAgenda(rango).data?.clases.find(({ id }) => id === claseId);
  const asistencia = parseAsistencia(clase?.notas);
  const titulo = `Firma de ${alumnoNombre || 'el alumno'}`;

  const firmaProfesor = {
    pathname: '/(app)/(profesor)/cierre/firma-profesor',
    params: { claseId: String(claseId), alumnoNombre, tieneVehiculo: clase?.vehiculo_id ? '1' : '0' },
  } as const;
  const km = { pathname: '/(app)/(profesor)/cierre/km', params: { claseId: String(claseId) } } as const;
  const { fase, enviarFirma } = useRegistrarAsistencia(
    claseId,
    alumnoNombre || clase?.alumnos[0]?.nombre_completo || null,
    { volver, firmarProfesor: () => router.replace(firmaProfesor) },
  );

  if (clase && asistencia && hasFirma(asistencia)) {
    const falta = clase.cierre_paso_pendiente === 'km' ? 'km' : 'firma_profesor';
    return (
      <>
        <AsistenciaFirmada
          titulo={titulo}
          asistencia={asistencia}
          falta={clase.cierre_incompleto ? falta : null}
          onContinuar={() => router.navigate(falta === 'km' ? km : firmaProfesor)}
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
