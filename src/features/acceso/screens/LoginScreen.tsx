/*
 * Draws the sign-in screen of the running edition: its logo, the ways to sign in and a footer with
 * the version. `useAcceso` holds the state and the sign-in actions, and this component only wires
 * them to the controls. Brand and flavor are constants of the running app and decide the logo, the
 * footer's word and two extras: the sign-up button of the `aula` flavor and the hint about links
 * in the `tesk` umbrella edition.
 */
import { useRouter } from 'expo-router';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Flavor } from '@/shared/edition/editions';
import { BRAND, FLAVOR } from '@/shared/edition/running';
import { formatBundleTag } from '@/shared/edition/version';
import { appConfig } from '@/shared/native-safe/app-config';
import { runningBundle } from '@/shared/native-safe/updates';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { KeyboardSpace } from '@/shared/ui/screen/KeyboardSpace';
import { space, tone } from '@/shared/ui/theme/tokens';

import { BotonGoogle } from '../components/BotonGoogle';
import { FormularioAcceso } from '../components/FormularioAcceso';
import { Separador } from '../components/Separador';
import { useAcceso } from '../hooks/useAcceso';
import { logoEdicion } from '../rules/logoEdicion';

/**
 * Goes right before the version, hence the trailing spaces. With version 1.2.0 the `aula` footer
 * begins "Class v1.2.0", while the umbrella one begins "v1.2.0". The full `Record` makes the
 * compiler ask for a word when a flavor is added.
 */
const PALABRA: Record<Flavor, string> = {
  umbrella: '',
  aula: 'Class ',
  pro: 'Profesores ',
  finance: 'Finance ',
};

export function LoginScreen() {
  const router = useRouter();
  // The insets are added as padding inside the scrolled content, so the background still reaches
  // the screen edges while the content clears the system bars.
  const { top, bottom } = useSafeAreaInsets();
  // `busy` goes to all the sign-in controls and to the sign-up button, so that one attempt blocks
  // the others, whereas `googleBusy` and `isLoading` concern a single control each.
  // `textoBiometria` is both the label of the biometric button and the condition for drawing it.
  const acceso = useAcceso();
  // With `handled`, a tap on a button works while the keyboard is open, instead of only closing
  // it.
  return (
    <KeyboardSpace style={styles.screen}>
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom: bottom + space.l }]}
      >
        <View style={styles.main}>
          <View style={styles.banner}>
            <Image
              source={logoEdicion(BRAND, FLAVOR)}
              accessibilityLabel={appConfig.name}
              resizeMode="contain"
              style={styles.logo}
            />
          </View>

          <View style={styles.card}>
            <BotonGoogle
              ready={acceso.googleReady}
              busy={acceso.googleBusy}
              disabled={acceso.busy}
              onPress={() => void acceso.entrarConGoogle()}
            />
            <Separador />
            <FormularioAcceso busy={acceso.busy} loading={acceso.isLoading} onEntrar={acceso.entrar} />
            {acceso.textoBiometria ? (
              <Button
                variant="outline"
                size="lg"
                fullWidth
                disabled={acceso.busy}
                onPress={() => void acceso.entrarConBiometria()}
              >
                {acceso.textoBiometria}
              </Button>
            ) : null}
            {FLAVOR === 'aula' ? (
              <Button variant="ghost" disabled={acceso.busy} onPress={() => router.push('/(auth)/registro')}>
                Crear cuenta / Soy nuevo alumno
              </Button>
            ) : null}
            {BRAND === 'tesk' && FLAVOR === 'umbrella' ? (
              <Text variant="caption" tone="muted" style={styles.centred}>
                ¿Te han enviado un enlace para dar tus datos? No necesitas cuenta: abre ese enlace y se
                rellena solo.
              </Text>
            ) : null}
          </View>
        </View>

        <View style={styles.footer}>
          <Text variant="caption" tone="muted">
            by Kovri
          </Text>
          <Text variant="caption" tone="muted">
            {`${PALABRA[FLAVOR]}v${appConfig.version ?? ''} · ${formatBundleTag(runningBundle)}`}
          </Text>
        </View>
      </ScrollView>
    </KeyboardSpace>
  );
}

/**
 * `flexGrow` on both `content` and `main` centres the card on a tall screen and pushes the footer
 * to the bottom, yet lets the column scroll once it outgrows the screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: tone.white },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: space.xl },
  main: { flexGrow: 1, justifyContent: 'center', width: '100%', maxWidth: 400 },
  banner: { paddingVertical: space.xxl },
  logo: { width: '100%', height: 52 },
  card: { gap: space.l },
  centred: { textAlign: 'center' },
  footer: { alignItems: 'center', paddingTop: space.xxl, gap: space.xs },
});
