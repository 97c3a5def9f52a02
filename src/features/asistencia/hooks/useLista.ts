/*
 * Joins the roll of one session with its edits and saves it. An edit goes to the store under a key
 * and comes back through the selector on that key, so the list on show is worked out anew at each
 * render. Saving hands that list and the marks of the moment to a mutation, so that later edits do
 * not change what is being sent.
 */
import { useIsMutating, useMutation } from '@tanstack/react-query';

import { useAuthStore } from '@/shared/session/useAuthStore';
import { useDecir } from '@/shared/ui/feedback/useDecir';

import { useListaSesion } from '../queries';
import { conMarcas, cuantosEstan, marcasDe } from '../rules/lista';
import { listasDe } from '../jobs/colaAsistencia';
import { guardarLista } from '../jobs/guardarLista';
import { clearDirty, marcar, useAsistenciaStore } from '../store';
import type { AlumnoSesion, EstadoAsistencia, IdsSesion, Marca, Marcas } from '../types';
import { useGeoLocation } from './useGeoLocation';

/**
 * One shared object: a new one on each selector call would look like a change every time and could
 * make the component render without end.
 */
const NINGUNA: Marcas = {};

const EN_COLA =
  'La asistencia se ha guardado en el dispositivo y se enviará automáticamente al recuperar la red.';

const resumen = (saved: number, alumnos: AlumnoSesion[]) =>
  `${saved} registros guardados\n${cuantosEstan(alumnos, 'presente')} presentes, ${cuantosEstan(alumnos, 'ausente')} ausentes`;

/** The roll being taken: the fetched one, what waits in the queue over it, and the unsaved marks over both. */
export function useLista(ids: IdsSesion) {
  const query = useListaSesion(ids);
  const ownerEmail = useAuthStore((state) => state.user?.email);
  // The account is part of the key, so marks made under one account do not show under another.
  const clave = `${ownerEmail} ${ids.cursoId} ${ids.sesionId}`;
  const marcas = useAsistenciaStore((state) => state.sinGuardar[clave] ?? NINGUNA);
  const acciones = useAsistenciaStore((state) => state.pendingActions);
  const enCola = marcasDe(listasDe(acciones, ids).flatMap(({ payload }) => payload.registros));
  const students = conMarcas(conMarcas(query.data?.alumnos ?? [], enCola), marcas);

  const { requestLocation } = useGeoLocation();
  const decir = useDecir();
  const mutationKey = ['guardar-asistencia', clave];
  const { mutate } = useMutation({
    mutationKey,
    async mutationFn(tomada: { alumnos: AlumnoSesion[]; marcas: Marcas }) {
      // The position is asked for but not awaited here: guardarLista receives the promise.
      const saved = await guardarLista({ ...ids, alumnos: tomada.alumnos, ownerEmail }, requestLocation());
      // Reached for a queued roll too, where saved is null. A rejected save skips it, and the
      // marks stay.
      clearDirty(clave, tomada.marcas);
      return saved;
    },
    onSuccess(saved, { alumnos }) {
      if (saved === null) decir('info', 'Sin conexión', EN_COLA);
      else decir('info', 'Asistencia guardada', resumen(saved, alumnos));
    },
    onError: (error) => decir('error', 'Error', error.message || 'Error al guardar'),
  });
  // Also a save that began before the screen was left and opened again.
  const guardando = useIsMutating({ mutationKey }) > 0;

  return {
    query,
    students,
    isDirty: students.some(({ id_inscripcion }) => id_inscripcion in marcas),
    // estado comes last in the spread, so extra cannot override it.
    updateStudentEstado: (inscripcionId: number, estado: EstadoAsistencia, extra?: Omit<Marca, 'estado'>) =>
      marcar(clave, inscripcionId, { ...extra, estado }),
    guardando,
    guardar: () => mutate({ alumnos: students, marcas }),
  };
}
