import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const FEATURES = ['android.hardware.camera', 'android.hardware.camera.autofocus'];

/**
 * Whoever may use the camera is taken to need one at the back that focuses by itself: the store would hide the app
 * from simple tablets, where everything else works.
 */
const withOptionalCamera: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    const others = (manifest.modResults.manifest['uses-feature'] ?? []).filter(
      ({ $ }) => !FEATURES.includes($['android:name'] ?? ''),
    );
    manifest.modResults.manifest['uses-feature'] = [
      ...others,
      ...FEATURES.map((name) => ({ $: { 'android:name': name, 'android:required': 'false' as const } })),
    ];
    return manifest;
  });

export default withOptionalCamera;
