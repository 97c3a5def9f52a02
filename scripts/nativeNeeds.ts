import type { Flavor } from '../src/shared/edition/editions';

interface Need {
  /** Every flavour, when left out. */
  flavors?: Flavor[];
  /** Permissions, schemes that the app may ask about, sound files and own classes. Packages add theirs only in the build. */
  android?: string[];
  /** Keys of Info.plist and of the entitlements, schemes that the app may ask about, and sound files. */
  ios?: string[];
  backgroundMode?: string;
}

/**
 * What the features need of a native project, written down apart from the tables in `config/` that are to give it.
 * Keeping the screen on, the clipboard, the document picker and sharing a PDF need nothing.
 */
const NEEDS: Record<string, Need> = {
  'the platform': { android: ['INTERNET'] },
  'writes that are not sent twice': { android: ['WritesOnce'] },
  'push messages': { android: ['VIBRATE', 'mensaje_pumo.wav'], ios: ['aps-environment', 'mensaje_pumo.wav'] },
  'cameras and scanners': {
    android: ['CAMERA', 'WRITE_EXTERNAL_STORAGE'],
    ios: ['NSCameraUsageDescription'],
  },
  'the gallery': {
    flavors: ['umbrella', 'pro', 'finance'],
    android: ['READ_EXTERNAL_STORAGE'],
    ios: ['NSPhotoLibraryUsageDescription'],
  },
  'sharing a picture': {
    flavors: ['umbrella', 'pro', 'finance'],
    ios: ['NSPhotoLibraryAddUsageDescription'],
  },
  'signing in by face or finger': {
    flavors: ['umbrella', 'pro', 'finance'],
    android: ['USE_BIOMETRIC'],
    ios: ['NSFaceIDUsageDescription'],
  },
  'the clocks': { flavors: ['umbrella', 'pro'], android: ['CAMERA', 'VIBRATE'] },
  'the route of a class': {
    flavors: ['umbrella', 'pro'],
    android: [
      'ACCESS_FINE_LOCATION',
      'ACCESS_COARSE_LOCATION',
      'ACCESS_BACKGROUND_LOCATION',
      'FOREGROUND_SERVICE',
      'FOREGROUND_SERVICE_LOCATION',
    ],
    ios: ['NSLocationWhenInUseUsageDescription', 'NSLocationAlwaysAndWhenInUseUsageDescription'],
    backgroundMode: 'location',
  },
  'the chip of the identity card': {
    flavors: ['umbrella', 'aula'],
    android: ['NFC'],
    ios: [
      'NFCReaderUsageDescription',
      'com.apple.developer.nfc.readersession.formats',
      'com.apple.developer.nfc.readersession.iso7816.select-identifiers',
    ],
  },
  'an address in the maps app': { flavors: ['umbrella'], android: ['query geo'], ios: ['query maps'] },
};

const needsOf = (flavor: Flavor) =>
  Object.entries(NEEDS).filter(([, { flavors }]) => flavors?.includes(flavor) ?? true);

/** These and no others: the store refuses an app for a mode that it does not use. */
export const backgroundModesFor = (flavor: Flavor) =>
  needsOf(flavor).flatMap(([, { backgroundMode }]) => backgroundMode ?? []);

/** A line for everything that a feature needs and the project does not hold. */
export const unmetNeeds = (flavor: Flavor, platform: 'android' | 'ios', holds: string[]) =>
  needsOf(flavor).flatMap(([feature, need]) =>
    (need[platform] ?? [])
      .filter((one) => !holds.includes(one))
      .map((one) => `${platform} lacks ${one}, for ${feature}`),
  );
