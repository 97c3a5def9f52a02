import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { BotonIcono } from '../basics/BotonIcono';
import { Icono } from '../basics/Icono';
import { useAccent } from '../theme/Accent';
import { slate, space, touchTarget } from '../theme/tokens';
import { Caja, type CajaProps } from './Caja';

interface BuscadorProps extends Omit<CajaProps, 'left' | 'right' | 'wrong'> {
  value: string;
  onChangeText: (text: string) => void;
  /** Also its spoken label, unless `accessibilityLabel` says another. */
  placeholder: string;
  /** The spoken label of the button that empties it. */
  clearLabel?: string;
  clearHint?: string;
  /** A search is on its way: a spinner takes the place of that button. */
  loading?: boolean;
}

/** The search field above a list. `useDebounced` holds its text back from the platform while somebody types. */
export function Buscador({
  clearLabel = 'Borrar búsqueda',
  clearHint,
  loading = false,
  ...props
}: BuscadorProps) {
  const accent = useAccent();
  return (
    <Caja
      accessibilityLabel={props.placeholder}
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="search"
      quiet
      {...props}
      left={
        <View style={styles.sign}>
          <Icono name="search" size={18} color={slate[500]} />
        </View>
      }
      right={
        loading ? (
          <ActivityIndicator size="small" color={accent} aria-label="Buscando" style={styles.spinner} />
        ) : props.value ? (
          <BotonIcono
            icon="x-circle"
            label={clearLabel}
            accessibilityHint={clearHint}
            color={slate[500]}
            onPress={() => props.onChangeText('')}
          />
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  sign: { alignItems: 'center', width: 20, marginLeft: space.m, marginRight: -space.xs },
  spinner: { width: touchTarget },
});
