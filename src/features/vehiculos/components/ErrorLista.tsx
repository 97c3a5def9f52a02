import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';

interface ErrorListaProps {
  lista: { refetch: () => unknown; isFetching: boolean };
}

/** The vehicles could not be loaded, and the phone holds nothing that would do. */
export const ErrorLista = ({ lista }: ErrorListaProps) => (
  <ErrorCarga
    icon="alert-triangle"
    title="Error al cargar vehículos"
    onRetry={lista.refetch}
    loading={lista.isFetching}
  />
);
