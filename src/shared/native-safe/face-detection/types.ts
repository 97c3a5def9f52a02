/** In pixels of the picture. It may reach past the picture's edges. */
export interface FaceFrame {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** "unavailable": this device cannot find faces in pictures. */
type Detection =
  { status: 'done'; frames: FaceFrame[] } | { status: 'unavailable' } | { status: 'failed'; message: string };

/** Finds the faces in a picture on the device. It must be upright: an iPhone's detector ignores a rotation tag. */
export type DetectFaces = (uri: string) => Promise<Detection>;
