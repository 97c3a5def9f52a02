import { useState } from 'react';

import {
  type DocumentoLeido,
  geocodeCodigoPostal,
  submitIdentidad,
  useNfcScan,
  useTemporales,
} from '@/features/identity-scan';

/** Reads a party's identity card, and counts the readings that gave nobody: a cancelled one too. */
export function useLecturaParte() {
  const nfc = useNfcScan();
  const temporales = useTemporales();
  const [leido, setLeido] = useState<DocumentoLeido | null>(null);
  const [fallos, setFallos] = useState(0);

  /** The chip holds no postcode. By the time it comes, another card may have been read. */
  async function buscarCodigoPostal({ numero, direccion, localidad, provincia }: DocumentoLeido) {
    const codigoPostal = await geocodeCodigoPostal({ direccion, localidad, provincia });
    if (!codigoPostal) return;
    setLeido((actual) =>
      actual?.numero === numero && !actual.codigoPostal ? { ...actual, codigoPostal } : actual,
    );
  }

  async function leer(can: string) {
    setLeido(null);
    const { success, data } = await nfc.startScan(can);
    if (data?.fotoUri) temporales.guardar(data.fotoUri);
    if (!success || !data?.numero) return setFallos((antes) => antes + 1);
    setLeido(data);
    // The procedure carries the reading by itself: it does not depend on the identity service.
    submitIdentidad(data, 'nfc').catch(() => {});
    if (data.direccion && !data.codigoPostal) void buscarCodigoPostal(data);
  }

  return { nfc, leido, fallos, leer };
}
