import { showToast } from '@/shared/ui/feedback/showToast';

import { HojaNuevoTicket } from '../components/hojas/HojaNuevoTicket';
import { RegistrarKmModal } from '../components/hojas/RegistrarKmModal';
import { SubirItvModal } from '../components/hojas/SubirItvModal';
import { SubirPapelModal } from '../components/hojas/SubirPapelModal';
import { TallerModal } from '../components/hojas/TallerModal';
import { useVehiculoDetalle } from '../queries';
import type { Vehiculo } from '../services/registros';
import { useHoja } from './useHoja';
import { useNuevoTicket } from './useNuevoTicket';
import { useSubidaItv } from './useSubidaItv';

/** A sheet's own vehicle with its km of now, whichever vehicle the tab shows meanwhile. */
function useHojaConKm(vehiculos: Vehiculo[]) {
  const { datos, visible, abrir, cerrar } = useHoja<Vehiculo>();
  // What the tab has loaded will do: opening a sheet fetches nothing.
  const detalle = useVehiculoDetalle(visible ? datos?.id_vehiculo : undefined, Infinity).data;
  const enLista = vehiculos.find(({ id_vehiculo }) => id_vehiculo === datos?.id_vehiculo);
  const props = datos && {
    visible,
    vehiculoId: datos.id_vehiculo,
    kmActual: detalle?.km ?? (enLista ?? datos).km,
    onClose: cerrar,
  };
  return { abrir, props };
}

const avisarSinItv = () =>
  showToast(
    'Subir la ITV desde la app llegará con la próxima actualización del servidor',
    'warning',
    'Todavía no',
  );

/** The sheets of the vehicles tab. Each works on the vehicle that was shown when its action was tapped. */
export function useHojasPestana(vehiculos: Vehiculo[], hoy: string) {
  const km = useHojaConKm(vehiculos);
  const taller = useHojaConKm(vehiculos);
  const poliza = useHoja<Vehiculo>();
  const itv = useSubidaItv();
  const ticket = useNuevoTicket({
    decimal: '.',
    leido: ['Datos extraídos del ticket, revísalos', 'success', 'Ticket leído'],
  });

  const accionesDe = (vehiculo: Vehiculo, conItv: boolean) => ({
    gasolina: () => void ticket.abrirSubirTicket(vehiculo.id_vehiculo),
    km: () => km.abrir(vehiculo),
    taller: () => taller.abrir(vehiculo),
    itv: () => (conItv ? void itv.abrirSubirItv(vehiculo) : avisarSinItv()),
    poliza: () => poliza.abrir(vehiculo),
  });

  const hojas = (
    <>
      <HojaNuevoTicket ticket={ticket} variante="pestana" />
      {km.props ? <RegistrarKmModal {...km.props} /> : null}
      {taller.props ? <TallerModal {...taller.props} hoy={hoy} onRegistrado={taller.props.onClose} /> : null}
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
