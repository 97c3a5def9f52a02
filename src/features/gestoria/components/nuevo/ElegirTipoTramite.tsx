/*
 * Lists the kinds of procedure from a constant table and reports the id of the one that is
 * pressed. The table drives everything: texts, icon, colours, and whether a row can be pressed.
 * The id type is derived from the same table, so a new entry widens it and the callers' handlers
 * are checked against it.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { IconoCoche } from '@/shared/ui/basics/IconoCoche';
import { Text } from '@/shared/ui/basics/Text';
import { Paso } from '@/shared/ui/screen/Paso';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

/**
 * `as const` keeps the ids and icon names as literal types. That makes `TipoTramite['id']` a union
 * of the three ids, and lets the check for 'coche' narrow the rest to names that `Icono` accepts.
 * Without it both would be plain strings.
 */
const TIPOS_TRAMITE = [
  {
    id: 'transferencia',
    etiqueta: 'Transferencia',
    sub: 'Compraventa de vehículo',
    disponible: true,
    icono: 'coche',
  },
  { id: 'renta', etiqueta: 'Renta', sub: 'Próximamente', disponible: false, icono: 'file-text' },
  { id: 'otro', etiqueta: 'Otro trámite', sub: 'Próximamente', disponible: false, icono: 'more-horizontal' },
] as const;

export type TipoTramite = (typeof TIPOS_TRAMITE)[number];

/**
 * `onElegir` is typed for any id in the table, but a disabled row does not fire its press. With
 * the present entries just 'transferencia' gets through.
 */
export const ElegirTipoTramite = ({ onElegir }: { onElegir: (id: TipoTramite['id']) => void }) => (
  <Paso title="¿Qué trámite quieres hacer?">
    {TIPOS_TRAMITE.map(({ id, etiqueta, sub, disponible, icono }) => {
      // Tints the icon in every row, but the heading only when the row is unavailable; an
      // available heading keeps its default colour.
      const color = disponible ? KovriColors.blue : slate[400];
      // In a style array the later entry wins, so `azul` replaces the grey background of `icono`.
      // The row's grey background serves both as feedback for a press and as the look of an
      // unavailable row. 'coche' is drawn by its own component, the other names by `Icono`.
      return (
        <Pressable
          key={id}
          accessibilityRole="button"
          accessibilityLabel={etiqueta}
          disabled={!disponible}
          onPress={() => onElegir(id)}
          style={({ pressed }) => [styles.tipo, (pressed || !disponible) && styles.gris]}
        >
          <View style={[styles.icono, disponible && styles.azul]}>
            {icono === 'coche' ? (
              <IconoCoche size={34} color={color} />
            ) : (
              <Icono name={icono} size={30} color={color} />
            )}
          </View>
          <View style={styles.textos}>
            <Text variant="headline" style={!disponible && { color }}>
              {etiqueta}
            </Text>
            <Text variant="caption" tone="muted">
              {sub}
            </Text>
          </View>
          {disponible ? <Icono name="chevron-right" color={slate[400]} /> : null}
        </Pressable>
      );
    })}
  </Paso>
);

const styles = StyleSheet.create({
  tipo: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
  },
  gris: { backgroundColor: slate[100] },
  icono: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 56,
    borderRadius: radius.m,
    backgroundColor: slate[200],
  },
  azul: { backgroundColor: tone.navySoft },
  textos: { flex: 1 },
});
