import type { UseQueryResult } from '@tanstack/react-query';
import { ActivityIndicator } from 'react-native';

import { SinCargar } from '@/shared/ui/states/SinCargar';
import { tone } from '@/shared/ui/theme/tokens';

/** Stands in place of the cards whose data has not arrived. */
export function SinLlegar({ consulta, children }: { consulta: UseQueryResult; children: string }) {
  const { isError, isFetching, failureCount, errorUpdateCount, refetch } = consulta;
  // The spinner is for a first attempt without failures. One failure, even while the query is
  // still retrying, brings the retry panel; errorUpdateCount keeps it there when a new fetch sets
  // failureCount back to 0.
  if (!isError && failureCount + errorUpdateCount === 0)
    return <ActivityIndicator color={tone.navy} aria-label="Cargando" />;
  return (
    <SinCargar onRetry={refetch} loading={isFetching}>
      {children}
    </SinCargar>
  );
}
