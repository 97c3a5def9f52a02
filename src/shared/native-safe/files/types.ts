/** The phone may empty "cache" at any time. What must last goes into "documents". */
export type Folder = 'cache' | 'documents';

export interface DownloadOptions {
  /** These and no others are sent. */
  headers?: Record<string, string>;
  /** Once it has fired, nothing is written. */
  signal?: AbortSignal;
}

/** The answer's `headers` stand by their names in lower case. */
export type Download =
  | { status: 'done'; uri: string; headers: Record<string, string> }
  /** Any answer but 200, with its body as `text`. */
  | { status: 'refused'; httpStatus: number; headers: Record<string, string>; text: string }
  /** No line, a broken one, or one that was silent for thirty seconds. */
  | { status: 'no-answer' }
  | { status: 'cancelled' }
  /** The file could not be written. */
  | { status: 'failed'; message: string };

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
  /** Copies a camera's or a picker's file to an own one, over a former one, and gives the copy's address. */
  copy(uri: string, folder: Folder, name: string): Promise<string>;
  /** Never rejects. Only a complete answer of status 200 is written: until then a former file stays as it is. */
  download(url: string, folder: Folder, name: string, options?: DownloadOptions): Promise<Download>;
  readBase64(uri: string): Promise<string>;
  /** In bytes; null when the file is not there. */
  size(uri: string): Promise<number | null>;
  /** A file or folder that is not there counts as deleted. */
  remove(uri: string): Promise<void>;
  removeFolder(folder: Folder, name: string): Promise<void>;
}
