import type { ReactNode } from 'react';

import type { NombreIcono } from '../basics/Icono';
import { Cargando } from './Cargando';
import { ErrorCarga } from './ErrorCarga';
import { SinActualizar } from './SinActualizar';

interface Consulta<Datos> {
  data: Datos | undefined;
  isError: boolean;
  isFetching: boolean;
  refetch: () => unknown;
}

interface CargaProps<Datos> {
  /** What a query hook gives. */
  query: Consulta<Datos>;
  /** What to say when nothing could be loaded. */
  error?: { icon?: NombreIcono; title?: string; text?: string };
  loadingText?: string;
  children: (datos: Datos) => ReactNode;
}

/** Draws what has been loaded, and keeps it while it is fetched again; when that fails it says so above it. */
export function Carga<Datos>({ query, error, loadingText, children }: CargaProps<Datos>) {
  const { data, isError, isFetching, refetch } = query;
  if (data !== undefined)
    return (
      <>
        {isError ? <SinActualizar onRetry={refetch} loading={isFetching} /> : null}
        {children(data)}
      </>
    );
  if (isError) return <ErrorCarga {...error} onRetry={refetch} loading={isFetching} />;
  return <Cargando text={loadingText} />;
}
