/*
 * Turns the state of one received invoice into a row of chips and a stack of notices, each under
 * its own condition. The failed reading and the reason that blocks writing concern an invoice
 * still in `propuesta`, while the possible duplicate and the other company are told in whatever
 * review state it has. The only action is a press on the other-company notice, which calls
 * `onMover`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { AvisoBloqueo, EstadoChip, nombreOtraSociedad, TINTES } from '@/features/finanzas/base';
import { numeroAsiento } from '@/shared/format/dinero';
import { antePunto } from '@/shared/format/texto';
import { Text } from '@/shared/ui/basics/Text';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space } from '@/shared/ui/theme/tokens';

import { lecturaFallida } from '../../rules/formulario';
import type { Recibida } from '../../services/registros';

interface AvisosRecibidaProps {
  recibida: Recibida;
  /**
   * When false, the notice about the other company stays readable, but it takes no presses and
   * drops its 'Toca para moverla'.
   */
  editable: boolean;
  /** Why nothing can be written now. */
  motivo: string | null;
  onMover: () => void;
}

/** Where an invoice stands, and what its reviewer should know first. */
export function AvisosRecibida({ recibida, editable, motivo, onMover }: AvisosRecibidaProps) {
  const { estado_revision: revision, posible_duplicada: duplicada } = recibida;
  const propuesta = revision === 'propuesta';
  // The accounting light and `estado` join the chips only once the invoice is `validada`; until
  // then the review state stands alone. Missing values are skipped when rendering, and the fixed
  // order of the list is what lets the index serve as key.
  const estados = revision === 'validada' ? [revision, recibida.luz_contable, recibida.estado] : [revision];
  const asiento = numeroAsiento(recibida.asiento_numero);
  const otra = nombreOtraSociedad(recibida.otra_sociedad);

  return (
    <View style={styles.avisos}>
      <View style={styles.estados}>
        {estados.map((estado, i) => (estado ? <EstadoChip key={i} estado={estado} /> : null))}
        {asiento ? <Text variant="caption" tone="muted">{`Asiento nº ${asiento}`}</Text> : null}
      </View>
      {propuesta && lecturaFallida(recibida) ? (
        <LineaAviso tone="danger">
          No se pudo leer la factura. Rellena los datos a mano o repite la foto desde el menú.
        </LineaAviso>
      ) : null}
      {duplicada ? (
        <LineaAviso tone="warning" icon="copy">
          {`Posible duplicado de ${duplicada.de_id ? `la factura nº ${duplicada.de_id}` : 'otra factura'}. Compruébalo antes de contabilizar.`}
        </LineaAviso>
      ) : null}
      {otra ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Parece de ${otra}: mover`}
          disabled={!editable}
          onPress={onMover}
        >
          <LineaAviso icon="shuffle" color={TINTES.violeta.color} background={TINTES.violeta.fondo}>
            {`Parece de ${antePunto(otra)}.${editable ? ' Toca para moverla.' : ''}`}
          </LineaAviso>
        </Pressable>
      ) : null}
      {propuesta ? <AvisoBloqueo motivo={motivo} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  avisos: { gap: space.s },
  estados: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
});
