import { type ConfigPlugin, withInfoPlist } from 'expo/config-plugins';

/**
 * Gives an iPhone build exactly these usage texts. Packages write English ones of their own, for things that no
 * screen asks for. Plugins change the file in reverse order: to have the last word, this one is listed first.
 */
const withUsageTexts: ConfigPlugin<Record<string, string>> = (config, texts) =>
  withInfoPlist(config, (info) => {
    for (const key of Object.keys(info.modResults))
      if (key.endsWith('UsageDescription')) delete info.modResults[key];
    Object.assign(info.modResults, texts);
    return info;
  });

export default withUsageTexts;
