import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Ventana } from '@/shared/ui/layers/Ventana';
import { accent, space } from '@/shared/ui/theme/tokens';

interface DecisionProps {
  visible: boolean;
  icon: NombreIcono;
  titulo: string;
  texto: string;
  /** The most lines that the text may take. */
  lineas?: number;
  /** What is decided on. It scrolls; the buttons stay in sight. */
  children: ReactNode;
  botones: ReactNode;
  onCancel: () => void;
}

/** The frame of a dialog that asks what to do with a contact that exists already. */
export const Decision = ({
  visible,
  icon,
  titulo,
  texto,
  lineas,
  children,
  botones,
  onCancel,
}: DecisionProps) => (
  <Ventana visible={visible} onClose={onCancel} label={titulo}>
    <View style={styles.cabecera}>
      <Icono name={icon} size={28} color={accent} />
      <Text variant="title" accessibilityRole="header" style={styles.centrado}>
        {titulo}
      </Text>
      <Text tone="muted" numberOfLines={lineas} style={styles.centrado}>
        {texto}
      </Text>
    </View>
    <ScrollView style={styles.lista} contentContainerStyle={styles.contenido} alwaysBounceVertical={false}>
      {children}
    </ScrollView>
    <View style={styles.botones}>{botones}</View>
  </Ventana>
);

const styles = StyleSheet.create({
  cabecera: { alignItems: 'center', gap: space.s, padding: space.l, paddingTop: space.xl },
  centrado: { textAlign: 'center' },
  // A long list must not push the card under the status bar.
  lista: { maxHeight: 320 },
  contenido: { gap: space.s, paddingHorizontal: space.l },
  botones: { gap: space.s, padding: space.l },
});
