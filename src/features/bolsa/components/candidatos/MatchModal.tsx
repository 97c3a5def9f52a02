/*
 * Shows the confirmed student in a sheet, with a button to call them and, where there is a
 * contract, one to undo. Opening and content are separate: `match` decides whether the sheet is
 * visible, while the text comes from the last match there was, so it does not go blank as the
 * sheet closes. The parent runs the undo and closes the sheet by setting `match` to null.
 */
import { StyleSheet, View } from 'react-native';

import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { llamar } from '@/shared/ui/feedback/llamar';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space, tone, touchTarget } from '@/shared/ui/theme/tokens';

import { BOLSA_COLOR, CONFIRMAR_COLOR } from '../../colores';
import { formatearReserva } from '../../rules/tiempo';
import type { IdBolsa } from '../../services/campos';
import type { MatchBolsa } from '../../services/candidatos';
import { disposicion } from '../disposicion';

interface MatchModalProps {
  /** The sheet is open while there is one. */
  match: MatchBolsa | null;
  nombrePila: string | null;
  deshaciendo: boolean;
  ahora: number;
  onCerrar: () => void;
  onDeshacer: (contratoId: IdBolsa) => void;
}

/** Who the confirmed student is. It is the only place to undo the confirmation, so a stray tap does not close it. */
export function MatchModal({ match, nombrePila, deshaciendo, ahora, onCerrar, onDeshacer }: MatchModalProps) {
  const mostrado = useLastPresent(match);
  // Held separately because `nombrePila` can change or vanish once `match` is null. `||` rather
  // than `??` lets a blank name fall through: a full name of only spaces trims to "" and gives way
  // to `nombrePila`, then to "El alumno".
  const nombre = useLastPresent(match && (match.alumno.nombre_completo?.trim() || nombrePila || 'El alumno'));
  // Must stay below the hooks, which have to run on every render. It applies until the first match
  // arrives; afterwards the sheet stays mounted and can animate its closing.
  if (!mostrado) return null;
  const { alumno, contrato_id } = mostrado;
  // A number of only spaces becomes "", which counts as missing below: the sheet then says so
  // instead of offering an empty call button.
  const telefono = alumno.telefono?.trim();
  const reserva = formatearReserva(mostrado.reserva_vence_at, ahora);

  // Without a contract id there is nothing to hand to `onDeshacer`, so its button is left out.
  // While the sheet closes, the old content is still visible with `match` already null; `disabled`
  // keeps a late tap from undoing that contract. The line about the reservation appears only if
  // `formatearReserva` gives a text.
  return (
    <Hoja
      visible={match !== null}
      onClose={onCerrar}
      backdropCloses={false}
      label="¡Match!"
      footer={
        <>
          <Button size="lg" accent={BOLSA_COLOR} onPress={onCerrar}>
            Listo
          </Button>
          {contrato_id === null ? null : (
            <Button
              variant="ghost"
              accent={tone.muted}
              aria-label="Deshacer la confirmación"
              loading={deshaciendo}
              disabled={!match}
              onPress={() => onDeshacer(contrato_id)}
            >
              Deshacer
            </Button>
          )}
        </>
      }
    >
      <View style={styles.cabeza}>
        <Icono name="check-circle" size={touchTarget} color={CONFIRMAR_COLOR} />
        <Text variant="title" role="heading">
          ¡Match!
        </Text>
        <Text variant="headline" style={disposicion.centrado}>
          {nombre}
        </Text>
        <Text tone="muted" style={disposicion.centrado}>
          Ya tiene tu nombre y tu teléfono. Sus otras elecciones se han cerrado.
        </Text>
      </View>
      {telefono ? (
        <Button
          size="lg"
          icon="phone"
          accent={CONFIRMAR_COLOR}
          aria-label={`Llamar a ${nombre}`}
          onPress={() => llamar(telefono)}
        >
          {telefono}
        </Button>
      ) : (
        <Text tone="muted" strong style={disposicion.centrado}>
          Sin teléfono en la ficha
        </Text>
      )}
      {reserva ? (
        <LineaAviso tone="muted" icon="clock">
          {'Reserva hasta '}
          <Text variant="caption" strong>
            {reserva}
          </Text>
          . Si no firma antes, vuelve a la lista y recuperas la plaza.
        </LineaAviso>
      ) : null}
    </Hoja>
  );
}

const styles = StyleSheet.create({
  cabeza: { alignItems: 'center', gap: space.xs },
});
