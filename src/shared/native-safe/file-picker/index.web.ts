/*
 * Picks files in the browser through a file input that is made anew for each call and never joins
 * the page. What the dialog gives becomes a list of files with object URLs, and an empty list
 * stands for a cancelled choice. Pictures are then also measured, while documents go out as they
 * are.
 */
import type { FilePicker, Picked, PickedFile, PickedImage } from './types';

export type { Picked, PickedFile, PickedImage } from './types';

/** Opens the browser's file dialog, or the camera of a phone that has one for it. */
function choose(types: string[], multiple: boolean, camera = false): Promise<PickedFile[]> {
  const input = Object.assign(document.createElement('input'), {
    type: 'file',
    accept: types.join(),
    multiple,
  });
  if (camera) input.setAttribute('capture', 'environment');
  return new Promise((resolve) => {
    input.oncancel = () => resolve([]);
    // An object URL keeps its file within reach until it is revoked, which files.remove does for a
    // blob address.
    input.onchange = () =>
      resolve(
        Array.from(input.files ?? [], (file) => ({
          uri: URL.createObjectURL(file),
          name: file.name,
          type: file.type || undefined,
          size: file.size,
        })),
      );
    input.click();
  });
}

/** Zero by zero when the browser cannot draw the file. */
async function measured(file: PickedFile) {
  const picture = new Image();
  picture.src = file.uri;
  // The failure is swallowed so that one unreadable picture does not reject the whole choice.
  await picture.decode().catch(() => {});
  return { ...file, width: picture.naturalWidth, height: picture.naturalHeight };
}

async function pictures(files: PickedFile[]): Promise<Picked<PickedImage>> {
  if (files.length === 0) return { status: 'cancelled' };
  // Promise.all keeps the order of the files, whichever is measured first.
  return { status: 'done', files: await Promise.all(files.map(measured)) };
}

export const filePicker: FilePicker = {
  // `max` only decides between one and several: with 3 the dialog sets no limit of three. The
  // quality is not used here.
  pickImages: async ({ max = 1 } = {}) => pictures(await choose(['image/*'], max > 1)),
  takePhoto: async () => pictures(await choose(['image/*'], false, true)),
  async pickDocuments(types, { multiple = true } = {}) {
    const files = await choose(types, multiple);
    return files.length ? { status: 'done', files } : { status: 'cancelled' };
  },
  documentsPresent: () => true,
};
