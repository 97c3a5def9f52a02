import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';

import { APP_VARIANTS } from './src/shared/edition/appVariants';
import { brandMetaFor } from './src/shared/edition/brands';
import { resolveBundleId } from './src/shared/edition/bundleIds';
import { permissionsFor, SENSITIVE_PERMISSIONS } from './config/permissions';
import { pluginsFor } from './config/plugins';
import { resolveAppVersion } from './src/shared/edition/versions';

const { env } = process;

/** Everything that a build can be told, and what holds when it is not. */
const settings = {
  brand: env.KOVRI_BRAND || 'pumo',
  flavor: env.KOVRI_FLAVOR || 'umbrella',
  tenantId: env.KOVRI_TENANT_ID || '1',
  // The platform's web origin; its API lies below it.
  webUrl: env.KOVRI_WEB_URL || 'http://localhost:4010',
  // Google refuses sign-in until the build names clients of its own.
  googleWebClientId: env.KOVRI_GOOGLE_WEB_CLIENT_ID || 'kovri.apps.googleusercontent.com',
  googleIosClientId: env.KOVRI_GOOGLE_IOS_CLIENT_ID || 'kovri-ios.apps.googleusercontent.com',
  // Without these two an Android phone gets no push messages.
  pushProjectId: env.KOVRI_PUSH_PROJECT_ID || undefined,
  googleServicesFile: env.KOVRI_GOOGLE_SERVICES_FILE || undefined,
  // Without it the app never looks for a newer script bundle.
  updatesUrl: env.KOVRI_UPDATES_URL || undefined,
  // Both are followed by a package id.
  storeAppLink: env.KOVRI_STORE_APP_LINK || 'market://details?id=',
  storeWebLink: env.KOVRI_STORE_WEB_LINK || 'https://play.google.com/store/apps/details?id=',
  // Where an address is looked up on a device that has no maps app.
  mapsUrl: env.KOVRI_MAPS_URL || 'https://www.google.com',
};

const edition = Object.entries(APP_VARIANTS).find(
  ([, [brand, flavor]]) => brand === settings.brand && flavor === settings.flavor,
);
if (!edition) {
  const known = Object.values(APP_VARIANTS).map(
    ([brand, flavor]) => `  KOVRI_BRAND=${brand} KOVRI_FLAVOR=${flavor}`,
  );
  throw new Error(
    `There is no edition KOVRI_BRAND=${settings.brand} KOVRI_FLAVOR=${settings.flavor}. Choose one of:\n${known.join('\n')}`,
  );
}

const [variant, [brand, flavor]] = edition;
const { variants, colors, splashBackground } = brandMetaFor(brand);
const { displayName, scheme, schemesExtra = [], color } = variants[flavor]!;
const version = resolveAppVersion(brand, flavor);
const [major = 0, minor = 0, patch = 0] = version.split('.').map(Number);
const buildNumber = major * 10_000 + minor * 100 + patch;
const permissions = permissionsFor(flavor);

const config: ExpoConfig = {
  name: displayName,
  slug: 'kovri-mobile',
  scheme: [scheme, ...schemesExtra],
  version,
  // Raise it whenever the native side changes: a script bundle only reaches packages of its own number.
  runtimeVersion: '5',
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  icon: `./assets/icons/${variant}.png`,
  primaryColor: colors.primary,
  ios: {
    bundleIdentifier: resolveBundleId(brand, flavor),
    buildNumber: String(buildNumber),
    supportsTablet: true,
    infoPlist: { CFBundleDevelopmentRegion: 'es' },
  },
  android: {
    package: resolveBundleId(brand, flavor),
    versionCode: buildNumber,
    adaptiveIcon: {
      foregroundImage: `./assets/icons/${variant}-adaptive.png`,
      monochromeImage: `./assets/icons/${variant}-adaptive.png`,
      backgroundColor: color,
    },
    permissions: permissions.android,
    blockedPermissions: SENSITIVE_PERMISSIONS.filter((one) => !permissions.android.includes(one)),
    // A restored copy would bring queues without their key, and the device id of another phone.
    allowBackup: false,
    googleServicesFile: settings.googleServicesFile,
  },
  web: {
    lang: 'es',
    themeColor: color,
    bundler: 'metro',
    output: 'single',
    favicon: `./assets/icons/${variant}.png`,
  },
  updates: settings.updatesUrl
    ? // The app itself looks for a newer bundle when it starts; the phone's own search would keep it waiting.
      { url: settings.updatesUrl, checkAutomatically: 'ON_ERROR_RECOVERY' }
    : { enabled: false },
  plugins: [
    ['./plugins/withUsageTexts', permissions.iosInfoPlist],
    './plugins/withOptionalCamera',
    './plugins/withoutBackgroundFetch',
    './plugins/withWritesOnce',
    ...(settings.webUrl.startsWith('http:') ? ['./plugins/withPlainHttp'] : []),
    [
      'expo-splash-screen',
      {
        image: `./assets/icons/${variant}-splash.png`,
        // Android 12 and later cut a circle of 192 out of it.
        imageWidth: 140,
        backgroundColor: splashBackground ?? colors.background,
      },
    ],
    ...(pluginsFor(flavor, settings.googleIosClientId.split('.').reverse().join('.')) as NonNullable<
      ExpoConfig['plugins']
    >),
  ],
  experiments: { reactCompiler: true, typedRoutes: true },
  extra: {
    pumoBrand: brand,
    pumoFlavor: flavor,
    tenantId: settings.tenantId,
    webUrl: settings.webUrl,
    mapsUrl: settings.mapsUrl,
    asksForGallery: 'NSPhotoLibraryUsageDescription' in permissions.iosInfoPlist,
    asksForLocation: 'NSLocationWhenInUseUsageDescription' in permissions.iosInfoPlist,
    readsCards: 'NFCReaderUsageDescription' in permissions.iosInfoPlist,
    googleOAuth: { webClientId: settings.googleWebClientId, iosClientId: settings.googleIosClientId },
    eas: { projectId: settings.pushProjectId },
    store: { appLink: settings.storeAppLink, webLink: settings.storeWebLink },
  },
};

export default config;
