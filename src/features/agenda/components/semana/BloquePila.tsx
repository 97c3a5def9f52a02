import { StyleSheet, View } from 'react-native';

import { horaCorta, type PilaBloques, tituloBloque } from '../../rules/bloques';
import { TRAMO_MIN } from '../../rules/minutos';
import { BloqueGesto } from './BloqueGesto';
import { CaraBloque } from './CaraBloque';

const ALTO_MINIMO = 26;
const MARGEN = 2;

interface BloquePilaProps {
  pila: PilaBloques;
  /** Its day's column: the left edge, the width, and the minute at the top. */
  columna: { x: number; ancho: number; primero: number };
  arrastrable: boolean;
  levantada: boolean;
  sinAvisar: boolean;
  ahora: number;
  onTap: () => void;
  onMenu: () => void;
  onLevantar: (levantada: boolean) => void;
  onMover: (dias: number, minutos: number) => void;
}

/** A stack in its place on the grid. It is dragged by whole days and quarters of an hour. */
export function BloquePila({
  pila,
  columna,
  levantada,
  sinAvisar,
  ahora,
  onMover,
  ...gesto
}: BloquePilaProps) {
  const { ini, fin, carril, bloques } = pila;
  const { x, ancho, primero } = columna;
  const alto = Math.max(fin - ini - MARGEN, ALTO_MINIMO);
  const sangria = carril === 1 ? ancho * 0.3 : MARGEN;
  const sitio = {
    top: ini - primero,
    left: x + sangria,
    width: ancho - sangria - MARGEN,
    height: alto,
    zIndex: carril,
  };
  const otros = bloques.length > 1 ? `, y ${bloques.length - 1} más` : '';

  function soltar(dx: number, minutos: number) {
    const dias = Math.round(dx / ancho);
    if (dias === 0 && minutos === 0) gesto.onMenu();
    else onMover(dias, minutos);
  }

  return (
    <BloqueGesto
      {...gesto}
      pasoX={ancho}
      pasoY={TRAMO_MIN}
      label={`${horaCorta(ini)} ${tituloBloque(bloques[0])}${otros}`}
      style={[styles.block, sitio, levantada && styles.lifted]}
      onSoltar={soltar}
    >
      <CaraBloque pila={pila} alto={alto} estrecho={ancho < 56} sinAvisar={sinAvisar} ahora={ahora} />
      {levantada ? <View style={styles.reach} /> : null}
    </BloqueGesto>
  );
}

const styles = StyleSheet.create({
  block: { position: 'absolute', borderRadius: 4 },
  // A browser lets a block claim the mouse only while that is over it, and a brisk first move leaves a narrow one.
  reach: { position: 'absolute', inset: -200 },
  lifted: { zIndex: 3, opacity: 0.9, boxShadow: '0 4px 12px rgba(15, 23, 42, 0.35)' },
});
