/*
 * Joins what the caller knows of a student with two queries of its own, the class history and the
 * enrolments. Portrait, name, contact and class count are drawn at once from alumno; the pills
 * fill in as the queries answer, because Datos drops entries without a value. A closing line tells
 * of a student who has left or, failing that, of one who has been inactive for months.
 */
import { StyleSheet, View } from 'react-native';

import type { AlumnoAsignado } from '@/features/agenda';
import { fechaNumerica } from '@/shared/format/calendario';
import { contar } from '@/shared/format/texto';
import { useAhora } from '@/shared/hooks/useAhora';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space } from '@/shared/ui/theme/tokens';

import { useHistoricoAlumno, useMatriculasAlumno } from '../queries';
import { mesesInactivo } from '../rules/inactividad';
import { nombreDe, textoRol } from '../rules/textos';
import { AlumnoAvatar } from './AlumnoAvatar';
import { ContactoAlumno } from './ContactoAlumno';
import { Datos } from './Datos';

/**
 * Gives null for a missing date, which is how Datos knows to leave the pill out.
 */
const formatFechaCorta = (fecha: string | null | undefined) => (fecha ? fechaNumerica(fecha) : null);

interface TarjetaAlumnoProps {
  personaId: number;
  alumno: AlumnoAsignado;
  onMensaje: () => void;
}

/** Who a student is and where they stand. Balances and dates join it when they have come. */
export function TarjetaAlumno({ personaId, alumno, onMensaje }: TarjetaAlumnoProps) {
  const { data: historico } = useHistoricoAlumno(personaId);
  // The empty default draws no balance pills while the enrolments load. After that a null balance
  // is left out, 0 or less gets the danger tone, and 1 gets none.
  const { data: matriculas = [] } = useMatriculasAlumno(personaId);
  // Null stands both for a history that has not come and for one without a last class. A result of
  // 0 or null gives no warning below.
  const meses = mesesInactivo(historico?.ultima_clase ?? null, useAhora());
  // Leaving takes precedence over inactivity, so at most one of the two notices is drawn. The
  // sign-up date is the assignment's, and the history's only when that has none.
  return (
    <Card style={styles.tarjeta}>
      <View style={styles.persona}>
        <AlumnoAvatar personaId={personaId} nombre={alumno.nombre_completo} size={80} />
        <Text variant="title" accessibilityRole="header" style={[styles.centrado, styles.nombre]}>
          {nombreDe(alumno)}
        </Text>
        <Text variant="caption" tone="muted" style={styles.centrado}>
          {textoRol(alumno)}
        </Text>
      </View>
      <ContactoAlumno telefono={alumno.telefono} onMensaje={onMensaje} />
      <Text tone="muted" figures style={styles.centrado}>
        {`${alumno.clases_impartidas_historico} clases impartidas`}
      </Text>
      <Datos
        datos={matriculas.map(({ permiso_codigo, saldo_clases }) => ({
          icon: 'layers',
          label: `Saldo ${permiso_codigo ?? ''}`,
          value: saldo_clases === null ? null : contar(saldo_clases, 'clase'),
          tone: saldo_clases !== null && saldo_clases <= 0 ? 'danger' : undefined,
        }))}
      />
      <Datos
        datos={[
          {
            icon: 'calendar',
            label: 'Alta',
            value: formatFechaCorta(alumno.fecha_alta ?? historico?.fecha_alta),
          },
          {
            icon: 'clock',
            label: 'Última clase',
            value: formatFechaCorta(historico?.ultima_clase),
            tone: !alumno.activo || meses ? 'warning' : undefined,
          },
        ]}
      />
      {!alumno.activo ? (
        <LineaAviso tone="danger" icon="user-x">
          {alumno.fecha_baja ? `Baja · ${formatFechaCorta(alumno.fecha_baja)}` : 'Baja'}
        </LineaAviso>
      ) : meses ? (
        <LineaAviso tone="warning">{`Inactivo · sin clases desde hace ${meses} meses`}</LineaAviso>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  tarjeta: { gap: space.s },
  persona: { alignItems: 'center', marginBottom: space.xs },
  nombre: { marginTop: space.s },
  centrado: { textAlign: 'center' },
});
