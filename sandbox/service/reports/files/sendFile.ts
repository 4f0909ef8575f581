import type { Response } from 'express';
import type { ReportFile } from './writeFile';

/** Browsers show HTML pages at once, and download other files. */
export function sendFile(response: Response, { name, mimeType, content }: ReportFile) {
  const isPage = mimeType.startsWith('text/html');
  if (!isPage) response.attachment(name);
  response
    .set('Content-Type', mimeType)
    // Keeps scripts in the report's rows from running.
    .set('Content-Security-Policy', "default-src 'none'; style-src 'unsafe-inline'")
    .set('Cache-Control', 'no-store')
    .send(content);
}
