/*
 * Lays out a home page whose content depends on the chosen centre. useCentrosPerfil supplies the
 * centre, which goes to the people search and to the day's query; that query also waits until the
 * list of centres is ready. Permissions decide whether the day's blocks appear, and a failure to
 * load the centres is shown as a failure of the day, since the one cannot be asked for without the
 * other.
 */
import { AltaPendienteCard } from '@/features/alta';
import { useCentrosPerfil } from '@/features/contactos';
import { useJornadaGate } from '@/features/jornada';
import { useIr } from '@/shared/navigation/useIr';
import { useSyncStore } from '@/shared/offline/useSyncStore';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { slate } from '@/shared/ui/theme/tokens';

import { BloqueHoy } from '../components/portada/BloqueHoy';
import { BotonExamenesHoy } from '../components/portada/BotonExamenesHoy';
import { BuscadorPersonas } from '../components/portada/BuscadorPersonas';
import { ContextoPill } from '../components/portada/ContextoPill';
import { GestionesRapidas } from '../components/portada/GestionesRapidas';
import { TarjetaJornada } from '../components/portada/TarjetaAcceso';
import { useTirar } from '../hooks/useTirar';
import { useHoy } from '../queries';
import { gestionesVisibles } from '../rules/gestiones';
import { canModule } from '../rules/permisos';

/** The front desk: where one works, who is at the counter, and what the day holds. */
export function PortadaTeskBusiness() {
  const user = useAuthStore((state) => state.user);
  // Used as the key of the people search: a change of identity remounts it, so nothing typed or
  // found under the former one remains.
  const identidadId = useAuthStore((state) => state.identidadActiva?.id);
  const enLinea = useSyncStore((state) => state.isOnline);
  const ficha = useJornadaGate();
  const ir = useIr();
  const { centros, centroId, centroNombre, elegir, listo, fallo, refetch } = useCentrosPerfil();
  // Either permission is enough to see the day.
  const veHoy = canModule(user, 'gestoria') || canModule(user, 'autoescuela');
  // Only the list of centres tells whether the remembered one still counts.
  const hoy = useHoy(centroId, veHoy && listo);
  // A pull reloads the centres only after they failed; otherwise it renews the day alone, or
  // nothing without the permission.
  const recarga = useTirar([veHoy && hoy, fallo && { refetch }]);

  // While the centres load, the day's query has not started: it is pending but not loading, hence
  // the second half of `cargando`. Once the centres have failed, that pending state no longer
  // counts as loading, and without data it becomes the error.
  return (
    <Pantalla background={slate[100]} refreshControl={<Recarga {...recarga} />}>
      <ContextoPill
        centros={centros}
        centroId={centroId}
        centroNombre={centroNombre}
        onElegirCentro={elegir}
      />
      <BuscadorPersonas key={identidadId} centroId={centroId} onOpen={ir} />
      <AltaPendienteCard />
      <GestionesRapidas filas={gestionesVisibles(user)} onOpen={ir} />
      {veHoy ? (
        <>
          <BotonExamenesHoy items={hoy.data?.examenes?.items} onOpen={ir} />
          <BloqueHoy
            datos={hoy.data}
            cargando={hoy.isLoading || (hoy.isPending && !fallo)}
            error={hoy.isError || (fallo && !hoy.data)}
            sinConexion={!enLinea}
            hayCentro={centroId !== null}
            onOpen={ir}
          />
        </>
      ) : null}
      {ficha ? <TarjetaJornada onOpen={ir} /> : null}
    </Pantalla>
  );
}
