/*
 * Shows one event in a sheet and, when it comes from a request, lets that request be withdrawn.
 * The event's `solicitudId` decides the content: null gives a plain notice, a number gives the two
 * buttons. A withdrawal runs through the mutation, then closes the sheet if it is still open and
 * reports by toast; a failure leaves it open.
 */
import { statusDe } from '@/shared/api/statusDe';
import { franjaEscrita } from '@/shared/format/horas';
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { Button } from '@/shared/ui/basics/Button';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { useRetirarSolicitud } from '../../hooks/solicitudes/useSolicitudes';
import type { EventoAgenda } from '../../services/agenda';

interface RetirarEventoProps {
  /** The sheet is open while there is one. */
  evento: EventoAgenda | null;
  onClose: () => void;
  onVerMisSolicitudes: () => void;
}

function avisarFallo(error: unknown) {
  // A 409 is told apart because trying again will not help there. An error with another status, or
  // with none, gets the general text.
  const resuelta = statusDe(error) === 409;
  const texto = resuelta
    ? 'Ya está aprobada: solo gestión puede anularla.'
    : 'No se pudo retirar la solicitud.';
  showToast(texto, 'error', 'Error');
}

/** An event on which the office has a say: the instructor can at most withdraw the request that it comes from. */
export function RetirarEventoSheet({ evento, onClose, onVerMisSolicitudes }: RetirarEventoProps) {
  // `evento` turns null on closing, while the sheet still needs something to draw. So the content
  // reads `mostrado`, and `visible` and the buttons' `disabled` read `evento`.
  const mostrado = useLastPresent(evento);
  const retirada = useRetirarSolicitud();
  const sigueAbierta = useSigueAbierta(evento && evento.claseId);
  if (!mostrado) return null;
  const { etiqueta, pendiente, solicitudId } = mostrado;

  function retirar(id: number) {
    // The failure handler is the second argument of `then`, so it hears of a failed withdrawal but
    // not of an error thrown by the success handler.
    retirada.mutateAsync(id).then(() => {
      // The answer may come after the sheet was closed. Just the closing depends on that; the
      // toast is shown either way.
      if (sigueAbierta()) onClose();
      showToast('Solicitud retirada.', 'success', 'Retirada');
    }, avisarFallo);
  }

  return (
    <Hoja
      visible={evento !== null}
      onClose={onClose}
      title={etiqueta || 'Evento'}
      subtitle={`${franjaEscrita(mostrado)} · ${pendiente ? 'pendiente de aprobar' : 'aprobada'}`}
    >
      {solicitudId === null ? (
        <LineaAviso tone="muted">Este evento lo puso la oficina: solo gestión puede quitarlo.</LineaAviso>
      ) : (
        <>
          <Button
            variant="destructive"
            size="lg"
            accessibilityLabel="Retirar solicitud"
            disabled={retirada.isPending || !evento}
            onPress={() => retirar(solicitudId)}
          >
            {retirada.isPending ? 'Retirando…' : 'Retirar solicitud'}
          </Button>
          <Button
            variant="outline"
            size="lg"
            accessibilityLabel="Ver mis solicitudes"
            disabled={!evento}
            onPress={() => {
              onClose();
              onVerMisSolicitudes();
            }}
          >
            Mis solicitudes
          </Button>
          {pendiente ? null : (
            <LineaAviso tone="muted">
              Ya está aprobada: si la retiras y gestión no lo permite, habla con la oficina.
            </LineaAviso>
          )}
        </>
      )}
    </Hoja>
  );
}
