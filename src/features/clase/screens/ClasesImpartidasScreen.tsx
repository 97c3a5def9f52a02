/*
 * Lists the classes of today or of one month, with a summary, a filter for unsigned ones and the
 * actions on each class. The period, today's date and the month offset give the range; the range
 * drives the agenda query, and Carga hands its data to the lista function. Moving the month bar
 * changes the offset and so starts another query, while the filter only narrows the data already
 * there. Copying or cancelling a class opens a sheet that is held in this component.
 */
import { router, Stack } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  type Agenda,
  type Clase,
  paramsFirmaSesion,
  pendientesDeFirma,
  useMiAgenda,
  useRecordatorios,
} from '@/features/agenda';
import { dateDe } from '@/shared/format/calendario';
import { pgToDateKey } from '@/shared/format/timestamp';
import { useAhora } from '@/shared/hooks/useAhora';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useTodayKey } from '@/shared/hooks/useTodayKey';
import { useIr } from '@/shared/navigation/useIr';
import { Pastillas } from '@/shared/ui/forms/Pastillas';
import { BarraMes } from '@/shared/ui/date/BarraMes';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Carga } from '@/shared/ui/states/Carga';
import { Cargando } from '@/shared/ui/states/Cargando';
import { Vacio } from '@/shared/ui/states/Vacio';
import { slate, space } from '@/shared/ui/theme/tokens';

import { HojasImpartidas } from '../components/impartidas/HojasImpartidas';
import { ListaImpartidas } from '../components/impartidas/ListaImpartidas';
import { ResumenPeriodo } from '../components/impartidas/ResumenPeriodo';
import { filasDe, nombreDelMes, type Periodo, rangoDe } from '../rules/impartidas';

/**
 * The first word of each pair is the value that onChange compares; the second is what the pill
 * shows.
 */
const FILTROS = [
  ['todas', 'Todas'],
  ['pendientes', 'Pendientes de firma'],
] as const;

interface ClasesImpartidasProps {
  periodo: Periodo;
  /** It starts on what still lacks a signature. */
  pendientes: boolean;
}

/** The work of today or of a month: what was given, its hours, and what is left to sign. */
export function ClasesImpartidasScreen({ periodo, pendientes }: ClasesImpartidasProps) {
  // Derived from the day key, so the range and the rows follow when the day changes while the
  // screen is open.
  const hoy = dateDe(useTodayKey())!;
  // How far the shown month is from the current one: 0 is the current month, and the month bar
  // adds its step to it.
  const [meses, setMeses] = useState(0);
  // The prop only sets the first choice; afterwards the pills decide.
  const [soloPendientes, setSoloPendientes] = useState(pendientes);
  // Each set replaces the whole object, so at most one of the two sheets has a class, and an empty
  // object closes both.
  const [hojas, setHojas] = useState<{ copiada?: Clase; cancelada?: Clase }>({});
  const rango = rangoDe(periodo, hoy, meses);
  const agenda = useMiAgenda(rango);
  // Loading another month also counts as a refetch while the old data stands in. Leaving that out
  // keeps the reload indicator for a true reload of the month on screen.
  const recarga = useRecarga({
    refetch: agenda.refetch,
    isRefetching: agenda.isRefetching && !agenda.isPlaceholderData,
  });
  const ahora = useAhora(undefined, agenda.dataUpdatedAt);
  const recordatorios = useRecordatorios();
  const estaDelante = useEstaDelante();
  const ir = useIr();

  const mes = nombreDelMes(rango.desde);
  // The screen title and the text for an empty list, chosen together so that they speak of the
  // same filter and period.
  const [titulo, vacio] = soloPendientes
    ? [`Pendientes de firma · ${mes}`, periodo === 'mes' ? `Todo firmado en ${mes}.` : 'Todo firmado hoy.']
    : periodo === 'mes'
      ? [mes, `No hay clases planificadas en ${mes}.`]
      : ['Clases de hoy', 'No hay clases hoy.'];

  // The summary gets all the data whatever the filter, while the rows get only the pending part,
  // without events. The list is keyed by the month offset, so another month starts with a new list
  // instead of the old scroll position.
  const lista = (datos: Agenda) => (
    // Until a month has answered, the one before stays, paler; that it was empty says nothing of this one.
    <View
      style={[styles.lista, agenda.isPlaceholderData && styles.anterior]}
      aria-busy={agenda.isPlaceholderData}
    >
      <ListaImpartidas
        key={meses}
        filas={filasDe(soloPendientes ? { ...pendientesDeFirma(datos, ahora), eventos: [] } : datos, hoy)}
        ahora={ahora}
        recordadas={recordatorios.recordadas}
        recarga={recarga}
        cabecera={
          <View style={styles.cabecera}>
            <ResumenPeriodo agenda={datos} ahora={ahora} />
            <Pastillas
              label="Qué mostrar"
              options={FILTROS}
              value={soloPendientes ? 'pendientes' : 'todas'}
              onChange={(filtro) => setSoloPendientes(filtro === 'pendientes')}
            />
          </View>
        }
        empty={agenda.isPlaceholderData ? <Cargando /> : <Vacio icon="calendar" title={vacio} />}
        onVerDia={(dia) =>
          estaDelante() &&
          router.dismissTo({
            pathname: '/(app)/(profesor)/(tabs)/agenda',
            params: { dia, t: String(Date.now()) },
          })
        }
        onAbrir={({ id, fecha_hora_inicio }) =>
          ir({
            pathname: '/(app)/(profesor)/clase/[id]',
            params: { id, fecha: pgToDateKey(fecha_hora_inicio) },
          })
        }
        onFirmarSesion={(sesion) =>
          ir({
            pathname: '/(app)/(profesor)/sesion-firma/[idSesion]',
            params: paramsFirmaSesion(sesion),
          })
        }
        onCopiar={(copiada) => setHojas({ copiada })}
        onCancelar={(cancelada) => setHojas({ cancelada })}
        onRecordar={recordatorios.preguntarYEnviar}
      />
    </View>
  );

  // The screen itself does not scroll, since the list does. The sheets stand outside Carga, so an
  // open one does not depend on the state of the query.
  return (
    <Pantalla scroll={false} background={slate[50]}>
      <Stack.Screen options={{ title: titulo }} />
      {periodo === 'mes' ? (
        <BarraMes
          mes={mes}
          subject="las clases"
          onMove={(paso) => setMeses(meses + paso)}
          present={{ shown: meses === 0, link: 'volver al mes en curso', onPress: () => setMeses(0) }}
        />
      ) : null}
      <Carga query={agenda} error={{ icon: 'alert-circle', title: 'No se pudieron cargar las clases' }}>
        {lista}
      </Carga>
      <HojasImpartidas
        hoy={hoy}
        copiada={hojas.copiada ?? null}
        cancelada={hojas.cancelada ?? null}
        onClose={() => setHojas({})}
      />
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  lista: { flex: 1 },
  anterior: { opacity: 0.5 },
  cabecera: { gap: space.m, paddingTop: space.xs, paddingBottom: space.s },
});
