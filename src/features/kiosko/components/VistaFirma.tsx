/*
 * Draws the kiosk's screen for clocking in by name: a heading with the device line and a count,
 * the list of students, and a footer button that reloads. It holds no state; the parent passes the
 * data in and hears back of two things, a chosen student and a wish to reload. The list is drawn
 * whatever `failed` says, so rows from an earlier load stay in use under the failure notice.
 */
import { StyleSheet, View } from 'react-native';

import { type AlumnoDelDia, AlumnosLista, type JornadaCurso } from '@/features/fichaje';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { space } from '@/shared/ui/theme/tokens';

interface VistaFirmaProps {
  dispositivo: string;
  recuento: string;
  jornadas: JornadaCurso[];
  /**
   * Disables the footer button and changes its label, so that a second reload cannot be started
   * there; the list stays on screen meanwhile.
   */
  loading: boolean;
  /** The last reload failed. */
  failed: boolean;
  onSelect: (alumno: AlumnoDelDia) => void;
  /**
   * Serves both the footer button and the retry in the failure notice.
   */
  onActualizar: () => void;
}

/** A day without faces: everybody taps their name and signs. */
export function VistaFirma({
  dispositivo,
  recuento,
  jornadas,
  loading,
  failed,
  onSelect,
  onActualizar,
}: VistaFirmaProps) {
  return (
    <Pantalla
      headerless
      scroll={false}
      background={KovriColors.bgSoftBlue}
      footer={
        <Button
          variant="outline"
          size="lg"
          style={styles.actualizar}
          aria-label="Actualizar la lista"
          disabled={loading}
          onPress={onActualizar}
        >
          {loading ? 'Cargando…' : 'Actualizar'}
        </Button>
      }
    >
      <View style={styles.cabecera}>
        <Text tone="muted" figures style={styles.centrado}>
          {dispositivo}
        </Text>
        <Text variant="display" tone="accent" accessibilityRole="header" style={styles.centrado}>
          Toca tu nombre para fichar
        </Text>
        <Text variant="headline" figures style={styles.centrado}>
          {recuento}
        </Text>
      </View>
      {failed ? <SinActualizar onRetry={onActualizar} loading={loading} /> : null}
      <AlumnosLista grande jornadas={jornadas} onSelect={onSelect} />
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  cabecera: { gap: space.xs, paddingHorizontal: space.l, paddingTop: space.xl, paddingBottom: space.s },
  centrado: { textAlign: 'center' },
  // Clear of the hidden corner on the narrowest screen.
  actualizar: { alignSelf: 'center', minWidth: 180 },
});
