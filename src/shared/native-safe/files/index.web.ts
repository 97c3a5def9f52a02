/*
 * Gives the browser the same files as the phone, out of object URLs in memory and a Cache Storage
 * for documents. Everything goes by a key such as "documents/papeles/7.pdf". Writing stores a
 * document first and then hands out an address; finding takes the known address, or makes one from
 * the stored copy after the page was loaded anew. Replacing or removing a file revokes its
 * address.
 */
import { download } from './download';
import type { Files, Folder } from './types';

export type { Download, Folder } from './types';

/** What "documents" holds outlives the page; "cache" lives as long as the page does. */
const store = () => caches.open('kovri-files');
/**
 * The slashes are encoded too, so a key stays one piece of the path: "documents/a.pdf" becomes
 * "/documents%2Fa.pdf". keyAt undoes exactly this.
 */
const urlOf = (key: string) => `/${encodeURIComponent(key)}`;
const keyAt = (url: string) => decodeURIComponent(new URL(url).pathname.slice(1));

/** Addresses handed out, by folder and name. An address holds its file in memory until it is given back. */
const addresses = new Map<string, string>();

const keyOf = (folder: Folder, name: string) => `${folder}/${name}`;

function address(key: string, blob: Blob) {
  const former = addresses.get(key);
  // Without this the replaced file would stay in memory. Whoever still holds the old address can
  // no longer read it.
  if (former) URL.revokeObjectURL(former);
  const uri = URL.createObjectURL(blob);
  addresses.set(key, uri);
  return uri;
}

async function write(folder: Folder, name: string, blob: Blob) {
  const key = keyOf(folder, name);
  if (folder === 'documents') await (await store()).put(urlOf(key), new Response(blob));
  return address(key, blob);
}

async function keysUnder(folder: Folder, inside: string) {
  // The closing slash keeps "papeles2" out when "papeles" is asked for; an empty `inside` gives
  // just "documents/".
  const start = keyOf(folder, inside && `${inside}/`);
  const stored = folder === 'documents' ? await (await store()).keys() : [];
  const keys = [...addresses.keys(), ...stored.map(({ url }) => keyAt(url))];
  // A document with an address is both in the map and in the store, and must count once.
  return [...new Set(keys)]
    .filter((key) => key.startsWith(start))
    .map((key) => [key, key.slice(start.length)]);
}

async function forget(key: string) {
  const uri = addresses.get(key);
  if (uri) URL.revokeObjectURL(uri);
  addresses.delete(key);
  if (key.startsWith('documents/')) await (await store()).delete(urlOf(key));
}

const read = async (uri: string) => (await fetch(uri)).blob();

export const files: Files = {
  async find(folder, name) {
    const key = keyOf(folder, name);
    const known = addresses.get(key);
    // Cached files exist only in the map, so for them there is nothing further to search.
    if (known || folder === 'cache') return known ?? null;
    const stored = await (await store()).match(urlOf(key));
    return stored ? address(key, await stored.blob()) : null;
  },
  async list(folder, inside = '') {
    const keys = await keysUnder(folder, inside);
    // A rest with a slash in it lies in a deeper folder.
    return keys.map(([, name]) => name!).filter((name) => !name.includes('/'));
  },
  writeBase64: async (folder, name, base64) =>
    write(folder, name, await read(`data:application/octet-stream;base64,${base64}`)),
  // The source is read whole before write revokes a former address, so a file can even be copied
  // onto itself.
  copy: async (uri, folder, name) => write(folder, name, await read(uri)),
  download: (url, folder, name, options = {}) =>
    download(url, options, (bytes, type) => write(folder, name, new Blob([bytes], { type }))),
  async readBase64(uri) {
    const blob = await read(uri);
    const dataUrl = await new Promise<string>((resolve, reject) => {
      const reader = new FileReader();
      reader.onload = () => resolve(reader.result as string);
      reader.onerror = () => reject(reader.error ?? new Error('unreadable'));
      reader.readAsDataURL(blob);
    });
    // A data URL carries its media type before the comma, and the base64 after it.
    return dataUrl.slice(dataUrl.indexOf(',') + 1);
  },
  async size(uri) {
    try {
      return (await read(uri)).size;
    } catch {
      // A revoked address cannot be fetched, which counts as a missing file.
      return null;
    }
  },
  async remove(uri) {
    // Own files are known by their address alone here; other blob addresses, such as a picker's,
    // are merely revoked.
    const key = [...addresses].find(([, known]) => known === uri)?.[0];
    if (key) await forget(key);
    else if (uri.startsWith('blob:')) URL.revokeObjectURL(uri);
  },
  async removeFolder(folder, name) {
    await Promise.all((await keysUnder(folder, name)).map(([key]) => forget(key!)));
  },
};
