import { openKeyValue } from '@/shared/native-safe/key-value';
import { random } from '@/shared/native-safe/random';

/** What the device holds of this one installation: it goes with the app. */
export const openInstallation = () => openKeyValue('device-meta');

/** Stands while the key store may still hold the session of an installation before this one. */
export const FORMER_SESSION = 'former_session';

/** One id for each installation: made at its first start, and kept when somebody signs out. */
export function deviceId(): string {
  const installation = openInstallation();
  const known = installation.read('device_id');
  if (known) return known;
  const made = random.uuid();
  // First, since only a missing id tells a new installation, and the app may end between the two.
  installation.write(FORMER_SESSION, 'owed');
  installation.write('device_id', made);
  return made;
}
