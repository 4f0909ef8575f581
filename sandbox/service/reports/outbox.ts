import { Router } from 'express';
import { now } from '../clock';
import { notFound } from '../refusals';
import type { Service } from '../Service';
import { sendFile } from './files/sendFile';
import type { ReportFile } from './files/writeFile';

/** What has left the company's reports: who got which rows, and the file. */
export interface Delivery {
  id: number;
  /** A moment in UTC. */
  sent_at: string;
  /** "mail", "printer", "folder", "drive". */
  kind: string;
  /** An address, or the name of a destination. */
  to: string;
  subject: string;
  text?: string;
  /** Whose rights have decided on the rows, by account. */
  run_as?: number;
  copies?: number;
  files: ReportFile[];
}

export function sendOut({ data }: Service, delivery: Omit<Delivery, 'id' | 'sent_at'>) {
  const id = (data.outbox.at(-1)?.id ?? 0) + 1;
  data.outbox.push({ id, sent_at: now().toString(), ...delivery });
}

/** What nobody else here receives: a list, and each file by its place. */
export function outboxRoutes(service: Service) {
  const router = Router();
  router.get('/', (_request, response) => {
    response.json(
      service.data.outbox.map(({ files, ...delivery }) => ({
        ...delivery,
        files: files.map(({ name, content }, place) => ({
          ...{ name, size: content.length },
          address: `/sandbox/outbox/${delivery.id}/${place}`,
        })),
      })),
    );
  });
  router.get('/:id/:place', (request, response) => {
    const { id, place } = request.params;
    const { outbox } = service.data;
    const file = outbox.find((delivery) => delivery.id === Number(id))?.files[Number(place)];
    if (!file) throw notFound('This file');
    sendFile(response, file);
  });
  return router;
}
