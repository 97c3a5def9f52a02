import { StyleSheet, View } from 'react-native';

import { type Agenda, fmtHoras, totalesDe } from '@/features/agenda';
import { contar } from '@/shared/format/texto';
import { Text } from '@/shared/ui/basics/Text';

const Y = '  ·  ';

/** All that a period holds and how much of it was given, whatever the list below shows. */
export function ResumenPeriodo({ agenda, ahora }: { agenda: Agenda; ahora: number }) {
  const { dadas, horas, sinFirma } = totalesDe(agenda, ahora);
  const eventos = agenda.eventos.filter(({ pendiente }) => !pendiente).length;
  const cuentas = [
    contar(agenda.clases.length, 'clase'),
    agenda.sesiones.length > 0 && contar(agenda.sesiones.length, 'sesión de curso', 'sesiones de curso'),
    eventos > 0 && contar(eventos, 'evento'),
  ].filter((cuenta) => cuenta !== false);
  return (
    // A text for each figure, so that a line never breaks between a number and its word.
    <View accessible style={styles.linea}>
      {cuentas.map((cuenta) => (
        <Text key={cuenta} tone="muted">
          {cuenta + Y}
        </Text>
      ))}
      <Text
        strong
        tone="success"
      >{`${contar(dadas, 'impartida')} · ${fmtHoras(horas)}${sinFirma > 0 ? Y : ''}`}</Text>
      {sinFirma > 0 ? <Text strong tone="warning">{`${sinFirma} sin firma`}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({ linea: { flexDirection: 'row', flexWrap: 'wrap' } });
