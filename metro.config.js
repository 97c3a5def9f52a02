const fs = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const { keepStartLean } = require('./scripts/webChunks');

keepStartLean();

const config = getDefaultConfig(__dirname);

config.resolver.assetExts.push('tflite');

// The configuration of an edition is compiled into its script: another edition needs another cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('KOVRI_'));
config.cacheVersion = JSON.stringify(settings.sort());

// Modules are evaluated when a screen first uses them: a cheap phone starts faster.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The gallery of shared pieces is for development and the journeys: no edition for a phone contains it.
if (process.env.NODE_ENV === 'production' && !process.env.KOVRI_JOURNEYS) {
  config.resolver.blockList = [config.resolver.blockList ?? [], /src\/app\/galeria(-\w+)?\.tsx$/].flat();
}

// The build that the browser journeys run on takes a steerable stand-in of a device service where there is one.
if (process.env.KOVRI_JOURNEYS) {
  config.resolver.resolveRequest = (context, name, platform) => {
    const found = context.resolveRequest(context, name, platform);
    if (found.type !== 'sourceFile' || !found.filePath.includes(`${path.sep}native-safe${path.sep}`))
      return found;
    const standIn = found.filePath.replace(/(\.web)?\.(tsx?)$/, '.e2e.$2');
    return fs.existsSync(standIn) ? { ...found, filePath: standIn } : found;
  };
}

module.exports = config;
