/*
 * Reads the km state of a class once and decides whether there is anything to ask. With a vehicle
 * and no reading yet, it creates the closing job and shows the form on it. In the other cases it
 * tells the instructor why and leaves; until the answer comes, a loading screen stands.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { showToast } from '@/shared/ui/feedback/showToast';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';

import { FormularioKm } from '../components/cierre/FormularioKm';
import { NoValida } from '../components/firma/NoValida';
import { useSalir } from '../hooks/useSalir';
import { YA_REGISTRADOS } from '../rules/respuestaKm';
import { type CierreKm, crearCierreKm } from '../jobs/cierreKm';
import { type EstadoKm, getKmEstado } from '../services/km';
import { terminarCierre } from '../jobs/terminarCierre';

const SIN_ESTADO =
  'No se pudo cargar el estado. La clase queda pendiente de cierre; retómala desde la agenda.';

/** The last step of closing a class with a vehicle: the odometer at the arrival. */
export function KmCierreScreen({ claseId }: { claseId: number | null }) {
  const { salir } = useSalir();
  if (claseId === null) return <NoValida title="Clase no válida" onVolver={salir} />;
  return <KmCierre key={claseId} claseId={claseId} salir={salir} />;
}

function KmCierre({ claseId, salir }: { claseId: number; salir: () => void }) {
  const estaDelante = useEstaDelante();
  const [abierto, setAbierto] = useState<{ cierre: CierreKm; vehiculo: NonNullable<EstadoKm['vehiculo']> }>();

  // An effect event sees the latest salir without being a dependency, so a new function does not
  // cause a second read.
  const recibir = useEffectEvent((estado: EstadoKm | null) => {
    if (estado?.vehiculo && !estado.ya_registrado) {
      const cierre = crearCierreKm(claseId, estado, { estaDelante, salir });
      return setAbierto({ cierre, vehiculo: estado.vehiculo });
    }
    // Null means that the read failed, so the closing is not ended here and stays pending.
    if (!estado) showToast(SIN_ESTADO, 'error', 'Sin conexión');
    else
      terminarCierre(
        claseId,
        estado,
        estado.vehiculo ? YA_REGISTRADOS : 'Clase cerrada (sin vehículo asignado).',
      );
    salir();
  });
  // Read once and never from the cache: this answer may end the closing by itself.
  useEffect(() => {
    // An answer that comes after leaving, or for an earlier id, is dropped: it must not show a
    // toast or end a closing.
    let abierta = true;
    void getKmEstado(claseId)
      .catch(() => null)
      .then((estado) => abierta && recibir(estado));
    return () => {
      abierta = false;
    };
  }, [claseId]);
  // borrarFotos is returned, not called: React runs it as the cleanup when the screen goes.
  useEffect(() => abierto?.cierre.borrarFotos, [abierto]);

  return abierto ? (
    <>
      <FormularioKm {...abierto} />
      <SegundoToque />
    </>
  ) : (
    <Pantalla>
      <Cargando />
    </Pantalla>
  );
}
