/*
 * Starts the scan of a document for a contact and hosts whatever the scan opens. The flow lives in
 * useEscanearDni; this component places its outcome under the button.
 */
import { Button } from '@/shared/ui/basics/Button';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { useEscanearDni } from '../../hooks/ficha/useEscanearDni';
import type { FichaContacto } from '../../services/contactos';
import { ChipContacto } from './ChipContacto';

/** The button that scans a document into the contact, with the chip's sheet and the camera that it may open. */
export function EscanearFicha({ id, ficha }: { id: number; ficha: FichaContacto }) {
  // cerrarChip doubles as the flag for the chip sheet: while it is set the sheet is mounted, and
  // the sheet calls it as onTerminar. camaraElemento must stay rendered here for the camera to
  // appear.
  const { escanearDni, enCurso, cerrarChip, origen } = useEscanearDni(id, ficha);
  return (
    <>
      <Button
        size="lg"
        fullWidth
        icon="credit-card"
        loading={enCurso && 'icon'}
        disabled={origen.escaneo.scanning}
        accessibilityHint="Leer el chip, hacer las fotos o subir el documento de este contacto"
        onPress={() => void escanearDni()}
      >
        Escanear DNI / carnet
      </Button>
      {origen.escaneo.error ? <LineaAviso tone="danger">{origen.escaneo.error}</LineaAviso> : null}
      {cerrarChip ? <ChipContacto contactoId={id} ficha={ficha} onTerminar={cerrarChip} /> : null}
      {origen.camaraElemento}
    </>
  );
}
