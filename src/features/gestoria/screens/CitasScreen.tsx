import { useState } from 'react';

import { statusDe } from '@/shared/api/statusDe';
import { isoDe } from '@/shared/format/calendario';
import { addDays, generarSemana7, startOfDay } from '@/shared/format/dias';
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
  const [hoy] = useState(() => startOfDay(new Date()));
  const [referencia, setReferencia] = useState(hoy);
  const [elegido, setElegido] = useState(hoy);
  const semana = generarSemana7(referencia);
  const query = useCitasSemana(semana[0]!, semana[6]!);
  const recarga = useRecarga(query);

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

  const dias = query.data ? citasPorDia(semana, query.data.citas) : [];
  const reintento = { onRetry: query.refetch, loading: query.isFetching };
  return (
    <Pantalla scroll={false} background={slate[100]}>
      <WeekStrip
        dias={semana}
        activeKey={isoDe(elegido)}
        hoy={hoy}
        citaCountByDay={new Map(dias.map(({ key, citas }) => [key, citas.length]))}
        onSelectDay={setElegido}
        onPrevWeek={() => setReferencia((dia) => addDays(dia, -7))}
        onNextWeek={() => setReferencia((dia) => addDays(dia, 7))}
        onGoToHoy={() => {
          setReferencia(hoy);
          setElegido(hoy);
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
