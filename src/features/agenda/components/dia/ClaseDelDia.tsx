/*
 * Turns a class and the current time into a row with its colour, badges, sign button and touch
 * actions. The outer component works out the situation of the class and spreads its fields as
 * separate props over the memoised card, which does the drawing. Touches go back to the screen
 * through acciones, and what they do depends on whether the slot was freed and whether a no-show
 * still lacks its kilometres.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { radius, signal, slate, space, tone } from '@/shared/ui/theme/tokens';

import { barColor } from '../../rules/barColor';
import { type SituacionClase, situacionClase } from '../../rules/clase';
import type { Clase } from '../../services/agenda';
import { BotonFirmar } from '../filas/BotonFirmar';
import { FilaClase } from '../filas/FilaClase';
import type { AccionesAgenda, MarcasAgenda } from './AccionesAgenda';

interface ClaseDelDiaProps {
  clase: Clase;
  /**
   * Stops at the outer component. Handing it on to the card would give the memo a different prop
   * at each tick and redraw every row.
   */
  ahora: number;
  /**
   * Compared by identity in the memo, as acciones is: a new object from the parent redraws the
   * card even if its contents are equal.
   */
  marcas: MarcasAgenda;
  acciones: AccionesAgenda;
}

/** A class in the agenda's list: it can be signed once it has begun, and a freed slot asks for another student. */
export const ClaseDelDia = ({ ahora, ...props }: ClaseDelDiaProps) => (
  <Tarjeta {...props} {...situacionClase(props.clase, ahora)} />
);

// The time is new each minute and at each return to the screen: only a class that it has changed is drawn again.
const Tarjeta = memo(function Tarjeta({
  clase,
  marcas,
  acciones,
  ...situacion
}: Omit<ClaseDelDiaProps, 'ahora'> & SituacionClase) {
  const { id, liberada } = clase;
  // A no-show with something still missing goes to the kilometres instead of the signature.
  const faltaKm = situacion.noShow && situacion.falta !== null;
  // Shared by the button and the row's own onFirmar, so that both lead to the same place.
  const firmar = () => (faltaKm ? acciones.onKmClase(clase) : acciones.onFirmarClase(clase));
  // The button needs a class that can be signed and has begun. A freed slot changes the tap from
  // opening the class to reassigning it, while the long press opens the menu in either case.
  return (
    <FilaClase
      clase={clase}
      situacion={situacion}
      color={liberada ? signal.bad : barColor(clase, situacion)}
      recordada={marcas.recordadas.has(id)}
      tachado={liberada}
      antes={
        liberada ? (
          <View style={styles.line}>
            <Text variant="caption" strong tone="danger" style={styles.chip}>
              Hueco libre · toca para asignar
            </Text>
          </View>
        ) : null
      }
      despues={
        clase.cierre_incompleto ? (
          <Insignia icon="alert-triangle" color={tone.warning} background={tone.warningSoft}>
            Cierre incompleto
          </Insignia>
        ) : null
      }
      boton={
        situacion.firmable && situacion.empezada ? (
          faltaKm ? (
            <BotonFirmar icon="arrow-right" hint="Abre los kilómetros de esta clase" onPress={firmar}>
              Continuar
            </BotonFirmar>
          ) : (
            <BotonFirmar
              label="Firmar asistencia"
              hint="Abre la pantalla de firma de esta clase"
              onPress={firmar}
            >
              Firmar
            </BotonFirmar>
          )
        ) : null
      }
      style={[
        liberada && styles.freed,
        id === marcas.resaltada && styles.highlighted,
        id === marcas.seleccionada && styles.selected,
      ]}
      onPress={() => (liberada ? acciones.onReasignar(clase) : acciones.onAbrirClase(id))}
      onLongPress={() => acciones.onMenuClase(clase)}
      onFirmar={firmar}
      onCancelar={() => acciones.onCancelarClase(clase)}
      onRecordar={() => acciones.onRecordar(clase)}
    />
  );
});

/**
 * Applied in the order freed, highlighted, selected, so the background of a selected row wins over
 * the other two.
 */
const styles = StyleSheet.create({
  line: { width: '100%', alignItems: 'flex-start' },
  chip: {
    overflow: 'hidden',
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    backgroundColor: tone.dangerSoft,
  },
  freed: { backgroundColor: slate[100] },
  highlighted: { borderColor: '#facc15', backgroundColor: '#fef9c3' },
  selected: { borderWidth: 2, borderColor: tone.navy, backgroundColor: '#eef2ff' },
});
