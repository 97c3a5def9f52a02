/*
 * Draws a notice of the clock events that still wait to be sent, pressable as a whole to retry.
 * While a sync runs, a spinner takes the place of the word that invites the press.
 */
import { ActivityIndicator, Pressable } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { tone } from '@/shared/ui/theme/tokens';

interface AvisoPendientesProps {
  count: number;
  loading: boolean;
  /**
   * May return a promise; the press discards it, so the caller has to handle its failures.
   */
  onRetry: () => unknown;
}

export function AvisoPendientes({ count, loading, onRetry }: AvisoPendientesProps) {
  const varios = `${count} fichajes pendientes de sincronizar`;
  const accion = (
    <Text variant="caption" strong style={{ color: tone.navy }}>
      Reintentar
    </Text>
  );
  // `loading` changes only the right-hand side: presses still get through, so `onRetry` must bear
  // being called during a sync.
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={varios}
      accessibilityHint="Reintenta la sincronización ahora"
      onPress={() => void onRetry()}
    >
      <LineaAviso
        icon="upload-cloud"
        right={loading ? <ActivityIndicator size={18} color={tone.navy} /> : accion}
      >
        {count === 1 ? '1 fichaje pendiente de sincronizar' : varios}
      </LineaAviso>
    </Pressable>
  );
}
