/*
 * Hands out exports in two steps: a request with a session registers a download with its options
 * and gets an address, and a later request to that address fetches the file by its key. The two
 * routers share `service.data.downloads`, where the key leads to a function that writes the file.
 * Exports can also be delivered to a destination directly.
 */
import { Router } from 'express';
import { deliveryDestinations } from '../data/deliveryDestinations';
import { notFound } from '../refusals';
import { listCompletedReports } from '../reports/completedReports';
import { addDownload, toDownloadAddress } from '../reports/downloads';
import { deliverExport, describeExport, getExport } from '../reports/exports';
import { sendFile } from '../reports/files/sendFile';
import { sendOut } from '../reports/outbox';
import type { Service } from '../Service';

const EXPORT = '/ui/reports/exports/:id';

/** Exports of reports, and the destinations to which they can be sent. */
export function exportRoutes(service: Service) {
  const router = Router();

  router.get('/ui/lookup/delivery-destinations', (_request, response) => {
    // Leaves out `kind`, which stays on the server.
    response.json({ items: deliveryDestinations.map(({ kind: _, ...known }) => known) });
  });

  router.get('/ui/reports/completed', (request, response) => {
    const reports = listCompletedReports(service, request);
    // Replaces each file's key with a full download address, so that clients needn't know how
    // addresses are built.
    response.json({
      reports: reports.map(({ files, ...report }) => ({
        ...report,
        files: files.map(({ key, ...file }) => ({
          ...file,
          download: toDownloadAddress(request, key),
        })),
      })),
    });
  });

  router.get(EXPORT, (request, response) => {
    response.json(describeExport(getExport(service, request)));
  });

  /** The address of the exported file, or of the page to print. */
  router.get([`${EXPORT}/data`, `${EXPORT}/print/data`], (request, response) => {
    const { export_type, show_header, use_unicode, page_break_group } = request.query;
    const { send_to_google_drive, drive_folder_id } = request.query;
    // Only "1" switches a flag on; "true" or a missing value counts as off. A folder is stored
    // only if the file is to go to the drive, and its presence later decides what `downloadRoutes`
    // does.
    const key = addDownload(service, getExport(service, request), {
      type: String(export_type),
      useUnicode: use_unicode === '1',
      showHeader: show_header === '1',
      ...(page_break_group !== undefined && { pageBreakGroup: Number(page_break_group) }),
      ...(send_to_google_drive === '1' && { folder: String(drive_folder_id) }),
    });
    response.json({ download: toDownloadAddress(request, key) });
  });

  router.post(`${EXPORT}/deliver`, async (request, response) => {
    await deliverExport(service, getExport(service, request), request.body);
    response.json({});
  });
  return router;
}

/** Exported files by their keys, for windows without a session. */
export function downloadRoutes(service: Service) {
  const router = Router();
  router.get('/:key', async (request, response) => {
    const download = service.data.downloads.get(request.params.key);
    if (!download) throw notFound('This file');
    const { write, folder } = download;
    // The file is written when its address is opened, not when the address is created, and again
    // each time it is opened.
    const file = await write();
    if (folder === undefined) {
      sendFile(response, file);
      return;
    }
    // With a folder, the browser receives no file: it goes to the outbox, addressed to that
    // folder, and the response is an empty object.
    sendOut(service, { kind: 'drive', to: folder, subject: file.name, files: [file] });
    response.json({});
  });
  return router;
}
