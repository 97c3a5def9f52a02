/*
 * Draws the quick actions of all areas as one row of buttons of equal width. Each button shows the
 * icon and title of its area; the action's own label is given to the card as `label` and `hint`,
 * not drawn as text.
 */
import { StyleSheet, View } from 'react-native';

import { CardPulsable } from '@/shared/ui/basics/CardPulsable';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import type { FilaGestiones } from '../../rules/gestiones';
import type { Abre } from './Abre';
import { IconoArea } from './IconoArea';

/** A large button for each quick action, under the sign and the name of its area. */
export function GestionesRapidas({ filas, onOpen }: Abre & { filas: FilaGestiones[] }) {
  // Areas with two and one actions give three buttons, in that order. They become siblings, so
  // `clave` must be unique across areas and not just within one. Area and title are spread last
  // and win over fields of the same name.
  const botones = filas.flatMap(({ area, titulo, gestiones }) =>
    gestiones.map((una) => ({ ...una, area, titulo })),
  );
  if (botones.length === 0) return null;
  return (
    <View style={styles.linea}>
      {botones.map(({ clave, etiqueta, destino, area, titulo }) => (
        <View key={clave} style={styles.celda}>
          <CardPulsable
            label={etiqueta}
            hint={`Abre ${etiqueta.toLowerCase()} de ${titulo}`}
            style={styles.boton}
            onPress={() => onOpen(destino)}
          >
            <View style={styles.icono}>
              <IconoArea area={area} />
            </View>
            <Text variant="caption" strong numberOfLines={1} adjustsFontSizeToFit>
              {titulo}
            </Text>
          </CardPulsable>
        </View>
      ))}
    </View>
  );
}

/**
 * The cells share one line that does not wrap, so each further button narrows the others.
 */
const styles = StyleSheet.create({
  linea: { flexDirection: 'row', gap: space.s },
  celda: { flex: 1 },
  boton: { alignItems: 'center', gap: space.s, paddingVertical: space.m, paddingHorizontal: space.xs },
  icono: { justifyContent: 'center', height: 34 },
});
