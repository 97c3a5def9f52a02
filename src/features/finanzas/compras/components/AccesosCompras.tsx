/*
 * Draws three shortcuts for purchases: scanning, the inbox and manual entry, each of which hands
 * its destination to onIr. Two hooks supply the props that say whether scanning and manual entry
 * are available; the inbox takes none.
 */
import type { Href } from 'expo-router';

import {
  Acceso,
  Accesos,
  destinoPendiente,
  FINANCE_COMPRA_NUEVA,
  FINANCE_ESCANER,
  useCapturaDisponible,
  useEscrituraDisponible,
} from '@/features/finanzas/base';

interface AccesosComprasProps {
  /** Captures that wait on the phone. */
  enCola: number;
  /** Undefined when the count has not come. */
  porRevisar: number | undefined;
  onIr: (destino: Href) => void;
}

function detalleBandeja(enCola: number, porRevisar: number | undefined) {
  // Captures on the phone win over the review count: enCola 2 with porRevisar 5 gives "2 en el
  // teléfono", while contador still gets the 5.
  if (enCola > 0) return `${enCola} en el teléfono`;
  // An unknown count gives no text, so it is not taken for zero, which reads "Nada por revisar".
  if (porRevisar === undefined) return null;
  return porRevisar > 0 ? `${porRevisar} por revisar` : 'Nada por revisar';
}

export function AccesosCompras({ enCola, porRevisar, onIr }: AccesosComprasProps) {
  const captura = useCapturaDisponible();
  const escritura = useEscrituraDisponible();
  return (
    <Accesos>
      <Acceso
        icono="camera"
        texto="Escanear"
        detalle="Foto, galería o PDF"
        {...captura}
        onPress={() => onIr(FINANCE_ESCANER)}
      />
      <Acceso
        icono="inbox"
        texto="Bandeja"
        detalle={detalleBandeja(enCola, porRevisar)}
        contador={porRevisar}
        onPress={() => onIr(destinoPendiente('por_revisar'))}
      />
      <Acceso
        icono="edit-3"
        texto="Compra manual"
        detalle="Sin documento"
        {...escritura}
        onPress={() => onIr(FINANCE_COMPRA_NUEVA)}
      />
    </Accesos>
  );
}
