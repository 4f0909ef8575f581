import { gzipSync } from 'node:zlib';
import type { NextFunction, Request, Response } from 'express';

/** In characters: shorter responses aren't compressed, since they fit into one packet anyway. */
const MIN_LENGTH = 1000;

/** Compresses larger JSON responses, as real services do. */
export function compressAnswers(request: Request, response: Response, next: NextFunction) {
  const sendPlain = response.json.bind(response);
  response.json = (value: unknown) => {
    const text = JSON.stringify(value) ?? '';
    if (text.length < MIN_LENGTH || !request.acceptsEncodings('gzip')) return sendPlain(value);
    response.type('json').vary('Accept-Encoding').set('Content-Encoding', 'gzip');
    return response.send(gzipSync(text, { level: 1 }));
  };
  next();
}
