/*
 * Shows the working day as the platform's last picture with the device's waiting taps replayed
 * over it, and records new taps. The query gives the picture, useJornadaSync gives the waiting
 * taps, and diaTrasEventos joins both into the state, the stretches and the time of entry. That
 * state also decides whether the button offers an entry or an exit. Someone not subject to the
 * register, or a day with nothing to draw yet, gets a screen of its own instead.
 */
import { useMutation } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';

import { fechaNumerica } from '@/shared/format/calendario';
import { formatIsoConOffset } from '@/shared/format/horas';
import { useTodayKey } from '@/shared/hooks/useTodayKey';
import { random } from '@/shared/native-safe/random';
import { vibrate } from '@/shared/native-safe/vibration';
import { Button } from '@/shared/ui/basics/Button';
import { Card } from '@/shared/ui/basics/Card';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';
import { maxActionWidth } from '@/shared/ui/theme/breakpoints';
import { radius, signal, slate, space } from '@/shared/ui/theme/tokens';

import { AvisoPendientes } from '../components/AvisoPendientes';
import { EstadoActual } from '../components/EstadoActual';
import { TramosHoy } from '../components/TramosHoy';
import { useJornadaSync } from '../hooks/useJornadaSync';
import { useMiJornada } from '../queries';
import { diaDe, diaTrasEventos, formatMinutos } from '../rules/tiempo';
import { ficharJornada } from '../jobs/ficharJornada';

const BOTON = {
  entrada: { icon: 'log-in', accent: signal.good, children: 'Fichar entrada' },
  salida: { icon: 'log-out', accent: '#e05252', children: 'Fichar salida' },
} as const;

/**
 * The second item is a key of the platform's totales, so a new row here needs a field of that name
 * there.
 */
const TOTALES = [
  ['Hoy', 'hoyMin'],
  ['Semana', 'semanaMin'],
  ['Mes', 'mesMin'],
] as const;

/** Where an employee clocks in and out, and sees the day so far. */
export function MiJornada() {
  const hoy = useTodayKey();
  // The day is part of the query key, so at midnight the screen moves to a new entry, which starts
  // from the previous picture with its stretches and totals emptied.
  const consulta = useMiJornada(hoy);
  const { pendientes, isSyncing, processSync } = useJornadaSync();
  // The sync is passed in the shape of a second query. Its isRefetching stays false; the progress
  // of the sync shows on the notice of waiting taps instead.
  const recarga = useRecarga(consulta, { isRefetching: false, refetch: processSync });
  const toque = useMutation({ mutationFn: ficharJornada });
  // A failed reload keeps the earlier data, so dia and isError can both be set. The day then stays
  // on screen with the SinActualizar line under it.
  const { data: dia, isError, isFetching, refetch } = consulta;
  // The tap that is on its way is saved too, but whether it counts is not known yet.
  const locales = pendientes.filter(
    ({ clientUuid }) => !toque.isPending || clientUuid !== toque.variables.clientUuid,
  );
  // Only today's taps are replayed, while locales keeps those of other days for the count in the
  // notice. With 09:00 to 13:00 from the platform and an entry waiting from 15:02, this gives
  // "dentro" since 15:02.
  const { estado, dentroDesde, tramosHoy } = diaTrasEventos(
    dia,
    locales.filter((evento) => diaDe(evento) === hoy),
  );
  // Follows the replayed state, not the platform's: after an entry saved without coverage the
  // button already offers the exit.
  const tipo = estado === 'dentro' ? 'salida' : 'entrada';

  function fichar() {
    vibrate(80);
    // The identifier and the time are fixed at the press, so a later sending still carries the
    // moment of the tap. The identifier is also what keeps this tap out of locales while the
    // mutation runs.
    toque.mutate({ clientUuid: random.uuid(), tipo, horaPulsacion: formatIsoConOffset(new Date()) });
  }

  // Compared with false because an undefined day means not loaded, which the next branch handles.
  if (dia?.sujeto === false)
    return (
      <Pantalla>
        <Mensaje
          icon="clock"
          title="Sin registro de jornada"
          text="Tu usuario no está sujeto a registro de jornada. Si crees que es un error, habla con RRHH."
        />
      </Pantalla>
    );
  // Waiting taps are enough to draw the screen without a picture: the state comes from them and
  // the totals read "—". The test uses pendientes, not locales, so a lone tap on its way does not
  // bring the loading view back.
  if (!dia && pendientes.length === 0)
    return (
      <Pantalla>
        {isError ? (
          <ErrorCarga
            icon="wifi-off"
            title="No se pudo cargar tu jornada"
            retryHint="Vuelve a cargar tu jornada"
            onRetry={refetch}
          />
        ) : (
          <Cargando />
        )}
      </Pantalla>
    );

  const previa = dia?.jornadaAbiertaPrevia;
  return (
    <>
      <Pantalla
        background={slate[100]}
        contentStyle={styles.contenido}
        refreshControl={<Recarga refreshing={recarga.pulled} onRefresh={recarga.onRefresh} />}
      >
        <EstadoActual nombre={dia?.nombre} dentro={estado === 'dentro'} desde={dentroDesde} />
        {previa ? (
          <LineaAviso tone="warning">
            {`Tienes la jornada del ${fechaNumerica(previa.fecha)} abierta desde las ${previa.desde} — pide la corrección a RRHH`}
          </LineaAviso>
        ) : null}
        {locales.length > 0 ? (
          <AvisoPendientes count={locales.length} loading={isSyncing} onRetry={processSync} />
        ) : null}
        <Button
          {...BOTON[tipo]}
          size="lg"
          style={styles.boton}
          aria-label={BOTON[tipo].children}
          accessibilityHint="Registra el fichaje con la hora actual"
          loading={toque.isPending}
          onPress={fichar}
        />
        <Card style={styles.totales}>
          {TOTALES.map(([label, campo], i) => (
            <FilaDato
              key={campo}
              label={label}
              value={dia?.totales ? formatMinutos(dia.totales[campo]) : '—'}
              strong
              divider={i > 0}
            />
          ))}
        </Card>
        <TramosHoy tramos={tramosHoy} />
        {isError ? <SinActualizar onRetry={refetch} loading={isFetching} /> : null}
      </Pantalla>
      {/* Without coverage the button turns at once: the second of two taps would clock out again. */}
      <SegundoToque key={tipo} />
    </>
  );
}

const styles = StyleSheet.create({
  contenido: { maxWidth: maxActionWidth },
  totales: { paddingVertical: space.s },
  boton: { minHeight: 72, borderRadius: radius.m },
});
