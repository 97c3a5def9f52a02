/*
 * Tries Carga and Lista with a query object made by hand, so each outcome of a load can be
 * produced at will. The buttons set data and isError, Carga receives them as if they came from a
 * request, and its child draws the rows it is given. The session button is different: it acts on
 * the shared auth store and leaves the local state alone.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useAuthStore } from '@/shared/session/useAuthStore';
import { Button } from '@/shared/ui/basics/Button';
import { ImagenPrivada } from '@/shared/ui/basics/ImagenPrivada';
import { Text } from '@/shared/ui/basics/Text';
import { Lista } from '@/shared/ui/screen/Lista';
import { Carga } from '@/shared/ui/states/Carga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { slate, space } from '@/shared/ui/theme/tokens';

const NOMBRES = ['Lucía Ferrer', 'Marcos Vidal', 'Nerea Salas', 'Óscar Prieto'];

/**
 * The id is the list key and also picks the photo: only id 0 gets a path, the others pass null
 * along with their initial.
 */
interface Alumno {
  id: number;
  nombre: string;
}

/** A load that answers as the buttons above it say. */
export function Listas() {
  // Undefined means nothing has arrived, which is not the same as [], an answer without students.
  const [data, setData] = useState<Alumno[]>();
  const [isError, setIsError] = useState(false);
  // Raised by the list's refresh, which leaves the rows unchanged.
  const [loads, setLoads] = useState(0);

  // Covers three outcomes: rows, an empty array, or no argument for a failure. An array is truthy
  // even when empty, so load([]) is not an error.
  function load(alumnos?: Alumno[]) {
    setIsError(!alumnos);
    // A failure keeps the rows that came before: after 500 have arrived, load() leaves them in
    // data with isError true. If none had arrived, data stays undefined.
    setData(alumnos ?? data);
  }
  // Ids run from 0 to 499 and the names repeat: id 5 takes NOMBRES[1], 'Marcos Vidal'. The
  // remainder stays within 0 to 3, so the '!' holds only while NOMBRES has at least four names.
  const many = Array.from({ length: 500 }, (_alumno, id) => ({ id, nombre: NOMBRES[id % 4]! }));

  return (
    <View style={{ height: 640, gap: space.s }}>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        <Button variant="ghost" size="sm" onPress={() => load(many)}>
          Llega
        </Button>
        <Button variant="ghost" size="sm" onPress={() => load([])}>
          Llega vacía
        </Button>
        <Button variant="ghost" size="sm" onPress={() => load()}>
          Falla
        </Button>
        <Button variant="ghost" size="sm" onPress={() => void useAuthStore.getState().checkSession()}>
          Con sesión
        </Button>
        <Text>Recargas: {loads}</Text>
      </View>
      <Carga
        query={{ data, isError, isFetching: false, refetch: () => load(many) }}
        error={{ title: 'No se pudieron cargar los alumnos' }}
      >
        {(alumnos) => (
          <Lista
            data={alumnos}
            keyExtractor={({ id }) => String(id)}
            empty={<Vacio icon="users" title="No tienes alumnos asignados" />}
            onRefresh={() => setLoads(loads + 1)}
            renderItem={({ item: { id, nombre } }) => (
              <View
                style={{
                  flexDirection: 'row',
                  alignItems: 'center',
                  gap: space.m,
                  minHeight: 64,
                  borderBottomWidth: 1,
                  borderBottomColor: slate[200],
                }}
              >
                <ImagenPrivada path={id === 0 ? '/mobile/auth/foto' : null} initials={nombre.charAt(0)} />
                <View>
                  <Text strong>{nombre}</Text>
                  <Text variant="caption" tone="muted">
                    Permiso B, clase {id + 1}
                  </Text>
                </View>
              </View>
            )}
          />
        )}
      </Carga>
    </View>
  );
}
