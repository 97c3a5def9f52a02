/*
 * Draws the button row of a test: back, optional hint and correction, finish, forward. It holds no
 * state; the position comes in as actual, and the arrows ask for a neighbouring index through
 * onIr. While the test is being finished, correcting and finishing are both disabled, but the
 * arrows go on working.
 */
import { type Insets, Pressable, StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

/**
 * Each button reaches half the gap towards its neighbour, so the touch areas meet without
 * overlapping.
 */
const HALF_GAP = space.xs / 2;

interface BarraTestProps {
  /**
   * Counts from 0, so the last of 30 questions is 29.
   */
  actual: number;
  total: number;
  finalizando: boolean;
  /** Hints and corrections: only in tests that are for practice. */
  ayuda: { corregida: boolean; onCorregir: () => void; onPista: () => void } | null;
  /**
   * Takes an index that counts like actual; the arrows are disabled at the ends, which keeps it
   * between 0 and total - 1.
   */
  onIr: (pregunta: number) => void;
  onFinalizar: () => void;
}

/** Everything that a thumb needs during a test, in one row at the bottom. */
export function BarraTest({ actual, total, finalizando, ayuda, onIr, onFinalizar }: BarraTestProps) {
  // On the last question finishing becomes the primary button and forward is off; finishing
  // earlier is possible all the same.
  const ultima = actual === total - 1;
  return (
    <View style={styles.row}>
      <BotonBarra
        icon="chevron-left"
        label="Pregunta anterior"
        hitSlop={{ left: space.l, right: HALF_GAP }}
        disabled={actual === 0}
        onPress={() => onIr(actual - 1)}
      />
      {ayuda ? (
        <>
          <BotonBarra icon="help-circle" label="Pista" onPress={ayuda.onPista} />
          <Button
            size="sm"
            maxFontSizeMultiplier={1.2}
            variant="outline"
            disabled={ayuda.corregida || finalizando}
            onPress={ayuda.onCorregir}
            style={styles.button}
          >
            {ayuda.corregida ? 'Corregida' : 'Corregir'}
          </Button>
        </>
      ) : null}
      <Button
        size="sm"
        maxFontSizeMultiplier={1.2}
        variant={ultima ? 'primary' : 'outline'}
        disabled={finalizando}
        onPress={onFinalizar}
        style={styles.button}
      >
        {finalizando ? 'Finalizando…' : 'Finalizar'}
      </Button>
      <BotonBarra
        icon="chevron-right"
        label="Pregunta siguiente"
        hitSlop={{ left: HALF_GAP, right: space.l }}
        solid
        disabled={ultima}
        onPress={() => onIr(actual + 1)}
      />
    </View>
  );
}

interface BotonBarraProps {
  icon: NombreIcono;
  label: string;
  solid?: boolean;
  disabled?: boolean;
  /** An arrow also answers in the screen's margin, which makes up for the width that it gives away. */
  hitSlop?: Insets | number;
  onPress: () => void;
}

/**
 * In the style list a later entry wins over an earlier one, so a disabled button gets opacity 0.35
 * whatever the pressed style would give.
 */
const BotonBarra = ({
  icon,
  label,
  solid = false,
  disabled = false,
  hitSlop = HALF_GAP,
  onPress,
}: BotonBarraProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={disabled}
    hitSlop={hitSlop}
    onPress={onPress}
    style={({ pressed }) => [
      styles.icon,
      solid && styles.solid,
      pressed && styles.pressed,
      disabled && styles.off,
    ]}
  >
    <Icono name={icon} size={24} color={solid ? tone.white : KovriColors.blue} />
  </Pressable>
);

/**
 * Icons start at 48 wide and may shrink while their height stays 48; the word buttons have
 * flexShrink 0 and keep their width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  // On a narrow phone, or with large letters, the icons give way to the words.
  button: { flexGrow: 1, flexShrink: 0, minHeight: 48, paddingHorizontal: space.s, borderRadius: radius.m },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    flexBasis: 48,
    flexShrink: 1,
    height: 48,
    borderRadius: radius.m,
    backgroundColor: slate[100],
  },
  solid: { backgroundColor: KovriColors.blue },
  pressed: { opacity: 0.7 },
  off: { opacity: 0.35 },
});
