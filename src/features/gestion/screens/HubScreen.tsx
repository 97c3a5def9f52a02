/*
 * Lays out the start of an area from its props alone: a title, an optional subtitle and a grid
 * with two cards to a row. The areas' hubs differ only in what they pass, so a change here reaches
 * them all. Each card gets its item and the function that navigates.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useIr } from '@/shared/navigation/useIr';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Vacio } from '@/shared/ui/states/Vacio';
import { slate, space } from '@/shared/ui/theme/tokens';

import { HubCard, type HubItem } from '../components/hub/HubCard';

interface HubScreenProps {
  title: string;
  subtitle?: string;
  items: HubItem[];
  /**
   * Takes the place of the grid when items is empty.
   */
  emptyMessage?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Where an area of the office begins: a card for each of its screens. */
export function HubScreen({
  title,
  subtitle,
  items,
  emptyMessage = 'No hay elementos disponibles todavía.',
  containerStyle,
}: HubScreenProps) {
  const ir = useIr();
  return (
    <Pantalla background={slate[100]} contentStyle={containerStyle}>
      <View>
        <Text variant="title">{title}</Text>
        {subtitle ? <Text tone="muted">{subtitle}</Text> : null}
      </View>
      {items.length === 0 ? (
        <Vacio title={emptyMessage} />
      ) : (
        <View style={styles.grid}>
          {items.map((item) => (
            <View key={item.key} style={styles.cell}>
              <HubCard item={item} onOpen={ir} />
            </View>
          ))}
        </View>
      )}
    </Pantalla>
  );
}

/**
 * The negative margin takes back the half gap that the cells' padding adds at the edges: cards lie
 * a full space.m apart and the grid still lines up with the title.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -space.m / 2 },
  cell: { width: '50%', padding: space.m / 2 },
});
