/*
 * Turns a row of the list into the route of its thread. Parameters travel as text, and
 * `HiloScreen` takes only '1' for archived, so both ends must change together.
 */
import { useIr } from '@/shared/navigation/useIr';
import { nombreApellido } from '../rules/nombreApellido';
import type { Conversacion } from '../services/mensajes';

/** The way from either list of conversations to a thread. */
export function useAbrirHilo(archivada: boolean) {
  const ir = useIr();
  return ({ alumno_persona_id, alumno_nombre }: Conversacion) =>
    ir({
      pathname: '/(app)/(profesor)/mensajes/[alumnoId]',
      params: {
        alumnoId: String(alumno_persona_id),
        nombre: nombreApellido(alumno_nombre),
        archivada: archivada ? '1' : '0',
      },
    });
}
