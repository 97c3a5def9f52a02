/*
 * Tells a signed-in person that the running edition does not suit them, and offers to install the
 * suggested one or to sign out. The texts and the suggestion come from `getWrongAppCopy`, fed with
 * the person's profiles. If the active identity does fit this edition, the screen redirects to the
 * root instead.
 */
import { Redirect, Stack } from 'expo-router';
import { Pressable, StyleSheet } from 'react-native';

import { brandMetaFor } from '@/shared/edition/brands';
import { filterIdentities } from '@/shared/edition/identities';
import { useBrand, useFlavor } from '@/shared/edition/running';
import { externalLinks } from '@/shared/native-safe/external-links';
import { useCerrarSesion } from '@/shared/navigation/useCerrarSesion';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { space, touchTarget } from '@/shared/ui/theme/tokens';

import { useMisIdentidades } from '../queries';
import { chooseStoreUrl, getWrongAppCopy } from '../rules/wrongApp';

/** Somebody signed in to an edition that is not made for any of their profiles. */
export function WrongAppScreen() {
  const cerrarSesion = useCerrarSesion();
  // The unfiltered list, because the advice concerns profiles that this edition does not offer.
  // Until it loads, null counts as having no profiles, so the texts first recommend the umbrella
  // edition and may change when the list arrives.
  const { data: identidades = null } = useMisIdentidades();
  // Without an active identity there is nothing to compare, and the message is shown.
  const activa = useAuthStore((state) => state.identidadActiva);
  const [brand, flavor] = [useBrand(), useFlavor()];
  const copy = getWrongAppCopy({ brand, flavor, identidades, brandMetaResolver: brandMetaFor });

  async function instalar() {
    const { suggestion } = copy;
    try {
      // Opens the `marketUrl` when the device can handle it, and otherwise the `storeUrl`. Both
      // calls are awaited inside the `try`, so a failure of either one ends in the dialog below.
      await externalLinks.open(chooseStoreUrl(await externalLinks.canOpen(suggestion.marketUrl), suggestion));
    } catch {
      // Names the edition, so that the person can still find it by hand.
      const text = `No se pudo abrir la tienda. Busca "${suggestion.displayName}" en Google Play.`;
      await avisarDialogo('Error', text);
    }
  }

  // Only a link led here, into an area of another edition: this one does fit.
  if (activa && filterIdentities([activa], flavor, brand).length > 0) return <Redirect href="/" />;
  return (
    <Pantalla headerless contentStyle={styles.page}>
      <Stack.Screen options={{ title: 'App incorrecta', headerShown: false }} />
      <Text style={styles.phone} aria-hidden>
        📱
      </Text>
      <Text variant="title" role="heading" style={styles.centred}>
        {copy.title}
      </Text>
      <Text tone="muted" style={styles.centred}>
        {copy.bodyIntro}
      </Text>
      <Text strong style={styles.centred}>
        {copy.bodyRecommendation}
      </Text>
      <Button
        size="lg"
        fullWidth
        accessibilityLabel={copy.ctaPrimaryLabel}
        onPress={() => void instalar()}
        style={styles.primary}
      >
        {copy.ctaPrimaryLabel}
      </Button>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={copy.ctaSecondaryLabel}
        onPress={cerrarSesion}
        style={styles.secondary}
      >
        <Text tone="muted">{copy.ctaSecondaryLabel}</Text>
      </Pressable>
    </Pantalla>
  );
}

/**
 * The secondary action is a bare line of text, so `minHeight` gives it a full touch target.
 */
const styles = StyleSheet.create({
  page: { maxWidth: 420, alignItems: 'center', justifyContent: 'center', padding: space.xl },
  phone: { fontSize: 56, lineHeight: 72 },
  centred: { textAlign: 'center' },
  primary: { marginTop: space.l },
  secondary: { justifyContent: 'center', minHeight: touchTarget, paddingHorizontal: space.l },
});
