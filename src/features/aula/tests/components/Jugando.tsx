/*
 * Lays out a test while it is being taken: the header and the current question on the page, the
 * question map and the action bar in the footer, and two sheets over them. Everything shown comes
 * from the attempt that is passed in, while answers, moves, corrections and the finish go out
 * through the functions of partida. The one thing kept here is which sheet is open, and a sheet
 * also needs the phase to be 'playing' before it appears.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Desplazable } from '@/shared/ui/screen/Desplazable';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { columna } from '@/shared/ui/theme/columna';
import { space } from '@/shared/ui/theme/tokens';

import type { Intento } from '../rules/intento';
import type { Partida } from '../jobs/partida';
import { BarraTest } from './BarraTest';
import { CabeceraTest } from './CabeceraTest';
import { HojaConfirmar, HojaPista } from './HojasTest';
import { MapaPreguntas } from './MapaPreguntas';
import { PreguntaTest } from './PreguntaTest';

interface JugandoProps {
  intento: Intento;
  partida: Partida;
  /** Whether the right answers are on the phone, so that hints and corrections can be given. */
  conAyuda: boolean;
}

export function Jugando({ intento, partida, conAyuda }: JugandoProps) {
  // One value for both sheets, so that opening one always replaces the other and they can't be up
  // together.
  const [hoja, setHoja] = useState<'confirmar' | 'pista' | null>(null);
  const { bottom } = useSafeAreaInsets();
  const { fase, preguntas, respuestas, actual, aviso } = intento;
  // The list holds positions of questions, counted from zero like actual: with [0, 3] in it,
  // question 3 shows its marks and explanation and question 2 does not.
  const corregida = intento.corregidas.includes(actual);
  const cerrar = () => setHoja(null);

  return (
    <Pantalla
      scroll={false}
      contentStyle={columna}
      footer={
        <View style={[styles.footer, bottom > 0 && styles.raised]}>
          {aviso ? (
            <LineaAviso tone="warning" icon="wifi-off">
              {aviso}
            </LineaAviso>
          ) : null}
          <MapaPreguntas respuestas={respuestas} actual={actual} onIr={partida.ir} />
          <BarraTest
            actual={actual}
            total={preguntas.length}
            finalizando={fase === 'finishing'}
            ayuda={
              conAyuda ? { corregida, onCorregir: partida.corregir, onPista: () => setHoja('pista') } : null
            }
            onIr={partida.ir}
            onFinalizar={() => setHoja('confirmar')}
          />
        </View>
      }
    >
      <CabeceraTest actual={actual} total={preguntas.length} segundos={intento.segundos} />
      {/* The key brings each question on with its beginning in sight. */}
      <Desplazable key={actual} style={styles.scroll} contentContainerStyle={styles.content}>
        <PreguntaTest
          pregunta={preguntas[actual]!}
          respuesta={respuestas[actual] ?? null}
          corregida={corregida}
          disabled={fase !== 'playing'}
          onResponder={partida.responder}
        />
      </Desplazable>
      {/* When the time is over, the test leaves no sheet behind. */}
      <HojaConfirmar
        visible={hoja === 'confirmar' && fase === 'playing'}
        respuestas={respuestas}
        onCancelar={cerrar}
        onFinalizar={() => {
          // Closed first, because the sheet is hidden by the phase as well as by this state. Were
          // 'confirmar' left in place, the sheet would come up again by itself if the phase went
          // back to 'playing' after the finish.
          cerrar();
          partida.finalizar();
        }}
      />
      <HojaPista
        visible={hoja === 'pista' && fase === 'playing'}
        pista={preguntas[actual]!.explicacion}
        onClose={cerrar}
      />
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  content: { gap: space.l, padding: space.l, paddingTop: space.s },
  footer: { gap: space.m },
  // The thumb keeps clear of the phone's own bar.
  raised: { paddingBottom: space.s },
});
