import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { formatPgHora } from '@/shared/format/timestamp';
import { Text } from '@/shared/ui/basics/Text';
import { radius, signal, space } from '@/shared/ui/theme/tokens';

import { esExamenClase, nombreAlumno, type SituacionClase } from '../../rules/clase';
import type { Clase } from '../../services/agenda';
import { BotonRecordatorio } from './BotonRecordatorio';
import { EstadoBadge } from './EstadoBadge';
import { DetalleFila, FILA_FIRMADA, FilaAgenda } from './FilaAgenda';
import { SwipeableClaseRow } from './SwipeableClaseRow';

interface FilaClaseProps {
  clase: Clase;
  situacion: SituacionClase;
  /** Of its bar. */
  color: string;
  /** A reminder was sent from this screen, whatever the class says yet. */
  recordada: boolean;
  tachado?: boolean;
  /** Before and after the badge of its state. */
  antes?: ReactNode;
  despues?: ReactNode;
  /** At the right end. */
  boton?: ReactNode;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
  onLongPress: () => void;
  /** The two swipes. */
  onFirmar: () => void;
  onCancelar: () => void;
  onRecordar: () => void;
}

/** A class in a list: its times, student and state, the two swipes, and its reminder while it is still to come. */
export function FilaClase({ clase, situacion, ...props }: FilaClaseProps) {
  const enviado = props.recordada || clase.recordatorio_whatsapp_enviado;
  const porVenir = !situacion.empezada && !['finalizada', 'cancelada'].includes(clase.estado);
  return (
    <SwipeableClaseRow
      disabledFirmar={!situacion.firmable}
      disabledCancelar={!situacion.cancelable}
      continua={situacion.noShow && situacion.falta !== null}
      onFirmar={props.onFirmar}
      onCancelar={props.onCancelar}
    >
      <FilaAgenda
        inicio={formatPgHora(clase.fecha_hora_inicio)}
        fin={formatPgHora(clase.fecha_hora_fin)}
        marca={
          esExamenClase(clase.tipo_clase) ? (
            <View style={styles.exam}>
              <Text variant="caption" strong tone="white">
                Ex.{clase.categoria}
              </Text>
            </View>
          ) : null
        }
        color={props.color}
        titulo={nombreAlumno(clase) ?? 'Sin alumno'}
        lineas={2}
        tachado={props.tachado}
        botones={
          <>
            {props.boton}
            {porVenir ? <BotonRecordatorio enviado={enviado} onPress={props.onRecordar} /> : null}
          </>
        }
        style={[situacion.enCurso && styles.running, situacion.firmada && FILA_FIRMADA, props.style]}
        onPress={props.onPress}
        onLongPress={props.onLongPress}
      >
        {props.antes}
        <EstadoBadge {...situacion} />
        {clase.vehiculo_matricula ? <DetalleFila>{clase.vehiculo_matricula}</DetalleFila> : null}
        {props.despues}
      </FilaAgenda>
    </SwipeableClaseRow>
  );
}

const styles = StyleSheet.create({
  running: { borderWidth: 2, borderColor: '#1d4ed8', backgroundColor: '#eff6ff' },
  exam: { marginTop: 2, paddingHorizontal: space.xs, borderRadius: radius.s, backgroundColor: signal.bad },
});
