import { useRef, useState } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useSubirTicket } from '../mutations';
import { extractError } from '../rules/errores';
import { datosDe, rellenar, TICKET_VACIO } from '../rules/ticket';
import { conFotos } from '../jobs/fotosEnUso';
import { extraerTicket } from '../services/tickets';
import { useElegirFoto } from './useElegirFoto';
import { useEntradas } from './useEntradas';

type Toast = Parameters<typeof showToast>;

interface Opciones {
  /** How the figures of a reading are written into the form. */
  decimal: '.' | ',';
  /** What is said about a reading; nothing where there is no toast. */
  leido: Toast;
  noEsTicket?: Toast;
  sinLectura?: Toast;
}

export const avisarImporte = () => showToast('Introduce un importe válido', 'warning', 'Importe requerido');

const NUEVO = { ...TICKET_VACIO, fileUri: null as string | null };

/** A new fuel ticket from its photo. What was typed for a vehicle outlives the sheet: only a save empties it. */
export function useNuevoTicket({ decimal, leido, noEsTicket, sinLectura }: Opciones) {
  const { abrir, cambiarDe, guardar, ...hoja } = useEntradas(NUEVO);
  const { campos } = hoja;
  /** The photo that is being read: the reading of an earlier one, or of a ticket that was saved, fills nothing. */
  const porLeer = useRef<string | null>(null);
  const [leyendo, setLeyendo] = useState(false);
  const subida = useSubirTicket();
  const elegirFoto = useElegirFoto();
  const estaDelante = useEstaDelante();

  function dejarDeLeer() {
    porLeer.current = null;
    setLeyendo(false);
  }

  async function leerTicket(uri: string, entrada: number) {
    porLeer.current = uri;
    setLeyendo(true);
    const lectura = await conFotos([uri], extraerTicket(uri)).catch(() => null);
    if (porLeer.current !== uri) return;
    dejarDeLeer();
    if (lectura?.es_ticket_valido) cambiarDe(entrada, (antes) => rellenar(antes, lectura, decimal));
    const aviso = lectura ? (lectura.es_ticket_valido ? leido : noEsTicket) : sinLectura;
    if (aviso && estaDelante()) showToast(...aviso);
  }

  async function abrirSubirTicket(vehiculoId: number) {
    const uri = await elegirFoto('Ticket de gasolina');
    if (uri) void leerTicket(uri, abrir(vehiculoId, { fileUri: uri }));
  }

  function submitTicket() {
    const { fileUri } = campos;
    const datos = datosDe(campos);
    if (!fileUri) return showToast('Falta la foto del ticket', 'warning', 'Foto requerida');
    if (!datos || datos.importe === 0) return avisarImporte();
    guardar((vehiculoId) => subida.mutateAsync({ vehiculoId, input: { ...datos, fileUri } })).then(
      () => {
        showToast('Ticket subido correctamente', 'success', 'Ticket guardado');
        if (porLeer.current === fileUri) dejarDeLeer();
      },
      (error: unknown) => showToast(extractError(error, 'No se pudo subir el ticket'), 'error', 'Error'),
    );
  }

  return { ...hoja, leyendo, abrirSubirTicket, submitTicket };
}

export type NuevoTicket = ReturnType<typeof useNuevoTicket>;
