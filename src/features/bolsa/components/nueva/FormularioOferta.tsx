/*
 * Holds the draft of a new offer and takes it through publishing. Both groups of fields edit the
 * same draft, and from it and the status come the data to send, or the reason why it can't be sent
 * yet. The first attempt goes without a PIN; if one is asked for, the window opens and confirming
 * it publishes the same data with the PIN added.
 */
import { useSinGuardar } from '@/shared/hooks/sinGuardar';
import { Button } from '@/shared/ui/basics/Button';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { MotivoApagado } from '@/shared/ui/states/MotivoApagado';

import { useBorrador } from '../../hooks/useBorrador';
import { usePublicar } from '../../hooks/usePublicar';
import { datosNuevaOferta, faltaEnOferta } from '../../rules/nuevaOferta';
import type { EstadoBolsa } from '../../services/estado';
import { CamposCondiciones } from './CamposCondiciones';
import { CamposServicio } from './CamposServicio';
import { PinModal } from './PinModal';

interface FormularioOfertaProps {
  /** Names one school at least. */
  estado: EstadoBolsa;
  /**
   * Handed to `usePublicar`, not called from the form itself.
   */
  onPublicada: () => void;
}

export function FormularioOferta({ estado, onPublicada }: FormularioOfertaProps) {
  const [borrador, cambiar] = useBorrador(estado);
  // A non-null `pinPedido` opens the PIN window and carries its error. It also turns off the
  // loading state of the button behind, since the window shows its own.
  const { busy, pinPedido, cerrarPin, publicar } = usePublicar(onPublicada);
  // Recomputed on each render, so a PIN confirmed later goes with the current data and not with a
  // copy from the first attempt. Falsy data disables the button.
  const datos = datosNuevaOferta(borrador, estado);
  const campos = { estado, borrador, onChange: cambiar };
  // Only zones and price count as work to lose: a draft with price "30" and no zones does, one
  // where only the places were changed does not.
  useSinGuardar(borrador.zonas.length > 0 || borrador.precio !== '');
  return (
    <>
      <Pantalla
        footer={
          <>
            <MotivoApagado motivo={faltaEnOferta(borrador, estado)} />
            <Button
              size="lg"
              fullWidth
              disabled={!datos || busy}
              loading={busy && !pinPedido}
              onPress={() => datos && publicar(datos)}
            >
              {borrador.activar ? 'Publicar oferta' : 'Guardar en pausa'}
            </Button>
          </>
        }
      >
        <Quieto value={busy}>
          <CamposServicio {...campos} />
          <CamposCondiciones {...campos} />
        </Quieto>
      </Pantalla>
      <PinModal
        visible={pinPedido !== null}
        busy={busy}
        error={pinPedido?.error ?? null}
        onCancel={cerrarPin}
        // A status that came meanwhile may rule the offer out: the form says why.
        onConfirm={(pin) => (datos ? publicar({ ...datos, pin }) : cerrarPin())}
      />
    </>
  );
}
