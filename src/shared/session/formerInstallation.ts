import { Platform } from 'react-native';

import { deviceId, FORMER_SESSION, openInstallation } from '@/shared/api/installation';
import { secureStore } from '@/shared/native-safe/secure-store';

/**
 * An iPhone's key store outlives the app: whoever installs it again would be the person from before. Settles once the
 * former installation's session is gone, and fails, to be tried again, while the phone does not let go of it.
 */
export async function forgetFormerInstallation(...entries: string[]) {
  if (Platform.OS !== 'ios') return;
  // It tells a new installation. The phone works out the headers that hold it only for the first request.
  deviceId();
  const installation = openInstallation();
  if (!installation.read(FORMER_SESSION)) return;
  await Promise.all(entries.map((entry) => secureStore.remove(entry)));
  installation.remove(FORMER_SESSION);
}
