/*
 * Shows the instructor's reputation from a single query. While there is no answer the whole screen
 * is a spinner, or an error with a retry; once there is one, the cards all draw from that same
 * object. Pulling the screen down goes through the same query, so there is no second copy of the
 * data to keep in step.
 */
import { StyleSheet } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { space } from '@/shared/ui/theme/tokens';

import { disposicion } from '../components/disposicion';
import { Cifras } from '../components/reputacion/Cifras';
import { Historial } from '../components/reputacion/Historial';
import { TarjetaTecho } from '../components/reputacion/TarjetaTecho';
import { useReputacion } from '../queries';

const PIE_FASE_2 = 'Las valoraciones de alumnos se activan en la fase 2.';

export function ReputacionScreen() {
  const consulta = useReputacion();
  const recarga = useRecarga(consulta);
  const reputacion = consulta.data;
  // The data are tested before the error. A refetch that fails while an earlier answer is still
  // held leaves that answer on screen.
  if (!reputacion)
    return consulta.isError ? (
      <ErrorCarga
        title="No se ha podido cargar tu reputación."
        onRetry={consulta.refetch}
        loading={consulta.isFetching}
      />
    ) : (
      <Cargando />
    );

  return (
    <Pantalla refreshControl={<Recarga {...recarga} />} contentStyle={styles.contenido}>
      <TarjetaTecho reputacion={reputacion} />
      <Cifras reputacion={reputacion} />
      <Historial plazos={reputacion.historial} />
      <Text variant="caption" tone="muted" style={disposicion.centrado}>
        {PIE_FASE_2}
      </Text>
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  contenido: { gap: space.m, paddingTop: space.s },
});
