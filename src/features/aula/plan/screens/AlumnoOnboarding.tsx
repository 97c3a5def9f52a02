import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useSaveOnboarding } from '@/features/aula/base';
import { STUDENT_HOME } from '@/shared/navigation/routes';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';
import { Cargando } from '@/shared/ui/states/Cargando';
import { tone } from '@/shared/ui/theme/tokens';

import { OnboardingWizard } from '../components/OnboardingWizard';

/** Asks the four questions and saves the answers. */
export function AlumnoOnboarding() {
  const router = useRouter();
  const guardar = useSaveOnboarding();
  return (
    <View style={styles.screen}>
      {/* It stays below the spinner, so that a failed save finds the answers as they were. */}
      <OnboardingWizard
        onDone={(respuestas) => {
          if (guardar.isPending) return;
          guardar.mutate(respuestas, {
            onSuccess: () => router.dismissTo(STUDENT_HOME),
            onError: () => void avisarDialogo('No se pudo guardar', 'No se pudo guardar, reintenta.'),
          });
        }}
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
