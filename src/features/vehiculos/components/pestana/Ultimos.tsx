/*
 * Shows the latest entry of each section of a vehicle's record, or the state of the query that
 * brings it. A failed query gives an error with a retry, a missing record gives a loading text,
 * and otherwise `resumenUltimos` turns the record into rows. Tapping a row hands its section to
 * `onAbrir`, and that same section picks the icon.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { Fila } from '@/shared/ui/basics/Fila';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { resumenUltimos, type Seccion } from '../../rules/resumenUltimos';
import type { VehiculoDetalle } from '../../services/registros';
import { ICONOS_SECCION } from '../iconosSeccion';

interface UltimosProps {
  detalle: UseQueryResult<VehiculoDetalle>;
  onAbrir: (seccion: Seccion) => void;
}

/** The last refuel, workshop visit and ITV, each a way into its history. */
export function Ultimos({ detalle: { data, isError, isFetching, refetch }, onAbrir }: UltimosProps) {
  // Tested before `data`, because a query can keep its earlier data when a refetch fails: the
  // error then takes the place of the old rows. `isFetching` shows that a retry is under way.
  if (isError)
    return (
      <ErrorCarga
        icon="alert-circle"
        title="No se pudo cargar la ficha"
        onRetry={refetch}
        loading={isFetching}
      />
    );
  if (!data) return <Cargando text="Cargando ficha…" />;
  // A row without `valor` shows its `vacio` text in muted tones with a grey icon, and still opens
  // the record. `alerta` has a say only when there is a value, since the empty case is tested
  // first.
  return (
    <View style={styles.bloque}>
      <TituloSeccion>Último</TituloSeccion>
      {resumenUltimos(data).map(({ seccion, titulo, vacio, valor, detalle, alerta }) => (
        <Fila
          key={seccion}
          label={`${titulo}: ${valor ?? vacio}. Abre la ficha`}
          onPress={() => onAbrir(seccion)}
        >
          <Icono name={ICONOS_SECCION[seccion]} color={valor ? tone.navy : slate[400]} />
          <View style={styles.textos}>
            <Text variant="caption" tone="muted" style={styles.titulo}>
              {titulo}
            </Text>
            <Text strong={Boolean(valor)} figures tone={!valor ? 'muted' : alerta ? 'danger' : 'ink'}>
              {valor ?? vacio}
            </Text>
            {detalle ? (
              <Text variant="caption" tone="muted" figures>
                {detalle}
              </Text>
            ) : null}
          </View>
        </Fila>
      ))}
    </View>
  );
}

/**
 * The capitals of the titles come from the style, so the spoken label keeps the text as written.
 */
const styles = StyleSheet.create({
  bloque: { gap: space.s, paddingTop: space.s },
  textos: { flex: 1 },
  titulo: { fontSize: 11, letterSpacing: 0.5, textTransform: 'uppercase' },
});
