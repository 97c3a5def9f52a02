import { idDeEnlace } from '@/shared/navigation/idDeEnlace';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';
import { tone } from '@/shared/ui/theme/tokens';

import { ErrorLista } from '../components/ErrorLista';
import { FichaVehiculo } from '../components/ficha/FichaVehiculo';
import { useMisVehiculos } from '../queries';

/** The full record of one of the instructor's vehicles. */
export function VehiculoDetalleScreen({ id, seccion }: { id?: string; seccion?: string }) {
  const lista = useMisVehiculos();
  const vehiculo = lista.data?.vehiculos.find(({ id_vehiculo }) => id_vehiculo === idDeEnlace(id));

  function contenido() {
    const aviso = lista.isError ? <SinActualizar onRetry={lista.refetch} loading={lista.isFetching} /> : null;
    if (vehiculo) return <FichaVehiculo key={id} vehiculo={vehiculo} seccion={seccion} aviso={aviso} />;
    // A list that the phone kept may not know the vehicle yet: only the platform can say that it is not there.
    if (lista.isError) return <ErrorLista lista={lista} />;
    if (!lista.data || lista.isFetching) return <Cargando />;
    return (
      <Mensaje icon="alert-triangle" color={tone.danger} title="Vehículo no encontrado entre tus asignados" />
    );
  }

  return <Pantalla scroll={false}>{contenido()}</Pantalla>;
}
