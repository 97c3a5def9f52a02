/*
 * Rewrites the app's Gradle file in two places: it adds a release signing config filled from
 * environment variables, and makes the release build choose between that and the debug one. Gradle
 * reads the variables when it builds, so no password is written into the file.
 */
import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

const CONFIGS = 'signingConfigs {';
const RELEASE = `signingConfigs {
        release {
            if (System.getenv('RELEASE_KEYSTORE')) {
                storeFile file(System.getenv('RELEASE_KEYSTORE'))
                storePassword System.getenv('RELEASE_KEYSTORE_PASSWORD')
                keyAlias System.getenv('RELEASE_KEY_ALIAS')
                keyPassword System.getenv('RELEASE_KEY_PASSWORD')
            }
        }`;
/**
 * `[^}]*?` cannot cross a closing brace, so the match stays inside one release block; the group
 * keeps all that stands before the replaced value.
 */
const SIGNED_AS_DEBUG = /(\n {8}release \{[^}]*?signingConfig )signingConfigs\.debug/;

/** Signs release builds with the keystore that the machine's environment names; without one, as the template does. */
function signReleases(gradle: string) {
  if (gradle.includes(RELEASE)) return gradle;
  if (!gradle.includes(CONFIGS) || !SIGNED_AS_DEBUG.test(gradle))
    throw new Error('withReleaseSigning: the build file of the Android template has changed.');
  return gradle
    .replace(
      SIGNED_AS_DEBUG,
      "$1System.getenv('RELEASE_KEYSTORE') ? signingConfigs.release : signingConfigs.debug",
    )
    .replace(CONFIGS, RELEASE);
}

const withReleaseSigning: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (gradle) => {
    gradle.modResults.contents = signReleases(gradle.modResults.contents);
    return gradle;
  });

export default withReleaseSigning;
