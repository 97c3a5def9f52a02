/*
 * Joins a `Caja` with the label and messages of `Etiqueta` into one form field, and passes the
 * remaining props on to the input.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../theme/tokens';
import { Caja, type CajaProps } from './Caja';
import { Etiqueta, type PalabrasCampo } from './Etiqueta';

export interface CampoProps extends Omit<CajaProps, 'wrong' | 'quiet'>, PalabrasCampo {
  label: string;
  /** See `Etiqueta`. */
  mark?: string;
  /** Stands inside the field, at its right end: a unit, a button of 44 points. */
  right?: ReactNode;
}

/**
 * The spoken hint is the first non-empty of error, help and mark. A caller's props may override
 * it, but not `wrong`, which follows `error` alone: an empty string leaves the frame normal.
 */
export function Campo({ label, mark, error, help, right, ...props }: CampoProps) {
  return (
    <Etiqueta label={label} mark={mark} error={error} help={help} silent>
      <Caja
        accessibilityLabel={label}
        accessibilityHint={error || help || mark}
        {...props}
        wrong={Boolean(error)}
        right={right ? <View style={styles.right}>{right}</View> : null}
      />
    </Etiqueta>
  );
}

const styles = StyleSheet.create({
  right: { justifyContent: 'center', paddingRight: space.m },
});
