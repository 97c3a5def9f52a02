import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { slate, space } from '../theme/tokens';

export interface MensajeProps {
  icon: NombreIcono;
  /** Of the icon: grey unless told. */
  color?: string;
  title: string;
  text?: string;
  /** One button, when there is something to do about it. */
  children?: ReactNode;
}

/** Stands where content would be and says why there is none. */
export function Mensaje({ icon, color = slate[600], title, text, children }: MensajeProps) {
  return (
    <View style={styles.frame}>
      <View style={styles.circle}>
        <Icono name={icon} size={28} color={color} />
      </View>
      <Text variant="headline" style={styles.centred}>
        {title}
      </Text>
      {text ? (
        <Text tone="muted" style={styles.centred}>
          {text}
        </Text>
      ) : null}
      {children ? <View style={styles.action}>{children}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexGrow: 1,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    maxWidth: 420,
    gap: space.s,
    padding: space.xxl,
  },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 64,
    height: 64,
    marginBottom: space.s,
    borderRadius: 32,
    backgroundColor: slate[100],
  },
  centred: { textAlign: 'center' },
  // Wider than the texts, or a long label would take two lines on a small phone.
  action: { marginTop: space.l, marginHorizontal: -space.l },
});
