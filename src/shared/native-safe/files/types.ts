/** The phone may empty "cache" at any time. What must last goes into "documents". */
export type Folder = 'cache' | 'documents';

/**
 * The app's own folders, and whatever file a camera or a picker gave it. A name may hold folders ("papeles/7.pdf").
 * Keep names, never addresses: an update of the app moves its folders.
 */
export interface Files {
  /** The address of an own file, null when there is none. */
  find(folder: Folder, name: string): Promise<string | null>;
  /** The names of the files right inside a folder; none when the folder does not exist. */
  list(folder: Folder, inside?: string): Promise<string[]>;
  /** Writes an own file, over a former one, and gives its address. */
  writeBase64(folder: Folder, name: string, base64: string): Promise<string>;
  readBase64(uri: string): Promise<string>;
  /** In bytes; null when the file is not there. */
  size(uri: string): Promise<number | null>;
  /** A file or folder that is not there counts as deleted. */
  remove(uri: string): Promise<void>;
  removeFolder(folder: Folder, name: string): Promise<void>;
}
