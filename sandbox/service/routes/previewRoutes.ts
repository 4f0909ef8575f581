/*
 * Describes the preview of a document as a list of pages, and delivers each page at the address
 * from that list. The document's `preview` decides about both: "pages" means three drawn pages,
 * and other values mean one page of markup, or an error for a locked document. Both routes look
 * the document up again, so nothing is kept between them.
 */
import { type Request, Router } from 'express';
import { escapeText } from '../../../ui/platform/core/text/escapeText';
import type { StoredDocument } from '../data/documents';
import { fail, notFound } from '../refusals';
import type { Service } from '../Service';
import { findDocument } from './documentRoutes';

const DOCUMENT = '/v2/companies/:companyId/ids/:id';
/**
 * The list reports this size and drawPage draws in it, so both have to use the same one.
 */
const SIZE = { width: 620, height: 877 };
/** The page of each PDF whose preview can't be loaded. */
const BROKEN = 2;

/** Previews of documents: texts as markup, other documents as pictures of their pages. */
export function previewRoutes(service: Service) {
  const router = Router();
  // Works only for the list route, whose path ends with `/preview`: adding `/2` gives the address
  // of page 2 in the route below.
  const toAddress = (request: Request, number: number) =>
    `${request.protocol}://${request.get('host')}/ta/rest${request.path}/${number}`;

  router.get(`${DOCUMENT}/preview`, (request, response) => {
    const { preview } = findDocument(service, request);
    // A locked document is listed with one page, too. The client learns about the lock when it
    // loads that page.
    const count = preview === 'pages' ? 3 : 1;
    response.json({
      pages: Array.from({ length: count }, (_, index) => ({
        number: index + 1,
        size: SIZE,
        _links: { preview: toAddress(request, index + 1) },
      })),
      _links: { content_r: `/ta/content/${request.params.id}` },
    });
  });
  router.get(`${DOCUMENT}/preview/:page`, (request, response) => {
    const document = findDocument(service, request);
    const number = Number(request.params.page);
    if (document.preview === 'locked') {
      response.status(400).json({ message: 'file is password protected' });
    } else if (document.preview !== 'pages') {
      response.type('html').send(toMarkup(document));
    } else if (number === BROKEN) {
      throw fail(500, 'NOT_DRAWN', 'The page can’t be drawn.');
    } else if (number > 3) {
      throw notFound(`The page ${number}`);
    } else {
      response.type('svg').send(drawPage(document, number));
    }
  });
  return router;
}

/** Markup with a style sheet that would turn the whole client pink. */
const STYLED = `
  <style>body, h1, p { color: #7a1f5c; font-family: Georgia } * { background-color: #fdeef6 }</style>
  <h1>House rules</h1><p>Whoever comes last closes the gate.</p>
  <p><a href="javascript:alert(1)">Read more</a></p>`;

/**
 * Escaping comes before the line breaks are replaced, or the `<br>` tags would be escaped as well.
 * The content is used only if `text` is null or undefined, so an empty text stays empty.
 */
const toMarkup = ({ preview, content, text }: StoredDocument) =>
  preview === 'styled'
    ? STYLED
    : `<p>${escapeText(text ?? content?.data.toString()).replaceAll('\n', '<br>')}</p>`;

const drawPage = ({ display_name }: StoredDocument, number: number) => `
<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE.width}" height="${SIZE.height}">
  <rect width="100%" height="100%" fill="#fff"/>
  <text x="60" y="100" font-family="Georgia, serif" font-size="28">${escapeText(display_name)}, ${number}</text>
</svg>`;
