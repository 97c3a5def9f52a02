/*
 * Shows the destination company as a box to press, with its name and, if there is one, a line of
 * detail. The press only goes to the parent, which has to open the choice and pass the new company
 * back.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { detalleSociedad, Punto, type Sociedad } from '@/features/finanzas/base';
import { accentFor } from '@/shared/edition/colors';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

interface SociedadDestinoProps {
  /**
   * Null while no company is settled; the box then reads "Elige una sociedad".
   */
  sociedad: Sociedad | null;
  /** There is another one to choose. */
  hayMas: boolean;
  onPress: () => void;
}

/** The company in which the next invoice will be filed. */
export function SociedadDestino({ sociedad, hayMas, onPress }: SociedadDestinoProps) {
  // Without a company this is null, and the second line is left out instead of drawn empty.
  const detalle = sociedad && detalleSociedad(sociedad);
  // Both the press and the chevron depend on hayMas, so the sign of a choice appears just when a
  // press does something.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Registrar en ${sociedad?.nombre ?? 'sin sociedad'}`}
      accessibilityHint="Cambia la sociedad a la que se registra la factura"
      disabled={!hayMas}
      onPress={onPress}
      style={({ pressed }) => [styles.boton, pressed && styles.pulsado]}
    >
      <Punto color={accentFor('finance')} />
      <View style={styles.textos}>
        <Text strong>{sociedad?.nombre ?? 'Elige una sociedad'}</Text>
        {detalle ? (
          <Text variant="caption" tone="muted">
            {detalle}
          </Text>
        ) : null}
      </View>
      {hayMas ? <Icono name="chevron-down" color={slate[400]} /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  boton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    paddingHorizontal: space.l,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
    backgroundColor: tone.white,
  },
  pulsado: { opacity: 0.7 },
  textos: { flex: 1, paddingVertical: space.s },
});
