/*
 * Turns a sync status into an icon or a spinner, with a spoken label because the picture alone
 * says nothing to a screen reader.
 */
import { ActivityIndicator, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { signal } from '@/shared/ui/theme/tokens';

import type { SyncStatus } from '../../rules/pendiente';

/**
 * A null icon selects the spinner. A new SyncStatus needs an entry here, since the badge
 * destructures the entry without a fallback.
 */
const ESTADOS = {
  synced: { icon: 'check-circle', color: signal.good, label: 'Guardado' },
  pending: { icon: 'clock', color: signal.fair, label: 'Pendiente de enviar' },
  syncing: { icon: null, color: signal.fair, label: 'Enviando' },
  error: { icon: 'alert-circle', color: signal.bad, label: 'No enviado' },
} as const;

/** Whether the platform holds a contact. */
export function SyncStatusBadge({ status }: { status: SyncStatus }) {
  const { icon, color, label } = ESTADOS[status];
  return (
    <View role="img" aria-label={label}>
      {icon ? (
        <Icono name={icon} size={18} color={color} />
      ) : (
        <ActivityIndicator size="small" color={color} />
      )}
    </View>
  );
}
