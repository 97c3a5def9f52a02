/*
 * Lists the signers of one document, each with a tick or with a button to sign. The card keeps no
 * state: a press hands the signer's turn to the caller, and a tick appears when `documento` comes
 * back with `firmado` set.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { signal, space, touchTarget } from '@/shared/ui/theme/tokens';

import type { DocumentoFirma } from '../../services/firmas';
import type { TurnoFirma } from './PaginaFirma';

interface DocumentoCardProps {
  documento: DocumentoFirma;
  /**
   * Gets the document's title with the signer's name and address, all that `PaginaFirma` needs.
   */
  onFirmar: (turno: TurnoFirma) => void;
}

/**
 * Signers are keyed by their position, so their order should stay the same between renders.
 */
export const DocumentoCard = ({ documento: { titulo, firmantes }, onFirmar }: DocumentoCardProps) => (
  <Card variant="outlined" style={styles.tarjeta}>
    <Text strong accessibilityRole="header">
      {titulo}
    </Text>
    {firmantes.map(({ nombre, firmado, url }, i) => (
      <View key={i} style={styles.firmante}>
        <Text tone="muted" style={styles.nombre}>
          {nombre}
        </Text>
        {firmado ? (
          <View accessible role="img" aria-label="Firmado">
            <Icono name="check-circle" size={22} color={signal.good} />
          </View>
        ) : (
          <Button size="sm" variant="outline" onPress={() => onFirmar({ titulo, nombre, url })}>
            Firmar aquí
          </Button>
        )}
      </View>
    ))}
  </Card>
);

/**
 * The minimum height keeps signed and unsigned rows at least a touch target high.
 */
const styles = StyleSheet.create({
  tarjeta: { paddingTop: space.m, paddingBottom: space.s },
  firmante: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: touchTarget },
  nombre: { flex: 1 },
});
