import { type Identidad, useCambiarIdentidad, useMisIdentidades, usePerfilesApp } from '@/features/acceso';
import { useAuthStore } from '@/shared/session/useAuthStore';

export type Perfiles = ReturnType<typeof usePerfiles>;

/** The profiles that the running edition offers to the signed-in person, and the change from one to another. */
export function usePerfiles() {
  const activo = useAuthStore((state) => state.identidadActiva);
  // Signing out empties the cache below a chip that is still drawn: it has nobody left to ask for.
  const conSesion = useAuthStore((state) => state.user !== null);
  const ofrecidos = usePerfilesApp(conSesion);
  const { isError, refetch } = useMisIdentidades(conSesion);
  const cambiar = useCambiarIdentidad();
  return {
    activo,
    ofrecidos,
    /** A header stays for long: a list that did not come is asked for again by whoever wants to see it. */
    async recuperar() {
      if (isError) await refetch();
    },
    elegir(identidad: Identidad) {
      if (identidad.id !== activo?.id) void cambiar(identidad);
    },
  };
}
