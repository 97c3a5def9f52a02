import { useEffect, useEffectEvent, useState } from 'react';

import { type DocumentoLeido, nfcSoportado } from '@/features/identity-scan';

import { borradorConAvance, claveBorrador, crearBorradorInicial } from '../rules/borrador';
import * as cambios from '../rules/cambios';
import { borrarPaginas } from '../services/paginas';
import { cambiarBorrador, useTramiteCapturaStore } from '../store';
import type {
  BorradorTramite,
  DatosVehiculo,
  EleccionParte,
  PaginaCapturada,
  PasoCaptura,
  Rol,
  TipoDocumentoTramite,
} from '../types';
import { useBorradoresLeidos } from './useBorradoresLeidos';
import { useGuardado } from './useGuardado';

interface Opciones {
  /** None for a new procedure. */
  tramiteId?: number | null;
  pasosPendientes?: readonly string[] | null;
}

/** The engine of one capture: it opens or creates the draft, takes what each step hands back, and saves it. */
export function useCapturaTramite({ tramiteId = null, pasosPendientes = null }: Opciones = {}) {
  const clave = claveBorrador(tramiteId);
  const borrador = useTramiteCapturaStore((state) => state.borradores[clave]);
  const lectura = useBorradoresLeidos();
  const leido = lectura.estado === 'leidos';
  const guardado = useGuardado(clave, leido);
  const [abierta, setAbierta] = useState<{ clave: string; nfcDisponible: boolean } | null>(null);

  const abrir = useEffectEvent((nfcDisponible: boolean) => {
    const { getBorrador, setBorrador } = useTramiteCapturaStore.getState();
    const previo = getBorrador(clave);
    // A link that was only looked at, up to its summary: what the procedure lacks by now is shown instead.
    const soloMirado = previo && tramiteId !== null && !borradorConAvance({ ...previo, pasoActual: 0 });
    if (previo && !soloMirado) {
      const retomado = cambios.retomar(previo);
      if (retomado.pasoActual !== previo.pasoActual) setBorrador(retomado);
    }
    // A save that was running may have ended meanwhile.
    else if (!guardado.resultado)
      setBorrador(crearBorradorInicial({ tramiteId, pasosPendientes, nfcDisponible }, Date.now()));
    setAbierta({ clave, nfcDisponible });
  });

  useEffect(() => {
    if (!leido) return;
    let sigue = true;
    void nfcSoportado().then((nfcDisponible) => sigue && abrir(nfcDisponible));
    return () => void (sigue = false);
  }, [clave, leido]);

  const cambiar = (regla: (actual: BorradorTramite) => Partial<BorradorTramite>) =>
    cambiarBorrador(clave, (actual) => cambios.sinPreguntaVieja(actual, regla(actual)));

  return {
    ...guardado,
    listo: abierta?.clave === clave && borrador !== undefined,
    /** The stored drafts could not be read, so none is made over them. */
    errorLectura: lectura.estado === 'error',
    reintentarLectura: lectura.reintentar,
    borrador,
    nfcDisponible: abierta?.nfcDisponible ?? null,
    pasoActualId: borrador ? (borrador.orden[borrador.pasoActual] ?? ('resumen' as const)) : null,

    irAPaso: (indice: number) => cambiar((b) => cambios.irAPaso(b, indice)),
    avanzar: () => cambiar((b) => cambios.mover(b, 1)),
    retroceder: () => cambiar((b) => cambios.mover(b, -1)),
    saltarPaso: (paso: PasoCaptura) => cambiar((b) => cambios.marcar(b, paso, 'saltado')),
    marcarPasoFallido: (paso: PasoCaptura) => cambiar((b) => cambios.marcar(b, paso, 'fallido')),
    confirmarNfc: (rol: Rol, chip: DocumentoLeido) => cambiar((b) => cambios.confirmarNfc(b, rol, chip)),
    elegirParte: (rol: Rol, eleccion: EleccionParte) => cambiar((b) => cambios.elegirParte(b, rol, eleccion)),
    /** Takes pages as `guardarPaginas` gives them. */
    registrarDocumento(tipo: TipoDocumentoTramite, paginas: PaginaCapturada[]) {
      // The save may have ended while they were being copied.
      if (!useTramiteCapturaStore.getState().getBorrador(clave)) borrarPaginas(paginas);
      cambiar((b) => cambios.registrarDocumento(b, tipo, paginas));
    },
    elegirFirmaWhatsapp: (roles: Rol[]) => cambiar((b) => cambios.elegirFirmaWhatsapp(b, roles)),
    guardarTelefonos: (telefonos: Partial<Record<Rol, string>>) =>
      cambiar((b) => cambios.guardarTelefonos(b, telefonos)),
    guardarDatosVehiculo: (datos: DatosVehiculo) => cambiar((b) => cambios.guardarDatosVehiculo(b, datos)),
    setMatricula: (matricula: string) => cambiar(() => ({ matricula: matricula || undefined })),
    setNotas: (notas: string) => cambiar(() => ({ notas: notas || undefined })),
    descartarBorrador: () => useTramiteCapturaStore.getState().eliminarBorrador(clave),
  };
}

export type CapturaTramite = ReturnType<typeof useCapturaTramite>;
