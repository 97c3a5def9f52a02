/*
 * Joins the hooks of one receipt to the parts that draw it. useReciboAlDia supplies the data and
 * keeps it fresh, while the action and link hooks ask for it again after a change, so the new
 * answer comes back through the same query. The parts below get the receipt and callbacks and
 * fetch nothing themselves here.
 */
import { useVolver } from '@/shared/navigation/useVolver';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { slate } from '@/shared/ui/theme/tokens';

import { AccionesRecibo } from '../components/detalle/AccionesRecibo';
import { CabeceraRecibo } from '../components/detalle/CabeceraRecibo';
import { DatosRecibo } from '../components/detalle/DatosRecibo';
import { FirmaYAuditoria } from '../components/detalle/FirmaYAuditoria';
import { useAccionesRecibo } from '../hooks/useAccionesRecibo';
import { useEnlaceFirma } from '../hooks/useEnlaceFirma';
import { useReciboAlDia } from '../hooks/useReciboAlDia';
import { accionesDe } from '../rules/acciones';

/** One receipt in full, with its signature link and what the office can do to it. */
export function ReciboDetalleScreen({ id }: { id: string }) {
  const query = useReciboAlDia(id);
  const { pulled, onRefresh } = useRecarga(query);
  const role = useAuthStore((state) => state.user?.role);
  // The way back is handed over as the step after a deletion; resetting or voiding stays on this
  // screen.
  const { enCurso, pedir } = useAccionesRecibo(id, useVolver());
  const { handleOpenFirmaLink, handleShareFirmaLink } = useEnlaceFirma(id);
  // A receipt that could not be fetched again may have been signed or voided since: nobody should act on it.
  const recibo = query.isError ? null : query.data;

  // Covers three cases: the first answer is still due, the fetch failed, or the answer held no
  // receipt. The last is null without an error, no longer pending, and so shows the error view
  // with its retry too.
  if (!recibo)
    return (
      <Pantalla background={slate[100]}>
        {query.isPending ? (
          <Cargando text="Cargando recibo..." />
        ) : (
          <ErrorCarga
            icon="alert-circle"
            color="#ef4444"
            title="Error al cargar"
            text="No se pudo cargar el recibo"
            loading={query.isFetching}
            onRetry={query.refetch}
          />
        )}
      </Pantalla>
    );
  // From here the receipt is the latest one fetched with success. The buttons follow from its
  // state and the user's role, so a signature that arrives with a refresh changes them without
  // further code.
  return (
    <Pantalla
      background={slate[100]}
      refreshControl={<Recarga refreshing={pulled} onRefresh={() => void onRefresh()} />}
    >
      <CabeceraRecibo recibo={recibo} />
      <DatosRecibo recibo={recibo} />
      <FirmaYAuditoria
        recibo={recibo}
        onAbrir={() => void handleOpenFirmaLink(recibo)}
        onCompartir={() => handleShareFirmaLink(recibo)}
      />
      <AccionesRecibo
        acciones={accionesDe(recibo, role)}
        enCurso={enCurso}
        onPress={(accion) => void pedir(accion)}
      />
    </Pantalla>
  );
}
