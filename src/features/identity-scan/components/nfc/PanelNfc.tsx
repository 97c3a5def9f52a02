import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { space } from '@/shared/ui/theme/tokens';

interface PanelNfcProps {
  dibujo: ReactNode;
  titulo: string;
  /** The title says what went wrong. */
  fallo?: boolean;
  texto?: string;
  /** At the top of the screen, where a keyboard leaves it in sight. */
  arriba?: boolean;
  children?: ReactNode;
  /** The buttons, the main one first. */
  botones?: ReactNode;
}

/** One moment of reading a card: a picture, what is going on, and what to do. */
export function PanelNfc({ dibujo, titulo, fallo, texto, arriba, children, botones }: PanelNfcProps) {
  const contenido = (
    <>
      {dibujo}
      <View style={styles.textos} accessibilityLiveRegion="polite">
        <Text variant={fallo ? 'headline' : 'title'} tone={fallo ? 'danger' : 'ink'} style={styles.texto}>
          {titulo}
        </Text>
        {texto ? (
          <Text tone={fallo ? 'ink' : 'muted'} style={styles.texto}>
            {texto}
          </Text>
        ) : null}
      </View>
      {children}
    </>
  );
  const acciones = <View style={styles.botones}>{botones}</View>;
  if (arriba)
    return (
      <Pantalla footer={acciones} contentStyle={[styles.contenido, styles.arriba]}>
        {contenido}
      </Pantalla>
    );
  return (
    <Pantalla>
      <View style={[styles.contenido, styles.centrado]}>{contenido}</View>
      {acciones}
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  contenido: { alignItems: 'center', gap: space.xl, paddingTop: space.xl },
  // With a keyboard open there is just room for all of it.
  arriba: { gap: space.l, paddingTop: space.s },
  centrado: { flexGrow: 1, justifyContent: 'center' },
  textos: { maxWidth: 340, gap: space.s },
  texto: { textAlign: 'center' },
  // Room for one button even where there is none, so that the picture stands still from one moment to the next.
  botones: { alignSelf: 'center', width: '100%', maxWidth: 420, minHeight: 48, gap: space.s },
});
