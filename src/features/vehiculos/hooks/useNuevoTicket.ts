import { useRef, useState } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useSubirTicket } from '../mutations';
import { extractError } from '../rules/errores';
import { datosDe, rellenar, TICKET_VACIO } from '../rules/ticket';
import { conFotos } from '../services/fotosEnUso';
import { extraerTicket } from '../services/tickets';
import { useElegirFoto } from './useElegirFoto';
import { useFotosEnUso } from './useFotosEnUso';
import { useHoja } from './useHoja';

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

/** A new fuel ticket from its photo. The form outlives its sheet: only a save empties it. */
export function useNuevoTicket({ decimal, leido, noEsTicket, sinLectura }: Opciones) {
  const hoja = useHoja<number>();
  const [foto, setFoto] = useState<string | null>(null);
  const [campos, setCampos] = useState(TICKET_VACIO);
  const [leyendo, setLeyendo] = useState(false);
  /** Grows with each photo and each save: an answer counts only for the form that asked. */
  const turno = useRef(0);
  const subida = useSubirTicket();
  const elegirFoto = useElegirFoto();
  const estaDelante = useEstaDelante();
  useFotosEnUso([foto]);

  async function leerTicket(uri: string) {
    turno.current += 1;
    const mio = turno.current;
    setLeyendo(true);
    const lectura = await conFotos([uri], extraerTicket(uri)).catch(() => null);
    if (turno.current !== mio) return;
    setLeyendo(false);
    if (lectura?.es_ticket_valido) setCampos((antes) => rellenar(antes, lectura, decimal));
    const aviso = lectura ? (lectura.es_ticket_valido ? leido : noEsTicket) : sinLectura;
    if (aviso && estaDelante()) showToast(...aviso);
  }

  async function abrirSubirTicket(vehiculoId: number) {
    const uri = await elegirFoto('Ticket de gasolina');
    if (!uri) return;
    setFoto(uri);
    hoja.abrir(vehiculoId);
    void leerTicket(uri);
  }

  function resetTicketForm() {
    turno.current += 1;
    setFoto(null);
    setCampos(TICKET_VACIO);
    setLeyendo(false);
  }

  function submitTicket() {
    const datos = datosDe(campos);
    if (!foto || hoja.datos === null)
      return showToast('Falta la foto del ticket', 'warning', 'Foto requerida');
    if (!datos || datos.importe === 0) return avisarImporte();
    const mio = turno.current;
    subida.mutateAsync({ vehiculoId: hoja.datos, input: { ...datos, fileUri: foto } }).then(
      () => {
        showToast('Ticket subido correctamente', 'success', 'Ticket guardado');
        if (turno.current !== mio) return;
        hoja.cerrar();
        resetTicketForm();
      },
      (error: unknown) => showToast(extractError(error, 'No se pudo subir el ticket'), 'error', 'Error'),
    );
  }

  return {
    visible: hoja.visible,
    cerrar: hoja.cerrar,
    conFoto: foto !== null,
    campos,
    setCampos,
    leyendo,
    guardando: subida.isPending,
    abrirSubirTicket,
    submitTicket,
  };
}

export type NuevoTicket = ReturnType<typeof useNuevoTicket>;
