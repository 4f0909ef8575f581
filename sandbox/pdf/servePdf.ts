/*
 * Adds two routes to an Express app: one sends a file from `pdfFiles` as a PDF, the other a page
 * that draws the same file as SVG. The viewer gets the file's address as a parameter but fetches
 * nothing: it looks up the last piece of the path. Both read the same lines, and the drawing takes
 * its measures from the module that writes the PDF.
 */
import type { Express } from 'express';
import { decodePiece } from '../../ui/platform/core/text/decodePiece';
import { html } from '../service/pages/html';
import { fontSize, PAGE, writeTextPdf } from '../service/writeTextPdf';
import { pdfFiles } from './pdfFiles';

const STYLE = html`<style>
  body { margin: 0; background: #e4e8ea; color: #222; font: 14px Arial, Helvetica, sans-serif; }
  header { position: sticky; top: 0; padding: 12px 16px; background: #33424a; }
  a { color: #fff; }
  p { margin: 0; padding: 16px; }
  p a { color: inherit; }
  figure { margin: 16px auto; padding: 0 16px; max-width: 720px; text-align: center; }
  svg { display: block; margin-bottom: 8px; background: #fff; box-shadow: 0 1px 4px #0004; }
</style>`;

/** Simulates the external service that shows PDF files in frames, and a site with such files. */
export function servePdf(app: Express) {
  app.get('/sandbox/pdf/viewer', (request, response) => {
    // A missing parameter becomes the text "undefined", which fails the test for an address.
    const address = String(request.query.url);
    const page =
      /^https?:/.test(address) && URL.canParse(address)
        ? drawFile(address)
        : html`<p>There is no file.</p>`;
    response.type('html').send(html`<!doctype html><title>PDF</title>${STYLE}${page}`.text);
  });
  app.get('/sandbox/pdf/:name', (request, response, next) => {
    const pages = pdfFiles[request.params.name];
    if (pages) response.type('pdf').send(writeTextPdf(pages));
    else next();
  });
}

function drawFile(address: string) {
  // The path of a URL has `%20` for a space, but the keys have the space itself:
  // "/sandbox/pdf/North%20pier.pdf" has to give "North pier.pdf".
  const name = decodePiece(new URL(address).pathname.split('/').pop() ?? '');
  const pages = pdfFiles[name];
  const link = html`<a href="${address}" target="_blank">${name}</a>`;
  if (!pages) return html`<p>This file can’t be shown: ${link}</p>`;
  const figures = pages.map(
    (lines, index) =>
      html`<figure>${drawPage(lines)}<figcaption>${index + 1} / ${pages.length}</figcaption></figure>`,
  );
  return html`<header>${link}</header>${figures}`;
}

function drawPage(lines: string[]) {
  const { width, height, margin, lineHeight } = PAGE;
  // In SVG, `y` is the baseline of a text, so the first row lies one line height below the margin.
  const texts = lines.map(
    (line, row) =>
      html`<text x="${margin}" y="${margin + (row + 1) * lineHeight}" font-size="${fontSize(row)}">${line}</text>`,
  );
  return html`<svg viewBox="0 0 ${width} ${height}">${texts}</svg>`;
}
