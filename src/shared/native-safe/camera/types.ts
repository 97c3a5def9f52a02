import type { Ref } from 'react';

export interface Photo {
  /** A temporary file, which belongs to whoever asked for the photo. */
  uri: string;
  width: number;
  height: number;
  /** Only when asked for; without a "data:" prefix. */
  base64?: string;
}

export interface PhotoOptions {
  /** Of JPEG, from 0 to 1. */
  quality: number;
  base64?: boolean;
  /** For photos that nobody presses a button for: no sound, and no time spent on making them beautiful. */
  quiet?: boolean;
}

export interface Camera {
  /** Null when the camera gave no picture; rejects, without words for the user, when it failed. */
  takePhoto(options: PhotoOptions): Promise<Photo | null>;
}

/** Fills the box it is put into. */
export interface CameraPreviewProps {
  /** May be empty until `onReady`. */
  ref?: Ref<Camera | null>;
  /** "front" looks at whoever holds the device: the preview is a mirror, the photos are not. */
  lens?: 'back' | 'front';
  onReady?: () => void;
  /** The preview could not start. */
  onFailure?: () => void;
  /** For photos that are sent one after another: an Android phone takes its largest otherwise. */
  smallPhotos?: boolean;
  /** Asks for QR codes; each is told again and again while it is seen. */
  onQr?: (text: string) => void;
}

/** Tells the person what only they can do. */
export type Explain = (title: string, text: string) => Promise<unknown>;

export interface CameraPermission {
  /** Null until the phone has told. */
  granted: boolean | null;
  /** False once the phone answers "no" by itself, without asking the person. */
  canAsk: boolean;
  /** Asks the person if the phone still does, and gives whether the camera may be used. */
  ask(): Promise<boolean>;
  /** For a button: opens the app's settings once the phone no longer asks. A change there is noticed on return. */
  askOrOpenSettings(explain: Explain): Promise<void>;
}
