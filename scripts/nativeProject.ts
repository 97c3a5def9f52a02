/*
 * Reads the native projects that lie generated in a folder and reduces each to plain facts that
 * can be compared with tables. Android's come from the manifest, the string resources and the
 * Gradle file, the iPhone's from Info.plist, the entitlements and the Xcode project. Both results
 * share name, id, version and schemes, and add a flat list, `holds`, in which a feature's needs
 * can be looked up by name. The projects must exist beforehand, and nothing is written to them.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

import plist from '@expo/plist';
import { AndroidConfig } from 'expo/config-plugins';

/** Granted without a question, and harmless in every edition. */
const HARMLESS = ['INTERNET', 'ACCESS_NETWORK_STATE', 'ACCESS_WIFI_STATE', 'POST_NOTIFICATIONS'].concat([
  'RECEIVE_BOOT_COMPLETED',
  'VIBRATE',
  'WAKE_LOCK',
]);
/**
 * Compares full names: `android.permission.VIBRATE` is harmless, while a bare `VIBRATE` or another
 * package's permission is not.
 */
export const isHarmless = (permission: string) =>
  HARMLESS.some((one) => permission === `android.permission.${one}`);

/** The app's own Java classes that MainApplication installs. */
function installedClasses(java: string) {
  const sources = readdirSync(java, { recursive: true, encoding: 'utf8' });
  const application = sources.find((file) => file.endsWith('MainApplication.kt'))!;
  const start = readFileSync(path.join(java, application), 'utf8');
  // Being in the folder is not enough: `WritesOnce.java` counts only if MainApplication contains
  // `.WritesOnce.install()`.
  return sources
    .filter((file) => file.endsWith('.java'))
    .map((file) => path.parse(file).name)
    .filter((name) => start.includes(`.${name}.install()`));
}

/** What a generated Android project says about itself. */
export async function androidFacts(folder: string) {
  const main = path.join(folder, 'android/app/src/main');
  const read = (file: string) => readFileSync(path.join(folder, 'android/app', file), 'utf8');
  const manifest = await AndroidConfig.Manifest.readAndroidManifestAsync(
    path.join(main, 'AndroidManifest.xml'),
  );
  const permissions = manifest.manifest['uses-permission'] ?? [];
  // An entry marked `remove` tells Android's manifest merger to drop that permission, so it is the
  // opposite of a request.
  const kept = permissions
    .filter(({ $ }) => ($ as Record<string, string>)['tools:node'] !== 'remove')
    .map(({ $ }) => $['android:name']);
  const queries = (manifest.manifest.queries ?? []).flatMap(({ intent = [] }) => intent);
  const links = AndroidConfig.Manifest.getMainActivityOrThrow(manifest)['intent-filter'] ?? [];
  // A pattern that finds nothing leaves `undefined`, which shows up as a difference instead of an
  // exception. Harmless permissions are missing from `permissions` but stay in `holds`, where a
  // feature may need them: `android.permission.CAMERA` is held as `CAMERA`, and a scheme the app
  // may ask about as `query geo`.
  return {
    name: /name="app_name">([^<]*)</.exec(read('src/main/res/values/strings.xml'))?.[1],
    id: /applicationId ['"]([^'"]+)/.exec(read('build.gradle'))?.[1],
    version: /versionName "([^"]+)/.exec(read('build.gradle'))?.[1],
    schemes: links.flatMap(({ data = [] }) => data.map(({ $ }) => $['android:scheme'])).sort(),
    permissions: kept.filter((permission) => !isHarmless(permission)).sort(),
    holds: [
      ...kept.map((permission) => permission.replace('android.permission.', '')),
      ...queries.flatMap(({ data = [] }) => data.map(({ $ }) => `query ${$['android:scheme']}`)),
      ...installedClasses(path.join(main, 'java')),
      ...(existsSync(path.join(main, 'res/raw')) ? readdirSync(path.join(main, 'res/raw')) : []),
    ],
  };
}

interface InfoPlist {
  CFBundleDisplayName: string;
  CFBundleShortVersionString: string;
  CFBundleURLTypes: { CFBundleURLSchemes: string[] }[];
  UIBackgroundModes?: string[];
  LSApplicationQueriesSchemes?: string[];
  [key: string]: unknown;
}

/** What a generated iPhone project says about itself. */
export function iosFacts(folder: string) {
  const ios = path.join(folder, 'ios');
  // The project's name is also that of the folder with Info.plist and of the entitlements file, so
  // everything below hangs on it.
  const project = readdirSync(ios).find((name) => name.endsWith('.xcodeproj'))!;
  const read = (file: string) => readFileSync(path.join(ios, file), 'utf8');
  const { name } = path.parse(project);
  const info = plist.parse(read(path.join(name, 'Info.plist'))) as InfoPlist;
  const entitlements = plist.parse(read(path.join(name, `${name}.entitlements`))) as object;
  // The quotation mark is optional in the project file, and the first match stands for all build
  // configurations.
  const id = /PRODUCT_BUNDLE_IDENTIFIER = "?([\w.]+)/.exec(read(path.join(project, 'project.pbxproj')))?.[1];
  // The bundle id and Google's sign-in schemes are left out of `schemes`, so that only the app's
  // own link schemes are compared. `holds` mixes plist keys, entitlement keys, `query` schemes and
  // file names, since a need can be any of these.
  return {
    name: info.CFBundleDisplayName,
    id,
    version: info.CFBundleShortVersionString,
    schemes: info.CFBundleURLTypes.flatMap((type) => type.CFBundleURLSchemes)
      .filter((scheme) => scheme !== id && !scheme.startsWith('com.googleusercontent.'))
      .sort(),
    texts: Object.fromEntries(Object.entries(info).filter(([key]) => key.endsWith('UsageDescription'))),
    backgroundModes: info.UIBackgroundModes ?? [],
    holds: [
      ...Object.keys({ ...info, ...entitlements }),
      ...(info.LSApplicationQueriesSchemes ?? []).map((scheme) => `query ${scheme}`),
      ...readdirSync(path.join(ios, name)),
    ],
  };
}
