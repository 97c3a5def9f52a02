/*
 * Closes a review with its summary and says what became of the grades. Two flags from the review's
 * state shape it: `incompleto` for what is still waiting to be sent and `rechazado` for what will
 * not be saved. They are independent, so both notices can stand together.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { space } from '@/shared/ui/theme/tokens';

import { type Repaso, REPASO_RECHAZADO } from '../jobs/repaso';

interface CompletadaProps {
  repaso: Repaso;
  /**
   * Offered only while something is unsent. In crearRepaso the matching action is `cerrar` itself,
   * which passes through the saving phase again.
   */
  onReintentar: () => void;
  onTerminar: () => void;
}

/**
 * With something unsent, retrying becomes the main button and finishing steps back to a ghost one;
 * otherwise finishing is the only and primary choice. `resumen` is null when the platform has
 * given no summary, for example after a finish that is still waiting, and the line of figures is
 * then left out.
 */
export const Completada = ({
  repaso: { resumen, incompleto, rechazado },
  onReintentar,
  onTerminar,
}: CompletadaProps) => (
  <Pantalla
    footer={
      <>
        {incompleto ? (
          <Button size="lg" fullWidth onPress={onReintentar}>
            Reintentar
          </Button>
        ) : null}
        <Button size="lg" fullWidth variant={incompleto ? 'ghost' : 'primary'} onPress={onTerminar}>
          Terminar
        </Button>
      </>
    }
  >
    <View style={styles.content}>
      <Icono name="award" size={56} color={KovriColors.blue} />
      <Text variant="title" accessibilityRole="header">
        ¡Sesión completada!
      </Text>
      {resumen ? (
        <Text tone="muted" style={styles.centred}>
          {`${resumen.cards_studied} cartas · ${resumen.accuracy_pct}% acierto · ${resumen.duration_min} min`}
        </Text>
      ) : null}
      {rechazado ? (
        <LineaAviso tone="danger" style={styles.notice}>
          {REPASO_RECHAZADO}
        </LineaAviso>
      ) : null}
      {incompleto ? (
        <LineaAviso tone="warning" icon="upload-cloud" style={styles.notice}>
          No se ha podido enviar todo tu repaso. Está guardado y se enviará en cuanto se pueda.
        </LineaAviso>
      ) : null}
    </View>
  </Pantalla>
);

/**
 * Notices fill a phone's width but stop at 400, so they stay readable on a tablet.
 */
const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m },
  centred: { textAlign: 'center' },
  notice: { width: '100%', maxWidth: 400 },
});
