/*
 * Compares the form's record with the stored contact and writes it over that contact, in two
 * chained mutations. The comparison fetches the contact and gathers its id, the changes, the
 * fields and the record into one object. That object goes straight to the write when no change was
 * found, or waits in state until the user confirms. The outcome of the write is told through
 * desenlace.
 */
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import {
  type ContactoNuevo,
  getContactoById,
  invalidarContactos,
  patchContacto,
  type RespuestaDuplicado,
} from '@/features/contactos';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';

import type { Lectura } from '../../rules/lectura';
import {
  type CambioContacto,
  cambiosContacto,
  camposActualizacion,
  type CentrosAlumno,
} from '../../rules/nuevo/actualizacion';
import { persistExtras } from '../../jobs/extras';
import type { CaminoLectura } from '../useLectura';
import type { Desenlace } from './useDesenlace';

/**
 * Carries data and origen along, so that what is written after the review is what was compared,
 * even if the form's record has changed since.
 */
interface Actualizacion extends Pick<Lectura, 'data' | 'origen'> {
  id: number;
  nombre: string;
  cambios: CambioContacto[];
  campos: Partial<ContactoNuevo>;
}

/**
 * A rejected patch stops here, so the extras are stored only for a contact that took the new
 * fields. The value returned becomes alumno in onSuccess.
 */
async function escribir({ id, campos, data, origen }: Actualizacion) {
  await patchContacto(id, campos);
  invalidarContactos(id);
  return persistExtras(id, data, origen);
}

/** Brings a contact that exists up to date with the form's record: at once when nothing changes, else after a review. */
export function useActualizarContacto(lectura: CaminoLectura, centros: CentrosAlumno, desenlace: Desenlace) {
  const { data, origen, temporales } = lectura;
  const estaDelante = useEstaDelante();
  const [revision, setRevision] = useState<Actualizacion | null>(null);

  const escritura = useMutation({
    mutationFn: (actualizacion: Actualizacion) => temporales.mientras(() => escribir(actualizacion)),
    onSuccess(alumno, { cambios }) {
      setRevision(null);
      const titulo = cambios.length > 0 ? 'Contacto actualizado' : 'Datos ya actualizados';
      desenlace.mostrarExito(titulo, alumno, { ofrecerFotos: true });
    },
    // The review is not cleared on failure, so confirming again retries the same snapshot.
    onError: () => desenlace.mostrarError('Error', 'No se pudo actualizar el contacto.'),
  });

  const comparacion = useMutation({
    async mutationFn({
      id_contacto: id,
      nombre_completo: nombre,
    }: NonNullable<RespuestaDuplicado['existing']>) {
      const cambios = cambiosContacto(await getContactoById(id), data, centros);
      return { id, nombre, cambios, campos: camposActualizacion(data, centros.centro), data, origen };
    },
    onSuccess(actualizacion) {
      // With no changes the write still runs, because the extras are stored by it too. With
      // changes but the screen left, nothing is written.
      if (actualizacion.cambios.length === 0) escritura.mutate(actualizacion);
      else if (estaDelante()) setRevision(actualizacion);
    },
    onError: () => desenlace.mostrarError('Error', 'No se pudo cargar el contacto para actualizarlo.'),
  });

  return {
    revision,
    actualizando: comparacion.isPending || escritura.isPending,
    actualizarConEscaneado: comparacion.mutate,
    confirmarActualizacion() {
      if (revision) escritura.mutate(revision);
    },
    cancelarRevision() {
      // A write already running cannot be called back, so its review stays until it settles.
      if (!escritura.isPending) setRevision(null);
    },
  };
}
