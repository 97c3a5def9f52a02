/*
 * Fills the screen with the outcome of reading a digital ID, in one of two forms chosen by a
 * single flag. Both forms mean that data was read; the flag only tells whether the signature was
 * checked, so the negative one warns in amber and asks for a look at the data instead of reporting
 * a failure. It has no button and no timer: the parent decides how long it stays.
 */
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';
import logoPolicia from '@assets/images/logo-policia-nacional.png';

/** Shown for a moment after a digital ID was read: whether its signature was proved. */
export function IdentidadVerificada({ verificado }: { verificado: boolean }) {
  // The polite live region lets Android's screen reader announce the outcome without cutting off
  // what it is saying.
  return (
    <View style={styles.pantalla} accessibilityLiveRegion="polite">
      <View style={styles.logo}>
        <Image source={logoPolicia} style={styles.imagen} resizeMode="contain" alt="Policía Nacional" />
      </View>
      <View style={styles.fila}>
        <Icono
          name={verificado ? 'check-circle' : 'alert-triangle'}
          size={28}
          color={verificado ? '#4ade80' : '#fbbf24'}
        />
        <Text variant="title" tone="white" style={styles.titulo}>
          {verificado ? 'Identidad verificada' : 'Datos leídos'}
        </Text>
      </View>
      <Text style={styles.detalle}>
        {verificado
          ? 'Firma del DNI digital comprobada con la Policía Nacional'
          : 'No se pudo comprobar la firma; revisa los datos'}
      </Text>
      <ActivityIndicator size="small" color="#fff" />
    </View>
  );
}

/**
 * The logo box takes its height from its width: at the full 420 it is 420 × 143 / 320, about 188
 * high.
 */
const styles = StyleSheet.create({
  pantalla: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.l,
    backgroundColor: '#0b2447',
  },
  logo: { width: '82%', maxWidth: 420, aspectRatio: 320 / 143, marginBottom: space.l },
  imagen: { width: '100%', height: '100%' },
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingHorizontal: space.l },
  titulo: { flexShrink: 1 },
  detalle: { paddingHorizontal: space.xl, color: '#cbd5e1', textAlign: 'center' },
});
