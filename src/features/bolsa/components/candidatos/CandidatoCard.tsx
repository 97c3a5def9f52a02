/*
 * Shows a candidate with the time left to answer, their wishes, their wait and the offer they
 * chose, above the buttons to pass or confirm. The card keeps no state: the parent supplies the
 * clock and the running action, and receives the two presses. Time left is worked out anew from
 * `vence_at` and `ahora` on each render, and drives the countdown's text, its colour and whether
 * the buttons still work.
 */
import { unir } from '@/shared/format/texto';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { FilaBotones } from '@/shared/ui/basics/FilaBotones';
import { Icono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { signal, space, tone } from '@/shared/ui/theme/tokens';

import { CONFIRMAR_COLOR } from '../../colores';
import type { AccionCandidato } from '../../hooks/useResponderCandidato';
import { nombreCandidato, textoEmpezar, textoFranjas, textoOfertaElegida } from '../../rules/candidatos';
import { SIN_DATO } from '../../rules/textos';
import { COLOR_RESTANTE, formatearAntiguedad, formatearRestante } from '../../rules/tiempo';
import type { CandidatoBolsa } from '../../services/candidatos';
import { disposicion } from '../disposicion';

const URGENTE = { color: tone.white, background: signal.bad };
const EXTERNO = { color: '#6d28d9', background: '#ede9fe' };

interface CandidatoCardProps {
  candidato: CandidatoBolsa;
  zona: string | null;
  autoescuelaOferta: string | null;
  /**
   * The current time, which the parent has to renew: the card has no timer, so with a fixed value
   * the countdown stands still and the buttons never lock on expiry.
   */
  ahora: number;
  /** The action that runs on this card. */
  ocupado: AccionCandidato | null;
  onConfirmar: () => void;
  onPasar: () => void;
}

/** A student who picked an offer, by first name only. */
export function CandidatoCard({
  candidato,
  zona,
  autoescuelaOferta,
  ahora,
  ocupado,
  onConfirmar,
  onPasar,
}: CandidatoCardProps) {
  const { alumno } = candidato;
  const nombre = nombreCandidato(candidato);
  // One result supplies the text, the colour and the expiry check, so the three cannot disagree
  // within a render.
  const restante = formatearRestante(candidato.vence_at, ahora);
  const color = COLOR_RESTANTE[restante.nivel];
  // Built as one line, which is left out below when nothing is known, so that no empty row takes
  // up a gap.
  const deseos = unir(zona, textoFranjas(alumno.franjas), textoEmpezar(alumno.empezar));
  const desde = formatearAntiguedad(alumno.antiguedad_cola);
  // `desde &&` drops the whole phrase when there is no waiting time to tell. Otherwise the
  // template would print the missing value, and the driving school can still stand alone.
  const espera = unir(desde && `En lista de espera desde ${desde}`, alumno.origen_autoescuela);
  // Either action locks both buttons, so a candidate cannot be confirmed while being passed over,
  // or the reverse. An expired one locks them with no action running.
  const disabled = ocupado !== null || restante.nivel === 'vencido';
  // Shared by both buttons so that they lock and fade together; `loading`, set on each, puts the
  // spinner only on the one that was pressed.
  const boton = { size: 'lg' as const, disabled, style: [styles.boton, disabled && styles.apagado] };

  // The group's label sums up the card for screen readers. A missing permit is spoken as
  // `SIN_DATO`, while the visible title just omits it. The clock and its text are joined into one
  // accessible element, so that the bare figure is read with "Quedan" before it.
  return (
    <Card
      variant="outlined"
      role="group"
      aria-label={`Candidato ${nombre}, permiso ${alumno.permiso ?? SIN_DATO}${alumno.urgente ? ', urgente' : ''}, quedan ${restante.texto}`}
      style={[disposicion.tarjeta, alumno.urgente && disposicion.alerta]}
    >
      <View style={disposicion.fila}>
        <View style={[disposicion.suelta, disposicion.resto]}>
          <Text variant="headline" numberOfLines={1}>
            {unir(nombre, alumno.permiso)}
          </Text>
          {alumno.urgente ? <Insignia {...URGENTE}>URGENTE</Insignia> : null}
          {alumno.origen === 'externo' ? <Insignia {...EXTERNO}>EXTERNO</Insignia> : null}
        </View>
        <View accessible aria-label={`Quedan ${restante.texto}`} style={[disposicion.fila, styles.restante]}>
          <Icono name="clock" size={14} color={color} />
          <Text strong figures style={{ color }}>
            {restante.texto}
          </Text>
        </View>
      </View>
      {deseos ? <Text>{deseos}</Text> : null}
      {espera ? (
        <Text variant="caption" tone="muted">
          {espera}
        </Text>
      ) : null}
      <View style={[disposicion.caja, styles.oferta]}>
        <Text variant="caption" tone="muted">
          {'Ha elegido tu oferta '}
          <Text variant="caption" strong>
            {textoOfertaElegida(candidato, autoescuelaOferta)}
          </Text>
        </Text>
      </View>
      <FilaBotones>
        <Button
          {...boton}
          variant="outline"
          accent={tone.muted}
          aria-label={`Pasar de ${nombre}`}
          loading={ocupado === 'pasar'}
          onPress={onPasar}
        >
          Pasar
        </Button>
        <Button
          {...boton}
          accent={CONFIRMAR_COLOR}
          aria-label={`Confirmar a ${nombre}`}
          loading={ocupado === 'confirmar'}
          onPress={onConfirmar}
        >
          Confirmar
        </Button>
      </FilaBotones>
    </Card>
  );
}

/**
 * `apagado` comes after `boton` in the style list and changes only the opacity, so locking the
 * buttons does not move the layout.
 */
const styles = StyleSheet.create({
  restante: { gap: space.xs },
  oferta: { marginBottom: space.xs },
  boton: { paddingHorizontal: space.s },
  apagado: { opacity: 0.55 },
});
