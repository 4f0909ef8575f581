import type { Response } from 'express';
import type { ReportFile } from './writeFile';

/** Pages are read at once, anything else is kept. */
export function sendFile(response: Response, { name, mimeType, content }: ReportFile) {
  const isPage = mimeType.startsWith('text/html');
  if (!isPage) response.attachment(name);
  response
    .set('Content-Type', mimeType)
    // Nothing in the rows can run.
    .set('Content-Security-Policy', "default-src 'none'; style-src 'unsafe-inline'")
    .set('Cache-Control', 'no-store')
    .send(content);
}
