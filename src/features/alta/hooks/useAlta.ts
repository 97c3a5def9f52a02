/*
 * Gives the screen the wizard's draft and makes its writes: opening an enrolment, or creating the
 * contact record for services that end here. A write notes the draft it starts from, calls the
 * server, invalidates the contacts, and touches the draft afterwards only if the store still holds
 * that same object. Writes for one person share a mutation key, from which ocupado is derived.
 * Leaving keeps the last draft on display while the store is emptied or set back to the signing
 * step.
 */
import { useIsMutating, useMutation } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { invalidarContactos, refrescarFicha } from '@/features/contactos';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useVolver } from '@/shared/navigation/useVolver';
import { confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';

import { esRechazo } from '../rules/mensajeError';
import { abrirMatricula } from '../services/matriculas';
import { crearFicha } from '../services/personas';
import { useAltaBorradorStore } from '../store';
import type { BorradorAlta, EleccionServicio, ServicioDeFicha } from '../types';
import { useAvisarFallo } from './useAvisarFallo';

const FICHA_LISTA: Record<ServicioDeFicha, string> = {
  formacion: 'Ficha lista. La inscripción al curso se hace desde Inscripciones o la web.',
  gestoria: 'Ficha lista. El trámite se abre desde Gestoría o la web.',
  contacto: 'Contacto creado.',
};

/**
 * Reads the store at the moment of the call; after an await, vivo would still be the value of an
 * earlier render.
 */
const ahora = useAltaBorradorStore.getState;

/** The wizard ends on this sheet, and often began with a search that did not find it. */
function fichaCambiada(contactoId: number | null) {
  invalidarContactos();
  if (contactoId !== null) refrescarFicha(contactoId);
}

async function abrirLaDelBorrador(confirmarDuplicado: boolean) {
  const borrador = ahora();
  const { personaId, centroId, permisoId } = borrador;
  // All three ids are required. With one missing it returns without a request or a message.
  if (personaId === null || centroId === null || permisoId === null) return;
  const abierta = await abrirMatricula({
    persona_id: personaId,
    centro_id: centroId,
    permiso_id: permisoId,
    captador_centro_id: borrador.captadorCentroId,
    dni_nie: borrador.documento,
    confirmar_duplicado: confirmarDuplicado,
    datos: borrador.datos ?? undefined,
  });
  // Runs before the draft is checked: the server has the enrolment even if the draft was discarded
  // meanwhile.
  fichaCambiada(abierta.id_contacto);
  if (ahora() === borrador)
    borrador.set({ matriculaId: abierta.matricula_id, contactoId: abierta.id_contacto, paso: 'firma' });
}

/**
 * The draft, and the wizard's writes. No step changes the draft while a write runs, so one that has changed when the
 * answer comes was discarded or begun again, and is left alone.
 */
export function useAlta() {
  const vivo = useAltaBorradorStore();
  const { set, descartar } = vivo;
  /** What the screen goes on showing while it slides away, in place of the first step of an empty draft. */
  const [despedida, setDespedida] = useState<BorradorAlta | null>(null);
  const router = useRouter();
  const volver = useVolver();
  const estaDelante = useEstaDelante();
  const falloFicha = useAvisarFallo('Contacto', 'No se pudo crear la ficha.');
  const falloMatricula = useAvisarFallo('Matrícula', 'No se pudo abrir la matrícula.');

  // By its key, a wizard that is opened again knows of the write that the former one left running.
  const mutationKey = ['alta', 'escritura', vivo.personaId];
  const { mutateAsync: escribir } = useMutation({
    mutationKey,
    // The work is passed in as a function, so both kinds of write run under the one key, and
    // mutateAsync hands their rejections to the caller's catch.
    mutationFn: (trabajo: () => Promise<void>) => trabajo(),
  });
  const escribiendo = useIsMutating({ mutationKey }) > 0;

  function salir(contactoId: number | null, mensaje?: string, firmasPendientes = false) {
    // Must come before the store is changed below, or the draft kept for display would be the
    // emptied one.
    setDespedida(ahora());
    // Pending signatures keep the draft, parked at the signing step; otherwise it is discarded.
    if (firmasPendientes) set({ paso: 'firma', firmasPendientes });
    else descartar();
    if (mensaje) showToast(mensaje, 'success');
    if (!estaDelante()) return;
    if (contactoId === null) volver();
    else router.replace(`/contacto/${contactoId}`);
  }

  async function elegirServicio(eleccion: EleccionServicio) {
    const { servicio, centroId } = eleccion;
    if (servicio === 'autoescuela') return set({ ...eleccion, paso: 'permiso' });
    set(eleccion);
    // Read after set, so that the reference can still match when the answer comes. Taken before
    // it, the comparison below would fail on this function's own change.
    const borrador = ahora();
    const { personaId, documento, datos } = borrador;
    if (personaId === null) return;
    await escribir(async () => {
      const ficha = { servicio, centro_id: centroId, dni_nie: documento, datos: datos ?? undefined };
      const { id_contacto } = await crearFicha(personaId, ficha);
      fichaCambiada(id_contacto);
      if (ahora() === borrador) salir(id_contacto, FICHA_LISTA[servicio]);
    }).catch(falloFicha);
  }

  const intentarAbrir = (confirmarDuplicado: boolean) =>
    escribir(() => abrirLaDelBorrador(confirmarDuplicado));

  async function abrir() {
    const borrador = ahora();
    await intentarAbrir(false)
      .catch(async (fallo: unknown) => {
        // Any other failure is rethrown to the outer catch, which also receives a failure of the
        // second attempt.
        if (!esRechazo(fallo, 409, 'MATRICULA_DUPLICADA')) throw fallo;
        const title = 'Ya tiene una matrícula';
        const text = 'Tiene una matrícula viva de ese permiso en ese centro.';
        // The question is put only on the screen and for the draft that met the refusal; otherwise
        // a toast tells of it and no second enrolment is tried.
        if (!estaDelante() || ahora() !== borrador) return showToast(text, 'error', title);
        if (await confirmar({ title, text, yes: 'Abrir otra igualmente' })) await intentarAbrir(true);
      })
      .catch(falloMatricula);
  }

  return {
    borrador: despedida ?? vivo,
    ocupado: escribiendo || despedida !== null,
    set,
    salir,
    elegirServicio,
    abrir,
  };
}
