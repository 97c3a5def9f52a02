import { Pressable, StyleSheet, View } from 'react-native';

import { juntar } from '@/shared/format/texto';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { accent, radius, slate, space } from '@/shared/ui/theme/tokens';

import { etiquetaCuenta, numeroDeCuenta } from '../../rules/etiquetaCuenta';
import type { CuentaBancaria } from '../../services/cuentasBancarias';

interface Eleccion {
  elegida: boolean;
  disabled?: boolean;
  onPress: () => void;
}

interface FilaCuentaProps extends Eleccion {
  nombre: string;
  detalle: string | null;
  label: string;
}

const FilaCuenta = ({ nombre, detalle, label, elegida, disabled, onPress }: FilaCuentaProps) => (
  <Pressable
    role="radio"
    aria-checked={elegida}
    aria-label={label}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.fila, elegida && styles.elegida, pressed && styles.pulsada]}
  >
    <Icono name={elegida ? 'check-circle' : 'circle'} color={elegida ? accent : slate[400]} />
    <View style={styles.textos}>
      <Text strong numberOfLines={1}>
        {nombre}
      </Text>
      {detalle ? (
        <Text variant="caption" tone="muted" figures>
          {detalle}
        </Text>
      ) : null}
    </View>
  </Pressable>
);

export const CuentaOpcion = ({ cuenta, ...eleccion }: Eleccion & { cuenta: CuentaBancaria }) => (
  <FilaCuenta
    nombre={cuenta.nombre}
    detalle={numeroDeCuenta(cuenta)}
    label={etiquetaCuenta(cuenta)}
    {...eleccion}
  />
);

const ADMINISTRADOR = 'Cuenta del administrador';

export const AdministradorOpcion = ({
  cuenta: { codigo, nombre },
  ...eleccion
}: Eleccion & { cuenta: { codigo: string; nombre: string } }) => (
  <FilaCuenta
    nombre={ADMINISTRADOR}
    detalle={juntar(' · ', codigo, nombre)}
    label={juntar(' · ', ADMINISTRADOR, codigo)}
    {...eleccion}
  />
);

const styles = StyleSheet.create({
  fila: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 56,
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
  },
  elegida: { borderColor: accent, backgroundColor: slate[50] },
  pulsada: { backgroundColor: slate[100] },
  textos: { flex: 1 },
});
