/*
 * Shows the signing side of a receipt and its audit data. The state row is there for each receipt;
 * date and IP wait for fecha_firma, and the two link buttons for admiteEnlace, which asks for a
 * pending receipt with a token. The buttons only call back to the screen, which owns the opening
 * and sharing.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import { admiteEnlace } from '../../rules/acciones';
import { fechaHoraRecibo, SIN_DATO } from '../../rules/formato';
import type { Recibo } from '../../services/recibos';
import { EstadoRecibo } from '../EstadoRecibo';
import { Seccion } from '../Seccion';

interface FirmaYAuditoriaProps {
  recibo: Recibo;
  /**
   * Neither callback gets the receipt: the parent has to bind the one it passes in recibo.
   */
  onAbrir: () => void;
  onCompartir: () => void;
}

/** Whether and when it was signed, the link by which it can be, and what the platform recorded. */
export const FirmaYAuditoria = ({ recibo, onAbrir, onCompartir }: FirmaYAuditoriaProps) => (
  <>
    <Seccion title="Firma">
      <FilaDato label="Estado" value={<EstadoRecibo estado={recibo.estado} />} />
      {recibo.fecha_firma ? (
        <>
          <FilaDato divider label="Fecha firma" value={fechaHoraRecibo(recibo.fecha_firma) || SIN_DATO} />
          <FilaCodigo label="IP" codigo={recibo.ip_firma} />
        </>
      ) : null}
      {admiteEnlace(recibo) ? (
        <View style={styles.botones}>
          <Button fullWidth icon="external-link" onPress={onAbrir}>
            Abrir enlace de firma
          </Button>
          <Button fullWidth variant="outline" icon="share-2" onPress={onCompartir}>
            Compartir enlace
          </Button>
        </View>
      ) : null}
    </Seccion>
    <Seccion title="Auditoría">
      <FilaDato label="Creado" value={fechaHoraRecibo(recibo.created_at) || SIN_DATO} />
      <FilaCodigo label="Token" codigo={recibo.token_firma} />
    </Seccion>
  </>
);

function FilaCodigo({ label, codigo }: { label: string; codigo: string | null }) {
  // Null and empty text drop the whole row, its divider included, rather than showing SIN_DATO.
  if (!codigo) return null;
  // Selectable, so that a long code can be copied instead of typed; the style lets it shrink to
  // the width of the row.
  const value = (
    <Text variant="caption" selectable style={styles.codigo}>
      {codigo}
    </Text>
  );
  return <FilaDato divider label={label} value={value} />;
}

const styles = StyleSheet.create({
  botones: { gap: space.s, marginTop: space.s },
  codigo: { flexShrink: 1, maxWidth: '100%', fontFamily: 'SpaceMono' },
});
