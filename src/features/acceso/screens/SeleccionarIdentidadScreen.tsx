/*
 * Lets the person pick the profile to work as. `useEleccionIdentidad` supplies the offered
 * profiles and may itself choose the only one or leave for another screen. This component turns
 * the state of that query into a spinner, a retry page, an empty message or the list of cards. The
 * order of the early returns matters: the empty-list branches rely on the failed cases having been
 * handled before them.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { FLAVOR } from '@/shared/edition/running';
import { LOGIN } from '@/shared/navigation/routes';
import { useCerrarSesion } from '@/shared/navigation/useCerrarSesion';
import { useNeedsSession } from '@/shared/navigation/useSessionGuard';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { space } from '@/shared/ui/theme/tokens';

import { TarjetaIdentidad } from '../components/TarjetaIdentidad';
import { useEleccionIdentidad } from '../hooks/useEleccionIdentidad';

export function SeleccionarIdentidadScreen() {
  useNeedsSession();
  const router = useRouter();
  // `esperando` is the id of the profile being selected, so only its card shows the wait.
  const { ofrecidas, esperando, elegir, query } = useEleccionIdentidad();
  const cerrarSesion = useCerrarSesion();
  // When set, a sign-out button appears below the cards, which otherwise are all there is to tap.
  const rechazada = useAuthStore((state) => state.seleccionRechazada);

  // True only for a first load without data; a refetch over a cached list leaves the cards in
  // place.
  if (query.isLoading) return <Cargando />;
  // An empty list from before decides nothing, and leaves nothing to tap.
  if (!ofrecidas || (ofrecidas.length === 0 && query.isError))
    return (
      <Pantalla headerless contentStyle={styles.centred}>
        <Text tone="danger" strong style={styles.text}>
          No se pudieron cargar tus identidades.
        </Text>
        <Button loading={query.isFetching} onPress={() => void query.refetch()}>
          Reintentar
        </Button>
        <Button variant="ghost" onPress={() => router.replace(LOGIN)}>
          Volver a iniciar sesión
        </Button>
      </Pantalla>
    );
  // Outside the umbrella flavor an empty list makes the hook replace this screen as soon as the
  // list is fresh, so a spinner fills the gap instead of flashing a message.
  if (ofrecidas.length === 0 && FLAVOR !== 'umbrella') return <Cargando />;
  // Only the umbrella flavor gets here. Under `pumo` the message stays, because the hook does not
  // navigate away; under other brands it lasts until the hook moves on to the wrong-app screen.
  if (ofrecidas.length === 0)
    return (
      <Pantalla headerless>
        <Mensaje icon="user-x" title="Sin identidades disponibles" text="Contacta con tu administrador.">
          <Button variant="ghost" onPress={cerrarSesion}>
            Cerrar sesión
          </Button>
        </Mensaje>
      </Pantalla>
    );
  return (
    <Pantalla headerless contentStyle={styles.list}>
      <View style={styles.heading}>
        <Text variant="title" role="heading">
          Elige tu perfil
        </Text>
        <Text tone="muted">Selecciona con qué identidad quieres acceder hoy.</Text>
      </View>
      {ofrecidas.map((identidad) => (
        <TarjetaIdentidad
          key={identidad.id}
          identidad={identidad}
          esperando={identidad.id === esperando}
          onPress={() => void elegir(identidad)}
        />
      ))}
      {rechazada ? (
        <Button variant="ghost" onPress={cerrarSesion}>
          Cerrar sesión
        </Button>
      ) : null}
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
  list: { maxWidth: 480, gap: space.m },
  heading: { gap: space.xs, paddingTop: space.xxl, paddingBottom: space.s },
});
