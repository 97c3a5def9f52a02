import { useEffect, useImperativeHandle, useRef, useState } from 'react';

import { files } from '../files';
import type { CameraPermission, CameraPreviewProps } from './types';

export type { Camera, CameraPermission, CameraPreviewProps, Photo, PhotoOptions } from './types';

/** Some browsers can find codes in a picture by themselves. The others show the preview and never see one. */
interface CodeFinder {
  detect(source: HTMLVideoElement): Promise<{ rawValue: string }[]>;
}
const { BarcodeDetector } = globalThis as { BarcodeDetector?: new (options: object) => CodeFinder };

export const cameraPresent = () => Boolean(navigator.mediaDevices?.getUserMedia);

const stop = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

export function useCameraPermission(): CameraPermission {
  const [granted, setGranted] = useState<boolean | null>(null);

  useEffect(() => {
    let status: PermissionStatus | undefined;
    const read = () => setGranted(status?.state === 'granted');
    navigator.permissions
      .query({ name: 'camera' as PermissionName })
      .then(
        (found) => {
          status = found;
          status.addEventListener('change', read);
        },
        () => {},
      )
      .finally(read);
    return () => status?.removeEventListener('change', read);
  }, []);

  async function ask() {
    const given = await navigator.mediaDevices.getUserMedia({ video: true }).then(
      (stream) => {
        stop(stream);
        return true;
      },
      () => false,
    );
    setGranted(given);
    return given;
  }
  return { granted, canAsk: true, ask, askOrOpenSettings: async () => void (await ask()) };
}

async function draw(video: HTMLVideoElement, quality: number) {
  const canvas = document.createElement('canvas');
  canvas.width = video.videoWidth;
  canvas.height = video.videoHeight;
  canvas.getContext('2d')!.drawImage(video, 0, 0);
  return new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
}

export function CameraPreview({ ref, lens = 'back', onReady, onFailure, onQr }: CameraPreviewProps) {
  const video = useRef<HTMLVideoElement>(null);
  const listeners = useRef({ onReady, onFailure, onQr });
  useEffect(() => {
    listeners.current = { onReady, onFailure, onQr };
  });

  useImperativeHandle(ref, () => ({
    async takePhoto({ quality, base64 }) {
      const source = video.current;
      const blob = source?.videoWidth ? await draw(source, quality) : null;
      if (!source || !blob) return null;
      const uri = URL.createObjectURL(blob);
      return {
        uri,
        width: source.videoWidth,
        height: source.videoHeight,
        ...(base64 && { base64: await files.readBase64(uri) }),
      };
    },
  }));

  useEffect(() => {
    const source = video.current!;
    let stream: MediaStream | undefined;
    let gone = false;
    const facingMode = lens === 'back' ? 'environment' : 'user';
    navigator.mediaDevices.getUserMedia({ video: { facingMode, width: { ideal: 1920 } } }).then(
      (opened) => {
        if (gone) return stop(opened);
        stream = opened;
        source.srcObject = opened;
        listeners.current.onReady?.();
      },
      () => gone || listeners.current.onFailure?.(),
    );
    return () => {
      gone = true;
      if (stream) stop(stream);
    };
  }, [lens]);

  const wantsQr = Boolean(onQr);
  useEffect(() => {
    if (!wantsQr || !BarcodeDetector) return;
    const finder = new BarcodeDetector({ formats: ['qr_code'] });
    const timer = setInterval(() => {
      if (!video.current?.videoWidth) return;
      finder.detect(video.current).then(
        (codes) => codes.forEach(({ rawValue }) => listeners.current.onQr?.(rawValue)),
        () => {},
      );
    }, 300);
    return () => clearInterval(timer);
  }, [wantsQr]);

  return (
    <video
      ref={video}
      autoPlay
      playsInline
      muted
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
}
