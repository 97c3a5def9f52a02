/*
 * Lists the sheets found in one card, each with its centre and phone and a button that hands the
 * whole sheet to onUsar. What using it means is up to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { unir } from '@/shared/format/texto';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { FichaEnAlcance } from '../../services/personas';

interface FichasHalladasProps {
  /**
   * A sheet may lack id_contacto; its key is then its negated position, -2 for the third, which
   * cannot meet a positive id.
   */
  fichas: FichaEnAlcance[];
  disabled: boolean;
  onUsar: (ficha: FichaEnAlcance) => void;
}

/** The sheets that carry the number in the form. */
export const FichasHalladas = ({ fichas, disabled, onUsar }: FichasHalladasProps) => (
  <Card style={styles.caja}>
    <TituloSeccion>Ya está en la plataforma</TituloSeccion>
    {fichas.map((ficha, i) => (
      <View key={ficha.id_contacto ?? -i} style={styles.fila}>
        <View style={styles.textos}>
          <Text strong>{ficha.nombre_completo}</Text>
          <Text variant="caption" tone="muted">
            {unir(ficha.centro, ficha.telefono)}
          </Text>
        </View>
        <Button variant="outline" disabled={disabled} onPress={() => onUsar(ficha)}>
          Usar esta persona
        </Button>
      </View>
    ))}
  </Card>
);

/**
 * textos grows to push the button to the far edge, and flexWrap lets the button drop below when
 * the row is too narrow.
 */
const styles = StyleSheet.create({
  caja: { gap: space.m, backgroundColor: tone.navySoft },
  fila: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
  textos: { flexGrow: 1, flexShrink: 1 },
});
