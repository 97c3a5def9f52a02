import { type ConfigPlugin, withAndroidManifest, withInfoPlist } from 'expo/config-plugins';

/** Lets the app ask whether the phone can open an address in a maps app; both systems hide it otherwise. */
const withMapsQueries: ConfigPlugin = (config) => {
  const android = withAndroidManifest(config, (manifest) => {
    const queries = (manifest.modResults.manifest.queries ??= []);
    const intents = queries.flatMap((query) => query.intent ?? []);
    const there = intents.some((intent) => intent.data?.some(({ $ }) => $['android:scheme'] === 'geo'));
    if (!there)
      queries.push({
        intent: [
          {
            action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
            data: [{ $: { 'android:scheme': 'geo' } }],
          },
        ],
      });
    return manifest;
  });
  return withInfoPlist(android, (info) => {
    const schemes = info.modResults.LSApplicationQueriesSchemes ?? [];
    info.modResults.LSApplicationQueriesSchemes = [...new Set([...schemes, 'maps'])];
    return info;
  });
};

export default withMapsQueries;
