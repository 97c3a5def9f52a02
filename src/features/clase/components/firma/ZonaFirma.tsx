import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { SignaturePad } from '@/shared/ui/signature/SignaturePad';
import { Cargando } from '@/shared/ui/states/Cargando';
import { space } from '@/shared/ui/theme/tokens';

interface ZonaFirmaProps {
  /** Whom the text addresses, where several people sign. */
  firmante: string | null;
  esAlumno: boolean;
  enviando: boolean;
  disabled: boolean;
  onSignature: (firma: string) => void;
}

/** What one person signs for in a course session, and their pad. */
export function ZonaFirma({ firmante, esAlumno, enviando, disabled, onSignature }: ZonaFirmaProps) {
  return (
    <View style={styles.zona}>
      <Text tone="muted">
        <Text strong>{firmante}</Text>
        {firmante === null ? 'Firma' : ': firma'}
        {esAlumno
          ? ' aquí para confirmar tu asistencia a esta sesión.'
          : ' para certificar la impartición de la sesión.'}{' '}
        La firma queda custodiada de forma segura y no puede modificarse.
      </Text>
      <View>
        {/* Hidden and not taken away: a signature that cannot be saved is still on it. */}
        <View style={enviando && styles.oculto} aria-hidden={enviando}>
          <SignaturePad onSignature={onSignature} disabled={enviando || disabled} />
        </View>
        {enviando ? (
          <View style={StyleSheet.absoluteFill}>
            <Cargando text="Enviando firma…" />
          </View>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ zona: { gap: space.m }, oculto: { opacity: 0 } });
