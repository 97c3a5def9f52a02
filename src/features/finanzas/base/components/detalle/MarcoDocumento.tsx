import type { UseQueryResult } from '@tanstack/react-query';
import { Stack } from 'expo-router';
import type { ReactNode } from 'react';

import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useRecargaManual } from '@/shared/ui/screen/useRecargaManual';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { slate } from '@/shared/ui/theme/tokens';

import { mensajeDeError } from '../../rules/errores';
import { SinConexionBanner } from '../SinConexionBanner';

interface MarcoDocumentoProps {
  title: string;
  consulta: UseQueryResult;
  /** At the right of the title bar. */
  right?: ReactNode;
  footer?: ReactNode;
  /** What a pull does, when that is more than a new read. */
  recarga?: { recargando: boolean; recargar: () => unknown };
  /** Null while there is nothing to show: a spinner stands there, or why the load failed. */
  children?: ReactNode;
}

/** The screen of one invoice, bought or sold. What it shows stays when a new read fails. */
export function MarcoDocumento({ title, consulta, right, footer, recarga, children }: MarcoDocumentoProps) {
  const releer = useRecargaManual(consulta.refetch);
  const { recargando, recargar } = recarga ?? releer;
  const sinDocumento = consulta.isError ? (
    <ErrorCarga
      text={mensajeDeError(consulta.error)}
      onRetry={consulta.refetch}
      loading={consulta.isFetching}
    />
  ) : (
    <Cargando />
  );
  return (
    <>
      <Stack.Screen options={{ title, headerRight: right ? () => right : undefined }} />
      <SinConexionBanner dataUpdatedAt={consulta.dataUpdatedAt} />
      <Pantalla
        background={slate[100]}
        footer={footer}
        refreshControl={<Recarga refreshing={recargando} onRefresh={() => void recargar()} />}
      >
        {children ? <>{children}</> : sinDocumento}
      </Pantalla>
    </>
  );
}
