/*
 * Puts one bank movement on the screen and joins its parts: header, existing matches, proposals,
 * selection footer and the sheets for searching and for explaining a difference. `situacionDe` and
 * `accionesPermitidas` say what the movement allows, and `useEmparejar` holds the selection and
 * carries out matching and undoing. The children report taps, which go to that hook or to the
 * caller; the only state kept here is whether the search is open.
 */
import { useState } from 'react';

import { accionesPermitidas, AvisoBloqueo, useEscrituraDisponible } from '@/features/finanzas/base';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useRecargaManual } from '@/shared/ui/screen/useRecargaManual';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { slate } from '@/shared/ui/theme/tokens';

import { useEmparejar } from '../../hooks/useEmparejar';
import { useBancos } from '../../queries';
import { situacionDe } from '../../rules/detalleMovimiento';
import { facturaDe } from '../../rules/seleccion';
import type { DocumentoCasado, MovimientoBanco } from '../../services/registros';
import { BuscarDocumentoSheet } from './BuscarDocumentoSheet';
import { CabeceraMovimiento } from './CabeceraMovimiento';
import { MotivoDiferenciaSheet } from './MotivoDiferenciaSheet';
import { PieSeleccion } from './PieSeleccion';
import { PropuestasConciliar } from './PropuestasConciliar';
import { YaEmparejado } from './YaEmparejado';

interface DetalleMovimientoProps {
  movimiento: MovimientoBanco;
  /**
   * Has to return the promise of the reload, since the pull-to-refresh waits on it together with
   * the accounts.
   */
  onRecargar: () => Promise<unknown>;
  onAbrir: (documento: DocumentoCasado) => void;
  onNuevo: () => void;
}

export function DetalleMovimiento({ movimiento, onRecargar, onAbrir, onNuevo }: DetalleMovimientoProps) {
  const bancos = useBancos();
  // The accounts are reloaded too, because the header may need them to name the movement's
  // account. The joint promise resolves when both are done and rejects as soon as one does.
  const { recargando, recargar } = useRecargaManual(() => Promise.all([onRecargar(), bancos.refetch()]));
  const { disponible, motivo } = useEscrituraDisponible();
  const emparejar = useEmparejar(movimiento);
  const [buscando, setBuscando] = useState(false);

  const { seleccion, medida, ocupado } = emparejar;
  // `completo` and `emparejado` are separate questions. A movement matched in part shows its
  // matches and, below them, proposals for the rest; one that is complete with no match to show
  // gets a notice in place of both.
  const { cargo, restante, completo, conDiario, emparejado } = situacionDe(movimiento);
  // The ledger entries are offered only while this is 0: after a first matched document, only
  // documents can be added.
  const casaciones = movimiento.casaciones.length;
  // Weighs whether writing is available at all together with the state of this movement. Without
  // `emparejar` the proposals stay readable but can't be chosen, and `motivo` goes along to
  // explain why.
  const permitido = accionesPermitidas({
    disponible,
    estadoDoc: { tipo: 'movimiento', restante, casaciones, conciliadoApuntes: conDiario },
  });
  // Needs both a selection and the permission, so the footer goes if writing becomes unavailable
  // while something is selected. Its presence is also the key of `SegundoToque` below, which is
  // therefore mounted anew whenever the footer appears or leaves.
  const pie =
    medida.cuantos > 0 && permitido.emparejar ? (
      <PieSeleccion
        medida={medida}
        ocupado={ocupado}
        onVaciar={emparejar.vaciar}
        onConfirmar={emparejar.confirmarSeleccion}
      />
    ) : null;

  return (
    <>
      <Pantalla
        background={slate[100]}
        footer={pie}
        refreshControl={<Recarga refreshing={recargando} onRefresh={recargar} />}
      >
        <CabeceraMovimiento movimiento={movimiento} cuentas={bancos.cuentas} />
        {emparejado ? (
          <YaEmparejado
            movimiento={movimiento}
            puedeDeshacer={permitido.deshacerCasacion || permitido.deshacerConciliacion}
            ocupado={ocupado}
            onAbrir={onAbrir}
            onDeshacerCasacion={emparejar.deshacerCasacion}
            onDeshacerConciliacion={emparejar.deshacerConciliacion}
          />
        ) : null}
        {completo ? null : (
          <PropuestasConciliar
            {...movimiento.propuestas}
            {...seleccion}
            cargo={cargo}
            ofrecerApuntes={casaciones === 0}
            soloLectura={!permitido.emparejar}
            motivoSoloLectura={motivo}
            onTocarFactura={emparejar.tocarFactura}
            onToggleFactura={(propuesta) => emparejar.alternar(facturaDe(propuesta))}
            onTocarApunte={emparejar.tocarApunte}
            onElegirApunte={emparejar.elegirApunte}
            onQuitarOtro={emparejar.alternar}
            onBuscar={() => setBuscando(true)}
            onNuevo={onNuevo}
          />
        )}
        {completo && permitido.hayAccionesBloqueadas ? <AvisoBloqueo motivo={motivo} /> : null}
        {completo && !emparejado ? (
          <LineaAviso>
            Este movimiento figura como conciliado pero no trae detalle del emparejamiento.
          </LineaAviso>
        ) : null}
      </Pantalla>
      {/* The footer comes and goes under the finger. */}
      <SegundoToque key={pie ? 'con pie' : 'sin pie'} />
      <CadaApertura visible={emparejar.motivo.visible}>
        <MotivoDiferenciaSheet {...emparejar.motivo} />
      </CadaApertura>
      <CadaApertura visible={buscando}>
        <BuscarDocumentoSheet
          visible={buscando}
          cargo={cargo}
          yaElegidas={new Set(seleccion.seleccionFacturas.keys())}
          onClose={() => setBuscando(false)}
          onElegir={(factura) => {
            // The same toggle as in the proposals, so a document found by searching joins the one
            // selection that the footer measures. The sheet closes after a single choice.
            emparejar.alternar(factura);
            setBuscando(false);
          }}
        />
      </CadaApertura>
      {emparejar.hoja}
    </>
  );
}
