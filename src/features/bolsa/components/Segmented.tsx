/*
 * Draws a controlled row of tabs: the parent holds `value`, and a press only reports the tab's own
 * value through `onChange`. Narrow screens change two things, the font size and how the width is
 * shared out. A badge hangs over the corner of its label without taking room in the row, and its
 * count is also spoken as part of the tab's name.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { hasta99 } from '@/shared/format/numero';
import { Text } from '@/shared/ui/basics/Text';
import { pistaPastillas } from '@/shared/ui/forms/pistaPastillas';
import { radius, signal, slate, space, tone } from '@/shared/ui/theme/tokens';

import { useEstrecha } from '../hooks/useEstrecha';

interface SegmentedProps<Valor extends string> {
  options: readonly { value: Valor; label: string; badge?: number; disabled?: boolean }[];
  value: Valor;
  /**
   * Also called when the selected tab is pressed again, so the handler has to cope with an
   * unchanged value.
   */
  onChange: (value: Valor) => void;
  activeColor?: string;
  fontSize?: number;
}

/** A row of tabs that looks like `Pastillas`; each may count what waits behind it. */
export function Segmented<Valor extends string>({
  options,
  value,
  onChange,
  activeColor = tone.navy,
  fontSize,
}: SegmentedProps<Valor>) {
  const estrecha = useEstrecha();
  // A given `fontSize` holds on narrow screens too; the 12 or 13 is only the default.
  const size = fontSize ?? (estrecha ? 12 : 13);
  return (
    <View role="tablist" style={[pistaPastillas.fila, styles.pista]}>
      {options.map(({ value: una, label, badge = 0, disabled = false }) => {
        const elegida = una === value;
        // Selection is checked first: a tab that is both selected and disabled keeps the white
        // text that its coloured background needs.
        const color = elegida ? tone.white : disabled ? slate[400] : tone.muted;
        // The spoken name carries the exact count, while the visible one goes through `hasta99`.
        // With no badge the name is just the label, not "0 pendientes".
        return (
          <Pressable
            key={una}
            role="tab"
            aria-label={badge ? `${label}, ${badge} pendientes` : label}
            aria-selected={elegida}
            disabled={disabled}
            onPress={() => onChange(una)}
            style={[
              pistaPastillas.pastilla,
              estrecha && styles.aMedida,
              elegida && { backgroundColor: activeColor },
            ]}
          >
            <View style={styles.rotulo}>
              <Text strong numberOfLines={1} adjustsFontSizeToFit style={{ fontSize: size, color }}>
                {label}
              </Text>
              {badge > 0 ? (
                <View
                  style={[styles.badge, elegida && { backgroundColor: tone.white, borderColor: activeColor }]}
                >
                  <Text
                    strong
                    figures
                    allowFontScaling={false}
                    style={[styles.cuenta, { color: elegida ? activeColor : tone.white }]}
                  >
                    {hasta99(badge)}
                  </Text>
                </View>
              ) : null}
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * `rotulo` is capped at the tab's width so that `adjustsFontSizeToFit` has a limit to shrink a
 * long label against. The badge is positioned from `rotulo`, not from the tab, so it follows the
 * label's corner however wide the tab is. Its digits ignore the system's font scaling, which would
 * outgrow the fixed line height of 16.
 */
const styles = StyleSheet.create({
  pista: { gap: 0 },
  // Equal widths would cut the longest label.
  aMedida: { flex: 0, flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
  rotulo: { maxWidth: '100%' },
  // On the label's corner: that of a tablet's wide option is nearer to the next label.
  badge: {
    position: 'absolute',
    top: -space.l,
    right: -space.xs,
    alignItems: 'center',
    minWidth: 18,
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderColor: signal.bad,
    borderRadius: radius.m,
    backgroundColor: signal.bad,
  },
  cuenta: { fontSize: 11, lineHeight: 16 },
});
