/*
 * Shows a sheet with the instructor's vehicles as radio rows and puts the tapped one on the class.
 * Carga hands the loaded list to the rows, a tap goes through elegir to the change mutation, and
 * the mutation's own pending state and variables drive the row spinner and lock the list. Closing
 * the sheet does not cancel a request under way.
 */
import type { ReactNode } from 'react';

import { type Clase, useCambiarVehiculo } from '@/features/agenda';
import { useMisVehiculos, type Vehiculo } from '@/features/vehiculos';
import { juntar } from '@/shared/format/texto';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { Button } from '@/shared/ui/basics/Button';
import { showToast } from '@/shared/ui/feedback/showToast';
import { FilaRadio } from '@/shared/ui/forms/FilaRadio';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { Carga } from '@/shared/ui/states/Carga';
import { Vacio } from '@/shared/ui/states/Vacio';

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
  // variables holds the input of the latest call, so while isPending the row whose id equals
  // variables.vehiculoId shows the spinner and the others are just disabled.
  const { mutateAsync, isPending, variables } = useCambiarVehiculo();
  const sigueAbierta = useSigueAbierta(visible);

  function elegir({ id_vehiculo: vehiculoId, matricula }: Vehiculo) {
    // The vehicle the class already has needs no request: the tap simply closes.
    if (vehiculoId === clase.vehiculo_id) return onClose();
    // On failure the sheet stays open for another choice; a 409 gets its own text in place of the
    // server's.
    void mutateAsync({ clase, vehiculoId, matricula }).then(
      () => {
        // If the sheet was closed during the request, onClose is not called again, but the success
        // is still told.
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
              <FilaRadio
                key={vehiculo.id_vehiculo}
                titulo={vehiculo.matricula}
                detalle={juntar(' ', vehiculo.marca, vehiculo.modelo)}
                elegida={vehiculo.id_vehiculo === clase.vehiculo_id}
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
