interface EncodedImage {
  /** A new temporary file. */
  uri: string;
  width: number;
  height: number;
  /** Only when asked for; without a "data:" prefix. */
  base64?: string;
}

interface EncodeOptions {
  /** Of JPEG, from 0 to 1. */
  quality: number;
  /** The part to keep, in whole pixels of the upright image. It is cut out before `size` applies. */
  crop?: { originX: number; originY: number; width: number; height: number };
  /** With one side the image keeps its proportions; with both it is stretched. */
  size?: { width: number; height?: number } | { width?: number; height: number };
  base64?: boolean;
}

/** Writes an image anew as JPEG, upright whatever its rotation tag says, beside the original. Fails when the file is no image. */
export type EncodeJpeg = (uri: string, options: EncodeOptions) => Promise<EncodedImage>;
