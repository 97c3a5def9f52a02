/*
 * Lays counters out as a wrapping grid of pressable tiles, three to a row. Pressing a tile hands
 * its `href` to `onOpen`, so navigation is left to the parent. A missing value shows as a dash,
 * both on screen and in the spoken label, while a zero stays a zero because `??` tests for null
 * and undefined alone.
 */
import { StyleSheet, View } from 'react-native';

import { CardPulsable } from '@/shared/ui/basics/CardPulsable';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { space } from '@/shared/ui/theme/tokens';

import type { Contador } from '../../hooks/useContadores';
import type { Abre } from './Abre';

/**
 * The label is also the React key, so no two counters may share one.
 */
export const Contadores = ({ contadores, onOpen }: Abre & { contadores: Contador[] }) => (
  <View style={styles.rejilla}>
    {contadores.map(({ label, value, icon, href }) => (
      <View key={label} style={styles.celda}>
        <CardPulsable label={`${label}: ${value ?? '–'}`} style={styles.tesela} onPress={() => onOpen(href)}>
          <Icono name={icon} color={KovriColors.softBlue} />
          <Text
            variant="title"
            tone="accent"
            figures
            numberOfLines={1}
            adjustsFontSizeToFit
            style={styles.cifra}
          >
            {value ?? '–'}
          </Text>
          <Text variant="caption" tone="muted" numberOfLines={1} adjustsFontSizeToFit>
            {label}
          </Text>
        </CardPulsable>
      </View>
    ))}
  </View>
);

/**
 * The negative margin cancels the padding of the outer cells, so the tiles line up with the edges
 * of the parent. Three cells of 33.33% stay just below the full width; anything wider would push
 * the third to the next line.
 */
const styles = StyleSheet.create({
  rejilla: { flexDirection: 'row', flexWrap: 'wrap', margin: -space.xs },
  celda: { width: '33.33%', padding: space.xs },
  tesela: { alignItems: 'center', paddingVertical: space.m, paddingHorizontal: space.xs },
  cifra: { marginTop: space.xs },
});
