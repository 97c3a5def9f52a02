/*
 * Opens the enrolment wizard for the 'tesk' brand and sends any other to the management home.
 */
import { useLocalSearchParams } from 'expo-router';

import { useBrand } from '@/shared/edition/running';
import { RedirigirAPestana } from '@/shared/navigation/RedirigirAPestana';
import { MANAGEMENT_HOME } from '@/shared/navigation/routes';

import { AltaWizard } from './AltaWizard';

export function AltaScreen() {
  const { q, retomar } = useLocalSearchParams();
  if (useBrand() !== 'tesk') return <RedirigirAPestana href={MANAGEMENT_HOME} />;
  // A repeated query parameter arrives as an array, so `q` is passed on only when it is a single
  // string.
  return <AltaWizard q={typeof q === 'string' ? q : undefined} retomar={retomar === '1'} />;
}
