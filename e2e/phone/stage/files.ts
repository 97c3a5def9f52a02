import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

interface Options {
  overwrite?: boolean;
  intermediates?: boolean;
  idempotent?: boolean;
  encoding?: BufferEncoding;
}

const at = (uri: string) => fileURLToPath(uri.replace(/\/+$/, ''));
const stat = (uri: string) => fs.statSync(at(uri), { throwIfNoEntry: false });

/** The phone's file system module, which keeps its files in `base`. `world`: the globals of the phone's script. */
export function fileSystem(world: Record<string, any>, base: string) {
  function folder(name: string) {
    fs.mkdirSync(path.join(base, name), { recursive: true });
    return `${pathToFileURL(path.join(base, name)).href}/`;
  }
  function fail(why: string) {
    throw new world.Error(why);
  }

  class Entry extends world.expo.SharedObject {
    constructor(public uri: string) {
      super();
      if (!uri.startsWith('file://')) fail(`No file address: ${uri}`);
    }
    validatePath() {}
    get size() {
      return stat(this.uri)?.size ?? 0;
    }
    info() {
      return { exists: stat(this.uri) !== undefined, size: this.size, uri: this.uri };
    }
    delete() {
      if (!stat(this.uri)) fail(`There is nothing to delete at ${this.uri}`);
      fs.rmSync(at(this.uri), { recursive: true });
    }
    moveSync(to: Entry, { overwrite }: Options = {}) {
      if (stat(to.uri) && !overwrite) fail(`There is something at ${to.uri}`);
      fs.renameSync(at(this.uri), at(to.uri));
      this.uri = to.uri;
    }
    copySync(to: Entry, { overwrite }: Options = {}) {
      if (stat(to.uri) && !overwrite) fail(`There is something at ${to.uri}`);
      fs.copyFileSync(at(this.uri), at(to.uri));
    }
    async move(to: Entry, options?: Options) {
      this.moveSync(to, options);
    }
    async copy(to: Entry, options?: Options) {
      this.copySync(to, options);
    }
  }

  class FileSystemFile extends Entry {
    get exists() {
      return stat(this.uri)?.isFile() ?? false;
    }
    create({ intermediates }: Options = {}) {
      if (intermediates) fs.mkdirSync(path.dirname(at(this.uri)), { recursive: true });
      fs.writeFileSync(at(this.uri), '');
    }
    write(content: string | Uint8Array, { encoding = 'utf8' }: Options = {}) {
      fs.writeFileSync(at(this.uri), typeof content === 'string' ? Buffer.from(content, encoding) : content);
    }
    textSync = () => fs.readFileSync(at(this.uri), 'utf8');
    base64Sync = () => fs.readFileSync(at(this.uri), 'base64');
    bytesSync = () => world.Uint8Array.from(fs.readFileSync(at(this.uri)));
    text = async () => this.textSync();
    base64 = async () => this.base64Sync();
    bytes = async () => this.bytesSync();
  }

  class FileSystemDirectory extends Entry {
    get exists() {
      return stat(this.uri)?.isDirectory() ?? false;
    }
    create({ idempotent, intermediates }: Options = {}) {
      if (!this.exists) fs.mkdirSync(at(this.uri), { recursive: intermediates });
      else if (!idempotent) fail(`There is something at ${this.uri}`);
    }
    listAsRecords() {
      const entries = fs.readdirSync(at(this.uri), { withFileTypes: true });
      return world.Array.from(entries, (entry: fs.Dirent) => ({
        isDirectory: entry.isDirectory(),
        uri: pathToFileURL(path.join(at(this.uri), entry.name)).href,
      }));
    }
  }

  return {
    cacheDirectory: folder('cache'),
    documentDirectory: folder('files'),
    bundleDirectory: folder('bundle'),
    FileSystemFile,
    FileSystemDirectory,
  };
}
