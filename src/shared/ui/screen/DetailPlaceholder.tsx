/*
 * Draws a centred column of icon, message and optional hint that grows to the space its parent
 * gives it. It keeps no state: what it shows follows from its props alone.
 */
import { StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { KovriColors } from '../theme/KovriColors';
import { space } from '../theme/tokens';

interface DetailPlaceholderProps {
  message: string;
  icon?: NombreIcono;
  /**
   * When omitted or empty, no text element is drawn, so the column's `gap` adds no blank space
   * below the message.
   */
  hint?: string;
}

/** Fills the detail pane of a `SplitView` while nothing is selected. */
export const DetailPlaceholder = ({ message, icon = 'mouse-pointer', hint }: DetailPlaceholderProps) => (
  <View style={styles.pane}>
    <Icono name={icon} size={40} color={KovriColors.softBlue} />
    <Text variant="headline" style={styles.message}>
      {message}
    </Text>
    {hint ? <Text style={styles.hint}>{hint}</Text> : null}
  </View>
);

/**
 * The same component as the named export, so both import forms work.
 */
export default DetailPlaceholder;

const styles = StyleSheet.create({
  pane: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    paddingHorizontal: space.xxl,
  },
  message: { color: '#374151', textAlign: 'center' },
  hint: { fontSize: 14, color: '#9CA3AF', textAlign: 'center' },
});
