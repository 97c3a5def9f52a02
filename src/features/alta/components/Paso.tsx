import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { space } from '@/shared/ui/theme/tokens';

interface PasoProps {
  titulo: string;
  subtitulo?: string;
  /** The main button, in a step that has one. */
  accion?: ReactNode;
  /** The quiet way out, below it: "Atrás" unless it has another text. */
  salida: { texto?: string; disabled?: boolean; onPress: () => void };
  children: ReactNode;
}

/** The frame of a step: its question, what answers it, and its buttons at the bottom. */
export const Paso = ({ titulo, subtitulo, accion, salida, children }: PasoProps) => (
  <Pantalla
    contentStyle={styles.contenido}
    footer={
      <>
        {accion}
        <Button variant="ghost" disabled={salida.disabled} onPress={salida.onPress}>
          {salida.texto ?? 'Atrás'}
        </Button>
      </>
    }
  >
    <View style={styles.cabecera}>
      <Text variant="title" accessibilityRole="header">
        {titulo}
      </Text>
      {subtitulo ? <Text tone="muted">{subtitulo}</Text> : null}
    </View>
    {children}
  </Pantalla>
);

const styles = StyleSheet.create({
  contenido: { gap: space.m },
  cabecera: { gap: space.xs, marginBottom: space.xs },
});
