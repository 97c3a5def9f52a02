import { StyleSheet, Text, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { signal, tone } from '@/shared/ui/theme/tokens';

import { hasFirma, parseAsistencia } from '../../rules/asistencia';
import { type PilaBloques, tituloBloque } from '../../rules/bloques';
import { esExamenClase } from '../../rules/clase';
import { coloresBloque } from '../../rules/coloresBloque';
import { partesNombre } from '../../rules/partesNombre';

interface CaraBloqueProps {
  pila: PilaBloques;
  alto: number;
  /** A column of a long week on a small phone. */
  estrecho: boolean;
  /** Its class was moved and the student has not been told. */
  sinAvisar: boolean;
  ahora: number;
}

/** A block's height stands for its time, so its words cannot grow with the reader's font; the day's list does. */
const LINEA = { allowFontScaling: false, numberOfLines: 1, ellipsizeMode: 'clip' } as const;

/** What a block of the grid says of the first item of its stack. */
export function CaraBloque({ pila: { bloques, carril }, alto, estrecho, sinAvisar, ahora }: CaraBloqueProps) {
  const [item] = bloques;
  const clase = item.tipo === 'clase' ? item.clase : null;
  const { bg, border, text } = coloresBloque(item, ahora);
  const examen = clase !== null && esExamenClase(clase.tipo_clase);
  const dosLineas = alto >= (examen ? 54 : 44);
  const firmado = clase
    ? hasFirma(parseAsistencia(clase.notas))
    : item.tipo === 'sesion' && item.sesion.firmada;
  const { nombre, apellido } = partesNombre(tituloBloque(item));
  const letra = [
    styles.text,
    estrecho && styles.small,
    { color: text },
    (clase?.liberada || clase?.estado === 'cancelada') && styles.struck,
  ];

  return (
    <View
      style={[styles.face, carril === 1 && styles.above, { backgroundColor: bg, borderLeftColor: border }]}
    >
      {examen ? (
        <Text {...LINEA} style={[styles.tag, styles.exam]}>
          {clase.categoria ? `EX ${clase.categoria}` : 'EX'}
        </Text>
      ) : null}
      {clase ? (
        <Text {...LINEA} style={[letra, styles.clipped]}>
          {nombre}
        </Text>
      ) : (
        <Text {...LINEA} numberOfLines={dosLineas ? 2 : 1} style={letra}>
          {tituloBloque(item)}
        </Text>
      )}
      {clase && dosLineas && apellido ? (
        <Text {...LINEA} style={[letra, styles.clipped, styles.surname]}>
          {apellido}
        </Text>
      ) : null}
      <View style={styles.marks}>
        {sinAvisar ? (
          <Text {...LINEA} style={[styles.tag, styles.untold]}>
            !
          </Text>
        ) : null}
        {bloques.length > 1 ? (
          <Text {...LINEA} style={[styles.tag, styles.count]}>
            ×{bloques.length}
          </Text>
        ) : null}
      </View>
      {firmado ? (
        <View style={styles.signed}>
          <Icono name="material:done-all" size={12} color="#15803d" />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  face: { flex: 1, overflow: 'hidden', paddingLeft: 3, paddingTop: 1, borderLeftWidth: 3, borderRadius: 4 },
  above: { boxShadow: `0 0 0 1px ${tone.white}` },
  text: { fontSize: 11, lineHeight: 13, fontWeight: '500' },
  small: { fontSize: 10 },
  // Wider than any block, which cuts it off: a browser's "…" would cost a narrow one two of its five letters.
  clipped: { minWidth: 200 },
  surname: { fontSize: 10, fontWeight: '700', letterSpacing: -0.4 },
  struck: { textDecorationLine: 'line-through', opacity: 0.7 },
  tag: {
    overflow: 'hidden',
    paddingHorizontal: 3,
    borderRadius: 3,
    fontSize: 9,
    lineHeight: 12,
    fontWeight: '700',
  },
  exam: { alignSelf: 'flex-start', color: tone.white, backgroundColor: signal.bad },
  marks: { position: 'absolute', top: 1, right: 1, flexDirection: 'row', gap: 1 },
  untold: {
    width: 14,
    borderRadius: 7,
    lineHeight: 14,
    textAlign: 'center',
    color: tone.white,
    backgroundColor: signal.fair,
  },
  count: { color: '#713f12', backgroundColor: '#fde047' },
  signed: { position: 'absolute', right: 2, bottom: 1 },
});
