/*
 * Serves what the support chat needs over HTTP, while the conversation itself runs over the desk's
 * socket. Uploaded files stay in the router's memory by name, so a second file with the same name
 * replaces the first. The desk is only asked for its switches, which can also make uploads fail.
 * The survey is a form and a page of thanks, and no grade is stored.
 */
import { extname } from 'node:path';
import express, { Router } from 'express';
import { languageOf, text } from '../data/languages';
import { html } from '../pages/html';
import { fail } from '../refusals';
import type { Desk } from './Desk';

/**
 * The extension includes its dot, and case doesn't matter: "Report.CSV" is refused. A name without
 * an extension passes.
 */
const REFUSED = /^\.(?:aac|apk|avi|bmp|csv|exe|html|ico|txt|wav)$/i;

/** The support chat's switches, its survey, and the files that are sent in the chat. */
export function deskRoutes(desk: Desk) {
  const router = Router();
  const files = new Map<string, Buffer>();

  router.get('/', (_request, response) => void response.json(desk.describe()));
  router.post('/', express.json(), (request, response) => {
    // Without a body no switch changes. The response shows the state after the change.
    desk.set(request.body ?? {});
    response.json(desk.describe());
  });

  router.put(
    '/files/:name',
    express.raw({ type: () => true, limit: '20mb' }),
    (request, response) => {
      const { name } = request.params;
      if (REFUSED.test(extname(name))) {
        throw fail(415, 'REFUSED_TYPE', `Files such as "${name}" can’t be sent.`);
      }
      // The client sees a broken connection instead of a status. The type is checked before, so a
      // refused type gets its 415 even while the desk is down.
      if (desk.isDown) return void request.socket.destroy();
      // An empty upload may leave no buffer, and is stored as an empty file.
      files.set(name, Buffer.isBuffer(request.body) ? request.body : Buffer.alloc(0));
      response.json({});
    },
  );
  router.get('/files/:name', (request, response) => {
    const { name } = request.params;
    // Only a name that was never uploaded gets the made-up line. An empty file is still found, and
    // stays empty.
    response.attachment(name).send(files.get(name) ?? `What "${name}" would say.\n`);
  });

  router.get('/picture', (_request, response) => {
    response.type('svg').send(
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 140" width="320" height="140">
        <rect width="320" height="140" fill="#d9eff1"/><circle cx="252" cy="52" r="24" fill="#fff"/>
        <path d="m0 140 90-74 62 50 44-34 124 58z" fill="#1f7a82"/></svg>`,
    );
  });

  router.get('/survey', (request, response) => {
    const language = languageOf(request);
    const grades = GRADES.map(
      (grade, index) =>
        html`<p><label><input type="radio" name="grade" value="${index}" required> ${grade[language]}</label></p>`,
    );
    // The form has no method, so the browser sends the grade in the query of a GET request.
    const form = html`<form action="/sandbox/desk/thanks">${grades}<button>${SEND[language]}</button></form>`;
    response.send(renderPage(QUESTION[language], form));
  });
  router.get('/thanks', (request, response) => {
    response.send(renderPage(THANKS[languageOf(request)]));
  });
  return router;
}

/** A page of the support chat's survey. The survey is an external service, so it looks different. */
const renderPage = (title: string, content = html``) =>
  html`<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title>
    <style>body { font: 15px system-ui; margin: 16px; background: #f4f1e8; color: #222 }</style>
    <h1 style="font-size: 18px">${title}</h1>${content}`.text;

const QUESTION = text('How was this chat?', 'Wie war dieser Chat?', 'Comment était ce chat ?');
const GRADES = [
  text('It helped', 'Er hat geholfen', 'Il m’a aidé'),
  text('It helped a little', 'Er hat etwas geholfen', 'Il m’a un peu aidé'),
  text('It didn’t help', 'Er hat nicht geholfen', 'Il ne m’a pas aidé'),
];
const SEND = text('Send', 'Senden', 'Envoyer');
const THANKS = text('Thank you!', 'Vielen Dank!', 'Merci !');
