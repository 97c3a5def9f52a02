/*
 * Stacks the closable vehicle notices as coloured rows with two targets each: the text leads to
 * the vehicles tab, the button closes the notice. The block holds the notices, the navigation and
 * the one closing mutation, while a row only draws what it is given and calls back. A row goes
 * away when the notices no longer include it as closable, not through any state of its own.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { useIr } from '@/shared/navigation/useIr';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, space, touchTarget } from '@/shared/ui/theme/tokens';

import { useAvisosVehiculos, useCerrarAvisoVehiculo } from '../hooks/useAvisosVehiculos';
import { claveAviso } from '../rules/avisos';
import type { AvisoVehiculo } from '../services/avisos';

/**
 * Keyed by a notice's `gravedad`. The keys besides `color` are spread into a View style, so a key
 * added here ends up there too.
 */
const COLORES = {
  ambar: { color: '#d97706', backgroundColor: '#fffbeb', borderColor: '#fde68a' },
  rojo: { color: '#b91c1c', backgroundColor: '#fef2f2', borderColor: '#fecaca' },
};

/** The notices that the instructor may close; nothing when there is none. */
export function AvisosVehiculosBloque() {
  const ir = useIr();
  const cerrables = useAvisosVehiculos().avisos.filter(({ cerrable }) => cerrable);
  // One mutation serves all rows. While it is pending, its `variables` hold the notice being
  // closed, and the row with the same key shows the spinner. Comparing keys instead of objects
  // still matches after a reload brings new objects.
  const cierre = useCerrarAvisoVehiculo();
  if (cerrables.length === 0) return null;
  return (
    <View style={styles.bloque}>
      {cerrables.map((aviso) => (
        <FilaAviso
          key={claveAviso(aviso)}
          aviso={aviso}
          cerrando={cierre.isPending && claveAviso(cierre.variables) === claveAviso(aviso)}
          onCerrar={() => cierre.mutate(aviso)}
          onAbrir={() =>
            ir({
              pathname: '/(app)/(profesor)/(tabs)/vehiculos',
              // A new `t` shows the vehicle again to whoever has swiped away from it since the last tap.
              params: { vehiculo: String(aviso.vehiculo_id), t: String(Date.now()) },
            })
          }
        />
      ))}
    </View>
  );
}

interface FilaAvisoProps {
  aviso: AvisoVehiculo;
  /**
   * Disables the closing button against a second tap; the text beside it can still be pressed.
   */
  cerrando: boolean;
  onAbrir: () => void;
  onCerrar: () => void;
}

function FilaAviso({ aviso, cerrando, onAbrir, onCerrar }: FilaAvisoProps) {
  // 'rojo' gives '#b91c1c' for text, icon and button border, and leaves the pale background and
  // border colours in `fondo` for the row.
  const { color, ...fondo } = COLORES[aviso.gravedad];
  return (
    <View style={[styles.fila, fondo]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={aviso.texto}
        accessibilityHint="Abre el vehículo en la pestaña Vehículos"
        onPress={onAbrir}
        style={styles.cuerpo}
      >
        <Icono name={aviso.fase === 'cita' ? 'calendar' : 'alert-triangle'} size={16} color={color} />
        <Text variant="caption" strong numberOfLines={1} style={[styles.texto, { color }]}>
          {aviso.texto}
        </Text>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Cerrar aviso, vuelve en una semana"
        accessibilityHint="Oculta este aviso hasta el siguiente recordatorio"
        disabled={cerrando}
        onPress={onCerrar}
        style={styles.cerrar}
      >
        <View style={[styles.borde, { borderColor: color }]}>
          {cerrando ? (
            <ActivityIndicator size="small" color={color} />
          ) : (
            <Text variant="caption" strong style={{ color }}>
              Cerrar
            </Text>
          )}
        </View>
      </Pressable>
    </View>
  );
}

/**
 * The minimum size of `borde` keeps the button from shrinking when the spinner replaces the word.
 * `cerrar` stretches to the row's height, so the touch area is larger than the visible border.
 */
const styles = StyleSheet.create({
  bloque: { gap: space.s },
  fila: { flexDirection: 'row', minHeight: touchTarget, borderWidth: 1, borderRadius: radius.m },
  cuerpo: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s, paddingLeft: space.m },
  texto: { flex: 1 },
  cerrar: { justifyContent: 'center', padding: space.s },
  borde: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 64,
    minHeight: 28,
    paddingHorizontal: space.s,
    borderWidth: 1,
    borderRadius: radius.s,
  },
});
