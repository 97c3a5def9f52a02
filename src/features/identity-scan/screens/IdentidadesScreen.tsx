import { Stack, useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';

import { BotonIcono } from '@/shared/ui/BotonIcono';
import { Button } from '@/shared/ui/Button';
import { Carga } from '@/shared/ui/Carga';
import { Lista } from '@/shared/ui/Lista';
import { Pantalla } from '@/shared/ui/Pantalla';
import { Text } from '@/shared/ui/Text';
import { accent, space } from '@/shared/ui/tokens';
import { useRecarga } from '@/shared/ui/useRecarga';
import { Vacio } from '@/shared/ui/Vacio';

import { IdentidadCard } from '../components/IdentidadCard';
import { useIdentidades } from '../queries';

const cuenta = (total: number) =>
  total === 1 ? '1 identidad registrada' : `${total} identidades registradas`;

/** The identity documents that the centre has stored, and the way to another one. */
export function IdentidadesScreen() {
  const router = useRouter();
  const consulta = useIdentidades();
  const recarga = useRecarga(consulta);
  const escanear = () => router.push('/escanear-dni');

  return (
    <Pantalla scroll={false}>
      <Stack.Screen
        options={{
          title: 'Identidades',
          headerShadowVisible: false,
          headerRight: () => (
            <BotonIcono icon="plus" label="Escanear documento" color={accent} onPress={escanear} />
          ),
        }}
      />
      <Carga
        consulta={consulta}
        cargando="Cargando identidades..."
        error={{ icon: 'alert-circle', titulo: 'Error al cargar identidades' }}
      >
        {({ identidades, total }) =>
          identidades.length === 0 ? (
            <Vacio icon="credit-card" titulo="Sin identidades" texto="Escanea un DNI/NIE para empezar">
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
