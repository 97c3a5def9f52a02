import { type ConfigPlugin, withInfoPlist } from 'expo/config-plugins';

/**
 * expo-task-manager declares the "fetch" background mode in every iPhone build. The one task of the app, the route of
 * a class, runs under "location", and the store refuses apps for modes that they do not use.
 */
const withoutBackgroundFetch: ConfigPlugin = (config) =>
  withInfoPlist(config, (info) => {
    const modes = (info.modResults.UIBackgroundModes ?? []).filter((mode) => mode !== 'fetch');
    if (modes.length > 0) info.modResults.UIBackgroundModes = modes;
    else delete info.modResults.UIBackgroundModes;
    return info;
  });

export default withoutBackgroundFetch;
