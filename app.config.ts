import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Pumo App',
  slug: 'kovri-mobile',
  scheme: 'pumoapp',
  version: '1.4.21',
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  web: { bundler: 'metro', output: 'single' },
  plugins: [['expo-router', { asyncRoutes: { web: true, default: 'development' } }]],
  experiments: { reactCompiler: true, typedRoutes: true },
  extra: { pumoBrand: 'pumo', pumoFlavor: 'umbrella', tenantId: 1, webUrl: 'http://localhost:4010' },
};

export default config;
