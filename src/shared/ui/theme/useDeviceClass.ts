import { useWindowDimensions } from 'react-native';

import { resolveDeviceClass, resolveMasterDetailMode } from './breakpoints';

export function useDeviceClass() {
  const { width, height } = useWindowDimensions();
  return { deviceClass: resolveDeviceClass(width, height), width, height, isLandscape: width > height };
}

export function useMasterDetailMode() {
  return resolveMasterDetailMode(useWindowDimensions().width);
}
