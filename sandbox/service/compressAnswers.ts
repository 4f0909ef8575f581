import { gzipSync } from 'node:zlib';
import type { NextFunction, Request, Response } from 'express';

/** In letters. Less fits into one packet anyway. */
const WORTH_IT = 1000;

/** Sends the larger JSON answers compressed, as services do. */
export function compressAnswers(request: Request, response: Response, next: NextFunction) {
  const sendPlain = response.json.bind(response);
  response.json = (value: unknown) => {
    const text = JSON.stringify(value) ?? '';
    if (text.length < WORTH_IT || !request.acceptsEncodings('gzip')) return sendPlain(value);
    response.type('json').vary('Accept-Encoding').set('Content-Encoding', 'gzip');
    return response.send(gzipSync(text, { level: 1 }));
  };
  next();
}
