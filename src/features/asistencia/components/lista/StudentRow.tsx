/*
 * Draws one student of the roll with the actions that apply to them. The student's own fields
 * decide which appear: a signature badge, a signing button if puedeFirmar allows it, and a camera
 * button that verifies the face or, without a reference photo, scans the identity card. The
 * callbacks carry no student, so the caller must bind them to this row.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { TABLET_SHORT_SIDE_BREAKPOINT } from '@/shared/ui/theme/breakpoints';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { puedeFirmar } from '../../rules/lista';
import type { AlumnoSesion, EstadoAsistencia } from '../../types';
import { EstadoAlumno } from './EstadoAlumno';

/**
 * For a verification score of 85 or more.
 */
const VERDE = { color: '#22c55e', background: '#dcfce7' };
/**
 * For a score below 85, zero included; a null score shows no badge at all.
 */
const AMBAR = { color: '#f59e0b', background: '#fef3c7' };
/** With less room than a document's number takes, the buttons go below it. */
const ANCHO_DNI = 80;

interface StudentRowProps {
  student: AlumnoSesion;
  onVerify: () => void;
  onMark: (estado: EstadoAsistencia) => void;
  onScanDni: () => void;
  onSign: () => void;
}

/** On a phone the name has a line of its own: beside the buttons little of it would be left. */
export function StudentRow({ student, onVerify, onMark, onScanDni, onSign }: StudentRowProps) {
  // fontScale widens the room kept for the document number as the text grows: at 1.5 it is 80 *
  // 1.5 = 120. When that and the buttons no longer fit side by side, the buttons wrap below.
  const { width, fontScale } = useWindowDimensions();
  // The hook renders the row again when the window changes, so turning the device can move the
  // name between its own line and the data column.
  const ancha = width >= TABLET_SHORT_SIDE_BREAKPOINT;
  // The colour is chosen from the exact score and only the text is rounded, so 84.6 reads 85% in
  // amber.
  const { nombre_completo: nombre, dni_nie, verificacion_pct: pct } = student;
  const titulo = (
    <Text strong numberOfLines={1}>
      {nombre}
    </Text>
  );
  return (
    <View role="group" aria-label={nombre} style={styles.fila}>
      {ancha ? null : titulo}
      <View style={styles.linea}>
        <View style={[styles.datos, { flexBasis: ANCHO_DNI * fontScale }]}>
          {ancha ? titulo : null}
          <View style={styles.detalles}>
            {dni_nie ? (
              <Text variant="caption" tone="muted" figures>
                {dni_nie}
              </Text>
            ) : null}
            {pct === null ? null : (
              <Insignia icon="shield" iconSize={12} {...(pct >= 85 ? VERDE : AMBAR)}>
                {`${Math.round(pct)}%`}
              </Insignia>
            )}
          </View>
        </View>
        <View style={styles.acciones}>
          {student.firma_file_id === null ? null : (
            <Insignia icon="check" iconSize={12} color={tone.success} background={tone.successSoft}>
              Firmada
            </Insignia>
          )}
          {puedeFirmar(student) ? (
            <BotonIcono
              icon="edit-3"
              label={`Firma de ${nombre}`}
              color={tone.navy}
              hitSlop={0}
              onPress={onSign}
            />
          ) : null}
          <BotonIcono
            hitSlop={0}
            {...(student.tiene_foto_referencia
              ? { icon: 'camera', label: `Verificar a ${nombre}`, color: tone.navy, onPress: onVerify }
              : {
                  icon: 'camera-off',
                  label: `Escanear DNI de ${nombre}`,
                  color: slate[400],
                  onPress: onScanDni,
                })}
          />
          <EstadoAlumno student={student} onMark={onMark} />
        </View>
      </View>
    </View>
  );
}

/**
 * In linea, datos grows into the spare width and keeps the buttons at the right; flex-end holds
 * them there when they wrap onto a line of their own.
 */
const styles = StyleSheet.create({
  fila: {
    paddingVertical: space.s,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: slate[300],
  },
  linea: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end' },
  datos: { flexGrow: 1 },
  detalles: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
  acciones: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
