/*
 * Shows one month of an instructor's hours, with a bar to move between months. The chosen month
 * drives the query, and the answer feeds the total, the concepts, the withdrawn hours and the
 * evolution chart, which can itself select a month. The bar stays in place while the page below it
 * is swapped for a spinner or an error.
 */
import { Stack } from 'expo-router';
import { useState } from 'react';

import { useAhora } from '@/shared/hooks/useAhora';
import { BarraMes } from '@/shared/ui/date/BarraMes';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { slate } from '@/shared/ui/theme/tokens';

import { ConceptosMes } from '../components/horas/ConceptosMes';
import { EvolucionHoras } from '../components/horas/EvolucionHoras';
import { HorasRetiradas } from '../components/horas/HorasRetiradas';
import { TotalFacturable } from '../components/horas/TotalFacturable';
import { useHorasProfesor } from '../queries';
import { mesActual, mesLabel, mesOffset } from '../rules/meses';

/** An instructor's billable hours, month by month: for the office, and for the instructor. */
export function ProfesorHorasScreen({ personaId, nombre }: { personaId: number | null; nombre?: string }) {
  // Follows the clock, whereas the state below takes it only as a first value. If the month turns
  // while the screen is open, the chosen month stays and the link back to the current one appears.
  const actual = mesActual(new Date(useAhora()));
  const [mes, setMes] = useState(actual);
  // Kept here, so that what was unfolded stays so in another month.
  const [abiertos, setAbiertos] = useState<string[]>([]);
  // The month is part of the request, so setMes is all it takes to load another.
  const horas = useHorasProfesor(personaId, mes);
  const recarga = useRecarga(horas);

  // Adds the slug when it is folded and removes it when it is unfolded: ['a', 'b'] toggled with
  // 'a' gives ['b'].
  const alternar = (slug: string) =>
    setAbiertos(abiertos.includes(slug) ? abiertos.filter((otro) => otro !== slug) : [...abiertos, slug]);

  // Hours are paid by these figures: when they could not be renewed, the former ones go.
  const datos = horas.isError ? undefined : horas.data;
  // Months are compared as text, which works because the year comes first and the month has two
  // digits: '2024-09' sorts before '2024-10'. Keying the page by month remounts it, so state
  // inside it does not carry over from one month to the next. A retry without a personaId does
  // nothing, as there is no one to ask for.
  return (
    <>
      <Stack.Screen
        options={{
          title: nombre || 'Horas del profesor',
          headerBackTitle: 'Profesores',
          headerTintColor: KovriColors.blue,
          headerShadowVisible: false,
        }}
      />
      <BarraMes
        mes={mesLabel(mes)}
        subject="las horas"
        last={mes >= actual}
        onMove={(meses) => setMes(mesOffset(mes, meses))}
        present={{ shown: mes === actual, link: 'volver a hoy', onPress: () => setMes(actual) }}
      />
      {datos ? (
        <Pantalla key={mes} background={slate[100]} refreshControl={<Recarga {...recarga} />}>
          <TotalFacturable horas={datos} />
          <ConceptosMes horas={datos} mes={mes} abiertos={abiertos} onToggle={alternar} />
          <HorasRetiradas retiradas={datos.retiradas} />
          <EvolucionHoras serie={datos.serie} mes={datos.mes ?? mes} onSelect={setMes} />
        </Pantalla>
      ) : (
        <Pantalla key="sin datos" background={slate[100]}>
          {horas.isLoading ? (
            <Cargando />
          ) : (
            <ErrorCarga
              icon="alert-circle"
              title="No se pudo cargar el resumen."
              loading={horas.isFetching}
              onRetry={() => personaId !== null && horas.refetch()}
            />
          )}
        </Pantalla>
      )}
    </>
  );
}
