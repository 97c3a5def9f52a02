/*
 * Explains to a student why no course is open and offers a call to the driving school when there
 * is a number for it. The reason picks the icon and both texts: an expired enrolment asks for
 * renewal, anything else says that no course has been opened yet. Pressing the button hands a
 * `tel:` address to the device, and a failure to open it ends in a dialog that shows the number.
 */
import { StyleSheet, View } from 'react-native';

import { type AprendePortada, AZUL_AULA } from '@/features/aula/base';
import { externalLinks } from '@/shared/native-safe/external-links';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

/** Why there is nothing to learn, and whom to ask. */
export function AprendeVacio({ vacio }: { vacio: NonNullable<AprendePortada['vacio']> }) {
  // Only this reason has its own texts; every other value gets the "no courses yet" version.
  const caducada = vacio.motivo === 'caducada';
  // May be missing or empty. The texts use `||`, so both cases fall back to a general "tu
  // autoescuela".
  const centro = vacio.centro?.nombre;
  // Keeps digits and plus signs only, so "(01) 23-45" becomes "012345". If nothing is left, the
  // empty string is falsy and the button is not drawn, just as without a number.
  const telefono = vacio.centro?.telefono?.replace(/[^\d+]/g, '');
  return (
    <Card variant="outlined" style={styles.card}>
      <View style={styles.icon}>
        <Icono name={caducada ? 'clock' : 'book-open'} size={28} color={AZUL_AULA} />
      </View>
      <Text variant="headline" style={styles.centred}>
        {caducada ? 'Tu matrícula ha caducado' : 'Aún no tienes cursos abiertos'}
      </Text>
      <Text tone="muted" style={styles.centred}>
        {caducada
          ? `Habla con ${centro || 'tu autoescuela'} para renovarla y seguir aprendiendo.`
          : `${centro || 'Tu autoescuela'} todavía no te ha abierto ningún curso. Cuando lo haga, aparecerá aquí.`}
      </Text>
      {telefono ? (
        <Button
          size="lg"
          icon="phone"
          accent={AZUL_AULA}
          style={styles.call}
          accessibilityLabel={`Llamar a ${centro || 'tu autoescuela'}`}
          onPress={() =>
            void externalLinks
              .open(`tel:${telefono}`)
              .catch(() => avisarDialogo('Llamar', `Este dispositivo no puede llamar al ${telefono}.`))
          }
        >
          Llamar
        </Button>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: space.s, padding: space.xl },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 64,
    height: 64,
    marginBottom: space.s,
    borderRadius: radius.l,
    backgroundColor: tone.navySoft,
  },
  centred: { textAlign: 'center' },
  call: { marginTop: space.m },
});
