import { useEffect, useImperativeHandle, useSyncExternalStore } from 'react';
import { Image, StyleSheet } from 'react-native';

import { standIn } from '../standIn.e2e';
import type { CameraPermission, CameraPreviewProps } from './types';

export type { Camera, CameraPreviewProps, Photo } from './types';

/** A card on a table, as base64 text of a JPEG. */
function drawCard() {
  const canvas = Object.assign(document.createElement('canvas'), { width: 1600, height: 1200 });
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = '#57534e';
  pen.fillRect(0, 0, 1600, 1200);
  pen.fillStyle = '#dbeafe';
  pen.fillRect(300, 285, 1000, 630);
  return canvas.toDataURL('image/jpeg', 0.8).split(',')[1]!;
}

const device = standIn('camera', {
  present: true,
  permission: 'granted' as 'granted' | 'undetermined' | 'denied',
  /** What the person says when asked; after "never" the phone stops asking. */
  answer: 'granted' as 'granted' | 'denied' | 'never',
  canAsk: true,
  /** False while another app holds the lens. */
  opens: true,
  /** What the lens sees, as base64 text of a JPEG; null makes photos come out empty. */
  picture: drawCard() as string | null,
  /** The code in front of the lens. */
  qr: null as string | null,
});

/** What the app did with the camera, for the journey to look at. A deleted photo can no longer be fetched. */
const seen = { photos: [] as string[], settingsOpened: 0, lens: '' };
Object.assign(globalThis, { __KOVRI_CAMERA__: seen });

const useDevice = () => useSyncExternalStore(device.listen, () => device.state);
const change = (state: Partial<typeof device.state>) =>
  window.dispatchEvent(new CustomEvent('kovri-device', { detail: { service: 'camera', state } }));

export const cameraPresent = () => device.state.present;

export function useCameraPermission(): CameraPermission {
  const { permission, canAsk } = useDevice();
  async function ask() {
    const { answer, ...now } = device.state;
    if (now.permission === 'granted' || !now.canAsk) return now.permission === 'granted';
    change({ permission: answer === 'granted' ? 'granted' : 'denied', canAsk: answer !== 'never' });
    return answer === 'granted';
  }
  return {
    granted: permission === 'granted',
    canAsk,
    ask,
    async askOrOpenSettings() {
      if (device.state.canAsk) await ask();
      else seen.settingsOpened += 1;
    },
  };
}

export function CameraPreview({ ref, lens = 'back', onReady, onQr }: CameraPreviewProps) {
  const { opens, picture, qr } = useDevice();
  useEffect(() => {
    if (opens) onReady?.();
  }, [opens, onReady]);
  useEffect(() => {
    if (qr) onQr?.(qr);
  }, [qr, onQr]);

  useImperativeHandle(ref, () => ({
    async takePhoto({ base64 }) {
      const taken = device.state.picture;
      if (!taken) return null;
      const uri = URL.createObjectURL(await (await fetch(`data:image/jpeg;base64,${taken}`)).blob());
      seen.photos.push(uri);
      seen.lens = lens;
      return { uri, width: 1600, height: 1200, ...(base64 && { base64: taken }) };
    },
  }));
  return <Image source={{ uri: `data:image/jpeg;base64,${picture}` }} style={StyleSheet.absoluteFill} />;
}
