import { Redirect, useLocalSearchParams } from 'expo-router';

import { useBrand } from '@/shared/edition/running';
import { MANAGEMENT_HOME } from '@/shared/navigation/routes';

import { AltaWizard } from './AltaWizard';

export function AltaScreen() {
  const { q, retomar } = useLocalSearchParams();
  if (useBrand() !== 'tesk') return <Redirect href={MANAGEMENT_HOME} />;
  return <AltaWizard q={typeof q === 'string' ? q : undefined} retomar={retomar === '1'} />;
}
