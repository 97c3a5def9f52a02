import { StyleSheet, View } from 'react-native';

import { useAhora } from '@/shared/hooks/useAhora';
import { useNetworkStatus } from '@/shared/offline/useNetworkStatus';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space } from '@/shared/ui/theme/tokens';

import { textoSinConexion } from '../rules/textoSinConexion';

interface SinConexionBannerProps {
  /** When the screen's main query was last answered. */
  dataUpdatedAt?: number;
}

/** The strip at the very top of a screen, above its `Pantalla`, while the device has no connection. */
export function SinConexionBanner({ dataUpdatedAt }: SinConexionBannerProps) {
  return useNetworkStatus().isConnected ? null : <Franja dataUpdatedAt={dataUpdatedAt} />;
}

function Franja({ dataUpdatedAt }: SinConexionBannerProps) {
  const ahora = useAhora();
  return (
    <View role="alert" aria-live="polite">
      <LineaAviso tone="warning" icon="wifi-off" style={styles.franja}>
        {textoSinConexion(dataUpdatedAt, ahora)}
      </LineaAviso>
    </View>
  );
}

const styles = StyleSheet.create({
  franja: { paddingVertical: space.s, paddingHorizontal: space.l, borderRadius: 0 },
});
