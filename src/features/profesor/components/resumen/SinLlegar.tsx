import type { UseQueryResult } from '@tanstack/react-query';
import { ActivityIndicator } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { tone } from '@/shared/ui/theme/tokens';

/** Stands in place of the cards whose data has not arrived. */
export function SinLlegar({ consulta, children }: { consulta: UseQueryResult; children: string }) {
  const { isError, isFetching, failureCount, errorUpdateCount, refetch } = consulta;
  if (!isError && failureCount + errorUpdateCount === 0)
    return <ActivityIndicator color={tone.navy} aria-label="Cargando" />;
  return (
    <LineaAviso
      tone="warning"
      icon="cloud-off"
      right={
        <Button variant="ghost" size="sm" loading={isFetching} onPress={() => void refetch()}>
          Reintentar
        </Button>
      }
    >
      {children}
    </LineaAviso>
  );
}
