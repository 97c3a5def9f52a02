import { Platform } from 'react-native';

import { appConfig } from '@/shared/native-safe/app-config';
import { appInfo } from '@/shared/native-safe/app-info';
import { device } from '@/shared/native-safe/device';
import { runningBundle } from '@/shared/native-safe/updates';

import { deviceId } from './installation';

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
