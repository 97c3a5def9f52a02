import { createReadStream, statSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import path from 'node:path';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.css': 'text/css',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.mp4': 'video/mp4',
  '.wasm': 'application/wasm',
  '.ico': 'image/x-icon',
};

/** The file for an address: that of the export, else, as for every route of the app, `index.html`. */
function fileFor(root: string, url = '/') {
  const { pathname } = new URL(`http://site${url}`);
  const asked = path.join(root, path.posix.normalize(decodeURIComponent(pathname)));
  if (statSync(asked, { throwIfNoEntry: false })?.isFile()) return asked;
  return /^\/(_expo|assets)\//.test(pathname) ? null : path.join(root, 'index.html');
}

/** Serves an exported web build. */
export function serveWeb(folder: string): Server {
  const root = path.resolve(folder);
  return createServer((request, response) => {
    const file = fileFor(root, request.url);
    if (!file) return void response.writeHead(404).end();
    response.writeHead(200, {
      'content-type': TYPES[path.extname(file)] ?? 'application/octet-stream',
      'cache-control': file.endsWith('index.html') ? 'no-cache' : 'max-age=31536000, immutable',
    });
    createReadStream(file).pipe(response);
  });
}
