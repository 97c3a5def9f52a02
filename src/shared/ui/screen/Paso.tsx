import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../basics/Button';
import { Icono, type NombreIcono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { useAccent } from '../theme/Accent';
import { space } from '../theme/tokens';
import { Pantalla } from './Pantalla';

interface PasoProps {
  /** Before the title. */
  icon?: NombreIcono;
  title: string;
  text?: string;
  /** The main button, in a step that has one. */
  action?: ReactNode;
  /** The quiet way out, below it: "Atrás" unless it has another text. */
  exit?: { text?: string; disabled?: boolean; onPress: () => void };
  children?: ReactNode;
}

/** The frame of a wizard's step: its question, what answers it, and its buttons at the bottom. */
export function Paso({ icon, title, text, action, exit, children }: PasoProps) {
  const accent = useAccent();
  const footer = (
    <>
      {action}
      {exit ? (
        <Button variant="ghost" disabled={exit.disabled} onPress={exit.onPress}>
          {exit.text ?? 'Atrás'}
        </Button>
      ) : null}
    </>
  );
  return (
    <Pantalla contentStyle={styles.content} footer={action || exit ? footer : null}>
      <View style={styles.head}>
        <View style={styles.line}>
          {icon ? <Icono name={icon} size={24} color={accent} /> : null}
          <Text variant="title" accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        </View>
        {text ? <Text tone="muted">{text}</Text> : null}
      </View>
      {children}
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.m },
  head: { gap: space.xs, marginBottom: space.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  title: { flex: 1 },
});
