/*
 * Saves the form as a new contact and steers by the answer: queued offline, failed, stored with an
 * id, or refused as a duplicate. crearAlumno settles the franchise and starts one job, enviar
 * makes the request and sorts the answer, and alCrearAlumno adds the extras and the faces. The
 * whole job runs inside temporales.mientras, and desenlace tells most endings.
 */
import { useMutation } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { type ContactoNuevo, guardarContacto, type RespuestaDuplicado } from '@/features/contactos';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useSyncStore } from '@/shared/offline/useSyncStore';
import { useAuthStore } from '@/shared/session/useAuthStore';

import { numeroDe } from '../../rules/documento';
import { hayCaras } from '../../rules/lectura';
import type { CentrosAlumno } from '../../rules/nuevo/actualizacion';
import { cuerpoAlumno, franquiciaDe } from '../../rules/nuevo/creacion';
import { adjuntarCaras, persistExtras } from '../../jobs/extras';
import type { CaminoLectura } from '../useLectura';
import type { Desenlace } from './useDesenlace';

const NO_GUARDADO = 'No se pudo guardar';

/** Saves the form's person as a new contact; then their portrait, their identity and the faces of their document. */
export function useCrearAlumno(
  lectura: CaminoLectura,
  { centros, centro }: CentrosAlumno,
  desenlace: Desenlace,
) {
  const { data, origen, caras, temporales } = lectura;
  const user = useAuthStore((state) => state.user);
  const estaDelante = useEstaDelante();
  const isOnline = useSyncStore((state) => state.isOnline);
  const [duplicado, setDuplicado] = useState<RespuestaDuplicado | null>(null);
  // A ref changes at once, whereas isPending shows only after a render, so a second tap in between
  // is turned away.
  const enCurso = useRef(false);
  const trabajo = useMutation({
    mutationFn: (hacer: () => Promise<void>) => temporales.mientras(hacer),
    onSettled() {
      enCurso.current = false;
    },
  });

  async function alCrearAlumno(id: number | null) {
    const alumno = await persistExtras(id, data, origen);
    await adjuntarCaras(alumno, caras, estaDelante);
    // A chip gives no picture of its card.
    const faltanFotos = origen === 'nfc' && numeroDe(data) !== '' && estaDelante();
    // Only null ends it here, because the camera, once open, tells the ending through
    // cerrarCamara. False, when no face or not every face was stored, still reaches the success
    // message.
    if (faltanFotos && (await desenlace.escanear(alumno)) === null) return;
    desenlace.mostrarExito('Alumno creado', alumno);
  }

  async function enviar(cuerpo: ContactoNuevo) {
    // Turning a rejection into a value lets one chain sort every outcome. Its order matters: "in"
    // throws on a string, and an Error without an id would pass for a duplicate.
    const resultado = await guardarContacto(cuerpo, isOnline).catch((error: Error) => error);
    if (resultado === 'en cola') {
      desenlace.marcarCreado();
      desenlace.mostrarEnCola(hayCaras(caras));
    } else if (resultado instanceof Error) desenlace.mostrarError(NO_GUARDADO, resultado.message);
    else if ('id' in resultado) {
      // Comes before the extras, as the contact exists from here on even if they fail.
      desenlace.marcarCreado();
      await alCrearAlumno(resultado.id);
    } else if (estaDelante()) setDuplicado(resultado.duplicado);
    else desenlace.mostrarError(NO_GUARDADO, 'Este alumno ya existe');
  }

  function crearAlumno(force: boolean) {
    if (enCurso.current) return;
    const franquicia = franquiciaDe(centro, user);
    if (!franquicia)
      return desenlace.mostrarError(
        'Falta centro/franquicia',
        centros.length > 0
          ? 'Selecciona un centro para el alumno.'
          : 'Tu usuario no tiene un centro asignado. Contacta al administrador.',
      );
    // Set only after the franchise check: onSettled alone clears it, so returning without a mutate
    // would leave it locked.
    enCurso.current = true;
    trabajo.mutate(() => enviar(cuerpoAlumno(data, { centro, franquicia, force })));
  }

  return { crearAlumno, creando: trabajo.isPending, duplicado, soltarDuplicado: () => setDuplicado(null) };
}
