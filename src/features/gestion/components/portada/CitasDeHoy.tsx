/*
 * Shows the first of today's agency appointments with a button that leads to the full list. The
 * query is run by the parent and arrives whole, so this component reads its state for the notes
 * and hands it to `Nota` on failure. Both the button and the rows report a route through `onOpen`.
 */
import { StyleSheet, View } from 'react-native';

import type { useCitasSemana } from '@/features/gestoria';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space } from '@/shared/ui/theme/tokens';

import { primerasCitas } from '../../rules/portada';
import type { Abre } from './Abre';
import { Nota } from './Nota';
import { RenglonHora } from './RenglonHora';

/**
 * The type is taken from the hook itself, so it follows any change in what `useCitasSemana`
 * returns.
 */
export function CitasDeHoy({ consulta, onOpen }: Abre & { consulta: ReturnType<typeof useCitasSemana> }) {
  // While there is no data this works on an empty list, which is why the empty note below also
  // asks for `isSuccess`; without that it would show during loading.
  const citas = primerasCitas(consulta.data?.citas ?? []);
  // Times are cut to five characters, so "09:30:00" reads "09:30", and a missing time leaves the
  // slot blank. An appointment without a contact name still gets a row that opens its detail.
  return (
    <View style={styles.bloque}>
      <TituloSeccion
        icon="calendar"
        right={
          <Button
            variant="ghost"
            size="sm"
            style={styles.todas}
            onPress={() => onOpen('/(app)/gestoria/citas')}
          >
            Ver todas
          </Button>
        }
      >
        Citas de gestoría hoy
      </TituloSeccion>
      <Card padding="none">
        {consulta.isPending ? <Nota>Cargando…</Nota> : null}
        {consulta.isError ? (
          <Nota icon="cloud-off" fallida={consulta}>
            No se pudieron cargar las citas
          </Nota>
        ) : null}
        {consulta.isSuccess && citas.length === 0 ? <Nota icon="coffee">Sin citas para hoy</Nota> : null}
        {citas.map(({ id, hora_inicio, contacto_nombre }) => (
          <RenglonHora
            key={id}
            hora={hora_inicio?.slice(0, 5) ?? ''}
            titulo={contacto_nombre ?? 'Sin contacto'}
            onPress={() => onOpen(`/(app)/gestoria/cita/${id}`)}
          />
        ))}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  bloque: { gap: space.xs },
  // Its words end where the card ends.
  todas: { marginHorizontal: -space.m },
});
