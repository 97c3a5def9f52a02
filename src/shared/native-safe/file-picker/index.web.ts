import type { FilePicker, PickedFile } from './types';

export type { FilePicker, Picked, PickedFile, PickedImage, PickImagesOptions } from './types';

/** Opens the browser's file dialog. */
function choose(types: string[], multiple: boolean): Promise<PickedFile[]> {
  const input = Object.assign(document.createElement('input'), {
    type: 'file',
    accept: types.join(),
    multiple,
  });
  return new Promise((resolve) => {
    input.oncancel = () => resolve([]);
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
  await picture.decode().catch(() => {});
  return { ...file, width: picture.naturalWidth, height: picture.naturalHeight };
}

export const filePicker: FilePicker = {
  async pickImages({ max = 1 } = {}) {
    const files = await choose(['image/*'], max > 1);
    return files.length
      ? { status: 'done', files: await Promise.all(files.map(measured)) }
      : { status: 'cancelled' };
  },
  async pickDocuments(types) {
    const files = await choose(types, true);
    return files.length ? { status: 'done', files } : { status: 'cancelled' };
  },
  documentsPresent: () => true,
};
