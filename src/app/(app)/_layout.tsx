import { Stack } from 'expo-router';

import { appScreens } from '@/shared/navigation/appScreens';
import { headerLeft } from '@/shared/navigation/headerLeft';
import { useIdentityGuard } from '@/shared/navigation/useIdentityGuard';
import { useSessionGuard } from '@/shared/navigation/useSessionGuard';
import { usePushRegistration } from '@/shared/push/usePushRegistration';
import { ToastHost } from '@/shared/ui/feedback/ToastHost';

export default function AppLayout() {
  useSessionGuard();
  useIdentityGuard();
  usePushRegistration();
  return (
    <>
      <Stack screenOptions={{ headerLeft }}>
        {Object.entries(appScreens).map(([name, options]) => (
          <Stack.Screen key={name} name={name} options={options} />
        ))}
      </Stack>
      <ToastHost />
    </>
  );
}
