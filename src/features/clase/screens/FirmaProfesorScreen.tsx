/*
 * Takes the instructor's signature and moves the closing on. A stored signature and an "already
 * signed" answer both go through seguir, which refreshes the agenda and then either opens the
 * odometer screen or ends the class and leaves. Other failures show a toast; only the one about
 * the student's missing signature also leaves the screen. Going without signing needs a
 * confirmation first.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { invalidarAgenda } from '@/features/agenda';
import { finalizarCaptura } from '@/features/recorrido';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { SignaturePad } from '@/shared/ui/signature/SignaturePad';

import { Enviando } from '../components/firma/Enviando';
import { useSalir } from '../hooks/useSalir';
import { dicho } from '../rules/fallos';
import { firmarComoProfesor } from '../services/firmas/asistencia';

interface FirmaProfesorScreenProps {
  claseId: number | null;
  alumnoNombre?: string;
  tieneVehiculo: boolean;
}

/** The instructor signs after the student. It is never queued: its answer decides what comes next. */
export function FirmaProfesorScreen({ claseId, alumnoNombre, tieneVehiculo }: FirmaProfesorScreenProps) {
  const router = useRouter();
  const estaDelante = useEstaDelante();
  const { saliendo, salir } = useSalir(claseId === null);
  const [enviando, setEnviando] = useState(false);
  // Stands after the hooks, which must run in the same order on every render.
  if (claseId === null) return null;

  const seguir = (paso: string | null) => {
    invalidarAgenda();
    // A step named by the platform outweighs tieneVehiculo: "km" opens the odometer screen,
    // another word ends the closing. Without a step, the vehicle decides.
    if (paso ? paso === 'km' : tieneVehiculo) {
      const params = { claseId: String(claseId) };
      // If the instructor has gone to another screen meanwhile, they are not pulled away from it.
      // The return below still applies, because the class is not finished until its km are in.
      if (estaDelante()) router.replace({ pathname: '/(app)/(profesor)/cierre/km', params });
      return;
    }
    void finalizarCaptura(claseId, true);
    showToast('Clase cerrada con las dos firmas.', 'success', 'Cierre completo');
    salir();
  };

  const tratarFallo = (error: unknown) => {
    const codigo = dicho(error, 'error');
    // This failure brings no next step, so null lets tieneVehiculo decide.
    if (codigo === 'YA_FIRMADO') return seguir(null);
    if (codigo === 'FALTA_FIRMA_ALUMNO') {
      showToast('Primero debe firmar el alumno.', 'warning', 'Falta la firma del alumno');
      return salir();
    }
    const texto = dicho(error, 'message', 'error');
    showToast(texto ?? 'No se pudo guardar la firma. La clase queda pendiente de cierre.', 'error', 'Error');
  };

  const enviarFirma = async (firma: string) => {
    setEnviando(true);
    // Both handlers sit in one then, so tratarFallo hears only of a failed signature, not of an
    // error thrown inside seguir.
    await firmarComoProfesor(claseId, firma).then(
      ({ siguiente_paso }) => seguir(siguiente_paso),
      tratarFallo,
    );
    // tratarFallo has absorbed the rejection by now, so the pad is freed after a failure too and
    // the instructor can sign again.
    setEnviando(false);
  };

  const avisarSalida = async () => {
    const sale = await confirmar({
      title: 'Cierre incompleto',
      text: 'La firma del profesor es obligatoria. Si sales ahora, la clase quedará marcada como «cierre incompleto» y tendrás que retomarla desde la agenda.',
      no: 'Seguir firmando',
      yes: 'Salir igualmente',
      danger: true,
    });
    if (sale) salir();
  };

  return (
    <>
      <Pantalla>
        <Text variant="title" accessibilityRole="header">
          Firma del profesor
        </Text>
        <Text tone="muted">
          {alumnoNombre ? `El alumno (${alumnoNombre}) ya ha firmado. ` : 'El alumno ya ha firmado. '}
          Ahora firma tú para cerrar la clase.
        </Text>
        <SignaturePad onSignature={enviarFirma} disabled={enviando || saliendo} />
        {enviando ? (
          <Enviando>Guardando firma…</Enviando>
        ) : (
          <Button variant="ghost" onPress={avisarSalida}>
            No puedo firmar ahora
          </Button>
        )}
      </Pantalla>
      <SegundoToque />
    </>
  );
}
