/*
 * Adds the centre to the account sheet and, once the onboarding is completed, the goal, daily time
 * and method of the student's plan.
 */
import { StyleSheet } from 'react-native';

import { useOnboarding } from '@/features/aula/base';
import { FilaDato } from '@/features/cuenta';
import type { AccountRowsProps } from '@/shared/session/accountRows';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import { labelDe } from '../rules/opciones';

/** The student's centre and study plan in the account sheet. */
export default function PlanEnCuenta({ centre }: AccountRowsProps) {
  // `data` is undefined until the answers have loaded, and the hint to complete the onboarding
  // shows then too.
  const { data } = useOnboarding();
  // The stored answers are codes; labelDe finds the wording by group, so each code must go with
  // its own group name.
  return (
    <>
      <FilaDato icon="map-pin" texto="Centro" valor={centre} />
      {data?.completed ? (
        <>
          <FilaDato icon="target" texto="Objetivo" valor={labelDe('objetivo', data.objetivoTipo)} />
          <FilaDato icon="clock" texto="Tiempo/día" valor={labelDe('tiempo', data.tiempoDiario)} />
          <FilaDato icon="book-open" texto="Método" valor={labelDe('metodo', data.metodoPreferido)} />
        </>
      ) : (
        <Text variant="caption" tone="muted" style={styles.inset}>
          Completa el onboarding para ver tu plan aquí.
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({ inset: { paddingHorizontal: space.l, paddingVertical: space.xs } });
