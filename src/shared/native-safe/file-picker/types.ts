export interface PickedFile {
  /** A copy that belongs to the caller. */
  uri: string;
  name?: string;
  /** Media type, when the phone knows it. */
  type?: string;
  /** In bytes, when the phone knows it. */
  size?: number;
}

export interface PickedImage extends PickedFile {
  width: number;
  height: number;
}

/** "denied": the person lets the app see no pictures. "unavailable": this build or device has no such picker. */
export type Picked<File> =
  | { status: 'done'; files: File[] }
  | { status: 'cancelled' }
  | { status: 'denied' }
  | { status: 'unavailable' }
  | { status: 'failed'; message: string };

interface PickImagesOptions {
  /** One, when left out. Some phones let more be chosen all the same. */
  max?: number;
  /** Of JPEG, from 0 to 1. */
  quality?: number;
  /** Offers the phone's folders (downloads, messages, cloud drives) in place of its gallery, where they differ. */
  fromFolders?: boolean;
  /** False opens the picker without asking for the gallery, which it does not need to hand over what is chosen. */
  askPermission?: boolean;
}

export interface FilePicker {
  /** Pictures in the order in which they were chosen. */
  pickImages(options?: PickImagesOptions): Promise<Picked<PickedImage>>;
  /** One picture taken with the phone's own camera app; "denied" when the app may not use the camera. */
  takePhoto(options: Pick<PickImagesOptions, 'quality'>): Promise<Picked<PickedImage>>;
  /** Files of the media types given: any number, or only one when `multiple` is false. */
  pickDocuments(types: string[], options?: { multiple?: boolean }): Promise<Picked<PickedFile>>;
  /** Whether this build and device can pick documents at all. */
  documentsPresent(): boolean;
}
