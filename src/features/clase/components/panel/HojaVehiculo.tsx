import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';

import { type Clase, useCambiarVehiculo } from '@/features/agenda';
import { useMisVehiculos, type Vehiculo } from '@/features/vehiculos';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { Carga } from '@/shared/ui/states/Carga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { avisarFallo } from '../../hooks/avisarFallo';

interface HojaVehiculoProps {
  clase: Clase;
  /** The change sends the class's times again: while they may be old, it would move the class back. */
  anticuada: boolean;
  visible: boolean;
  onClose: () => void;
  /** Above the vehicles. */
  children?: ReactNode;
}

export function HojaVehiculo({ clase, anticuada, visible, onClose, children }: HojaVehiculoProps) {
  const misVehiculos = useMisVehiculos();
  const { mutateAsync, isPending, variables } = useCambiarVehiculo();
  const sigueAbierta = useSigueAbierta(visible);

  function elegir({ id_vehiculo: vehiculoId, matricula }: Vehiculo) {
    if (vehiculoId === clase.vehiculo_id) return onClose();
    void mutateAsync({ clase, vehiculoId }).then(
      () => {
        if (sigueAbierta()) onClose();
        showToast(`Vehículo cambiado a ${matricula}.`, 'success', 'Guardado');
      },
      avisarFallo('No se pudo cambiar el vehículo', { 409: 'Ese vehículo está ocupado a esa hora.' }),
    );
  }

  return (
    <Hoja
      visible={visible}
      title="Vehículo"
      onClose={onClose}
      footer={
        <Button variant="ghost" size="lg" onPress={onClose}>
          Cerrar
        </Button>
      }
    >
      {children}
      <Carga query={misVehiculos} loadingText="Cargando vehículos…">
        {({ vehiculos }) =>
          vehiculos.length === 0 ? (
            <Vacio icon="mci:car-outline" title="No tienes vehículos asignados todavía" />
          ) : (
            vehiculos.map((vehiculo) => (
              <FilaVehiculo
                key={vehiculo.id_vehiculo}
                vehiculo={vehiculo}
                actual={vehiculo.id_vehiculo === clase.vehiculo_id}
                loading={isPending && variables.vehiculoId === vehiculo.id_vehiculo}
                disabled={isPending || anticuada}
                onPress={() => elegir(vehiculo)}
              />
            ))
          )
        }
      </Carga>
    </Hoja>
  );
}

interface FilaVehiculoProps {
  vehiculo: Vehiculo;
  actual: boolean;
  loading: boolean;
  disabled: boolean;
  onPress: () => void;
}

const FilaVehiculo = ({
  vehiculo: { matricula, marca, modelo },
  actual,
  loading,
  disabled,
  onPress,
}: FilaVehiculoProps) => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={actual}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.fila, (actual || pressed) && styles.actual, disabled && styles.off]}
  >
    {loading ? (
      <ActivityIndicator size="small" color={tone.navy} />
    ) : (
      <Icono
        name={actual ? 'mci:check-circle' : 'mci:circle-outline'}
        color={actual ? tone.navy : slate[400]}
      />
    )}
    <Text tone="muted" style={styles.texto}>
      <Text strong>{matricula}</Text>
      {marca ? `  ·  ${marca}${modelo ? ` ${modelo}` : ''}` : ''}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  fila: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 52,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
    backgroundColor: slate[50],
  },
  actual: { backgroundColor: tone.navySoft },
  off: { opacity: 0.5 },
  texto: { flex: 1 },
});
