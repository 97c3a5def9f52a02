/*
 * Chooses what the kiosk tablet shows: a call to pair again, a loading screen, a connection error,
 * a day without courses, or the clock itself. The day comes from `useDiaKiosko`, and the same
 * reload serves the buttons here and the sync of the queue. The order of the checks matters, as
 * each one relies on those above it having failed.
 */
import { useRouter } from 'expo-router';

import { clearKioskoToken, colaKiosko, useFichajeSync } from '@/features/fichaje';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useKeepAwake } from '@/shared/native-safe/keep-awake';
import { LOGIN } from '@/shared/navigation/routes';
import { useTeclaAtras } from '@/shared/navigation/useTeclaAtras';
import { Button } from '@/shared/ui/basics/Button';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { KovriColors } from '@/shared/ui/theme/KovriColors';

import { RelojKiosko } from '../components/RelojKiosko';
import { VistaEstado } from '../components/VistaEstado';
import { useDiaKiosko } from '../hooks/useDiaKiosko';
import { lineaDispositivo } from '../rules/textos';

/** The tablet at the door, on which the students of the day's courses clock in and out with nobody signed in. */
export function KioskoFichaje() {
  const router = useRouter();
  const estaDelante = useEstaDelante();
  const dia = useDiaKiosko();
  const { jornada, isLoading, error } = dia;
  const recargar = dia.reload;
  // The reload is handed over as `onFlushed`, so that the day is asked for again after queued
  // events have gone out.
  const { pendingCount } = useFichajeSync({ cola: colaKiosko, onFlushed: recargar });
  useKeepAwake();
  // Android's own way back: no student leaves the kiosk by it.
  useTeclaAtras(() => {});

  // Clears nothing here: the token and the queue stay as they are.
  const salir = () => router.replace(LOGIN);

  /** What is queued stays, and goes out with the next token. */
  async function desemparejar() {
    // The token goes even if the screen is left meanwhile; only the navigation depends on still
    // being in front.
    await clearKioskoToken();
    if (estaDelante()) router.replace('/(kiosko)/emparejar');
  }

  // Stands before the checks on `jornada`, so that a refused token takes the rows away even when a
  // day is loaded.
  if (error === 'auth')
    return (
      <VistaEstado
        icon="link"
        title="Dispositivo no emparejado"
        text="El código de este kiosko ya no es válido. Vuelve a emparejarlo con un QR nuevo."
        onSalir={salir}
      >
        <Button size="lg" onPress={() => void desemparejar()}>
          Emparejar de nuevo
        </Button>
      </VistaEstado>
    );
  // No day and no error also counts as loading: `useDiaKiosko` gives null for yesterday's day
  // although nothing has failed.
  if (!jornada && (isLoading || !error))
    return (
      <Pantalla headerless background={KovriColors.bgSoftBlue}>
        <Cargando text="Cargando jornada…" />
      </Pantalla>
    );
  // Here an error is certain and no load is running, so a retry makes sense.
  if (!jornada)
    return (
      <VistaEstado
        icon="wifi-off"
        title="Sin conexión"
        text="No se pudo cargar la jornada. Comprueba la red de la tablet."
        onSalir={salir}
      >
        <Button size="lg" onPress={recargar}>
          Reintentar
        </Button>
      </VistaEstado>
    );
  // An empty day is a valid answer, not an error.
  if (jornada.jornadas.length === 0)
    return (
      <VistaEstado
        icon="calendar"
        dispositivo={lineaDispositivo(jornada)}
        title="Sin fichaje hoy"
        text="No hay cursos con fichaje activo hoy en este centro."
        onSalir={salir}
      >
        <Button size="lg" disabled={isLoading} onPress={recargar}>
          {isLoading ? 'Cargando…' : 'Reintentar'}
        </Button>
      </VistaEstado>
    );
  return <RelojKiosko dia={dia} jornada={jornada} pendientes={pendingCount} onSalir={salir} />;
}
