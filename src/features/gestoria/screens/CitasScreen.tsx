/*
 * Shows a week of appointments under a strip of days. The chosen week and the chosen day are
 * separate states, both falling back to today; the week decides what is fetched, and the day is
 * what the strip marks as active. The answer is grouped by day once, and that grouping feeds both
 * the strip's counts and the list.
 */
import { useState } from 'react';

import { statusDe } from '@/shared/api/statusDe';
import { dateDe, isoDe, sameYMD } from '@/shared/format/calendario';
import { addDays, generarSemana7 } from '@/shared/format/dias';
import { useTodayKey } from '@/shared/hooks/useTodayKey';
import { useIr } from '@/shared/navigation/useIr';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';
import { signal, slate } from '@/shared/ui/theme/tokens';

import { ListaCitas } from '../components/citas/ListaCitas';
import { WeekStrip } from '../components/citas/WeekStrip';
import { useCitasSemana } from '../hooks/useCitasSemana';
import { citasPorDia } from '../rules/citas/semana';

export function CitasScreen() {
  const ir = useIr();
  const hoy = dateDe(useTodayKey())!;
  // Null is today, and on the next morning that day.
  const [otraSemana, setOtraSemana] = useState<Date | null>(null);
  // Kept apart from the week, so paging through weeks leaves the selected day as it was.
  const [otroDia, setOtroDia] = useState<Date | null>(null);
  // The arrows step seven days from this date: from a Wednesday they land on the Wednesday before
  // or after.
  const referencia = otraSemana ?? hoy;
  const semana = generarSemana7(referencia);
  // Both ends are included in the request, hence the first and the seventh day.
  const query = useCitasSemana(semana[0]!, semana[6]!);
  const recarga = useRecarga(query);

  // Comes after the hooks, which must run on each render, and before any data is used, so a
  // refusal also hides appointments loaded earlier. It offers no retry.
  if (statusDe(query.error) === 403)
    return (
      <Pantalla>
        <Mensaje
          icon="lock"
          title="Sin acceso"
          text="Tu identidad actual no tiene permisos para ver las citas de gestoría."
        />
      </Pantalla>
    );

  // Without data there are no days: the strip gets no counts.
  const dias = query.data ? citasPorDia(semana, query.data.citas) : [];
  const reintento = { onRetry: query.refetch, loading: query.isFetching };
  return (
    <Pantalla scroll={false} background={slate[100]}>
      <WeekStrip
        dias={semana}
        activeKey={isoDe(otroDia ?? hoy)}
        hoy={hoy}
        citaCountByDay={new Map(dias.map(({ key, citas }) => [key, citas.length]))}
        onSelectDay={(dia) => setOtroDia(sameYMD(dia, hoy) ? null : dia)}
        onPrevWeek={() => setOtraSemana(addDays(referencia, -7))}
        onNextWeek={() => setOtraSemana(addDays(referencia, 7))}
        onGoToHoy={() => {
          // Both are cleared, or today's week could appear with another day still active.
          setOtraSemana(null);
          setOtroDia(null);
        }}
      />
      {query.isError && query.data ? <SinActualizar {...reintento} /> : null}
      {query.isPending ? (
        <Cargando />
      ) : (
        <ListaCitas
          // Another week is read from its Monday.
          key={isoDe(semana[0]!)}
          dias={dias}
          hoy={hoy}
          recarga={recarga}
          empty={
            <ErrorCarga
              icon="alert-circle"
              color={signal.bad}
              title="No se pudieron cargar las citas"
              {...reintento}
            />
          }
          onAbrir={({ id }) => ir(`/(app)/gestoria/cita/${id}`)}
        />
      )}
    </Pantalla>
  );
}
