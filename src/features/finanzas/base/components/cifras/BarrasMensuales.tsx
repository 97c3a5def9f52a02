/*
 * Shows a card with monthly bars, a legend and a line that reads out the chosen month. The months
 * are scaled by `escalarBarras` and drawn by `LienzoBarras`, which reports taps as positions; the
 * choice itself is state of this component. Legend, amounts and bars all run over the same
 * filtered `series`, so they agree in order and colour.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { colors } from '@/shared/edition/colors';
import { formatoEuro } from '@/shared/format/dinero';
import { nombreMes } from '@/shared/format/diasContables';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space } from '@/shared/ui/theme/tokens';

import { escalarBarras, type MesResumen } from '../../rules/barras';
import { Leyenda } from './Leyenda';
import { ALTO_BARRA, LienzoBarras, SERIES } from './LienzoBarras';

interface BarrasMensualesProps {
  /**
   * Null and undefined go to `escalarBarras` as they are. When no bars come out of it, the reading
   * line says that there were no movements.
   */
  meses: readonly MesResumen[] | null | undefined;
  titulo?: string;
  serie?: 'ingresos' | 'gastos' | 'ambas';
  /** The first answer is on its way: a spinner keeps the chart's place. */
  cargando?: boolean;
}

/** Income and expenses by month. A tap on a month tells its amounts. */
export function BarrasMensuales({
  meses,
  titulo = 'Últimos 12 meses',
  serie = 'ambas',
  cargando = false,
}: BarrasMensualesProps) {
  // A position in `barras`, not a month. If other months arrive while one is chosen, the same
  // position stands for whatever month is there now.
  const [posicion, setPosicion] = useState<number | null>(null);
  const { barras } = escalarBarras(meses, ALTO_BARRA);
  // Filtering keeps the order of `SERIES`: "ambas" lets both through, "gastos" leaves a list of
  // one.
  const series = SERIES.filter(({ clave }) => serie === 'ambas' || serie === clave);
  // A position past the end, say 11 after the list has shrunk to 6, gives undefined. Everything
  // below tests `mes` rather than `posicion`, so the card then behaves as if nothing were chosen.
  const mes = posicion === null ? undefined : barras[posicion];

  // This return has to stay below `useState`, since hooks must run in the same order on every
  // render. The spinner wins even when months are already there, so `cargando` is not meant for a
  // background refresh.
  if (cargando)
    return (
      <Card style={styles.espera}>
        <ActivityIndicator color={colors.primary} />
      </Card>
    );

  // A tap on the chosen month clears the choice and a tap on another moves it: with 3 chosen, 3
  // gives null and 5 gives 5.
  return (
    <Card style={styles.tarjeta}>
      <View style={styles.linea}>
        <TituloSeccion capitals style={styles.titulo}>
          {titulo}
        </TituloSeccion>
        {/* The legend keeps its room below the button, so that the bars do not move under the finger. */}
        <View style={[styles.leyendas, mes && styles.oculta]} aria-hidden={Boolean(mes)}>
          {series.map(({ clave, etiqueta, color }) => (
            <Leyenda key={clave} etiqueta={etiqueta} color={color} />
          ))}
        </View>
        {mes ? (
          <Button
            variant="ghost"
            size="sm"
            aria-label="Quitar selección"
            style={styles.cerrar}
            onPress={() => setPosicion(null)}
          >
            Cerrar
          </Button>
        ) : null}
      </View>
      <View style={[styles.linea, styles.lectura]} accessibilityLiveRegion="polite">
        {mes ? (
          <>
            <Text variant="caption" strong>
              {nombreMes(mes.mes)}
            </Text>
            {series.map(({ clave, color }) => (
              <Text key={clave} variant="caption" strong figures style={{ color }}>
                {formatoEuro(mes[clave])}
              </Text>
            ))}
          </>
        ) : (
          <Text variant="caption" tone="muted">
            {barras.length > 0 ? 'Toca un mes para ver sus importes' : 'Sin movimientos en los últimos meses'}
          </Text>
        )}
      </View>
      <LienzoBarras
        barras={barras}
        series={series}
        elegido={mes ? posicion : null}
        onPress={(una) => setPosicion(una === posicion ? null : una)}
      />
    </Card>
  );
}

/**
 * `cerrar` is out of the flow, so the button lies over the legend's place and adds no height to
 * the row.
 */
const styles = StyleSheet.create({
  espera: { height: 240, justifyContent: 'center' },
  tarjeta: { paddingBottom: space.s },
  linea: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
  titulo: { flexGrow: 1 },
  leyendas: { flexDirection: 'row', gap: space.m },
  oculta: { opacity: 0 },
  cerrar: { position: 'absolute', top: -7, right: -space.m },
  lectura: { marginTop: space.xs, marginBottom: space.s },
});
