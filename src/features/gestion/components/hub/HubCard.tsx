/*
 * Renders one entry of a menu as a card with an icon tile, a label and an optional description.
 * The card does no navigation itself: a press passes the item's `href` to `onOpen`, and the parent
 * decides what to do with it. A disabled item keeps its place but turns grey, gains a badge and
 * cannot be pressed.
 */
import type { Href } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { radius, slate, space, tone, touchTarget } from '@/shared/ui/theme/tokens';

/**
 * `label` is also what a screen reader speaks, and `description` becomes the hint unless the item
 * is disabled.
 */
export interface HubItem {
  /**
   * Not read by the card; it identifies the item for whoever holds the list.
   */
  key: string;
  label: string;
  description?: string;
  icon: NombreIcono;
  /**
   * Without a destination the card ignores presses, yet it keeps its normal colours and gets no
   * badge; those depend on `disabled` alone.
   */
  href?: Href;
  /** Not available yet. */
  disabled?: boolean;
}

export function HubCard({ item, onOpen }: { item: HubItem; onOpen: (href: Href) => void }) {
  // A missing `disabled` counts as false, so an item is available unless it says otherwise.
  const { label, description, icon, href, disabled = false } = item;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={disabled ? 'Próximamente' : description}
      disabled={disabled || !href}
      onPress={() => href && onOpen(href)}
      style={({ pressed }) => [styles.fill, (pressed || disabled) && styles.dim]}
    >
      <Card style={styles.card}>
        <View style={[styles.tile, disabled && styles.tileOff]}>
          <Icono name={icon} size={22} color={disabled ? slate[400] : KovriColors.blue} />
        </View>
        <Text strong tone={disabled ? 'muted' : 'ink'}>
          {label}
        </Text>
        {description ? (
          <Text variant="caption" tone="muted">
            {description}
          </Text>
        ) : null}
        {disabled ? (
          <View style={styles.badge}>
            <Insignia color={tone.muted} background={slate[200]}>
              Próximamente
            </Insignia>
          </View>
        ) : null}
      </Card>
    </Pressable>
  );
}

/**
 * `flexGrow` on both the pressable and the card lets the card fill the height its container gives,
 * so neighbours with shorter texts can match. `dim` serves both the pressed and the disabled look.
 */
const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  dim: { opacity: 0.6 },
  card: { flexGrow: 1, alignItems: 'flex-start', paddingHorizontal: space.m },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: touchTarget,
    height: touchTarget,
    marginBottom: space.m,
    borderRadius: radius.m,
    backgroundColor: tone.navySoft,
  },
  tileOff: { backgroundColor: slate[100] },
  badge: { marginTop: space.s },
});
