/*
 * Shows the onboarding wizard and sends its answers to be saved. The wizard hands them over
 * through onDone; on success the student goes to STUDENT_HOME, on failure a message appears and
 * the wizard keeps its state. What happens after the save depends on whether this screen is still
 * in front by then.
 */
import { useNavigation, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { type RespuestasOnboarding, useOnboarding, useSaveOnboarding } from '@/features/aula/base';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { STUDENT_HOME } from '@/shared/navigation/routes';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Cargando } from '@/shared/ui/states/Cargando';
import { tone } from '@/shared/ui/theme/tokens';

import { OnboardingWizard } from '../components/OnboardingWizard';

const FALLO = 'No se pudo guardar, reintenta.';

/** Asks the four questions and saves the answers. */
export function AlumnoOnboarding() {
  const router = useRouter();
  const navigation = useNavigation();
  const guardar = useSaveOnboarding();
  // Strictly false: while the onboarding data are not there yet, this is not taken for a first
  // day.
  const primerDia = useOnboarding().data?.completed === false;
  // Leaving is offered only when there is another route below and the student is not known to be
  // here for the first time.
  const sobreOtra = !primerDia && (navigation.getState()?.routes.length ?? 0) > 1;
  const estaDelante = useEstaDelante();

  function salir() {
    if (estaDelante()) router.back();
  }

  async function alTerminar(respuestas: RespuestasOnboarding) {
    if (guardar.isPending) return;
    try {
      await guardar.mutateAsync(respuestas);
    } catch {
      // The return ends the function, so a failed save never reaches the navigation below.
      return estaDelante() ? avisarDialogo('No se pudo guardar', FALLO) : showToast(FALLO, 'error');
    }
    if (estaDelante()) router.dismissTo(STUDENT_HOME);
  }

  return (
    <View style={styles.screen}>
      {/* It stays below the spinner, so that a failed save finds the answers as they were. */}
      <OnboardingWizard
        onDone={(respuestas) => void alTerminar(respuestas)}
        onSalir={sobreOtra ? salir : undefined}
      />
      {guardar.isPending ? (
        <View style={styles.cover}>
          <Cargando />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: tone.white },
});
