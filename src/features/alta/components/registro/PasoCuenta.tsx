/*
 * Draws the sign-up screen, where one hook serves both routes, Google and e-mail, and a last
 * button is for people who already have an account. Either route ends in onCreada once the
 * registration has succeeded. The screen keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';

import { BotonGoogle, FormularioAcceso, Separador } from '@/features/acceso';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { space } from '@/shared/ui/theme/tokens';

import { useCrearCuenta } from '../../hooks/registro/useCrearCuenta';

export function PasoCuenta({ onCreada, onYaTengo }: { onCreada: () => void; onYaTengo: () => void }) {
  const { busy, google, conEmail } = useCrearCuenta(onCreada);
  // Each route blocks the other: ocupado disables the Google button and marks the form busy while
  // Google reports loading too, whereas busy alone stands for the registration call.
  const ocupado = busy || google.isLoading;
  return (
    <Pantalla contentStyle={styles.contenido}>
      <View style={styles.cabecera}>
        <Text variant="display" accessibilityRole="header">
          Crea tu cuenta
        </Text>
        <Text tone="muted">Regístrate para empezar tu formación.</Text>
      </View>
      <BotonGoogle
        ready={google.isReady}
        busy={busy}
        disabled={ocupado}
        onPress={() => void google.signInWithGoogle()}
      />
      <Separador />
      <FormularioAcceso cuentaNueva busy={ocupado} loading={busy} onEntrar={conEmail} />
      <Button variant="ghost" onPress={onYaTengo}>
        Ya tengo cuenta
      </Button>
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  contenido: { maxWidth: 448, paddingHorizontal: space.xl },
  cabecera: { gap: space.xs, marginBottom: space.s },
});
