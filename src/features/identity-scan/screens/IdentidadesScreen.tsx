/*
 * Shows the stored identities as a list under a count, or an empty state that invites the user to
 * scan a first document. One query feeds it all: `Carga` wraps the loading and error states around
 * it and hands its data to the render function, while `useRecarga` turns the same query into props
 * spread on the list. The empty state's button and the one in the header share a handler that
 * opens the scanning route.
 */
import { Stack, useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';

import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Lista } from '@/shared/ui/screen/Lista';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Carga } from '@/shared/ui/states/Carga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { accent, space } from '@/shared/ui/theme/tokens';

import { IdentidadCard } from '../components/IdentidadCard';
import { useIdentidades } from '../queries';

/**
 * Gets the total of the answer, not the number of cards: `fetchIdentidades` asks for 50 rows
 * unless told otherwise, so 120 stored identities can be announced above fewer cards.
 */
const cuenta = (total: number) =>
  total === 1 ? '1 identidad registrada' : `${total} identidades registradas`;

/** The identity documents that the centre has stored, and the way to another one. */
export function IdentidadesScreen() {
  const router = useRouter();
  const consulta = useIdentidades();
  const recarga = useRecarga(consulta);
  const escanear = () => router.push('/escanear-dni');

  // The screen's own scrolling is off because the list does it; a virtualized list inside a plain
  // scroll view would lose its windowing.
  return (
    <Pantalla scroll={false}>
      <Stack.Screen
        options={{
          title: 'Identidades',
          headerShadowVisible: false,
          // Set outside `Carga`, so a document can be scanned even while the list loads or after
          // it failed.
          headerRight: () => (
            <BotonIcono icon="plus" label="Escanear documento" color={accent} onPress={escanear} />
          ),
        }}
      />
      <Carga
        query={consulta}
        loadingText="Cargando identidades..."
        error={{ icon: 'alert-circle', title: 'Error al cargar identidades' }}
      >
        {({ identidades, total }) =>
          identidades.length === 0 ? (
            <Vacio icon="credit-card" title="Sin identidades" text="Escanea un DNI/NIE para empezar">
              <Button size="lg" icon="plus" onPress={escanear}>
                Escanear documento
              </Button>
            </Vacio>
          ) : (
            <Lista
              {...recarga}
              data={identidades}
              keyExtractor={({ id }) => String(id)}
              renderItem={({ item }) => <IdentidadCard identidad={item} />}
              gap={space.m}
              ListHeaderComponent={
                <Text variant="caption" tone="muted" style={styles.cuenta}>
                  {cuenta(total)}
                </Text>
              }
            />
          )
        }
      </Carga>
    </Pantalla>
  );
}

const styles = StyleSheet.create({ cuenta: { paddingBottom: space.m } });
