import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

interface NotaProps {
  /** A spinner when left out. */
  icon?: NombreIcono;
  /** The query that "Reintentar" asks again. */
  fallida?: { isFetching: boolean; refetch: () => unknown };
  children: string;
}

/** What a card of a home says in place of its rows, or above them: they load, they have failed, there are none. */
export const Nota = ({ icon, fallida, children }: NotaProps) => (
  <View accessibilityLiveRegion="polite" style={styles.nota}>
    {icon ? <Icono name={icon} color={slate[500]} /> : <ActivityIndicator size="small" color={slate[500]} />}
    <Text tone="muted" style={styles.texto}>
      {children}
    </Text>
    {fallida ? (
      <Button variant="outline" size="sm" loading={fallida.isFetching} onPress={() => void fallida.refetch()}>
        Reintentar
      </Button>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  nota: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    padding: space.m,
  },
  texto: { flexGrow: 1, flexBasis: 120 },
});
