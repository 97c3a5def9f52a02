/*
 * Shows the form in which a student completes their record, once the stored record has been read
 * or the read has failed. The answer and the session's name are merged into the form's initial
 * values, and a flag tells the form whether the record was really read. The back button and the
 * form's saved callback leave the screen in the same way.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useVolver } from '@/shared/navigation/useVolver';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Text } from '@/shared/ui/basics/Text';
import { Cargando } from '@/shared/ui/states/Cargando';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { space, tone } from '@/shared/ui/theme/tokens';

import { FormularioDatos } from '../components/FormularioDatos';
import { datosIniciales } from '../rules/datosPersonales';
import { getMiPerfil } from '../services/perfil';

/** The student completes their own record on the platform. */
export function CompletarDatos() {
  const volver = useVolver();
  const { top } = useSafeAreaInsets();
  // Selected one field at a time, so other changes in the session store do not render this screen
  // again.
  const name = useAuthStore((state) => state.user?.name);
  const email = useAuthStore((state) => state.user?.email);
  // Read once: a later answer would take the place of what has been typed. Nothing of it outlives the screen.
  const ficha = useQuery({
    queryKey: ['aula', 'mi-perfil'],
    queryFn: getMiPerfil,
    retry: false,
    refetchOnReconnect: false,
    refetchOnWindowFocus: false,
    staleTime: Infinity,
    gcTime: 0,
  });

  // Pending also ends with an error, and without retries that is after the first failure. The form
  // then opens with the account's name alone and `fichaLeida` false, which lets `perfilDe` leave
  // out an empty birth date instead of sending the null that removes a stored one.
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.header}>
        <BotonIcono icon="chevron-left" label="Volver" color={KovriColors.blue} onPress={volver} />
        <Text variant="headline" role="heading">
          Completar mis datos
        </Text>
      </View>
      {ficha.isPending ? (
        <Cargando color={KovriColors.blue} />
      ) : (
        <FormularioDatos
          email={email}
          inicial={datosIniciales(name, ficha.data?.persona)}
          fichaLeida={ficha.isSuccess}
          onGuardado={volver}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: tone.white },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: space.xs },
});
