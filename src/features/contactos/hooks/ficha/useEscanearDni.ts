/*
 * Leads the user through a scan: which document, from which source, and then either the upload of
 * its faces or the reading of its chip. `escanear` holds the decisions and the hook lends it what
 * it needs from the screen. The chip's sheet is tied to it by a promise: `abrirChip` opens the
 * sheet and waits until `cerrarChip` is called with the result.
 */
import { useState } from 'react';

import { MENSAJE_SIN_DNI, motivoRechazo, nfcSoportado, useOrigenDni } from '@/features/identity-scan';
import { isApiError } from '@/shared/api/ApiError';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { avisar } from '@/shared/ui/feedback/avisar';
import { showToast } from '@/shared/ui/feedback/showToast';

import type { FichaContacto } from '../../services/contactos';
import type { Escaneo } from './escaneo';
import { leerChip } from './leerChip';
import { ofrecerChip, PALABRA, preguntarDocumento, type TipoEscaneo } from './preguntas';
import { subirCaras } from './subirCaras';
import type { ResultadoChip } from './useChipContacto';

/** Asks where the document comes from, and again for as long as the chip is chosen and left. */
async function escanear(escaneo: Escaneo, tipo: TipoEscaneo) {
  const { ficha, origen, estaDelante } = escaneo;
  // Only a DNI is read by chip, so for a driving licence the phone is not even asked about NFC.
  const chip = tipo === 'DNI' && (await nfcSoportado());
  // '12 345 z' becomes '12345Z'. A contact without a number gives '', which counts as none below.
  const numero = (ficha.dni_nie ?? '').replace(/\s/g, '').toUpperCase();
  while (estaDelante()) {
    const fuente = await origen.preguntarOrigen(PALABRA[tipo], { tipo, chip });
    if (!fuente || !estaDelante()) return;
    if (fuente !== 'chip') {
      // The faces are stored under the number, so without one they cannot be sent. The chip is
      // then the way to get it, if this phone can read it.
      if (numero) return subirCaras(escaneo, tipo, fuente, numero);
      if (!chip)
        return avisar({
          titulo: 'Sin DNI',
          texto: MENSAJE_SIN_DNI,
          boton: 'Entendido',
          icon: 'alert-circle',
        });
      // A yes goes on to the chip reading below, as if the chip had been chosen at first.
      if (!(await ofrecerChip())) return;
    }
    // Any other outcome goes round again to the question of the source.
    if ((await leerChip(escaneo)) === 'fin') return;
  }
}

/** Scans a document into a contact: its chip, or the pictures of its faces. */
export function useEscanearDni(contactoId: number, ficha: FichaContacto) {
  const origen = useOrigenDni({ camaraTarjeta: true });
  const estaDelante = useEstaDelante();
  const [enCurso, setEnCurso] = useState(false);
  const [chip, setChip] = useState<{ cerrar: (resultado: ResultadoChip) => void } | null>(null);

  const abrirChip = () =>
    new Promise<ResultadoChip>((resolve) =>
      setChip({
        cerrar(resultado) {
          setChip(null);
          resolve(resultado);
        },
      }),
    );

  function fallar(fallo: unknown) {
    const texto = motivoRechazo(fallo) ?? ((isApiError(fallo) && fallo.message) || 'No se pudo subir el DNI');
    showToast(texto, 'error', estaDelante() ? 'Error' : ficha.nombre_completo);
  }

  async function escanearDni() {
    const tipo = await preguntarDocumento();
    if (!tipo) return;
    setEnCurso(true);
    // The failure is caught here, so that the line that ends `enCurso` is still reached.
    await escanear({ contactoId, ficha, origen, abrirChip, estaDelante }, tipo).catch(fallar);
    setEnCurso(false);
  }

  return {
    escanearDni,
    enCurso,
    /** There while the chip's sheet is to be open. */
    cerrarChip: chip?.cerrar,
    origen,
  };
}
