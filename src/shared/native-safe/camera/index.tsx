/*
 * Wraps the phone's camera: a hook follows the permission, and `CameraPreview` shows the lens and
 * hands out a `Camera` through its ref. That handle stays null until the view has reported ready.
 * Photos then go through `take`, which gives null for a missing picture and rejects with a plain
 * error when the camera fails.
 */
import { requireOptionalNativeModule } from 'expo';
import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { AppState, Linking, Platform, StyleSheet } from 'react-native';

import { failed } from '../failed';
import type { Camera, CameraPermission, CameraPreviewProps, PhotoOptions } from './types';

export type { Camera, CameraPreviewProps, Photo } from './types';

/** Whether this build and device have a camera service at all. */
export const cameraPresent = () => requireOptionalNativeModule('ExpoCamera') !== null;

export function useCameraPermission(): CameraPermission {
  const [permission, request, read] = useCameraPermissions();
  const granted = permission?.granted ?? null;

  useEffect(() => {
    // Until the permission is granted it is read again each time the app becomes active, because
    // the person may have changed it in the settings meanwhile. Once it is granted, no listener is
    // kept.
    if (granted) return;
    const back = AppState.addEventListener('change', (state) => {
      if (state === 'active') read().catch(() => {});
    });
    return () => back.remove();
  }, [granted, read]);

  // Before the first reading this counts as true, so a button pressed early asks the person
  // instead of sending them to the settings.
  const canAsk = permission?.canAskAgain ?? true;
  return {
    granted,
    canAsk,
    ask: async () => (await request()).granted,
    askOrOpenSettings: async () => void (await (canAsk ? request() : Linking.openSettings())),
  };
}

async function take(view: CameraView | null, { quality, base64, quiet }: PhotoOptions) {
  try {
    const photo = await view?.takePictureAsync({
      quality,
      base64,
      skipProcessing: quiet,
      shutterSound: !quiet,
    });
    // A view that is already gone gives undefined here, and a photo without a file is of no use:
    // both become null.
    return photo?.uri ? photo : null;
  } catch (error) {
    throw new Error(failed(error).message);
  }
}

/** Or the next smaller size that the phone has. */
const FIVE_MEGAPIXELS = Platform.OS === 'android' ? '2592x1944' : undefined;

export function CameraPreview({
  ref,
  lens = 'back',
  onReady,
  onFailure,
  smallPhotos,
  onQr,
}: CameraPreviewProps) {
  const view = useRef<CameraView>(null);
  const [open, setOpen] = useState(false);
  // An Android camera that is asked for a photo before it has opened never answers.
  useImperativeHandle<Camera | null, Camera | null>(
    ref,
    () => (open ? { takePhoto: (options) => take(view.current, options) } : null),
    [open],
  );
  return (
    <CameraView
      ref={view}
      style={StyleSheet.absoluteFill}
      facing={lens}
      animateShutter={false}
      pictureSize={smallPhotos ? FIVE_MEGAPIXELS : undefined}
      barcodeScannerSettings={onQr && { barcodeTypes: ['qr'] }}
      onBarcodeScanned={onQr && (({ data }) => onQr(data))}
      onCameraReady={() => {
        setOpen(true);
        onReady?.();
      }}
      onMountError={onFailure}
    />
  );
}
