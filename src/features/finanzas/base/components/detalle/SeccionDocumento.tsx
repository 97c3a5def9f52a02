import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space } from '@/shared/ui/theme/tokens';

interface SeccionDocumentoProps {
  titulo: string;
  /** Beside the title. */
  right?: ReactNode;
  /** Its rows reach the card's edges: for those with a ground of their own. */
  sinMargen?: boolean;
  /** Rows, which bring their own space above and below. */
  children: ReactNode;
}

export const SeccionDocumento = ({ titulo, right, sinMargen = false, children }: SeccionDocumentoProps) => (
  <View style={styles.section}>
    <TituloSeccion right={right}>{titulo}</TituloSeccion>
    <Card padding={sinMargen ? 'none' : 'md'} style={!sinMargen && styles.card}>
      {children}
    </Card>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: space.s },
  card: { paddingVertical: space.s },
});
