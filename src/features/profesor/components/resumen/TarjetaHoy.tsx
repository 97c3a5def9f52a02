/*
 * Draws the card of today: a header with a summary, one FilaDelDia for each entry and a link to
 * the full agenda. filasDeHoy merges the period into rows, and their order and keys come from
 * there. The card does no navigation of its own; each press is handed to the parent.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { type FilaDeHoy, filasDeHoy, type Periodo } from '../../rules/resumen';
import { textoResumen } from '../../rules/textos';
import { FilaDelDia } from './FilaDelDia';

interface TarjetaHoyProps {
  hoy: Periodo;
  ahora: number;
  /**
   * Gets the whole row, not an id, so the parent can choose the destination by its tipo.
   */
  onFila: (fila: FilaDeHoy) => void;
  /**
   * Can be reached only on a day with course sessions, as the header leaves the button out
   * otherwise.
   */
  onFichaje: () => void;
  onAgenda: () => void;
}

/** All of today in the order of time; nothing on a free day. */
export function TarjetaHoy({ hoy, ahora, onFila, onFichaje, onAgenda }: TarjetaHoyProps) {
  const filas = filasDeHoy(hoy);
  // Without rows the whole card goes, and with it the link to the agenda, so the parent can place
  // this component without checking the day.
  if (filas.length === 0) return null;
  return (
    <Card variant="outlined" padding="none">
      <View style={[styles.linea, styles.cabecera]}>
        <Icono name="calendar" size={18} color={tone.navy} />
        <Text strong accessibilityRole="header" style={styles.titulo}>{`Hoy · ${textoResumen(hoy)}`}</Text>
        {hoy.sesiones.length > 0 ? (
          <Button
            variant="outline"
            size="sm"
            accessibilityLabel="Fichaje de jornada del curso"
            accessibilityHint="Abre la lista de alumnos para fichar su entrada y salida con firma"
            onPress={onFichaje}
          >
            Fichaje
          </Button>
        ) : null}
      </View>
      {filas.map((fila) => (
        <FilaDelDia key={fila.key} fila={fila} ahora={ahora} onPress={() => onFila(fila)} />
      ))}
      <Pressable accessibilityRole="button" onPress={onAgenda} style={styles.linea}>
        <Text strong style={styles.enlace}>
          Ver agenda completa
        </Text>
        <Icono name="arrow-right" size={16} color={tone.navy} />
      </Pressable>
    </Card>
  );
}

/**
 * The card itself has no padding. linea brings it to the header and the closing link, so the grey
 * of the header and its border reach the edges.
 */
const styles = StyleSheet.create({
  linea: { flexDirection: 'row', alignItems: 'center', gap: space.s, padding: space.m },
  cabecera: { borderBottomWidth: 1, borderBottomColor: slate[200], backgroundColor: slate[50] },
  titulo: { flex: 1 },
  enlace: { color: tone.navy },
});
