import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/** Android release builds refuse plain http. A build for a platform on a developer's own machine needs it. */
const withPlainHttp: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    for (const { $ } of manifest.modResults.manifest.application ?? [])
      $['android:usesCleartextTraffic'] = 'true';
    return manifest;
  });

export default withPlainHttp;
