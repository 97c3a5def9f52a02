/*
 * Draws one hour of the day as four selectable quarters, followed by lines of text for the ranges
 * that begin in that hour and for the copy itself. The proposed start and duration are checked
 * against the busy ranges once per row, and the result decides both the colour of the quarters
 * that the copy covers and the wording of its line. Nothing is kept here: a press hands its minute
 * to onSelectTramo, and the row changes when the parent passes a new inicioMin.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { useApagado } from '@/shared/ui/forms/Quieto';
import { radius, signal, slate, space, tone, touchTarget } from '@/shared/ui/theme/tokens';

import { cuartosDe, enPunto } from '../../rules/copia';
import { hhmm, horaDeFin } from '../../rules/minutos';
import { choca, type RangoOcupado, tramoOcupado } from '../../rules/ocupacion';

interface FilaHoraProps {
  /** The minute at which the hour begins. */
  hora: number;
  ocupados: RangoOcupado[];
  inicioMin: number;
  duracionMin: number;
  onSelectTramo: (minuto: number) => void;
}

const franja = (ini: number, fin: number) => `${hhmm(ini)}–${horaDeFin(fin)}`;

/** The four quarters of an hour and, below them, what begins in it. */
export function FilaHora({ hora, ocupados, inicioMin, duracionMin, onSelectTramo }: FilaHoraProps) {
  const off = useApagado();
  // Checked for the copy as a whole, not for this hour, so a clash in a later hour also turns the
  // quarters of this one to the clash colours.
  const choque = choca(inicioMin, duracionMin, ocupados);
  const copia = franja(inicioMin, inicioMin + duracionMin);

  function cuarto(minuto: number) {
    // Null means a free quarter. A taken one is disabled and is never announced as checked, even
    // when the copy starts on it.
    const ocupado = tramoOcupado(minuto, ocupados);
    // The end is exclusive: a copy from 600 lasting 45 covers the quarters 600, 615 and 630, but
    // not 645, where another class may begin.
    const dentro = minuto >= inicioMin && minuto < inicioMin + duracionMin;
    return (
      <Pressable
        key={minuto}
        accessibilityRole="radio"
        accessibilityLabel={ocupado ? `${hhmm(minuto)} ocupado: ${ocupado.texto}` : `Elegir ${hhmm(minuto)}`}
        accessibilityHint={ocupado ? undefined : 'Pone la clase a esta hora'}
        aria-checked={!ocupado && minuto === inicioMin}
        disabled={off || ocupado !== null}
        onPress={() => onSelectTramo(minuto)}
        style={[styles.cuarto, ocupado && styles.ocupado, dentro && (choque ? styles.pisa : styles.copia)]}
      >
        {ocupado ? (
          <Icono name="lock" size={14} color={dentro ? signal.bad : slate[400]} />
        ) : (
          <Text figures strong={dentro} tone={dentro ? 'ink' : 'muted'}>
            {hhmm(minuto).slice(2)}
          </Text>
        )}
      </Pressable>
    );
  }

  // A range is named in the hour where it begins, so one that runs on into the next hour is not
  // listed there again. The line of the copy follows the same rule.
  return (
    <View style={styles.fila}>
      <Text variant="caption" strong figures style={styles.hora}>
        {hhmm(hora)}
      </Text>
      <View style={styles.cuerpo}>
        <View style={styles.cuartos}>{cuartosDe(hora).map(cuarto)}</View>
        {ocupados
          .filter(({ ini }) => enPunto(ini) === hora)
          .map(({ ini, fin, texto }, i) => (
            <Text key={i} variant="caption" figures tone="muted" numberOfLines={1}>
              {`${franja(ini, fin)} · ${texto}`}
            </Text>
          ))}
        {enPunto(inicioMin) === hora ? (
          <Text variant="caption" strong figures tone={choque ? 'danger' : 'warning'}>
            {choque ? `⚠ ${copia} pisa ${choque.texto}` : `→ Copiar aquí ${copia}`}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fila: { flexDirection: 'row', gap: space.s },
  hora: { minWidth: 40, lineHeight: touchTarget },
  cuerpo: { flex: 1, gap: 2 },
  cuartos: { flexDirection: 'row', gap: space.xs },
  cuarto: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: touchTarget,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.s,
  },
  ocupado: { borderColor: slate[100], backgroundColor: slate[100] },
  copia: { borderColor: '#facc15', backgroundColor: '#fef9c3' },
  pisa: { borderColor: '#fca5a5', backgroundColor: tone.dangerSoft },
});
