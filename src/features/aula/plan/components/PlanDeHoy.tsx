/*
 * Shows today's plan in one of two cards, chosen by the form of the plan. Without a goal it offers
 * a few periods to pick from; with one it states the goal and offers a review, a mock exam and a
 * way to change the goal. Nothing is stored here: each tap is passed to a callback, and the parent
 * answers with a new plan.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Tarjeta } from '@/features/aula/base';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

import { diasHasta, diaYMes } from '../rules/fechas';
import { lineaObjetivo } from '../rules/preparacion';

/**
 * Each form carries only what its text needs. `objetivo` and `hoy` are date strings, compared to
 * get the days left.
 */
export type Plan =
  | { forma: 'onboarding'; objetivoTipo: string }
  | { forma: 'fecha'; objetivo: string; hoy: string }
  | { forma: 'sinFecha' };

/**
 * Days from today; the shortest one matches the minimum of 7 named in the card's text.
 */
const PLAZOS = [7, 15, 30, 60];

interface PlanDeHoyProps {
  plan: Plan;
  /** Name of the weakest block of the exam. */
  flojo: string | null;
  onRepaso: () => void;
  onExamen: () => void;
  onAjustar: () => void;
  onQuitarFecha: () => void;
  /**
   * Gets the number of days and not a date, so the parent has to work out the day itself.
   */
  onPlazo: (dias: number) => void;
}

/** What to do today, towards the goal of the onboarding or the date set here; without either, the date is asked for. */
export function PlanDeHoy({
  plan,
  flojo,
  onRepaso,
  onExamen,
  onAjustar,
  onQuitarFecha,
  onPlazo,
}: PlanDeHoyProps) {
  // This form ignores `flojo` and `onExamen`. Returning here also leaves just two forms for the
  // code below.
  if (plan.forma === 'sinFecha') {
    return (
      <Tarjeta icon="calendar" titulo="¿Para cuándo quieres aprobar?">
        <Text tone="muted">Elige tu objetivo y te diré qué hacer cada día (mín. 7 días).</Text>
        <View style={styles.row}>
          {PLAZOS.map((dias) => (
            <Pressable
              key={dias}
              accessibilityRole="button"
              onPress={() => onPlazo(dias)}
              style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
            >
              <Text strong tone="accent">{`${dias} días`}</Text>
            </Pressable>
          ))}
        </View>
        <Button size="lg" icon="repeat" fullWidth onPress={onRepaso}>
          Repaso de hoy
        </Button>
      </Tarjeta>
    );
  }
  // TypeScript narrows `plan` through this constant, which is why the card can read `objetivoTipo`
  // in one branch and pass a dated plan to lineaFecha in the other.
  const conOnboarding = plan.forma === 'onboarding';
  // The last button depends on where the goal came from: a goal from the onboarding is adjusted
  // there, while a date is removed, which brings back the choice of periods.
  return (
    <Tarjeta icon="target" titulo="Plan de hoy">
      <Text>{conOnboarding ? lineaObjetivo(plan.objetivoTipo) : lineaFecha(plan)}</Text>
      {flojo ? <Text tone="muted">{`Tu punto flojo: ${flojo} — refuérzalo en "Test por temas"`}</Text> : null}
      <Button size="lg" icon="repeat" fullWidth onPress={onRepaso}>
        Repaso de hoy
      </Button>
      <Button size="lg" variant="outline" fullWidth onPress={onExamen}>
        Examen de prueba
      </Button>
      <Button variant="ghost" onPress={conOnboarding ? onAjustar : onQuitarFecha}>
        {conOnboarding ? 'Ajustar mi plan' : 'Cambiar objetivo'}
      </Button>
    </Tarjeta>
  );
}

function lineaFecha({ objetivo, hoy }: { objetivo: string; hoy: string }) {
  // The count picks the noun: 1 gives "día", while 0 or 7 gives "días".
  const dias = diasHasta(hoy, objetivo);
  return `Objetivo: ${diaYMes(objetivo)} · faltan ${dias} ${dias === 1 ? 'día' : 'días'} · meta 95%`;
}

/**
 * The chips grow to fill their line, and a radius of half the minimum height rounds their ends
 * fully.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  chip: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: space.xs,
    borderRadius: 22,
    backgroundColor: slate[100],
  },
  pressed: { backgroundColor: slate[200] },
});
