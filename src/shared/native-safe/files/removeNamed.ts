import { files, type Folder } from '.';

/** Deletes the files right inside a folder whose names match. */
export async function removeNamed(folder: Folder, pattern: RegExp) {
  const names = (await files.list(folder)).filter((name) => pattern.test(name));
  const found = await Promise.all(names.map((name) => files.find(folder, name)));
  await Promise.all(found.map((uri) => uri && files.remove(uri)));
}
