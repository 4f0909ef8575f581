/*
 * Keeps sent reports in the service's data instead of passing them on, and shows them again. Other
 * code calls sendOut to append a delivery; the routes read the same outbox, list it as JSON or as
 * a page, and serve a single file. A file has no id of its own: its address is the delivery's id
 * and its place in the list, so the order of a delivery's files must not change.
 */
import { Router } from 'express';
import { now } from '../clock';
import { nameOfEmployee } from '../data/employees';
import { html } from '../pages/html';
import { renderPage } from '../pages/renderPage';
import { getEmployee } from '../people';
import { notFound } from '../refusals';
import type { Service } from '../Service';
import { sendFile } from './files/sendFile';
import type { Delivery } from './reportRecords';

export function sendOut({ data }: Service, delivery: Omit<Delivery, 'id' | 'sent_at'>) {
  // One more than the last id, or 1 for an empty outbox. Ids stay unique because new deliveries go
  // to the end, where the highest id is.
  const id = (data.outbox.at(-1)?.id ?? 0) + 1;
  data.outbox.push({ id, sent_at: now().toString(), ...delivery });
}

const toAddress = (id: number, place: number) => `/sandbox/outbox/${id}/${place}`;

/** The reports that the service has sent, as JSON or as a page for browsers, and their files. */
export function outboxRoutes(service: Service) {
  const router = Router();
  router.get('/', (request, response) => {
    const { outbox } = service.data;
    if (request.accepts(['json', 'html']) === 'html') {
      response.send(writePage(service));
      return;
    }
    // Swaps the content of each file for its length and address, so the list stays short and the
    // content is fetched from the second route.
    response.json(
      outbox.map(({ files, ...delivery }) => ({
        ...delivery,
        files: files.map(({ name, content }, place) => ({
          name,
          size: content.length,
          address: toAddress(delivery.id, place),
        })),
      })),
    );
  });
  router.get('/:id/:place', (request, response) => {
    const { id, place } = request.params;
    const { outbox } = service.data;
    // An id that isn't a number becomes NaN, which equals no id, and a place outside the list
    // gives undefined. Both end in the refusal below.
    const file = outbox.find((delivery) => delivery.id === Number(id))?.files[Number(place)];
    if (!file) throw notFound('This file');
    sendFile(response, file);
  });
  return router;
}

/** Lists the reports that were sent by email or to printers, folders and drives, the latest first. */
function writePage(service: Service) {
  // Reverses a copy, since sendOut relies on the stored order for its next id.
  const deliveries = service.data.outbox
    .toReversed()
    .map(({ id, sent_at, kind, to, subject, text, run_as, copies = 1, files }) => {
      // Cuts the time to minutes: 2024-03-05T09:30:12Z becomes 2024-03-05 09:30.
      const sent = sent_at.slice(0, 16).replace('T', ' ');
      const reader = run_as && `, as ${nameOfEmployee(getEmployee(service, run_as))} sees it`;
      const links = files.map(
        ({ name }, place) => html`<br><a href="${toAddress(id, place)}">${name}</a>`,
      );
      return html`<li>
        <strong>${subject}</strong>${text && html`<br>${text}`}${links}
        <p class="hint">${sent} UTC, ${kind}: ${to}${copies > 1 && ` (${copies} copies)`}${reader}</p>
      </li>`;
    });
  const content = deliveries.length
    ? html`<ul class="article">${deliveries}</ul>`
    : html`<p>Everything that schedules, payrolls and exports send is kept here.</p>`;
  return renderPage({ language: 'en', title: 'Outbox', content });
}
