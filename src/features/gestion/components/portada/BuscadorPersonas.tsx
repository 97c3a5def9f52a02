/*
 * Searches people while the user types and offers to create a contact when that is the sensible
 * next step. The typed text is debounced and trimmed into `q`, which drives the query, and the
 * flags derived from its result choose what appears under the field. Below the minimum length the
 * plain create button shows; from there on it appears only if the search finds nobody, and then
 * carries the text along.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MINIMO_BUSQUEDA, useContactos } from '@/features/contactos';
import { useDebounced } from '@/shared/hooks/useDebounced';
import { useSyncStore } from '@/shared/offline/useSyncStore';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { Buscador } from '@/shared/ui/forms/Buscador';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { fontSize, space } from '@/shared/ui/theme/tokens';

import type { Abre } from './Abre';
import { BotonCrear } from './BotonCrear';
import { Nota } from './Nota';
import { PersonasHalladas } from './PersonasHalladas';

/**
 * Used both as the limit asked of the query and as the cut applied to its rows.
 */
const FILAS = 8;

/** Finds whoever is at the counter among the people of the centre in use, or starts their sign-up. */
export function BuscadorPersonas({ centroId, onOpen }: Abre & { centroId: number | null }) {
  const [escrito, setEscrito] = useState('');
  // The field shows `escrito` at once, while the query waits for the debounced value. Trimming
  // means that "ana" and "ana " count as the same term.
  const q = useDebounced(escrito).trim();
  const enLinea = useSyncStore((state) => state.isOnline);
  // The centre is part of the request, so results are limited to the one in use.
  const busqueda = useContactos(q, FILAS, centroId);
  const { data, isPlaceholderData: deOtroTermino } = busqueda;
  // Gates the whole result area: under the minimum length no rows, spinner or warnings show, even
  // if the query still holds data.
  const busca = q.length >= MINIMO_BUSQUEDA;
  // The former term's rows stand in only while an answer can come. The contacts tab caches longer answers.
  const personas = busca && data && (enLinea || !deOtroTermino) ? data.results.slice(0, FILAS) : [];
  // Each condition rules out a false "nobody": offline, still loading or failed, or rows that
  // belong to the former term. Only a successful answer to the current term with no rows counts.
  const nadie = busca && enLinea && busqueda.isSuccess && !deOtroTermino && personas.length === 0;

  // Offline takes precedence over a failed query, so only one of the two messages shows. `total`
  // comes from the full answer and may exceed the rows passed along: with 30 matches, 8 rows go
  // with a total of 30.
  return (
    <View style={styles.bloque}>
      <Buscador
        value={escrito}
        onChangeText={setEscrito}
        placeholder="Nombre, DNI, teléfono o matrícula"
        accessibilityLabel="Buscar persona"
        accessibilityHint="Busca por nombre, DNI, teléfono o matrícula"
        clearHint="Vacía el campo de búsqueda"
        autoCapitalize="characters"
        loading={busca && busqueda.isFetching}
        style={styles.campo}
      />
      {busca && !enLinea ? (
        <LineaAviso tone="warning" icon="wifi-off">
          Sin conexión: la búsqueda vuelve cuando haya red.
        </LineaAviso>
      ) : null}
      {busca && enLinea && busqueda.isError ? (
        <Card padding="none">
          <Nota icon="cloud-off" fallida={busqueda}>
            No se pudo buscar.
          </Nota>
        </Card>
      ) : null}
      {nadie ? (
        <Card style={styles.nadie}>
          <Text tone="muted" accessibilityLiveRegion="polite">{`Nadie con «${q}» en este contexto.`}</Text>
          <BotonCrear q={q} principal onOpen={onOpen} />
        </Card>
      ) : null}
      {busca ? null : <BotonCrear q="" onOpen={onOpen} />}
      {personas.length > 0 ? (
        <PersonasHalladas q={q} personas={personas} total={data?.total ?? 0} onOpen={onOpen} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bloque: { gap: space.s },
  // The whole placeholder fits a narrow phone.
  campo: { fontSize: fontSize.body, paddingRight: 0 },
  nadie: { gap: space.m, padding: space.m },
});
