import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { SinCargar } from '@/shared/ui/states/SinCargar';

export interface Consulta {
  data: unknown;
  isError: boolean;
  isFetching: boolean;
  refetch: () => unknown;
}

/** Says that something which a sheet shows never arrived, and asks for it again. Nothing while all is well. */
export function AvisoFallo({ consulta, children }: { consulta: Consulta; children: string }) {
  if (!consulta.isError || consulta.data !== undefined) return null;
  return (
    <SinCargar onRetry={consulta.refetch} loading={consulta.isFetching}>
      {children}
    </SinCargar>
  );
}

/** Without the agenda every hour looks free. */
export function AvisoOcupacion({ consulta }: { consulta: Consulta }) {
  if (consulta.data === undefined && !consulta.isError)
    return <LineaAviso tone="muted">Cargando tus horas ocupadas…</LineaAviso>;
  return (
    <AvisoFallo consulta={consulta}>No se pudo cargar tu agenda: puede haber horas ocupadas.</AvisoFallo>
  );
}
