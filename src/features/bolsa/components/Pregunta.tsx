/*
 * Lays out a question as a scrolling body, with icon, title and fields, above a footer that stays
 * outside the scroll view. Taps on buttons in the body work while the keyboard is up, instead of
 * only closing it.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import { disposicion } from './disposicion';

interface PreguntaProps {
  icon: NombreIcono;
  color: string;
  title: string;
  /** Stays in sight when the keyboard leaves no room for the rest. */
  footer: ReactNode;
  children: ReactNode;
}

/** The content of a `Ventana` that asks for something to be typed. */
export const Pregunta = ({ icon, color, title, footer, children }: PreguntaProps) => (
  <>
    <ScrollView
      style={styles.cuerpo}
      contentContainerStyle={styles.contenido}
      keyboardShouldPersistTaps="handled"
      alwaysBounceVertical={false}
    >
      <View style={disposicion.fila}>
        <Icono name={icon} color={color} />
        <Text variant="headline" role="heading" style={disposicion.resto}>
          {title}
        </Text>
      </View>
      {children}
    </ScrollView>
    <View style={styles.pie}>{footer}</View>
  </>
);

/**
 * `cuerpo` does not grow, so a short question stays short, but it does shrink: when height runs
 * out the body gives way and scrolls, and `pie` keeps its full size.
 */
const styles = StyleSheet.create({
  cuerpo: { flexGrow: 0, flexShrink: 1 },
  contenido: { gap: space.m, padding: space.l, paddingBottom: space.xs },
  pie: { gap: space.s, padding: space.l, paddingTop: space.m },
});
