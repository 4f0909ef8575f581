import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import express, { type RequestHandler } from 'express';

const packTightly = promisify(brotliCompress);
const pack = promisify(gzip);

/** How files are compressed, by encoding. Brotli's best quality, 11, would take twice as long as 10. */
const ENCODINGS = {
  br: (file: Buffer) => packTightly(file, { params: { [constants.BROTLI_PARAM_QUALITY]: 10 } }),
  gzip: (file: Buffer) => pack(file),
};

/** The compressed files, by encoding and path. They never change, since each name contains a hash. */
const compressed = new Map<string, Buffer>();

/** Serves a folder of the build. Browsers cache its files for good. Scripts and styles are compressed. */
export function serveProduct(folder: string): RequestHandler[] {
  const sendCompressed: RequestHandler = async (request, response, next) => {
    const name = /^\/[\w-]+\/[\w.-]+\.(?:js|css)$/.exec(request.path)?.[0];
    const encoding = (['br', 'gzip'] as const).find((known) => request.acceptsEncodings(known));
    if (!name || !encoding) {
      next();
      return;
    }
    const path = join(folder, name);
    const key = `${encoding} ${path}`;
    const file =
      compressed.get(key) ?? (await readFile(path).then(ENCODINGS[encoding], () => undefined));
    if (!file) {
      next();
      return;
    }
    compressed.set(key, file);
    response.set({
      'Content-Encoding': encoding,
      'Cache-Control': 'public, max-age=31536000, immutable',
      Vary: 'Accept-Encoding',
    });
    response.type(extname(name)).send(file);
  };
  return [sendCompressed, express.static(folder, { immutable: true, maxAge: '1y', index: false })];
}
