/*
 * Takes a test from the route's parameters to its result in two stages. The outer component fixes
 * what is asked for and when it was opened, loads the test and shows the wait or the failure. Once
 * there is a test, the inner one starts the attempt through `usePartida` and picks a screen from
 * its state: result, error or questions. Both stages share one `apertura`, so loading and handing
 * in refer to the same uuid and start time.
 */
import { useQueryClient } from '@tanstack/react-query';
import { Stack } from 'expo-router';
import { useState } from 'react';

import { invalidarAprende, rutaTema } from '@/features/aula/base';
import { useSinGuardar } from '@/shared/hooks/sinGuardar';
import { random } from '@/shared/native-safe/random';
import { useVolver } from '@/shared/navigation/useVolver';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';

import { ErrorTest } from '../components/ErrorTest';
import { Jugando } from '../components/Jugando';
import { Terminado } from '../components/Terminado';
import { usePartida } from '../hooks/usePartida';
import { useTest } from '../hooks/useTest';
import type { Test } from '../rules/intento';
import { type Parametros, type TestPedido, testPedido, tituloTest } from '../rules/parametros';
import { textoSinTest } from '../jobs/abrirTest';
import type { Apertura } from '../jobs/envio';
import { TestImposible } from '../jobs/TestImposible';

interface TestPlayerScreenProps {
  parametros: Parametros;
}

/** A timed test from its first question to its correction. */
export function TestPlayerScreen({ parametros }: TestPlayerScreenProps) {
  // Read once, on mounting: later changes to `parametros` do not swap the test under a student who
  // is answering it.
  const [pedido] = useState(() => testPedido(parametros));
  // The initializer runs once per mount, so renders and retries keep the same uuid and start time.
  // Made in the render body, they would change each time.
  const [apertura] = useState<Apertura>(() => ({ uuid: random.uuid(), inicio: new Date() }));
  const { test, error, reintentar } = useTest(pedido, apertura);
  const volver = useVolver(casaDe(pedido));

  // A loaded test outranks an error. `TestImposible` gets no retry button because asking again
  // would not help, as with an evaluation that is already finished or has no questions.
  return (
    <>
      <Stack.Screen options={{ title: tituloTest(pedido) }} />
      {test ? (
        <TestCargado test={test} pedido={pedido} apertura={apertura} onVolver={volver} />
      ) : error ? (
        <ErrorTest
          texto={textoSinTest(pedido, error)}
          onVolver={volver}
          onReintentar={error instanceof TestImposible ? undefined : reintentar}
        />
      ) : (
        <Pantalla>
          <Cargando text="Preparando tu test…" />
        </Pantalla>
      )}
    </>
  );
}

interface TestCargadoProps {
  test: Test;
  pedido: TestPedido;
  apertura: Apertura;
  onVolver: () => void;
}

/**
 * Apart from its parent because `usePartida` needs a loaded test and hooks cannot be called
 * conditionally: it mounts only once there is one.
 */
function TestCargado({ test, pedido, apertura, onVolver }: TestCargadoProps) {
  const { partida, intento } = usePartida(test, pedido, apertura);
  const client = useQueryClient();
  const evaluacion = pedido.clase === 'evaluacion';
  const { error, resultado } = intento;
  // Counts as unsaved while playing and after a failure that can be retried. A result, answers
  // queued for sending, or a final refusal end that, since staying on the screen would no longer
  // save anything.
  useSinGuardar(!resultado && !intento.enEspera && !intento.definitivo);

  // Only a test opened from a course makes the course data stale. The refresh is not awaited, so
  // leaving is immediate. The error screen uses the plain `onVolver`, as it has no result to
  // reflect.
  function salir() {
    if (pedido.origen) void invalidarAprende(client);
    onVolver();
  }
  // The result is checked before the error. With it the header loses its back button, so leaving
  // from there cannot skip `salir`. On the error screen, retrying goes through
  // `partida.finalizar`, the same path as the first hand-in. The `key` remounts `SegundoToque` on
  // every change of phase, dropping any state it held from the one before.
  return (
    <>
      {resultado ? (
        <>
          <Stack.Screen options={{ title: 'Resultado', headerBackVisible: false, headerLeft: () => null }} />
          <Terminado
            intento={intento}
            resultado={resultado}
            evaluacion={evaluacion}
            deCurso={pedido.origen !== null}
            onSalir={salir}
          />
        </>
      ) : error !== null ? (
        <ErrorTest
          texto={error}
          nota={
            intento.enEspera ? 'Tus respuestas están guardadas y se enviarán en cuanto se pueda.' : undefined
          }
          onVolver={onVolver}
          onReintentar={intento.definitivo ? undefined : partida.finalizar}
        />
      ) : (
        <Jugando intento={intento} partida={partida} conAyuda={!evaluacion} />
      )}
      <SegundoToque key={intento.fase} />
    </>
  );
}

/** Where a test belongs that nobody opened from within the app. */
const casaDe = ({ origen }: TestPedido) =>
  origen
    ? rutaTema(origen.tema, { id: origen.curso, aula_categoria_id: origen.categoria })
    : '/(app)/(alumno)/(tabs)/practicar';
