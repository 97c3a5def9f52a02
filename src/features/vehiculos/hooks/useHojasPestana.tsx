/*
 * Holds the state of the sheets that the vehicles tab can open and renders them together.
 * `accionesDe` builds the tap handlers for one vehicle, and a handler puts that vehicle, or its
 * id, into the sheet's own state. `hojas` reads only that state, so changing the vehicle in the
 * tab does not redirect an open sheet.
 */
import { showToast } from '@/shared/ui/feedback/showToast';

import { HojaNuevoTicket } from '../components/hojas/HojaNuevoTicket';
import { RegistrarKmModal } from '../components/hojas/RegistrarKmModal';
import { SubirItvModal } from '../components/hojas/SubirItvModal';
import { SubirPapelModal } from '../components/hojas/SubirPapelModal';
import { TALLER_VACIO, TallerModal } from '../components/hojas/TallerModal';
import { useVehiculoDetalle } from '../queries';
import type { Vehiculo } from '../services/registros';
import { useEntradas } from './useEntradas';
import { useHoja } from './useHoja';
import { useNuevoTicket } from './useNuevoTicket';
import { useSubidaItv } from './useSubidaItv';

/** A sheet's vehicle with its km of now, whichever vehicle the tab shows meanwhile. */
function useKmDe(vehiculos: Vehiculo[], vehiculoId: number | undefined, visible: boolean) {
  // What the tab has loaded will do: opening a sheet fetches nothing.
  const detalle = useVehiculoDetalle(visible ? vehiculoId : undefined, Infinity).data;
  // The loaded detail goes first, then the vehicle's row in the list, then null. With `??` a km of
  // 0 still counts as a figure.
  return detalle?.km ?? vehiculos.find(({ id_vehiculo }) => id_vehiculo === vehiculoId)?.km ?? null;
}

const avisarSinItv = () =>
  showToast(
    'Subir la ITV desde la app llegará con la próxima actualización del servidor',
    'warning',
    'Todavía no',
  );

/** The sheets of the vehicles tab. Each works on the vehicle that was shown when its action was tapped. */
export function useHojasPestana(vehiculos: Vehiculo[], hoy: string, onAccion: () => void) {
  // Only the id is kept here, so the km shown is looked up anew at each render and follows a later
  // change. The policy sheet below keeps the whole vehicle, as it was when tapped.
  const km = useHoja<number>();
  const kmActual = useKmDe(vehiculos, km.datos ?? undefined, km.visible);
  const taller = useEntradas(TALLER_VACIO);
  const kmTaller = useKmDe(vehiculos, taller.vehiculoId, taller.visible);
  const poliza = useHoja<Vehiculo>();
  const itv = useSubidaItv();
  // No text is given for a photo that is not a ticket or could not be read, so those two cases
  // show no toast here.
  const ticket = useNuevoTicket({
    decimal: '.',
    leido: ['Datos extraídos del ticket, revísalos', 'success', 'Ticket leído'],
  });

  // Gives back a handler and runs nothing yet. On the tap `onAccion` goes first, before any sheet
  // or photo question opens.
  const accion = (abrir: () => void) => () => {
    onAccion();
    abrir();
  };
  const accionesDe = (vehiculo: Vehiculo, conItv: boolean) => ({
    gasolina: accion(() => void ticket.abrirSubirTicket(vehiculo.id_vehiculo)),
    km: accion(() => km.abrir(vehiculo.id_vehiculo)),
    taller: accion(() => taller.abrir(vehiculo.id_vehiculo)),
    itv: accion(() => (conItv ? void itv.abrirSubirItv(vehiculo) : avisarSinItv())),
    poliza: accion(() => poliza.abrir(vehiculo)),
  });

  // Three of the sheets are mounted at their first opening and stay so after closing, because
  // their data outlives it; that lets them slide out with their content.
  const hojas = (
    <>
      <HojaNuevoTicket ticket={ticket} variante="pestana" />
      {km.datos === null ? null : (
        <RegistrarKmModal
          visible={km.visible}
          vehiculoId={km.datos}
          kmActual={kmActual}
          onClose={km.cerrar}
        />
      )}
      <TallerModal visita={taller} kmActual={kmTaller} hoy={hoy} />
      {itv.hoja ? <SubirItvModal {...itv.hoja} /> : null}
      {poliza.datos ? (
        <SubirPapelModal
          visible={poliza.visible}
          vehiculoId={poliza.datos.id_vehiculo}
          matricula={poliza.datos.matricula}
          papel="poliza"
          sustituir={false}
          onClose={poliza.cerrar}
          onSubido={poliza.cerrar}
        />
      ) : null}
    </>
  );
  return { accionesDe, hojas };
}
