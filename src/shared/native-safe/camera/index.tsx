import { requireOptionalNativeModule } from 'expo';
import { CameraView, useCameraPermissions } from 'expo-camera';

import { useEffect, useImperativeHandle, useRef } from 'react';
import { AppState, Linking, StyleSheet } from 'react-native';

import type { CameraPermission, CameraPreviewProps } from './types';

export type { Camera, CameraPermission, CameraPreviewProps, Photo, PhotoOptions } from './types';

/** Whether this build and device have a camera service at all. */
export const cameraPresent = () => requireOptionalNativeModule('ExpoCamera') !== null;

export function useCameraPermission(): CameraPermission {
  const [permission, request, read] = useCameraPermissions();
  const granted = permission?.granted ?? null;

  useEffect(() => {
    if (granted) return;
    const back = AppState.addEventListener('change', (state) => {
      if (state === 'active') read().catch(() => {});
    });
    return () => back.remove();
  }, [granted, read]);

  const canAsk = permission?.canAskAgain ?? true;
  return {
    granted,
    canAsk,
    ask: async () => (await request()).granted,
    askOrOpenSettings: async () => void (await (canAsk ? request() : Linking.openSettings())),
  };
}

export function CameraPreview({ ref, lens = 'back', onReady, onFailure, onQr }: CameraPreviewProps) {
  const view = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    async takePhoto({ quality, base64, quiet }) {
      const photo = await view.current?.takePictureAsync({
        quality,
        base64,
        skipProcessing: quiet,
        shutterSound: !quiet,
      });
      return photo?.uri ? photo : null;
    },
  }));
  return (
    <CameraView
      ref={view}
      style={StyleSheet.absoluteFill}
      facing={lens}
      animateShutter={false}
      barcodeScannerSettings={onQr && { barcodeTypes: ['qr'] }}
      onBarcodeScanned={onQr && (({ data }) => onQr(data))}
      onCameraReady={onReady}
      onMountError={onFailure}
    />
  );
}
