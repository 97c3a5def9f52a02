/*
 * Shows one third party with its figures for a chosen period, its contact details and a sheet to
 * correct them. The outer component ties the state to the company and the id; Ficha holds the
 * period, runs the query and chooses between the card, a loading state and an error. Two values
 * are kept apart: query.data is what the chosen period has returned, while tercero is the last one
 * present. The figures depend on the first, the header and the contact details on the second.
 */
import { Stack } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  estadoDeError,
  mensajeDeError,
  PeriodoChips,
  SinConexionBanner,
  useEmpresaActiva,
  useEscrituraDisponible,
  useSociedad,
} from '@/features/finanzas/base';
import { hoyMadrid } from '@/shared/format/diasContables';
import {
  anioEfectivo,
  aniosElegibles,
  type Periodo,
  rangoDePeriodo,
  textoRango,
} from '@/shared/format/periodos';
import { unir } from '@/shared/format/texto';
import { useAhora } from '@/shared/hooks/useAhora';
import { useLastPresent } from '@/shared/hooks/useLastPresent';
import { useIr } from '@/shared/navigation/useIr';
import { Text } from '@/shared/ui/basics/Text';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useMargenInferior } from '@/shared/ui/screen/useMargenInferior';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { slate, space } from '@/shared/ui/theme/tokens';

import { CabeceraTercero } from '../components/CabeceraTercero';
import { CifrasTercero } from '../components/CifrasTercero';
import { CorregirTerceroSheet } from '../components/CorregirTerceroSheet';
import { DatosTercero } from '../components/DatosTercero';
import { useTercero } from '../queries';

/** The card of a client or supplier. */
export function ContactoScreen({ id }: { id: number | null }) {
  // Its figures lead to the tabs, where the company can be changed: nothing of the former one's card may stay.
  const empresa = useEmpresaActiva();
  // A change of company or id changes the key, so React mounts a new Ficha: the period, the open
  // sheet and the last card are all dropped.
  return <Ficha key={`${empresa} ${id}`} id={id} />;
}

function Ficha({ id }: { id: number | null }) {
  const hoy = hoyMadrid(new Date(useAhora()));
  const { sociedad } = useSociedad();
  const { disponible } = useEscrituraDisponible();
  // Period and year are set together, so a change of both causes a single query. The starting year
  // is read on mount only, and a later hoy does not move it.
  const [{ periodo, anio }, elegir] = useState({ periodo: 'anio' as Periodo, anio: anioEfectivo(null, hoy) });
  const [corrigiendo, setCorrigiendo] = useState(false);
  // A new period or year changes the query key, so each choice keeps its own cached result.
  const query = useTercero(id, periodo, anio);
  const { refreshing, onRefresh } = useRecarga(query);
  const ir = useIr();
  const paddingBottom = useMargenInferior(space.xxl);
  // A period that cannot be loaded takes the figures only: the chips must stay, to lead back to the former one.
  const tercero = useLastPresent(query.data);

  // Used in two places: in place of the whole card when there is none yet, and in place of the
  // figures alone when a later period fails.
  const sinDatos = query.isError ? (
    <ErrorCarga text={mensajeDeError(query.error)} onRetry={query.refetch} loading={query.isFetching} />
  ) : (
    <Cargando />
  );
  // Reached only while no data has arrived since mounting. A null id needs its own test, because
  // its query never runs and the loading state would stay for good. Other errors than a 404 offer
  // a retry.
  if (!tercero)
    return (
      <Pantalla background={slate[100]}>
        <Stack.Screen options={{ title: 'Contacto' }} />
        {id === null || estadoDeError(query.error) === 404 ? (
          <Mensaje
            icon="user-x"
            title="No está disponible"
            text="Este contacto no está en la sociedad activa."
          />
        ) : (
          sinDatos
        )}
      </Pantalla>
    );

  // The range worked out on the device, used only as long as the answer brings no dates of its
  // own.
  const pedido = rangoDePeriodo(periodo, hoy, anio);
  const resumen = query.data?.resumen;
  // The dates of the answer win, so the range describes the figures on screen. While a new period
  // loads over earlier figures, it is still theirs, and "actualizando…" says so.
  const rango = { desde: resumen?.desde ?? pedido.desde, hasta: resumen?.hasta ?? pedido.hasta };
  // Without permission to write, onCorregir is undefined. The figures use query.data and not
  // tercero, or a period that failed would show the amounts of another under its own dates.
  return (
    <>
      <Stack.Screen options={{ title: tercero.nombre }} />
      <SinConexionBanner dataUpdatedAt={query.dataUpdatedAt} />
      <Pantalla
        background={slate[100]}
        contentStyle={{ paddingBottom }}
        refreshControl={<Recarga refreshing={refreshing} onRefresh={onRefresh} />}
      >
        <CabeceraTercero tercero={tercero} onCorregir={disponible ? () => setCorrigiendo(true) : undefined} />
        <View style={styles.periodo}>
          <PeriodoChips
            periodo={periodo}
            anio={anio}
            anios={aniosElegibles(
              sociedad?.ejercicios.map((uno) => uno.anio),
              hoy,
            )}
            onChange={(periodo, anio) => elegir({ periodo, anio })}
          />
          <Text variant="caption" tone="muted" style={styles.rango}>
            {unir(textoRango(rango, hoy), query.isPlaceholderData && 'actualizando…')}
          </Text>
        </View>
        {query.data ? <CifrasTercero tercero={query.data} rango={rango} onAbrir={ir} /> : sinDatos}
        <DatosTercero tercero={tercero} />
      </Pantalla>
      <CadaApertura visible={corrigiendo}>
        <CorregirTerceroSheet visible={corrigiendo} tercero={tercero} onClose={() => setCorrigiendo(false)} />
      </CadaApertura>
    </>
  );
}

const styles = StyleSheet.create({ periodo: { gap: space.s }, rango: { textAlign: 'center' } });
