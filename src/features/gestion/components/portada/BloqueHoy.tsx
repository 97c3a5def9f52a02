/*
 * Builds the "Hoy" block of a home from the day's summary: one row per appointment, then a single
 * line for all the classes. Loading, failure and an empty day each have their own note inside the
 * card. Rows do not navigate by themselves; they pass a route to `onOpen`.
 */
import { StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { space } from '@/shared/ui/theme/tokens';

import { elementoHablado, elementosHoy, lineaClases } from '../../rules/hoy';
import type { ResumenHoy } from '../../services/hoy';
import type { Abre } from './Abre';
import { Nota } from './Nota';
import { Renglon } from './Renglon';
import { RenglonHora } from './RenglonHora';

interface BloqueHoyProps extends Abre {
  /**
   * Undefined until there is a summary; the block then has neither rows nor a classes line.
   */
  datos: ResumenHoy | undefined;
  cargando: boolean;
  error: boolean;
  /**
   * Only changes the wording of the failure note; it has no effect unless `error` is set.
   */
  sinConexion: boolean;
  /** One centre is in use, not all of them. */
  hayCentro: boolean;
}

/** Today's appointments and classes. Exams have a card of their own, which stands alone on a day with nothing else. */
export function BloqueHoy({ datos, cargando, error, sinConexion, hayCentro, onOpen }: BloqueHoyProps) {
  // Exams are left out of the call on purpose of this block's scope, so they never appear among
  // its rows.
  const citas = elementosHoy({ citas: datos?.citas });
  const clases = lineaClases(datos?.clases);
  // A day counts as empty only when the data is neither loading nor failed; otherwise "Nada para
  // hoy" would be claimed before the answer is known.
  const vacio = !cargando && !error && citas.length === 0 && !clases;
  // With no appointments, no classes and two exams the block disappears; with no exams either, it
  // stays and says there is nothing today.
  if (vacio && datos?.examenes?.items.length) return null;

  // Loading takes precedence over failure, so the two notes never show together. The rows depend
  // on `datos` alone, so those already held stay visible below either note. The remark about the
  // whole company needs both appointment data and a centre in use, as that is when the list could
  // be taken for the centre's own.
  return (
    <View style={styles.bloque}>
      <TituloSeccion
        icon="calendar"
        right={
          datos?.citas && hayCentro ? (
            <Text variant="caption" tone="muted">
              Gestoría · toda la sociedad
            </Text>
          ) : null
        }
      >
        Hoy
      </TituloSeccion>
      <Card padding="none">
        {cargando ? <Nota>Cargando…</Nota> : null}
        {error && !cargando ? (
          <Nota icon="cloud-off">
            {sinConexion
              ? 'Sin conexión: se actualizará al volver la red.'
              : 'No se ha podido cargar. Desliza hacia abajo para reintentar.'}
          </Nota>
        ) : null}
        {vacio ? <Nota icon="coffee">Nada para hoy</Nota> : null}
        {citas.map((cita) => (
          <RenglonHora
            key={cita.id}
            hora={cita.hora ?? '—'}
            titulo={cita.titulo}
            sub={cita.sub}
            label={elementoHablado(cita)}
            hint="Abre el detalle"
            onPress={() => onOpen(`/(app)/gestoria/cita/${cita.id}`)}
          />
        ))}
        {clases ? (
          <Renglon
            label={clases}
            hint="Abre la lista de clases de hoy"
            onPress={() => onOpen('/(app)/clases-hoy')}
          >
            <Icono name="truck" size={18} color={KovriColors.blue} />
            <Text variant="caption" strong numberOfLines={1} style={styles.clases}>
              {clases}
            </Text>
          </Renglon>
        ) : null}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({ bloque: { gap: space.s }, clases: { flex: 1 } });
