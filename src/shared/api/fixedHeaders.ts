import { Platform } from 'react-native';

import { appConfig } from '@/shared/native-safe/app-config';
import { appInfo } from '@/shared/native-safe/app-info';
import { device } from '@/shared/native-safe/device';
import { openKeyValue } from '@/shared/native-safe/key-value';
import { random } from '@/shared/native-safe/random';
import { runningBundle } from '@/shared/native-safe/updates';

type Headers = Record<string, string | null | undefined>;

function appHeaders(): Headers {
  return {
    'X-App-Version': appInfo.version ?? appConfig.version,
    'X-Runtime-Version': runningBundle.runtimeVersion,
    'X-Ota-Update': runningBundle.updateId,
    'X-App-Flavor': appConfig.extra.pumoFlavor as string | undefined,
    'X-App-Platform': Platform.OS,
  };
}

/** One id for each installation: made at its first start, and kept when somebody signs out. */
function deviceId(): string {
  const store = openKeyValue('device-meta');
  const known = store.read('device_id');
  if (known) return known;
  const made = random.uuid();
  store.write('device_id', made);
  return made;
}

/** The client works without them: a group whose sources cannot be read is left out. */
function group(read: () => Headers): [string, string][] {
  try {
    return Object.entries(read()).filter((entry): entry is [string, string] => Boolean(entry[1]));
  } catch {
    return [];
  }
}

const ofInstallation = group(() => ({ 'X-Device-Id': deviceId() }));

/** What every request tells about the app and the device, worked out once. */
export const fixedHeaders: Record<string, string> = Object.fromEntries([
  ...group(appHeaders),
  ...ofInstallation,
  ...(ofInstallation.length > 0 ? group(() => ({ 'X-Device-Name': device.model?.slice(0, 60) })) : []),
]);
