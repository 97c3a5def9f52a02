import type { ReactNode } from 'react';

import { Cargando } from './Cargando';
import { ErrorCarga } from './ErrorCarga';
import type { NombreIcono } from './Icono';
import { SinActualizar } from './SinActualizar';

interface Consulta<Datos> {
  data: Datos | undefined;
  isError: boolean;
  isFetching: boolean;
  refetch: () => unknown;
}

interface CargaProps<Datos> {
  /** What a query hook gives. */
  consulta: Consulta<Datos>;
  /** What to say when nothing could be loaded. */
  error?: { icon?: NombreIcono; titulo?: string; texto?: string };
  cargando?: string;
  children: (datos: Datos) => ReactNode;
}

/** Draws what has been loaded, and keeps it while it is fetched again; when that fails it says so above it. */
export function Carga<Datos>({ consulta, error, cargando, children }: CargaProps<Datos>) {
  const { data, isError, isFetching, refetch } = consulta;
  if (data !== undefined)
    return (
      <>
        {isError ? <SinActualizar onReintentar={refetch} reintentando={isFetching} /> : null}
        {children(data)}
      </>
    );
  if (isError) return <ErrorCarga {...error} onReintentar={refetch} reintentando={isFetching} />;
  return <Cargando texto={cargando} />;
}
