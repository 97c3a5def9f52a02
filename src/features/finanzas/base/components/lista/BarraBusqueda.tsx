/*
 * Draws the search field of a list and, if `filtros` is given, a button beside it that opens the
 * filters. The text lives with the caller: each change goes straight to `setTexto`, with no delay
 * or search done here. The sheet belongs to the caller too, as the button only calls `abrir`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/shared/edition/colors';
import { Icono } from '@/shared/ui/basics/Icono';
import { Buscador } from '@/shared/ui/forms/Buscador';
import { cajaCampo } from '@/shared/ui/forms/cajaCampo';
import { fontSize, slate, space, tone } from '@/shared/ui/theme/tokens';

import { elegido } from '../kit/elegido';

interface BarraBusquedaProps {
  /**
   * `texto` must follow what `setTexto` receives, since the field shows this value.
   */
  busqueda: { texto: string; setTexto: (texto: string) => void };
  placeholder: string;
  label: string;
  /** The button that opens the filter sheet. It is filled while a filter departs from its default. */
  filtros?: { activos: boolean; abrir: () => void; hint: string };
  onFocus?: () => void;
}

/**
 * An active filter shows as a filled button with a white icon. `elegido` gives the same news to
 * screen readers, which the colour alone would not reach.
 */
export const BarraBusqueda = ({ busqueda, placeholder, label, filtros, onFocus }: BarraBusquedaProps) => (
  <View style={styles.barra}>
    <View style={styles.campo}>
      <Buscador
        value={busqueda.texto}
        onChangeText={busqueda.setTexto}
        placeholder={placeholder}
        accessibilityLabel={label}
        onFocus={onFocus}
        style={styles.texto}
      />
    </View>
    {filtros ? (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Filtros"
        accessibilityHint={filtros.hint}
        {...elegido(filtros.activos)}
        onPress={filtros.abrir}
        style={({ pressed }) => [
          cajaCampo.box,
          styles.boton,
          filtros.activos && styles.activo,
          pressed && styles.pulsado,
        ]}
      >
        <Icono name="sliders" color={filtros.activos ? tone.white : colors.primary} />
      </Pressable>
    ) : null}
  </View>
);

/**
 * The button keeps its width of 48 and the field takes the rest. `activo` comes after `boton` in
 * the style list so that its border colour wins, and `pulsado` changes only the opacity, which
 * suits both the filled and the empty button.
 */
const styles = StyleSheet.create({
  barra: { flexDirection: 'row', gap: space.s },
  campo: { flex: 1 },
  // Beside the button, a narrow phone would cut the placeholder.
  texto: { paddingRight: space.xs, fontSize: fontSize.body },
  boton: { justifyContent: 'center', width: 48, borderColor: slate[200] },
  activo: { borderColor: colors.primary, backgroundColor: colors.primary },
  pulsado: { opacity: 0.7 },
});
