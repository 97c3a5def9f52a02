/*
 * Draws one student as a row that can be pressed, with the name, a badge for what they have
 * clocked and, on request, a photo and a consent badge. The state and its wording come from the
 * student's marks through a shared rule, and the state then picks the badge's colours.
 */
import { StyleSheet, View } from 'react-native';

import { Fila } from '@/shared/ui/basics/Fila';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { estadoFichajeAlumno } from '../../rules/estadoAlumno';
import type { AlumnoDelDia } from '../../types';
import { FotoAlumno } from './FotoAlumno';

/**
 * The keys must match the states that `estadoFichajeAlumno` returns, since the row looks its
 * colours up by that value.
 */
const COLORES = {
  sin_fichar: { color: tone.warning, background: tone.warningSoft },
  dentro: { color: tone.success, background: tone.successSoft },
  completo: { color: tone.navy, background: slate[200] },
};

/**
 * The list extends this type too and forwards these options as they come, so an option added here
 * reaches the row without a change there.
 */
export interface AspectoFila {
  /** Marks those who have not been asked for their biometric consent yet. */
  mostrarConsentimiento?: boolean;
  /** For a kiosk. */
  grande?: boolean;
  conFoto?: boolean;
}

interface FilaAlumnoProps extends AspectoFila {
  alumno: AlumnoDelDia;
  onPress: () => void;
}

export function FilaAlumno({ alumno, mostrarConsentimiento, grande, conFoto, onPress }: FilaAlumnoProps) {
  const { inscripcionId, nombre, consentimiento, fichajes } = alumno;
  // `texto` serves twice, in the badge and in the row's label, so what is read aloud agrees with
  // what is seen.
  const { estado, texto } = estadoFichajeAlumno(fichajes);
  return (
    <Fila
      label={`${nombre}, ${texto}`}
      hint="Abre la firma para fichar la entrada o la salida"
      style={grande && styles.grande}
      onPress={onPress}
    >
      {conFoto ? <FotoAlumno inscripcionId={inscripcionId} nombre={nombre} size={grande ? 52 : 40} /> : null}
      <View style={styles.textos}>
        <Text variant={grande ? 'title' : 'headline'} numberOfLines={2} style={styles.nombre}>
          {nombre}
        </Text>
        <View style={styles.insignias}>
          {mostrarConsentimiento && consentimiento === 'pendiente' ? (
            <Insignia {...COLORES.sin_fichar}>Consentimiento</Insignia>
          ) : null}
          <Insignia {...COLORES[estado]}>{texto}</Insignia>
        </View>
      </View>
    </Fila>
  );
}

/**
 * The name asks for 280 points before it grows or shrinks. Where name and badges do not fit side
 * by side, the badges wrap onto the next line.
 */
const styles = StyleSheet.create({
  grande: { minHeight: 76, paddingHorizontal: space.l },
  // On a phone the state goes below the name, which keeps the whole width.
  textos: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.xs },
  nombre: { flexGrow: 1, flexShrink: 1, flexBasis: 280 },
  insignias: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, gap: space.xs },
});
