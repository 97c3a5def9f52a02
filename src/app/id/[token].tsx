import { useLocalSearchParams, useRouter } from 'expo-router';

import { CapturaIdentidad } from '@/features/identity-scan/screens/CapturaIdentidad';

export default function CapturaIdentidadRoute() {
  const { token = '' } = useLocalSearchParams<'/id/[token]'>();
  const router = useRouter();
  return (
    <CapturaIdentidad
      token={token}
      onSalir={() => (router.canGoBack() ? router.back() : router.replace('/'))}
    />
  );
}
