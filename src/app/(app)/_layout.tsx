import { Stack } from 'expo-router';

import { appScreens } from '@/shared/navigation/appScreens';
import { useSessionGuard } from '@/shared/navigation/useSessionGuard';
import { ToastHost } from '@/shared/ui/ToastHost';

export default function AppLayout() {
  useSessionGuard();
  return (
    <>
      <Stack>
        {Object.entries(appScreens).map(([name, options]) => (
          <Stack.Screen key={name} name={name} options={options} />
        ))}
      </Stack>
      <ToastHost />
    </>
  );
}
