import { Stack } from 'expo-router';
import { Pressable, StyleSheet } from 'react-native';

import { brandMetaFor } from '@/shared/edition/brands';
import { useBrand, useFlavor } from '@/shared/edition/running';
import { externalLinks } from '@/shared/native-safe/external-links';
import { useCerrarSesion } from '@/shared/navigation/useCerrarSesion';
import { Button } from '@/shared/ui/Button';
import { avisarDialogo } from '@/shared/ui/dialogos';
import { Pantalla } from '@/shared/ui/Pantalla';
import { Text } from '@/shared/ui/Text';
import { space, touchTarget } from '@/shared/ui/tokens';

import { useMisIdentidades } from '../queries';
import { chooseStoreUrl, getWrongAppCopy } from '../rules/wrongApp';

/** Somebody signed in to an edition that is not made for any of their profiles. */
export function WrongAppScreen() {
  const cerrarSesion = useCerrarSesion();
  const { data: identidades = null } = useMisIdentidades();
  const copy = getWrongAppCopy({
    brand: useBrand(),
    flavor: useFlavor(),
    identidades,
    brandMetaResolver: brandMetaFor,
  });

  async function instalar() {
    const { suggestion } = copy;
    try {
      await externalLinks.open(chooseStoreUrl(await externalLinks.canOpen(suggestion.marketUrl), suggestion));
    } catch {
      const text = `No se pudo abrir la tienda. Busca "${suggestion.displayName}" en Google Play.`;
      await avisarDialogo('Error', text);
    }
  }

  return (
    <Pantalla sinCabecera contentStyle={styles.page}>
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

const styles = StyleSheet.create({
  page: { maxWidth: 420, alignItems: 'center', justifyContent: 'center', padding: space.xl },
  phone: { fontSize: 56, lineHeight: 72 },
  centred: { textAlign: 'center' },
  primary: { marginTop: space.l },
  secondary: { justifyContent: 'center', minHeight: touchTarget, paddingHorizontal: space.l },
});
