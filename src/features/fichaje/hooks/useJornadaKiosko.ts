import { useQuery } from '@tanstack/react-query';

import { aplanarAlumnos } from '../rules/marcas';
import type { FuenteFotos } from '../jobs/caras';
import { credencialKiosko, esTokenRechazado, fetchJornada, getKioskoFotoUrl } from '../services/kiosko';
import { useCaras } from './useCaras';

const FOTOS: FuenteFotos = { carpeta: 'kiosko-fotos', url: getKioskoFotoUrl, credencial: credencialKiosko };

/** The kiosk's day, and in face mode the faces of those who have consented. A failed reload keeps the day. */
export function useJornadaKiosko() {
  const { data, dataUpdatedAt, isFetching, error, refetch } = useQuery({
    queryKey: ['kiosko', 'jornada'],
    queryFn: () => fetchJornada(),
    staleTime: 0,
    // The next pairing may be another centre's.
    gcTime: 0,
    retry: false,
    refetchOnReconnect: false,
    refetchOnWindowFocus: false,
    meta: { deNadie: true },
  });
  const jornada = data ?? null;
  const alumnos = aplanarAlumnos(jornada);
  const modo = jornada?.modo ?? 'firma';
  const reconocibles = alumnos.filter((uno) => modo === 'facial' && uno.consentimiento === 'aceptado');
  const caras = useCaras(
    FOTOS,
    reconocibles.map((uno) => uno.inscripcionId),
    dataUpdatedAt,
  );

  return {
    jornada,
    /** In ms; 0 without a day. */
    cargadaEn: dataUpdatedAt,
    alumnos,
    modo,
    isLoading: isFetching,
    error: error && (esTokenRechazado(error) ? ('auth' as const) : ('red' as const)),
    reload: () => void refetch(),
    ...caras,
  };
}
