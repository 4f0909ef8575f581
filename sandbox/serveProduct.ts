import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import express, { type RequestHandler } from 'express';

const compress = promisify(gzip);
/** Each name holds a hash of the content, so nothing here grows old. */
const compressed = new Map<string, Buffer>();

/** Serves a built product for good, with its scripts and style sheets compressed as the service sends them. */
export function serveProduct(folder: string): RequestHandler[] {
  const sendCompressed: RequestHandler = async (request, response, next) => {
    const name = /^\/[\w-]+\/[\w.-]+\.(?:js|css)$/.exec(request.path)?.[0];
    if (!name || !request.acceptsEncodings('gzip')) {
      next();
      return;
    }
    const path = join(folder, name);
    const file = compressed.get(path) ?? (await readFile(path).then(compress, () => undefined));
    if (!file) {
      next();
      return;
    }
    compressed.set(path, file);
    response.set({
      'Content-Encoding': 'gzip',
      'Cache-Control': 'public, max-age=31536000, immutable',
      Vary: 'Accept-Encoding',
    });
    response.type(extname(name)).send(file);
  };
  return [sendCompressed, express.static(folder, { immutable: true, maxAge: '1y', index: false })];
}
