import { useEffect, useRef, useState } from 'react';

import { LECTURA_CANCELADA } from '@/shared/native-safe/nfc-manager/mensajes';

import { nfcActivado, prepararNfc } from '../jobs/nfc/disponibilidad';
import type { ResultadoEscaneo } from '../types';

/** "scanning" waits for the card, "reading" talks to it. */
type EstadoNfc = 'idle' | 'scanning' | 'reading' | 'success' | 'error';

interface Lectura {
  status: EstadoNfc;
  /** The step in progress. */
  statusDetail: string;
  /** Whether the card may already be taken away while the read goes on. */
  tarjetaSoltada: boolean;
  error: string | null;
  /** The last read failed because the phone's NFC is switched off. */
  nfcApagado: boolean;
  /** It failed because the person ended it: by `cancelScan`, or on the iPhone's own sheet. */
  cancelada: boolean;
  debugLog: string[];
}

const SIN_LEER: Lectura = {
  status: 'idle',
  statusDetail: '',
  tarjetaSoltada: false,
  error: null,
  nfcApagado: false,
  cancelada: false,
  debugLog: [],
};
const LINEAS_DE_LOG = 30;
const NFC_APAGADO = 'Para leer el chip del DNI hay que encender el NFC del teléfono.';

/** The protocol with its curves: loaded when a screen may need it, never before. */
const lector = () => import('../jobs/nfc/leerChip');

async function comprobarNfc() {
  try {
    const soportado = await prepararNfc();
    if (soportado) await lector();
    return soportado;
  } catch {
    return false;
  }
}

const fallo = (error: string): ResultadoEscaneo => ({ success: false, error, origen: 'nfc' });

/** Reads identity cards held to the phone. The log holds steps and sizes, nothing of the person or the keys. */
export function useNfcScan() {
  const [isNfcSupported, setIsNfcSupported] = useState<boolean | null>(null);
  const [lectura, setLectura] = useState(SIN_LEER);
  const enCurso = useRef<AbortController | null>(null);

  useEffect(() => {
    let montado = true;
    void comprobarNfc().then((soportado) => montado && setIsNfcSupported(soportado));
    return () => {
      montado = false;
      enCurso.current?.abort();
    };
  }, []);

  const startScan = async (can?: string): Promise<ResultadoEscaneo> => {
    if (!isNfcSupported) return fallo('NFC no soportado en este dispositivo');
    enCurso.current?.abort();
    const esta = new AbortController();
    enCurso.current = esta;
    /** What a read that was left says is no longer of interest. */
    const cambiar = (cambio: (antes: Lectura) => Partial<Lectura>) => {
      if (enCurso.current === esta) setLectura((antes) => ({ ...antes, ...cambio(antes) }));
    };
    const log = (texto: string) => {
      const linea = `[NFC ${new Date().toISOString().slice(11, 19)}] ${texto}`;
      cambiar(({ debugLog }) => ({ debugLog: [...debugLog.slice(1 - LINEAS_DE_LOG), linea] }));
    };
    const fallar = (mensaje: string) => {
      log(`Error: ${mensaje}`);
      const cancelada = esta.signal.aborted || mensaje === LECTURA_CANCELADA;
      cambiar(() => ({ status: 'error', error: mensaje, cancelada }));
      return fallo(mensaje);
    };

    cambiar(({ statusDetail }) => ({ ...SIN_LEER, statusDetail, status: 'scanning' }));
    try {
      if ((await nfcActivado()) === false) {
        cambiar(() => ({ nfcApagado: true }));
        return fallar(NFC_APAGADO);
      }
      const { borrarFotosChip, leerChip } = await lector();
      await borrarFotosChip();
      log('Acerca el DNI al telefono...');
      const paso = (statusDetail: string) => cambiar(() => ({ status: 'reading', statusDetail }));
      const soltada = () => cambiar(() => ({ tarjetaSoltada: true }));
      const data = await leerChip(can, { log, paso, soltada }, esta.signal);
      cambiar(() => ({ status: 'success' }));
      return { success: true, data, origen: 'nfc' };
    } catch (error) {
      return fallar((error as Error).message || 'Error al leer NFC');
    }
  };

  /** Ends a read that waits for its card or talks to it. Done when the phone is free for the next one. */
  const cancelScan = async () => {
    const cancelada = enCurso.current;
    cancelada?.abort();
    const { borrarFotosChip, tarjetaLibre } = await lector();
    await Promise.all([tarjetaLibre(), borrarFotosChip()]);
    if (enCurso.current === cancelada) setLectura((antes) => ({ ...antes, status: 'idle', error: null }));
  };

  const reset = () => {
    setLectura(({ statusDetail }) => ({ ...SIN_LEER, statusDetail }));
    void lector().then(({ borrarFotosChip }) => borrarFotosChip());
  };

  return { ...lectura, isNfcSupported, startScan, cancelScan, reset };
}
