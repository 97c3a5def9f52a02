import type { Flavor } from '../src/shared/edition/editions';
import { permissionsFor } from './permissions';

type Plugin = string | [string, unknown];

const ROUTER: Plugin = [
  'expo-router',
  // The router's list of all routes is nothing for a link to open.
  { asyncRoutes: { web: true, default: 'development' }, sitemap: false },
];
const LOCALIZATION: Plugin = ['expo-localization', { supportedLocales: ['es'] }];
const DOCUMENT_SCANNER: Plugin = 'react-native-document-scanner-plugin';
const NOTIFICATIONS: Plugin = [
  'expo-notifications',
  {
    icon: './assets/images/notification-icon.png',
    color: '#004B93',
    sounds: ['./assets/sounds/mensaje_pumo.wav'],
  },
];
const LOCATION: Plugin = [
  'expo-location',
  {
    isAndroidBackgroundLocationEnabled: true,
    isAndroidForegroundServiceEnabled: true,
    isIosBackgroundLocationEnabled: true,
  },
];
const FACE_MATCHING: Plugin = [
  'react-native-fast-tflite',
  { enableCoreMLDelegate: true, enableAndroidGpuLibraries: true },
];
/** The chip of the Spanish identity card answers only to readers that name its application. */
const CARD_CHIP: Plugin = [
  'react-native-nfc-manager',
  { selectIdentifiers: ['A0000002471001'], includeNdefEntitlement: false },
];

const biometrics = (flavor: Flavor): Plugin => [
  'expo-local-authentication',
  { faceIDPermission: permissionsFor(flavor).iosInfoPlist.NSFaceIDUsageDescription },
];

/** The build plugins of a flavour, in order. The scheme is the one by which Google sign-in returns on an iPhone. */
export function pluginsFor(flavor: Flavor, googleUrlScheme: string): Plugin[] {
  const session: Plugin[] = [
    ROUTER,
    'expo-secure-store',
    ['@react-native-google-signin/google-signin', { iosUrlScheme: googleUrlScheme }],
  ];
  switch (flavor) {
    case 'umbrella':
      return [
        ...session,
        biometrics(flavor),
        NOTIFICATIONS,
        FACE_MATCHING,
        DOCUMENT_SCANNER,
        LOCALIZATION,
        LOCATION,
        './plugins/withMapsQueries',
        CARD_CHIP,
      ];
    case 'pro':
      return [
        ...session,
        biometrics(flavor),
        NOTIFICATIONS,
        LOCALIZATION,
        LOCATION,
        DOCUMENT_SCANNER,
        FACE_MATCHING,
      ];
    case 'aula':
      return [...session, NOTIFICATIONS, LOCALIZATION, DOCUMENT_SCANNER, CARD_CHIP];
    case 'finance':
      return [
        ...session,
        biometrics(flavor),
        NOTIFICATIONS,
        DOCUMENT_SCANNER,
        'expo-document-picker',
        LOCALIZATION,
        './plugins/withReleaseSigning',
      ];
  }
}
