import { View } from 'react-native';

import { LineaAviso } from '@/shared/ui/states/LineaAviso';

/** What a procedure still lacks that only the office can see to. */
export function PendientesOficina({ pendientes }: { pendientes: readonly { etiqueta: string }[] }) {
  if (pendientes.length === 0) return null;
  return (
    <View accessibilityRole="summary">
      <LineaAviso tone="warning" icon="briefcase" title="En la oficina falta">
        {pendientes.map(({ etiqueta }) => `• ${etiqueta}`).join('\n')}
      </LineaAviso>
    </View>
  );
}
