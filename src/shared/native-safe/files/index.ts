/*
 * Keeps the app's files on the phone's own file system, with names resolved against the cache or
 * the documents directory. Copies and downloads pass through a draft in the cache, which takes the
 * final name only when it is filled. Deleting and looking up check first whether the file is
 * there, so an absent one gives null, an empty list or nothing to do.
 */
import { Directory, File, Paths } from 'expo-file-system';

import { download } from './download';
import type { Files, Folder } from './types';

export type { Download, Folder } from './types';

/**
 * Tells apart drafts begun within the same millisecond, which would otherwise share a name.
 */
let drafts = 0;

const root = (folder: Folder) => (folder === 'cache' ? Paths.cache : Paths.document);

/** A file is filled under another name and then moved, so that a full disk leaves no half of it and spares a former one. */
function draftOf(folder: Folder, name: string) {
  const file = new File(root(folder), name);
  // The name may hold folders, as in "papeles/7.pdf", and the move needs them to be there.
  file.parentDirectory.create({ intermediates: true, idempotent: true });
  // Drafts lie in the cache even for "documents": one that is never finished is found there by
  // removeLeftovers, by its ending.
  const draft = new File(Paths.cache, `${Date.now()}-${drafts++}.draft`);
  function finish() {
    draft.moveSync(file, { overwrite: true });
    return file.uri;
  }
  return { draft, finish };
}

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
  async copy(uri, folder, name) {
    const { draft, finish } = draftOf(folder, name);
    // Must be complete before finish, which replaces the former file.
    await new File(uri).copy(draft);
    return finish();
  },
  download: (url, folder, name, options = {}) =>
    download(url, options, (bytes) => {
      const { draft, finish } = draftOf(folder, name);
      draft.write(bytes);
      // Android writes what fits on the disk, and does not say that it was not all.
      if (draft.size !== bytes.length) throw new Error('The file was written in part');
      // Reached only with every byte on the disk. The error above ends as "failed" in download,
      // and the former file stays untouched.
      return finish();
    }),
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
