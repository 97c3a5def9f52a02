import { Directory, File, Paths } from 'expo-file-system';

import type { Files, Folder } from './types';

export type { Folder } from './types';

const root = (folder: Folder) => (folder === 'cache' ? Paths.cache : Paths.document);

export const files: Files = {
  async find(folder, name) {
    const file = new File(root(folder), name);
    return file.exists ? file.uri : null;
  },
  async list(folder, inside = '') {
    const directory = new Directory(root(folder), inside);
    if (!directory.exists) return [];
    return directory
      .list()
      .filter((entry) => entry instanceof File)
      .map((file) => file.name);
  },
  async writeBase64(folder, name, base64) {
    const file = new File(root(folder), name);
    file.parentDirectory.create({ intermediates: true, idempotent: true });
    if (file.exists) file.delete();
    file.write(base64, { encoding: 'base64' });
    return file.uri;
  },
  readBase64: async (uri) => new File(uri).base64(),
  async size(uri) {
    const file = new File(uri);
    return file.exists ? file.size : null;
  },
  async remove(uri) {
    const file = new File(uri);
    if (file.exists) file.delete();
  },
  async removeFolder(folder, name) {
    const directory = new Directory(root(folder), name);
    if (directory.exists) directory.delete();
  },
};
