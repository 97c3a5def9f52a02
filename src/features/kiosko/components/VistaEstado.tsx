/*
 * Lays out a full-screen notice: icon, optional device line, title, explanation and a column of
 * buttons. It keeps no state; the caller supplies the words and the actions that suit the
 * situation.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { maxActionWidth } from '@/shared/ui/theme/breakpoints';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { space } from '@/shared/ui/theme/tokens';

interface VistaEstadoProps {
  icon: NombreIcono;
  /**
   * Left out or empty, its line is not drawn and takes no space.
   */
  dispositivo?: string;
  title: string;
  text: string;
  /** Its buttons, above the way out. */
  children: ReactNode;
  /**
   * The exit button is drawn whatever children holds, so staff can leave from this view; callers
   * need not add one.
   */
  onSalir: () => void;
}

/** Says why the kiosk shows neither its camera nor its list, large enough to be read from the door. */
export const VistaEstado = ({ icon, dispositivo, title, text, children, onSalir }: VistaEstadoProps) => (
  <Pantalla headerless background={KovriColors.bgSoftBlue} contentStyle={styles.contenido}>
    <Icono name={icon} size={48} color={KovriColors.blue} />
    {dispositivo ? (
      <Text tone="muted" figures style={styles.centrado}>
        {dispositivo}
      </Text>
    ) : null}
    <Text variant="display" tone="accent" accessibilityRole="header" style={styles.centrado}>
      {title}
    </Text>
    <Text variant="headline" style={[styles.centrado, styles.texto]}>
      {text}
    </Text>
    <View style={styles.botones}>
      {children}
      <Button variant="ghost" size="lg" onPress={onSalir}>
        Salir del modo kiosko
      </Button>
    </View>
  </Pantalla>
);

/**
 * The parent centres its items, which would shrink the buttons to their content. The full width
 * prevents that, and the limit stops the column at 360 on a wide tablet.
 */
const styles = StyleSheet.create({
  contenido: { alignItems: 'center', justifyContent: 'center', maxWidth: maxActionWidth, gap: space.m },
  centrado: { textAlign: 'center' },
  texto: { fontWeight: '400' },
  botones: { width: '100%', maxWidth: 360, gap: space.m, marginTop: space.l },
});
