/*
 * Shows the last audited reading of a vehicle, with its photo and date where they exist. The photo
 * is loaded by path through ImagenPrivada, and a failed load sets the only state kept here, which
 * removes the picture and leaves the figures.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AuditoriaKm } from '@/features/vehiculos';
import { path } from '@/shared/api/path';
import { fechaNumerica } from '@/shared/format/calendario';
import { Card } from '@/shared/ui/basics/Card';
import { ImagenPrivada } from '@/shared/ui/basics/ImagenPrivada';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import { cifraKm } from '../../rules/km';

interface PanelUltimaAuditoriaProps {
  vehiculoId: number;
  /**
   * Non-null by type, so the caller checks first that an audit exists, as FormularioKm does.
   */
  auditoria: NonNullable<AuditoriaKm['ultima_auditoria']>;
}

/**
 * Names only the vehicle and not the audit, so the path stays the same when a newer audit replaces
 * this one.
 */
const fotoDe = (vehiculoId: number) => path`/mobile/profesor/vehiculos/${vehiculoId}/auditoria/foto`;

/** The last reading that was checked against a photo, to compare with. */
export function PanelUltimaAuditoria({ vehiculoId, auditoria }: PanelUltimaAuditoriaProps) {
  // Once true it stays so until the panel is mounted again; there is no retry.
  const [fallida, setFallida] = useState(false);
  return (
    <Card variant="outlined" style={styles.card}>
      <Text variant="caption" strong tone="muted" accessibilityRole="header">
        Últimos km auditados
      </Text>
      <View style={styles.fila}>
        {auditoria.tiene_foto && !fallida ? (
          <ImagenPrivada
            path={fotoDe(vehiculoId)}
            label="Foto del cuentakilómetros de la última auditoría"
            fit="contain"
            onError={() => setFallida(true)}
            style={styles.foto}
          />
        ) : null}
        <View>
          <Text variant="headline" figures>
            {cifraKm(auditoria.km)} km
          </Text>
          {auditoria.fecha ? <Text tone="muted">{fechaNumerica(auditoria.fecha)}</Text> : null}
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.s },
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  foto: { width: 112, height: 72, borderRadius: radius.s, backgroundColor: slate[100] },
});
