/*
 * Serves a list of all help topics and a page for each of them, in the language of the request.
 * Both routes build their content with html, which escapes the texts, and pass it to renderPage
 * for the frame. Links are made from the same base path as the routes, so the two can't drift
 * apart.
 */
import { Router } from 'express';
import { helpTopics } from '../data/documentation';
import { languageOf, text } from '../data/languages';
import { notFound } from '../refusals';
import { html } from './html';
import { renderPage } from './renderPage';

const BASE = '/ta/documentation';

/** The address of the page with a help text. */
export const toHelpAddress = (id: string) => `${BASE}/${id}`;

/** The pages with the help texts, which need no session. */
export function documentationPages() {
  const router = Router();
  router.get(BASE, (request, response) => {
    const language = languageOf(request);
    // Each item is Html already, so the list below inserts the items as markup instead of escaping
    // them again.
    const topics = helpTopics.map(
      ({ id, title, meaning }) =>
        html`<li><a href="${toHelpAddress(id)}">${title[language]}</a><br>${meaning[language]}</li>`,
    );
    const content = html`<ul class="article">${topics}</ul>`;
    response.send(renderPage({ language, title: TITLE[language], content }));
  });
  router.get(`${BASE}/:id`, (request, response) => {
    const topic = helpTopics.find(({ id }) => id === request.params.id);
    // An unknown id ends here; Express passes an error thrown in a handler to its error handling.
    if (!topic) throw notFound(`The help text ${request.params.id}`);
    const language = languageOf(request);
    // The meaning, which the list shows as a summary, is the first paragraph of the topic's own
    // page.
    const paragraphs = [topic.meaning, ...topic.body].map((part) => html`<p>${part[language]}</p>`);
    response.send(
      renderPage({
        language,
        title: topic.title[language],
        subtitle: TITLE[language],
        content: html`<div class="article">${paragraphs}<a href="${BASE}">${ALL[language]}</a></div>`,
      }),
    );
  });
  return router;
}

/**
 * These constants are read only while a request is handled, so they may stand below the function
 * that uses them.
 */
const TITLE = text('Documentation', 'Dokumentation', 'Documentation');
const ALL = text('All help pages', 'Alle Hilfetexte', 'Tous les textes d’aide');
