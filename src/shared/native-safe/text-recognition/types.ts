/** "unavailable": this device cannot read text in pictures. */
export type Recognition =
  { status: 'done'; text: string } | { status: 'unavailable' } | { status: 'failed'; message: string };

/** Reads the whole text of a picture on the device, line by line. */
export type RecognizeText = (uri: string) => Promise<Recognition>;
