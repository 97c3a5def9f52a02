import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

import { DibujoLinea } from '@/shared/ui/basics/DibujoLinea';
import { Icono } from '@/shared/ui/basics/Icono';

import { COLOR_CURSO_A, colorIconoSesion, type CursoDeSesion, esCursoA } from '../../rules/sesion';

interface Dibujo {
  size: number;
  color: string;
}

const Moto = ({ size, color, trazo }: Dibujo & { trazo: number }) => (
  <DibujoLinea size={size} color={color} strokeWidth={trazo}>
    <Circle cx={5} cy={16.5} r={3.5} />
    <Circle cx={19} cy={16.5} r={3.5} />
    <Path d="M8.5 16.5h7l-3-5H17M5 16.5L9 9h4M16 8.5h3" />
  </DibujoLinea>
);

const Puntos = ({ size, color }: Dibujo) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Circle cx={5} cy={12} r={2.5} fill={color} />
    <Circle cx={12} cy={12} r={2.5} fill={color} />
    <Circle cx={19} cy={12} r={2.5} fill="none" stroke={color} strokeWidth={2} />
  </Svg>
);

/** The kind of a session's course, in the course's colour. */
export function TipoCursoIcono({ sesion, size = 16 }: { sesion: CursoDeSesion; size?: number }) {
  const tipo = Number(sesion.cursoTipoId);
  const color = colorIconoSesion(sesion);
  if (esCursoA(sesion)) {
    // Lime lines can't be seen on white: the lime goes behind them.
    if (color.toLowerCase() !== COLOR_CURSO_A) return <Moto size={size} color={color} trazo={1.6} />;
    return (
      <View style={styles.chip}>
        <Moto size={size - 2} color="#374151" trazo={2} />
      </View>
    );
  }
  if (tipo >= 1 && tipo <= 3) return <Puntos size={size} color={color} />;
  if (tipo === 12) return <Icono name="mci:car-side" size={size + 2} color={color} />;
  return <Icono name="book-open" size={size} color={color} />;
}

const styles = StyleSheet.create({
  chip: { padding: 2, borderRadius: 5, backgroundColor: COLOR_CURSO_A },
});
