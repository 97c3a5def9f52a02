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
  /** One side is enough: the image keeps its proportions. */
  size?: { width: number } | { height: number };
  base64?: boolean;
}

/** Writes an image anew as JPEG, beside the original. Fails when the file is no image. */
export type EncodeJpeg = (uri: string, options: EncodeOptions) => Promise<EncodedImage>;
