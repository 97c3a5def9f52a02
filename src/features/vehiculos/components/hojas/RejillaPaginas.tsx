/*
 * Draws a grid of numbered thumbnails, each with a button to remove it. The list belongs to the
 * caller, which gets back the page to drop.
 */
import { StyleSheet, View } from 'react-native';

import type { ArchivoSubida } from '@/shared/api/subir';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

interface RejillaPaginasProps {
  /**
   * Their order gives the numbers: after removing page 2 of 3, the old third becomes 2. Each uri
   * must be unique, as it is the key.
   */
  paginas: ArchivoSubida[];
  disabled: boolean;
  /**
   * Gets the page itself and not its position, which changes as pages go.
   */
  onQuitar: (pagina: ArchivoSubida) => void;
}

/** The scanned pages, three to a row. */
export const RejillaPaginas = ({ paginas, disabled, onQuitar }: RejillaPaginasProps) => (
  <View style={styles.rejilla}>
    {paginas.map((pagina, i) => (
      <View key={pagina.uri} style={styles.celda}>
        <View style={styles.pagina}>
          <Imagen source={{ uri: pagina.uri }} contentFit="contain" cachePolicy="none" style={styles.foto} />
          <View style={styles.pie}>
            <Text strong figures>
              {i + 1}
            </Text>
            <BotonIcono
              icon="x"
              label={`Quitar la página ${i + 1}`}
              color={tone.muted}
              disabled={disabled}
              onPress={() => onQuitar(pagina)}
            />
          </View>
        </View>
      </View>
    ))}
  </View>
);

/**
 * The negative margin cancels the cells' outer padding, so the grid lines up with its surroundings
 * and the gap between pages is twice space.xs. Three cells of 33.33% add up to 99.99% and so fit
 * in one row.
 */
const styles = StyleSheet.create({
  rejilla: { flexDirection: 'row', flexWrap: 'wrap', margin: -space.xs },
  celda: { width: '33.33%', padding: space.xs },
  pagina: { overflow: 'hidden', borderWidth: 1, borderColor: slate[200], borderRadius: radius.s },
  foto: { aspectRatio: 3 / 4, backgroundColor: slate[100] },
  pie: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: space.m },
});
