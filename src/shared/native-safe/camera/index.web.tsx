/*
 * Runs the camera in a browser. `CameraPreview` puts a media stream into a video element, and both
 * photos and QR codes are read from that video's frames. The permission is asked for by opening
 * the camera for a moment. The preview's callbacks are kept in a ref, so a parent that passes new
 * functions at each render does not restart the stream.
 */
import { useEffect, useImperativeHandle, useRef, useState } from 'react';

import { files } from '../files';
import type { Explain, CameraPermission, CameraPreviewProps } from './types';

export type { Camera, CameraPreviewProps, Photo } from './types';

/** Some browsers can find codes in a picture by themselves. The others show the preview and never see one. */
interface CodeFinder {
  detect(source: HTMLVideoElement): Promise<{ rawValue: string }[]>;
}
const { BarcodeDetector } = globalThis as { BarcodeDetector?: new (options: object) => CodeFinder };

/**
 * Browsers leave `mediaDevices` out on insecure pages, so the answer is false there even when a
 * camera is connected.
 */
export const cameraPresent = () => Boolean(navigator.mediaDevices?.getUserMedia);

const stop = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

/** Not every browser tells before it has asked. */
const stateOfCamera = async () =>
  navigator.permissions?.query({ name: 'camera' as PermissionName }).catch(() => undefined);

async function tryCamera() {
  try {
    // The stream is opened only to make the browser ask, so it is stopped at once. A missing
    // camera rejects just as a refusal does, and both give false.
    stop(await navigator.mediaDevices.getUserMedia({ video: true }));
    return true;
  } catch {
    return false;
  }
}

export function useCameraPermission(): CameraPermission {
  const [granted, setGranted] = useState<boolean | null>(null);

  useEffect(() => {
    let status: PermissionStatus | undefined;
    // Only "granted" gives true: a browser that would still ask, and one that cannot tell, both
    // count as not granted.
    const read = () => setGranted(status?.state === 'granted');
    void stateOfCamera().then((found) => {
      status = found;
      status?.addEventListener('change', read);
      read();
    });
    return () => status?.removeEventListener('change', read);
  }, []);

  async function ask() {
    const given = await tryCamera();
    setGranted(given);
    return given;
  }

  /** A page cannot open the browser's settings, so it has `explain` say what is to be done there. */
  async function askOrExplain(explain: Explain) {
    if (!(await ask()))
      await explain(
        'El navegador no deja usar la cámara',
        'Conecta una, o permite la cámara para esta página junto a la barra de direcciones.',
      );
  }
  return { granted, canAsk: true, ask, askOrOpenSettings: askOrExplain };
}

/**
 * The canvas has the size of the video, not of the box on screen, so a photo can hold more than
 * the preview, which `cover` crops. The mirror of the front lens is only a style and does not
 * reach the canvas.
 */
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
      // `videoWidth` is 0 until the video knows its size; a photo asked for before then comes out
      // as null.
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
    navigator.mediaDevices
      .getUserMedia({
        video: { facingMode: lens === 'front' ? 'user' : 'environment', width: { ideal: 1920 } },
      })
      .then(
        (opened) => {
          // The lens can change, or the preview close, before the browser answers. The cleanup
          // then had no stream to stop, so the late one is stopped here, or the camera would stay
          // on.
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

  // Reduced to yes or no so that a new `onQr` function does not restart the timer; the newest one
  // is found through `listeners`.
  const wantsQr = Boolean(onQr);
  useEffect(() => {
    if (!wantsQr || !BarcodeDetector) return;
    const finder = new BarcodeDetector({ formats: ['qr_code'] });
    const timer = setInterval(() => {
      if (!video.current?.videoWidth) return;
      // A look that fails is dropped, as another follows 300 ms later. A code that stays in view
      // is told at each successful look, up to about three times a second.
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
      style={{
        position: 'absolute',
        inset: 0,
        width: '100%',
        height: '100%',
        objectFit: 'cover',
        transform: lens === 'front' ? 'scaleX(-1)' : undefined,
      }}
    />
  );
}
