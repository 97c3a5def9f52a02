import { useAulaAcceso, useReintentar } from '../queries';

export interface Consulta {
  error: Error | null;
  isLoading: boolean;
  isFetching: boolean;
  refetch: () => Promise<unknown>;
}

/** What a screen shows around a query that needs the student's access: what to wait for, and what to repeat. */
export function useContenido(consulta: Consulta) {
  const acceso = useAulaAcceso();
  const sinToken = !acceso.data?.token;
  return {
    cargando: acceso.isLoading || consulta.isLoading,
    reintentando: acceso.isFetching || consulta.isFetching,
    reintentar: useReintentar(sinToken ? acceso : consulta),
  };
}
