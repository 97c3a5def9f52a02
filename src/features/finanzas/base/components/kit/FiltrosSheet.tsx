/*
 * Draws a bottom sheet with a group of chips for each filter section. It holds no state: a section
 * brings its options, its current value and its own `onChange`, which a tap calls at once. The
 * caller must then pass the section again with the new value, or the mark stays on the old chip.
 * As the changes are already applied, closing the sheet neither confirms nor undoes them.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space } from '@/shared/ui/theme/tokens';

import type { SeccionFiltro } from '../../rules/filtros';
import { HojaInferior } from '../HojaInferior';
import { ChipOpcion } from './ChipOpcion';

interface FiltrosSheetProps {
  visible: boolean;
  onClose: () => void;
  /**
   * `clave` must be unique among the sections, and `value` within its section, because they serve
   * as React keys. The chosen chip is the one whose `value` strictly equals `valor`; with no
   * match, none is marked.
   */
  secciones: readonly SeccionFiltro[];
  titulo?: string;
  /**
   * Without it there is no button to clear the filters. A tap on that button leaves the sheet
   * open.
   */
  onLimpiar?: () => void;
}

/** Filters apply as they are tapped; "Listo" only closes. */
export const FiltrosSheet = ({
  visible,
  onClose,
  secciones,
  titulo = 'Filtros',
  onLimpiar,
}: FiltrosSheetProps) => (
  <HojaInferior
    style={styles.hoja}
    etiquetaCerrar="Cerrar filtros"
    visible={visible}
    onClose={onClose}
    label={titulo}
    footer={
      <Button size="lg" icon="check" fullWidth onPress={onClose}>
        Listo
      </Button>
    }
  >
    <View style={styles.cabecera}>
      <Text variant="title" accessibilityRole="header">
        {titulo}
      </Text>
      {onLimpiar ? (
        <Button variant="ghost" style={styles.limpiar} onPress={onLimpiar}>
          Quitar filtros
        </Button>
      ) : null}
    </View>
    {secciones.map((seccion) => (
      <View key={seccion.clave} role="group" aria-label={seccion.titulo} style={styles.seccion}>
        <TituloSeccion capitals>{seccion.titulo}</TituloSeccion>
        <View style={styles.chips}>
          {seccion.opciones.map(({ value, label, detalle }) => (
            <ChipOpcion
              key={value}
              texto={label}
              hint={detalle}
              elegido={value === seccion.valor}
              onPress={() => seccion.onChange(value)}
            />
          ))}
        </View>
      </View>
    ))}
  </HojaInferior>
);

/**
 * The chips get a gap between columns but none between lines, since the touch area of `Pildora`
 * already leaves room above and below the outline.
 */
const styles = StyleSheet.create({
  hoja: { maxHeight: '80%' },
  cabecera: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  limpiar: { paddingHorizontal: 0 },
  seccion: { gap: space.xs },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.s },
});
