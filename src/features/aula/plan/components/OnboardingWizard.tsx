/*
 * Leads a student through the plan questions one at a time and ends with a summary. Every tap
 * becomes an action for the `tocar` reducer, which holds the step, the answers and the typed date;
 * this component adds only the timer that moves an answered step on. Past the last step there is
 * no question left, and the same screen switches to the summary. Answers leave through `onDone`
 * alone, either complete or as a skip.
 */
import { useEffect, useReducer } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Mascota, type RespuestasOnboarding } from '@/features/aula/base';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { ALaVista } from '@/shared/ui/screen/Desplazable';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { space } from '@/shared/ui/theme/tokens';

import { INICIO, respuestasDe, tocar } from '../rules/asistente';
import { STEPS } from '../rules/opciones';
import { FechaExamen } from './FechaExamen';
import { OpcionesPaso } from './OpcionesPaso';
import { PuntosPaso } from './PuntosPaso';
import { ResumenPlan } from './ResumenPlan';

/**
 * Milliseconds between choosing an option and the next question.
 */
const PAUSA = 200;

interface OnboardingWizardProps {
  /**
   * Gets `{ skip: true }` when the student skips without a plan to return to, or when an answer is
   * missing at the end.
   */
  onDone: (respuestas: RespuestasOnboarding) => void;
  /** For a student who has a plan already: leaves it as it is. */
  onSalir?: () => void;
}

/** Four questions from which the platform makes the student's plan. It saves nothing by itself. */
export function OnboardingWizard({ onDone, onSalir }: OnboardingWizardProps) {
  const [asistente, dar] = useReducer(tocar, INICIO);
  const { paso, respuestas, resaltada, avanzando, fecha, errorFecha } = asistente;
  // Undefined once `paso` equals the number of steps, and that is what selects the summary, its
  // footer and the celebrating mascot below.
  const step = STEPS[paso];
  // On a short phone the last answer would lie under the footer.
  const bajo = useWindowDimensions().height < 700;

  // An answer sets `avanzando`, and the 'avanzar' action clears it again, so each answered step
  // starts exactly one timer. An option that needs a date leaves it false, and the step then waits
  // for the date form.
  useEffect(() => {
    if (!avanzando) return;
    // The chosen option is seen before the next question comes.
    const pausa = setTimeout(() => dar({ tipo: 'avanzar' }), PAUSA);
    // Stops the timer if the wizard is closed during the pause.
    return () => clearTimeout(pausa);
  }, [avanzando]);

  // On the first step "Atrás" leaves the wizard if `onSalir` exists and is disabled otherwise.
  // "Saltar" also prefers `onSalir`, so an existing plan is not replaced by a skip. The date form
  // depends on the stored answer and not on the highlight, so it reappears when the student comes
  // back to the first question with the exam date chosen.
  return (
    <>
      <Pantalla
        headerless
        contentStyle={[styles.content, bajo && styles.tight]}
        footer={
          step ? (
            <View style={styles.bar}>
              <Button
                variant="ghost"
                size="lg"
                style={styles.plain}
                disabled={paso === 0 && !onSalir}
                onPress={() => (paso === 0 ? onSalir?.() : dar({ tipo: 'atras' }))}
              >
                Atrás
              </Button>
              <Button
                variant="ghost"
                size="lg"
                style={styles.plain}
                onPress={() => (onSalir ? onSalir() : onDone({ skip: true }))}
              >
                Saltar
              </Button>
            </View>
          ) : (
            <Button size="lg" fullWidth onPress={() => onDone(respuestasDe(asistente))}>
              Empezar mi preparación
            </Button>
          )
        }
      >
        <PuntosPaso paso={paso} />
        <View style={styles.mascot}>
          <Mascota mood={step ? 'pregunta' : 'celebra'} height={188} />
        </View>
        {step ? (
          <>
            <View style={styles.question}>
              <Text variant="title" accessibilityRole="header" style={styles.centred}>
                {step.q}
              </Text>
              {step.sub ? (
                <Text tone="muted" style={styles.centred}>
                  {step.sub}
                </Text>
              ) : null}
            </View>
            <OpcionesPaso
              opciones={step.opts}
              resaltada={resaltada}
              compactas={bajo}
              onElegir={(code) => dar({ tipo: 'elegir', code })}
            />
            {step.grupo === 'objetivo' && respuestas.objetivo === 'fecha_examen' ? (
              <ALaVista>
                <FechaExamen
                  valor={fecha}
                  error={errorFecha}
                  onCambiar={(texto) => dar({ tipo: 'escribirFecha', texto })}
                  onContinuar={() => dar({ tipo: 'continuarConFecha' })}
                />
              </ALaVista>
            ) : null}
          </>
        ) : (
          <>
            <Text variant="title" accessibilityRole="header" style={styles.centred}>
              ¡Listo! Te he armado la preparación a tu medida 🎉
            </Text>
            <ResumenPlan respuestas={respuestas} />
          </>
        )}
      </Pantalla>
      <SegundoToque key={paso} />
    </>
  );
}

/**
 * `tight` follows `content` in the style array and only reduces the gap on short screens.
 */
const styles = StyleSheet.create({
  content: { maxWidth: 520 },
  tight: { gap: space.s },
  mascot: { alignItems: 'center' },
  question: { gap: space.xs },
  centred: { textAlign: 'center' },
  plain: { paddingHorizontal: space.s },
  bar: { flexDirection: 'row', justifyContent: 'space-between' },
});
