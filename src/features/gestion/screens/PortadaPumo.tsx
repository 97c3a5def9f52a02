/*
 * Builds a home page for the signed-in user: a greeting, shortcut cards, today's appointments and
 * a set of counters. The 'gestoria' permission is applied twice, once to the appointments query
 * and once to the block that draws it, so the two must stay in step. The queries are gathered into
 * one useTirar, whose result feeds the pull-to-refresh control, and the cards share the same `ir`
 * for navigation.
 */
import { StyleSheet, View } from 'react-native';

import { useCitasSemana } from '@/features/gestoria';
import { useJornadaGate } from '@/features/jornada';
import { dateDe } from '@/shared/format/calendario';
import { useTodayKey } from '@/shared/hooks/useTodayKey';
import { useIr } from '@/shared/navigation/useIr';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { slate, space } from '@/shared/ui/theme/tokens';

import { CitasDeHoy } from '../components/portada/CitasDeHoy';
import { Contadores } from '../components/portada/Contadores';
import { TarjetaCaptura, TarjetaJornada } from '../components/portada/TarjetaAcceso';
import { useContadores } from '../hooks/useContadores';
import { useTirar } from '../hooks/useTirar';
import { canModule } from '../rules/permisos';
import { saludo } from '../rules/portada';

export function PortadaPumo() {
  const user = useAuthStore((state) => state.user);
  const ficha = useJornadaGate();
  const ir = useIr();
  // The `!` drops the empty result that dateDe's type allows: today's key is taken to be a valid
  // date.
  const hoy = dateDe(useTodayKey())!;
  const gestoria = canModule(user, 'gestoria');
  // Today is both ends of the range, so one day is asked for. The hook is called even without the
  // permission, because hooks must run in the same order on each render; the third argument
  // carries the permission instead.
  const citas = useCitasSemana(hoy, hoy, gestoria);
  const { contadores, consultas } = useContadores(user);
  // Without the permission the last entry is `false`, which keeps the appointments out of the
  // pull.
  const recarga = useTirar([...consultas, gestoria && citas]);

  return (
    <Pantalla background={slate[100]} refreshControl={<Recarga {...recarga} />}>
      <View>
        <Text variant="title" accessibilityRole="header">
          {saludo(user)}
        </Text>
        <Text tone="muted">Esto es lo más inmediato de hoy</Text>
      </View>
      <View style={styles.accesos}>
        {ficha ? (
          <View style={styles.acceso}>
            <TarjetaJornada onOpen={ir} />
          </View>
        ) : null}
        <View style={styles.acceso}>
          <TarjetaCaptura onOpen={ir} />
        </View>
      </View>
      {gestoria ? <CitasDeHoy consulta={citas} onOpen={ir} /> : null}
      <Contadores contadores={contadores} onOpen={ir} />
    </Pantalla>
  );
}

// Side by side on a tablet.
const styles = StyleSheet.create({
  accesos: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  acceso: { flexGrow: 1, flexShrink: 1, flexBasis: 360 },
});
