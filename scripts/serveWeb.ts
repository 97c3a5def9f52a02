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
  '.ico': 'image/x-icon',
};

/** Serves an exported web build: an address that is no file is a route of the app and gets `index.html`. */
export function serveWeb(folder: string): Server {
  const root = path.resolve(folder);
  return createServer((request, response) => {
    const asked = path.join(root, decodeURIComponent(new URL(request.url ?? '/', 'http://site').pathname));
    const isFile = asked.startsWith(root) && statSync(asked, { throwIfNoEntry: false })?.isFile();
    const file = isFile ? asked : path.join(root, 'index.html');
    response.writeHead(200, {
      'content-type': TYPES[path.extname(file)] ?? 'application/octet-stream',
      'cache-control': file.includes(`${path.sep}_expo${path.sep}`)
        ? 'public, max-age=31536000, immutable'
        : 'no-cache',
    });
    createReadStream(file).pipe(response);
  });
}
