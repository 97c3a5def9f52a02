/*
 * Heads the form of a corrective invoice with the original (number, date, total and client) and
 * with the series and number expected for the new one. Empty texts fall back as null does, because
 * the fallbacks use || and not ??: a sale with id 12 and no number is shown as "nº 12". The
 * expected number comes from the preview and is only a forecast, so it must not be taken as the
 * number finally issued.
 */
import { StyleSheet, View } from 'react-native';

import { fechaCorta } from '@/shared/format/diasContables';
import { euros } from '@/shared/format/dinero';
import { unir } from '@/shared/format/texto';
import { Card } from '@/shared/ui/basics/Card';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space } from '@/shared/ui/theme/tokens';

import type { PreviaRectificar } from '../../services/rectificar';
import type { Venta } from '../../services/registros';

/** Which invoice is corrected, and under which number. */
export const CabeceraRectificativa = ({ venta, previa }: { venta: Venta; previa: PreviaRectificar }) => (
  <Card>
    <View style={styles.original}>
      <TituloSeccion capitals>Rectifica a</TituloSeccion>
      <Text strong figures>
        {unir(venta.numero || `nº ${venta.id}`, fechaCorta(venta.fecha), euros(venta.total))}
      </Text>
      <Text tone="muted" numberOfLines={2}>
        {venta.contacto?.nombre || 'Cliente sin identificar'}
      </Text>
    </View>
    <FilaDato label="Serie rectificativa" value={previa.serie || 'Sin configurar'} divider />
    <FilaDato
      label="Número previsto"
      value={previa.siguiente_numero_previsto || 'Se asigna al emitir'}
      divider
    />
    <Text variant="caption" tone="muted">
      El número no se reserva hasta emitir: si alguien emite antes, saldrá el siguiente.
    </Text>
  </Card>
);

const styles = StyleSheet.create({ original: { gap: space.xs, paddingBottom: space.m } });
