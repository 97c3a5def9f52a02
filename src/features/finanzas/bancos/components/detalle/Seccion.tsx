/*
 * Gives a screen a titled card without padding and a muted sentence to put in it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space } from '@/shared/ui/theme/tokens';

/** A titled card of rows that reach its edges. */
export const Seccion = ({ titulo, children }: { titulo: string; children: ReactNode }) => (
  <View style={styles.seccion}>
    <TituloSeccion>{titulo}</TituloSeccion>
    <Card padding="none">{children}</Card>
  </View>
);

/** A sentence among such rows. */
export const Nota = ({ children }: { children: string }) => (
  <Text tone="muted" style={styles.nota}>
    {children}
  </Text>
);

/**
 * Since the card adds no padding, `nota` brings its own; without it the sentence would touch the
 * card's edges, as the rows are meant to.
 */
const styles = StyleSheet.create({
  seccion: { gap: space.s },
  nota: { padding: space.l },
});
